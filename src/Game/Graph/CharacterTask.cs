namespace Game.Graph;

/// <summary>A step for a friend: the one on whom the graph runs or, in a scene's graph, the one in <see cref="characterTransform"/>.</summary>
public abstract class CharacterTask : WaitableTask
{
    public Param<SceneObject?> characterTransform { get; init; } = new();

    public override void OnExecute()
    {
        SetCharacter(characterTransform.Value);
        base.OnExecute();
    }
}

/// <summary>A step in a friend's own graph: it is always about himself.</summary>
public abstract class CharacterBehaviourTask : WaitableTask
{
    public SceneObject characterTransform => Agent;

    public override void OnExecute()
    {
        SetCharacter();
        base.OnExecute();
    }
}
