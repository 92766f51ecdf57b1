using Game.Effects;

namespace Game.Characters;

/// <summary>Shows the child that the device wants to be shaken.</summary>
public sealed class ShakeHintService : ComponentService
{
    /// <summary>The animator of the hint. Its object is shown and hidden.</summary>
    public Animator? animator { get; set; }
    /// <summary>Placed before the camera once, unless <see cref="changePosition"/> is off.</summary>
    public SceneObject? target { get; set; }
    public Vector3 offset { get; set; }
    public bool changePosition { get; set; } = true;

    public override void OnStart()
    {
        if (changePosition && target.Alive() is { } hint && (CameraTransformService.MainCameraTransform.Alive() ?? Camera.Main?.Object) is { } camera)
            hint.Position = camera.Position + offset;
    }

    public void Shake() => StartAnimation();
    public void StopShake() => StopAnimation();

    public void StartAnimation()
    {
        animator.Alive()?.Object.Active = true;
        animator.Alive()?.Set("shake", true);
    }

    public void StopAnimation()
    {
        animator.Alive()?.Set("shake", false);
        animator.Alive()?.Object.Active = false;
    }
}
