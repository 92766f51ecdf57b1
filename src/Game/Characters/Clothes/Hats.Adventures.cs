namespace Game.Characters.Clothes;

// Hats that have been somewhere: on the race track, at sea, in the garden.
static partial class Hats
{
    /// <summary>A racing helmet, which covers half of the head. The light on top blinks and turns.</summary>
    static void Helmet(SceneObject hat)
    {
        Show(hat, "Shell", () =>
        [
            new(Dome(0.225f, 0.2f), new(0, -0.09f, -0.01f), White), new(Ring(0.222f, 0.016f, 0.02f), new(0, -0.085f, -0.01f), Red),
            // Stripes lie on the shell, a little higher than it.
            .. new[] { -1, 0, 1 }.Select(i => new Bit(Dome(0.228f, 0.204f), new(i * 0.062f, -0.09f, -0.01f), i == 0 ? Red : Gold, new(i == 0 ? 0.2f : 0.06f, 1.005f - MathF.Abs(i) * 0.035f, 1.005f - MathF.Abs(i) * 0.03f))),
            // Goggles are pushed up onto the front.
            .. Pair(side => new(Forms.Cylinder(0.055f, 0.04f, 0.014f, 24), new(side * 0.062f, 0.02f, 0.172f), Dark, new(1.05f, 1, 1), new(62, side * 16, 0))),
            .. Pair(side => new(Forms.Cylinder(0.043f, 0.045f, 0.012f, 24), new(side * 0.062f, 0.022f, 0.175f), Blue, new(1.05f, 1, 1), new(62, side * 16, 0))),
            Disc(0.036f, 0.02f, 0.108f, Dark)
        ], gloss: 0.7f);
        var light = Show(hat, "Light", () => [new(Dome(0.028f, 0.045f), default, Orange), Ball(0.012f, new(0.022f, 0.02f, 0), Yellow)], gloss: 0.6f, glow: 0.6f);
        light.LocalPosition = new(0, 0.117f, 0);
        light.Add<Antic>(a => a.Plays = seconds =>
        {
            var blinks = MathF.Max(0, MathF.Sin(seconds * 7)) * (seconds % 4 < 2 ? 1 : 0);
            (light.LocalAngles, light.LocalScale) = (new(0, seconds * 260 % 360, 0), new(1 + blinks * 0.25f));
        });
    }

    /// <summary>The parrot on top looks out for land, and flaps when it sees some.</summary>
    static void PirateHat(SceneObject hat)
    {
        const string cloth = "#3A3F7A";
        Show(hat, "Hat", () =>
        [
            new(Dome(0.12f, 0.11f), new(0, 0, 0), cloth), new(Forms.Extruded(Brim(0.19f, 0.15f), 0.035f, 0.014f), new(0, -0.005f, 0.085f), cloth, null, new(-14, 0, 0)),
            new(Forms.Extruded(Brim(0.19f, 0.14f), 0.035f, 0.014f), new(0, -0.005f, -0.085f), cloth, null, new(14, 0, 0)),
            new(Forms.Tube([.. Brim(0.19f, 0.15f).Skip(2).SkipLast(2).Select(p => new Vector3(p, 0))], _ => 0.011f, 8), new(0, -0.005f, 0.085f), Gold, null, new(-14, 0, 0)),
            // A bone and a friendly face.
            Ball(0.036f, new(0, 0.075f, 0.083f), Cream, new(1.1f, 1, 0.5f)), .. Pair(side => Ball(0.009f, new(side * 0.014f, 0.08f, 0.101f), Dark)), Ball(0.012f, new(0, 0.062f, 0.1f), Pink, new(1.5f, 0.6f, 0.5f)),
            new(Forms.Capsule(0.009f, 0.15f, 10), new(0, 0.033f, 0.096f), Cream, null, new(0, 0, 90)), .. Pair(side => Ball(0.015f, new(side * 0.073f, 0.041f, 0.096f), Cream)), .. Pair(side => Ball(0.015f, new(side * 0.073f, 0.025f, 0.096f), Cream))
        ]);
        var parrot = Show(hat, "Parrot", () =>
        [
            Ball(0.045f, default, Green, new(0.9f, 1.15f, 0.9f)), Ball(0.036f, new(0, 0.055f, 0.006f), Green), Ball(0.026f, new(0, -0.006f, 0.026f), Yellow, new(0.9f, 1.2f, 0.7f)),
            new(Forms.Cone(0.016f, 0.034f, 0.003f, 0.004f, 12), new(0, 0.05f, 0.045f), Orange, null, new(115, 0, 0)), .. Pair(side => Ball(0.011f, new(side * 0.02f, 0.064f, 0.03f), White)), .. Pair(side => Ball(0.006f, new(side * 0.022f, 0.065f, 0.038f), Dark)),
            new(Forms.Capsule(0.006f, 0.04f, 8), new(0, 0.1f, -0.005f), Red, null, new(-25, 0, 0)), new(Forms.Capsule(0.012f, 0.09f, 8), new(0, -0.04f, -0.05f), Red, null, new(40, 0, 0))
        ], ink: 4);
        var wings = Show(parrot, "Wings", () => [.. Pair(side => Ball(0.034f, new(side * 0.052f, 0.004f, -0.004f), Red, new(0.9f, 0.4f, 0.75f), new(0, 0, side * -35)))], ink: 4);
        parrot.Add<Antic>(a => a.Plays = seconds =>
        {
            var flaps = Antic.Leap(seconds, every: 4.5f, lasts: 1.1f);
            (parrot.LocalPosition, parrot.LocalAngles) = (new(0.02f, 0.158f + 0.05f * Calc.Arc(flaps), 0), new(0, MathF.Round(MathF.Sin(seconds * 1.7f) * 1.5f) * 32, 0));
            wings.LocalScale = new(1, flaps > 0 ? MathF.Cos(seconds * 46) : 1, 1);
        });
    }

