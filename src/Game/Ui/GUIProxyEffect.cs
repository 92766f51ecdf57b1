using Game.Effects;

namespace Game.Ui;

/// <summary>Says how far before the camera effects of the interface are played when they name no place of their own.</summary>
public sealed class GUIProxyEffectAnchor : Component
{
    public static SceneObject? Instance { get; private set; }

    public override void OnWake() => Instance = Object;
}

/// <summary>
/// Plays an effect that was made for the world at the place where a thing of the interface is seen. An interface that lies over the world would cover
/// the effect; then it is played on the interface, in the same size.
/// </summary>
public sealed class GUIProxyEffect : Component
{
    const float MetreInPixels = 100;

    /// <summary>Where the effect is played; null means this object.</summary>
    public SceneObject? effectPlace { get; set; }
    public SceneObject? anchorPoint { get; set; }

    public void PlayEffect(Template? effect)
    {
        if (ServiceLocator.Resolve<EffectsPlayerService>() is not { } player || effect is null) return;
        var place = effectPlace.Alive() ?? Object;
        if (Canvas.Of(place) is { Camera: null } canvas)
        {
            var shown = player.CreateEffect(effect, default, autoRemove: true)!;
            shown.MoveUnder(canvas.Object, keepWorld: false);
            shown.LocalScale *= MetreInPixels;
            shown.Position = place.Position;
        }
        else if (Camera.Main is { } eye)
        {
            var anchor = anchorPoint.Alive() ?? GUIProxyEffectAnchor.Instance.Alive() ?? place;
            var pixel = eye.ToScreen(place.Position);
            player.CreateEffect(effect, eye.ToWorld(pixel with { Z = Vector3.Distance(eye.Object.Position, anchor.Position) }), autoRemove: true);
        }
    }
}
