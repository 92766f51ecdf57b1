namespace Game.Input.Positions;

/// <summary>Something fixed, such as a button, with marks on the floor where one stands to reach it. All marks may be missing.</summary>
public sealed class InteractPositionBase : Component, IInteractPosition
{
    public SceneObject? centerPoint { get; set; }
    public SceneObject? interactPoint { get; set; }
    // With both of these he takes the nearer one.
    public SceneObject? interactPointLeft { get; set; }
    public SceneObject? interactPointRight { get; set; }
    public SceneObject? lookPoint { get; set; }
    /// <summary>On which side the last one stood who asked.</summary>
    public InteractSide InteractSide { get; set; }

    public Vector3 GetInteractEnterPosition(CharacterBehaviorController character)
    {
        if (interactPointLeft.Alive() is not { } left || interactPointRight.Alive() is not { } right) return (interactPoint.Alive() ?? Object).Position;
        var from = character.Object.Position;
        InteractSide = Vector3.Distance(from, left.Position) > Vector3.Distance(from, right.Position) ? InteractSide.Right : InteractSide.Left;
        return (InteractSide == InteractSide.Left ? left : right).Position;
    }

    public SceneObject? GetInteractTransform() => interactPoint.Alive();
    public Vector3 GetInteractLookPosition() => (lookPoint.Alive() ?? Object).Position;
    public Vector3 GetCenterPosition() => (centerPoint.Alive() ?? Object).Position;
    public SceneObject GetHandleTransform() => Object;
    public SceneObject GetHandleTransform(HoldTypeEnum type) => Object;
    public HoldTypeEnum GetHoldTypeEnum() => HoldTypeEnum.OneHanded;
    public TakeTypeEnum GetTakeTypeEnum() => TakeTypeEnum.RightTop;
}

/// <summary>A small thing that fits into a hand.</summary>
public sealed class InteractPositionSmallObject : Component, IInteractPosition
{
    public TakeTypeEnum TakeType { get; set; } = TakeTypeEnum.RightMiddle;
    public HoldTypeEnum HoldType { get; set; } = HoldTypeEnum.RightHand;

    /// <summary>The friend who holds it.</summary>
    public CharacterBehaviorController? character { get; set; }

    /// <summary>Below or above it, at his own height: it may lie on a table.</summary>
    public Vector3 GetInteractEnterPosition(CharacterBehaviorController character) => Object.Position with { Y = character.Object.Position.Y };

    public Vector3 GetInteractLookPosition() => Object.Position;
    public Vector3 GetCenterPosition() => Object.Position;
    public SceneObject GetHandleTransform() => Object;
    public SceneObject GetHandleTransform(HoldTypeEnum type) => Object;
    public HoldTypeEnum GetHoldTypeEnum() => HoldType;
    public TakeTypeEnum GetTakeTypeEnum() => TakeType;
    /// <summary>It has been put down.</summary>
    public void ResetCharacter() => character = null;
}
