namespace Game.Characters.PointsOfInterest;

/// <summary>
/// The points of interest of a scene, and the friends who visit them by themselves. In a scene without this service no friend wanders about: a game's host
/// stays where he is.
/// </summary>
public sealed class POIService : ComponentService
{
    readonly List<POIController> pois = [];
    readonly List<CharacterPOIAgent> agents = [];
    ExactGroupPOIController? lastExactGroupPoi;
    double lastExactGroupPOITime = double.NegativeInfinity;

    /// <summary>Seconds between two visits of an <see cref="ExactGroupPOIController"/>.</summary>
    public float POIPause { get; set; } = 20;

    public void RegisterPoi(POIController poi)
    {
        if (!pois.Contains(poi)) pois.Add(poi);
    }

    public void UnregisterPoi(POIController poi) => pois.Remove(poi);

    /// <summary>Begins his free time. A friend without a name for points of interest is ignored.</summary>
    public void RegisterAgent(CharacterPOIAgent agent)
    {
        if (agent.CharacterPOIName == POICharacterNamesEnum.None || agents.Contains(agent)) return;
        agents.Add(agent);
        agent.Roam(true);
    }

    public void UnregisterAgent(CharacterPOIAgent agent)
    {
        if (agents.Remove(agent)) agent.Roam(false);
    }

    /// <summary>The points that he could visit now.</summary>
    public List<POIController> GetFreePOIs(POICharacterNamesEnum character) =>
        character == POICharacterNamesEnum.None ? [] : pois.FindAll(poi => !poi.IsBusy && poi.AvailiableForCharacter(character) && poi.HasRoomFor(character) && (poi is not ExactGroupPOIController || IsTimeFor(poi)));

    bool IsTimeFor(POIController poi) => Clock.Now - lastExactGroupPOITime > POIPause && poi != lastExactGroupPoi;

    /// <summary>Picks a free point at random, one with a higher weight more often.</summary>
    /// <param name="last">The point of the last visit. It is picked again only if there is no other.</param>
    public POIController? GetRandomPOI(POICharacterNamesEnum character, POIController? last)
    {
        var free = GetFreePOIs(character);
        return Pick(free.FindAll(poi => poi != last)) ?? Pick(free);
    }

    static POIController? Pick(List<POIController> list)
    {
        var (lot, sum) = (World.Looks.Float(0, list.Sum(poi => poi.Weight)), 0f);
        return list.Find(poi => (sum += poi.Weight) > lot);
    }

    /// <summary>The friends whom he could invite.</summary>
    public List<CharacterPOIAgent> GetAgents(POICharacterNamesEnum enabledCharacters, POICharacterNamesEnum searchingCharacter) => agents.FindAll(agent =>
        agent.CharacterPOIName != searchingCharacter && enabledCharacters.HasFlag(agent.CharacterPOIName) && agent.Object.Get<CharacterBehaviorController>()!.State == CharacterStateEnum.Available);

    /// <summary>Ends his free time, because a script needs him.</summary>
    public void CancelForCharacter(CharacterBehaviorController character)
    {
        foreach (var poi in pois.FindAll(poi => poi.IsActiveForCharacter(character))) poi.StopAndCancel();
        if (character.Object.Get<CharacterPOIAgent>() is not { } agent) return;
        // So the point won't calm him when its visit ends: by then he is doing something else.
        agent.Visited = null;
        UnregisterAgent(agent);
    }

    public void RestoreAgents(IEnumerable<CharacterBehaviorController> characters)
    {
        foreach (var character in characters) if (character.Object.Get<CharacterPOIAgent>() is { } agent) RegisterAgent(agent);
    }

    public void StartCurrentExactGroupPOI(ExactGroupPOIController poi) => lastExactGroupPoi = poi;
    public void StopCurrentExactGroupPOI(ExactGroupPOIController poi) => (lastExactGroupPoi, lastExactGroupPOITime) = (poi, Clock.Now);
}
