/*
 * Builds the stage of a film about a travelling yawn, and then has its story laid down on it.
 * Build first makes the field, the four friends with their lamps, the owl and the yawn, and keeps
 * them in fields. The story methods use those fields while they lay their cues, so they must come
 * after all of that. Dials turn one number into a look, such as dusk, a lamp's light or an open
 * beak, and the story only moves the number. Higher layers lie in front: friends from 20, owl from
 * 84, puff from 160, throat from 200.
 */
using Game.Animation;
using Game.Characters.Faces;
using Game.Video;
using Places.Television.Films.Shared;

namespace Places.Television.Films.BigYawn;

/// <summary>A yawn goes round from friend to friend, and out of the screen to those who watch.</summary>
public sealed partial class BigYawn : PuppetFilm
{
    const float Ground = -3.35f, OwlX = -6.6f, Perch = 1.15f, RopeEnds = 8.8f;

    /// <summary>One of the four, the place of his mouth, and the lamp above him.</summary>
    sealed record Sleeper(SceneObject Friend, Vector2 Mouth, Dial Lamp);

    Sleeper red = null!, zuri = null!, zimble = null!, vavo = null!;
    Sleeper[] friends = null!;
    SceneObject owl = null!, wing = null!, puff = null!, cloud = null!, throat = null!, bell = null!;
    PuppetFace owlFace = null!, puffFace = null!;
    Dial beak = null!, night = null!, dark = null!;
    ParticleSource hay = null!, dreams = null!;

    protected override void Build()
    {
        Score(Sounds.BigYawnTune);
        Shine("#FFE0C8", "#A58BD8");
        Field();
        red = Put(CharacterNamesEnum.Red, -4.7f, 20, 3.3f, 0.62f, "#FF8C7A");
        zuri = Put(CharacterNamesEnum.Zuri, -2, 34, 3, 1.5f, "#D9A5FF");
        zimble = Put(CharacterNamesEnum.Zimble, 1, 48, 3, 1.55f, "#FFC45C");
        vavo = Put(CharacterNamesEnum.Vavo, 4.6f, 62, 3, 2.1f, "#7FE0B8");
        friends = [red, zuri, zimble, vavo];
        Owl();
        Yawn();

        Evening();
        ToRed();
        ToZuri();
        ToZimble();
        ToVavo();
        OutOfTheScreen();
        Awake();
        End(55);
    }

    void Field()
    {
        Show(Pictures.HaySky, 0, 0.4f, -100);
        var stars = Show(Pictures.HayStars, 0, 0.4f, -98).Get<Sprite>()!;
        Show(Pictures.HayHills, 0, -4.6f, -90);
        var field = Show(Pictures.HayField, 0, -6.5f, -60);
        Show(Pictures.HayBale, 7.3f, Ground + 0.1f, -30, 0.75f);
        Show(Pictures.HayBale, 9, Ground + 0.2f, -32, 0.6f);
        Show(Pictures.LampPole, OwlX, Ground, -16, 0.74f);
        foreach (var x in new[] { -RopeEnds, RopeEnds }) Show(Pictures.LampPole, x, Ground + 0.15f, -22, 0.98f);
        var rope = new SceneObject("Rope", Object).Add<Line>(l => (l.Order, l.Width, l.Tint) = (-21, 0.07f, Color.Of("#5A3A55")));
        // The points are in the world, hence Object.Position is added. 25 points make 24 straight
        // pieces, enough for the sag to look round.
        rope.Points = [.. Enumerable.Range(0, 25).Select(i => Calc.Lerp(-RopeEnds, RopeEnds, i / 24f)).Select(x => Object.Position + new Vector3(x, RopeAt(x), 2))];
        // Finds by name what has been shown so far, so it must come after the hills, field, bales
        // and poles. Anything shown later keeps its colour at dusk.
        var land = Scenery(Pictures.HayHills, Pictures.HayField, Pictures.HayBale, Pictures.LampPole);
        night = Dial(0, dusk =>
        {
            stars.Tint = Color.White.Fade(dusk);
            foreach (var sprite in land) sprite.Tint = Color.Lerp(Color.White, Color.Of("#8F8AD0"), dusk);
        });
        hay = Pieces(0, 0, 190, Pictures.Leaf, "#FFE0A0 #EDB25C #D9904F", (0.14f, 0.34f), 6);
        dreams = Particles(0, 0, 150, p =>
        {
            (p.PlaysItself, p.Picture, p.Life) = (false, Media.Find<Picture>(Pictures.Bubble), 2.2f);
            (p.Shape, p.Speed, p.Sway, p.Size) = (EmitShape.Fan(30, 0.1f), (0.5f, 0.9f), 0.3f, (0.16f, 0.34f));
        });
    }

    Sprite[] Scenery(params string[] pictures) => [.. Object.AllBelow<Sprite>(sleeping: true).Where(sprite => pictures.Contains(sprite.Object.Name))];

    /// <summary>
    /// A parabola that hangs 0.6 deep: 3.08 at both ends, 2.48 in the middle, about 2.65 above Red
    /// at -4.7. Rope and lamps both use it, so the lamps stay on the rope.
    /// </summary>
    static float RopeAt(float x) => 3.08f - 0.6f * (1 - x * x / (RopeEnds * RopeEnds));

