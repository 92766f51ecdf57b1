using Game.Effects;

namespace Game.Input;

/// <summary>What lies under a pixel of the screen.</summary>
public sealed partial class MultiTouchService
{
    /// <summary>The distance of flat things from a camera without a <see cref="Camera2DColliderUtility"/>.</summary>
    const float FlatDepth = 6.2f;

    readonly Hit[] hits = new Hit[16];

    public InteractableObject? GetTouchTarget(float x, float y)
    {
        if (Camera.Main is not { } main) return null;
        if (CameraTransformService.SecondaryCameras is [var second, ..] && GetTouchTarget(x, y, second, search2D: false) is { } found) return found;
        // A game with a camera of its own plays behind its friends, and all that is flat belongs to it.
        return CameraTransformService.World is not { } world ? GetTouchTarget(x, y, main, search2D: true)
            : GetTouchTarget(x, y, main, search2D: false) ?? GetTouchTarget(x, y, world, search2D: true);
    }

    /// <summary>The nearest thing that the camera sees, if it is touchable now: whatever lies in front hides what is behind it.</summary>
    public InteractableObject? GetTouchTarget(float x, float y, Camera camera, bool search2D)
    {
        var layers = camera.Layers & ~Layers.Mask("IgnoreRaycast");
        var screen = new Vector3(x, y, 0);
        if (!Screen.Shows(screen)) return null;
        var count = Picking.RayAll(camera.RayAt(screen), hits, layers);
        for (var i = 0; i < count; i++)
            if (search2D || hits[i].Collider is not FlatShape) return Touchable(hits[i].Object);
        if (!search2D) return null;
        var depth = camera.Object.Get<Camera2DColliderUtility>()?.GetDepth() ?? FlatDepth;
        return Touchable(Picking.At(camera.ToWorld(screen with { Z = depth }).Flat(), layers)?.Object);
    }

    /// <summary>A thing whose component is switched off hears no new touch.</summary>
    static InteractableObject? Touchable(SceneObject? thing) => thing?.Get<InteractableObject>() is { Enabled: true } found ? found : null;
}
