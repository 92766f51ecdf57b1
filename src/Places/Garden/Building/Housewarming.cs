using Places.Garden.Props;

namespace Places.Garden.Building;

/// <summary>Somebody lives here: lamps behind the windows, smoke, a flag. And out of a little hole looks a tail.</summary>
public sealed class Housewarming : Component
{
    LongTail tail = null!;
    EnableHousePartsController lights = null!;
    bool inside;

    public SceneObject Owner { get; set; } = null!;

    public override void OnWake()
    {
        tail = Owner.Add<LongTail>();
        var (upright, shine) = (new Vector3(90, 0, 0), new SceneObject("Lamps", Object));
        foreach (var (x, y, z, size) in new[] { (-0.74f, 0.99f, -0.635f, 0.115f), (0.74f, 0.99f, -0.635f, 0.115f), (0, 0.99f, 0.515f, 0.185f) })
            shine.Show("Lamplight", Forms.Cylinder(size, 0.04f, 0.01f, 30), new(x, y, z), "#FFE27A", ink: 0, glow: 1).LocalAngles = upright;
        new SceneObject("Shine", shine) { LocalPosition = new(0, 1.1f, -0.9f) }.Add<Light>(l => (l.Kind, l.Color, l.Reach, l.Strength) = (LightKind.Lamp, Color.Of("#FFC56A"), 3.2f, 0.5f));
        new SceneObject("Air", shine).Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.6f, 0.52f, 0.8f)));

        var flag = new SceneObject("Flag", Object) { LocalPosition = new(-0.62f, 2.1f, 0.1f) };
        flag.Show("Pole", Forms.Cylinder(0.02f, 0.8f, 0.01f, 10), new(0, 0.35f, 0), HouseKit.Cream, ink: 2);
        flag.Show("Cloth", Forms.Extruded([new(0, 0), new(0.46f, 0.14f), new(0, 0.28f)], 0.03f, 0.01f), new(0.02f, 0.44f, 0), HouseKit.Coral, ink: 3).Add<Flutter>();
        var smoke = new SceneObject("Smoke", Object) { LocalPosition = HouseKit.ChimneyTop, LocalScale = new(0.4f) };
        lights = Object.Add<EnableHousePartsController>(e => (e.parts, e.effect) = ([shine, flag], smoke.Add<ParticleSource>(Recipes.Smoke)));
        foreach (var thing in new[] { shine, flag, smoke }) thing.Active = false;
    }

    public void SwitchOn() => lights.Init(0);
    public void TailOut() => inside = true;

    public override void OnFrame()
    {
        // Whoever is carried out of the house takes his tail along.
        if (!inside || Vector3.Distance(Owner.Position, Object.Position) > 0.7f)
        {
            tail.Goal = null;
            return;
        }
        var hole = Object.ToWorld(HouseKit.TailHole);
        var wag = new Vector3(MathF.Sin((float)(Clock.Now % 60) * 9) * 0.07f, 0, 0);
        (tail.Goal, tail.Past, tail.Points) = (hole + new Vector3(0.03f, 0.1f, -0.3f) + wag, hole + new Vector3(0, 0, 0.5f), Calc.Normal(new Vector3(0.1f, 0.3f, -1) + wag * 2));
    }

    sealed class Flutter : Component
    {
        public override void OnFrame() => Object.LocalAngles = new(0, 14 * MathF.Sin((float)(Clock.Now % 60) * 5), 0);
    }
}
