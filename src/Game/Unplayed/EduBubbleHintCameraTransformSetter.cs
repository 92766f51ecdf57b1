namespace Game.Unplayed;

/// <summary>Gives a camera the place and the angle of the main one, once there is one.</summary>
public sealed class EduBubbleHintCameraTransformSetter : Component
{
    bool inited;

    public override void OnStep()
    {
        if (inited || Camera.Main is not { } eye) return;
        inited = true;
        (Object.Position, Object.Turn) = (eye.Object.Position, eye.Object.Turn);
        Object.Get<Camera>()?.FieldOfView = eye.FieldOfView;
    }
}
