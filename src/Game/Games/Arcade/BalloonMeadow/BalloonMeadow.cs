namespace Game.Games.Arcade.BalloonMeadow;

/// <summary>Balloons.</summary>
public sealed class BalloonMeadow : Scene
{
    public override void Build()
    {
        Put("Camera").Add<Camera>(c => c.Color = Color.Of("#88CC66"));
    }
}
