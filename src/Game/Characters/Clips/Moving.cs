using Game.Characters.Looks;

namespace Game.Characters.Clips;

/// <summary>
/// Adds to a friend's bones what the clips need:
/// <list type="bullet">
/// <item>"Step*": the feet stand where these stand, however the hips move.</item>
/// <item>"Reach*": the hands reach for these, as strongly as a clip says by "amount". They hang before the chest, measured in the friend's own arms.</item>
/// <item>"Face*": the same before his own mouth, wherever that is: hands that hide a giggle or rub an eye.</item>
/// <item>"Aim*": the same for things in the world; the game puts them there.</item>
/// <item>Ears and tail swing along behind, the head follows <see cref="Gaze.Target"/>, the face plays along.</item>
/// </list>
/// </summary>
public static class Moving
{
    // The body for which the clips are written: the height of its hips, the length of its arm, its shoulders, and where its right hand hangs from the chest.
    const float Hips = 0.23f, Arm = 0.195f, Shoulder = 0.105f;
    static readonly Vector3 Hand = new(0.243f, -0.093f, 0);
    // How far before his chest his hands meet.
    const float Together = 0.2f;
    // His cheek, and where the wrist is when the palm lies on the mouth.
    const float Cheek = 0.175f;
    static readonly Vector3 Palm = new(0.07f, -0.06f, 0.035f);
    // How far a hanging hand reaches down from its wrist.
    const float HandLength = 0.13f;

    public static Animator Animate(SceneObject friend, AnimatorPlan plan)
    {
        SceneObject Find(string bone) => friend.Find(bone)!;
        var stature = Find(Bone.Hips).LocalPosition.Y / Hips;
        var arm = (Find(Bone.LowerArmRight).LocalPosition.Length() + Find(Bone.HandRight).LocalPosition.Length()) / Arm;
        // The animator scales distances by the stature. Hands need the length of the arm instead.
        // A wide body is also deep, so the hands must meet further in front.
        var belly = MathF.Max(0, MathF.Abs(Find(Bone.UpperArmRight).Position.X - friend.Position.X) - Shoulder * arm);
        var (mouth, wide) = friend.Get<Face>()?.Plan is { } face ? (face.Mouth, -face.Cheek.X / Cheek) : (new(0, 0.016f, 0.2f), 1);
        // If the head is most of the body, the hands must stay below the mouth.
        var under = MathF.Max(0, Find(Bone.Chest).Position.Y + 0.05f - Find(Bone.Head).Position.Y - mouth.Y);
        var reach = new SceneObject("Reach", Find(Bone.Chest)) { LocalScale = new(arm / stature), LocalPosition = new(0, -under, belly) };
        // Short arms may stretch so far that the hands still meet in front of a big belly.
        var round = new Vector2(Find(Bone.UpperArmRight).Position.X - friend.Position.X, Together * arm + belly).Length() / (Arm * arm);
        var (root, hips) = (Find(Bone.Root), Find(Bone.Hips));
        var lying = friend.Get<Bulk>() is { } body ? root.Add<Lying>(l => l.Body = body) : null;
        // Short friends would push their hands into the ground. Who looks out of the ground has them below it, too, and who lies rests on them.
        Vector3 AboveGround(Vector3 goal)
        {
            var (place, ground) = (friend.ToLocal(goal), MathF.Min(root.LocalPosition.Y, friend.ToLocal(hips.Position).Y));
            return friend.ToWorld(place with { Y = MathF.Max(place.Y, ground + HandLength * arm - (lying?.Amount ?? 0)) });
        }
        foreach (var (side, sign) in new[] { ("Left", -1), ("Right", 1) })
        {
            var (hand, foot) = (Find("Hand" + side), Find("Foot" + side));
            Pull(new("Step" + side, root) { Position = foot.Position }, foot, new(0.25f * sign, 0, 1), 1, 1.6f).TurnsEnd = true;
            Pull(new("Reach" + side, reach) { LocalPosition = Hand * new Vector3(sign, 1, 1) * stature }, hand, new(sign, -0.7f, 0.2f), 0, MathF.Max(1.25f, round)).Allowed = AboveGround;
            var nearMouth = new SceneObject("Face", Find(Bone.Head)) { LocalScale = new(wide / stature), LocalPosition = mouth };
            Pull(new("Face" + side, nearMouth) { LocalPosition = Palm * new Vector3(sign, 1, 1) * stature }, hand, new(0.8f * sign, -1, 0), 0, MathF.Max(1.5f, round)).Allowed = AboveGround;
            Pull(new("Aim" + side, friend), hand, new(0.5f * sign, -1, 0), 0, 1.3f);
        }
        friend.Add<Sway>(s => (s.Swings, s.Calm, s.Most) = (2.6f, 0.22f, 35))
            .Swing(Find(Bone.EarLeft), Find(Bone.EarTipLeft)).Swing(Find(Bone.EarRight), Find(Bone.EarTipRight))
            .Swing(Find(Bone.Tail1), Find(Bone.Tail2), Find(Bone.Tail3), Find(Bone.Tail4));
        friend.Add<Gaze>().Follow(Find(Bone.Chest), 0.2f, 18, 0.25f).Follow(Find(Bone.Head), 0.5f, 40);
        friend.Add<FaceCues>();
        return friend.Add<Animator>(a => (a.Plan, a.Stature) = (plan, stature));
    }

    static Limb Pull(SceneObject goal, SceneObject end, Vector3 bend, float amount, float stretch) =>
        goal.Add<Limb>(l =>
        {
            l.End = end;
            l.Goal = goal;
            l.Bend = bend;
            l.Amount = amount;
            l.Stretch = stretch;
        });
}
