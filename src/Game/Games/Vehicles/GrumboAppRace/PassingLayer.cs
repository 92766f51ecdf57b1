namespace Game.Games.Vehicles.GrumboAppRace;

/// <summary>
/// Scenery that moves past more slowly than the road because it is far away. Its children stand on a stretch that is repeated without end
/// on both sides.
/// </summary>
[Order(60)]
sealed class PassingLayer : Component
{
    readonly List<(SceneObject Thing, Vector3 Place)> _things = [];

    /// <summary>How fast it moves past, as a share of the camera's speed: with 0 it stays in the picture, with 1 it moves like the road.</summary>
    public float Share { get; set; }
    /// <summary>The length of the stretch. It must be wider than the picture plus the widest thing on it.</summary>
    public float Every { get; set; }

    public override void OnLateFrame()
    {
        if (Camera.Main is not { } camera) return;
        if (_things.Count == 0) foreach (var child in Object.Children) _things.Add((child, child.LocalPosition));
        var eye = camera.Object.Position;
        foreach (var (thing, place) in _things)
        {
            var x = Calc.Repeat(place.X - eye.X * Share + Every / 2, Every) - Every / 2;
            thing.LocalPosition = new(eye.X + x, place.Y + eye.Y * (1 - Share * 0.6f), place.Z);
        }
    }
}
