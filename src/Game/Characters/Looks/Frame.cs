namespace Game.Characters.Looks;

/// <summary>Where a friend's joints stand at rest. The left side is given; the right one is its mirror image.</summary>
public sealed class Frame
{
    readonly Dictionary<string, Vector3> joints = [];

    /// <summary>Heights of the joints along the back, from the ground; the depths follow the body's curve.</summary>
    public required float Hips, Spine, Chest, Neck, Head;
    /// <summary>The left eye's middle, from the head's joint.</summary>
    public required Vector3 Eye;
    /// <summary>From the head's joint to where ear, feeler or leaf begins, and from there to its tip's joint.</summary>
    public required Vector3 Ear, EarTip;
    /// <summary>From the middle of the body: the shoulder joint's distance and height; then the lengths along the arm.</summary>
    public required Vector2 Shoulder;
    public required float UpperArm, LowerArm, Hand;
    /// <summary>The leg's distance from the middle, and the heights of hip joint, knee and ankle.</summary>
    public required float LegApart, Thigh, Shin, Foot;
    /// <summary>Four steps of the tail, each from the one before; the first from the hips.</summary>
    public required Vector3[] Tail;

    /// <summary>All bones in their order, in the space of the friend.</summary>
    public IReadOnlyList<(string Name, Vector3 Place)> Joints()
    {
        Put(Bone.Root, Vector3.Zero);
        Put(Bone.Hips, new(0, Hips, 0));
        Put(Bone.Spine, new(0, Spine, 0));
        Put(Bone.Chest, new(0, Chest, 0));
        Put(Bone.Neck, new(0, Neck, 0));
        Put(Bone.Head, new(0, Head, 0));
        Twice(Bone.EyeLeft, joints[Bone.Head] + Eye);
        Twice(Bone.EarLeft, joints[Bone.Head] + Ear);
        Twice(Bone.EarTipLeft, joints[Bone.Head] + Ear + EarTip);

        var down = Paws.Along;
        var shoulder = new Vector3(-Shoulder.X, Shoulder.Y, 0);
        Twice(Bone.ShoulderLeft, shoulder with { X = shoulder.X * 0.45f });
        Twice(Bone.UpperArmLeft, shoulder);
        Twice(Bone.LowerArmLeft, shoulder + down * UpperArm);
        var wrist = shoulder + down * (UpperArm + LowerArm);
        Twice(Bone.HandLeft, wrist);
        Twice(Bone.FingersLeft, wrist + down * Hand * 0.55f);
        Twice(Bone.ThumbLeft, wrist + (down * 0.2f + Paws.ToThumb * 0.2f) * Hand);
        Twice(Bone.GripLeft, wrist + (down * 0.6f + Paws.Palm * 0.4f) * Hand);

        Twice(Bone.ThighLeft, new(-LegApart, Thigh, 0));
        Twice(Bone.ShinLeft, new(-LegApart, Shin, 0));
        Twice(Bone.FootLeft, new(-LegApart, Foot, 0));

        var tail = joints[Bone.Hips];
        foreach (var (bone, step) in new[] { Bone.Tail1, Bone.Tail2, Bone.Tail3, Bone.Tail4 }.Zip(Tail)) Put(bone, tail += step);
        return [.. Bone.All.Select(b => (b.Name, joints[b.Name]))];
    }

    void Put(string bone, Vector3 place) => joints[bone] = place;

    void Twice(string bone, Vector3 left)
    {
        Put(bone, left);
        Put(bone.Replace("Left", "Right"), left * new Vector3(-1, 1, 1));
    }
}
