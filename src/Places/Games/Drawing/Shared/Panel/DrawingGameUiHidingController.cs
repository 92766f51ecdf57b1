namespace Places.Games.Drawing.Shared;

/// <summary>While a finger paints, palette and photo button are out of its way.</summary>
public sealed class DrawingGameUiHidingController : Component
{
    bool isShowing, photoHidden = true, inited, panelAppeared, buttonAppeared, gameEnd;
    Routine? moving;

    /// <summary>The palette.</summary>
    public DrawingGameHidingUIElement panelElement { get; set; } = null!;
    public DrawingGameHidingUIElement photoButtonElement { get; set; } = null!;
    public ColorSelectionPanel colorSelectionPanel { get; set; } = null!;
    public Sound? PanelAppear { get; set; }
    public Sound? PhotoButtonAppear { get; set; }
    /// <summary>The games switch it on when there is something to photograph.</summary>
    public bool photoButtonEnabled
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (StaysVisible && isShowing) Move(Show());
        }
    }
    /// <summary>For a scene in which nothing lies on the picture.</summary>
    public bool StaysVisible { get; set; }

    bool IsTouched => colorSelectionPanel.IsActive || photoButtonElement.IsActive;

    public override void OnStart()
    {
        panelElement.HideInstant();
        photoButtonElement.HideInstant();
        After(1, () =>
        {
            inited = true;
            panelElement.Init();
            photoButtonElement.Init();
        });
    }

    public override void OnFrame()
    {
        if (gameEnd || !inited)
        {
            if (isShowing) Move(Hide());
            return;
        }
        var show = StaysVisible || !FreeFingers.AnyDown || IsTouched;
        if (show != isShowing) Move(show ? Show() : Hide());
    }

    void Move(IEnumerator<Wait> steps)
    {
        moving?.Stop();
        moving = StartRoutine(steps);
    }

    IEnumerator<Wait> Show()
    {
        isShowing = true;
        panelElement.Show(true);
        photoButtonElement.Show(photoButtonEnabled && !photoHidden);
        if (!panelAppeared && photoHidden) Object.PlayOnce(PanelAppear);
        panelAppeared = true;
        // The button comes a moment later, so that it is noticed.
        yield return Wait.Seconds(photoHidden ? 1 : 0);
        if (!photoButtonEnabled) yield break;
        photoButtonElement.Show(true);
        if (!buttonAppeared && photoHidden) Object.PlayOnce(PhotoButtonAppear);
        (buttonAppeared, photoHidden) = (true, false);
    }

    IEnumerator<Wait> Hide()
    {
        isShowing = false;
        panelElement.Show(false);
        photoButtonElement.Show(false);
        yield return Wait.Seconds(0.5f);
        photoHidden = true;
    }

    public void SetGameEndFlag() => gameEnd = true;
}
