namespace Game.Animation;

public interface IActiveObjectBehaviorController
{
    Signal<(ActiveObjectCommandEnum Type, IActiveObjectBehaviorController Who)> OnActionComplete { get; set; }
}

/// <summary>The side of an object that scripts know: it tells which commands have ended on it and runs its own behaviour graph. Things that friends carry are known by it.</summary>
public sealed class ActiveObjectBehaviorController : Component, IActiveObjectBehaviorController
{
    GraphOwner? behaviorTreeOwner;

    public Signal<(ActiveObjectCommandEnum Type, IActiveObjectBehaviorController Who)> OnActionComplete { get; set; } = new();
    public Signal<(ActiveObjectCommandEnum Type, IActiveObjectBehaviorController Who)> OnActionFail { get; set; } = new();

    public override void OnWake() => behaviorTreeOwner = Object.Get<GraphOwner>();

    public void ActionComplete(ActiveObjectCommandEnum type) => OnActionComplete.Send((type, this));
    public void ActionFail(ActiveObjectCommandEnum type) => OnActionFail.Send((type, this));

    /// <summary>Without a tree the present one begins.</summary>
    public void StartBehaviorTree(GraphPlan? bt)
    {
        if (behaviorTreeOwner.Alive() is not { } owner) return;
        if (bt is not null)
        {
            owner.End();
            owner.Plan = bt;
        }
        owner.Begin();
    }

    public void StopBehaviorTree()
    {
        if (behaviorTreeOwner.Alive() is not { } owner) return;
        owner.End();
        owner.Plan = null;
    }

    public void RestartBehaviourTree() => behaviorTreeOwner.Alive()?.Restart();
}
