namespace Game.Animation;

public enum JumpTypeEnum
{
    None, Salto, Forward, Backward, Left, Right, InPlace, SaltoFast, ForwardWithHardFall, Fly, ForwardWithSitDown, SittingDown, FlyImmediate
}

/// <summary>One way of jumping of one friend.</summary>
/// <param name="AnimationIndex">The animator's number for it.</param>
/// <param name="EndAnimationStartOffset">Seconds before the landing at which the landing's motion begins.</param>
public sealed record JumpSettings(
    JumpTypeEnum JumpType, int AnimationIndex, float Speed, float MaxHeight, float MinTime, float EndAnimationStartOffset, EffectName LandEffect);
