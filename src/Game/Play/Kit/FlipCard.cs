namespace Game.Play.Kit;

/// <summary>
/// Makes cards of stiff cardboard, 0.7 wide and 0.8 high, which can be touched and are switched off until they are dealt:
/// <code>var card = FlipCard.Of(Pictures.StarryBack).Create(table).Get&lt;MemoGameCard>()!;</code>
/// </summary>
public static class FlipCard
{
    const float Wide = 0.7f, High = 0.8f, Thick = 0.05f, Corner = 0.1f, Rim = 0.045f;

    /// <summary>What a picture may take of the card.</summary>
    static readonly Vector2 Room = new(Wide - 0.17f, High - 0.2f);

    /// <summary>The largest scale with which a picture fits on a card.</summary>
    public static float ScaleOf(Picture picture) => MathF.Min(Room.X / picture.Size.X, Room.Y / picture.Size.Y);

    static readonly Mesh Cardboard = Make();
    static readonly Material
        Edge = new() { Color = Color.Of("#FFF9EC"), Gloss = 0, Rim = 0.2f, Ink = 4, Glow = 0.5f },
        // Its colour is the same in any light.
        Plate = new() { Color = Color.Of("#FFF3D2"), Gloss = 0, Rim = 0, Ink = 0, Glow = 0.75f };

    /// <param name="back">A picture with the shape of the card.</param>
    /// <param name="settings">Its effects, if it has some.</param>
    /// <param name="opensToBack">True for a game in which an open card hides its picture.</param>
    public static Template Of(string back, Action<MemoGameCard>? settings = null, bool opensToBack = false) => new("Card", () =>
    {
        var card = new SceneObject("Card") { Active = false };
        // Reactions move the whole, turning round only what is in it: so both can happen at once.
        var body = new SceneObject("Body", new SceneObject("Whole", card));
        var cardboard = body.Add<Model>(m => (m.Mesh, m.Materials) = (Cardboard, [Edge, Plate]));
        var picture = new SceneObject("Picture", body) { LocalPosition = new(0, 0, -Thick) }.Add<Sprite>();
        new SceneObject("Back", body) { LocalPosition = new(0, 0, Thick / 2 + 0.004f), LocalAngles = new(0, 180, 0) }
            .Add<Sprite>(s => (s.Picture, s.DrawnSize) = (Media.Find<Picture>(back), new(Wide - Rim, High - Rim)));
        var shine = new SceneObject("Shine", card) { LocalPosition = new(0, 0, 0.4f) };
        shine.Add<Sprite>(s => (s.Picture, s.DrawnSize, s.Order, s.Tint) = (Media.Find<Picture>(Pictures.Glow), new(Wide * 2.6f, High * 2.5f), -1, Color.Of("#FFE27A")));
        card.Add<BoxShape>(b => b.Size = new(Wide, High, 0.1f));
        card.Add<InteractableObject>();
        card.Add<MemoGameCard>(c =>
        {
            (c.Sprite, c.renderer, c.EffectPlace) = (picture, cardboard, new("EffectPlace", card) { LocalPosition = new(0, 0, -0.3f), LocalScale = new(0.4f) });
            c.EffectPlace2D = new SceneObject("EffectPlace2D", card).Add<Box>();
            c.Animator = card.Add<Animator>(a => a.Plan = opensToBack ? HidesWhenOpen : ShowsWhenOpen);
            c.HighlightAnimator = shine.Add<Animator>(a => a.Plan = Shine);
            settings?.Invoke(c);
        });
        return card;
    });

    static Mesh Make()
    {
        var builder = new MeshBuilder();
        builder.Add(Forms.Extruded(Outline(Wide, High, Corner), Thick), Matrix4x4.Identity);
        builder.Part = 1;
        builder.Add(Forms.Extruded(Outline(Wide - Rim * 2, High - Rim * 2, Corner - Rim / 2), 0.02f, 0.006f), Matrix4x4.CreateTranslation(0, 0, -Thick / 2));
        return builder.Done("card");
    }

