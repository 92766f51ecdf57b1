using Game.Ui.Progress;

namespace Places.Showrooms.HideAndSeek;

/// <summary>The rules: where Red hides, what a touch means, when to help. The game itself never speaks; it sends commands.</summary>
public sealed class SeekGame : GameBaseController
{
    /// <summary>The bush with Red, on the blackboard.</summary>
    public const string Hiding = "bush";
    public const int Rounds = 5;
    const float Deep = 0.5f;

    int hiding = -1;
    bool hidden;

    public List<Bush> Bushes { get; } = [];
    public CharacterBehaviorController Red { get; set; } = null!;
    public ProgressBar? Found { get; set; }

    protected override bool ChildCanAct => hidden;

    public override void Init()
    {
        base.Init();
        foreach (var bush in Bushes) bush.Touched = Guess;
        Silence.After(7, Help);
        SendCommand(CharacterGameCommand.StartGame);
        After(1, Hide);
    }

    protected override bool Answered(CharacterGameCommand command, string? param)
    {
        if (command != CharacterGameCommand.RightReaction) return false;
        Hide();
        SendCommand(CharacterGameCommand.StartRound);
        return true;
    }

    /// <summary>Chooses a bush, never the same one twice in a row, and Red jumps behind it.</summary>
    void Hide()
    {
        hiding = (hiding + World.Luck.Int(1, Bushes.Count)) % Bushes.Count;
        SetValue(Hiding, Bushes[hiding].Object);
        Jump(0.5f, () => Red.Object.MoveY(-Deep, 0.3f).Ease(Ease.SineIn).Then(() =>
        {
            Bushes[hiding].Rustle();
            hidden = true;
        }));
    }

    /// <summary>Over the bush, to the far side or to this one.</summary>
    void Jump(float behind, Action? landed) =>
        _ = new CharacterCommandJump(Red, Bushes[hiding].Object.Position + new Vector3(0, 0, behind), landed, JumpTypeEnum.Salto);

    void Guess(Bush bush)
    {
        bush.Rustle();
        if (!hidden) return;
        if (bush != Bushes[hiding])
        {
            SendCommand(CharacterGameCommand.WrongReaction);
            return;
        }
        hidden = false;
        // The showroom has no end: after the last star it begins anew.
        Found?.SetProgress(currentRound = currentRound % Rounds + 1);
        if (currentRound == Rounds) PlayEndGameEffect();
        Red.Object.Position = Red.Object.Position with { Y = 0 };
        Jump(-0.75f, null);
        ServiceLocator.Resolve<EffectsPlayerService>()?.CreateEffect(Bursts.Stars, bush.Object.Position + new Vector3(0, 0.6f, 0), autoRemove: true)?.LocalScale = new(0.3f);
        PlaySoundOneShot(Media.Find<Sound>(Sounds.Win));
        SendCommand(CharacterGameCommand.RightReaction);
    }

    void Help()
    {
        Bushes[hiding].Rustle();
        ShowHand(Bushes[hiding].Object.Position + new Vector3(0, 0.45f, -0.2f));
        SendCommand(CharacterGameCommand.LongPauseHint);
    }
}
