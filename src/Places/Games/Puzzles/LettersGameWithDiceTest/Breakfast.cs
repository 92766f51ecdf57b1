namespace Places.Games.Puzzles.LettersGameWithDiceTest;

/// <summary>Pancakes in a basket, which hangs on a balloon. When the balloon has burst, it falls onto the blanket, and the topmost pancake flies farther.</summary>
sealed class Breakfast : Component
{
    const float Rope = 0.85f;
    static readonly Vector3 OnHead = new(0, 0.015f, 0);

    SceneObject basket = null!, pancake = null!;
    float height, speed;
    bool hung, landed;

    public SceneObject Balloon { get; set; } = null!;
    /// <summary>Where hats are worn: the pancake lands there.</summary>
    public SceneObject Head { get; set; } = null!;
    public bool Served { get; private set; }

    public override void OnWake()
    {
        Blanket();
        basket = new("Basket", Object);
        basket.Show("Wicker", Forms.Cone(0.14f, 0.17f, 0.19f, 0.02f, 24), new(0, 0.085f, 0), "#D9964F", ink: 4);
        basket.Show("Rim", Forms.Cylinder(0.2f, 0.035f, 0.015f, 24), new(0, 0.17f, 0), "#F0B36C", ink: 3);
        for (var i = 0; i < 3; i++) Pancake(basket, new(0.01f * i, 0.2f + i * 0.03f, 0));
        pancake = Pancake(basket, new(0, 0.295f, 0));
        basket.Add<Shadow>(s => s.Size = new(0.22f, 0.18f));
        foreach (var side in new[] { -1, 1 }) Balloon.Show("Rope", Forms.Tube([new(side * 0.03f, -0.24f, 0), new(side * 0.17f, -Rope + 0.16f, 0)], static _ => 0.01f, 6), default, "#FFF3D6", ink: 1);
    }

    static SceneObject Pancake(SceneObject under, Vector3 place)
    {
        var pancake = under.Show("Pancake", Forms.Cylinder(0.165f, 0.034f, 0.016f, 24), place, "#F6BE62", ink: 3);
        pancake.Show("Top", Forms.Cylinder(0.135f, 0.01f, 0.004f, 24), new(0, 0.015f, 0), "#DE9440", ink: 0);
        return pancake;
    }

    void Blanket()
    {
        for (var x = 0; x < 5; x++)
            for (var z = 0; z < 4; z++)
                Object.Show("Patch", PatchForm, new((x - 2) * 0.22f, -0.03f, (z - 1.5f) * 0.2f), (x + z) % 2 == 0 ? "#F0687E" : "#FFF3E2", ink: 0);
        foreach (var (x, z, color) in new[] { (-0.33f, -0.2f, "#5AB6E8"), (0.34f, 0.18f, "#FFC94D") })
        {
            Object.Show("Cup", Forms.Cone(0.05f, 0.1f, 0.065f, 0.01f, 18), new(x, 0.04f, z), color, ink: 3);
            Object.Show("Milk", Forms.Cylinder(0.052f, 0.01f, 0, 18), new(x, 0.088f, z), "#FFFDF5", ink: 0);
        }
    }

    static readonly Mesh PatchForm = Forms.Box(new(0.22f, 0.02f, 0.2f), 0.004f);

    public override void OnLateFrame()
    {
        basket.Active = hung |= Balloon.Active;
        if (landed || !hung) return;
        if (Balloon.Active)
        {
            basket.Position = Balloon.Position - new Vector3(0, Rope, 0);
            height = basket.LocalPosition.Y;
            return;
        }
        speed += 9.81f * Clock.Delta;
        height -= speed * Clock.Delta;
        if (height <= 0) Land();
        basket.LocalPosition = basket.LocalPosition with { Y = height };
    }

    void Land()
    {
        (landed, height) = (true, 0);
        basket.Punch(new Vector3(0.25f, -0.3f, 0.25f), 0.7f);
        Object.PlayOnce(Sounds.BoxFalls, 0.6f);
        var from = pancake.Position;
        pancake.MoveUnder(Head);
        pancake.Value(0, 1, 1.1f, share =>
        {
            pancake.Position = Vector3.Lerp(from, Head.ToWorld(OnHead), share) + new Vector3(0, 0.65f * Calc.Arc(share), 0);
            pancake.LocalAngles = new(0, 0, 720 * share);
        }).Then(() =>
        {
            (pancake.LocalPosition, pancake.LocalAngles, Served) = (OnHead, new(0, 0, 8), true);
            Object.PlayOnce(Sounds.Thud_1, 0.7f);
            pancake.Punch(0.3f, 0.6f);
        });
    }
}
