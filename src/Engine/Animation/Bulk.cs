namespace Engine.Animation;

/// <summary>
/// The thick parts of a body, described as balls on its bones. The hands of the same body can't sink into them, whatever clips and reaching arms do:
/// they come to lie on the skin. So the same clip fits a slim body and a round one.
/// <code>body.Add&lt;Bulk&gt;().Ball(belly, new(0, 0, .02f), new(.2f)).KeepOut(handLeft, .1f, new(-1, -1, 0));</code>
/// </summary>
[Order(-150)]
public sealed class Bulk : Component
{
    sealed class Arm(SceneObject hand, float length, Vector3 bend)
    {
        public readonly SceneObject Hand = hand;
        public readonly Vector3 Tip = Calc.Normal(hand.LocalPosition) * length, Bend = bend;
        public Overlay Upper, Lower, End;
        public Length LowerLength, HandLength;
    }

    /// <summary>Where the bones of a stretched arm were before, in case nobody else puts them back.</summary>
    struct Length
    {
        Vector3 below, written;

        public void Begin(SceneObject bone)
        {
            if (written != default && bone.LocalPosition == written) bone.LocalPosition = below;
            below = bone.LocalPosition;
        }

        public void End(SceneObject bone) => written = bone.LocalPosition;
    }

    readonly List<(SceneObject Bone, Vector3 Middle, Vector3 Radii)> balls = [];
    readonly List<Arm> arms = [];

    /// <summary>Half the thickness of a hand.</summary>
    public float Distance { get; set; } = 0.03f;

    public Bulk Ball(SceneObject bone, Vector3 middle, Vector3 radii)
    {
        balls.Add((bone, middle, radii));
        return this;
    }

    /// <param name="length">From the wrist to the finger tips.</param>
    /// <param name="bend">The direction in which the elbow moves aside, along the axes of this component's object.</param>
    public Bulk KeepOut(SceneObject hand, float length, Vector3 bend)
    {
        arms.Add(new(hand, length, bend));
        return this;
    }

    /// <summary>The nearest point that lies outside of all balls.</summary>
    public Vector3 Outside(Vector3 point)
    {
        // The way out of one ball may lead into the next one.
        for (var round = 0; round < 3; round++)
        {
            var free = true;
            foreach (var (bone, middle, radii) in balls)
            {
                if (bone.Gone) continue;
                var inside = bone.ToLocal(point) - middle;
                var grown = radii + new Vector3(Distance);
                var depth = (inside / grown).Length();
                if (depth >= 0.999f) continue;
                // A point in the very middle comes out at the front.
                if (depth < 0.05f) (inside, depth) = (inside with { Z = grown.Z * 0.05f }, 0.05f);
                point = bone.ToWorld(middle + inside / depth);
                free = false;
            }
            if (free) break;
        }
        return point;
    }

    /// <summary>How far the lowest ball is above the ground of this object; below 0 when it hangs lower.</summary>
    public float LowestOver(SceneObject ground)
    {
        if (balls.Count == 0 || !Matrix4x4.Invert(ground.Matrix, out var back)) return 0;
        var lowest = float.MaxValue;
        foreach (var (bone, middle, radii) in balls)
        {
            if (bone.Gone) continue;
            var there = bone.Matrix * back;
            var half = (radii * new Vector3(there.M12, there.M22, there.M32)).Length();
            lowest = MathF.Min(lowest, Vector3.Transform(middle, there).Y - half);
        }
        return lowest == float.MaxValue ? 0 : lowest;
    }

    public override void OnLateFrame()
    {
        foreach (var arm in arms)
        {
            if (arm.Hand is not { Gone: false, Parent: { Parent: { } upper } lower } hand) continue;
            arm.Upper.Begin(upper);
            arm.Lower.Begin(lower);
            arm.End.Begin(hand);
            arm.LowerLength.Begin(lower);
            arm.HandLength.Begin(hand);
            var (wrist, free) = (hand.Position, Outside(hand.Position));
            if ((free - wrist).LengthSquared() > 1e-8f) Limb.Reach(hand, free, Object.Turn.Apply(arm.Bend), 1, 1.3f);
            var (from, tip) = (hand.Position, hand.ToWorld(arm.Tip));
            free = Outside(tip);
            if ((free - tip).LengthSquared() > 1e-8f) hand.Turn = Turns.FromTo(tip - from, free - from) * hand.Turn;
            arm.Upper.End(upper);
            arm.Lower.End(lower);
            arm.End.End(hand);
            arm.LowerLength.End(lower);
            arm.HandLength.End(hand);
        }
    }
}
