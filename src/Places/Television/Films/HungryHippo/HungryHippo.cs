using Game.Video;
using Places.Television.Films.Shared;

namespace Places.Television.Films.HungryHippo;

/// <summary>The shopkeeper eats his goods, the shelf, the sign. One burp, and all is back.</summary>
public sealed partial class HungryHippo : PuppetFilm
{
    const float Ground = -4.2f, Top = -2.3f, Big = 0.62f, Wide = 10.2f, Middle = 0.2f, Upper = 0.3f, Lower = -1.25f;
    const float ChickSize = 1.3f;
    /// <summary>As big as a tomato.</summary>
    const float RedSize = 2;
    /// <summary>Between the lower jaw and the snout.</summary>
    const int Tongue = 26;

    static readonly (string Picture, float X, float Y)[] Shelf =
    [
        (Pictures.SnackStrawberry, 2.75f, Upper), (Pictures.SnackCake, 3.9f, Upper), (Pictures.SnackBanana, 5.05f, Upper), (Pictures.SnackMelon, -2.75f, Upper),
        (Pictures.SnackCheese, -3.9f, Upper), (Pictures.SnackIce, -5.05f, Upper), (Pictures.SnackGrapes, 2.5f, Lower), (Pictures.SnackCarrot, 3.45f, Lower),
        (Pictures.SnackSock, 4.4f, Lower), (Pictures.SnackCactus, 5.3f, Lower)
    ];

    /// <summary>What he eats, and where it belongs.</summary>
    sealed record Snack(SceneObject Thing, int Layer)
    {
        public Vector3 Home { get; } = Thing.LocalPosition;
        public Vector3 Scale { get; } = Thing.LocalScale;
    }

    Snack back = null!, awning = null!, sign = null!, flags = null!, counter = null!, bell = null!, crate = null!;
    Snack[] planks = null!, goods = null!;
    SceneObject keeper = null!, body = null!, head = null!, mouth = null!, chick = null!, wish = null!, coin = null!, paid = null!, red = null!, place = null!;
    PuppetFace face = null!, guest = null!;
    Dial jaw = null!, full = null!, arms = null!, beak = null!, wings = null!, turned = null!;
    Beat hum = null!;
    ParticleSource crumbs = null!, wind = null!;

    protected override void Build()
    {
        Score(Sounds.HungryHippoTune);
        Shine("#FFFFFF", "#E8C8D8");
        Show(Pictures.NoonTown, 0, 0.25f, -100, 1.06f);
        Shop();
        Keeper();
        Guest();

        OnlyOne();
        AllTheRest();
        Customer();
        Burp();
        OneIsMissing();
        End(54);
    }

    void Shop()
    {
        back = Part(Pictures.ShopBack, 0, Ground, -40);
        planks = [.. new[] { (3.9f, Upper), (-3.9f, Upper), (3.9f, Lower) }.Select(p => Part(Pictures.ShopPlank, p.Item1, p.Item2, -30))];
        goods = [.. Shelf.Select((s, i) => Part(s.Picture, s.X, s.Y + 0.5f, -20 + i, s.Y == Upper ? 0.68f : 0.6f))];
        flags = Part(Pictures.ShopFlags, -5.8f, 2.3f, -5);
        counter = Part(Pictures.ShopCounter, 0, Ground - 0.3f, 60, 0.98f);
        bell = Part(Pictures.ShopBell, 3.4f, Top + 0.3f, 96, 0.8f);
        awning = Part(Pictures.ShopAwning, 0, 3, 100, 1.02f);
        sign = Part(Pictures.ShopSign, 0, 3.6f, 98, 0.86f);

        // Red sits among the tomatoes.
        var box = Thing("Crate", -3.7f, Top + 0.3f);
        foreach (var (x, y, layer) in new[] { (-0.95f, 0.4f, 62), (-0.3f, 0.55f, 63), (1, 0.42f, 64), (-0.62f, 0.1f, 86), (0.98f, 0.06f, 87) }) Show(Pictures.ShopTomato, x, y, layer, 0.75f, box);
        place = new SceneObject("Tomato", box) { LocalPosition = new(0.25f, 0.06f, 0) };
        red = Friend(CharacterNamesEnum.Red, 0, 0, 76, RedSize, place);
        // From behind he looks like one of them.
        turned = Dial(180, turn => red.LocalAngles = new(0, 180 + turn, 0));
        Show(Pictures.ShopCrate, 0, 0, 90, 0.95f, box);
        crate = new(box, 90);
        crumbs = Pieces(0, -1.2f, 58, Pictures.Ball, "#FFE9B8 #FFC77A #FF9E9E", (0.08f, 0.22f), 0.8f);
    }

    Snack Part(string picture, float x, float y, int layer, float size = 1)
    {
        var thing = Show(picture, x, y, layer, size);
        Layer(0, thing, layer);
        return new(thing, layer);
    }

