namespace Game.Characters.PointsOfInterest;

/// <summary>
/// The points of interest of a scene, and the friends who visit them by themselves. In a scene without this service nobody wanders about: a game's host
/// stays where he is.
/// </summary>
public sealed class POIService : ComponentService
{
    readonly List<POIController> pois = [];
    readonly List<CharacterPOIAgent> agents = [];
    ExactGroupPOIController? lastExactGroupPoi;
    double lastExactGroupPOITime = double.NegativeInfinity;

    /// <summary>Seconds between two scenes with a fixed cast.</summary>
    public float POIPause { get; set; } = 20;

    public void RegisterPoi(POIController poi)
    {
        if (!pois.Contains(poi)) pois.Add(poi);
    }

    public void UnregisterPoi(POIController poi) => pois.Remove(poi);

    /// <summary>From now on his time is free. Who has no flag for points of interest stays where he is.</summary>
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

    /// <summary>Those that he could visit now.</summary>
    public List<POIController> GetFreePOIs(POICharacterNamesEnum character) =>
        character == POICharacterNamesEnum.None ? [] : pois.FindAll(poi => !poi.IsBusy && poi.AvailiableForCharacter(character) && (poi is not ExactGroupPOIController || IsTimeFor(poi)));

    bool IsTimeFor(POIController poi) => Clock.Now - lastExactGroupPOITime > POIPause && poi != lastExactGroupPoi;

    /// <summary>Any of them, the heavier ones more often.</summary>
    /// <param name="last">Chosen again only when there is nothing else.</param>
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

    /// <summary>Who could be invited by him.</summary>
    public List<CharacterPOIAgent> GetAgents(POICharacterNamesEnum enabledCharacters, POICharacterNamesEnum searchingCharacter) => agents.FindAll(agent =>
        agent.CharacterPOIName != searchingCharacter && enabledCharacters.HasFlag(agent.CharacterPOIName) && agent.Object.Get<CharacterBehaviorController>()!.State == CharacterStateEnum.Available);

    /// <summary>His free time is over: somebody else has plans for him.</summary>
    public void CancelForCharacter(CharacterBehaviorController character)
    {
        foreach (var poi in pois.FindAll(poi => poi.IsActiveForCharacter(character))) poi.StopAndCancel();
        if (character.Object.Get<CharacterPOIAgent>() is not { } agent) return;
        // The point leaves him as he is: he has something else to do at once.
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
