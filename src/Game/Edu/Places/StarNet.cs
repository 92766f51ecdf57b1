namespace Game.Edu.Places;

/// <summary>A clear night. The digits are made of stars, and the right ones fall into Zuri's net.</summary>
sealed class StarNet : EduPlace
{
    static readonly Color Shine = Color.Of("#8FA8FF") with { A = 0.55f };

    readonly List<HopAway> falls = [];

    public override Action<SceneObject>? Scenery => Sceneries.Snow;
    public override SkyLook Sky => SkyLook.Night;
    public override Color Sun => new(0.74f, 0.76f, 1.02f);
    public override Color Air => new(0.56f, 0.56f, 0.84f);
    public override bool RightThingsLeave => true;
    public override IReadOnlyList<(string Sound, float Volume)> Noises => [(Sounds.WindLoop, 0.18f)];
    public override CharacterNamesEnum? Guest => CharacterNamesEnum.Zuri;

    public override void Begin(EduBaseGameController rules, EduLayoutBase board)
    {
        var net = board.Object.Decorate(Pictures.EduNet, 6, 0.8f, 2.5f, SlotMaker.Things + 6).Object;
        foreach (var fall in falls) fall.Goal = net;
    }

    public override void DressItem(SceneObject slot, int number)
    {
        var glow = slot.Decorate(Pictures.Glow, 0, 0, 5, SlotMaker.Back);
        (glow.Tint, glow.Glow) = (Shine, 0.7f);
        new SceneObject("Twinkle", slot).Add<ParticleSource>(p =>
        {
            p.Picture = Media.Find<Picture>(Pictures.Spark);
            p.Rate = 2.5f;
            p.Life = (0.8f, 1.6f);
            p.Shape = EmitShape.Box(3, 3);
            p.Speed = 0;
            (p.Size, p.SizeOverLife, p.Order) = ((0.15f, 0.4f), Curve.Smooth((0, 0), (0.5f, 1), (1, 0)), SlotMaker.Things + 2);
        });
        var fall = slot.Add<HopAway>(h => (h.Size, h.Height, h.Landing) = (0.3f, 1.2f, Sounds.Sparkle));
        falls.Add(fall);
        slot.Get<EduAnimatedCard_default>()!.rightReactionAnim = fall;
    }

    /// <summary>Its light goes with it.</summary>
    public override void Right(SceneObject item, SceneObject? target) => Light(item, false);

    static void Light(SceneObject slot, bool on)
    {
        slot.Find(Pictures.Glow)!.TintTo(on ? Shine : Shine with { A = 0 }, 0.5f);
        if (on) slot.Find("Twinkle")!.Get<ParticleSource>()!.Play();
        else slot.Find("Twinkle")!.Get<ParticleSource>()!.Stop();
    }

    public override void NewThings()
    {
        foreach (var fall in falls)
        {
            fall.Back();
            Light(fall.Object, true);
        }
    }
}
