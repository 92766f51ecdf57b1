namespace Game.Effects;

/// <summary>Keeps a thing of the interface over something in the world.</summary>
public sealed class FollowEffect : Component
{
    public SceneObject? Target { get; set; }
    /// <summary>The camera that shows the target; null means the main one.</summary>
    public Camera? TargetCamera { get; set; }
    /// <summary>Added to the target's place, in the world.</summary>
    public Vector3 TargetOffset { get; set; }

    public override void OnWake() => OnStep();

    public override void OnStep()
    {
        if (Target.Alive() is { } target && (TargetCamera.Alive() ?? Camera.Main) is { } eye) Object.Position = eye.ToScreen(target.Position + TargetOffset) with { Z = 0 };
    }
}
