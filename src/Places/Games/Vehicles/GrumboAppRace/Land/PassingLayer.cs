namespace Places.Games.Vehicles.GrumboAppRace.Land;

/// <summary>Scenery that passes slowly because it is far away. Its children stand on a stretch that is repeated without end on both sides.</summary>
[Order(80)]
sealed class PassingLayer : Component
{
    readonly List<(SceneObject Thing, Vector3 Place)> things = [];
    LandCamera? eye;

    /// <summary>How fast it passes, as a share of the truck's speed: with 0 it stays in the picture.</summary>
    public float Share { get; set; }
    /// <summary>The length of the stretch. It must be wider than the picture plus the widest thing on it.</summary>
    public float Every { get; set; }

    public override void OnStart()
    {
        foreach (var child in Object.Children) things.Add((child, child.LocalPosition));
        eye = Object.Scene.Find("LandCamera")?.Get<LandCamera>();
    }

    public override void OnLateFrame()
    {
        if (eye is null) return;
        var (passed, camera) = (eye.Race.Object.Position.X * Share, eye.Object.Position);
        foreach (var (thing, place) in things)
        {
            var x = Calc.Repeat(place.X - passed + Every / 2, Every) - Every / 2;
            thing.LocalPosition = new(camera.X + x, place.Y + camera.Y * (1 - Share * 2), place.Z);
        }
    }
}
