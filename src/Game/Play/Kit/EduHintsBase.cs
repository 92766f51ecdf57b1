namespace Game.Play.Kit;

/// <summary>
/// Decides when a child needs help: at once in the first round, later after some quiet seconds. A press ends the hint, and the quiet time begins anew when
/// the finger is lifted. What the hint shows is up to the classes below.
/// </summary>
public abstract class EduHintsBase : Component
{
    DragHelp help = null!;
    InputService? inputService;
    bool hintsShown, hintsStopped, paused;

    /// <summary>The camera that shows the things; null means the main one.</summary>
    public Camera? hintCamera { get; set; }
    /// <summary>A panel whose hidden things are never shown by a hint.</summary>
    public EduItemsPanelView? itemsPanelView { get; set; }
    /// <summary>Heard with the hint's hand, which has a sound of its own already.</summary>
    public Sound? HandAppearSound { get; set; }
    /// <summary>Quiet seconds before a hint.</summary>
    public float hintTimeout { get; set; } = 3;
    /// <summary>The first hint has come. From now on the others come by themselves.</summary>
    public bool Begun { get; private set; }

    protected EduHintController? hintController { get; set; }
    protected EduSoundController? soundController { get; set; }
    protected Action? onDynamicHintComplete { get; private set; }
    protected Routine? staticHintCoroutine { get; set; }
    protected Routine? dynamicHintCoroutine { get; set; }

    public override void OnWake() => help = Object.Add<DragHelp>(h => (h.Show, h.Hide) = (HelpTapper, () => InitDynamicHints(false)));

    public override void OnStart()
    {
        inputService = ServiceLocator.Resolve<InputService>();
        (hintController, soundController) = (Object.Parent?.Get<EduHintController>(), Object.Parent?.Get<EduSoundController>());
    }

    protected virtual void ClearHintTargets() { }
    protected virtual IEnumerator<Wait> StaticHintCoroutine() { yield return Wait.Frame; }
    protected virtual IEnumerator<Wait> DynamicHintCoroutine() { yield return Wait.Frame; }
    protected virtual void HideHint() { }
    protected virtual bool GetHintTarget() => true;
    /// <summary>For a child who taps again and again where it is of no use, and so never lets the quiet time pass.</summary>
    protected virtual IEnumerator<Wait> TapperHint() => StaticHintCoroutine();

    /// <summary>Three hints were of no use. The game asks its question again, or the quiet time begins anew.</summary>
    protected void AskAgain()
    {
        HideHint();
        if (onDynamicHintComplete is { } ask) ask();
        else InitDynamicHints(true);
    }

    /// <summary>Begins the hints for a new question.</summary>
    /// <param name="onIntroWaitComplete">Called when three hints were of no use.</param>
    public void InitStaticHints(bool enable, Action? onIntroWaitComplete = null)
    {
        if (hintsStopped) return;
        Done();
        onDynamicHintComplete = onIntroWaitComplete;
        if (enable && GetHintTarget())
        {
            hintsShown = true;
            if (Begun) dynamicHintCoroutine = StartRoutine(DynamicHintCoroutine());
            else staticHintCoroutine = StartRoutine(StaticHintCoroutine());
        }
        Begun = true;
    }

    /// <summary>Begins the quiet time anew, or ends the hint that is shown now. Further taps don't end the one for a child who only taps.</summary>
    public void InitDynamicHints(bool enable)
    {
        if (hintsStopped || help.Shown && !enable) return;
        StopRunning();
        if (!enable) ClearHintTargets();
        else if (GetHintTarget())
        {
            hintsShown = true;
            dynamicHintCoroutine = StartRoutine(DynamicHintCoroutine());
        }
    }

    /// <summary>The child has done what was to do: the hand that showed it leaves, and his taps before it no longer count.</summary>
    public void Done()
    {
        help.Done();
        StopRunning();
    }

    /// <summary>Ends all hints for good.</summary>
    public void StopHints()
    {
        HideHint();
        hintsStopped = true;
        StopRoutines();
    }

    /// <summary>While paused, no new hint begins after a touch.</summary>
    public void PauseHints(bool pause) => paused = pause;
    public void SetTimeout(float timeout) => hintTimeout = timeout;

    void StopRunning()
    {
        hintsShown = false;
        staticHintCoroutine?.Stop();
        dynamicHintCoroutine?.Stop();
        HideHint();
    }

    public override void OnStep()
    {
        if (inputService?.MouseIsDown() ?? false)
        {
            if (hintsShown) InitDynamicHints(false);
        }
        else if (!hintsShown && !paused && Begun) InitDynamicHints(true);
    }

    bool HelpTapper()
    {
        if (hintsStopped || paused) return false;
        StopRunning();
        if (!GetHintTarget()) return false;
        hintsShown = true;
        dynamicHintCoroutine = StartRoutine(TapperHint());
        return true;
    }

    public override void OnDestroyed() => HideHint();
}
