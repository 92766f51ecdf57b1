using Game.Animation;
using Game.Characters.Faces;
using Game.Video;
using Places.Television.Films.Shared;

namespace Places.Television.Films.OneSledge;

/// <summary>Four friends, one sledge, one hill. Below arrives a snowball with eight feet.</summary>
public sealed partial class OneSledge : PuppetFilm
{
    const float Flat = -2.9f, Below = -3, Seat = 0.84f, Slant = -15.1f;

    /// <summary>He moves with his root; the dial turns him: 180 faces the child, 90 the way down.</summary>
    sealed record Rider(SceneObject Root, SceneObject Friend, Dial Side, string Skin);

    /// <summary>Something beside the way; what is farther away moves more slowly.</summary>
    sealed record Passing(SceneObject Thing, float X, float Above, float Near, float Again);

    readonly List<Passing> passing = [];
    SceneObject top = null!, slope = null!, valley = null!;
    SceneObject crew = null!, sledge = null!, robin = null!, wing = null!, roller = null!, heap = null!, man = null!, hat = null!, worn = null!;
    Rider red = null!, zuri = null!, zimble = null!, vavo = null!;
    /// <summary>From behind to the front.</summary>
    Rider[] riders = null!;
    SceneObject[] rim = null!;
    PuppetFace bird = null!;
    PuppetFace[] faces = null!;
    EightFeet feet = null!;
    Dial way = null!;
    ParticleSource snow = null!, spray = null!;

    protected override void Build()
    {
        Score(Sounds.OneSledgeTune);
        Shine("#FFF6E8", "#A9CBEA");
        Show(Pictures.FrostSky, 0, 0.4f, -100);
        (top, slope, valley) = (Place("Top"), Place("Slope"), Place("Valley"));
        Land();
        Sledge();
        Snowball();
        snow = Pieces(0, 0, 170, Pictures.Ball, "#FFFFFF #E6F5FF #BBD9F4", (0.12f, 0.36f), 1.2f);
        spray = Particles(0, 0, 92, p =>
        {
            (p.PlaysItself, p.Picture, p.Life) = (false, Media.Find<Picture>(Pictures.Ball), (0.4f, 0.8f));
            (p.Shape, p.Speed, p.Pull) = (EmitShape.Fan(60, 0.3f), (2, 5), new(-14, -5, 0));
            (p.Size, p.Tint, p.SizeOverLife) = ((0.12f, 0.34f), Color.Of("#FFFFFFE0"), Curve.Smooth((0, 1), (1, 0)));
        });

        AllAboard();
        Stuck();
        Down();
        Rolling();
        Arrival();
        Again();
        End(61);
    }

    static float Hilltop(float x) => Flat - 0.1f * MathF.Pow(MathF.Max(0, x - 3.4f), 2);
    static float Hillside(float x) => -1.9f - 0.27f * x;
    static float Valley(float x) => x > -2.5f ? Below : x > -7.5f ? Below + 0.07f * (x + 2.5f) * (x + 2.5f) : Below + 1.75f - 0.7f * (x + 7.5f);

    void Land()
    {
        foreach (var (x, size) in new[] { (-6.9f, 1.1f), (-5.2f, 0.8f), (7.6f, 0.9f) }) Show(Pictures.FrostPine, x, Hilltop(x) - 0.1f, -40, size, top);
        Show(Pictures.SledgeTop, 0, -12.5f, -30, 1, top);
        Show(Pictures.SledgeSlope, 0, -7.5f, -30, 1, slope);
        for (var i = 0; i < 7; i++) Pass(Pictures.FrostPine, i * 4.6f, i % 3 * 0.2f, -40 - i, 0.7f + i % 3 * 0.22f, 0.8f, 32);
        for (var i = 0; i < 6; i++) Pass(Pictures.SnowTuft, i * 5.3f, -0.4f - i % 3 * 0.9f, -28, 1, 1, 32);
        Pass(Pictures.SnowBump, 40.4f, -0.12f, 74, 1);
        man = Pass(Pictures.SlopeMan, 106.4f, -0.1f, 15, 0.95f);
        Show(Pictures.SlopeHat, 0, 2.65f, 16, 0.85f, man);
        way = Dial(0, GoBy);
        foreach (var (x, size) in new[] { (6.9f, 1.15f), (8.2f, 0.85f), (-5.4f, 0.7f) }) Show(Pictures.FrostPine, x, Valley(x) - 0.1f, -40, size, valley);
        Show(Pictures.SledgeValley, 0, -6.5f, -30, 1, valley);
    }

    SceneObject Pass(string picture, float x, float above, int layer, float size, float near = 1, float again = 0)
    {
        passing.Add(new(Show(picture, 0, 0, layer, size, slope), x, above, near, again));
        return passing[^1].Thing;
    }

