namespace Game.Showrooms.CandyHills;

/// <summary>
/// Scenery that passes slower than the road, as what is far away does. Its children stand in a stretch that comes again and again, without end
/// to either side.
/// </summary>
[Order(60)]
sealed class PassingLayer : Component
{
    readonly List<(SceneObject Thing, Vector3 Place)> _things = [];

    /// <summary>The share of the camera's way by which it passes: 0 stays in the picture, 1 stands beside the road.</summary>
    public float Share { get; set; }
    /// <summary>The length of the stretch. It has to be wider than the picture by its broadest thing.</summary>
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
