namespace Places.Games.Arcade.RunnerGame;

/// <summary>A place in a row where nothing stands. Who touches it has got past the row.</summary>
public sealed class RunnerGameEmptyPlace : Component;
