namespace Places.Games.Vehicles.GrumboAppRace.Pickups;

/// <summary>
/// Puts things on a piece of road. Places are the piece's own; "foot" is a point on the ground, others are the middle of the thing:
/// <code>Pickup.Coins(piece, tune: 2, [new(20, 1.7f), new(22.8f, 1.7f), ...]);</code>
/// </summary>
public static class Pickup
{
    const int Order = 45;

    /// <summary>
    /// What rows of coins play, as numbers of the eight star sounds: do re mi so la do re mi. Old songs without fa and ti, which sound well over all of the race's music.
    /// </summary>
    static readonly int[][] Tunes =
    [
        [3, 2, 1, 2, 3, 3, 3],                  // a little lamb
        [6, 6, 6, 4, 5, 5, 4, 8, 8, 7, 7, 6],   // a farm with many animals
        [1, 1, 4, 4, 5, 5, 4],                  // a little star
        [3, 3, 3, 3, 3, 3, 3, 4, 1, 2, 3],      // bells on a sleigh
        [4, 3, 4, 3, 2, 1, 2, 1],               // a cuckoo in the wood
        [1, 2, 3, 1, 1, 2, 3, 1],               // a sleepy brother
    ];

    static readonly string[] Notes = [Sounds.Star_1, Sounds.Star_2, Sounds.Star_3, Sounds.Star_4, Sounds.Star_5, Sounds.Star_6, Sounds.Star_7, Sounds.Star_8];

    public static int Length(int tune) => Tunes[tune].Length;

    public static void Coins(SceneObject piece, int tune, params ReadOnlySpan<Vector2> places)
    {
        var sparks = Sparks(piece, Color.Of("#FFE36B"));
        for (var i = 0; i < places.Length; i++)
        {
            var note = Notes[Tunes[tune][i % Tunes[tune].Length] - 1];
            var coin = Shining(piece, Pictures.Coin, places[i], 0.85f, "#FFF2A8");
            coin.Add<Grumbo_coin>(c => (c.getClip, c.getEffect, c.idleEffect) = (Media.Find<Sound>(note), sparks, coin.Find("Glow")));
        }
    }

    public static SceneObject Diamond(SceneObject piece, Vector2 at)
    {
        var diamond = Shining(piece, Pictures.Gem, at, 0.95f, "#C8FBFF");
        diamond.Add<Grumbo_diamond>(d =>
        {
            (d.getEffect, d.idleEffect) = (Sparks(diamond, Color.Of("#A8F4FF")), diamond.Find("Glow"));
            d.getClips = Clips(Sounds.Sparkle, Sounds.Flower_3, Sounds.Flower_5);
        });
        return diamond;
    }

    public static SceneObject Magnet(SceneObject piece, Vector2 at)
    {
        var magnet = Floating(piece, "Magnet", at, Pictures.RaceMagnet);
        magnet.Add<Grumbo_magnet>(m => (m.getClip, m.getEffect, m.view) = (Media.Find<Sound>(Sounds.SwitchOn), Sparks(magnet, Color.Of("#FF8A8F")), magnet.Find("View")));
        return magnet;
    }

    /// <param name="atFinish">The last one before the finish has a sound of its own.</param>
    public static SceneObject Force(SceneObject piece, Vector2 at, bool atFinish = false)
    {
        var bottle = Floating(piece, "Force", at, Pictures.FizzBottle);
        bottle.Add<Grumbo_force>(f =>
        {
            (f.getEffect, f.view, f.isFinishBooster) = (Sparks(bottle, Color.Of("#9BEBFF")), bottle.Find("View"), atFinish);
            (f.firstActiveClip, f.secondActiveClip, f.finishActiveClip) = (Media.Find<Sound>(Sounds.Fizz_1), Media.Find<Sound>(Sounds.Fizz_2), Media.Find<Sound>(Sounds.Fizz_3));
        });
        return bottle;
    }

    /// <summary>A wall, so low that a truck bursts all of it.</summary>
    public static void Boxes(SceneObject piece, Vector2 foot)
    {
        foreach (var (x, y, angle) in new[] { (0f, 0f, 0f), (1.55f, 0.05f, 2f), (3.1f, 0, -2f), (0.75f, 1.5f, -5f), (2.35f, 1.5f, 4f) })
        {
            var box = Thing(piece, "Box", foot + new Vector2(x, y));
            var view = Look(box, Pictures.SleepyBox, Order);
            view.LocalAngles = new(0, 0, angle);
            view.Add<Breathing>(b => (b.Depth, b.Seconds) = (0.02f, 2.2f));
            box.Add<FlatBox>(b => (b.Center, b.Size, b.Trigger, b.Pickable) = (new(0, 0.75f), new(1.5f), true, false));
            box.Add<Grumbo_boxTrap>(b =>
            {
                (b.view, b.clips, b.explosionEffect) = (view, Clips(Sounds.Crash_1, Sounds.Crash_2, Sounds.Pop_2), Splinters(box));
            });
        }
    }

