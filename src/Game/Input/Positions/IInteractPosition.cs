namespace Game.Input.Positions;

/// <summary>How a friend holds a thing.</summary>
public enum HoldTypeEnum { None, OneHanded, TwoHandedCenter, RightHand, LeftHand, RightHandLow, LeftHandLow }

public enum InteractSide { None, Left, Right }

/// <summary>A thing that tells a friend where to stand, where to look and how to take hold of it.</summary>
public interface IInteractPosition
{
    Vector3 GetInteractEnterPosition(CharacterBehaviorController character);
    Vector3 GetInteractLookPosition();
    Vector3 GetCenterPosition();
    SceneObject GetHandleTransform();
    SceneObject GetHandleTransform(HoldTypeEnum type);
    HoldTypeEnum GetHoldTypeEnum();
    TakeTypeEnum GetTakeTypeEnum();
}
