using Game.Characters.Props;
using Game.Input.Positions;
using Places.Games.Drawing.Shared;

namespace Places.Games.Drawing.PaintGame;

/// <summary>Full buckets, and the brushes for them.</summary>
static class PaintBucket
{
    public static ActiveObjectBehaviorController Put(SceneObject bucket, Vector3 place, SkyPromise promise)
    {
        bucket.Position = place;
        var look = PaintPail.Put(bucket, promise.Paint);
        // What will be behind the grey.
        PaintPail.Label(look, promise.Sign, Color.Lerp(promise.Sky.Middle, promise.Sky.Horizon, 0.6f));
        bucket.Add<Shadow>(s => s.Size = new(0.22f, 0.14f));
        bucket.Add<BoxShape>(b => (b.Center, b.Size, b.Trigger) = (new(0, 0.19f, 0), new(0.44f, 0.44f, 0.4f), true));
        bucket.Add<InteractableObject>();
        bucket.Add<Springy>(s => s.Sound = Media.Find<Sound>(Sounds.Drop_1));
        return bucket.Add<ActiveObjectBehaviorController>();
    }

    /// <summary>The handle lies in the fist along the line from the little finger to the thumb.</summary>
    public static readonly Vector3 ToHair = Game.Characters.Looks.Paws.ToThumb * new Vector3(-1, 1, 1);

    public static ActiveObjectBehaviorController Brush(SceneObject brush)
    {
        var wood = new SceneObject("Wood", brush) { LocalTurn = Turns.FromTo(Vector3.UnitY, ToHair) };
        wood.Show("Handle", Forms.Capsule(0.024f, 0.46f, 14), default, "#D79A5B", ink: 2.5f);
        wood.Show("Ring", Forms.Cylinder(0.072f, 0.07f, 0.008f, 20), new(0, 0.24f, 0), "#FFD95E", ink: 2);
        var hair = wood.Show("Hair", Forms.Cone(0.1f, 0.28f, 0.045f, 0.03f, 20), new(0, 0.4f, 0), "#FFFFFF", ink: 2.5f);
        var held = PaintBrush.Make(brush, hair);
        brush.Get<Body>()!.Kind = BodyKind.Kinematic;
        return held;
    }
}