    void Keeper()
    {
        keeper = Thing("Hippo", 0, Ground + 0.75f);
        keeper.LocalScale = new(Big);
        body = new SceneObject("Body", keeper);
        Show(Pictures.KeeperBody, 0, 0, 0, 1, body);
        Show(Pictures.KeeperApron, 0, 2.1f, 1, 1, body);
        var hands = new[] { -1, 1 }.Select(side =>
        {
            var arm = Show(Pictures.KeeperArm, side * 1.9f, 3.3f, 4, 1, keeper);
            arm.LocalScale = new(-side, 1, 1);
            return arm;
        }).ToArray();
        hum = Dancer(keeper, 0.12f, 3, 1);
        head = new SceneObject("Head", hum.Object) { LocalPosition = new(0, 5.7f, 0) };
        foreach (var side in new[] { -1, 1 }) Show(Pictures.KeeperEar, side * 1.58f, 1.22f, 6, 1, head).LocalAngles = new(0, 0, side * -38);
        Show(Pictures.KeeperHead, 0, 0, 7, 1, head);
        face = Face(head, 0, 0.86f, 8, "#9CC8F2", 1.12f, 1.68f, wide: 0);
        face.Ink = Color.Of("#2D4C86");
        var (lower, snout) = (Show(Pictures.KeeperJaw, 0, -1.5f, 20, 1, head), Show(Pictures.KeeperSnout, 0, -0.86f, 50, 1, head));
        mouth = new SceneObject("Mouth", head) { LocalPosition = new(0, -1.9f, 0) };
        Show(Pictures.KeeperCap, 0, 1.35f, 52, 0.9f, head).LocalAngles = new(0, 0, 7);

        jaw = Dial(0, open =>
        {
            (lower.LocalPosition, snout.LocalPosition) = (lower.LocalPosition with { Y = -1.5f - open * 1.18f }, snout.LocalPosition with { Y = -0.86f + open * 0.25f });
            lower.LocalScale = new(1 - open * 0.06f, 1 + open * 0.16f, 1);
        });
        // He grows in all directions, and his arms get shorter and shorter.
        full = Dial(1, round =>
        {
            body.LocalScale = new(round, 1 + (round - 1) * 0.35f, 1);
            head.LocalPosition = new(0, 5.7f + (round - 1) * 1.1f, 0);
            for (var i = 0; i < 2; i++) hands[i].LocalPosition = hands[i].LocalPosition with { X = (i * 2 - 1) * 1.9f * round, Y = 3.3f + (round - 1) * 0.9f };
        });
        arms = Dial(0, up => { for (var i = 0; i < 2; i++) hands[i].LocalAngles = new(0, 0, (i * 2 - 1) * (12 + up * 110)); });
        wind = Particles(0, -1.4f, 56, p =>
        {
            (p.Picture, p.PlaysItself, p.Life) = (Media.Find<Picture>(Pictures.Puff), false, (0.5f, 0.9f));
            (p.Shape, p.Speed, p.Size) = (EmitShape.Fan(360, 0.5f), (7, 14), (0.5f, 1.3f));
            (p.Tint, p.ColorOverLife, p.Drag) = (Color.Of("#EAF6C9"), Gradient.Of("#FFFFFFC0 #FFFFFF00"), 1);
        });
    }

    void Guest()
    {
        chick = Thing("Chick", 10.5f, Ground - 0.5f);
        chick.LocalScale = new(ChickSize);
        Show(Pictures.ChickBody, 0, 0, 120, 0.9f, chick);
        var flaps = new[] { -1, 1 }.Select(side => Show(Pictures.ChickWing, side * 0.62f, 1.15f, 121, 0.85f, chick)).ToArray();
        wings = Dial(0, up => { for (var i = 0; i < 2; i++) flaps[i].LocalAngles = new(0, 0, (i * 2 - 1) * (14 + up * 130)); });
        guest = Face(chick, 0, 1.22f, 123, "#FFDD52", 0.36f, 0.52f, wide: 0);
        var (upper, lower) = (Show(Pictures.ChickBeak, 0, 0.98f, 131, 0.75f, chick), Show(Pictures.ChickBeak, 0, 0.98f, 130, 0.75f, chick));
        lower.Get<Sprite>()!.FlipY = true;
        beak = Dial(0, open => (upper.LocalAngles, lower.LocalPosition) = (default, lower.LocalPosition with { Y = 0.98f - open * 0.45f }));
        coin = Show(Pictures.Coin, 0.85f, 1.9f, 132, 0.45f, chick);
        paid = Show(Pictures.Coin, 7.9f, Ground + 2, 132, 0.58f);
        wish = Show(Pictures.MarketWish, 0.6f, 3.3f, 134, 0.9f, chick);
        Show(Pictures.SnackStrawberry, 0, 0.1f, 135, 0.55f, wish);
        wish.LocalScale = default;
    }
}
