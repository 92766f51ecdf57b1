namespace Places.Garden.Building;

/// <summary>Where a part can be dragged: over the ground, up and down before the house, or both.</summary>
public enum BuildHouseGameUnitMoveType { Horizontal, Vertical, HorizontalAndVertical }

/// <summary>A part of a house: as it lies about, as it stands in the house, and how it gets there.</summary>
public sealed class BuildHouseGameUnit
{
    /// <summary>Parts are built in the order of these numbers.</summary>
    public int index;
    public SceneObject ReadyPart = null!, DraggablePart = null!;
    /// <summary>Shows where the part belongs.</summary>
    public SceneObject? ConturePart;
    /// <summary>Switched on when the part comes to its place.</summary>
    public SceneObject? Effects;
    /// <summary>Where the part lands, and how deep it is before the house. Without it that is the ready part.</summary>
    public SceneObject? DraggablePartVerticalPosition;
    public SceneObject? DraggablePartHorizontalPosition;
    public BuildHouseGameUnitMoveType MoveType = BuildHouseGameUnitMoveType.HorizontalAndVertical;

    // A part that is refused flies back there. The game writes it down when the building begins.
    public Vector3 DraggablePartStartPosition, DraggablePartStartScale = Vector3.One;
    public Quaternion DraggablePartStartRotation = Quaternion.Identity;

    /// <summary>Its size at the house, which it reaches between these distances from its place.</summary>
    public Vector3 DraggablePartFullScale = Vector3.One;
    public float scaleRangeMin = 0.5f, scaleRangeMax = 2;
    /// <summary>Between these distances the part finds the height of this object by itself.</summary>
    public SceneObject? HeightOrientire;
    public float heightOrientationRangeMin = 0.3f, heightOrientationRangeMax = 1.2f;

    public SceneObject Goal => DraggablePartVerticalPosition.Alive() ?? ReadyPart;
}
