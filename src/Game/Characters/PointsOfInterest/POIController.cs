using Game.Script;

namespace Game.Characters.PointsOfInterest;

/// <summary>
/// Something in a scene that friends like to do in their free time: sniff at a flower, sit on a cushion. They choose by themselves, see <see cref="FreeTime"/>.
/// What happens there stands in a graph on the same object, which <see cref="VisitPlan"/> makes; its friend is "Actor" on the blackboard.
/// <code>
/// var bush = Put("BerryBush");
/// bush.Add&lt;GraphOwner&gt;(g => g.Plan = VisitPlan.Of(() => [actor.Does((who, done) => new CharacterCommandMove(who, beside, MoveType.Walk, done)), actor.Gesture(GestureTypeEnum.Sniff)]));
/// bush.Add&lt;POIController&gt;(p => (p.POI_name, p.EnabledCharacters) = ("Berries", POICharacterNamesEnum.Zimble | POICharacterNamesEnum.Vavo));
/// </code>
/// </summary>
public class POIController : Component, IGraphCallback
{
    public const string Play = "Interact", Cease = "Cancel", Actor = "Actor";
    /// <summary>Seconds between the end of the graph and the end of the visit, in which the visitors can come to rest.</summary>
    const float Farewell = 0.1f;

    readonly record struct Visitor(CharacterBehaviorController Who, string Key, Action? OnComplete);

    readonly List<Visitor> visitors = [];
    POIService? poiService;
    SceneLightService? sceneLightService;
    Blackboard? blackboard;
    GraphOwner? fsmOwner;
    int visit;
    bool started, canceled;

    /// <summary>The name in the statistics.</summary>
    public string POI_name { get; set; } = "";
    public POICharacterNamesEnum EnabledCharacters { get; set; }
    /// <summary>A point of weight 2 is chosen twice as often as one of weight 1.</summary>
    public float Weight { get; set; } = 1;
    public bool CanStartInDarkness { get; set; }
    public bool CancelInDarkness { get; set; } = true;
    /// <summary>The visit is over when the child touches a visitor.</summary>
    public bool CancelOnInterrupt { get; set; } = true;
    /// <summary>Whether this friend can come now, for a reason that only the scene knows.</summary>
    public Func<POICharacterNamesEnum, bool> HasRoomFor { get; set; } = static _ => true;

    /// <summary>How the log begins when a visit ends, when it has ended, and when it is cancelled.</summary>
    protected virtual (string Stopping, string Stopped, string Cancelled) Notes => ("single poi stopping: ", "single poi stopped: ", "single poi cancel: ");

    /// <summary>The friend who has chosen the point.</summary>
    protected CharacterBehaviorController? interactingCharacter { get; private set; }
    public bool IsVisited => interactingCharacter is not null;
    /// <summary>True when no visit can begin now.</summary>
    public bool IsBusy => IsVisited || !CanStartInDarkness && sceneLightService.Alive() is { IsLightOn: false };

    public override void OnStart()
    {
        (blackboard, fsmOwner, sceneLightService) = (Object.Get<Blackboard>() ?? Object.Add<Blackboard>(), Object.Get<GraphOwner>(), ServiceLocator.Resolve<SceneLightService>());
        blackboard.Set(CommandGraph.CallbackObject, Object);
        if (fsmOwner is not null && interactingCharacter is null) fsmOwner.Enabled = false;
        if (sceneLightService is not null) sceneLightService.Switched += OnLightSwitched;
        OnEnabled();
    }

    public override void OnEnabled() => (poiService = ServiceLocator.Resolve<POIService>())?.RegisterPoi(this);

    /// <summary>Ends the visit, so that its visitors can do something else.</summary>
    public override void OnDisabled()
    {
        poiService.Alive()?.UnregisterPoi(this);
        EndVisit();
    }

    public override void OnDestroyed()
    {
        if (sceneLightService.Alive() is { } light) light.Switched -= OnLightSwitched;
    }

    public bool AvailiableForCharacter(POICharacterNamesEnum characterName) => (EnabledCharacters & characterName) == characterName;
    public virtual bool IsActiveForCharacter(CharacterBehaviorController character) => visitors.Exists(v => v.Who == character);

    /// <param name="onComplete">Called once when the visit is over, however it has ended, but not for a friend who was destroyed.</param>
    /// <param name="mainCharacter">False for a friend who was invited by the one who has chosen the point.</param>
    public virtual void Interact(CharacterBehaviorController character, Action? onComplete, bool mainCharacter = true)
    {
        Log.Info($"{character.Object} interact single poi!");
        BeginVisit(character);
        Join(character, Actor, onComplete);
        StartGraph();
        Statistics.SendEvent(StatEvent.CharacterPlayMove, "House", POI_name);
    }

