namespace Game.Input.Positions;

/// <summary>A ball is taken with both hands, from whatever side one comes.</summary>
public sealed class InteractPositionBall : Component, IInteractPosition
{
    CharacterBehaviorController? character;
    Speaker? audioSource;

    public SceneObject? centerPoint { get; set; }
    public SceneObject? lookPoint { get; set; }
    public float radius { get; set; } = 0.1f;
    /// <summary>Carries the two points below and is turned to who comes.</summary>
    public SceneObject? handles { get; set; }
    public SceneObject? rightHandPoint { get; set; }
    public SceneObject? leftHandPoint { get; set; }
    public Sound? PickSound { get; set; }
    public Sound? DropSound { get; set; }
    public TakeTypeEnum TakeType { get; set; } = TakeTypeEnum.TwoHandedCenter;

    public override void OnWake() => audioSource = Object.Get<Speaker>();

    /// <summary>At the ball's edge on his side, at his own height.</summary>
    public Vector3 GetInteractEnterPosition(CharacterBehaviorController character)
    {
        this.character = character;
        var (center, from) = (GetCenterPosition(), character.Object.Position);
        return (center + Calc.Normal(from - center) * radius) with { Y = from.Y };
    }

    public override void OnFrame()
    {
        if (character.Alive() is not { } holder || handles.Alive() is not { } turned) return;
        var way = (holder.Object.Position - Object.Position) with { Y = 0 };
        if (way.LengthSquared() > 1e-8f) turned.Turn = Turns.Look(way);
    }

    public Vector3 GetInteractLookPosition() => (lookPoint.Alive() ?? Object).Position;
    public Vector3 GetCenterPosition() => (centerPoint.Alive() ?? Object).Position;
    public SceneObject GetHandleTransform() => Object;

    public SceneObject GetHandleTransform(HoldTypeEnum type) => type switch
    {
        HoldTypeEnum.LeftHand => leftHandPoint,
        HoldTypeEnum.RightHand => rightHandPoint,
        _ => null
    } ?? Object;

    public HoldTypeEnum GetHoldTypeEnum() => HoldTypeEnum.TwoHandedCenter;
    public TakeTypeEnum GetTakeTypeEnum() => TakeType;

    public void Take() => audioSource.Alive()?.PlayOnce(PickSound);
    public void Put() => audioSource.Alive()?.PlayOnce(DropSound);
    public void ResetCharacter() => character = null;
}
