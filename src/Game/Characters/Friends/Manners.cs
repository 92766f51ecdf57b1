using Game.Characters.Clips;
using static Game.Characters.Clips.Talks;

namespace Game.Characters.Friends;

/// <summary>What makes a friend himself beside his looks. A <see cref="Temper"/> of 1 moves as the clips are written; a higher one is quicker.</summary>
public sealed record Manners
{
    /// <summary>His idle breaks; each replaces one of the common ones.</summary>
    public Clip[] Breaks { get; init; } = [];
    public float Temper { get; init; } = 1;
    /// <summary>What his hands do while he tells a story.</summary>
    public Clip[] Talks { get; init; } = [TalkInterrupt1, TalkInterrupt2, TalkInterrupt3, TalkInterrupt4, TalkInterrupt5];
    /// <summary>His plain walk.</summary>
    public Clip Stroll { get; init; } = Ways.Walk;
    /// <summary>Added to every pose.</summary>
    public Pose Posture { get; init; } = Pose.Rest;
    /// <summary>Added when he sleeps on his side, so that his head lies on the ground.</summary>
    public Pose Asleep { get; init; } = Pose.Rest;
    public bool LeftHanded { get; init; }
    /// <summary>He takes things with his right hand but waves with the left, where his tail doesn't hide it.</summary>
    public bool WavesLeft { get; init; }
    public bool LiesWhenPeeking { get; init; }
    /// <summary>Where a hat sits, from the head's joint, and how wide it must be.</summary>
    public Vector3 Hat { get; init; } = new(0, 0.34f, 0);
    public float HatSize { get; init; } = 1;

    /// <summary>
    /// The clips that he plays instead of the common ones: his idle breaks, his posture, and all gestures and feelings at his own speed.
    /// </summary>
    public ClipSet Clips => field ??= new(
    [
        .. Breaks.Select((clip, i) => clip.Last($"IdleBreak{i + 1}", clip.Length / Temper)),
        .. Talks.Select((clip, i) => clip.Last($"SpeakBreak{i + 1}", clip.Length / Temper)),
        Stroll.Last("MoveWalk", Stroll.Length), Stroll.Last("Walk", Stroll.Length),
        Idles.Breathe.Last("Breathe", Idles.Breathe.Length / Temper).Key(0, Posture),
        .. Own().Select(name => FriendPlan.ClipOf(name)!).Select(clip => (LeftHanded || WavesLeft) && OneHanded.Contains(clip.Name) ? clip.Mirror(clip.Name) : clip)
            .Select(clip => clip.Last(clip.Name, clip.Length / Temper)),
        Rests.Sleep.With("Sleep", Asleep),
        .. LiesWhenPeeking ? Lying() : []
    ]);

    /// <summary>Gestures that a left-handed friend makes with his left hand. Gestures that are called right or left aren't mirrored.</summary>
    static readonly HashSet<string> OneHanded =
    [
        "Hello", "Wave", "WavingHand", "Saluting", "CallForAction", "HighFive", "KnockScreen", "AirKiss", "TossingItem", "TalkInterrupt1", "TalkInterrupt3",
        "TalkInterrupt5", "Admonition",
        "Scratching", "Itch", "StrokingBelly", "TouchBelly", "IndexToBelly", "PointToSelf", "CareOneHand", "GigleOneHand", "Facepalm", "Squint1", "EatApple",
        "PointFingerVertical"
    ];

    static IEnumerable<string> Own() =>
    [
        .. Enum.GetNames<GestureTypeEnum>()[1..], .. Enum.GetNames<AnimatedEmotionTypeEnum>()[1..],
        "Wave", "TapReactionAgain", "TapReactionSpin", "Idle", "IdleOther", "IdleSpeak", "HardLanding", "FallGetUp", "SitDown", "StandUp", "TicklingCycle1",
        "TicklingCycle2", "Dancing"
    ];

    /// <summary>At the side edges he lies on his side, so he plays the clips for the lower edge there.</summary>
    static IEnumerable<Clip> Lying() =>
        from side in new[] { "Left", "Right", "LeftShort", "RightShort" }
        from part in new[] { "In", "", "Play", "More", "Far", "Out" }
        let clip = FriendPlan.ClipOf($"Peek{part}Bottom")!
        select clip.Last($"Peek{part}{side}", clip.Length);

    /// <summary>His speed for each way of walking, in metres a second. The speed of the clips follows from it, so that his feet don't slide.</summary>
    public List<WalkSettings> Walks(float stature) =>
    [
        Way(MoveType.Walk, 0.8f, stature), Way(MoveType.FastWalk, 1.1f, stature), Way(MoveType.Skip, 1.1f, stature), Way(MoveType.Sneak, 0.45f, stature),
        Way(MoveType.Run, 1.9f, stature), Way(MoveType.FastRun, 2.6f, stature), Way(MoveType.WalkHandsBack, 0.7f, stature),
        Way(MoveType.MovePullRight, 0.5f, stature),
        Way(MoveType.MovePullLeft, 0.5f, stature), Way(MoveType.SlowWalk, 0.5f, stature), Way(MoveType.WalkBack, 0.5f, stature)
    ];

    WalkSettings Way(MoveType type, float speed, float stature) => new(type, (int)type, speed * Temper,
        speed * Temper / ((type == MoveType.Walk ? Stroll : FriendPlan.ClipOf(type)).Pace * stature));

    /// <summary>The speeds are low, so that a jump over a metre looks heavy enough.</summary>
    public List<JumpSettings> Jumps() =>
    [
        Jump(JumpTypeEnum.Salto, 1.4f, 0.5f, 0), Jump(JumpTypeEnum.Forward, 1.4f, 0.35f, 0), Jump(JumpTypeEnum.Backward, 1.2f, 0.3f, 0),
        Jump(JumpTypeEnum.Left, 1.2f, 0.3f, 0), Jump(JumpTypeEnum.Right, 1.2f, 0.3f, 0), Jump(JumpTypeEnum.InPlace, 2, 0.35f, 0.55f),
        Jump(JumpTypeEnum.SaltoFast, 2, 0.5f, 0), Jump(JumpTypeEnum.ForwardWithHardFall, 1.2f, 0.5f, 0), Jump(JumpTypeEnum.Fly, 1.2f, 0.7f, 0.8f),
        Jump(JumpTypeEnum.ForwardWithSitDown, 1.2f, 0.35f, 0), Jump(JumpTypeEnum.SittingDown, 1, 0.2f, 0), Jump(JumpTypeEnum.FlyImmediate, 1.6f, 0.7f, 0)
    ];

    static JumpSettings Jump(JumpTypeEnum type, float speed, float height, float leastTime) => new(type, (int)type, speed, height, leastTime, 0.12f,
        EffectName.JumpOnFloor);
}
