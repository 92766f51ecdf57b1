using Game.Characters.Props;
using Game.Input.Positions;

namespace Places.Games.Drawing.PaintLandGame;

/// <summary>A brush as long as a broom. He pushes it before him, and its bristles stay on the ground.</summary>
[Order(110)] // after his hands have moved
sealed class LongBrush : Component
{
    /// <summary>From his feet to the bristles.</summary>
    const float Ahead = 0.62f;
    const float Long = 0.8f;

    CharacterPivot friend = null!;
    CharacterAnimationController body = null!;

    public static ActiveObjectBehaviorController Put(SceneObject brush, SceneObject friend)
    {
        brush.Show("Pole", Forms.Cylinder(0.02f, Long, 0.01f, 14), new(0, Long / 2 + 0.05f, 0), "#D79A5B", ink: 3);
        brush.Show("Ring", Forms.Box(new(0.3f, 0.06f, 0.09f), 0.02f), new(0, 0.1f, 0), "#D9DCEB", ink: 3);
        var hair = brush.Show("Hair", Forms.Box(new(0.36f, 0.12f, 0.12f), 0.03f), new(0, 0.02f, 0), "#FFFFFF", ink: 3);
        brush.Add<Body>();
        brush.Add<BoxShape>(b => b.Size = new(0.3f, 0.2f, 0.1f));
        brush.Add<InteractPositionSmallObject>(p => (p.HoldType, p.TakeType) = (HoldTypeEnum.TwoHandedCenter, TakeTypeEnum.HandleBrush));
        brush.Add<ActiveObjectAnimationController>();
        brush.Add<PaintBrush>(p => p.PaintObject = hair.Get<Model>());
        brush.Add<LongBrush>(b => (b.friend, b.body) = (friend.Get<CharacterPivot>()!, friend.Get<CharacterAnimationController>()!));
        brush.Active = false;
        return brush.Add<ActiveObjectBehaviorController>();
    }

    public override void OnLateFrame()
    {
        if (body.CarryingItem?.Object != Object) return;
        var (him, hands) = (friend.Object, friend.HandsCenter!.Position);
        // It swings with his hands.
        var aside = Vector3.Dot(hands - him.Position, him.Right);
        var bristles = him.Position + him.Forward * Ahead + him.Right * (aside * 2.5f + 0.06f);
        Object.Position = bristles;
        Object.Turn = Turns.Look(Calc.Normal(Vector3.Cross(him.Right, hands - bristles)), hands - bristles);
    }
}
