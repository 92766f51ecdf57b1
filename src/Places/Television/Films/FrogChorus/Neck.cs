using Game.Video;

namespace Places.Television.Films.FrogChorus;

/// <summary>A long neck between two things. What the bird swallows can be seen in it.</summary>
public sealed class Neck : Component
{
    const int Parts = 18;

    readonly Line[] lines = new Line[2];

    public SceneObject From { get; set; } = null!;
    public SceneObject To { get; set; } = null!;
    public int Layer { get; set; }
    /// <summary>Where the lump is, from 0 to 1.</summary>
    public Dial Lump { get; set; } = null!;
    public SceneObject Thing { get; set; } = null!;

    public override void OnWake()
    {
        foreach (var (i, color, width) in new[] { (0, "#3B4A84", 0.66f), (1, "#DFE7F8", 0.5f) })
            lines[i] = new SceneObject("Line", Object).Add<Line>(l =>
            {
                l.Order = Layer + i;
                l.Tint = Color.Of(color);
                l.Width = width;
                l.EndWidth = width * 0.8f;
                l.Points = [.. new Vector3[Parts + 1]];
            });
    }

    public override void OnLateFrame()
    {
        for (var i = 0; i <= Parts; i++) lines[0].Points[i] = lines[1].Points[i] = At((float)i / Parts);
        Thing.Active = Lump.Now is > 0 and < 1;
        Thing.Position = At(Lump.Now) with { Z = Thing.Position.Z };
    }

    /// <summary>It leaves the shoulders forwards and comes to the head from behind, like an S.</summary>
    Vector3 At(float t)
    {
        var (a, d) = (From.Position, To.Position);
        var far = Math.Clamp((d - a).Length() * 0.55f, 0.7f, 2.6f);
        var (b, c) = (a + new Vector3(0.75f * far, 0.55f * far, 0), d + new Vector3(-0.95f * far, -0.3f * far, 0));
        var u = 1 - t;
        return (u * u * u * a + 3 * u * u * t * b + 3 * u * t * t * c + t * t * t * d) with { Z = Object.Position.Z };
    }
}
