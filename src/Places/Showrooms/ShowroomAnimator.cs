using Game.Characters.Clips;
using Game.Characters.Friends;
using Game.Characters.Looks;

namespace Places.Showrooms;

/// <summary>Four friends with very different bodies try every motion there is. They point at any finger on the meadow.</summary>
public sealed class ShowroomAnimator : Scene
{
    public override IReadOnlyList<string> MediaFolders => ["Shared", "Sounds", "Fonts"];

    /// <summary>The clip that follows another one, in motions that consist of several clips.</summary>
    static readonly Dictionary<string, string> Next = new()
    {
        ["JumpStart"] = "JumpFly", ["JumpFly"] = "JumpEnd", ["PointStart"] = "Point", ["PointStartLeft"] = "PointLeft", ["SitDown"] = "Sit", ["SlumpDown"] = "NodOff", ["NodOff"] = "Sleep"
    };

    static readonly AnimatorPlan Plan = MakePlan();

    /// <summary>A trigger with the name of a clip plays that clip. Loops play until the next trigger.</summary>
    static AnimatorPlan MakePlan()
    {
        var plan = new AnimatorPlan("Showroom").Triggers("Stop").Flags("IsJumping").State("Rest", Idles.Stand).Enter("Stop", blend: 0.3f);
        foreach (var clip in Motions.Families.SelectMany(f => f.Clips).DistinctBy(c => c.Name))
        {
            plan.Triggers(clip.Name).State(clip.Name, clip).Enter(clip.Name);
            if (clip.Loop) continue;
            // He flies until the flag "IsJumping" is cleared.
            if (Next.TryGetValue(clip.Name, out var next)) plan.To(next, clip.Name == "JumpFly" ? "!IsJumping" : "", 0.05f);
            else plan.To("Rest", blend: 0.25f);
        }
        return plan.Layer("Breath", adds: true).State("Breathing", Idles.Breathe);
    }

    public override void Build()
    {
        Put("Camera").Add<Camera>(c => { c.Object.Position = new(0, 1.0f, -5.95f); c.Object.Angles = new(6, 0, 0); c.FieldOfView = 24; c.Backdrop = Backdrop.Sky; });
        var meadow = Put("Meadow").Add<PassingMeadow>();
        (FriendLook, Manners)[] four = [(new Zuri(), Cast.Light), (new Zimble(), Cast.Curious), (new Vavo(), Cast.Heavy), (new Red(), Cast.Bouncy)];
        var friends = new List<Animator>();
        foreach (var (look, manners) in four)
        {
            var friend = look.Create();
            (friend.Position, friend.Angles) = (new(-1.5f + friends.Count * 0.83f, 0, 0), new(0, 180, 0));
            var moves = Moving.Animate(friend, Plan);
            moves.Clips = manners.Clips;
            friends.Add(moves);
            friend.Add<Shadow>();
            friend.Add<BodySounds>(b => b.Pitch = Math.Clamp(0.5f / look.Frame.Head, 0.8f, 1.25f));
            friend.Add<MeadowFriend>(f => f.Meadow = friends.Count == 1 ? meadow : null);
        }

        Put("ToyBox").Add<ToyBox>(b => (b.Object.Position, b.Object.Angles) = (new(1.72f, 0, 0.1f), new(0, -12, 0)));

        var desk = Put("Desk");
        desk.Add<Canvas>();
        var photos = Put("Photos").Add<MotionPhotos>();
        desk.Add<MotionPanel>(p =>
        {
            p.Photos = photos;
            p.Chosen += motion => OneAfterTheOther(friends, motion);
        });
    }

    static void OneAfterTheOther(List<Animator> friends, string trigger)
    {
        for (var i = 0; i < friends.Count; i++)
        {
            var friend = friends[i];
            friend.After(i * 0.09f, () => friend.Fire(trigger));
        }
    }
}
