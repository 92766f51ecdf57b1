namespace Places.Games.Learning.NumbersGame;

/// <summary>He stands in the beds with his arms spread. Each gust takes his hat, and it always comes down on his head again.</summary>
sealed class Scarecrow : Component
{
    SceneObject hat = null!;
    float height, speed;

    public Gusts Wind { get; set; } = null!;

    public static void Put(SceneObject man, Gusts wind, bool dusk)
    {
        man.Show("Pole", Forms.Cylinder(0.045f, 1.9f, 0.01f, 12), new(0, 0.9f, 0), "#9A6B42", ink: 3);
        man.Show("Arms", Forms.Cylinder(0.035f, 1.7f, 0.01f, 12), new(0, 1.25f, 0), "#9A6B42", ink: 3).LocalAngles = new(0, 0, 90);
        man.Show("Shirt", Forms.Cone(0.34f, 0.85f, 0.2f, 0.06f, 20), new(0, 1, 0), "#4C7FD0", ink: 4);
        foreach (var side in new[] { -1, 1 })
        {
            var sleeve = man.Show("Sleeve", Forms.Cone(0.15f, 0.62f, 0.1f, 0.03f, 16), new(side * 0.42f, 1.24f, 0), "#4C7FD0", ink: 4);
            sleeve.LocalAngles = new(0, 0, side * 90);
            for (var i = 0; i < 4; i++) man.Show("Straw", Forms.Cone(0.02f, 0.24f, 0, 0.005f, 6), new(side * 0.82f, 1.24f + (i - 1.5f) * 0.045f, 0), "#FFD76B", ink: 1).LocalAngles = new(0, 0, -side * (90 + (i - 1.5f) * 16));
        }
        man.Show("Head", Forms.Ball(0.25f, 24), new(0, 1.66f, 0), "#F7D9A0", ink: 4);
        foreach (var side in new[] { -1, 1 })
        {
            man.Show("Eye", Forms.Ball(0.034f, 12), new(side * 0.09f, 1.7f, 0.225f), "#4A2F3F", ink: 0);
            man.Show("Cheek", Forms.Ball(0.05f, 12), new(side * 0.15f, 1.6f, 0.185f), "#F59B86", ink: 0).LocalScale = new(1, 0.8f, 0.4f);
        }
        man.Show("Nose", Forms.Cone(0.04f, 0.16f, 0, 0.01f, 12), new(0, 1.65f, 0.29f), "#F2783C", ink: 2).LocalAngles = new(90, 0, 0);
        man.Show("Mouth", Forms.Tube([new(-0.09f, 1.575f, 0.215f), new(0, 1.54f, 0.228f), new(0.09f, 1.575f, 0.215f)], _ => 0.01f, 6), default, "#4A2F3F", ink: 0);
        var hat = new SceneObject("Hat", man) { LocalPosition = new(0, 1.84f, 0) };
        hat.Show("Brim", Forms.Cylinder(0.36f, 0.04f, 0.015f, 26), default, "#C98B3F", ink: 4);
        hat.Show("Crown", Forms.Cone(0.22f, 0.24f, 0.16f, 0.04f, 20), new(0, 0.12f, 0), "#D99B4A", ink: 4);
        hat.Show("Band", Forms.Cylinder(0.222f, 0.05f, 0.01f, 20), new(0, 0.045f, 0), "#E2435A", ink: 0);
        if (dusk) Lantern(new("Lantern", man) { LocalPosition = new(0.8f, 0.95f, 0.02f) });
        man.Add<Scarecrow>(s => (s.Wind, s.hat) = (wind, hat));
        man.Answers(Sounds.Rustle, () => man.Get<Scarecrow>()!.speed = 2.4f);
    }

    static void Lantern(SceneObject lamp)
    {
        lamp.Show("Handle", Forms.Cylinder(0.008f, 0.2f, 0.003f, 8), new(0, 0.19f, 0), "#5B4356", ink: 1);
        lamp.Show("Glass", Forms.Capsule(0.09f, 0.24f, 16), default, "#FFE08A", ink: 3, glow: 1);
        lamp.Show("Lid", Forms.Cone(0.11f, 0.08f, 0.02f, 0.01f, 16), new(0, 0.12f, 0), "#5B4356", ink: 2);
        lamp.Add<Light>(l => (l.Kind, l.Color, l.Reach, l.Strength) = (LightKind.Lamp, Color.Of("#FFC46B"), 5, 0.5f));
    }

    public override void OnFrame()
    {
        var wind = Wind.At(Object.Position.X * 0.4f);
        speed += (MathF.Max(0, wind - 0.5f) * 16 - 5.5f) * Clock.Delta;
        height += speed * Clock.Delta;
        if (height < 0) (height, speed) = (0, -speed * 0.35f);
        hat.LocalPosition = new(0, 1.84f + height, 0);
        hat.LocalAngles = new(0, 0, 8 + height * 55 * MathF.Sin((float)(Clock.Now % 100) * 5));
        Object.LocalAngles = Object.LocalAngles with { Z = wind * 5 };
    }
}
