/*
 * Builds the hats out of simple shapes and sets one or more parts of each in motion. List pairs
 * each name with a builder method, and a builder receives the hat's object and hangs named pieces
 * on it with Show. Whatever moves is a piece of its own, because its Antic calls Plays with a time
 * in seconds and the function places that piece, and sometimes a second one, within the hat. These
 * functions work out the whole pose from the seconds, so they need no memory between calls. The
 * propeller of Cap is different: it adds up its turn from frame to frame.
 */
namespace Game.Characters.Clothes;

/// <summary>
/// What the friends wear on their heads. A hat's name is the one by which wardrobe, blocks and server know it; CharacterCustomizationData.json lists it.
/// It stands on the crown of the head, its front to +z, and each hat has a joke of its own: a part that moves, see <see cref="Antic"/>.
/// </summary>
static partial class Hats
{
    const string White = "#FFFFFF", Cream = "#FFF8EC", Pink = "#FF6FA8", Red = "#FF5B6E", Orange = "#FF9D42", Gold = "#FFC93C", Yellow = "#FFE14D", Green = "#6FD06A",
        Blue = "#5FD0F5", Purple = "#7F5BE8", Straw = "#FFD98A", Dark = "#2B2440";

    public static void List()
    {
        // The second argument is the builder method itself, not a finished hat, so this line
        // builds nothing yet. A new hat needs both a builder and a line here.
        Hat("PartyHat", PartyHat);
        Hat("Crown", Crown);
        Hat("Cap", Cap);
        Hat("WizardHat", WizardHat);
        Hat("ChefHat", ChefHat);
        Hat("StrawHat", StrawHat);
        Hat("WoollyHat", WoollyHat);
        Hat("FlowerWreath", FlowerWreath);
        Hat("FishBowl", FishBowl);
        Hat("HardHat", HardHat);
        Hat("Helmet", Helmet);
        Hat("PirateHat", PirateHat);
        Hat("FlowerPot", FlowerPot);
    }

    /// <summary>The bobble jumps up on a spring.</summary>
    static void PartyHat(SceneObject hat)
    {
        // Both calls of Boing below take this same period. If they differed, the bobble's sway
        // would drift away from its jump.
        const float every = 3.7f;
        Show(hat, "Cone", () =>
        [
            new(Forms.Cone(0.105f, 0.2f, 0.03f, 0.012f), new(0, 0.09f, 0), Pink), Disc(0.087f, 0.024f, 0.06f, Yellow), Disc(0.062f, 0.022f, 0.122f, Blue),
            .. Around(7, 0.107f, i => Ball(0.022f, new(0, 0.018f, 0), i % 2 == 0 ? Yellow : White))
        ]);
        // The wire starts at height 0 and winds upwards: 40 steps of 0.75 radians are 30 radians,
        // nearly five turns, over a height of 40 * 0.0012 = 0.048. Because its lower end is the
        // origin, stretching the coil lifts only the top, and the foot stays on the cone.
        var wire = Enumerable.Range(0, 41).Select(i => new Vector3(MathF.Cos(i * 0.75f) * 0.018f, i * 0.0012f, MathF.Sin(i * 0.75f) * 0.018f));
        var coil = Show(hat, "Coil", () => [new(Forms.Tube([.. wire], _ => 0.004f, 6), default, "#9AA6C8")], ink: 2);
        var bobble = Show(hat, "Bobble", () => [Ball(0.036f, default, Blue)]);
        coil.LocalPosition = new(0, 0.185f, 0);
        // One function on the coil moves the bobble too, so that both follow the same jump in the
        // same frame.
        coil.Add<Antic>(a => a.Plays = seconds =>
        {
            var high = Antic.Boing(seconds, every);
            // Where high is 1 the coil is 2.8 times as tall and its top rises by 0.048 * 1.8 =
            // 0.086. The bobble rises by 0.09 below, so the two stay together. Change the three
            // numbers together.
            coil.LocalScale = new(1, 1 + high * 1.8f, 1);
            // The sway reads the same jump 0.15 seconds ahead, so the bobble leans sideways before
            // it rises and doesn't move along a straight line.
            bobble.LocalPosition = new(Antic.Boing(seconds + 0.15f, every) * 0.02f, 0.255f + high * 0.09f, 0);
        });
    }

