using Game.Effects;
using Game.Input;

namespace Places.Games.Drawing.StickerGame;

/// <summary>
/// A piece of an animal: a head with its ears, a leg. It waits in the side panel until the child drags it to its animal or taps it. Lengths are in the units of the table on which the animals lie.
/// </summary>
public sealed partial class StickerGamePiece : Component
{
    /// <summary>From back to front: on the animal, in the panel, in the hand.</summary>
    public const int OnSticker = 20, InPanel = 60, InHand = 80;
    const float FlyTime = 0.25f, ReturnTime = 0.3f, HopTime = 0.9f, BlinksEvery = 3.4f, EdgeWidth = 0.06f;

    readonly List<SceneObject> layers = [];
    FlatOutline edge = null!;
    bool loose;
    Routine? wiggle;
    MoveEffectGlobalPosition? moveEffect;
    SceneObject? shadow;

    /// <summary>Its own animal, and that animal's board.</summary>
    public StickerGameUnit ParentUnit { get; set; } = null!;
    public StickerGamePieceParent Parent { get; set; } = null!;
    /// <summary>For a piece of another animal: the one that the child puts together.</summary>
    public StickerGameUnit? ParentUnitWrong { get; set; }
    /// <summary>The animal that the child puts together. The piece is dragged under it, so it has the right size there.</summary>
    public SceneObject FigureParent { get; set; } = null!;
    /// <summary>Its place in the panel.</summary>
    public SceneObject Panel { get; set; } = null!;
    /// <summary>What fingers feel. It is as big as the place in the panel, however thin the piece is.</summary>
    public SceneObject? Cap { get; set; }
    public InteractableObject? InteractableObject { get; private set; }
    /// <summary>Its number in the animal, from back to front.</summary>
    public int Place { get; set; }

    /// <summary>It belongs to the animal that the child puts together.</summary>
    public bool Right { get; set; }
    /// <summary>It is in its place for good.</summary>
    public bool Done { get; private set; }
    /// <summary>The panel has offered it.</summary>
    public bool Inited { get; set; }
    /// <summary>Its animal has counted it.</summary>
    public bool alreadyAdded { get; set; }

    /// <summary>Its place in its animal.</summary>
    public Vector3 BaseLocalPosition { get; private set; }
    public Vector3 BasePosition => ParentUnit.Object.ToWorld(BaseLocalPosition);
    /// <summary>Where it returns to, in the panel.</summary>
    public Vector3 savedPosition { get; private set; }
    public Vector3 originalScale { get; private set; }
    public Vector3 panelScale { get; private set; }

    /// <summary>A drag has begun, or ended over nothing.</summary>
    public Signal<StickerGamePiece> ElementDragged { get; set; } = new();
    public Signal<StickerGamePiece> ElementEmptyDropped { get; set; } = new();

    public override void OnWake()
    {
        (BaseLocalPosition, originalScale) = (Object.LocalPosition, Object.LocalScale);
        Object.Add<Body>(b => b.Kind = BodyKind.Kinematic);
        edge = Object.Add<FlatOutline>(line => (line.Color, line.Width) = (Color.Clear, EdgeWidth));
        Raise(OnSticker + Place);
        if (Object.Find("Eyes") is { } eyes) After(World.Looks.Float(1, BlinksEvery), () => eyes.Punch(new Vector3(0, -0.9f, 0), 0.35f), every: BlinksEvery);
    }

    /// <summary>A leg fades where it joins the body. As long as it is loose, some more layers give it an end.</summary>
    void Thicken(Sprite own)
    {
        for (var i = 0; i < 10; i++) layers.Add(new SceneObject("Layer", Object).Add<Sprite>(s => (s.Picture, s.Order) = (own.Picture, own.Order)).Object);
    }

    /// <summary>Loose pieces have the white edge of stickers.</summary>
    void SetLoose(bool on)
    {
        loose = on;
        edge.Color = on ? Color.White : Color.Clear;
        if (on && layers.Count == 0 && Object.Get<Sprite>() is { } own) Thicken(own);
        foreach (var layer in layers) layer.Active = on;
    }

    public override void OnDestroyed()
    {
        Listen(false);
        shadow.Alive()?.Destroy();
    }

    /// <summary>Its size in its animal and in the panel. From now on it feels fingers.</summary>
    public void SetScales(Vector3 originalScale, Vector3 panelScale)
    {
        (this.originalScale, this.panelScale) = (originalScale, panelScale);
        // Small pieces are shown larger in the panel, and their edge isn't.
        edge.Width = EdgeWidth / MathF.Max(1, panelScale.X);
        offeredAt = Clock.Now;
        Listen(false);
        InteractableObject = Cap?.Get<InteractableObject>();
        Listen(true);
    }

    void Listen(bool on)
    {
        if (InteractableObject.Alive() is not { } cap) return;
        cap.OnInteractableInput -= Touched;
        if (on) cap.OnInteractableInput += Touched;
        cap.Object.Get<Collider>()!.Enabled = on;
    }

    /// <summary>It flies there.</summary>
    public void SetPosition(Vector3 position)
    {
        SetLoose(true);
        (moveEffect ??= Object.Add<MoveEffectGlobalPosition>()).MoveTo(position, 1, rotateToZero: false);
    }

    /// <summary>It follows this moving place and gets smaller.</summary>
    public void HopInto(SceneObject place)
    {
        moveEffect?.Cancel();
        Object.MoveUnder(place);
        Object.MoveTo(default, HopTime, local: true).Ease(Ease.BackIn);
        Object.ScaleTo(Object.LocalScale / 3, HopTime).Ease(Ease.BackIn);
        Raise(InPanel);
    }

    /// <summary>It lies there now, and whatever it was doing has ended.</summary>
    public void LieAt(Vector3 position)
    {
        Rest();
        SetLoose(true);
        Object.Position = position;
        savedPosition = Object.LocalPosition;
        Raise(InPanel);
    }

    /// <summary>It flies to its place in its animal.</summary>
    public void GoHome(float speed)
    {
        Rest();
        Listen(false);
        Object.Active = true;
        Object.MoveUnder(ParentUnit.Object);
        Object.ScaleTo(originalScale, 1 / speed);
        (Object.Get<MoveEffect>() ?? Object.Add<MoveEffect>()).MoveTo(BaseLocalPosition, speed);
        Raise(OnSticker + Place);
        shadow.Alive()?.Active = false;
        Done = true;
    }

    /// <summary>Only what is offered is seen.</summary>
    public void Show(bool on)
    {
        Object.Active = on;
        shadow.Alive()?.Active = on;
    }

    void Rest()
    {
        wiggle?.Stop();
        moveEffect?.Cancel();
        Object.StopMotion();
        Object.LocalAngles = default;
        isDragging = false;
    }

    /// <summary>A darker copy behind it, which shows that it lies loose.</summary>
    public void AddShadow(Color material)
    {
        shadow.Alive()?.Destroy();
        shadow = Object.Clone(Object.Parent, part => part is Sprite);
        shadow.MoveUnder(Panel);
        shadow.Position += Table.ToWorld(new(0.05f, -0.05f, 0.01f)) - Table.Position;
        foreach (var picture in shadow.AllBelow<Sprite>()) (picture.Blend, picture.BlendColor, picture.Order) = (1, material, InPanel - 1);
    }

    void Raise(int order)
    {
        foreach (var picture in Object.AllBelow<Visual>(sleeping: true)) picture.Order = order;
    }

    SceneObject Table => FigureParent.Parent!;
}
