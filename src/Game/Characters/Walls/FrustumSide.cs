namespace Game.Characters.Walls;

/// <summary>The edges of the screen, on which friends bump, land, and sometimes walk.</summary>
public enum FrustumSide { None, Left, Top, Right, Bottom }
