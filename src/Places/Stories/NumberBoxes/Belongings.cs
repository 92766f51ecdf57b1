namespace Places.Stories.NumberBoxes;

/// <summary>What the friends own: one teapot, two boots and so on. Of the ninth kind there are only eight.</summary>
static class Belongings
{
    static readonly (string Name, string Sound)[] All =
    [
        ("Teapot", Sounds.Clank_2), ("Boot", Sounds.Step_1), ("Ball", Sounds.Boing_1), ("Cup", Sounds.Spanner_2), ("Duck", Sounds.Quack_1), ("Book", Sounds.Thud_2), ("Bell", Sounds.Clank_5), ("Apple", Sounds.Pop_2), ("Cushion", Sounds.Sponge_1)
    ];
    static readonly string[] Colours = ["#F2545B", "#FFB62E", "#4FA8F0", "#58BC6A", "#B07BE8", "#FF8FB0", "#2FB9B2", "#FF8A3C"];

    /// <summary>One of them stands on its lowest point, and is about 20 cm wide.</summary>
    public static SceneObject Put(SceneObject under, int number, int which)
    {
        var (name, sound) = All[number - 1];
        var thing = new SceneObject(name, under);
        var look = new SceneObject("Look", thing);
        var colour = Colours[(which + number) % Colours.Length];
        switch (number)
        {
            case 1: Teapot(look); break;
            case 2: Boot(look, which); break;
            case 3:
                look.Show("Ball", Ball, new(0, 0.11f, 0), colour, ink: 4);
                look.Show("Stripe", Stripe, new(0, 0.11f, 0), "#FFFFFF", ink: 0).LocalAngles = new(20, 0, 24);
                break;
            case 4: Cup(look, colour); break;
            case 5: Duck(look); break;
            case 6:
                look.Show("Cover", Forms.Box(new(0.07f, 0.25f, 0.18f), 0.014f), new(0, 0.125f, 0), colour, ink: 4);
                look.Show("Pages", Forms.Box(new(0.05f, 0.23f, 0.17f), 0.004f), new(0, 0.125f, 0.012f), "#FFF6E0", ink: 0);
                look.Show("Band", Forms.Box(new(0.073f, 0.03f, 0.16f), 0.004f), new(0, 0.19f, -0.013f), "#FFF3B8", ink: 0);
                break;
            case 7:
                look.Show("Bell", Bell, default, "#FFC93D", ink: 4);
                look.Show("Clapper", Forms.Ball(0.028f, 12), new(0, 0.012f, -0.02f), "#B9762A", ink: 2);
                look.Show("Bow", Forms.Ball(0.04f, 12), new(0, 0.2f, 0), colour, ink: 3);
                break;
            case 8:
                look.Show("Apple", Apple, default, which % 3 == 1 ? "#A6D34A" : "#F0454F", ink: 4);
                look.Show("Stalk", Forms.Cylinder(0.008f, 0.06f, 0.003f, 8), new(0, 0.17f, 0), "#8A5A3C", ink: 1).LocalAngles = new(0, 0, -12);
                look.Show("Leaf", Forms.Ball(0.035f, 12), new(0.038f, 0.185f, 0), "#58B345", ink: 2).LocalScale = new(1.2f, 0.4f, 0.7f);
                break;
            default:
                look.Show("Cushion", Cushion, new(0, 0.06f, 0), colour, ink: 4);
                look.Show("Button", Forms.Ball(0.018f, 10), new(0, 0.11f, -0.03f), "#FFF6E0", ink: 1);
                break;
        }
        thing.Answers(sound);
        return thing;
    }

