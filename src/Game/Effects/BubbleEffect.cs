namespace Game.Effects;

/// <summary>
/// A bubble that pops up over somebody's head: <c>zimble.GetBelow&lt;BubbleEffect&gt;()?.Bump(stayVisible: true);</c>
/// On a friend it plays his own sounds.
/// </summary>
public sealed class BubbleEffect : Component
{
    const float PopSpeed = 2;
    const string appearSound = "FXUnique_BubbleAppear", hideSound = "FXUnique_BubbleHide";

    IReadOnlyList<Model> shell = [];
    CharacterAnimationController? characterAnimationController;
    Routine? running;
    float originalScale;
    bool activated, canBeVisible = true, longShow;

    public SceneObject? bubble { get; set; }
    public Material? defaultMaterial { get; set; }
    /// <summary>Shown while the bubble jumps.</summary>
    public Material? selectedMaterial { get; set; }
    /// <summary>The object over which it hangs.</summary>
    public SceneObject? target { get; set; }
    public Vector3 offset { get; set; }

    public bool Visible
    {
        get => bubble is { Active: true };
        set
        {
            if (bubble.Alive() is not { } shown) return;
            shown.LocalScale = new(originalScale);
            shown.Active = value && canBeVisible;
        }
    }

    public override void OnWake()
    {
        characterAnimationController = Object.Get<CharacterAnimationController>();
        if (bubble is null) return;
        shell = [.. bubble.AllBelow<Model>(sleeping: true).Where(m => m.Material == defaultMaterial)];
        originalScale = bubble.LocalScale.X;
        bubble.Active = false;
    }

    public void SetTarget(SceneObject? target, Vector3 offset) => (this.target, this.offset) = (target, offset);

    public void SetCanBeVisible(bool canBeVisible)
    {
        this.canBeVisible = canBeVisible;
        if (!canBeVisible) Hide(skipAnimation: true);
    }

    public void MarkSelected(bool enable)
    {
        if ((enable ? selectedMaterial : defaultMaterial) is { } look) foreach (var part in shell) part.Material = look;
    }

    /// <param name="stayVisible">False: it disappears right after its jump, unless an earlier call has asked it to stay.</param>
    public void Bump(bool stayVisible)
    {
        activated = true;
        longShow |= stayVisible;
        MarkSelected(true);
        Follow();
        if (bubble.Alive() is { } shown) (shown.LocalScale, shown.Active) = (Vector3.Zero, canBeVisible);
        Play(share => EasingFunctions.Elastic.Out(share), () =>
        {
            if (longShow) MarkSelected(false);
            else Close();
        });
        characterAnimationController.Alive()?.AnimatorFx(appearSound);
    }

    public void Hide(bool skipAnimation)
    {
        if (!activated) return;
        Statistics.HideBubble();
        longShow = false;
        if (skipAnimation)
        {
            running?.Stop();
            Close();
        }
        else Play(share => 1 - EasingFunctions.Elastic.Out(share), Close);
        characterAnimationController.Alive()?.AnimatorFx(hideSound);
    }

    /// <summary>Ends the motion before, so that a bubble that is shown again while it hides stays visible.</summary>
    void Play(Func<float, float> size, Action end)
    {
        running?.Stop();
        running = EffectsUtility.EffectCallback(PopSpeed, (share, complete) =>
        {
            if (this.Alive() is null || bubble.Alive() is not { } shown) return;
            shown.LocalScale = new(originalScale * size(share));
            if (complete) end();
        });
    }

    void Close()
    {
        activated = false;
        if (bubble.Alive() is { } shown) (shown.LocalScale, shown.Active) = (Vector3.Zero, false);
    }

    public override void OnLateFrame()
    {
        if (activated) Follow();
    }

    void Follow()
    {
        if (bubble.Alive() is not { } shown) return;
        if (target.Alive() is { } over) shown.Position = over.Position + offset;
        // It always faces the camera, however its owner turns.
        if (Camera.Main is { } eye) shown.Turn = eye.Object.Turn;
    }
}
