using Game.Effects;

namespace Game.Ui;

/// <summary>How far before the camera the effects of the interface play, for all who name no place of their own.</summary>
public sealed class GUIProxyEffectAnchor : Component
{
    public static SceneObject? Instance { get; private set; }

    public override void OnWake() => Instance = Object;
}

/// <summary>
/// Lets an effect that was made for the world play where a thing of the interface is seen. An interface that lies over the world would cover it, so
/// there it plays on the interface, as big as it would be out there.
/// </summary>
public sealed class GUIProxyEffect : Component
{
    const float MetreInPixels = 100;

    /// <summary>This object, if none is named.</summary>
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
