using Game.Effects;

namespace Game.Play.Kit;

/// <summary>
/// A card with a picture on one side. Set <see cref="IsOpen"/>, and it turns round. <see cref="FlipCard"/> makes one that can be touched.
/// Its effects are shown in the world, or on the interface when another camera would cut them off.
/// </summary>
public class MemoGameCard : Component
{
    EffectsPlayerService? effectsPlayerService;

    /// <summary>The picture.</summary>
    public Sprite Sprite { get; set; } = null!;
    /// <summary>Turns, jumps and shakes the card.</summary>
    public Animator? Animator { get; set; }
    /// <summary>Lets the card shine when it was right.</summary>
    public Animator? HighlightAnimator { get; set; }
    /// <summary>The card itself. Its second material is the plate behind the picture.</summary>
    public Model renderer { get; set; } = null!;

    public SceneObject? EffectPlace { get; set; }
    /// <summary>The same place on the interface. Whoever deals the cards moves it there.</summary>
    public Box? EffectPlace2D { get; set; }
    public bool use2DEffects { get; set; }
    public Template? OpenEffect { get; set; }
    public Template? ApearEffect { get; set; }
    public Template? DisapearEffect { get; set; }
    public Template? OpenEffect2D { get; set; }
    public Template? ApearEffect2D { get; set; }
    public Template? DisapearEffect2D { get; set; }

    /// <summary>Cards with the same number belong together.</summary>
    public int index { get; set; }
    /// <summary>True when its partner was found: it stays open.</summary>
    public bool isComplete { get; set; }

    public bool IsOpen
    {
        get;
        set
        {
            field = value;
            Animator?.Set("IsOpen", value);
            if (value) Play(OpenEffect, OpenEffect2D);
        }
    }

    public override void OnWake()
    {
        effectsPlayerService = ServiceLocator.Resolve<EffectsPlayerService>();
        if (!use2DEffects) EffectPlace2D?.Object.Active = false;
    }

    // It lies on the interface and wouldn't go with the card.
    public override void OnDestroyed() => EffectPlace2D.Alive()?.Object.Destroy();

    public void Create()
    {
        Object.Active = true;
        Play(ApearEffect, ApearEffect2D);
    }

    /// <summary>The card disappears after so many seconds.</summary>
    public void Destroy(float time) => After(time, () =>
    {
        Play(DisapearEffect, DisapearEffect2D);
        Object.Destroy();
    });

    public void Jump() => Animator?.Fire("Jump");
    public void Shake() => Animator?.Fire("Shake");

    public void RightReaction()
    {
        Animator?.Fire("RightReaction");
        HighlightAnimator?.Fire("Animate");
    }

    public void SetColor(Color color) => renderer.Own(1).Color = color;

    /// <param name="scale">For pictures that belong together, such as letters. Without it the picture is as large as the card allows.</param>
    public void Show(Picture? picture, float? scale = null)
    {
        Sprite.Picture = picture;
        if (picture is not null) Sprite.DrawnSize = picture.Size * (scale ?? FlipCard.ScaleOf(picture));
    }

    void Play(Template? effect, Template? effect2D)
    {
        var at = EffectPlace ?? Object;
        if (!use2DEffects) effectsPlayerService?.CreateEffect(effect, at.Position, autoRemove: true)?.LocalScale = at.WorldScale;
        else if (EffectPlace2D.Alive() is { } place) effectsPlayerService?.CreateEffect(effect2D, place.Object.Position, place.Object.Parent, autoRemove: true);
    }
}
