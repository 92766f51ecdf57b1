using Game.Input.Positions;

namespace Places.Games.Music.PianoGame;

/// <summary>Zuri's flute. While she holds it, it lies in both of her hands.</summary>
[Order(110)] // after her hands have moved
public sealed class Flute : Component
{
    const float Long = 0.42f;
    static readonly Vector3 Lips = new(0, 0.026f, -0.02f);

    public SceneObject Friend { get; set; } = null!;

    public static ActiveObjectBehaviorController Create(SceneObject under, SceneObject friend)
    {
        var flute = new SceneObject("Stick", under);
        var wood = new SceneObject("Wood", flute);
        wood.Show("Pipe", Forms.Capsule(0.017f, Long, 16), default, "#F4C46B", ink: 2.5f);
        foreach (var at in new[] { -0.17f, -0.06f, 0.2f }) wood.Show("Ring", Forms.Cylinder(0.021f, 0.018f, 0.004f, 18), new(0, at, 0), "#C9622F", ink: 1.5f);
        for (var i = 0; i < 6; i++) wood.Show("Hole", Forms.Ball(0.0065f, 10), new(0, -0.02f + i * 0.033f, -0.015f), "#6B3B22", ink: 0);
        flute.Add<Body>(b => b.Kind = BodyKind.Kinematic);
        flute.Add<BoxShape>(b => b.Size = new(0.04f, Long, 0.04f));
        flute.Add<InteractPositionSmallObject>(p => (p.HoldType, p.TakeType) = (HoldTypeEnum.OneHanded, TakeTypeEnum.NoteStick));
        flute.Add<ActiveObjectAnimationController>();
        flute.Add<Flute>(f => f.Friend = friend);
        flute.Active = false;
        return flute.Add<ActiveObjectBehaviorController>();
    }

    public override void OnLateFrame()
    {
        if (!Object.IsBelow(Friend)) return;
        var hands = Friend.Get<CharacterPivot>()!;
        var (right, left) = (hands.RightHand!.Position, hands.LeftHand!.Position);
        var wood = Object.Children[0];
        // Her fingers lie on its lower side.
        wood.Position = (right + left) / 2 + Lips;
        wood.Turn = Turns.FromTo(Vector3.UnitY, right - left);
    }
}
