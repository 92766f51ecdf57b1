using Game.Audio;
using Game.Characters.Friends;

namespace Places.Games.Arcade.RunnerGame;

/// <summary>Red lives a quarter of the way round, and passes the time before his door. He waves whenever somebody runs past, and wonders when it is the same one again.</summary>
public sealed class RedsHouse : Component
{
    /// <summary>Metres before the runner at which Red sees him.</summary>
    const float Sees = 8.5f;

    static readonly Mesh Wall = Forms.Cone(0.62f, 1, 0.5f, 0.08f, 24),
        Roof = Forms.Lathe([new(0.001f, 0), new(0.92f, 0.02f), new(1, 0.1f), new(0.98f, 0.24f), new(0.84f, 0.5f), new(0.56f, 0.74f), new(0.28f, 0.86f), new(0.001f, 0.89f)], 28, 70),
        Dot = Forms.Ball(0.14f, 14), Door = Forms.Capsule(0.22f, 0.75f, 16), Window = Forms.Ball(0.15f, 16);

    CharacterAnimationController red = null!;
    int visits;
    bool greeted;

    public static void Put(SceneObject place)
    {
        var house = new SceneObject("House", place) { LocalPosition = new(0.75f, 0, 0.5f), LocalAngles = new(0, 35, 0), LocalScale = new(1.15f) };
        house.Show("Wall", Wall, new(0, 0.45f, 0), "#FFEFD6", ink: 4, glow: 0.2f);
        house.Show("Roof", Roof, new(0, 0.85f, 0), "#F2485C", ink: 4, glow: 0.15f);
        foreach (var (turn, up) in new[] { (-150f, 0.35f), (165f, 0.62f), (-100f, 0.6f), (120f, 0.34f), (60f, 0.6f), (0f, 0.4f), (-50f, 0.36f) })
        {
            var (sin, cos) = MathF.SinCos(turn * Calc.ToRadians);
            var far = up < 0.5f ? 0.9f : 0.66f;
            house.Show("Dot", Dot, new(sin * far, 0.85f + up, cos * far), "#FFF6E4", ink: 2, glow: 0.2f).LocalScale = new(1, 0.7f, 1);
        }
        house.Show("Door", Door, new(0.1f, 0.32f, -0.56f), "#9A5B3C", ink: 3).LocalScale = new(1, 1, 0.3f);
        house.Show("Window", Window, new(-0.34f, 0.6f, -0.42f), "#FFE27A", ink: 3, glow: 1).LocalScale = new(1, 1, 0.5f);

        var red = Cast.Red.Create(place);
        (red.LocalPosition, red.LocalAngles) = (new(-0.55f, 0, -0.35f), new(0, 235, 0));
        red.Get<Shadow>()!.Enabled = false;
        red.Get<ActiveObjectInputHandlersController>()!.DefaultState = InputHandlersControllerStateEnum.None;
        place.Add<RedsHouse>();
    }

    public override void OnStart()
    {
        red = Object.GetBelow<CharacterAnimationController>()!;
        _ = new CharacterActionIdle(red, BaseIdleTypeEnum.IdleWithBreaks, null, null, setKinematicImmediately: true);
    }

    public override void OnFrame()
    {
        var near = Object.Position is { Y: > -6, Z: < Sees and > 0 };
        if (near && !greeted) Greet();
        greeted = near;
    }

    void Greet()
    {
        _ = new ActionGesture(red, GestureTypeEnum.WavingHands);
        if (CharactersService.SomebodySpeaks) return;
        var line = visits++ == 0 ? Voices.Runner_hello : Voices.Runner_again;
        if (ServiceLocator.Resolve<AudioService>()?.GetVoiceAudioClip(line) is { } clip) _ = new ActionSpeak(red, clip);
    }
}
