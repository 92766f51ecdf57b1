using Game.Characters.Looks;

namespace Places.Games.Vehicles.Railroad;

/// <summary>A giant's arm that stands over the track as an arch. It grows as long as that needs.</summary>
[Order(-150)] // after the clips have moved him
sealed class TunnelArm : Component
{
    const float Long = 2.5f;

    /// <summary>Where the fingers lie.</summary>
    static readonly Vector3 Fingers = Calc.Normal(new(-1, -0.12f, -0.15f));

    SceneObject hand = null!, lower = null!;
    Vector3 handPlace, lowerPlace;
    float lift;

    /// <summary>Where the hand stands, and where the track lies below the arm.</summary>
    public Vector3 Ground { get; set; }
    public Vector3 Over { get; set; }

    public override void OnWake()
    {
        (hand, lower) = (Object.Find(Bone.HandRight)!, Object.Find(Bone.LowerArmRight)!);
        (handPlace, lowerPlace) = (hand.LocalPosition, lower.LocalPosition);
    }

    /// <summary>The train has tickled it.</summary>
    public void Twitch() => Object.Value(0.3f, 0, 0.9f, up => lift = up).Ease(Ease.ElasticOut);

    public override void OnLateFrame()
    {
        (hand.LocalPosition, lower.LocalPosition) = (handPlace * Long, lowerPlace * Long);
        Limb.Reach(hand, Ground + new Vector3(0, lift, 0), Vector3.UnitY);
        hand.Turn = Turns.FromTo(hand.Turn.Apply(Calc.Normal(handPlace)), Fingers) * hand.Turn;
    }
}
