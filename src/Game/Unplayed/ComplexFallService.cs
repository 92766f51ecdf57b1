using Game.Characters.Walls;

namespace Game.Unplayed;

/// <summary>For trying out falls to the sides: setting <see cref="newSide"/> turns gravity towards that edge of the screen, as seen from the first friend.</summary>
public sealed class ComplexFallService : ComponentService
{
    const float Corner = 0.1f;

    CharacterBehaviorController? character;

    public FrustumSide newSide { get; set; } = FrustumSide.Bottom;
    public float gravitationMultiplier { get; set; } = 9.81f;
    public FrustumSide CurrentFrustumSide { get; set; }
    public Signal GravitationChanged { get; set; } = new();

    public override void OnStart() => CurrentFrustumSide = FrustumHelper.GetFrustumSideFromVector(BodyWorld.Gravity);

    public override void OnFrame()
    {
        if (newSide == CurrentFrustumSide || ServiceLocator.Resolve<FrustumSidesService>() is not { } sides) return;
        if (character.Alive() is null) character = ServiceLocator.Resolve<ISceneController>()?.CharacterControllers.FirstOrDefault();
        if (character is null) return;
        BodyWorld.Gravity = Calc.Normal((sides.GetRandomPoint(newSide, Corner) - character.Object.Position) with { Z = 0 }) * gravitationMultiplier;
        CurrentFrustumSide = newSide;
        GravitationChanged.Send();
    }

    public override void OnDisabled() => BodyWorld.Gravity = new(0, -gravitationMultiplier, 0);
}
