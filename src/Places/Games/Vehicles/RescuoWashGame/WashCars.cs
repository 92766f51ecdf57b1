using Places.Games.Vehicles.Shared.Cars;

namespace Places.Games.Vehicles.RescuoWashGame;

/// <summary>Builds the cars for the wash: muddy, with places for the foam, and with the shine that they get at the end.</summary>
static class WashCars
{
    /// <summary>In the units of the yard. The cloud's way is a little longer.</summary>
    const float Widest = 8.3f, Largest = 1.6f;
    // Drawn from back to front. The car itself uses ten numbers.
    public const int Rainbow = -5, Car = 0, Lather = 10, Lids = 16, Foam = 20, Shine = 38;

    static readonly AnimatorPlan Drives = new AnimatorPlan("WashedCar").Triggers("hide")
        // It waits outside until the curtain is open.
        .State("Arriving", new Clip("Arrive", 2.1f)
            .Key(0, "Self right-14, BackWheel z1600, FrontWheel z1600")
            .Key(0.45f, "Self right-14, BackWheel z1600, FrontWheel z1600")
            .Key(1.75f, "Self right.12 z-3, BackWheel z-14, FrontWheel z-14", Ease.SineOut)
            .Key(1.9f, "Self right-.04 z1.5")
            .Key(2.1f, Pose.Rest)).To("Standing")
        .State("Standing", new Clip("Stand", 1, loop: true).Key(0, Pose.Rest))
        .State("Leaving", new Clip("Leave", 1)
            .Key(0, Pose.Rest)
            .Key(0.25f, "Self right-.3 z3, BackWheel z40, FrontWheel z40", Ease.SineOut)
            .Key(1, "Self right15 z5, BackWheel z-1700, FrontWheel z-1700", Ease.QuadIn)).Enter("hide");

    // The mud fades first: its windows would cut holes into the lather.
    static readonly AnimatorPlan Spreads = new AnimatorPlan("Lather").Triggers("show")
        .State("None", new Clip("None", 1, loop: true).Key(0, "Self alpha0"))
        .State("There", new Clip("Spread", 2).Key(0, "Self alpha0").Key(1.05f, "Self alpha0").Key(2, Pose.Rest)).Enter("show");

    static readonly AnimatorPlan Shines = new AnimatorPlan("Shine").Triggers("Animate")
        .State("Dark", new Clip("Dark", 1, loop: true).Key(0, "Star* size0, Top size0, Low size0"))
        .State("Bright", Twinkle()).Enter("Animate").To("Dark");

    static Clip Twinkle()
    {
        var clip = new Clip("Twinkle", 1.6f).Key(0, "Star* size0, Top size0, Low size0");
        foreach (var (star, at) in new[] { ("StarLeft", 0f), ("Top", 0.16f), ("StarRight", 0.32f), ("Low", 0.48f) })
            clip.Touch(at, $"{star} size0 z-60").Touch(at + 0.25f, $"{star} size1.2 z20", Ease.QuadOut).Touch(at + 0.8f, $"{star} size0 z90", Ease.QuadIn);
        return clip;
    }

    /// <summary>Where the roof is, by the number of the car.</summary>
    static readonly Vector2[] Roofs = [new(0.1f, 2.1f), new(1.3f, 2.2f), new(0.1f, 2.45f), new(-0.2f, 2.1f)];

    public static CarWashGame_carsData All => new()
    {
        carsData = [.. CarDesign.All.Select((design, number) =>
            new WashModuleCarData(new(design.Name, () => Build(number)), Media.Find<Sound>(Sounds.CarComes), Media.Find<Sound>(Sounds.CarLeaves)))]
    };

    static SceneObject Build(int number)
    {
        var root = new SceneObject("Car");
        var figure = CarFigure.Create(number, Car, under: root);
        var (left, right) = Ends(figure);
        var size = MathF.Min(Largest, Widest / (right - left));
        (figure.Object.LocalScale, figure.Object.LocalPosition) = (new(size), new Vector3((left + right) / -2, CarDesign.Height, 0) * size);
        root.Add<Animator>(a => a.Plan = Drives);
        root.Add<TicklishCar>(t => t.Car = figure);
        root.Add<WashGame_carData>(car =>
        {
            car.DetailRends = [.. CarDesign.Parts.Select(part => figure.Part(part).Get<Sprite>()!)];
            car.DirtTextures = [Mud(figure, CarPart.Body, Pictures.WashMudBody), Wheel(figure, CarPart.BackWheel), Wheel(figure, CarPart.FrontWheel), Mud(figure, CarPart.Face, Pictures.WashMudFace)];
            car.FrothInstances = [.. Places(number).Select((place, i) => Blob(figure.Object, place.Picture, place.At, place.Size, Foam + i))];
            car.FrothTexture = Suds(figure);
            (car.HighlightAnim, car.ClearEffect) = (Stars(root), Clean(root));
        });
        return root;
    }

    /// <summary>Tools stand out in front or behind.</summary>
    static (float Left, float Right) Ends(CarFigure figure)
    {
        var parts = CarDesign.Parts.Select(part => (figure.Design.Anchor(part).X, Picture: figure.Part(part).Get<Sprite>()!.Picture!)).ToList();
        return (parts.Min(p => p.X - p.Picture.Pivot.X * p.Picture.Size.X), parts.Max(p => p.X + (1 - p.Picture.Pivot.X) * p.Picture.Size.X));
    }

