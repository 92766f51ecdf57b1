namespace Game.Characters;

/// <summary>The effects that every friend has.</summary>
public enum EffectName
{
    None, FallInsideFloor, PullOutsideOfFloor, JumpOnFloor, FallOnStage, ExplosionOverHead, FallOnStageStars, ExplosionOverHeadTeleport, ExplosionUnderHead
}