    protected void BeginVisit(CharacterBehaviorController character)
    {
        EndVisit();
        (interactingCharacter, canceled) = (character, false);
    }

    protected void Join(CharacterBehaviorController character, string key, Action? onComplete)
    {
        visitors.Add(new(character, key, onComplete));
        character.OnStateChanged += OnStateChanged;
        character.Object.Get<CharacterPOIAgent>()?.Visited = this;
        SetValue(key, character.Object);
    }

    protected void StartGraph()
    {
        started = true;
        SendCommand(Play);
        fsmOwner.Alive()?.Enabled = true;
    }

    public void SendCommand(string command)
    {
        SetValue(CommandGraph.ExternalCommand, command);
        if (fsmOwner.Alive() is { Enabled: true } owner) owner.Restart();
    }

    public void SetValue(string? paramName = null, object? param = null)
    {
        if (paramName is not null) (blackboard ??= Object.Get<Blackboard>() ?? Object.Add<Blackboard>()).Set(paramName, param);
    }

    /// <summary>Called when the graph has come to its end.</summary>
    public virtual void OnCommandFinish(string callBackName, string? param = null) => StartRoutine(WaitAndStop(visit));

    IEnumerator<Wait> WaitAndStop(int ending)
    {
        Log.Info($"{Notes.Stopping}{Object}");
        yield return Wait.Seconds(Farewell);
        // The next visit may have begun meanwhile.
        if (ending != visit) yield break;
        EndVisit();
        Log.Info($"{Notes.Stopped}{Object}");
    }

    /// <summary>Lets the visitors come to rest and ends the visit.</summary>
    public void StopAndCancel()
    {
        if (canceled || interactingCharacter is null) return;
        canceled = true;
        foreach (var (who, _, _) in visitors) Forget(who);
        if (started) SendCommand(Cease);
        else CalmVisitors();
        var ending = visit;
        After(Farewell, () => { if (ending == visit) Cancel(); });
    }

    /// <summary>If the child plays with him, he must not return to this visit afterwards. He only turns to her.</summary>
    static void Forget(CharacterBehaviorController who)
    {
        if (who.Alive() is null) return;
        who.SavedState.SavedActions.Clear();
        (who.SavedState.Position, who.SavedState.ForwardLook) = (null, ToChild(who));
    }

    /// <summary>The direction from a visitor to the child.</summary>
    protected static Vector3? ToChild(CharacterBehaviorController who) => Camera.Main is { } eye ? (eye.Object.Position - who.Object.Position) with { Y = 0 } : null;

    /// <summary>The visitors stop what they do and stand about. A friend who is busy elsewhere by now isn't touched.</summary>
    /// <param name="how">For a point from which one has to come down first.</param>
    public void CalmVisitors(Action<CharacterAnimationController>? how = null)
    {
        foreach (var (who, _, _) in visitors)
        {
            if (who.Alive() is not { State: CharacterStateEnum.Available } || who.Object.Get<CharacterPOIAgent>() is { } agent && agent.Visited != this) continue;
            var body = who.Object.Get<CharacterAnimationController>()!;
            _ = new ActionHandsIdle(body);
            if (how is not null) how(body);
            else if (body.HasActiveAction<ActionSitDown>()) _ = new ActionStandUp(body);
            else _ = new CharacterActionIdle(body, BaseIdleTypeEnum.None, null, null, setKinematicImmediately: true);
        }
    }

    /// <summary>Ends the visit at once; the visitors stay as they are.</summary>
    public virtual void Cancel()
    {
        Log.Info($"{Notes.Cancelled}{Object}");
        EndVisit();
    }

    void EndVisit()
    {
        visit++;
        if (interactingCharacter is null) return;
        interactingCharacter = null;
        started = false;
        fsmOwner.Alive()?.Enabled = false;
        var gone = visitors.ToArray();
        visitors.Clear();
        foreach (var (who, key, _) in gone)
        {
            SetValue(key);
            if (who.Alive() is null) continue;
            who.OnStateChanged -= OnStateChanged;
            if (who.Object.Get<CharacterPOIAgent>() is { } agent && agent.Visited == this) agent.Visited = null;
        }
        OnVisitEnded();
        foreach (var (who, _, onComplete) in gone) if (who.Alive() is not null) onComplete?.Invoke();
    }

    protected virtual void OnVisitEnded() { }

    void OnLightSwitched()
    {
        if (CancelInDarkness && !sceneLightService!.IsLightOn) StopAndCancel();
    }

    void OnStateChanged((CharacterStateEnum NewState, ICharacterBehaviorController Controller) change)
    {
        if (change.NewState == CharacterStateEnum.Available || started && !CancelOnInterrupt) return;
        StopAndCancel();
    }
}