    void GoBy(float gone)
    {
        foreach (var (thing, from, above, near, again) in passing)
        {
            var x = from - gone * near;
            if (again > 0) x = (x % again + again) % again - again / 2;
            thing.LocalPosition = new(x, Hillside(x) + above, thing.LocalPosition.Z);
        }
    }

    void Sledge()
    {
        crew = Thing("Crew", 1.2f, Flat);
        vavo = Put(CharacterNamesEnum.Vavo, -7.4f, 20, 2.4f, "#4FBF9A");
        zimble = Put(CharacterNamesEnum.Zimble, -5.7f, 46, 2.4f, "#F79A3E");
        zuri = Put(CharacterNamesEnum.Zuri, -4.35f, 33, 2.4f, "#A583E0");
        red = Put(CharacterNamesEnum.Red, -3.05f, 59, 2.6f, "#EF5350");
        riders = [vavo, zimble, zuri, red];
        sledge = new("Sledge", crew);
        Show(Pictures.Sledge, 0, 0, 78, 0.9f, sledge);
        robin = new("Robin", sledge) { LocalPosition = new(9, 6, 0) };
        Show(Pictures.Robin, 0, 0, 82, 0.5f, robin);
        Show(Pictures.RobinBeak, 0.24f, 0.38f, 90, 0.55f, robin);
        wing = Show(Pictures.RobinWing, 0.02f, 0.34f, 91, 0.55f, robin);
        bird = Face(robin, 0.1f, 0.48f, 84, "#B98A78", 0.2f, 0.22f, wide: 0);
    }

    Rider Put(CharacterNamesEnum who, float x, int layer, float size, string skin)
    {
        var root = new SceneObject($"{who}", crew) { LocalPosition = new(x, 0, 0) };
        var friend = Friend(who, 0, 0, layer, size, root);
        return new(root, friend, Dial(180, side => friend.LocalAngles = new(0, side, 0)), skin);
    }

    /// <summary>One rolls down the hill, with feet all around; the other stands up.</summary>
    void Snowball()
    {
        roller = Thing("Roller", 0, 0);
        rim = [.. Enumerable.Range(0, 8).Select(i => Part(Pictures.FriendFoot, roller, i % 4, 96, 0.9f))];
        for (var i = 0; i < 8; i++)
        {
            var angle = i * MathF.Tau / 8;
            rim[i].LocalPosition = new(1.8f * MathF.Cos(angle), 1.8f * MathF.Sin(angle), rim[i].LocalPosition.Z);
            rim[i].LocalAngles = new(0, 0, i * 45 + 90);
        }
        Show(Pictures.RollBall, 0, 0, 100, 1, roller);

        heap = new("Heap", crew);
        var ball = new SceneObject("Ball", heap);
        Show(Pictures.HeapBall, 0, 0, 120, 0.85f, ball);
        worn = Show(Pictures.SlopeHat, -0.1f, 3.5f, 119, 0.8f, ball);
        faces =
        [
            Face(ball, -0.85f, 2.45f, 124, vavo.Skin, 0.66f, 0.76f, 0.5f, 0.5f), Face(ball, 0.8f, 2.65f, 131, zimble.Skin, 0.56f, 0.66f, 0.45f, 0.42f),
            Face(ball, -0.25f, 1.25f, 138, zuri.Skin, 0.5f, 0.6f, 0.4f, 0.36f), Face(ball, 1.15f, 1.4f, 145, red.Skin, 0.44f, 0.52f, 0.36f, 0.34f)
        ];
        feet = heap.Add<EightFeet>(f =>
        {
            f.Feet = [.. Enumerable.Range(0, 8).Select(i => Part(Pictures.FriendFoot, heap, i / 2, 112 + i % 2 * 2, 0.62f))];
            f.Legs = [.. Enumerable.Range(0, 8).Select(i => Part(Pictures.FriendLeg, heap, i / 2, 111 + i % 2 * 2))];
            f.Ball = ball;
            (f.Out, f.High, f.Deep, f.Steps) = (Dial(0), Dial(0), Dial(0), Dial(0));
        });
        hat = Show(Pictures.SlopeHat, 0, 0, 160, 0.8f);
    }

    /// <summary>A part in the colour of its owner.</summary>
    SceneObject Part(string picture, SceneObject under, int whose, int layer, float size = 1)
    {
        var part = Show(picture, 0, 0, layer, size, under);
        part.Get<Sprite>()!.Tint = Color.Of(riders[whose].Skin);
        return part;
    }

    /// <summary>He sits, falls or stands until he does something else.</summary>
    void Be(float at, Rider who, string state)
    {
        var animator = who.Friend.Get<CharacterAnimationController>()!.Animator;
        Lasts(at, who.Friend, "Pose", () =>
        {
            animator.Set(AnimatorNames.IsSitting, state == "Sit");
            animator.Set(AnimatorNames.IsFalling, state == "Fall");
            animator.Play(state);
        });
    }
}
