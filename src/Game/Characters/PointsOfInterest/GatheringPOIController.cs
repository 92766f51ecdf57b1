namespace Game.Characters.PointsOfInterest;

/// <summary>
/// A point for several friends. The one who chooses it invites the others, all walk to their places, and when the last one is there, it begins. On the blackboard
/// they are "Actor1", "Actor2" and so on.
/// </summary>
public abstract class GatheringPOIController : POIController
{
    /// <summary>The visit is given up when not all have come after so many seconds.</summary>
    const float Patience = 20;

    readonly List<CharacterPOIAgent> invited = [];
    int joined, readyCharacters;
    Delayed? waiting;

    /// <summary>Where they stand when it begins. A friend without a mark stays where he is.</summary>
    public List<SceneObject?> StartPoints { get; set; } = [];

    /// <summary>How many friends take part, including the one who has chosen the point.</summary>
    protected abstract int ActorsWanted { get; }
    protected abstract bool MayPlay(CharacterPOIAgent agent);
    /// <summary>The number of his role, from 0.</summary>
    protected abstract int PlaceOf(CharacterBehaviorController character, int joined);

    /// <summary>True also for an invited friend who hasn't come yet, because the visit can't begin without him.</summary>
    public override bool IsActiveForCharacter(CharacterBehaviorController character) => base.IsActiveForCharacter(character) || invited.Exists(a => a.Alive()?.Object == character.Object);

    public override void Interact(CharacterBehaviorController character, Action? onComplete, bool mainCharacter = true)
    {
        Log.Info($"{character.Object} interact group poi: {Object}");
        if (mainCharacter ? !Invite(character) : interactingCharacter is null)
        {
            // Too few friends are free, or the visit has ended before he came. His own invitation to another point must stay.
            if (!mainCharacter) character.Object.Get<CharacterPOIAgent>()?.SetPassivePOI(null);
            onComplete?.Invoke();
            return;
        }
        var place = PlaceOf(character, joined++);
        Join(character, $"{Actor}{place + 1}", onComplete);
        Statistics.SendEvent(StatEvent.CharacterPlayMove, "House_characters", POI_name);
        var gathering = waiting;
        if (StartPoints.ElementAtOrDefault(place).Alive() is { } mark)
            _ = new CharacterCommandMove(character, mark.Position, MoveType.Walk, () =>
            {
                // Nobody begins with his back to the child.
                if (ToChild(character) is { } way) _ = new CharacterCommandRotateTo(character, character.Object.Position + way, Arrived, needSave: false);
                else Arrived();
            });
        else ActorReady();

        void Arrived()
        {
            if (gathering == waiting) ActorReady();
        }
    }

    bool Invite(CharacterBehaviorController character)
    {
        var mine = character.Object.Get<CharacterPivot>()!.GetPOIName();
        var others = (ServiceLocator.Resolve<POIService>()?.GetAgents(EnabledCharacters, mine) ?? []).FindAll(MayPlay).ToArray();
        if (others.Length < ActorsWanted - 1) return false;
        BeginVisit(character);
        World.Looks.Shuffle(others);
        invited.AddRange(others[..(ActorsWanted - 1)]);
        foreach (var other in invited) other.SetPassivePOI(this);
        waiting = After(Patience, StopAndCancel);
        (joined, readyCharacters) = (0, 0);
        return true;
    }

    void ActorReady()
    {
        if (++readyCharacters < ActorsWanted) return;
        waiting?.Cancel();
        StartGraph();
        Log.Info($"start group poi: {Object}");
    }

    protected override void OnVisitEnded()
    {
        waiting?.Cancel();
        waiting = null;
        // Also those who haven't come yet.
        foreach (var agent in invited) agent.Alive()?.Uninvite(this);
        invited.Clear();
    }
}

/// <summary>A point for any friends, as many as it needs.</summary>
public sealed class GroupPOIController : GatheringPOIController
{
    public int ActorsCount { get; set; } = 2;

    protected override (string Stopping, string Stopped, string Cancelled) Notes => ("group poi stopping: ", "group poi stopped: ", "group poi cancel: ");

    protected override int ActorsWanted => ActorsCount;
    protected override bool MayPlay(CharacterPOIAgent agent) => true;
    protected override int PlaceOf(CharacterBehaviorController character, int joined) => joined;
}

/// <summary>A point for certain friends, each with his own role. After it, no such point is chosen for a while, and the same one only after another.</summary>
public sealed class ExactGroupPOIController : GatheringPOIController
{
    /// <summary>The first one is "Actor1".</summary>
    public List<POICharacterNamesEnum> Actors { get; set; } = [];

    protected override (string Stopping, string Stopped, string Cancelled) Notes => ("stopping exact poi! ", "exact poi stopped: ", "exact poi cancel! ");

    protected override int ActorsWanted => Actors.Count;
    protected override bool MayPlay(CharacterPOIAgent agent) => Actors.Contains(agent.CharacterPOIName);
    protected override int PlaceOf(CharacterBehaviorController character, int joined) => Actors.IndexOf(character.Object.Get<CharacterPivot>()!.GetPOIName());

    public override void Interact(CharacterBehaviorController character, Action? onComplete, bool mainCharacter = true)
    {
        base.Interact(character, onComplete, mainCharacter);
        if (interactingCharacter == character) ServiceLocator.Resolve<POIService>()?.StartCurrentExactGroupPOI(this);
    }

    protected override void OnVisitEnded()
    {
        base.OnVisitEnded();
        ServiceLocator.Resolve<POIService>()?.StopCurrentExactGroupPOI(this);
    }
}
