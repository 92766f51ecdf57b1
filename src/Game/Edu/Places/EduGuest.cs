using Game.Play;

namespace Game.Edu.Places;

/// <summary>A friend who watches: his eyes follow the child's finger, and he is glad when something is right. He says nothing.</summary>
public sealed class EduGuest : Component
{
    EduInjectionService? shared;
    SceneObject finger = null!;
    CharacterAnimationController body = null!;
    int seen;

    public override void OnStart()
    {
        body = Object.Get<CharacterAnimationController>()!;
        finger = new("Finger");
        _ = new ActionLookAt(body, finger);
        shared = ServiceLocator.Resolve<EduInjectionService>();
        shared?.GameControllerReady += Follow;
    }

    public override void OnDestroyed() => shared?.GameControllerReady -= Follow;

    void Follow(EduBaseGameController controller) => controller.OnUpdateRoundProgress += answers =>
    {
        if (answers > seen && Object.Get<CharacterBehaviorController>()?.State == CharacterStateEnum.Available) _ = new ActionGesture(body, World.Looks.Of(StandardRows.Joys));
        seen = answers;
    };

    public override void OnFrame()
    {
        if (Camera.Main is { } eye) finger.Position = eye.ToWorld(Hands.Pointer with { Z = 2 });
    }
}
