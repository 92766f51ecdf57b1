using Game.Effects;

namespace Game.Ui;

/// <summary>One hint. It appears at its targets again and again until it is hidden.</summary>
public class UIHint : Component
{
    Camera? seenBy;
    bool convert;

    /// <summary>Seconds for which the hand is visible, then hidden, and the seconds before it appears for the first time.</summary>
    protected float visibleDelay { get; private set; }
    protected float invisibleDelay { get; private set; }
    protected float initialDelay { get; private set; }
    protected HintPlace[] targets { get; private set; } = [];

    public virtual void Show(
        HintPlace[] targets, float visibleDelay, float invisibleDelay, bool convertCoordinates, float initialDelay, Action<float>? move, Action? complete, Camera? lookCamera)
    {
        (this.targets, this.visibleDelay, this.invisibleDelay, this.initialDelay) = (targets, visibleDelay, invisibleDelay, initialDelay);
        (convert, seenBy) = (convertCoordinates, lookCamera);
        Object.Active = true;
        if (Calc.Near(initialDelay, 0)) Tell();
    }

    /// <summary>To be called when the hand appears: friends wait with their words, and the stage's children follow it.</summary>
    protected void Tell() => Hint.Show([.. targets.Select(target => Spot.Of(() => Pixel(target)))]);

    public virtual void Hide() => Object.Active = false;

    /// <summary>Ends the hint also when the whole window is switched off.</summary>
    public override void OnDisabled() => Hint.Hide();

    /// <summary>The pixel at which the child sees a target now.</summary>
    protected Vector3 Pixel(HintPlace target) => target.OnScreen ? target.Now with { Z = 0 } : Pixel(target.Now);
    protected Vector3 Pixel(Vector3 place) => convert && (seenBy.Alive() ?? CameraTransformService.Showing(place)) is { } eye ? eye.ToScreen(place) with { Z = 0 } : place;

    /// <summary>The same for a place on the way from one target to another.</summary>
    protected Vector3 Pixel(HintPlace from, HintPlace to, float share) =>
        from.OnScreen || to.OnScreen ? Calc.Lerp(Pixel(from), Pixel(to), share) : Pixel(Calc.Lerp(from.Now, to.Now, share));

    /// <summary>Shows a hand whose fingertip lies on the target, so that the thing under it stays visible.</summary>
    internal static void Show(Image hand, Picture picture) => (hand.Picture, hand.Box.Pivot) = (picture, picture.Pivot);

    protected void Demand(bool fits, string what)
    {
        if (!fits) throw new ArgumentException($"{GetType().Name} wants {what}");
    }
}

/// <summary>A hand that appears over a place and taps it, again and again.</summary>
public sealed class UIHintTap : UIHint
{
    /// <summary>Seconds from tap to tap.</summary>
    public float Beat { get; set; } = 0.8f;
    public Image image { get; set; } = null!;

    public override void Show(
        HintPlace[] targets, float visibleDelay, float invisibleDelay, bool convertCoordinates, float initialDelay, Action<float>? move, Action? complete, Camera? lookCamera)
    {
        Demand(targets.Length == 1, "one target");
        // Between two scenes no camera shows the place.
        if (convertCoordinates && (lookCamera.Alive() ?? Camera.Main) is null) return;
        base.Show(targets, visibleDelay, invisibleDelay, convertCoordinates, initialDelay, move, complete, lookCamera);
        image.Enabled = Calc.Near(initialDelay, 0);
        StartRoutine(Blink());
        // The picture of this frame already shows it.
        OnFrame();
    }

    IEnumerator<Wait> Blink()
    {
        while (true)
        {
            if (!Calc.Near(initialDelay, 0))
            {
                yield return Wait.Seconds(initialDelay);
                Tell();
            }
            image.Enabled = true;
            yield return Wait.Seconds(visibleDelay);
            image.Enabled = false;
            yield return Wait.Seconds(invisibleDelay);
        }
    }

    public override void OnFrame()
    {
        Object.Position = Pixel(targets[0]);
        // The finger comes down fast and moves back slowly.
        var beat = (float)(Clock.Now / Beat % 1);
        var press = beat < 0.25f ? Ease.QuadIn.At(beat * 4) : 1 - Ease.SineBoth.At((beat - 0.25f) / 0.75f);
        image.Object.LocalPosition = new Vector3(26, -44, 0) * (1 - press);
        image.Object.LocalScale = new(1 - press * 0.14f);
        image.Object.LocalAngles = new(0, 0, press * 5);
    }

    public override void Hide()
    {
        image.Enabled = false;
        base.Hide();
    }
}