    /// <summary>A frog lives in the crown and looks out now and then.</summary>
    static void Crown(SceneObject hat)
    {
        Show(hat, "Gold", () =>
        [
            new(Ring(0.108f, 0.018f, 0.035f), new(0, 0.02f, 0), Gold), .. Around(6, 0.106f, _ => new(Forms.Cone(0.036f, 0.085f, 0.008f), new(0, 0.075f, 0), Gold, new(1, 1, 0.5f))),
            .. Around(6, 0.108f, i => Ball(0.017f, new(0, 0.12f, 0), i % 2 == 0 ? Red : Blue)), .. Around(6, 0.124f, i => Ball(0.012f, new(0, 0.02f, 0), i % 2 == 0 ? Blue : Red))
        ], gloss: 0.7f);
        // Each layer of an eye reaches a little further forwards than the one beneath: 0.012 +
        // 0.026 = 0.038 for the lid, 0.022 + 0.02 = 0.042 for the white and 0.036 + 0.011 = 0.047
        // for the pupil. With a smaller z the pupil would sink into the white.
        var frog = Show(hat, "Frog", () =>
        [
            Ball(0.066f, default, Green, new(1.1f, 0.8f, 1)), Ball(0.05f, new(0, -0.018f, 0.026f), "#D9F5B0", new(1.1f, 0.5f, 1)),
            .. Pair(side => Ball(0.026f, new(side * 0.036f, 0.05f, 0.012f), Green)), .. Pair(side => Ball(0.02f, new(side * 0.037f, 0.053f, 0.022f), White)),
            .. Pair(side => Ball(0.011f, new(side * 0.037f, 0.054f, 0.036f), Dark))
        ]);
        frog.Add<Antic>(a => a.Plays = seconds =>
        {
            // This value also scales the turn of the head, so the frog faces straight ahead when
            // it is 0 and looks up to 35 degrees aside when it is 1.
            var up = Antic.Peek(seconds, every: 6, stays: 3);
            (frog.LocalPosition, frog.LocalAngles) = (new(0, 0.03f + up * 0.075f, 0), new(0, MathF.Sin(seconds * 1.9f) * 35 * up, 0));
        });
    }

    /// <summary>The propeller turns a little by itself, and wildly when he runs.</summary>
    static void Cap(SceneObject hat)
    {
        Show(hat, "Cap", () =>
        [
            new(Dome(0.13f, 0.12f), new(0, -0.01f, 0), "#3FA9F5"), new(Ring(0.122f, 0.012f, 0.016f), default, Yellow),
            Ball(0.1f, new(0, 0.002f, 0.14f), Red, new(1, 0.13f, 0.85f), new(14, 0, 0)), new(Forms.Cylinder(0.009f, 0.045f, 0.004f, 10), new(0, 0.125f, 0), Yellow)
        ]);
        // The blades tilt by 18 degrees in opposite directions, as on a real propeller.
        var propeller = Show(hat, "Propeller", () =>
            [Ball(0.018f, default, Yellow), .. Pair(side => Ball(0.05f, new(side * 0.06f, 0, 0), side > 0 ? Red : Green, new(1, 0.12f, 0.42f), new(side * 18, 0, 0)))]);
        propeller.LocalPosition = new(0, 0.148f, 0);
        // These variables belong to this one hat and live on in the function below. The place is
        // read after LocalPosition is set; otherwise the first frame would count that shift as
        // running.
        var (before, turn, speed) = (propeller.Position, 0f, 0f);
        propeller.Add<Antic>(a => a.Plays = _ =>
        {
            // This is the place in the world, not in the hat, so the wearer's own movement counts.
            // Turning about its own middle doesn't change it.
            var place = propeller.Position;
            // Without the test, a frame of no length would divide by zero. The limit of 3 keeps a
            // sudden jump to another place, such as a teleport, from spinning the propeller beyond
            // all measure.
            var fast = Clock.Delta > 0 ? MathF.Min(Vector3.Distance(place, before) / Clock.Delta, 3) : 0;
            // The goal lies between 50 degrees a second at rest and 50 + 3 * 700 = 2150 at full
            // run. Each frame closes part of the gap, about 4 % at 60 frames a second, so the
            // propeller speeds up and runs down gently. The clamp keeps a frame longer than 0.4
            // seconds from overshooting the goal.
            speed = float.Lerp(speed, 50 + fast * 700, Calc.Clamp01(Clock.Delta * 2.5f));
            (before, turn) = (place, (turn + speed * Clock.Delta) % 360);
            propeller.LocalAngles = new(0, turn, 0);
        });
    }

