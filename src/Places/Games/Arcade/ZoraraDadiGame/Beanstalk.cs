using Game.Effects.Followers;
using Places.Games.Arcade.ZoraraDadiGame.Column;

namespace Places.Games.Arcade.ZoraraDadiGame;

/// <summary>All that grows, flies and lies on the way up. A finger doesn't touch these things: they are only for feet.</summary>
static class Beanstalk
{
    /// <summary>Half the width of a leaf, and how far to the side one can grow.</summary>
    const float HalfLeaf = 0.9f, Aside = 1.6f;
    /// <summary>What one stands on lies behind the feet.</summary>
    const float Behind = 0.6f;

    static readonly AnimatorPlan Gives = AnimatorPlan.Answers("Leaf", new Clip("Push", 0.6f)
        .Key(0, "Look up0 z0").Key(0.08f, "Look up-.16 z-4").Key(0.24f, "Look up.07 z3").Key(0.4f, "Look up-.03 z-1").Key(0.6f, "Look up0 z0"));

    static readonly Template Dew = Scraps("Dew", Pictures.Drop, 5, 0.1f, "#D8F6FF"), Crumbs = Scraps("Crumbs", Pictures.Leaf, 12, 0.22f, "#C98A4B", "#E3B068", "#8E5A30");

    public static readonly Template
        Leaf = new("Leaf", () =>
        {
            var leaf = Platform("Leaf", World.Looks.Likely(0.3f) ? Pictures.BeanLeafYoung : Pictures.BeanLeaf, new(2.1f, 0.84f), [Sounds.Flower_1, Sounds.Flower_2, Sounds.Flower_3]);
            leaf.canTeleportTo = true;
            leaf.Object.Add<GrowsFromStalk>();
            return leaf.Object;
        }),
        Blossom = new("Blossom", () =>
        {
            var blossom = Platform("Blossom", Pictures.BeanBlossom, new(2, 1.05f), [Sounds.Boing_1]);
            blossom.force = 1.45f;
            blossom.Object.Add<GrowsFromStalk>();
            return blossom.Object;
        }),
        Dry = new("Dry leaf", () =>
        {
            var leaf = Platform("Dry leaf", Pictures.BeanLeafDry, new(1.9f, 0.8f), [Sounds.Rustle]);
            (leaf.badPlatform, leaf.removeEffect) = (true, Crumbs);
            leaf.Object.Add<GrowsFromStalk>();
            return leaf.Object;
        }),
        Ladybird = new("Ladybird", () =>
        {
            var way = new SceneObject("Ladybird way");
            var bird = Platform("Ladybird", Pictures.BeanLadybird, new(2.05f, 1.3f), [Sounds.Boing_2]).Object;
            bird.MoveUnder(way);
            var wings = bird.Find("Look")!.AddSprite(Pictures.BeanWings, 0.1f, 0.12f, -1);
            wings.Object.Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (0, 0.35f, 0.12f));
            bird.Add<PatrollEffect>(p => (p.path, p.speed, p.autoStart) = (Turns(way, 1.1f), 0.75f, true));
            bird.Add<FliesAhead>();
            return way;
        }),
        Star = new("Star", () =>
        {
            var star = new SceneObject("Star");
            var look = star.AddSprite(Pictures.BeanStar, 0, 0.42f, 4);
            look.Object.LocalPosition += new Vector3(0, 0, 0.2f);
            look.Object.LocalScale = new(0.62f);
            look.Object.Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (7, 0.05f, 2.2f));
            star.Add<FlatBall>(b => (b.Center, b.Radius, b.Trigger, b.Pickable) = (new(0, 0.3f), 0.5f, true, false));
            star.Add<ZoraraDadiGamePrize>(p => (p.removeEffect, p.effectPlace) = (Bursts.Tap, look.Object));
            return star;
        }),
        Cloud = new("Little cloud", () =>
        {
            var way = new SceneObject("Cloud way");
            var cloud = new SceneObject("Little cloud", way);
            var body = new SceneObject("Body", cloud) { LocalPosition = new(0, 0, 0.3f), LocalScale = new(2) };
            var skin = body.Add<Model>(m => (m.Mesh, m.Material) = (CloudFace.Puff(), new() { Name = "Little cloud", Color = Color.Of("#C9D6F5"), Ink = 4, Gloss = 0, Rim = 0.3f, Glow = 0.25f }));
            var face = new SceneObject("Face", body) { LocalPosition = new(0, -0.01f, -0.115f) }.Add<CloudFace>();
            // Who bumps his head on it is pushed down, too.
            cloud.Add<FlatBox>(b => (b.Center, b.Size, b.Trigger, b.Pickable) = (new(0, -0.1f), new(0.9f, 0.75f), true, false));
            cloud.Add<Speaker>(s => s.Sound = Media.Find<Sound>(Sounds.Giggle_2));
            cloud.Add<ZoraraDadiGameObstacle>(o => (o.meshRenderer, o.blinkColor) = (skin, Color.Of("#FF9EC4")));
            cloud.Add<PatrollEffect>(p => (p.path, p.speed, p.autoStart) = (Turns(way, 0.8f), 0.6f, true));
            cloud.Add<Ticklish>(t => t.Face = face);
            return way;
        }),
        /// <summary>Catches two friends at once.</summary>
        BigCloud = new("Big cloud", () =>
        {
            var cloud = Ending("Big cloud", Pictures.BeanCloud, new(5.2f, 2), 1.5f);
            // It faces the child when it has been turned around.
            cloud.Find("Look")!.LocalAngles = new(0, 180, 0);
            cloud.Find("Look")!.LocalPosition = new(0, 0, -Behind);
            return cloud;
        }),
        Moon = new("Moon", () =>
        {
            var moon = Ending("Moon", Pictures.BeanMoon, new(5.6f, 2.8f), 1.4f);
            moon.Find("Look")!.LocalPosition = new(0, 0.35f, -0.9f);
            return moon;
        });

    /// <summary>The two ends of a way to and fro.</summary>
    static List<SceneObject> Turns(SceneObject way, float aside) => [.. new[] { -aside, aside }.Select(x => new SceneObject("Turn", way) { LocalPosition = new(x, 0, 0) })];

    /// <summary>Something to land on. Its surface lies at its own height.</summary>
    public static ZoraraDadiGamePlatform Platform(string name, string picture, Vector2 size, IReadOnlyList<string> sounds, float half = HalfLeaf)
    {
        var thing = new SceneObject(name);
        var look = new SceneObject("Look", thing) { LocalPosition = new(0, 0, Behind) };
        look.Add<Sprite>(s => (s.Picture, s.DrawnSize) = (Media.Find<Picture>(picture), size));
        thing.Add<FlatEdge>(e => (e.Points, e.OneWay, e.Pickable) = ([new(-half, 0), new(half, 0)], true, false));
        thing.Add<Speaker>(s => s.Volume = 0.35f);
        thing.Add<Animator>(a => a.Plan = Gives);
        return thing.Add<ZoraraDadiGamePlatform>(p =>
        {
            p.animator = thing.Get<Animator>();
            p.Look = look;
            p.EffectPlace = look;
            p.PushEffect = Dew;
            p.pushSound = Media.Find<Sound>(World.Looks.Of(sounds));
            p.SpawnPlace = new("Spawn place", thing) { LocalPosition = new(0, 0.01f, 0.2f) };
        });
    }

    /// <summary>Room for four.</summary>
    static SceneObject Ending(string name, string picture, Vector2 size, float apart)
    {
        var platform = Platform(name, picture, size, [Sounds.Boing_2], size.X / 2 - 0.4f);
        platform.canTeleportTo = true;
        var places = new[] { -0.5f, 0.5f, -1.5f, 1.5f }.Select((x, i) => new SceneObject($"End place {i + 1}", platform.Object) { LocalPosition = new(x * apart, 0.01f, 0) }).ToArray();
        (platform.EndPlace1, platform.EndPlace2, platform.EndPlace3, platform.EndPlace4) = (places[0], places[1], places[2], places[3]);
        return platform.Object;
    }

    public static readonly Template RandomLevel = new("Random level", () => new SceneObject("Random level").Add<ZoraraDadiGameLevelRandom>(l =>
    {
        l.Platform = Leaf;
        l.BonusPlatform = Blossom;
        l.PlatformMoving = Ladybird;
        l.PlatformBad = Dry;
        l.Prize = Star;
        l.Obstacle = Cloud;
        (l.xMin, l.xMax) = (-Aside, Aside);
    }).Object);

    /// <summary>A last leaf, and a blossom that throws one up into the moon.</summary>
    public static readonly Template EndLevel = new("End level", () =>
    {
        var level = new SceneObject("End level").Add<ZoraraDadiGameLevel>(l => l.Height = 5);
        Put(level.Object, Leaf, -0.8f, 1);
        Put(level.Object, Blossom, 0.7f, 2);
        Put(level.Object, Moon, 0, 3.4f);
        level.Object.Add<Stalk>(s => s.Top = 3);
        return level.Object;
    });

    public static SceneObject Put(SceneObject level, Template template, float x, float y)
    {
        var thing = template.Create(level);
        thing.LocalPosition = new(x, y, 0);
        return thing;
    }

    static Template Scraps(string name, string picture, int count, float size, params string[] colors) => new(name, () =>
    {
        var burst = new SceneObject(name);
        burst.Add<ParticleSource>(p =>
        {
            p.Picture = Media.Find<Picture>(picture);
            p.Colors = [.. colors.Select(Color.Of)];
            p.Bursts = [(0, count)];
            p.Loop = false;
            p.Order = 6;
            (p.Shape, p.Speed, p.Pull, p.Life) = (EmitShape.Fan(150, 0.6f), (1, 2.4f), new(0, -6, 0), (0.5f, 0.9f));
            (p.Size, p.Spin) = ((size * 0.7f, size * 1.4f), (-200, 200));
        });
        return burst;
    });
}

