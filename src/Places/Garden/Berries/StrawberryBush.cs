namespace Places.Garden.Berries;

static class StrawberryBush
{
    static readonly Mesh Leaf = Forms.Ball(0.085f, 16), Petal = Forms.Ball(0.02f, 12);

    /// <summary>Leaves on the ground around a berry, and one white flower.</summary>
    public static void Put(SceneObject bush, int number)
    {
        var green = number % 2 == 0 ? "#4FA83F" : "#62B84A";
        for (var i = 0; i < 7; i++)
        {
            // None on the side that the child sees.
            var angle = (i - 3) * 40 * Calc.ToRadians;
            var leaf = bush.Show("Leaf", Leaf, new(MathF.Sin(angle) * 0.17f, 0.03f + i % 2 * 0.02f, MathF.Cos(angle) * 0.13f + 0.02f), green, ink: 3);
            (leaf.LocalScale, leaf.LocalAngles) = (new(1, 0.32f, 1.25f), new(-24, angle * Calc.ToDegrees, 0));
        }
        var flower = new SceneObject("Flower", bush) { LocalPosition = new(number % 2 == 0 ? 0.2f : -0.2f, 0.12f, 0.06f) };
        flower.Show("Stalk", Forms.Cylinder(0.007f, 0.14f, 0.003f, 8), new(0, -0.07f, 0), green, ink: 1);
        for (var i = 0; i < 5; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 5);
            flower.Show("Petal", Petal, new(sin * 0.026f, cos * 0.026f, 0), "#FFFFFF", ink: 2).LocalScale = new(1, 1, 0.4f);
        }
        flower.Show("Heart", Petal, new(0, 0, -0.01f), "#FFD04A", ink: 0).LocalScale = new(0.75f);
    }
}
