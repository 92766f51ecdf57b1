using Game.Characters.Commands.Reactions;
using Game.Characters.Faces;

namespace Game.Graph.Tasks;

/// <summary>Makes a gesture.</summary>
public sealed class CharacterTaskGesture : FriendTask
{
    public GestureTypeEnum gesture { get; init; }
    /// <summary>In seconds; 0 plays the whole clip.</summary>
    public float time { get; init; }
    public bool enableReplics { get; init; } = true;
    public bool needDropItem { get; init; } = true;
    public float speedMultiplier { get; init; } = 1;

    protected override void Do(CharacterBehaviorController who, Action? onComplete) =>
        _ = new CharacterCommandGesture(who, gesture, onComplete, time, needDropItem, enableReplics, speedMultiplier);
}

/// <summary>Does something once with the whole body.</summary>
public sealed class CharacterTaskActionOnce : FriendTask
{
    public ActionOnceTypeEnum action { get; init; }
    public float time { get; init; }
    public bool enableReplics { get; init; } = true;

    protected override void Do(CharacterBehaviorController who, Action? onComplete) => _ = new CharacterCommandActionOnce(who, action, onComplete, time, enableReplics);
}

/// <summary>Shows a feeling with his face.</summary>
public sealed class CharacterTaskEmotion : FriendTask
{
    public EmotionTypeEnum emotionType { get; init; }
    public float weight { get; init; } = 1;
    public float time { get; init; }
    public bool useEmotionImage { get; init; }

    protected override void Do(CharacterBehaviorController who, Action? onComplete) =>
        _ = new CharacterCommandEmotion(who, emotionType, onComplete, weight, time, useEmotionImage);
}

/// <summary>His belly grows or shrinks.</summary>
public sealed class CharacterChangeBlendShape : FriendTask
{
    /// <summary>The size of his belly, from 0 (normal) to 100.</summary>
    public float endValue { get; init; }
    /// <summary>In seconds.</summary>
    public float changeTime { get; init; }

    protected override void Do(CharacterBehaviorController who, Action? onComplete) => _ = new CharacterCommandChangeBlendShape(who, endValue, changeTime, onComplete);
}

/// <summary>Nods, laughs or winks.</summary>
public sealed class CharacterTaskAnimatedEmotion : FriendTask
{
    public AnimatedEmotionTypeEnum emotionType { get; init; }
    public float time { get; init; }
    public bool enableReplics { get; init; } = true;

    protected override void Do(CharacterBehaviorController who, Action? onComplete) =>
        _ = new CharacterCommandAnimatedEmotion(who, emotionType, onComplete, time, enableReplics);
}

/// <summary>Looks at a thing, or into the face of another friend.</summary>
public sealed class CharacterTaskLookAt : FriendTask
{
    public Param<SceneObject?> target { get; init; } = new();
    public bool enableHead { get; init; } = true;
    public bool enableEyes { get; init; } = true;
    public bool enableEyelids { get; init; } = true;

    protected override void Do(CharacterBehaviorController who, Action? onComplete)
    {
        var thing = target.Value.Alive();
        _ = new CharacterCommandLookAt(who, thing?.Get<CharacterPivot>()?.HeadLookAtPoint ?? thing, onComplete, enableHead, enableEyes, enableEyelids);
    }
}

/// <summary>Says one of the standard things that friends say in games.</summary>
public sealed class CharacterTaskComplexGameCommand : FriendTask
{
    /// <summary>Used instead of <see cref="CommandType"/> when it isn't 0.</summary>
    public Param<int> CommandTypeInt { get; init; } = 0;
    public ComplexCommandType CommandType { get; set; }

    protected override void Do(CharacterBehaviorController who, Action? onComplete)
    {
        if (CommandTypeInt.Value is not 0 and var type) CommandType = (ComplexCommandType)type;
        Log.Info($"CharacterTaskComplexGameCommand {CommandType}");
        if (GetClassByCommandType(CommandType) is not { } kind) onComplete?.Invoke();
        // Some constructors have a third parameter for the cancel callback.
        else Activator.CreateInstance(kind, [who, onComplete, .. kind.GetConstructors()[0].GetParameters().Length > 2 ? new object?[] { null } : []]);
    }

    public static Type? GetClassByCommandType(ComplexCommandType commandType) =>
        typeof(CharacterComplexCommandBase).Assembly.GetType($"{typeof(CharacterComplexCommandBase).Namespace}.CharacterComplexCommand{commandType}");
}

/// <summary>Fetches a thing.</summary>
public sealed class CharacterTaskTakeItem : FriendTask
{
    public Param<SceneObject?> target { get; init; } = new();
    public bool walk { get; init; } = true;
    public bool saveItemForRestoreState { get; init; } = true;
    /// <summary>True: the script goes on as soon as his hand moves.</summary>
    public bool finishTaskOnTakeStart { get; init; }

    protected override void Do(CharacterBehaviorController who, Action? onComplete) => _ = new CharacterCommandTakeItem(
        who, target.Value.Alive()?.Get<ActiveObjectBehaviorController>(), walk, finishTaskOnTakeStart ? null : onComplete, finishTaskOnTakeStart ? onComplete : null,
        saveItemForRestoreState);
}
