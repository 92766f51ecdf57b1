namespace Game.Characters.PointsOfInterest;

/// <summary>Makes a friend one who visits points of interest, as long as it is switched on and the scene has a <see cref="POIService"/>.</summary>
public sealed class CharacterPOIAgent : Component
{
    public const string IsPassivePOI = "IsPassivePOI", PassivePOI = "PassivePOI";

    POIService? poiSerevice;
    POICharacterNamesEnum characterPOIName;

    /// <summary>Where he is at the moment.</summary>
    public POIController? Visited { get; set; }
    /// <summary>He chooses by himself what he does.</summary>
    public bool Roams { get; private set; }

    public POICharacterNamesEnum CharacterPOIName =>
        characterPOIName == POICharacterNamesEnum.None ? characterPOIName = Object.Get<CharacterPivot>()?.GetPOIName() ?? default : characterPOIName;

    public override void OnStart() => OnEnabled();
    public override void OnEnabled() => (poiSerevice = ServiceLocator.Resolve<POIService>())?.RegisterAgent(this);
    public override void OnDisabled() => poiSerevice.Alive()?.UnregisterAgent(this);

    internal void Roam(bool on)
    {
        Roams = on;
        if (this.Alive() is null || Object.Get<ActiveObjectBehaviorController>() is not { } behaviour) return;
        if (on) behaviour.StartBehaviorTree(FreeTime.Plan);
        else behaviour.StopBehaviorTree();
    }

    /// <summary>Somebody invites him to a point, or doesn't any more.</summary>
    public void SetPassivePOI(POIController? poi)
    {
        if (Object.Get<Blackboard>() is not { } blackboard) return;
        blackboard.Set(IsPassivePOI, poi is not null);
        if (poi is not null) blackboard.Set(PassivePOI, poi.Object);
    }
}
