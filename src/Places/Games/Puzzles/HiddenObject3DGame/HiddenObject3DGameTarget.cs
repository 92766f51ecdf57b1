namespace Places.Games.Puzzles.HiddenObject3DGame;

public enum HiddenObject3DGameTargetType { None, Tool }

/// <summary>A thing that lies about.</summary>
public sealed class HiddenObject3DGameTarget : Component
{
    public HiddenObject3DGameTargetType TargetType { get; set; }
    /// <summary>How it sounds when it isn't wanted. Without a voice it sounds like all others.</summary>
    public Sound? Voice { get; set; }

    public HiddenObject3DGameTargetType GetTargetType() => TargetType;
}

/// <summary>Where a finger finds a thing.</summary>
public sealed class HiddenObject3DGameItemCollider : Component
{
    public SceneObject? AssociatedItem { get; set; }
    public SceneObject? HintPlace { get; set; }

    public Vector3 GetHintPlace() => (HintPlace ?? Object).Position;
}

public sealed class HiddenObject3DGameOutputParameters : GameOutputParametersBase
{
    public int userWrongCount;
}
