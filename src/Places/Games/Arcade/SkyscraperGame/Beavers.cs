using Game.Ui.Numbers;

namespace Places.Games.Arcade.SkyscraperGame;

/// <summary>Three beavers on a log, for whom the house is. They know a good fall when they see one, and hold up their marks.</summary>
sealed class Beavers : Component
{
    static readonly AnimatorPlan Moves = new AnimatorPlan("Beaver").Triggers("lookLeft", "lookRight", "jump", "click", "marks").Counts("easterEggNumber")
        .State("Sits", new Clip("Sits", 2.4f, loop: true).Wave("Self squash.02, Head up.012"))
        .State("Left", new Clip("Left", 1.5f).Keys(0, 0.3f, "", "Head right-.09 z9", "Head right-.09 z6", "Head right-.09 z9", "", "")).Enter("lookLeft").To("Sits")
        .State("Right", new Clip("Right", 1.5f).Keys(0, 0.3f, "", "Head right.09 z-9", "Head right.09 z-6", "Head right.09 z-9", "", "")).Enter("lookRight").To("Sits")
        .State("Jumps", new Clip("Jumps", 0.9f).Key(0, "").Key(0.12f, "Self squash.16").Key(0.36f, "Self up.5 squash-.12, Head up.05, Paw* up.25").Key(0.6f, "Self squash.16, Head up-.04")
            .Key(0.9f, "")).Enter("jump", blend: 0.05f).To("Sits")
        .State("Dives", new Clip("Dives", 1.9f).Key(0, "").Key(0.2f, "Self squash.2").Key(0.45f, "Self up.35 z-20").Key(0.8f, "Self up-1.6 z-30", Ease.QuadIn).Key(1.25f, "Self up-1.6")
            .Key(1.55f, "Self up.25 squash-.1", Ease.QuadOut).Key(1.75f, "Self squash.12").Key(1.9f, "")).Enter("click & easterEggNumber = 0", blend: 0.05f).To("Sits")
        .State("Rolls", new Clip("Rolls", 1.2f).Key(0, "").Key(0.18f, "Self squash.2").Key(0.5f, "Self up.7 z180", Ease.Linear).Key(0.82f, "Self up0 z360", Ease.Linear).Key(0.95f, "Self z360 squash.18")
            .Key(1.2f, "Self z360")).Enter("click & easterEggNumber = 1", blend: 0.05f).To("Sits", blend: 0)
        .State("Judges", new Clip("Judges", 3.6f).Key(0, "").Key(0.2f, "Self squash.12").Key(0.45f, "Self squash-.06, PawRight up.3", Ease.BackOut)
            .Keys(0.9f, 0.5f, "PawRight up.24, Head z-6", "PawRight up.24, Head z6", "PawRight up.24, Head z-6", "PawRight up.24, Head z6", "PawRight up.24").Key(3.6f, "")).Enter("marks").To("Sits");

    readonly List<SceneObject> all = [];

    /// <param name="x">Where the middle one sits.</param>
    public static Beavers Put(SceneObject site, float x, float y)
    {
        var log = new SceneObject("Beavers", site) { LocalPosition = new(x, y, 0) };
        var wood = log.AddSprite(Pictures.TowerLog, 0, 0, 12);
        (wood.DrawnSize, wood.Object.LocalPosition) = (new(3, 0.55f), new(0, -0.12f, 0));
        return log.Add<Beavers>(b =>
        {
            // The last one has his mark upside down.
            foreach (var (at, size, mark, turn) in new[] { (-0.92f, 0.92f, "1 0", 0f), (0, 1.1f, "9", 0), (0.93f, 0.8f, "9", 180) }) b.all.Add(Sit(log, at, size, mark, turn));
        });
    }

    static SceneObject Sit(SceneObject log, float x, float size, string mark, float turn)
    {
        var place = new SceneObject("Place", log) { LocalPosition = new(x, 0.08f, 0), LocalScale = new(size) };
        var beaver = new SceneObject("Beaver", place);
        Part("Body", beaver, Pictures.BeaverBody, 0, 0, 14, new(0.78f, 0.82f));
        var sign = new SceneObject("Sign", beaver) { LocalPosition = new(0.4f, 0.55f, 0) };
        Part("Plate", sign, Pictures.BeaverSign, 0, 0, 17, new(0.9f, 1.17f));
        var digits = mark.Split(' ');
        for (var i = 0; i < digits.Length; i++)
        {
            var digit = new SceneObject("Digit", sign) { LocalPosition = new((i - (digits.Length - 1) / 2f) * 0.24f, 0.79f, 0), LocalAngles = new(0, 0, turn) };
            digit.Add<Sprite>(s => (s.Picture, s.Order, s.DrawnSize) = (DigitRow.Small.Find(digits[i]), 18, new(0.3f, 0.43f)));
        }
        (sign.Active, sign.LocalScale) = (false, new(0.01f));
        sign.Add<Breathing>(b => (b.Rock, b.Seconds, b.Depth) = (6, 0.9f, 0));
        Part("Head", beaver, Pictures.BeaverHead, 0, 0.5f, 16, new(0.74f, 0.68f));
        Part("PawLeft", beaver, Pictures.BeaverPaw, -0.2f, 0.4f, 18, new(0.2f, 0.2f));
        Part("PawRight", beaver, Pictures.BeaverPaw, 0.2f, 0.4f, 18, new(0.2f, 0.2f));
        beaver.Add<BoxShape>(b => (b.Center, b.Size, b.Trigger) = (new(0, 0.55f, 0), new(1, 1.3f, 0.2f), true));
        beaver.Add<InteractableObject>();
        beaver.Add<Animator>(a => a.Plan = Moves);
        beaver.Add<SkyScraperBeaverControl>(b => b.animDelay = World.Looks.Float(3.2f, 4.8f));
        return beaver;
    }

    static void Part(string name, SceneObject under, string picture, float x, float y, int order, Vector2 size)
    {
        var part = under.AddSprite(picture, x, y, order);
        (part.Object.Name, part.DrawnSize) = (name, size);
    }

    public void Jump() => InTurn(beaver => beaver.Get<SkyScraperBeaverControl>()!.Init(0));
    public void HoldUpMarks() => InTurn(static beaver =>
    {
        beaver.Get<Animator>()!.Fire("marks");
        var sign = beaver.Find("Sign")!;
        sign.Active = true;
        sign.ScaleTo(1, 0.35f).Ease(Ease.BackOut);
        sign.ScaleTo(0.01f, 0.3f).Delay(3).Then(() => sign.Active = false);
    });

    /// <summary>One after the other.</summary>
    void InTurn(Action<SceneObject> does)
    {
        for (var i = 0; i < all.Count; i++)
        {
            var beaver = all[i];
            After(i * 0.16f, () => does(beaver));
        }
    }
}
