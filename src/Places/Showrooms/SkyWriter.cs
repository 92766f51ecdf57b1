namespace Places.Showrooms;

/// <summary>A paper plane that flies loops and leaves a line in the sky. The line slowly disappears from its old end on.</summary>
public sealed class SkyWriter : Component
{
    const int Longest = 260;
    Line line = null!;

    public int Order { get; set; }

    public override void OnWake()
    {
        Object.LocalScale = new(0.6f);
        Object.Add<Sprite>(s => { s.Picture = Media.Find<Picture>(Pictures.PaperPlane); s.Order = Order + 1; });
        line = new SceneObject("Line", Object).Add<Line>(l => { l.Width = 0.01f; l.EndWidth = 0.11f; l.Tint = Color.White.Fade(0.85f); l.Order = Order; });
    }

    public override void OnFrame()
    {
        // It flies from left to right with loops on the way, then starts again far outside of the picture.
        var time = (float)(Clock.Now % 16);
        var turn = time * 1.9f;
        var place = new Vector3(-13 + time * 1.65f + MathF.Sin(turn) * 1.1f, 3.5f - MathF.Cos(turn) * 0.75f, 0);
        if (time < 0.1f) line.Points.Clear();
        var way = place - Object.Position;
        Object.Position = place;
        if (way.LengthSquared() is > 1e-6f and < 1) Object.LocalAngles = new(0, 0, MathF.Atan2(way.Y, way.X) * Calc.ToDegrees);
        line.Points.Add(place);
        if (line.Points.Count > Longest) line.Points.RemoveAt(0);
    }
}
