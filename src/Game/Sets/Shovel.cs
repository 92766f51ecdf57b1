using Game.Animation.Reaching;

namespace Game.Sets;

/// <summary>Sticks in the lawn beside a friend, and is in his hands while he digs.</summary>
[Order(110)] // after his hands have moved
public sealed class Shovel : Component
{
    /// <summary>As long as he digs, and how fast the shovel is in his hands and back, in seconds.</summary>
    const float Digs = 1.9f, Grip = 0.28f;

    float digging = Digs;
    Vector3 place;
    Quaternion turn;

    public SceneObject Friend { get; set; } = null!;
    public string Paint { get; set; } = "#FFFFFF";

    public override void OnWake()
    {
        Object.Show("Shaft", Forms.Cylinder(0.016f, 0.46f, 0.008f, 14), new(0, 0.02f, 0), "#E3B273", ink: 3);
        Object.Show("Handle", Forms.Capsule(0.022f, 0.15f, 14), new(0, 0.26f, 0), Paint, ink: 3).LocalAngles = new(0, 0, 90);
        Object.Show("Blade", Forms.Extruded([new(-0.075f, 0.08f), new(-0.075f, -0.04f), new(0, -0.12f), new(0.075f, -0.04f), new(0.075f, 0.08f)], 0.02f, 0.009f), new(0, -0.24f, 0), Paint, ink: 3);
        Object.Answers(Sounds.Clank_2);
        (place, turn) = (Object.Position, Object.Turn);
    }

    public void Dig() => digging = 0;

    public override void OnLateFrame()
    {
        if (digging >= Digs) return;
        digging += Clock.Delta;
        var hands = Friend.Get<CharacterPivot>()!.HandsCenter!;
        var grip = hands.Get<HandsCenter>()!;
        var held = Calc.Clamp01(MathF.Min(digging, Digs - digging) / Grip);
        held = held * held * (3 - 2 * held);
        Object.Position = Vector3.Lerp(place, hands.Position, held);
        Object.Turn = Quaternion.Slerp(turn, Turns.FromTo(Vector3.UnitY, grip.RightHand!.Position - grip.LeftHand!.Position), held);
    }
}
