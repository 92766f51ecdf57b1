using Game.Effects;

namespace Game.Input.Pads;

/// <summary>Pictures to choose from, in rows and columns. They pop up one after the other by chance, and the one that was chosen goes last.</summary>
public sealed class PadGridController : Component
{
    const float Coming = 1, AllHere = 1.5f, Going = 0.7f, Last = 1, AllGone = 1.2f;

    Vector3 startPos;
    PadController? lastClickedPadController;

    public PadController[] padControllers { get; private set; } = [];
    /// <summary>Its pads must be seen from the start: they never move, they only pop.</summary>
    public Template padTemplate { get; set; } = null!;
    /// <summary>Holds the pads; its upper edge is that of the first row.</summary>
    public Box Content { get; set; } = null!;
    public Sound? ShowSound { get; set; }
    public Sound? HideSound { get; set; }
    /// <summary>How many pads are in a row.</summary>
    public int width { get; set; } = 3;
    /// <summary>From pad to pad.</summary>
    public float padRange { get; set; } = 400;
    /// <summary>The columns stand to both sides of the content's place, not to the right of it.</summary>
    public bool center { get; set; }

    public Signal<(int Index, PadController Pad)> OnPadClicked { get; set; } = new();
    public Signal ShowComplete { get; set; } = new();
    public Signal HideComplete { get; set; } = new();

    public void CreatePad(IReadOnlyList<Picture> sprites)
    {
        startPos = Object.Position;
        padControllers = new PadController[sprites.Count];
        // First its height: the pads hang in its middle and would move along.
        Content.Height = (sprites.Count / width + 1) * padRange;
        var left = center ? -width * padRange / 2 : 0;
        for (var i = 0; i < sprites.Count; i++)
        {
            var pad = padControllers[i] = padTemplate.Create(Content.Object).Get<PadController>()!;
            pad.Object.LocalPosition = new(left + (i % width + 0.5f) * padRange, -(i / width + 0.5f) * padRange, 0);
            pad.SetContent(i, sprites[i], PadInteractMode.SwitchSkin);
            pad.OnPadClicked += OnPadClick;
        }
    }

    void OnPadClick(PadController pad)
    {
        lastClickedPadController = pad;
        pad.Object.Get<BumpEffect>()?.Bump();
        OnPadClicked.Send((Array.IndexOf(padControllers, pad), pad));
    }

    public void Show()
    {
        Object.Position = startPos;
        foreach (var pad in padControllers) StartRoutine(Pop(pad, 0, World.Looks.Float(0, Coming), static bump => bump.Bump()));
        After(AllHere, ShowComplete.Send);
        Object.PlayOnce(ShowSound);
    }

    public void Hide()
    {
        foreach (var pad in padControllers)
            StartRoutine(Pop(pad, 1, pad == lastClickedPadController ? Last : World.Looks.Float(0, Going), bump =>
            {
                pad.CallOffPress();
                bump.Bump(pad.originalScale, 0);
            }));
        After(AllGone, HideComplete.Send);
        Object.PlayOnce(HideSound);
    }

    static IEnumerator<Wait> Pop(PadController pad, float before, float delay, Action<BumpEffect> pop)
    {
        pad.Object.LocalScale = pad.originalScale * before;
        yield return Wait.Seconds(delay);
        if (pad.Alive()?.Object.Get<BumpEffect>() is { } bump) pop(bump);
    }
}
