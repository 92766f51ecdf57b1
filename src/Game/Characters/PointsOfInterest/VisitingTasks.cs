using Game.Script;

namespace Game.Characters.PointsOfInterest;

/// <summary>Base of tasks in which a friend visits a point. The task ends with the visit; when the task is stopped, the visit ends early.</summary>
public abstract class VisitingTask : CharacterBehaviourTask
{
    POIController? visited;

    protected POICharacterNamesEnum Who => CharacterBehaviorController?.Object.Get<CharacterPivot>()?.GetPOIName() ?? default;

    protected void Visit(POIController poi, Action? onComplete, bool mainCharacter)
    {
        visited = poi;
        poi.Interact(CharacterBehaviorController!, () =>
        {
            if (visited == poi) visited = null;
            onComplete?.Invoke();
        }, mainCharacter);
    }

    public override void OnStop(bool interrupted)
    {
        base.OnStop(interrupted);
        var left = visited;
        visited = null;
        left.Alive()?.StopAndCancel();
    }
}

/// <summary>Visits any point that is free, and waits as long as there is none.</summary>
public sealed class RandomPOITask : VisitingTask
{
    /// <summary>Seconds until he looks for a free point again.</summary>
    const float LookAgain = 1;

    POIController? lastPoi;
    bool searching;
    float wait;

    protected override void OnExecuteCommand(Action? onComplete)
    {
        searching = true;
        Look();
    }

    public override void OnUpdate()
    {
        base.OnUpdate();
        if (searching && (wait -= Clock.Delta) <= 0) Look();
    }

    void Look()
    {
        wait = LookAgain;
        // Not while the child plays with him.
        if (CharacterBehaviorController is not { State: CharacterStateEnum.Available } || ServiceLocator.Resolve<POIService>()?.GetRandomPOI(Who, lastPoi) is not { } poi) return;
        (lastPoi, searching) = (poi, false);
        Visit(poi, onComplete, mainCharacter: true);
    }
}

/// <summary>Chooses a free point, another one than last time if possible.</summary>
public sealed class CharacterBehaviourTaskFindRandomPOI : CharacterBehaviourTask
{
    POIController? lastPoi;

    /// <summary>Receives the chosen point, or null.</summary>
    public Param<SceneObject?> Target { get; init; } = new();

    protected override void OnExecuteCommand(Action? onComplete)
    {
        var who = CharacterBehaviorController?.Object.Get<CharacterPivot>()?.GetPOIName() ?? default;
        lastPoi = ServiceLocator.Resolve<POIService>()?.GetRandomPOI(who, lastPoi);
        Target.Value = lastPoi?.Object;
        onComplete?.Invoke();
    }
}

/// <summary>Visits the chosen point.</summary>
public sealed class CharacterBehaviourTaskPlayPOI : VisitingTask
{
    public Param<SceneObject?> Target { get; init; } = new();
    /// <summary>False for a friend who was invited.</summary>
    public bool MainCharacter { get; init; } = true;

    protected override void OnExecuteCommand(Action? onComplete)
    {
        if (Target.Value.Alive()?.Get<POIController>() is not { } poi || CharacterBehaviorController is null)
        {
            onComplete?.Invoke();
            return;
        }
        Log.Info($"play poi task: {Agent} -> {poi.Object}");
        Visit(poi, () =>
        {
            Log.Info($"play poi task complete: {Agent} -> {poi.Object}");
            onComplete?.Invoke();
        }, MainCharacter);
    }
}
