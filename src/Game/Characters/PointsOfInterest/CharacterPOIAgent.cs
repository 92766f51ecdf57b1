namespace Game.Characters.PointsOfInterest;

/// <summary>Lets a friend visit points of interest by himself, if the scene has a <see cref="POIService"/>.</summary>
public sealed class CharacterPOIAgent : Component
{
    public const string IsPassivePOI = "IsPassivePOI", PassivePOI = "PassivePOI";

    POIService? poiSerevice;
    POICharacterNamesEnum characterPOIName;

    /// <summary>The point that he visits at the moment.</summary>
    public POIController? Visited { get; set; }
    /// <summary>True in his free time, when he chooses by himself what he does.</summary>
    public bool Roams { get; private set; }

    /// <summary>Somebody has asked him to a point.</summary>
    public bool IsInvited => Object.Get<Blackboard>() is { } blackboard && FreeTime.IsInvited(blackboard);

    public POICharacterNamesEnum CharacterPOIName =>
        characterPOIName == POICharacterNamesEnum.None ? characterPOIName = Object.Get<CharacterPivot>()?.GetPOIName() ?? default : characterPOIName;

    public override void OnStart() => OnEnabled();
    public override void OnEnabled() => (poiSerevice = ServiceLocator.Resolve<POIService>())?.RegisterAgent(this);
    public override void OnDisabled() => poiSerevice.Alive()?.UnregisterAgent(this);

    /// <summary>Without him the visit is over.</summary>
    public override void OnDestroyed() => Visited.Alive()?.StopAndCancel();

    internal void Roam(bool on)
    {
        Roams = on;
        if (this.Alive() is null || Object.Get<ActiveObjectBehaviorController>() is not { } behaviour) return;
        if (on) behaviour.StartBehaviorTree(FreeTime.Plan);
        else behaviour.StopBehaviorTree();
    }

    /// <summary>Invites him to a point; null takes the invitation back.</summary>
    public void SetPassivePOI(POIController? poi)
    {
        if (Object.Get<Blackboard>() is not { } blackboard) return;
        blackboard.Set(IsPassivePOI, poi is not null);
        if (poi is not null) blackboard.Set(PassivePOI, poi.Object);
    }

    /// <summary>Takes the invitation to this point back. If he has been asked elsewhere meanwhile, he still goes there.</summary>
    public void Uninvite(POIController poi)
    {
        if (Object.Get<Blackboard>()?.Get<SceneObject>(PassivePOI) == poi.Object) SetPassivePOI(null);
    }
}
