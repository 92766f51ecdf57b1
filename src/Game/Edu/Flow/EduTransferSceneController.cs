using Game.Audio;
using Game.Effects;
using Game.Play;
using Game.Script.Hints;
using Game.Ui;

namespace Game.Edu.Flow;

/// <summary>
/// The host greets the child and shows a picture. Whoever taps it goes on to the exercise that the block names. A hand shows it to whoever doesn't, and after
/// some hints the exercise begins by itself. Shortly before bedtime the host says good night instead.
/// </summary>
public sealed class EduTransferSceneController : Component
{
    /// <summary>After so many seconds a line counts as said: a child may have carried the host off.</summary>
    const float Patience = 8;
    const float Quiet = 7;
    /// <summary>The loading window opens from its middle. After so many seconds one sees the picture's place.</summary>
    const float Seen = 0.45f;
    const int Hints = 3;

    ActionConfig? onClickAction;
    HintCommand? hand;
    bool greeted, chosen;
    int hints;

    public SceneObject btnObj { get; set; } = null!;
    /// <summary>Played when the picture appears and when it is tapped.</summary>
    public ParticleSource? btnEffect { get; set; }
    public Sound? clickClip { get; set; }
    public Sound? showClip { get; set; }
    public CharacterBehaviorController character { get; set; } = null!;
    public string tapClipId { get; set; } = "Menu.MenuEduTap.Zimble.issleduem_mir";
    public string showClipId { get; set; } = "Menu.MenuEduShow.Zimble.tut__uznaem_nov";
    public string helloReplic { get; set; } = "Common.Greeting.Zimble.privet";

    public override void OnStart()
    {
        btnObj.Get<InteractableObject>()!.OnInteractableInput += Touched;
        onClickAction = Director.CurrentBlock?.onEduGame;
        if (Director.CurrentBlock is { onEduGame: null }) Log.Error("EduTransferSceneController: click action is null, uncorrect server data");
        Object.Add<SilenceClock>(c => c.Counts = () => greeted && !chosen).After(Quiet, Help);
        btnObj.LocalScale = default;
        StartRoutine(Greet());
    }

    public override void OnDestroyed() => ParagraphsService.End(hand);

    IEnumerator<Wait> Greet()
    {
        _ = new CharacterCommandLookAt(character, Camera.Main?.Object);
        while (LoadingScreenService.IsVisible) yield return Wait.Frame;
        yield return Wait.Seconds(Seen);
        btnObj.PlayOnce(showClip);
        btnObj.Get<BumpEffect>()?.Bump();
        btnEffect?.Play();
        yield return Wait.Seconds(1);
        if (!chosen) btnObj.Get<UIPulseAnimation>()?.Play();
        yield return Wait.For(Until(done => _ = new CharacterCommandSpeak(character, helloReplic, false, done)));
        yield return Wait.For(Until(done => _ = new CharacterCommandUserNameReplic(character, Case.Im, done)));
        if (!chosen) Invite();
        greeted = true;
    }

    void Invite()
    {
        _ = new CharacterCommandGesture(character, GestureTypeEnum.PointFingerLeftFar);
        // The hand comes each time, but the same sentence with each of them would nag.
        if (hints % 2 == 0) _ = new CharacterCommandSpeak(character, showClipId, false);
    }

    void Help()
    {
        ParagraphsService.End(hand);
        if (++hints > Hints)
        {
            Choose();
            return;
        }
        ParagraphsService.Run(hand = new(0, btnObj, true));
        Invite();
    }

    static IEnumerator<Wait> Until(Action<Action> begin)
    {
        var (over, end) = (false, Clock.Now + Patience);
        begin(() => over = true);
        while (!over && Clock.Now < end) yield return Wait.Frame;
    }

    void Touched(InputType type, InteractableObject button)
    {
        if (type == InputType.MouseDown) Choose();
    }

    void Choose()
    {
        if (chosen) return;
        chosen = true;
        ParagraphsService.End(hand);
        btnObj.Get<InteractableObject>()!.Enabled = false;
        btnObj.Get<Collider>()!.Enabled = false;
        StartRoutine(GoOn());
    }

    IEnumerator<Wait> GoOn()
    {
        btnEffect?.Play();
        btnObj.PlayOnce(clickClip);
        btnObj.Get<UIPulseAnimation>()?.Stop();
        btnObj.Punch(0.23f);
        yield return Wait.Seconds(1);
        Bedtime.OrBegin(() => StartRoutine(Leave()));
    }

    IEnumerator<Wait> Leave()
    {
        _ = new CharacterCommandGesture(character, GestureTypeEnum.JoyJumpWithClap);
        yield return Wait.For(Until(done => _ = new CharacterCommandSpeak(character, tapClipId, false, done)));
        ExitBlock();
    }

    public void ExitBlock()
    {
        Log.Info("EduTransferSceneController: exit block");
        if (ServiceLocator.Resolve<Director>() is not { } director) return;
        if (onClickAction is null) director.ExitCurrentBlock(new() { success = true });
        else director.DoAction(onClickAction, null, false);
    }
}
