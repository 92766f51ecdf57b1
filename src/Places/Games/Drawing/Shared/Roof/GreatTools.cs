using Game.Characters.Looks;
using Game.Characters.Props;
using Game.Input.Positions;

namespace Places.Games.Drawing.Shared.Roof;

/// <summary>What Red holds: a brush that is bigger than he is, and a sponge as big as his head.</summary>
static class GreatTools
{
    public static ActiveObjectBehaviorController Brush(Scene scene)
    {
        var (brush, wood) = Put(scene, "GreatBrush");
        wood.Show("Handle", Forms.Capsule(0.026f, 0.62f, 18), new(0, 0.14f, 0), "#6FB7E8", ink: 3);
        wood.Show("Ring", Forms.Cylinder(0.05f, 0.09f, 0.012f, 24), new(0, 0.47f, 0), "#D9DCEB", ink: 3);
        var hair = wood.Show("Hair", Forms.Cone(0.07f, 0.2f, 0.02f, 0.02f, 24), new(0, 0.6f, 0), "#FFF3DC", ink: 3);
        brush.Add<PaintBrush>(p => p.PaintObject = hair.Get<Model>());
        return brush.Add<ActiveObjectBehaviorController>();
    }

    public static ActiveObjectBehaviorController Sponge(Scene scene)
    {
        var (sponge, wet) = Put(scene, "GreatSponge");
        wet.Show("Sponge", Forms.Box(new(0.2f, 0.15f, 0.13f), 0.05f), new(0, 0.03f, 0), "#FFD84F", ink: 3);
        foreach (var (x, y) in new[] { (-0.05f, 0.05f), (0.03f, 0.01f), (0.06f, 0.07f) }) wet.Show("Hole", Forms.Ball(0.014f, 12), new(x, y, 0.063f), "#D9A02A", ink: 0);
        return sponge.Add<ActiveObjectBehaviorController>();
    }

    static (SceneObject Thing, SceneObject Look) Put(Scene scene, string name)
    {
        var thing = scene.Put(name);
        // It lies in the fist along the line from the little finger to the thumb.
        var look = new SceneObject("Look", thing) { LocalTurn = Turns.FromTo(Vector3.UnitY, Paws.ToThumb * new Vector3(-1, 1, 1)) };
        thing.Add<Body>();
        thing.Add<BoxShape>(b => b.Size = new(0.05f, 0.3f, 0.05f));
        thing.Add<InteractPositionSmallObject>(p => (p.HoldType, p.TakeType) = (HoldTypeEnum.OneHanded, TakeTypeEnum.RightHidden));
        thing.Add<ActiveObjectAnimationController>();
        thing.Active = false;
        return (thing, look);
    }
}
