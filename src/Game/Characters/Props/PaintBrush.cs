using Game.Characters.Looks;
using Game.Input.Positions;
using Game.Sets;

namespace Game.Characters.Props;

/// <summary>A brush that shows with which colour it paints.</summary>
public sealed class PaintBrush : Component
{
    /// <summary>The part that is full of paint.</summary>
    public Model? PaintObject { get; set; }
    /// <summary>The same part of a brush that is only drawn.</summary>
    public Sprite? DrawnPaint { get; set; }

    public Color Color { get; private set; }

    public void SetColor(Color color)
    {
        Color = color;
        PaintObject.Alive()?.Own().Color = color;
        DrawnPaint.Alive()?.Tint = color;
    }

    /// <summary>A brush of his size, which he takes from behind his back by a <see cref="Commands.Things.CharacterCommandChangePaintbrush"/>.</summary>
    public static ActiveObjectBehaviorController Put(SceneObject friend, SceneObject under)
    {
        var brush = new SceneObject("Brush", under) { LocalScale = new(0.6f + 0.4f * friend.Get<CharacterAnimationController>()!.Animator.Stature) };
        // The handle lies in the fist along the line from the little finger to the thumb. In the left hand that line is mirrored.
        var toThumb = Paws.ToThumb * new Vector3(friend.Get<CharacterPivot>()!.LeftHanded ? 1 : -1, 1, 1);
        var wood = new SceneObject("Wood", brush) { LocalTurn = Turns.FromTo(Vector3.UnitY, toThumb) };
        wood.Show("Handle", Forms.Capsule(0.013f, 0.26f, 14), default, "#B98352", ink: 2.5f);
        wood.Show("Ring", Forms.Cylinder(0.02f, 0.04f, 0.006f, 20), new(0, 0.13f, 0), "#D9DCEB", ink: 2);
        var hair = wood.Show("Hair", Forms.Cone(0.026f, 0.1f, 0.008f, 0.008f, 20), new(0, 0.19f, 0), "#FFF3DC", ink: 2.5f);
        return Make(brush, hair);
    }

    /// <summary>Makes this object a brush that friends can hold. It sleeps until somebody takes it.</summary>
    public static ActiveObjectBehaviorController Make(SceneObject brush, SceneObject hair)
    {
        brush.Add<Body>();
        // A box doesn't roll away.
        brush.Add<BoxShape>(b => b.Size = new(0.05f, 0.3f, 0.05f));
        brush.Add<InteractPositionSmallObject>(p => (p.HoldType, p.TakeType) = (HoldTypeEnum.OneHanded, TakeTypeEnum.RightHidden));
        brush.Add<ActiveObjectAnimationController>();
        brush.Add<PaintBrush>(p => p.PaintObject = hair.Get<Model>());
        brush.Active = false;
        return brush.Add<ActiveObjectBehaviorController>();
    }
}