    /// <summary>A star circles around the bent tip.</summary>
    static void WizardHat(SceneObject hat)
    {
        // The cube keeps the lower part almost upright and bends the tip aside: halfway up x is
        // only 0.014, at the end 0.11. The sine passes its peak near i = 14, so the tip sinks
        // again, from 0.28 to 0.27.
        var bent = Enumerable.Range(0, 17).Select(i => new Vector3(0.11f * MathF.Pow(i / 16f, 3), 0.02f + 0.26f * MathF.Sin(i * 0.115f), -0.001f * i));
        // The tube starts almost closed at t = 0, jumps to about 0.11 and narrows to 0.012 at t =
        // 1.
        Show(hat, "Hat", () =>
        [
            Disc(0.175f, 0.022f, 0.004f, "#6D4BD1"), Disc(0.115f, 0.03f, 0.028f, Gold), new(Forms.Tube([.. bent], t => t == 0 ? 0.004f : 0.1f * (1 - t) + 0.012f), default, Purple),
            Ball(0.013f, new(-0.035f, 0.1f, 0.079f), Yellow), Ball(0.01f, new(0.04f, 0.135f, 0.058f), Yellow), Ball(0.008f, new(0.005f, 0.175f, 0.043f), Yellow)
        ]);
        var star = Show(hat, "Star", () => [new(Star(0.036f), default, Yellow)], gloss: 0.5f, glow: 0.5f);
        star.Add<Antic>(a => a.Plays = seconds =>
        {
            // One circle takes 2π / 1.7, about 3.7 seconds. Its middle is moved by 0.05 towards
            // the bend, so x runs from -0.065 to 0.165 and the tip at 0.11 stays inside the
            // circle.
            var (sin, cos) = MathF.SinCos(seconds * 1.7f);
            (star.LocalPosition, star.LocalAngles) = (new(0.05f + cos * 0.115f, 0.24f + MathF.Sin(seconds * 2.9f) * 0.025f, sin * 0.115f), new(0, seconds * 60 % 360, cos * 20));
        });
    }

    /// <summary>A pancake is tossed up and turns over.</summary>
    static void ChefHat(SceneObject hat)
    {
        Show(hat, "Hat", () => [Disc(0.1f, 0.1f, 0.04f, White), .. Around(7, 0.07f, _ => Ball(0.06f, new(0, 0.11f, 0), White)), Disc(0.103f, 0.03f, 0.008f, "#FF9EB5")]);
        var cake = Show(hat, "Pancake", () =>
            [Disc(0.08f, 0.022f, 0, "#E8A24A"), Disc(0.066f, 0.026f, 0, "#F6C46F"), new(Forms.Box(new(0.034f, 0.016f, 0.03f), 0.006f), new(0.008f, 0.019f, 0.005f), "#FFF3A8")]);
        cake.Add<Antic>(a => a.Plays = seconds =>
        {
            // The same value drives height and turn. One whole leap from 0 to 1 is one full turn
            // of 360 degrees, so the pancake lands with the butter on top, and no jerk shows
            // between landing and rest.
            var flight = Antic.Leap(seconds, every: 3.2f, lasts: 0.95f);
            (cake.LocalPosition, cake.LocalAngles) = (new(0, 0.172f + 0.26f * Calc.Arc(flight), 0), new(flight * 360, 0, 0));
        });
    }

