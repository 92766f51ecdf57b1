namespace Places.Games.Vehicles.RescuoCartoonGame;

/// <summary>A cartoon, and the graph that plays it. Both sleep until the cartoon is chosen.</summary>
public sealed record RescuoCartoonSetup(SceneObject Cartoon, GraphOwner fsmOwner);
