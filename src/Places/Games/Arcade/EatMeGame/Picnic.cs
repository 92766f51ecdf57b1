/*
 * Builds the picnic scene and collects the hiding places from which things peep out. The
 * constructor puts up pictures and places back to front by their order numbers, then gives the
 * larger things a spring and hands their sprites to one Rustling, which pokes them when a finger
 * meets nothing else. EatMeGameTarget later takes its start, its goal and its drawing order from
 * an entry of Places. PutClearing is static and needs no Picnic: it sets up sky, lights, forest
 * and lawn around it.
 */
namespace Places.Games.Arcade.EatMeGame;

/// <summary>The clearing in the forest with all that lies and grows there. Things hide between the two halves of basket and molehill, and behind the rest.</summary>
sealed class Picnic
{
    static readonly SkyLook Afternoon = new(Color.Of("#7DB6E8"), Color.Of("#FFE0A8"), Color.Of("#FFF3CE")) { Sun = Color.Of("#FFF6D0"), SunSize = 1.9f, SunPlace = new(-9.5f, 7.5f) };

    readonly SceneObject board;
    // The picture is designed for 16:9; on narrower screens its things move together.
    readonly float squeeze = MathF.Min(1, Screen.Width / 1920f);

    /// <summary>
    /// The constructor fills it with six places.
    /// </summary>
    public List<EatMePlace> Places { get; } = [];

    public Picnic(SceneObject board)
    {
        // Has to come first, because Shade, Show and Spot all put their things under this board.
        this.board = board;
        Shade(8.2f, -1.35f, 5.6f);
        Show(Pictures.PicnicTrunk, 8.4f, -1.5f, 0);
        // Slides out sideways from 7.9 to 6.2; order -1 keeps the thing behind the trunk, which
        // has 0.
        Place(7.9f, 0.5f, 6.2f, 0.6f, -1);
        Show(Pictures.PicnicCrown, 7, 5.7f, 8);
        // The crown has order 8, so a thing with 7 is covered at 4.1 and drops down into view at
        // 2.
        Place(3.9f, 4.1f, 3.9f, 2, 7);
        Shade(1, -1.05f, 5.4f);
        Show(Pictures.PicnicBush, 1.1f, -1.1f, 4);
        Place(1.1f, 0, 1.1f, 1.8f, 3);

        Show(Pictures.PicnicCloth, -1.2f, -3.6f, 10);
        Shade(-1.6f, -3.85f, 4.2f, 11);
        Show(Pictures.PicnicBasketBack, -1.5f, -1.75f, 12);
        // Order 13 lies between the far half of the basket with 12 and the near half with 14. If
        // these numbers move apart or change places, the thing no longer rises out of the basket.
        Place(-1.5f, -2.9f, -1.5f, -0.9f, 13);
        Show(Pictures.PicnicBasket, -1.5f, -4, 14);

        Shade(6.8f, -4.2f, 5.8f, 15);
        Place(7.3f, -3.2f, 7.3f, -1.5f, 15);
        Show(Pictures.PicnicLog, 7, -4.3f, 16);
        Shade(3.2f, -5, 4.8f, 17);
        Show(Pictures.PicnicMolehillBack, 3.3f, -3.3f, 18);
        Place(3.3f, -4.3f, 3.3f, -2.4f, 19);
        Show(Pictures.PicnicMolehill, 3.3f, -5.2f, 20);

        var rustling = Spot("Rustling", 0, 0).Add<Rustling>();
        foreach (var picture in new[] { Pictures.PicnicTrunk, Pictures.PicnicCrown, Pictures.PicnicBush, Pictures.PicnicBasketBack, Pictures.PicnicBasket, Pictures.PicnicLog, Pictures.PicnicMolehillBack, Pictures.PicnicMolehill })
        {
            // Finds the thing by its picture's name, so whatever stands in this list must have
            // been shown on the board above.
            var thing = board.Find(picture)!;
            thing.Add<Springy>(s => s.Give = 0.1f);
            rustling.Things.Add(thing.Get<Sprite>()!);
        }

        foreach (var (x, y, size) in new[] { (-3.9f, -0.4f, 0.42f), (-3.3f, -0.75f, 0.5f), (4.6f, -1.4f, 0.5f), (5.1f, -1.8f, 0.6f), (-8.9f, -5.3f, 0.9f), (9.1f, -5.2f, 0.8f), (0.9f, -5.4f, 0.7f) })
        {
            var daisy = Show(Pictures.PicnicDaisy, x, y, 3);
            daisy.LocalScale = new(size);
            // Larger daisies get more seconds, 0.42 gives 3.26 and 0.9 gives 4.7, so that they
            // don't all sway in step.
            daisy.Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (4, 0, 2 + size * 3));
        }
        Spot("Ants", 0, 0).Add<AntTrail>(a => (a.From, a.To, a.Order) = (new Vector2(-5.4f, -5.3f), new Vector2(1.9f * squeeze, -4.95f), 21));
    }

    /// <summary>The shadow of a thing on the ground; the sun stands low.</summary>
    void Shade(float x, float y, float width, int order = -2) => Show(Pictures.Shadow, x, y, order).Get<Sprite>()!.DrawnSize = new(width, width * 0.2f);

    /// <summary>
    /// Only x is squeezed, height and size stay: at a width of 1440 the factor is 0.75 and the
    /// trunk moves from 8.4 to 6.3. From 1920 on nothing moves.
    /// </summary>
    SceneObject Show(string picture, float x, float y, int order) => board.AddSprite(picture, x * squeeze, y, order).Object;

    SceneObject Spot(string name, float x, float y) => new(name, board) { LocalPosition = new(x * squeeze, y, 0) };

    /// <summary>
    /// Both ends go through Spot and are squeezed like the pictures, so a thing still comes out
    /// beside its cover on a narrow screen.
    /// </summary>
    void Place(float x, float y, float toX, float toY, int order) => Places.Add(new(Spot("Hidden", x, y), Spot("Shown", toX, toY), order));

    /// <summary>Lawn, forest and the low sun.</summary>
    public static void PutClearing(Scene scene, SceneObject far)
    {
        scene.Put("Sky").Add<Sky>(s => s.Look = Afternoon);
        scene.Put("Sun").Add<Light>(l => (l.Color, l.Object.Angles) = (new(1.1f, 0.97f, 0.8f), new(32, -38, 0)));
        scene.Put("Room").Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.86f, 0.68f, 0.8f)));
        far.AddSprite(Pictures.PicnicForest, 0, 0.75f, -20);

        var lawn = Forms.Ground(60, 34, 130);
        // The two ends of the mix below. At X -7 its terms add up to about 1.35, which is clamped
        // to full light. It divides by 54 - Z, so the mesh must stay clear of Z 54.
        var (shade, light) = (Color.Of("#8DBB4E"), Color.Of("#C9DE76"));
        // The trees throw long shadows towards the child, which spread with the distance from the sun.
        lawn.Colors = [.. lawn.Positions.Select(p => Color.Lerp(shade, light, Calc.Clamp01(0.7f + 0.75f * MathF.Sin(2.1f + 62 * (p.X + 7) / (54 - p.Z)) + 0.2f * MathF.Sin(23 * (p.X + 7) / (54 - p.Z)))))];
        scene.Put("Lawn").Add<Model>(m => (m.Mesh, m.Material, m.Object.Position) = (lawn, new() { Ink = 0, Gloss = 0, Rim = 0 }, new(0, -0.03f, 12)));
    }
}