    /// <summary>A chick takes the hat for its nest.</summary>
    static void StrawHat(SceneObject hat)
    {
        Show(hat, "Hat", () =>
        [
            Disc(0.195f, 0.02f, 0.002f, Straw), Disc(0.19f, 0.012f, 0.012f, "#F2C066"), Disc(0.105f, 0.085f, 0.045f, Straw), Disc(0.109f, 0.03f, 0.028f, Red),
            new(Ring(0.088f, 0.022f, 0.02f), new(0, 0.092f, 0), "#D9A24A"),
            .. Around(9, 0.095f, i => new(Forms.Capsule(0.006f, 0.07f, 8), new(0, 0.098f, 0), "#B9822F", null, new(0, 0, i % 2 == 0 ? 70 : 110)))
        ]);
        var chick = Show(hat, "Chick", () =>
        [
            Ball(0.05f, default, Yellow), new(Forms.Cone(0.015f, 0.03f, 0.002f, 0.003f, 12), new(0, 0.006f, 0.056f), Orange, null, new(90, 0, 0)),
            .. Pair(side => Ball(0.008f, new(side * 0.02f, 0.018f, 0.043f), Dark)), new(Forms.Capsule(0.005f, 0.03f, 8), new(0, 0.055f, 0), Yellow, null, new(20, 0, 15))
        ]);
        chick.Add<Antic>(a => a.Plays = seconds =>
        {
            // Below, rounding leaves only -1, 0 and 1, so the head points to -35, 0 or 35 degrees
            // and snaps between them. The factor 1.4 makes it turn aside once the sine passes
            // 0.36; a factor below 0.5 would always round to 0.
            var up = Antic.Peek(seconds, every: 5, stays: 3.2f);
            // Birds turn their heads in jerks.
            (chick.LocalPosition, chick.LocalAngles) = (new(0, 0.075f + up * 0.062f, 0), new(0, MathF.Round(MathF.Sin(seconds * 2.3f) * 1.4f) * 35 * up, 0));
        });
    }

    /// <summary>A sheep looks out of the wool and chews a daisy.</summary>
    static void WoollyHat(SceneObject hat)
    {
        const string skin = "#FFD3BF";
        Show(hat, "Wool", () =>
        [
            new(Dome(0.115f, 0.12f), new(0, -0.005f, 0), Cream), .. Around(9, 0.108f, _ => Ball(0.04f, new(0, 0.008f, 0), Cream)),
            .. Around(7, 0.085f, _ => Ball(0.042f, new(0, 0.064f, 0), Cream)), .. Around(4, 0.04f, _ => Ball(0.044f, new(0, 0.105f, 0), Cream))
        ]);
        var head = Show(hat, "Head", () =>
        [
            Ball(0.05f, default, skin, new(0.85f, 1, 0.9f)), .. Pair(side => Ball(0.026f, new(side * 0.056f, 0.012f, -0.008f), skin, new(1.2f, 0.5f, 0.7f), new(0, 0, side * -25))),
            .. Pair(side => Ball(0.014f, new(side * 0.019f, 0.014f, 0.036f), White)), .. Pair(side => Ball(0.007f, new(side * 0.018f, 0.013f, 0.047f), Dark)),
            Ball(0.012f, new(0, -0.008f, 0.046f), "#FF8FA8", new(1.2f, 0.8f, 0.8f))
        ]);
        // Around lays the petals in a flat ring. Their x and z become y and z here, which stands
        // the ring upright at the end of the stem. The stem begins near the origin, so the daisy
        // swings from the sheep's mouth.
        var daisy = Show(hat, "Daisy", () =>
        [
            new(Forms.Capsule(0.005f, 0.07f, 8), new(0.03f, 0, 0), Green, null, new(0, 0, 90)), Ball(0.01f, new(0.078f, 0, 0), Gold),
            .. Around(5, 0.014f, _ => Ball(0.011f, default, White)).Select(leaf => leaf with { At = new(0.075f, leaf.At.X, leaf.At.Z) })
        ]);
        head.Add<Antic>(a => a.Plays = seconds =>
        {
            // Multiplying by Peek stops the chewing while that is 0, though the head goes on
            // looking about. The daisy isn't fastened to the head: it takes its position from the
            // head's new one, so the head must be placed first.
            var chews = MathF.Sin(seconds * 9) * Antic.Peek(seconds, every: 5, stays: 3);
            (head.LocalPosition, head.LocalAngles) = (new(chews * 0.002f, 0.072f, 0.128f), new(8, MathF.Sin(seconds * 0.8f) * 18, chews * 3));
            (daisy.LocalPosition, daisy.LocalAngles) = (head.LocalPosition + new Vector3(chews * 0.006f + 0.006f, -0.03f, 0.04f), new(0, 0, -12 + chews * 14));
        });
    }

