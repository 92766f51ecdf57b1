using Game.Sets;

namespace Game.Edu.Places;

/// <summary>Lanterns float on the river, for it is the crocodile's birthday. Each treat lights one of ten more; after the last one the crocodile is full and falls asleep.</summary>
sealed class CrocodileBirthday : EduPlace
{
    const int Treats = 10;
    const float Meal = 1.7f, Nap = 3.5f;
    static readonly Color Unlit = Color.Of("#7D79A8");
    /// <summary>Five and five: so ten is seen at a glance.</summary>
    static readonly Color[] Lit = [Color.Of("#FFC24D"), Color.Of("#FF8FB0")];

    readonly List<Sprite> lanterns = [];
    EduLayoutBase board = null!;
    SceneObject crocodile = null!;
    int eaten;

    public override SkyLook Sky => new(Color.Of("#231C63"), Color.Of("#6B459F"), Color.Of("#EE97A0")) { Stars = 0.8f, SunSize = 1.2f, Sun = Color.Of("#FFF3D0"), SunPlace = new(-9, 9), Cloud = Color.Of("#8B6DB5") };
    public override Color Sun => new(0.78f, 0.66f, 0.92f);
    public override Color Air => new(0.56f, 0.46f, 0.76f);
    public override IReadOnlyList<(string Sound, float Volume)> Noises => [(Sounds.StreamLoop, 0.12f), (Sounds.CricketsLoop, 0.12f)];
    public override CharacterNamesEnum? Guest => CharacterNamesEnum.Zuri;
    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Edu/Places/StrawBed", "Pictures/Toys"];

    public override void Put(SceneObject land)
    {
        for (var i = 0; i < 16; i++)
        {
            var light = i % 3 == 0 ? "#FF9FA8" : "#FFD27A";
            var lantern = new SceneObject("Floating", land) { LocalPosition = new((i - 7.5f) * 0.95f + World.Looks.Float(-0.3f, 0.3f), 0.02f, 7 + i * 3 % 10 * 0.7f) };
            lantern.Show("Paper", Forms.Ball(0.2f, 20), new(0, 0.16f, 0), light, ink: 3, glow: 0.5f);
            lantern.Show("Raft", Forms.Cylinder(0.14f, 0.1f, 0.02f, 16), default, "#8A5A5E", ink: 3);
            // Its light around it and on the water.
            foreach (var (y, size) in new[] { (0.2f, new Vector2(1.5f)), (-0.12f, new(1.3f, 0.4f)) })
                new SceneObject("Shine", lantern) { LocalPosition = new(0, y, -0.3f) }.Add<Sprite>(s => (s.Picture, s.DrawnSize, s.Tint, s.Glow) = (Media.Find<Picture>(Pictures.Glow), size, Color.Of(light) with { A = 0.3f }, 0.8f));
            lantern.MoveBy(new(World.Looks.Float(0.5f, 1.1f), 0.03f, 0), World.Looks.Float(4, 7)).Ease(Ease.SineBoth).Loop(back: true);
        }
    }

    public override void Begin(EduBaseGameController rules, EduLayoutBase board)
    {
        (this.board, board.hideAnimTime) = (board, Nap);
        board.Object.Decorate(Pictures.Gift, -4.7f, -3.5f, 1.5f, SlotMaker.Back);
        board.Object.Decorate(Pictures.BalloonRed, -5, -0.9f, 1.1f, SlotMaker.Back).Object.Sways(5, 1.9f);
        var line = new HangingLine(-7.2f, 4, Ends: 4.35f, Sag: 0.95f);
        line.Put(board.Object, 2, "#4A3B66");
        for (var i = 0; i < Treats; i++)
        {
            // There is a gap after the fifth.
            var at = line.At(-1.6f + (i - (Treats - 1) / 2f) * 0.93f + (i < 5 ? -0.2f : 0.2f));
            var lantern = board.Object.Decorate(Pictures.EduPaperLantern, at.X, at.Y, 0.86f, 3);
            lantern.Tint = Unlit;
            lantern.Object.Sways(4, 1.7f);
            var glow = lantern.Object.Decorate(Pictures.Glow, 0, -0.55f, 2.2f, 2);
            (glow.Tint, glow.Glow) = (Color.Clear, 0.7f);
            lanterns.Add(lantern);
        }
        // The crocodile comes with the round.
        rules.OnRoundStart += _ => board.After(0, () => PutHat(crocodile));
    }

    public override void DressTarget(SceneObject slot, int number)
    {
        crocodile = slot;
        // It stays where it is when all is eaten.
        slot.Get<EduAnimatedCard_default>()!.hideAnim = slot.Add<EduSingleAnimation_combine>();
    }

    static void PutHat(SceneObject crocodile)
    {
        if (crocodile.Find("Face") is not { } face) return;
        face.Parent!.Decorate(Pictures.EduPartyHat, 0.5f, 1.45f, 1.1f, face.Get<Sprite>()!.Order).Object.LocalAngles = new(0, 0, 8);
    }

    public override void Right(SceneObject item, SceneObject? target)
    {
        var lantern = lanterns[Math.Min(eaten, Treats - 1)].Object;
        var light = Lit[eaten / 5 % Lit.Length];
        lantern.TintTo(light, 0.4f);
        lantern.Find(Pictures.Glow)!.TintTo(light with { A = 0.8f }, 0.4f);
        lantern.Punch(0.3f, 0.7f);
        if (++eaten == Treats) board.After(Meal, Sleep);
    }

    /// <summary>The things of the round go when it is over, so a second crocodile sleeps in place of the first.</summary>
    void Sleep()
    {
        var full = crocodile.Shown();
        var sleeper = Template.Named(EduResourceLoader.GetResourceKey("Animals/AnimatedCrocodile"))!.Create(board.Object);
        (sleeper.Position, sleeper.LocalScale) = (full.Position, full.WorldScale / board.Object.WorldScale);
        sleeper.SetOrder(SlotMaker.Things);
        PutHat(sleeper);
        full.Active = false;
        sleeper.GetBelow<Animator>()!.Fire("Sleep");
        Dreams.Put(sleeper, new(0.5f, 1));
        sleeper.Add<Speaker>(s => s.Volume = 0.5f).PlayOnce(Media.Find<Sound>(Sounds.Snore));
    }
}
