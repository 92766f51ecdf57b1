namespace Game.Edu.Slots;

/// <summary>Slides the side panel into the picture when new things come, and out again when they go.</summary>
public sealed class ItemsPanelMover : Component
{
    const float SlideTime = 0.5f, Pause = 1;

    EduBaseGameController? controller;
    /// <summary>A replay tells no end of a round, so the next one may begin with the panel in the picture.</summary>
    bool isShown;

    /// <summary>The way into the picture.</summary>
    public Vector3 showOffcet { get; set; }

    public override void OnWake()
    {
        controller = ServiceLocator.Resolve<EduInjectionService>()?.EduBaseGameController;
        controller?.OnRoundStart += Show;
        controller?.OnRoundEnd += Hide;
    }

    public override void OnDestroyed()
    {
        controller?.OnRoundStart -= Show;
        controller?.OnRoundEnd -= Hide;
    }

    void Show(RoundData round)
    {
        if (!round.clearContent || isShown) return;
        isShown = true;
        Log.Info($"ItemsPanelMover: show time {Clock.Now}");
        After(Pause, () => Slide(showOffcet));
    }

    void Hide(bool clearContent)
    {
        if (!clearContent) return;
        isShown = false;
        Log.Info($"ItemsPanelMover: start hide panel {Clock.Now}");
        Slide(-showOffcet);
    }

    void Slide(Vector3 way) => Object.MoveBy(way, SlideTime, ownAxes: true).Ease(Ease.SineBoth);
}
