using Engine.Walking;

namespace Places.Games.Drawing.DrawingGame;

/// <summary>Vavo stands on a stool to be painted. He is proud of it, but it itches, he wants to see the picture, and the stool has had enough of him.</summary>
public sealed class RestlessModel : Component
{
    const float Top = 0.2f;
    /// <summary>So many seconds longer he stands still after each joke, and so many at most.</summary>
    const float Longer = 5, Longest = 45;
    static readonly Role Vavo = Role.Of(CharacterNamesEnum.Vavo);
    static readonly GestureTypeEnum[] Poses =
    [
        GestureTypeEnum.HandsToSides, GestureTypeEnum.Saluting, GestureTypeEnum.FistsClenched, GestureTypeEnum.Curtsy, GestureTypeEnum.BirdHands, GestureTypeEnum.HandNearMouthL
    ];

    SceneObject body = null!;
    BoxShape seat = null!;
    float patience;
    double stillUntil;

    /// <summary>Runs the <see cref="Plan"/>.</summary>
    public GraphOwner Script { get; set; } = null!;
    /// <summary>The picture that he wants to see.</summary>
    public SceneObject Picture { get; set; } = null!;

    Vector3 OnTop => Object.Position + new Vector3(0, Top, 0);
    Vector3 Beside => Object.Position + new Vector3(0.12f, 0, -0.42f);

    public GraphPlan Plan => new(() => Steps(
        Jump(OnTop), Face(),
        new Again(Steps(Pose(), Act.Wait(1), Pose(), Act.Wait(1), new If(_ => Clock.Now >= stillUntil, Joke())))));

    public override void OnWake()
    {
        body = new("Body", Object);
        body.Show("Seat", Forms.Cylinder(0.3f, 0.07f, 0.025f, 40), new(0, Top - 0.035f, 0), "#E8734F", ink: 4);
        foreach (var (x, z) in new[] { (-0.17f, -0.14f), (0.17f, -0.14f), (0, 0.17f) })
            body.Show("Leg", Forms.Cone(0.035f, Top, 0.045f, 0.01f, 16), new(x, Top / 2 - 0.03f, z), "#B8754A", ink: 3);
        Object.Add<Shadow>(s => s.Size = new(0.7f, 0.5f));
        Object.Add<WalkObstacle>(o => o.Radius = 0.3f);
        seat = Object.Add<BoxShape>(b => (b.Center, b.Size) = (new(0, Top / 2, 0), new(0.5f, Top, 0.4f)));
    }

    public override void OnStart() => After(1, () => Script.Object.Active = true);

    /// <summary>The photo is taken, and he may look at last.</summary>
    public GraphNode[] Admire() =>
    [
        Act.Call(() => Script.End()), Jump(Beside), Vavo.Turn(Picture), Role.LetAllFinish(), Vavo.Say(Voices.DrawingGame_me, GestureTypeEnum.LookingSurprised), Face(), Vavo.Say(Voices.DrawingGame_beautiful, GestureTypeEnum.AirKiss)
    ];

    GraphNode Joke() => Steps(Role.LetAllFinish(), new OneOf(Steps(Scratch()), Steps(Peek()), Steps(Wonder()), Steps(Fall())), Act.Call(StandStill));

    /// <summary>Some children paint for half an hour, and he only has four jokes.</summary>
    void StandStill()
    {
        patience = MathF.Min(patience + Longer, Longest);
        stillUntil = Clock.Now + patience;
    }

    static InTurn Steps(params GraphNode[] steps) => new(steps) { GoesOn = true };
    static OneOf Pose() => new([.. Poses.Select(static pose => Vavo.Gesture(pose))]);
    static GraphTask Jump(Vector3 to) => Vavo.Does((who, done) => new CharacterCommandJump(who, to, done, JumpTypeEnum.Forward));
    static GraphTask Face() => Vavo.TurnToChild();

    static GraphNode[] Scratch() => [Vavo.Gesture(GestureTypeEnum.Scratching, waits: false), Vavo.Say(Voices.DrawingGame_scratch), Vavo.Gesture(GestureTypeEnum.Itch)];
    static GraphNode[] Wonder() => [Vavo.Say(Voices.DrawingGame_tired), Vavo.Gesture(GestureTypeEnum.Yawn)];

    /// <summary>He climbs down and looks around the edge of the easel.</summary>
    GraphNode[] Peek() =>
    [
        Jump(Beside), Vavo.Turn(Picture), Role.LetAllFinish(), Vavo.Say(Voices.DrawingGame_peek, GestureTypeEnum.Squint1), Vavo.Gesture(GestureTypeEnum.GigleOneHand), Jump(OnTop), Face()
    ];

    /// <summary>The stool runs away from under him, and comes back.</summary>
    GraphNode[] Fall() =>
    [
        Act.Call(() =>
        {
            seat.Enabled = false;
            Object.PlayOnce(Sounds.Squeak_1);
            body.MoveTo(new(-0.62f, 0, 0.1f), 0.22f, local: true).Ease(Ease.QuadOut);
        }),
        Vavo.Does((who, done) => new CharacterCommandFallSimple(who, done)), Role.LetAllFinish(), Vavo.Say(Voices.DrawingGame_fall, GestureTypeEnum.DustOff),
        Jump(Beside),
        Act.Call(() =>
        {
            body.MoveTo(Vector3.Zero, 0.6f, local: true).Ease(Ease.BackOut);
            seat.Enabled = true;
        }),
        Act.Wait(0.7f), Jump(OnTop), Face()
    ];
}
