namespace Game.Effects;

/// <summary>
/// A bubble that pops up over somebody's head: <c>zimble.GetBelow&lt;BubbleEffect&gt;()?.Bump(stayVisible: true);</c>
/// On a friend it plays his own sounds.
/// </summary>
public sealed class BubbleEffect : Component
{
    const float PopSpeed = 2;
    /// <summary>The part of the picture at each side that may be full of buttons, and how far a bubble reaches beyond its middle.</summary>
    const float Edge = 0.09f, Reach = 0.25f;
    const string appearSound = "FXUnique_BubbleAppear", hideSound = "FXUnique_BubbleHide";

    IReadOnlyList<Model> shell = [];
    CharacterAnimationController? characterAnimationController;
    Routine? running;
    float originalScale;
    bool activated, canBeVisible = true, longShow, mirrored;

    public SceneObject? bubble { get; set; }
    public Material? defaultMaterial { get; set; }
    /// <summary>Shown while the bubble jumps.</summary>
    public Material? selectedMaterial { get; set; }
    /// <summary>The object over which it hangs.</summary>
    public SceneObject? target { get; set; }
    public Vector3 offset { get; set; }
    /// <summary>The part that points to its owner. With it, the bubble changes to his other side where an edge of the picture is near.</summary>
    public SceneObject? tail { get; set; }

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
        mirrored = false;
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

    Vector3 Beside(bool mirrored) => mirrored ? offset with { X = -offset.X } : offset;

    bool ReachesEdge(bool mirrored)
    {
        if (target.Alive() is not { } over || Camera.Main is not { } eye) return false;
        var place = Beside(mirrored);
        var side = MathF.Sign(place.X);
        return (eye.ToView(over.Position + place + eye.Object.Right * (Reach * side)).X - 0.5f) * side > 0.5f - Edge;
    }

    /// <summary>The same place, or as high as the upper edge of the picture allows.</summary>
    static Vector3 Below(Vector3 place)
    {
        if (Camera.Main is not { } eye) return place;
        var over = eye.ToView(place + eye.Object.Up * Reach).Y - 1;
        return over > 0 ? eye.FromView(eye.ToView(place) - new Vector3(0, over, 0)) : place;
    }

    void Follow()
    {
        if (bubble.Alive() is not { } shown) return;
        // Its owner may be carried to the edge while it is shown.
        if (tail is not null && ReachesEdge(mirrored) && !ReachesEdge(!mirrored)) mirrored = !mirrored;
        tail?.LocalAngles = new(0, mirrored ? 180 : 0, 0);
        if (target.Alive() is { } over) shown.Position = Below(over.Position + Beside(mirrored));
        // It always faces the camera, however its owner turns.
        if (Camera.Main is { } eye) shown.Turn = eye.Object.Turn;
    }
}
