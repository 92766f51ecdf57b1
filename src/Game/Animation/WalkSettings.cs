namespace Game.Animation;

public enum MoveType { None, Walk, FastWalk, Skip, Sneak, Run, FastRun, WalkHandsBack, MovePullRight, MovePullLeft, SlowWalk, WalkBack }

/// <summary>One way of walking of one friend.</summary>
/// <param name="AnimationIndex">The animator's number for it.</param>
/// <param name="Speed">Metres a second.</param>
/// <param name="AnimationSpeed">How fast the feet go, so that they don't slide.</param>
public sealed record WalkSettings(MoveType MoveType, int AnimationIndex, float Speed, float AnimationSpeed);
