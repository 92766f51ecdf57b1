namespace Game.Games.Vehicles.GrumboAppRace.Road;

/// <summary>A piece of the track. The next piece begins where this one ends.</summary>
public sealed class GrumboRoadPart : Component
{
    public SceneObject? startPoint { get; set; }
    public SceneObject? endPoint { get; set; }
    /// <summary>Its outline is the ground.</summary>
    public SpriteShape? shape { get; set; }
    /// <summary>The layer of the cake below it.</summary>
    public SpriteShape? under { get; set; }

    public Vector3 StartPoint => (startPoint ?? Object).Position;
    public Vector3 EndPoint => (endPoint ?? Object).Position;
    public SpriteShape? Shape => shape;
}
