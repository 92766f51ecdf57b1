using Game.Characters.Commands.Reactions;
using Game.Characters.Faces;

namespace Game.Graph.Tasks;

/// <summary>Makes a gesture.</summary>
public sealed class CharacterTaskGesture : FriendTask
{
    public GestureTypeEnum gesture { get; init; }
    /// <summary>Seconds; 0 lets it last as long as its clip.</summary>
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
    /// <summary>0 is his own belly, 100 all that it can be.</summary>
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
    /// <summary>Counts when it isn't 0.</summary>
    public Param<int> CommandTypeInt { get; init; } = 0;
    public ComplexCommandType CommandType { get; set; }

    protected override void Do(CharacterBehaviorController who, Action? onComplete)
    {
        if (CommandTypeInt.Value is not 0 and var type) CommandType = (ComplexCommandType)type;
        Log.Info($"CharacterTaskComplexGameCommand {CommandType}");
        if (GetClassByCommandType(CommandType) is not { } kind) onComplete?.Invoke();
        // Some of them also take what to do when they are called off.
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
    /// <summary>The script goes on as soon as his hand moves.</summary>
    public bool finishTaskOnTakeStart { get; init; }

    protected override void Do(CharacterBehaviorController who, Action? onComplete) => _ = new CharacterCommandTakeItem(
        who, target.Value.Alive()?.Get<ActiveObjectBehaviorController>(), walk, finishTaskOnTakeStart ? null : onComplete, finishTaskOnTakeStart ? onComplete : null,
        saveItemForRestoreState);
}