/// <summary>The stalk, with pods and tendrils. It reaches from the end of the way down to its beginning.</summary>
sealed class Stalk : Component
{
    const float Piece = 4.8f, Depth = 0.9f;

    /// <summary>How high it ends above this object.</summary>
    public float Top { get; set; }

    public override void OnStart()
    {
        var stalk = new SceneObject("Stalk", Object) { LocalPosition = new(0, 0, Depth) };
        for (var y = Top - Piece; Object.Position.Y + y > -Piece; y -= Piece)
        {
            stalk.AddSprite(Pictures.BeanStalk, 0, y, -6).DrawnSize = new(1.3f, Piece + 0.02f);
            if (Object.Position.Y + y < 0) break;
            foreach (var (picture, size) in new[] { (Pictures.BeanTendril, 0.8f), (Pictures.BeanPod, 0.62f) })
            {
                var side = World.Looks.Likely(0.5f) ? 1 : -1;
                var extra = stalk.AddSprite(picture, side * 0.3f, y + World.Looks.Float(0.3f, Piece), -7).Object;
                extra.LocalScale = new(side * size, size, 1);
                extra.Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (3, 0, World.Looks.Float(2.5f, 4)));
            }
        }
    }
}

/// <summary>Draws the stem that leads from the stalk to this leaf, and turns its tip away from the stalk.</summary>
sealed class GrowsFromStalk : Component
{
    /// <summary>Where the leaf begins, from its middle.</summary>
    const float Foot = 0.88f;

