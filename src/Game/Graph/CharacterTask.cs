namespace Game.Graph;

/// <summary>A task for a friend: the one with this graph or, in the graph of a scene, the one in <see cref="characterTransform"/>.</summary>
public abstract class CharacterTask : WaitableTask
{
    public Param<SceneObject?> characterTransform { get; init; } = new();

    public override SceneObject? GetCharacterTransform() => characterTransform.Value;

    public override void OnExecute()
    {
        TaskHelper.SetCharacter(this, Agent);
        base.OnExecute();
    }
}

/// <summary>A task in a friend's own graph, which is always about that friend.</summary>
public abstract class CharacterBehaviourTask : WaitableTask
{
    public SceneObject characterTransform => Agent;

    public override void OnExecute()
    {
        TaskHelper.SetCharacter(this, Agent);
        base.OnExecute();
    }
}
