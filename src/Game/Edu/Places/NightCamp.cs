namespace Game.Edu.Places;

/// <summary>A camp at night. The family that fits the number on the tent creeps in, the lamp goes out, and somebody snores.</summary>
sealed class NightCamp : EduPlace
{
    const float Beat = 0.22f, Dark = 1.3f;
    static readonly Color Lit = Color.White, Unlit = Color.Of("#6D6AA6");

    EduLayoutBase board = null!;
    Sprite tent = null!, glow = null!;

    public override Action<SceneObject>? Scenery => Sceneries.Forest;
    public override SkyLook Sky => SkyLook.Night with { SunPlace = new(-6, 8.5f), SunSize = 1.3f };
    public override Color Sun => new(0.6f, 0.64f, 0.98f);
    public override Color Air => new(0.5f, 0.5f, 0.82f);
    public override IReadOnlyList<(string Sound, float Volume)> Noises => [(Sounds.FireLoop, 0.25f), (Sounds.CricketsLoop, 0.1f)];
    public override CharacterNamesEnum? Guest => CharacterNamesEnum.Red;
    public override float Moment(SceneObject item) => item.AllBelow<EduCounted>().Count * (EduCounted.Beat + Beat) + Dark + 1;

    public override void Put(SceneObject land) => Campfire.Put(land, 0.24f, -0.35f);

    public override void Begin(EduBaseGameController rules, EduLayoutBase board)
    {
        this.board = board;
        board.Object.Decorate(Pictures.EduKnoll, 0.2f, -1.1f, 11.5f, 2);
        tent = board.Object.Decorate(Pictures.EduTent, 0, 2, 8.4f, 3);
        glow = board.Object.Decorate(Pictures.Glow, 0, 1.8f, 13, 1);
        (glow.DrawnSize, glow.Glow) = (new(13, 8), 0.7f);
        Lamp(true);
    }

    void Lamp(bool on)
    {
        tent.Object.TintTo(on ? Lit : Unlit, 0.4f);
        glow.Object.TintTo(on ? Color.Of("#FFC46B") with { A = 0.5f } : Color.Clear, 0.4f);
    }

    /// <summary>The number is painted on the canvas.</summary>
    public override void DressTarget(SceneObject slot, int number)
    {
        slot.HidePlate();
        slot.LocalPosition = new(1.35f, 1.7f, 0);
    }

    public override void DressItem(SceneObject slot, int number) => slot.Get<EduUniversalCard_compact>()!.quadBackgroundObj!.Get<Sprite>()!.Picture = Media.Find<Picture>(Pictures.EduRug);

    public override void Right(SceneObject item, SceneObject? target) => board.StartRoutine(GoToBed(item.AllBelow<EduCounted>()));

    IEnumerator<Wait> GoToBed(IReadOnlyList<EduCounted> family)
    {
        yield return Wait.Seconds(family.Count * EduCounted.Beat + 0.4f);
        foreach (var one in family)
        {
            one.Object.HopInto(tent.Object, new(-1.9f, -1.7f, 0), 0.3f, 0.7f).Then(() => one.Object.Active = false);
            yield return Wait.Seconds(Beat);
        }
        yield return Wait.Seconds(0.7f);
        Lamp(false);
        var speaker = tent.Object.Get<Speaker>() ?? tent.Object.Add<Speaker>();
        speaker.PlayOnce(Media.Find<Sound>(Sounds.SwitchOff));
        speaker.PlayOnce(Media.Find<Sound>(Sounds.Snore), 0.4f);
    }

    public override void NewThings() => Lamp(true);
}