    public override void OnStart()
    {
        var (look, x) = (Object.Find("Look")!, Object.LocalPosition.X);
        look.Get<Sprite>()!.FlipX = x < 0;
        var gap = MathF.Abs(x) - Foot;
        if (gap < 0.1f) return;
        var stem = look.AddSprite(Pictures.BeanStem, x < 0 ? Foot : -Foot, -0.02f, -1);
        (stem.DrawnSize, stem.FlipX) = (new(gap + 0.12f, 0.4f), x < 0);
    }
}

/// <summary>Its head looks to where it flies.</summary>
sealed class FliesAhead : Component
{
    float before;

    public override void OnFrame()
    {
        var x = Object.Position.X;
        if (x != before) foreach (var picture in Object.AllBelow<Sprite>()) picture.FlipX = x > before;
        before = x;
    }
}

/// <summary>Laughs for a moment when somebody has bumped into it. The third time it laughs so much that it floats away, and the way is free.</summary>
sealed class Ticklish : Component
{
    const int Laughs = 3;
    const float LaughSeconds = 1.2f;

    int laughs;
    double calmAt;

    public CloudFace Face { get; set; } = null!;

    public override void OnStart() => Face.Show(CloudFace.Mood.Awake);

    public override void OnTriggerStart(Collider other)
    {
        if (Clock.Now < calmAt) return;
        calmAt = Clock.Now + LaughSeconds;
        Face.Show(CloudFace.Mood.Laughing);
        if (++laughs < Laughs) After(LaughSeconds, () => Face.Show(CloudFace.Mood.Awake));
        else FloatAway();
    }

    void FloatAway()
    {
        Object.Get<FlatBox>()!.Enabled = false;
        Object.Get<PatrollEffect>()!.Enabled = false;
        Object.MoveBy(new(Object.Position.X < 0 ? -12 : 12, 5, 0), 5).Ease(Ease.SineIn);
        Object.Destroy(5);
    }
}
