namespace Game.Input.Pads;

/// <summary>A row that is longer than its window.</summary>
public sealed partial class PadGroupController
{
    const float ScrollTime = 0.2f, Noticed = 10, Core = 0.3f;

    readonly PadAnimator padAnimator = new();
    Vector2 lastPoint;
    bool scrollEnabled, scrollLockOutside;
    int debugIndexToScroll;

    public ScrollView? scrollRect { get; set; }

    float Viewport => scrollRect.Alive()?.Object.Get<Box>()?.Width ?? 0;

    /// <summary>False: the row can't be dragged, and a smooth scroll pauses.</summary>
    public void EnableInputs(bool enable)
    {
        if (!scrollEnabled) return;
        scrollLockOutside = !enable;
        scrollRect!.Usable = enable;
    }

    public void SnapToLeftIfNeed()
    {
        if (scrollRect.Alive() is { } scroll && contentSize.X > Viewport) scroll.Scrolled = default;
    }

    /// <summary>Brings a pad to the left end of the window, as far as the row allows.</summary>
    public void ScrollToIndex(int index, Action<int>? onComplete = null)
    {
        if (!scrollEnabled)
        {
            onComplete?.Invoke(index);
            return;
        }
        var way = padControllers[index].Object.LocalPosition.X - padControllers[0].Object.LocalPosition.X + padding;
        scrollRect!.Usable = false;
        padAnimator.Start(scrollRect.Scrolled.X, Calc.Clamp01(way / (contentSize.X - Viewport)), ScrollTime, onComplete, index);
    }

    public override void OnFrame()
    {
        if (!padAnimator.active || !scrollEnabled || scrollLockOutside || scrollRect.Alive() is not { } scroll) return;
        var value = padAnimator.Update(Clock.Delta);
        scroll.Scrolled = new(value, 0);
        // A listener may have started the next scroll already.
        if (!padAnimator.active) scroll.Usable = !scrollLockOutside;
    }

    void OnScroll(Vector2 scrolled)
    {
        if (scrollRect is { Usable: false } || padControllers.Length == 0) return;
        var point = ScreenPointOfElement(0).Flat();
        if (Vector2.Distance(point, lastPoint) <= Noticed) return;
        lastPoint = point;
        OnPadScrolled.Send();
    }

    /// <summary>Where a pad is seen, or the place one pad to the left or right of it.</summary>
    public Vector3 ScreenPointOfElement(int index, bool left = false, bool right = false)
    {
        var pad = padControllers[index].Object;
        var shift = left ? -actualPadWidth : right ? actualPadWidth : 0;
        var point = pad.Position + new Vector3(shift * (pad.Parent?.WorldScale.X ?? 1), 0, 0);
        return Canvas.Of(pad)?.Camera is { } eye ? eye.ToScreen(point) : point;
    }

    /// <summary>Which pads are on the screen, at least with their middle.</summary>
    public (int Start, int Count) VisibleRange()
    {
        if (!CheckControllers()) return default;
        var (start, count) = (0, 0);
        for (var i = 0; i < padControllers.Length; i++)
        {
            var pad = padControllers[i].Object;
            var (middle, half) = (ScreenPointOfElement(i).X, pad.Get<Box>()!.Width * pad.WorldScale.X * Core / 2);
            if (middle - half >= 0 && middle + half <= Screen.Width)
            {
                if (count++ == 0) start = i;
            }
            else
            {
                if (count >= 2) return (start, count);
                count = 0;
            }
        }
        return (start, padControllers.Length - start);
    }

    /// <summary>The child pulls the row: what was pressed is not meant.</summary>
    public void OnStartDrag()
    {
        if (CheckControllers()) foreach (var pad in padControllers) pad.OnStartDrag();
    }

    /// <summary>For developers: shows one pad after the other.</summary>
    public void DebugAction()
    {
        ScrollToIndex(debugIndexToScroll);
        Log.Info($"debugIndexToScroll {debugIndexToScroll}");
        debugIndexToScroll = (debugIndexToScroll + 1) % padControllers.Length;
    }
}