    static List<Vector2> Outline(float wide, float high, float corner)
    {
        var line = new List<Vector2>();
        for (var i = 0; i < 28; i++)
        {
            // Seven points for each corner.
            var (sin, cos) = MathF.SinCos((i / 7 * 90 + i % 7 * 15) * Calc.ToRadians);
            var middle = new Vector2((wide / 2 - corner) * (i / 7 is 0 or 3 ? 1 : -1), (high / 2 - corner) * (i / 7 < 2 ? 1 : -1));
            line.Add(middle + new Vector2(cos, sin) * corner);
        }
        return line;
    }

    static readonly Clip
        Picture = new Clip("Picture", 0.1f).Key(0, "Body y0"),
        Back = new Clip("Back", 0.1f).Key(0, "Body y180"),
        // A little to the wrong side first, and a little too far at the end.
        ToPicture = new Clip("ToPicture", 0.5f).Key(0, "Body y180").Key(0.08f, "Body y190 size.95").Key(0.33f, "Body y-16 up.05 size1.1").Key(0.5f, "Body y0"),
        ToBack = new Clip("ToBack", 0.45f).Key(0, "Body y0").Key(0.08f, "Body y-10 size.95").Key(0.3f, "Body y194 up.04 size1.07").Key(0.45f, "Body y180"),
        // For three seconds the picture dances, so that it can be learned.
        Jump = new Clip("Jump", 3).Key(0, "Body y0").Key(0.1f, "Body squash.2").Key(0.34f, "Body up.16 squash-.12 z6").Key(0.56f, "Body squash.14").Key(0.76f, "Body up.09 squash-.08 z-6")
            .Key(0.96f, "Body squash.08 size1.06").Key(1.4f, "Body size1.12 z4").Key(1.9f, "Body size1.12 z-4").Key(2.4f, "Body size1.1 z3").Key(2.85f, "Body size1.02").Key(3, "Body y0"),
        Appear = new Clip("Appear", 0.5f).Key(0, "Whole size.05 z-30").Key(0.28f, "Whole size1.14 z4").Key(0.5f, "Whole z0"),
        Shaking = new Clip("Shaking", 0.6f).Key(0, "Whole z0").Keys(0.08f, 0.1f, "Whole z7 right-.03", "Whole z-7 right.03", "Whole z5 right-.02", "Whole z-4 right.01").Key(0.6f, "Whole z0"),
        Joy = new Clip("Joy", 0.9f).Key(0, "Whole y0").Key(0.12f, "Whole squash.18").Key(0.45f, "Whole up.07 squash-.08 y180 size1.04").Key(0.75f, "Whole y360 squash.1").Key(0.9f, "Whole y360"),
        Spin = new Clip("Spin", 0.8f).Key(0, "Whole y0").Key(0.15f, "Whole y-14").Key(0.65f, "Whole y372").Key(0.8f, "Whole y360");

    static readonly AnimatorPlan
        ShowsWhenOpen = Plan("IsOpen", "!IsOpen"), HidesWhenOpen = Plan("!IsOpen", "IsOpen"),
        Shine = new AnimatorPlan("Shine").Triggers("Animate").State("Dark", new Clip("Dark", 0.1f).Key(0, "Self alpha0"))
            .State("Shines", new Clip("Shines", 1.3f).Key(0, "Self alpha0 size.7").Key(0.25f, "Self alpha1 size1.1").Key(0.8f, "Self alpha.8 z20").Key(1.3f, "Self alpha0 z30")).Enter("Animate").To("Dark");

    static AnimatorPlan Plan(string shows, string hides) => new AnimatorPlan("Card").Flags("IsOpen").Triggers("Jump", "Shake", "RightReaction", "Rotate")
        .State("Back", Back).To("ToPicture", shows, blend: 0)
        .State("ToPicture", ToPicture).To("Jump", "Jump").To("ToBack", hides).To("Picture", blend: 0)
        .State("Picture", Picture).To("Jump", "Jump").To("ToBack", hides, blend: 0)
        .State("Jump", Jump).To("Picture", blend: 0)
        .State("ToBack", ToBack).To("ToPicture", shows).To("Back", blend: 0)
        .Layer("Reactions")
        .State("Appear", Appear).To("Rest")
        .State("Rest")
        .State("Shaking", Shaking).Enter("Shake").To("Rest")
        .State("Joy", Joy).Enter("RightReaction").To("Rest", blend: 0)
        .State("Spin", Spin).Enter("Rotate").To("Rest", blend: 0);
}
