namespace Places.Games.Arcade.ZoraraDadiGame;

/// <summary>Keeps its object at a place of the screen, in the depth that the object has.</summary>
public sealed class ZoraraDadiGameScreenBorderPoint : Component
{
    /// <summary>Shares of the screen.</summary>
    public float x { get; set; }
    public float y { get; set; }

    public override void OnWake() => RecountCoords();
    public override void OnFrame() => RecountCoords();

    public void RecountCoords()
    {
        if (Camera.Main is not { } eye) return;
        var depth = Object.Position.Z;
        Object.Position = eye.FromView(new(x, y, depth - eye.Object.Position.Z)) with { Z = depth };
    }
}