    static IEnumerable<(string Picture, Vector2 At, float Size)> Places(int number)
    {
        var (design, roof) = (CarDesign.All[number], Roofs[number]);
        string[] foam = [Pictures.WashFoam_1, Pictures.WashFoam_2, Pictures.WashFoam_3];
        Vector2[] spots =
        [
            new(-2, 0.1f), new(-1.35f, 0.42f), new(-0.75f, -0.05f), new(-0.2f, 0.5f), new(0.35f, -0.1f), new(0.85f, 0.35f), new(-1.35f, -0.75f), new(1.35f, -0.8f),
            roof + new Vector2(-0.55f, -0.75f), roof + new Vector2(0.5f, -0.8f), roof, design.Tool
        ];
        for (var i = 0; i < spots.Length; i++) yield return (foam[i % 3], spots[i], i % 2 == 0 ? 1.05f : 0.92f);
        // It gets a moustache and a beard.
        yield return (Pictures.WashBeard, design.Face + new Vector2(0, -0.52f), 1.3f);
        yield return (Pictures.WashMoustache, design.Face + new Vector2(0, -0.3f), 1.15f);
    }

    static WashGame_frothInstance Blob(SceneObject car, string picture, Vector2 at, float size, int order)
    {
        var blob = new SceneObject("Foam", car) { LocalPosition = at.Deep(), LocalScale = new(size), Active = false };
        blob.Add<BallShape>(b => (b.Radius, b.Trigger, b.Pickable) = (0.38f, true, false));
        var drawn = blob.AddSprite(picture, 0, 0, order);
        (drawn.Tint, drawn.Object.LocalScale) = (Color.White.Fade(0), default);
        blob.Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (2.5f, 0.035f, 1.2f + order % 5 * 0.15f));
        return blob.Add<WashGame_frothInstance>();
    }

    static Sprite Mud(CarFigure car, CarPart part, string picture)
    {
        var below = car.Part(part);
        var mud = below.AddSprite(picture, 0, 0, below.Get<Sprite>()!.Order);
        (mud.Object.LocalPosition, mud.MaskUse) = (new(0, 0, -0.01f), MaskUse.Inside);
        mud.Object.Add<PartWindow>();
        return mud;
    }

    /// <summary>Bubbles, and a pale copy of each part below them.</summary>
    static Sprite Suds(CarFigure car)
    {
        var suds = car.Object.AddSprite(Pictures.WashLather, 0, 0, Lather + 7);
        suds.MaskUse = MaskUse.Outside;
        for (var i = 0; i < CarDesign.BackToFront.Count; i++)
            new SceneObject("Soapy", car.Part(CarDesign.BackToFront[i])).Add<SoapyPart>(s => (s.Lather, s.Order) = (suds, Lather + i));
        suds.Object.Add<Animator>(a => a.Plan = Spreads);
        return suds;
    }

    /// <summary>The mud flies off as long as it rolls.</summary>
    static Sprite Wheel(CarFigure car, CarPart part)
    {
        var mud = Mud(car, part, Pictures.WashMudWheel);
        new SceneObject("Drops", mud.Object).Add<ParticleSource>(p =>
        {
            p.Picture = Media.Find<Picture>(Pictures.WashDrop); p.Order = Lather - 1; p.RateOnWay = 2.4f; p.Life = (0.5f, 0.9f);
            p.Shape = EmitShape.Fan(100, 0.5f); p.Speed = (2, 5); p.Pull = new(0, -12, 0); p.Size = (0.2f, 0.45f); p.Spin = (-200, 200);
        });
        return mud;
    }

    static Animator Stars(SceneObject car)
    {
        var shine = new SceneObject("Shine", car) { Active = false };
        foreach (var (name, x, y, size) in new[] { ("StarLeft", -2.8f, 2.2f, 1.5f), ("Top", 0.6f, 5, 2), ("StarRight", 3, 3.4f, 1.7f), ("Low", -0.5f, 1.4f, 1.2f) })
        {
            var star = shine.AddSprite(Pictures.Spark, x, y, Shine);
            (star.Object.Name, star.DrawnSize) = (name, new(size));
        }
        return shine.Add<Animator>(a => a.Plan = Shines);
    }

    /// <summary>The sun shines through the last drops.</summary>
    static SceneObject Clean(SceneObject car)
    {
        var clean = new SceneObject("Clean", car) { Active = false };
        clean.Add<Speaker>(s => (s.Sound, s.PlaysItself) = (Media.Find<Sound>(Sounds.Sparkle), true));
        new SceneObject("Glitter", clean) { LocalPosition = new(0, 2.6f, 0) }.Add<ParticleSource>(p =>
        {
            p.Picture = Media.Find<Picture>(Pictures.Spark); p.Order = Shine;
            p.Bursts = [(0, 10), (0.2f, 10), (0.45f, 8)]; p.Loop = false; p.Life = (0.5f, 1);
            p.Shape = EmitShape.Fan(360, 3); p.Speed = (0.4f, 1.6f); p.Size = (0.25f, 0.7f); p.SizeOverLife = Curve.Smooth((0, 0), (0.3f, 1), (1, 0)); p.Spin = (-90, 90);
        });
        return clean;
    }
}
