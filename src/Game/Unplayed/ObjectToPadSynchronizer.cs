namespace Game.Unplayed;

/// <summary>Keeps a thing of the world in line with a pad on the screen, also when the camera has moved.</summary>
public sealed class ObjectToPadSynchronizer : Component
{
    const float Moved = 0.01f;

    Vector3 camPos;

    public SceneObject? pad { get; set; }
    // The axes along which it follows.
    public bool x { get; set; } = true;
    public bool y { get; set; }
    public bool z { get; set; }
    public float xOffset { get; set; }

    public override void OnFrame()
    {
        if (pad.Alive() is not { } followed || Camera.Main is not { } eye || Vector3.Distance(eye.Object.Position, camPos) < Moved) return;
        camPos = eye.Object.Position;
        var here = Object.Position;
        // On an ordinary canvas a pad stands on its pixel.
        var pixel = Canvas.Of(followed) is { Camera: null } ? followed.Position : eye.ToScreen(followed.Position);
        var place = eye.ToWorld(pixel with { Z = Vector3.Distance(camPos, here) });
        Object.Position = new(x ? place.X + xOffset : here.X, y ? place.Y : here.Y, z ? place.Z : here.Z);
    }
}