    static readonly Mesh Ball = Forms.Ball(0.11f, 24), Stripe = Forms.Cylinder(0.1115f, 0.035f, 0.004f, 26), Cushion = Forms.Box(new(0.26f, 0.11f, 0.22f), 0.052f, 4),
        Apple = Forms.Lathe([new(0, 0.012f), new(0.03f, 0), new(0.07f, 0.025f), new(0.095f, 0.08f), new(0.088f, 0.13f), new(0.055f, 0.158f), new(0.02f, 0.152f), new(0, 0.14f)], 24, 80),
        Bell = Forms.Lathe([new(0, 0.02f), new(0.075f, 0.02f), new(0.11f, 0), new(0.115f, 0.015f), new(0.085f, 0.06f), new(0.072f, 0.13f), new(0.05f, 0.175f), new(0, 0.19f)], 24, 70),
        Mug = Forms.Lathe([new(0, 0), new(0.065f, 0), new(0.082f, 0.02f), new(0.088f, 0.15f), new(0.08f, 0.152f), new(0.074f, 0.03f), new(0, 0.026f)], 24),
        Round = Forms.Lathe([new(0, 0), new(0.075f, 0), new(0.13f, 0.06f), new(0.135f, 0.11f), new(0.1f, 0.17f), new(0.055f, 0.19f), new(0, 0.195f)], 26, 80);

    static void Teapot(SceneObject look)
    {
        look.Show("Pot", Round, default, "#4FA8F0", ink: 4);
        look.Show("Spout", Forms.Tube([new(0.1f, 0.07f, 0), new(0.17f, 0.1f, 0), new(0.2f, 0.18f, 0)], t => 0.03f - 0.012f * t, 10), default, "#4FA8F0", ink: 3);
        look.Show("Handle", Forms.Tube([new(-0.11f, 0.15f, 0), new(-0.2f, 0.15f, 0), new(-0.2f, 0.07f, 0), new(-0.12f, 0.05f, 0)], _ => 0.014f, 8), default, "#FFD95E", ink: 3);
        look.Show("Knob", Forms.Ball(0.026f, 14), new(0, 0.21f, 0), "#FFD95E", ink: 3);
        foreach (var (x, y) in new[] { (-0.05f, 0.1f), (0.03f, 0.12f), (0, 0.05f) }) look.Show("Dot", Forms.Ball(0.022f, 10), new(x, y, -0.115f), "#FFFFFF", ink: 0).LocalScale = new(1, 1, 0.5f);
    }

    static void Boot(SceneObject look, int side)
    {
        look.LocalAngles = new(0, side == 0 ? -20 : 20, 0);
        look.Show("Leg", Forms.Cylinder(0.06f, 0.2f, 0.02f, 18), new(0, 0.14f, 0.03f), "#F2545B", ink: 4);
        look.Show("Foot", Forms.Capsule(0.06f, 0.21f, 18), new(0, 0.062f, -0.03f), "#F2545B", ink: 4).LocalAngles = new(90, 0, 0);
        look.Show("Rim", Forms.Cylinder(0.066f, 0.035f, 0.012f, 18), new(0, 0.235f, 0.03f), "#FFE9B8", ink: 3);
    }

    static void Cup(SceneObject look, string colour)
    {
        look.Show("Cup", Mug, default, colour, ink: 4);
        look.Show("Ear", Forms.Tube([new(0.08f, 0.12f, 0), new(0.14f, 0.11f, 0), new(0.14f, 0.05f, 0), new(0.08f, 0.04f, 0)], _ => 0.012f, 8), default, colour, ink: 3);
    }

    static void Duck(SceneObject look)
    {
        look.Show("Body", Forms.Ball(0.1f, 20), new(0, 0.08f, 0), "#FFD53D", ink: 4).LocalScale = new(1.15f, 0.8f, 0.95f);
        look.Show("Head", Forms.Ball(0.062f, 18), new(-0.06f, 0.185f, -0.01f), "#FFD53D", ink: 4);
        look.Show("Beak", Forms.Ball(0.03f, 12), new(-0.12f, 0.175f, -0.02f), "#FF8A3C", ink: 2).LocalScale = new(1.2f, 0.5f, 1);
        look.Show("Eye", Forms.Ball(0.011f, 8), new(-0.082f, 0.2f, -0.06f), "#3B2530", ink: 0);
    }
}
