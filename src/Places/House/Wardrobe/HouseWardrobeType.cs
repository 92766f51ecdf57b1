namespace Places.House.Wardrobe;

/// <summary>What a visit to the wardrobe is for: to play, or for a step of a story.</summary>
public enum HouseWardrobeType { None, ScenarioRemoveHelmet, ScenarioWearCap, Game }

/// <summary>The last step of a story that is done.</summary>
public enum HouseWardrobeStatus { None, ScenarioRemoveHelmetComplete, ScenarioWearCapComplete, Game }

public enum WardrobeCommand { Init, RemoveHelmet, WearCap }
