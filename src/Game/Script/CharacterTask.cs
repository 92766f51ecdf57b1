namespace Game.Script;

/// <summary>
/// A task for a friend: the one with this graph or, in the graph of a scene, the one in <see cref="characterTransform"/>. Most of them are a row of a table: what
/// it is told, and what he does.
/// <code>
/// public sealed class CharacterTaskWalk(Thing target, MoveType moveType = MoveType.Walk)
///     : CharacterTaskWithTimeout(t => new CharacterCommandMove(t.Who, target.At(t), moveType, t.Done));
/// </code>
/// When the friend or the thing isn't there, or disappears meanwhile, the script goes on without it.
/// </summary>
public abstract class CharacterTask(Action<CharacterTask>? act = null) : WaitableTask(act is null ? null : t => act((CharacterTask)t))
{
    public Param<SceneObject?> characterTransform { get; set; } = new();

    public CharacterBehaviorController Who => CharacterBehaviorController.Alive() ?? throw new NothingThereException("friend");
    /// <summary>What moves him.</summary>
    public CharacterAnimationController Body => Who.Object.Get<CharacterAnimationController>() ?? throw new NothingThereException("friend who can move");
    public CharacterPivot Pivot => Who.Object.Get<CharacterPivot>() ?? throw new NothingThereException("friend with a face");

    public override SceneObject? GetCharacterTransform() => characterTransform.Value;

    public override void OnExecute()
    {
        TaskHelper.SetCharacter(this, Agent);
        base.OnExecute();
    }

    public override void OnUpdate()
    {
        base.OnUpdate();
        // Whoever is switched off or destroyed does nothing more.
        if (Running && CharacterBehaviorController is { } friend && friend.Alive() is not { Object.ActiveInTree: true }) Done?.Invoke();
    }
}

/// <summary>A row that only changes a setting of a friend, and is over at once.</summary>
public abstract class CharacterTaskAtOnce(Action<CharacterTask> act) : CharacterTask(t =>
{
    act(t);
    t.Done?.Invoke();
});

/// <summary>A task in a friend's own graph, which is always about that friend.</summary>
public abstract class CharacterBehaviourTask : WaitableTask
{
    public SceneObject characterTransform => Agent;
    public override SceneObject? GetCharacterTransform() => Agent;

    public override void OnExecute()
    {
        TaskHelper.SetCharacter(this, Agent);
        base.OnExecute();
    }
}