    /// <summary>A bee flies from flower to flower.</summary>
    static void FlowerWreath(SceneObject hat)
    {
        // Petals, hearts and bee all divide the circle by this number, so the bee stops exactly at
        // the flowers. The four colours repeat evenly only if it is a multiple of four.
        const int flowers = 8;
        const float radius = 0.138f, flight = 1.6f;
        // The third colour is yellow, and the hearts with i % 4 == 2 are orange so that they stand
        // out from it. Change the order here and there together.
        string[] colors = ["#FF8FB8", White, Yellow, "#C9A4FF"];
        // Five petals in a row make one flower: i / 5 is the flower and the rest is the petal. For
        // i = 7 that is flower 1, at 45 degrees, and petal 2, at 144 degrees. The offset aside
        // runs along the wreath and the sine goes upwards, so each flower stands upright and faces
        // outwards.
        Show(hat, "Wreath", () =>
        [
            new(Ring(0.118f, 0.018f, 0.018f), new(0, 0.006f, 0), "#62C36A"), .. Around(flowers, 0.15f, i => Ball(0.013f, new(0, 0.018f, 0), i % 4 == 2 ? Orange : Gold)),
            .. from i in Enumerable.Range(0, flowers * 5)
               let way = i / 5 * MathF.Tau / flowers
               let aside = MathF.Cos(i * MathF.Tau / 5) * 0.021f
               select Ball(0.017f, new(MathF.Sin(way) * radius + MathF.Cos(way) * aside, 0.018f + MathF.Sin(i * MathF.Tau / 5) * 0.021f, MathF.Cos(way) * radius - MathF.Sin(way) * aside), colors[i / 5 % 4])
        ]);
        var bee = Show(hat, "Bee", () =>
        [
            Ball(0.026f, default, Gold, new(0.9f, 0.9f, 1.25f)), new(Forms.Cylinder(0.0245f, 0.01f, 0.004f, 16), new(0, 0, -0.008f), Dark, null, new(90, 0, 0)),
            Ball(0.018f, new(0, 0.002f, 0.03f), Dark), .. Pair(side => Ball(0.02f, new(side * 0.022f, 0.026f, -0.002f), "#E6F6FF", new(1.2f, 0.25f, 0.8f), new(0, 0, side * 35)))
        ], ink: 3);
        bee.Add<Antic>(a => a.Plays = seconds =>
        {
            // She sits on a flower for half of the time, and then flies on to the next.
            var over = Calc.Clamp01((seconds / flight % 1 - 0.5f) * 2);
            // At 2.8 seconds the quotient is 1.75, so over is 0.5 and she is at 1.5, midway
            // between flowers 1 and 2. When over reaches 1 the next whole number takes its place,
            // so her path has no jump.
            var at = MathF.Floor(seconds / flight) + over;
            var (sin, cos) = MathF.SinCos(at * MathF.Tau / flowers);
            // The arc over the flight is 0 at both ends, so she leaves and lands at 0.07 and is
            // highest, at 0.13, halfway. The fast, tiny sine is her trembling, which goes on while
            // she sits.
            bee.LocalPosition = new(sin * 0.15f, 0.07f + MathF.Sin(over * MathF.PI) * 0.06f + MathF.Sin(seconds * 40) * 0.0015f, cos * 0.15f);
            // The added 90 degrees turn her from facing outwards to facing along the circle, the
            // way she flies.
            bee.LocalAngles = new(0, at * 360 / flowers % 360 + 90, 0);
        });
    }

