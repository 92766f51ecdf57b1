using Game.Effects;

namespace Places.Games.Puzzles.HiddenObject3DGame;

/// <summary>
/// The rules: each wanted thing that the child taps flies to the <see cref="FinalPoint"/>, does its work there and is gone. A child who is stuck sees a hand, and then the game
/// finds one itself. It does so, too, after three things in a row that weren't wanted.
/// </summary>
public sealed class HiddenObject3DGameController : GameBaseController
{
    /// <summary>How far a found thing jumps towards the child.</summary>
    static readonly Vector3 Closer = new(0, 0, -0.8f);
    const float Speed = 2;

    readonly HiddenObject3DGameOutputParameters outputParameters = new();
    readonly List<InteractableObject> itemsLeft = [];
    bool isBusy, gameActive, wasHint;
    int wrongCount;
    float gameTime;
    Vector3 finalPointStartPosition;

    /// <summary>The places in which fingers find the things.</summary>
    public List<Collider> Items { get; set; } = [];
    public SceneObject FinalPoint { get; set; } = null!;
    /// <summary>What a found thing does at the <see cref="FinalPoint"/>.</summary>
    public Timeline Director { get; set; } = null!;
    public ParticleSource? Explosion { get; set; }
    public Sound? CorrectSound { get; set; }
    public Sound? IncorrectSound { get; set; }
    public HiddenObject3DGameTargetType goodType { get; set; } = HiddenObject3DGameTargetType.Tool;
    /// <summary>Seconds without a touch before a hand helps, and again before the game finds something itself.</summary>
    public float timeToNextHintMax { get; set; } = 10;

    public IReadOnlyList<InteractableObject> ItemsLeft => itemsLeft;
    public override GameOutputParametersBase GetOutputParameters() => outputParameters;
    public override void InitData(IReadOnlyDictionary<string, object?>? gameData) { }

    public override void Init()
    {
        base.Init();
        foreach (var item in Items)
        {
            if (item.Object.Get<InteractableObject>() is not { } zone || TargetOf(zone) is not { } target) continue;
            if (target.TargetType == goodType) itemsLeft.Add(zone);
            zone.OnInteractableInput -= OnTargetInteract;
            zone.OnInteractableInput += OnTargetInteract;
        }
        finalPointStartPosition = FinalPoint.Position;
        isBusy = true;
        Silence.After(timeToNextHintMax, Help);
        SendCommand(CharacterGameCommand.StartGame);
    }

    static HiddenObject3DGameTarget? TargetOf(InteractableObject zone) => zone.Object.Get<HiddenObject3DGameItemCollider>()?.AssociatedItem?.Get<HiddenObject3DGameTarget>();

    protected override bool Answered(CharacterGameCommand command, string? param)
    {
        switch (command)
        {
            case CharacterGameCommand.StartGame:
                (gameActive, isBusy) = (true, false);
                return false;
            case CharacterGameCommand.WrongReaction:
                isBusy = false;
                if (wrongCount >= 3) CollectRandom();
                return false;
            case CharacterGameCommand.FinishGame:
                ExitBlock(true);
                return true;
            default: return command is CharacterGameCommand.RightReaction or CharacterGameCommand.SayHelp;
        }
    }

    public override void OnFrame()
    {
        if (gameActive) outputParameters.time = (int)(gameTime += PlayDelta);
    }

    // ---- touches ----

    public void OnTargetInteract(InputType inputType, InteractableObject target)
    {
        if (inputType != InputType.MouseDown) return;
        if (!gameActive || isBusy)
        {
            // Friends or a tool are still at work, but no touch is without an answer.
            TargetOf(target)?.Object.PunchTurn(new(0, 0, 14), 0.5f);
            return;
        }
        ChildActed();
        SelectItem(target, sendCommand: true);
    }

    void SelectItem(InteractableObject zone, bool sendCommand)
    {
        if (TargetOf(zone) is not { } target) return;
        HideHand();
        if (target.TargetType != goodType)
        {
            wrongCount++;
            isBusy = true;
            target.Object.Get<BumpEffect>()?.Bump();
            PlaySoundOneShot(target.Voice ?? IncorrectSound);
            SendCommand(CharacterGameCommand.WrongReaction);
        }
        else if (itemsLeft.Remove(zone))
        {
            wrongCount = 0;
            zone.Object.Active = false;
            StartRoutine(Collect(target.Object));
            PlaySoundOneShot(CorrectSound);
            if (sendCommand) SendCommand(CharacterGameCommand.RightReaction);
        }
    }

    IEnumerator<Wait> Collect(SceneObject item)
    {
        isBusy = true;
        Director.Stop();
        FinalPoint.Position = finalPointStartPosition;
        var flight = item.Get<MoveEffectGlobalPosition>() ?? item.Add<MoveEffectGlobalPosition>();
        flight.MoveTo(item.Position + Closer, Speed, rotateToZero: false);
        yield return Wait.Seconds(0.25f);
        flight.MoveTo(FinalPoint.Position, Speed, rotateToZero: true);
        yield return Wait.Seconds(0.5f);
        item.MoveUnder(FinalPoint);
        Director.Play();
        yield return Wait.Seconds(1.8f);
        if (Explosion is not null)
        {
            Explosion.Object.Active = true;
            Explosion.Play();
            Explosion.Object.Get<Speaker>()?.Play();
        }
        item.Active = false;
        yield return Wait.Seconds(0.3f);
        isBusy = false;
        if (itemsLeft.Count > 0) yield break;
        gameActive = false;
        PlayEndGameEffect();
        SendCommand(CharacterGameCommand.FinishGame);
    }

    // ---- help ----

    protected override bool ChildCanAct => gameActive && !isBusy;
    public override Deed Wanted => ChildCanAct && itemsLeft.Count > 0 ? Deed.Tap(itemsLeft[0].Object) : default;

    void Help()
    {
        if (wasHint) CollectRandom();
        else ShowHint();
    }

    public void ShowHint()
    {
        wasHint = true;
        SendCommand(CharacterGameCommand.SayHelp);
        if (itemsLeft.Count > 0) ShowHand(World.Luck.Of(itemsLeft).Object.Get<HiddenObject3DGameItemCollider>()!.GetHintPlace());
    }

    /// <summary>The game finds one by itself.</summary>
    public void CollectRandom()
    {
        wasHint = false;
        if (itemsLeft.Count > 0) SelectItem(World.Luck.Of(itemsLeft), sendCommand: false);
    }
}
