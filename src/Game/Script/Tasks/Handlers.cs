using Game.Audio.Localized;

namespace Game.Script.Tasks;

// How friends answer the child, and what they remember.

/// <summary>Chooses one of his groups of answers.</summary>
public sealed class CharacterTaskSetInputHandlersState(InputHandlersControllerStateEnum State = default)
    : CharacterTaskAtOnce(t => t.characterTransform.OrNull(t)?.Get<ActiveObjectInputHandlersController>()?.SetState(State));

/// <summary>The same for a friend who is named. It waits for nobody.</summary>
public sealed class CharacterTaskResetInputHandlersState(Thing Character, InputHandlersControllerStateEnum State = default)
    : TaskAtOnce(t => Character.OrNull(t)?.Get<ActiveObjectInputHandlersController>()?.SetState(State), waits: false);

/// <summary>Fills a group with other answers.</summary>
public sealed class CharacterTaskSetInputHandlersGroupParameters(InputHandlersControllerStateEnum Group = default, params InputHandlersTypeEnum[] handlers)
    : CharacterTaskAtOnce(t => t.characterTransform.OrNull(t)?.Get<ActiveObjectInputHandlersController>()?.SetHandlersGroup(
        Group, [.. handlers.Where(handler => handler != InputHandlersTypeEnum.None)]));

/// <summary>How much farther into the picture he can be dragged.</summary>
public sealed class CharacterTaskSetHandlersAddingDragRangeZ(Param<float> dragRangeZ)
    : CharacterTaskAtOnce(t => t.characterTransform.OrNull(t)?.Get<ActiveObjectInputHandlersController>()?.GetSharedObject().AddingDragRangeZ = dragRangeZ.Value(t));

/// <summary>A friend who isn't calmed when this one is carried off, because he has a part in it.</summary>
public sealed class CharacterTaskSetHandlersAssociatedCharacter(Thing target)
    : CharacterTaskAtOnce(t => t.characterTransform.OrNull(t)?.Get<ActiveObjectInputHandlersController>()?.GetSharedObject().AssociatedCharacter = target.Get<CharacterAnimationController>(t));

public enum LayerType { ScenarioLayer, NodeLayer }

/// <summary>Whether the child can interrupt him. A second task of the same graph takes it back.</summary>
public sealed class CharacterTaskEnableUserBreak(bool enable = false, LayerType bubbleType = LayerType.ScenarioLayer)
    : CharacterTaskAtOnce(t => InteractionsEnabler.EnableInteractionLayerForCharacter(
        t.Agent, t.Who, bubbleType == LayerType.NodeLayer ? LayerEnum.NodeLayer : LayerEnum.ScenarioLayer, !enable));

/// <summary>His home is where he stands now.</summary>
/// <param name="SaveAsMainPosition">True: after an interruption he comes back here, too.</param>
public sealed class CharacterTaskSaveStartPosition(bool SaveAsMainPosition = false) : CharacterTaskAtOnce(t =>
{
    var (saved, friend) = (t.Who.SavedState, t.Who.Object);
    saved.StartPosition = friend.Position;
    if (SaveAsMainPosition) (saved.Position, saved.ForwardLook) = (friend.Position, friend.Forward);
});

/// <summary>After an interruption he repeats nothing. He still walks back, and an interrupted walk ends there.</summary>
public sealed class CharacterTaskResetSavedActions(Thing characterTransform)
    : TaskAtOnce(t => characterTransform.OrNull(t)?.Get<CharacterBehaviorController>()?.SavedState.SavedActions.Clear());

/// <summary>After an interruption he stays where he is.</summary>
public sealed class CharacterTaskResetSavedPosition(Thing characterTransform) : TaskAtOnce(t =>
{
    if (characterTransform.OrNull(t)?.Get<CharacterBehaviorController>()?.SavedState is { } saved) (saved.Position, saved.FrustumPosition) = (null, null);
});

// Switches.

/// <summary>Whether his clips show effects.</summary>
public sealed class CharacterTaskEnableAnimatorEffects(bool enable = true) : CharacterTaskAtOnce(t => t.Pivot.EffectsEnabled = enable);

public sealed class CharacterTaskEnableShadow(bool enable = false) : CharacterTaskAtOnce(t =>
{
    foreach (var shadow in t.Who.Object.AllBelow<Shadow>()) shadow.Enabled = enable;
});

/// <summary>Whether his feelings show on his face.</summary>
public sealed class CharacterTaskEnableQueueProcessor(bool enable = false) : CharacterTaskAtOnce(t =>
{
    foreach (var face in t.Who.Object.AllBelow<Characters.Faces.Emoter>()) face.Enabled = enable;
});

/// <summary>Speaks quietly, behind others.</summary>
public sealed class CharacterTaskSetLowedOutput(bool lowed = false) : CharacterTaskAtOnce(t => t.Who.Object.GetBelow<AudioMixerLocalizator>()?.SetLow(lowed));