    /// <summary>A fish swims in the bowl.</summary>
    static void FishBowl(SceneObject hat)
    {
        Show(hat, "Stand", () =>
            [new(Ring(0.07f, 0.014f, 0.012f), new(0, 0.008f, 0), "#FFE0A8"), Ball(0.07f, new(0, 0.035f, 0), Straw, new(1, 0.36f, 1)), new(Ring(0.074f, 0.01f, 0.009f), new(0, 0.2f, 0), "#DDF4FF")]);
        var fish = Show(hat, "Fish", () =>
        [
            Ball(0.032f, default, "#FF7A3D", new(0.7f, 0.95f, 1.25f)), Ball(0.022f, new(0, 0, -0.05f), Orange, new(0.35f, 1.2f, 0.9f)), Ball(0.014f, new(0, 0.032f, -0.004f), Orange, new(0.4f, 0.8f, 1.4f)),
            .. Pair(side => Ball(0.01f, new(side * 0.018f, 0.008f, 0.02f), White)), .. Pair(side => Ball(0.006f, new(side * 0.025f, 0.008f, 0.022f), Dark))
        ], glow: 0.4f, ink: 3);
        fish.Add<Antic>(a => a.Plays = seconds =>
        {
            // The angle in LocalAngles below uses the same 1.3, converted to degrees. If only one
            // were changed, the fish would soon swim sideways or backwards.
            var (sin, cos) = MathF.SinCos(seconds * 1.3f);
            fish.LocalPosition = new(sin * 0.05f, 0.11f + MathF.Sin(seconds * 0.9f) * 0.02f, cos * 0.05f);
            // As with the bee, 90 degrees point it along its circle. The sine adds a wriggle of 8
            // degrees to each side.
            fish.LocalAngles = new(0, seconds * 1.3f * Calc.ToDegrees % 360 + 90 + MathF.Sin(seconds * 8) * 8, 0);
        });
        // The water is a little smaller than the glass, so their surfaces don't coincide. Both
        // shapes are white, and the Tint gives each its colour and its transparency. This relies
        // on Show returning an object that has a Model.
        foreach (var (name, radius, end, color) in new[] { ("Water", 0.1f, 1.85f, new Color(0.3f, 0.7f, 1, 0.34f)), ("Glass", 0.109f, 2.46f, new(0.75f, 0.92f, 1, 0.2f)) })
            Show(hat, name, () => [new(Bowl(radius, end), new(0, 0.115f, 0), White)], gloss: 0.8f, ink: 0).Get<Model>()!.Tint = color;
    }

    /// <summary>The nut on top unscrews itself, and falls back.</summary>
    static void HardHat(SceneObject hat)
    {
        // The three ribs are domes squeezed to 12 % of their width. The outer two are also lower
        // and shorter, 0.97 and 0.95 against 1.03 and 1, because the shell falls away to the
        // sides.
        Show(hat, "Hat", () =>
        [
            new(Dome(0.135f, 0.125f), new(0, -0.005f, 0), Gold), Disc(0.16f, 0.02f, 0.002f, Gold), Ball(0.1f, new(0, 0.002f, 0.1f), Gold, new(1.1f, 0.12f, 0.95f)),
            .. new[] { -1, 0, 1 }.Select(i => new Bit(Dome(0.138f, 0.13f), new(i * 0.05f, -0.002f, 0), "#F2A51E", new(0.12f, 1.03f - MathF.Abs(i) * 0.06f, 1 - MathF.Abs(i) * 0.05f))),
            new(Forms.Cylinder(0.03f, 0.02f, 0.006f, 20), new(0, 0.07f, 0.125f), "#8B90B2", null, new(70, 0, 0)), Ball(0.024f, new(0, 0.074f, 0.133f), White),
            new(Forms.Cylinder(0.012f, 0.06f, 0.004f, 12), new(0, 0.14f, 0), "#C9CEE4")
        ], gloss: 0.5f);
        var nut = Show(hat, "Nut", () => [new(Forms.Cylinder(0.034f, 0.022f, 0.004f, 6), default, "#AEB5D2")], gloss: 0.6f);
        nut.Add<Antic>(a => a.Plays = seconds =>
        {
            // The climb takes the first 85 % of the leap and the fall the rest, so up = 0.425 and
            // up = 0.925 both give a height of one half. Height and turn follow the same value: at
            // the top the nut has made 900 / 360 = 2.5 turns, and it spins back through them as it
            // falls, to end exactly as it began.
            var up = Antic.Leap(seconds, every: 5, lasts: 2.4f);
            // It climbs slowly and comes down at once.
            var high = up < 0.85f ? up / 0.85f : 1 - (up - 0.85f) / 0.15f;
            (nut.LocalPosition, nut.LocalAngles) = (new(0, 0.142f + high * 0.045f, 0), new(0, high * 900, 0));
        });
    }
}
