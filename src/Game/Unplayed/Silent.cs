using Game.Script;

namespace Game.Unplayed;

// Scripts of a server may still name these. They do nothing and are over at once.

public sealed class CharacterTaskEnableReplicsSound() : TaskAtOnce(_ => Log.Error("Use CharacterTaskEnableSounds instead!"));
public sealed class CharacterTaskSpeakRandomReplic() : TaskAtOnce(_ => { });
public sealed class CharacterTaskTicklingEnd() : TaskAtOnce(_ => { });
public sealed class CharacterTaskGetPulledOnFrustumWall() : TaskAtOnce(_ => { });
public sealed class CharacterTaskEnableDefaultTap() : TaskAtOnce(_ => { });
public sealed class CharacterTaskEnableDefaultDrag() : TaskAtOnce(_ => { });
public sealed class CharacterTaskEnableDefaultSwipe() : TaskAtOnce(_ => { });
public sealed class CharacterTaskInput() : TaskAtOnce(_ => { });
public sealed class InputControlEnabledTask() : TaskAtOnce(_ => { });
public sealed class ActivateSwitchForUserTask() : TaskAtOnce(_ => { });
public sealed class AttractAttentionStarted() : TaskAtOnce(_ => { });
public sealed class AttractAttentionFinished() : TaskAtOnce(_ => { });
/// <summary>Films begin without a delay anyway.</summary>
public sealed class TimelinePrepareTask() : TaskAtOnce(_ => { });