    /// <summary>The outline of half a brim that is turned up: a wide wave with its top in the middle.</summary>
    static List<Vector2> Brim(float half, float high) =>
        [new(-half, 0), new(half, 0), .. Enumerable.Range(0, 17).Select(i => half - i * half / 8).Select(x => new Vector2(x, 0.035f + (high - 0.035f) * MathF.Pow(MathF.Max(0, MathF.Cos(x / half * MathF.PI / 2)), 1.4f)))];

    /// <summary>A flower pot with a sunflower that grows, looks around, and hides when it sees how high it is.</summary>
    static void FlowerPot(SceneObject hat)
    {
        const string clay = "#E88A5A";
        Show(hat, "Pot", () =>
            [new(Forms.Cone(0.082f, 0.13f, 0.115f, 0.012f, 32), new(0, 0.06f, 0), clay), Disc(0.128f, 0.036f, 0.122f, "#F29C6C"), Disc(0.108f, 0.012f, 0.138f, "#7A4E38"), .. Around(5, 0.1f, i => Ball(0.014f, new(0, 0.055f, 0), i % 2 == 0 ? Cream : Yellow))]);
        var stem = Show(hat, "Stem", () =>
            [new(Forms.Capsule(0.011f, 0.13f, 10), new(0, 0.06f, 0), Green), .. Pair(side => Ball(0.03f, new(side * 0.032f, 0.035f, 0), Green, new(1, 0.3f, 0.55f), new(0, 0, side * 28)))], ink: 3);
        var flower = Show(hat, "Flower", () =>
        [
            .. Enumerable.Range(0, 10).Select(i => Ball(0.024f, new(MathF.Cos(i * 0.628f) * 0.05f, MathF.Sin(i * 0.628f) * 0.05f, 0), i % 2 == 0 ? Yellow : Gold, new(1, 1, 0.45f))),
            Ball(0.042f, new(0, 0, 0.006f), "#9A5B36", new(1, 1, 0.5f)), .. Pair(side => Ball(0.008f, new(side * 0.014f, 0.008f, 0.026f), White)), Ball(0.01f, new(0, -0.012f, 0.025f), Pink, new(1.6f, 0.6f, 0.5f))
        ], ink: 4);
        flower.Add<Antic>(a => a.Plays = seconds =>
        {
            var tall = Antic.Peek(seconds, every: 6, stays: 4.4f);
            var (sways, looks) = (MathF.Sin(seconds * 2.1f) * 6, MathF.Sin(seconds * 1.1f) * 30);
            (stem.LocalPosition, stem.LocalScale, stem.LocalAngles) = (new(0, 0.14f, 0), new(1, 0.25f + 0.75f * tall, 1), new(0, 0, sways));
            (flower.LocalPosition, flower.LocalAngles) = (new(-MathF.Sin(sways * Calc.ToRadians) * 0.13f, 0.172f + 0.115f * tall, 0.012f), new(-8, looks * tall, sways));
        });
    }
}