    /// <summary>
    /// The mouth is given as a height above the ground: 0.62 for Red becomes -2.73 on the stage.
    /// </summary>
    Sleeper Put(CharacterNamesEnum who, float x, int layer, float size, float mouth, string light)
    {
        Show(Pictures.Shadow, x, Ground + 0.02f, -10, 1).Get<Sprite>()!.DrawnSize = new(size * 0.75f, 0.42f);
        var friend = Friend(who, x, Ground, layer, size);
        var lamp = Show(Pictures.PaperLamp, x, RopeAt(x), -18, 0.62f);
        // The place makes each lamp swing at its own pace, from 2.53 s for Red to 3.46 s for Vavo,
        // so they never move as one.
        lamp.Add<Breathing>(b => (b.Depth, b.Rock, b.Seconds) = (0, 3, 3 + x * 0.1f));
        var glow = Show(Pictures.Glow, 0, -0.95f, -19, 2.6f, lamp).Get<Sprite>()!;
        return new(friend, new(x, Ground + mouth), Dial(1, bright =>
        {
            lamp.Get<Sprite>()!.Tint = Color.Lerp(Color.Of("#6F659E"), Color.Of(light), bright);
            glow.Tint = Color.Of(light).Fade(bright * 0.6f);
        }));
    }

    void Owl()
    {
        owl = Thing("Owl", OwlX, Perch);
        Show(Pictures.OwlBody, 0, 0, 84, 0.72f, owl);
        Show(Pictures.OwlWing, 0.5f, 1, 88, 0.68f, owl);
        // This is the wing the story turns. It is mirrored by its negative width, and lies before
        // the beak at 93 so that it can hold it shut.
        wing = Show(Pictures.OwlWing, -0.5f, 1, 96, 0.68f, owl);
        wing.LocalScale = new(-0.68f, 0.68f, 1);
        owlFace = Face(owl, 0, 1.18f, 86, "#8FA6D8", 0.5f, 0.52f, wide: 0);
        var below = Show(Pictures.OwlThroat, 0, 0.98f, 92, 0.5f, owl);
        Show(Pictures.OwlBeak, 0, 0.94f, 93, 0.5f, owl);
        // Shut, the throat has no height and cannot be seen. Fully open it is 0.6 wide and 0.9
        // high, while the beak above stays as it is.
        beak = Dial(0, open => below.LocalScale = new(0.4f + 0.2f * open, open * 0.9f, 1));
    }

    /// <summary>The yawn can be seen: a soft little cloud with a sleepy face. When nobody is left, it opens its own mouth.</summary>
    void Yawn()
    {
        // The story moves, shows and hides the puff, but sizes the cloud inside it. The face hangs
        // on the cloud and so grows with it.
        puff = Thing("Yawn", OwlX, Perch + 0.9f);
        cloud = new("Cloud", puff);
        Show(Pictures.YawnPuff, 0, 0, 160, 0.62f, cloud);
        puffFace = Face(cloud, 0, 0.1f, 162, "#FFE3D2", 0.4f, 0.5f, 0.3f, 0.36f);
        var shade = Show(Pictures.Ball, 0, 0, 205).Get<Sprite>()!;
        (shade.DrawnSize, shade.Tint) = (new(60, 60), default);
        // At 205 the shade lies before the throat and the bell too, so that at 1 it covers
        // everything.
        dark = Dial(0, black => shade.Tint = Color.Of("#2B1038").Fade(black));
        throat = Show(Pictures.YawnThroat, 0, 0, 200);
        bell = Show(Pictures.YawnBell, 0, 2.9f, 202, 1, throat);
    }

    void Stand(SceneObject friend)
    {
        var animator = friend.Get<CharacterAnimationController>()!.Animator;
        // Sets back what Sleeps sets, under the same key "Pose". Keep the key the same in both.
        Lasts(0, friend, "Pose", () =>
        {
            animator.Set(AnimatorNames.IsSleeping, false);
            animator.Play("Idle");
        });
    }

    /// <summary>He sinks down, nods off and sleeps until the end.</summary>
    void Sleeps(float at, Sleeper who)
    {
        const float lies = 4;
        var animator = who.Friend.Get<CharacterAnimationController>()!.Animator;
        // Falling asleep has 4 s before the sleeping pose takes over. For Red that is 12.9 and
        // 16.9.
        foreach (var (begins, state) in new[] { (at, "FallAsleep"), (at + lies, "Sleep") })
            Lasts(begins, who.Friend, "Pose", () =>
            {
                animator.Set(AnimatorNames.IsSleeping, true);
                animator.Play(state);
            });
        Hear(at + 0.4f, Sounds.Land, 0.6f);
        Hear(at + 3.4f, Sounds.Thud_2, 0.4f);
        who.Lamp.To(at + 3.2f, 0, 0.5f);
        // One bubble every 3.4 s, the first 0.6 s after the sleeping pose begins. None starts from
        // 53 on, as the film ends at 55.
        for (var next = at + lies + 0.6f; next < 53; next += 3.4f) Do(next, () => dreams.Emit(1, Object.Position + new Vector3(who.Mouth.X + 0.7f, Ground + 0.9f, -15)));
    }
}
