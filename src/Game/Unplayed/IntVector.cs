namespace Game.Unplayed;

public record struct IntVector(int x, int y);
