using Game.Characters.Faces;
using Game.Input.Dragging;
using Game.Ui;

namespace Places.Playground;

/// <summary>A wagon in which a friend sits while the child pulls it. He cheers when it goes fast, and gets out when it has stood still for a while.</summary>
public sealed class PullWagon : Component, IPress, IDrag
{
    const float Lane = -0.6f, Parked = 0.7f, Farthest = 1.2f, WheelRadius = 0.11f;
    /// <summary>He cheers above this speed, in metres a second.</summary>
    const float Fun = 0.8f;
    const float Patience = 7;

    readonly List<SceneObject> wheels = [];
    SceneObject seat = null!;
    CharacterAnimationController? guest;
    float speed, grip, still, rolled;
    bool pulled, cheers;

    public Troupe Troupe { get; set; } = null!;

    public override void OnWake()
    {
        Object.Position = new(Parked, 0, Lane);
        var (length, high, deep) = (0.92f, 0.2f, 0.6f);
        Object.Show("Floor", Forms.Box(new(length, 0.04f, deep), 0.015f), new(0, 0.15f, 0), "#B98352", ink: 2);
        foreach (var side in new[] { -1, 1 })
        {
            Object.Show("Side", Forms.Box(new(length, high, 0.045f), 0.02f), new(0, 0.22f, side * deep / 2), "#FF6B5E", ink: 4);
            Object.Show("End", Forms.Box(new(0.045f, high, deep), 0.02f), new(side * length / 2, 0.22f, 0), "#FF8A7A", ink: 4);
            foreach (var front in new[] { -1, 1 })
            {
                var wheel = Object.Show("Wheel", Forms.Cylinder(WheelRadius, 0.06f, 0.025f, 32), new(front * 0.3f, WheelRadius - 0.03f, side * 0.34f), "#4B4A6B", ink: 3);
                wheel.LocalAngles = new(90, 0, 0);
                for (var i = 0; i < 5; i++)
                {
                    var (sin, cos) = MathF.SinCos(i * MathF.Tau / 5);
                    wheel.Show("Spoke", Forms.Ball(0.016f, 12), new(sin * 0.055f, side * 0.03f, cos * 0.055f), "#FFE08A", ink: 0);
                }
                wheels.Add(wheel);
            }
        }
        // The handle shows which way it goes.
        Object.Show("Shaft", Forms.Tube([new(-0.46f, 0.16f, 0), new(-0.62f, 0.2f, -0.02f), new(-0.78f, 0.36f, -0.04f)], _ => 0.018f, 10), default, "#6E6AA8", ink: 3);
        Object.Show("Handle", Forms.Capsule(0.03f, 0.24f, 20), new(-0.79f, 0.37f, -0.04f), "#FFC94D", ink: 3).LocalAngles = new(90, 0, 0);
        seat = new("Seat", Object) { Angles = new(0, 190, 0) };
        Object.Add<Shadow>(s => s.Size = new(1.1f, 0.75f));
        // A trigger, because the wagon appears in places where friends may stand.
        Object.Add<BoxShape>(b => (b.Trigger, b.Center, b.Size) = (true, new(-0.1f, 0.35f, 0), new(1.4f, 0.8f, 0.6f)));
        Object.Active = false;
    }

    public void Call()
    {
        if (guest is not null || Troupe.NextFree() is not { } friend) return;
        guest = friend;
        Object.Position = new(Parked, 0, Lane);
        Object.Come(Sounds.Horn_2);
        var beside = new Vector3(Parked, 0, Lane + 0.6f);
        _ = new ActionMove(friend, beside, MoveType.Run, () => Troupe.Later(friend, 0.2f, () => GetIn(friend), Leave), Leave);
    }

    void GetIn(CharacterAnimationController friend)
    {
        // Small friends sit higher, so that they can look over the edge.
        seat.LocalPosition = new(0.05f, 0.3f - 0.12f * friend.Animator.Stature, 0.1f);
        friend.BeTouchable(false);
        friend.Object.Get<Shadow>()!.Enabled = false;
        friend.Object.MoveUnder(seat);
        friend.Object.MoveTo(Vector3.Zero, 0.35f, local: true).Ease(Ease.BackOut);
        friend.Object.LocalTurn = Quaternion.Identity;
        _ = new ActionSitDown(friend, immediate: true);
        Sound(Sounds.Boing_1);
        still = 0;
        Guide.Teach(HintPlace.Beside(Object, new(-0.6f, 0.3f, 0)), new Vector3(-Farthest, 0.3f, Lane));
    }

    /// <summary>Lets the friend out and removes the wagon, so that another game has room.</summary>
    public void Clear()
    {
        if (Rides) GetOut();
        else if (guest is { } friend) Troupe.GoHome(friend);
    }

    bool Rides => guest is { } friend && friend.Object.Parent == seat;
    static float Finger => ServiceLocator.Resolve<ICoordinatesGetter>()?.GetCoordinates(DragPlane.Through(new(0, 0, Lane)), DragPlane.WholeScreen).X ?? 0;

    public void OnPress(Touch touch) => Sound(Sounds.Press);
    public void OnRelease(Touch touch) { }

    public void OnDragStart(Touch touch) => (pulled, grip) = (true, Object.Position.X - Finger);
    public void OnDragMove(Touch touch) { }
    public void OnDragEnd(Touch touch) => pulled = false;

    public override void OnFrame()
    {
        // It has weight: it comes after the finger, and rolls on without one.
        var wanted = pulled ? (Math.Clamp(Finger + grip, -Farthest, Farthest) - Object.Position.X) * 6 : 0;
        speed = Calc.MoveTowards(speed, wanted, (pulled ? 14 : 1.6f) * Clock.Delta);
        var x = Math.Clamp(Object.Position.X + speed * Clock.Delta, -Farthest, Farthest);
        if (MathF.Abs(x) == Farthest) speed = 0;
        Roll(x - Object.Position.X);
        Object.Position = Object.Position with { X = x };
        if (!Rides) return;
        still = pulled || MathF.Abs(speed) > 0.02f ? 0 : still + Clock.Delta;
        if (MathF.Abs(speed) > Fun && !cheers) Cheer();
        if (still > Patience) GetOut();
    }

    void Roll(float way)
    {
        foreach (var wheel in wheels) wheel.LocalTurn *= Turns.Of(0, -way / WheelRadius * Calc.ToDegrees, 0);
        rolled += MathF.Abs(way);
        if (rolled < 0.4f) return;
        rolled = 0;
        Sound(World.Looks.Of([Sounds.Knock_1, Sounds.Knock_3]), 0.3f);
    }

    void Cheer()
    {
        cheers = true;
        After(2.2f, () => cheers = false);
        _ = new ActionEmotion(guest!, EmotionTypeEnum.Joy, time: 2.5f);
        _ = new ActionGesture(guest!, World.Looks.Of([GestureTypeEnum.WavingHands, GestureTypeEnum.BirdHands, GestureTypeEnum.WavingHand]));
    }

    void GetOut()
    {
        var friend = guest!;
        friend.Object.MoveUnder(null);
        _ = new ActionStandUp(friend);
        friend.Object.MoveTo(Object.Position + new Vector3(0, 0, 0.55f), 0.45f).Ease(Ease.BackOut).Then(() =>
        {
            friend.BeTouchable(true);
            friend.Object.Get<Shadow>()!.Enabled = true;
            Troupe.GoHome(friend);
        });
        Leave();
    }

    void Leave()
    {
        guest = null;
        After(0.6f, () => { if (guest is null) Object.Go(); });
    }

    void Sound(string name, float volume = 1) => Object.PlayOnce(name, volume);
}
