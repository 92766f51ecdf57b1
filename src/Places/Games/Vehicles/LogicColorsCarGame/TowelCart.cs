namespace Places.Games.Vehicles.LogicColorsCarGame;

/// <summary>The offered towels lie on a cart of planks. It rolls along with the picture, on slices of melon.</summary>
sealed class TowelCart : Component
{
    const float Wheel = 0.34f;

    readonly List<SceneObject> wheels = [];
    float last;

    public SceneObject StartPlace { get; private set; } = null!;

    public static TowelCart Put(SceneObject world)
    {
        var cart = new SceneObject("Cart", world);
        const float wide = BeachView.TrayWide, deep = BeachView.TrayDeep;
        var mesh = new MeshBuilder();
        const int planks = 13;
        var plank = Forms.Box(new(2 * wide / planks - 0.03f, 0.1f, 2 * deep), 0.035f);
        for (var i = 0; i < planks; i++)
        {
            mesh.Color = Color.Of(i % 2 == 0 ? "#D9955B" : "#E3A56C");
            mesh.Add(plank, Matrix4x4.CreateTranslation((i + 0.5f - planks / 2f) * 2 * wide / planks, 0.14f, 0));
        }
        new SceneObject("Planks", cart).Add<Model>(m => (m.Mesh, m.Material) = (mesh.Done("planks"), new() { Name = "Planks", Ink = 3, Gloss = 0.03f, Rim = 0 }));
        var rolls = cart.Add<TowelCart>();
        foreach (var x in new[] { -wide + 0.9f, wide - 0.9f }) rolls.wheels.Add(PutWheel(cart, new(x, 0.14f, -deep - 0.06f)));
        // Towels lie from half a unit before their place to one and a half behind it.
        rolls.StartPlace = new("StartPlace", cart) { LocalPosition = new(-4.25f, 0.2f, -0.5f) };
        return rolls;
    }

    static SceneObject PutWheel(SceneObject cart, Vector3 place)
    {
        var wheel = new SceneObject("Wheel", cart) { LocalPosition = place };
        foreach (var (radius, thick, color) in new[] { (Wheel, 0.12f, "#3E9E4B"), (Wheel - 0.045f, 0.13f, "#EFFFD0"), (Wheel - 0.075f, 0.14f, "#FF5468") })
            wheel.Show("Slice", Forms.Cylinder(radius, thick, 0.015f, 28), default, color, ink: radius == Wheel ? 3 : 0).LocalAngles = new(90, 0, 0);
        for (var i = 0; i < 6; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 6);
            wheel.Show("Seed", Forms.Ball(0.025f, 8), new(sin * 0.15f, cos * 0.15f, -0.07f), "#4A2030", ink: 0);
        }
        return wheel;
    }

    public override void OnFrame()
    {
        var moved = Object.Position.X - last;
        last = Object.Position.X;
        foreach (var wheel in wheels) wheel.LocalAngles -= new Vector3(0, 0, moved / Wheel * Calc.ToDegrees);
    }
}