    /// <param name="tower">They stand one on another until a truck comes.</param>
    public static void Candies(SceneObject piece, Vector2 foot, bool tower = false)
    {
        var heap = Thing(piece, "Candies", foot);
        var trigger = new SceneObject("Trigger", heap);
        trigger.Add<FlatBox>(b => (b.Center, b.Size, b.Trigger, b.Pickable) = (new(0, 1.5f), new(4, 3), true, false));
        var activates = trigger.Add<Grumbo_activateTrigger>();
        var candies = new List<FlatBody>();
        for (var i = 0; i < 9; i++)
        {
            // A pyramid: four, three, two.
            var (row, column) = i < 4 ? (0, i) : i < 7 ? (1, i - 4) : (2, i - 7);
            var candy = new SceneObject("Candy", heap) { LocalPosition = new((column - (3 - row) / 2f) * 0.72f, 0.32f + row * 0.58f, 0), Layer = SweetsLayer };
            candy.Add<Sprite>(s => (s.Picture, s.Order, s.Tint) = (Media.Find<Picture>(Pictures.Bonbon), Order + 1, Recipes.Party[i % Recipes.Party.Length]));
            candy.Add<FlatBall>(b => (b.Radius, b.Pickable) = (0.3f, false));
            candies.Add(candy.Add<FlatBody>(b => (b.Mass, b.Kind, b.Bounce, b.SpinDrag) = (0.4f, tower ? BodyKind.Kinematic : BodyKind.Dynamic, 0.35f, 2)));
        }
        if (tower) heap.Add<Grumbo_staticCandies>(Settings);
        else heap.Add<Grumbo_candies>(Settings);
        void Settings(Grumbo_candies c) => (c.activateTrigger, c.candies, c.clip) = (activates, candies, Media.Find<Sound>(Sounds.Rustle));
    }

    public static void FireWork(SceneObject piece, Vector2 foot)
    {
        var rocket = Thing(piece, "FireWork", foot);
        var view = Look(rocket, Pictures.RoadRocket, Order - 2);
        rocket.Add<FlatBox>(b => (b.Center, b.Size, b.Trigger, b.Pickable) = (new(0, 1.5f), new(0.8f, 3), true, false));
        rocket.Add<Grumbo_fireWork>(f =>
        {
            (f.view, f.getEffect, f.getClips) = (view, Sparks(rocket, Color.Of("#FFC24D")), Clips(Sounds.Throw, Sounds.Whoosh_1));
            f.effects = [.. Enumerable.Range(0, 3).Select(i => Crown(rocket, new(3 + i * 2.6f, 5.6f + i % 2 * 1.3f, 0), Recipes.Party[i * 2]))];
        });
    }

    /// <summary>What celebrates the child's truck at the finish line.</summary>
    public static void FinishEffects(SceneObject piece, Vector2 foot)
    {
        var gate = Thing(piece, "FinishEffects", foot);
        gate.Add<FlatBox>(b => (b.Center, b.Size, b.Trigger, b.Pickable) = (new(0, 4), new(0.6f, 12), true, false));
        gate.Add<Grumbo_finishEffectTrigger>(f =>
        {
            (f.applauseCLip, f.finishFireworkClip) = (Media.Find<Sound>(Sounds.FXUnique_VictoryScreen_applause_children), Media.Find<Sound>(Sounds.Pop_4));
            f.effects = [.. Enumerable.Range(0, 3).Select(i => Effect(gate, new(2 + i * 8, 0, 0), p => { Recipes.Confetti(p); p.Size = (0.26f, 0.55f); }))];
            f.fireworks = [.. Enumerable.Range(0, 4).Select(i => Crown(gate, new(4 + i * 5, 6.5f + i % 2 * 1.5f, 0), Recipes.Party[i]))];
        });
    }

    /// <summary>Sweets roll on the road and are pushed by trucks, but trucks don't feel them.</summary>
    public const int SweetsLayer = 11;

    static SceneObject Thing(SceneObject piece, string name, Vector2 place)
    {
        var thing = new SceneObject(name, piece) { LocalPosition = place.Deep() };
        thing.Add<Speaker>();
        return thing;
    }

