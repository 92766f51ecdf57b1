namespace Game.Edu.Places;

/// <summary>Digits sit on lily pads like frogs, and the right ones leap.</summary>
sealed class LilyPond : EduPlace
{
    public override Action<SceneObject>? Scenery => Sceneries.Jungle;
    public override SkyLook Sky => SkyLook.Day with { SunPlace = new(14, 9) };
    public override Color Sun => new(1.02f, 1.02f, 0.86f);
    public override IReadOnlyList<(string Sound, float Volume)> Noises => [(Sounds.FrogsLoop, 0.2f), (Sounds.JungleLoop, 0.1f)];
    public override CharacterNamesEnum? Guest => CharacterNamesEnum.Vavo;
    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Edu/Places/PuddleBoats"];

    public override void Begin(EduBaseGameController rules, EduLayoutBase board)
    {
        var pond = board.Object.Decorate(Pictures.EduPuddle, 0, -1.6f, 15.4f, 1);
        (pond.DrawnSize, pond.Tint) = (new(15.4f, 6.9f), Color.Of("#BFE8C9"));
    }

    public override void DressItem(SceneObject slot, int number)
    {
        var pad = slot.Decorate(Pictures.EduLilyPad, 0, -1.05f, 3.3f, SlotMaker.Back);
        pad.FlipX = number % 2 == 1;
        pad.Object.Sways(1.5f, 2.2f);
        slot.Get<EduAnimatedCard_default>()!.rightReactionAnim = slot.Add<FrogLeap>();
    }
}

/// <summary>Gathers itself, leaps high and comes down with a croak.</summary>
sealed class FrogLeap : EduSingleAnimation
{
    const float Time = 0.9f;
    static readonly string[] Croaks = [Sounds.Frog_1, Sounds.Frog_2, Sounds.Frog_3];

    public override void StartAnim()
    {
        var shown = Object.Shown();
        var size = shown.LocalScale;
        Object.Value(0, 1, Time, share =>
        {
            var (down, air) = (MathF.Min(share / 0.2f, 1), Calc.Clamp01((share - 0.2f) / 0.8f));
            shown.LocalPosition = new(0, 1.8f * Calc.Arc(air), 0);
            var squash = air > 0 ? 0.12f * MathF.Sin(air * MathF.PI) : -0.25f * down;
            shown.LocalScale = size * new Vector3(1 - squash, 1 + squash, 1);
        }).Ease(Ease.Linear).Then(() => shown.LocalScale = size);
        Object.PlayOnce(World.Looks.Of(Croaks));
    }
}
