using Game.Ui;

namespace Game.Input.Pads;

/// <summary>
/// A tile that children press: a skin with a picture on it, and perhaps a mark that says right or wrong. Menus, answers and tools are made of these.
/// <see cref="PadTemplates"/> has ready ones, <see cref="PadGroupController"/> and <see cref="PadGridController"/> put them into rows.
/// <code>pad.SetContent(0, Pictures.Duck, PadInteractMode.SwitchSkin); pad.Move(PadMoveType.ZoomIn, 0); pad.OnPadClicked += Choose;</code>
/// </summary>
public sealed partial class PadController : Component, IClick, IPress, IHover
{
    const float pushedScale = 0.9f;

    GUIProxyEffect? proxyEffect;
    bool calledOff;

    // ---- what it is made of ----

    public Image skin { get; set; } = null!;
    public Image content { get; set; } = null!;
    public Image? mark { get; set; }
    public Animator? animator { get; set; }
    /// <summary>For pads that show a film.</summary>
    public AnimatedImage? animatedImage { get; set; }

    // A state without a skin of its own keeps the one before.
    public Picture? defaultSkin { get; set; }
    public Picture? disabledSkin { get; set; }
    public Picture? rightSkin { get; set; }
    public Picture? wrongSkin { get; set; }
    public Picture? pressedSkin { get; set; }
    public Picture? checkMarkSkin { get; set; }
    public Picture? crossMarkSkin { get; set; }

    // ---- how it behaves ----

    /// <summary>The size that the pad was built with.</summary>
    [NotCloned] public Vector3 originalScale { get; private set; }

    /// <summary>Nothing is seen of it before its first <see cref="Move()"/>.</summary>
    public bool hideOnStart { get; set; } = true;
    /// <summary>It sinks under a finger.</summary>
    public bool showPushEffect { get; set; } = true;
    /// <summary>A finger that slides off lets it rise again.</summary>
    public bool hideSelectionOnExit { get; set; } = true;

    /// <summary>A number that the owner gives it: its place in a row, or what it answers.</summary>
    public int skinId { get; set; }
    public PadInteractType interactType { get; set; }
    public PadInteractMode interactMode { get; set; }
    /// <summary>Since the last press its list has been pulled along; then it is no click.</summary>
    [NotCloned] public bool wasDragged { get; set; }

    /// <summary>False: it reports no clicks, not even of a finger that has pressed it already.</summary>
    public bool Listens
    {
        get;
        set
        {
            field = value;
            if (!value) CallOffPress();
        }
    } = true;

    public Signal<PadController> OnPadClicked { get; set; } = new();
    public Signal<(PadController Pad, PadMoveType Move)> OnMoveEffectComplete { get; set; } = new();

    public override void OnWake()
    {
        (originalScale, proxyEffect) = (Object.LocalScale, Object.Get<GUIProxyEffect>());
        if (hideOnStart) skin.Object.Active = false;
    }

    // ---- fingers ----

    void IPress.OnPress(Touch touch) => OnPointerDown();
    void IClick.OnClicked(Touch touch) => OnPointerClick();

    void IPress.OnRelease(Touch touch)
    {
        // Released while the finger is still down: a list has taken it over.
        foreach (var finger in Hands.Fingers) if (finger.Id == touch.Finger && finger.Down) OnStartDrag();
    }

    void IHover.OnHover(Touch touch, bool inside)
    {
        if (!inside) OnPointerExit();
    }

    public void OnPointerDown()
    {
        (wasDragged, calledOff) = (false, !Listens);
        if (showPushEffect && Listens && interactType == PadInteractType.Default) Interact(PadInteractType.Pushed);
    }

    public void OnPointerExit()
    {
        if (hideSelectionOnExit) Rise();
    }

    public void OnStartDrag()
    {
        wasDragged = true;
        Rise();
    }

    public void OnPointerClick()
    {
        if (wasDragged) return;
        if (!calledOff)
        {
            if (showPushEffect) Interact(PadInteractType.Default);
            OnPadClicked.Send(this);
            PlayTapEffect();
        }
        // The world below must not take this release for a touch of empty space.
        ServiceLocator.Resolve<InputService>()?.GUIMouseUp();
    }

    /// <summary>The finger that rests on it will not click it: the pad has been hidden or doesn't listen any more.</summary>
    internal void CallOffPress()
    {
        calledOff = true;
        Rise();
    }

    /// <summary>Only a pushed pad rises: an answer keeps its mark.</summary>
    void Rise()
    {
        if (showPushEffect && interactType == PadInteractType.Pushed) Interact(PadInteractType.Default);
    }

    // ---- states ----

    public void Interact(PadInteractType type)
    {
        if (interactMode == PadInteractMode.Scale) SetInteractByScale(type);
        else SetSkinType(type);
    }

    public void SetSkinType(PadInteractType type)
    {
        interactType = type;
        skin.Picture = type switch
        {
            PadInteractType.Disabled => disabledSkin,
            PadInteractType.Right => rightSkin,
            PadInteractType.Wrong => wrongSkin,
            PadInteractType.Pushed => pressedSkin,
            _ => defaultSkin
        } ?? skin.Picture;
        SetMarkType(type switch { PadInteractType.Right => PadMarkType.Check, PadInteractType.Wrong => PadMarkType.Cross, _ => PadMarkType.None });
    }

    public void SetInteractByScale(PadInteractType type)
    {
        interactType = type;
        Object.LocalScale = originalScale * (type == PadInteractType.Pushed ? pushedScale : 1);
    }

    public void SetMarkType(PadMarkType type)
    {
        if (mark is null) return;
        mark.Enabled = type != PadMarkType.None;
        if (type != PadMarkType.None) mark.Picture = type == PadMarkType.Check ? checkMarkSkin : crossMarkSkin;
        mark.TakeOwnSize();
    }
}