    /// <summary>Coins and diamonds: the picture is on the thing itself, and a light behind it.</summary>
    static SceneObject Shining(SceneObject piece, string picture, Vector2 place, float size, string light)
    {
        var thing = Thing(piece, picture, place);
        thing.LocalScale = new(size);
        thing.Add<Sprite>(s => (s.Picture, s.Order) = (Media.Find<Picture>(picture), Order));
        var glow = new SceneObject("Glow", thing) { LocalScale = new(0.9f) };
        glow.Add<Sprite>(s => (s.Picture, s.Order, s.Tint, s.Glow) = (Media.Find<Picture>(Pictures.Glow), Order - 1, Color.Of(light).Fade(0.4f), 0.2f));
        thing.Add<FlatBall>(b => (b.Radius, b.Trigger, b.Pickable) = (0.8f, true, false));
        thing.Add<Breathing>(b => (b.Float, b.Rock, b.Seconds) = (0.12f, 8, 1.7f));
        return thing;
    }

    static SceneObject Floating(SceneObject piece, string name, Vector2 place, string picture)
    {
        var thing = Thing(piece, name, place);
        Look(thing, picture, Order).Add<Breathing>(b => (b.Float, b.Rock, b.Depth, b.Seconds) = (0.18f, 10, 0.05f, 1.3f));
        thing.Add<FlatBall>(b => (b.Radius, b.Trigger, b.Pickable) = (0.95f, true, false));
        return thing;
    }

    static SceneObject Look(SceneObject thing, string picture, int order)
    {
        var view = new SceneObject("View", thing);
        view.Add<Sprite>(s => (s.Picture, s.Order) = (Media.Find<Picture>(picture), order));
        return view;
    }

    static List<Sound?> Clips(params string[] names) => [.. names.Select(Media.Find<Sound>)];

    static ParticleSource Effect(SceneObject thing, Vector3 place, Action<ParticleSource> recipe)
    {
        var effect = new SceneObject("Effect", thing) { LocalPosition = place };
        return effect.Add<ParticleSource>(p =>
        {
            recipe(p);
            (p.PlaysItself, p.Loop, p.Order) = (false, false, Order + 10);
        });
    }

    static ParticleSource Sparks(SceneObject thing, Color color) => Effect(thing, default, p =>
    {
        (p.Picture, p.Tint) = (Media.Find<Picture>(Pictures.LittleStar), color);
        p.Life = (0.3f, 0.7f); p.Shape = EmitShape.Fan(360, 0.2f); p.Speed = (2, 6); p.Drag = 2.5f; p.Spin = (-300, 300);
        p.Size = (0.2f, 0.5f); p.SizeOverLife = Curve.Smooth((0, 0.5f), (0.3f, 1), (1, 0));
    });

    static ParticleSource Splinters(SceneObject box) => Effect(box, new(0, 0.7f, 0), p =>
    {
        (p.Pictures, p.Colors) = ([Media.Find<Picture>(Pictures.Confetti)!, Media.Find<Picture>(Pictures.LittleStar)!], [Color.Of("#FFDDA0"), Color.Of("#EBA75A"), Color.Of("#FF7AA8"), Color.Of("#FFE36B")]);
        p.Bursts = [(0, 30)]; p.Life = (0.7f, 1.5f); p.Shape = EmitShape.Fan(300, 0.5f); p.Speed = (3, 11); p.Drag = 1.2f; p.Pull = new(0, -12, 0);
        p.Size = (0.3f, 0.7f); p.Angle = (0, 360); p.Spin = (-500, 500); p.SizeOverLife = Curve.Smooth((0, 1), (0.7f, 1), (1, 0));
    });

    static ParticleSource Crown(SceneObject thing, Vector3 place, Color color) => Effect(thing, place, p => StarCrown(p, color));

    /// <summary>A firework of stars. They also cover the sky behind them, otherwise nobody would see them by day.</summary>
    public static void StarCrown(ParticleSource p, Color color)
    {
        (p.Picture, p.Colors) = (Media.Find<Picture>(Pictures.LittleStar), [color, color, Color.White]);
        p.Bursts = [(0, 46), (0.12f, 20)]; p.Loop = false; p.Life = (0.8f, 1.7f); p.Shape = EmitShape.Fan(); p.Speed = (2, 8); p.Drag = 2.4f; p.Pull = new(0, -1.8f, 0);
        p.Size = (0.25f, 0.6f); p.SizeOverLife = Curve.Smooth((0, 0.4f), (0.2f, 1), (0.7f, 0.8f), (1, 0)); p.Angle = (0, 360); p.Spin = (-160, 160);
    }
}
