using Game.Characters.Looks;

namespace Game.Characters.Clips;

/// <summary>
/// Gives a friend's bones what the clips count on: feet that stand where "Step*" stands however the hips move, hands that reach for "Reach*"
/// as strongly as a clip wants, and ears and tail that swing along behind.
/// </summary>
public static class Moving
{
    /// <summary>The height of the hips for which the clips are written.</summary>
    const float Hips = 0.23f;

    public const string StepLeft = "StepLeft", StepRight = "StepRight", ReachLeft = "ReachLeft", ReachRight = "ReachRight";

    public static Animator Animate(SceneObject friend, AnimatorPlan plan)
    {
        var root = friend.Find(Bone.Root)!;
        var chest = friend.Find(Bone.Chest)!;
        foreach (var (side, sign) in new[] { ("Left", -1), ("Right", 1) })
        {
            Goal("Step" + side, root, friend.Find("Foot" + side)!).Add<Limb>(l =>
                (l.End, l.Goal, l.Bend, l.TurnsEnd, l.Stretch) = (friend.Find("Foot" + side), l.Object, new(0.25f * sign, 0, 1), true, 1.6f));
            Goal("Reach" + side, chest, friend.Find("Hand" + side)!).Add<Limb>(l =>
                (l.End, l.Goal, l.Bend, l.Amount, l.Stretch) = (friend.Find("Hand" + side), l.Object, new(0.7f * sign, -1, -0.4f), 0, 1.25f));
            Goal("Aim" + side, friend, friend.Find("Hand" + side)!).Add<Limb>(l =>
                (l.End, l.Goal, l.Bend, l.Amount, l.Stretch) = (friend.Find("Hand" + side), l.Object, new(0.5f * sign, -1, 0), 0, 1.3f));
        }
        friend.Add<Sway>(s => (s.Swings, s.Calm, s.Most) = (2.6f, 0.22f, 35))
            .Swing(friend.Find(Bone.EarLeft), friend.Find(Bone.EarTipLeft)).Swing(friend.Find(Bone.EarRight), friend.Find(Bone.EarTipRight))
            .Swing(friend.Find(Bone.Tail1), friend.Find(Bone.Tail2), friend.Find(Bone.Tail3), friend.Find(Bone.Tail4));
        friend.Add<Gaze>().Follow(chest, 0.2f, 18, 0.25f).Follow(friend.Find(Bone.Head)!, 0.5f, 40);
        friend.Add<FaceCues>();
        return friend.Add<Animator>(a => (a.Plan, a.Stature) = (plan, friend.Find(Bone.Hips)!.LocalPosition.Y / Hips));
    }

    static SceneObject Goal(string name, SceneObject under, SceneObject at) => new(name, under) { Position = at.Position };
}
