using Game.Characters.Props;
using Places.Games.Drawing.Shared;

namespace Places.Games.Drawing.PaintGame;

/// <summary>The day that waits behind the grey sky. Whatever is painted free wakes up, and the light on the hill becomes that of the new sky.</summary>
sealed class BehindTheGrey : Component
{
    const int Order = PaintedOver.BelowShadows - 10;
    /// <summary>Metres behind the grey.</summary>
    const float Behind = 4;

    /// <summary>Only the land is dull as long as its sky is. The friends' faces are bright in any weather.</summary>
    static readonly Color GreySun = new(1, 0.98f, 0.98f), GreyAir = new(0.82f, 0.78f, 0.9f), GreyLand = new(0.76f, 0.78f, 0.88f);

    SkyPromise? promise;
    Uncovered free = null!;
    Model[] land = [];
    float light;
    bool begun;

    public Camera Eye { get; set; } = null!;
    public SceneObject Plane { get; set; } = null!;
    public ActiveObjectBehaviorController Brush { get; set; } = null!;
    public Light SunLight { get; set; } = null!;
    public Light RoomLight { get; set; } = null!;
    public SceneObject Land { get; set; } = null!;

    public override void OnStart() => (free, land) = (Plane.Get<Uncovered>()!, [.. Land.AllBelow<Model>()]);

    public override void OnFrame()
    {
        if (SkyPromise.Of(Sky.Common) is var chosen && chosen != promise) Dip(promise = chosen);
        if (!begun && free.IsReady) Begin();
        // A third of the plane lies outside of the picture.
        var share = MathF.Min(1, free.Share * 1.5f);
        light += (share - light) * MathF.Min(1, Clock.Delta * 2);
        (SunLight.Color, RoomLight.Color) = (Color.Lerp(GreySun, promise.Sun, light), Color.Lerp(GreyAir, promise.Air, light));
        foreach (var model in land) model.Tint = Color.Lerp(GreyLand, Color.White, light);
    }

    void Dip(SkyPromise promise)
    {
        var paint = Color.Of(promise.Paint);
        Brush.Object.Get<PaintBrush>()!.SetColor(paint);
        Brush.Object.GetBelow<ParticleSource>(sleeping: true)!.Tint = paint;
        Plane.Get<Model>()!.Own().Set("wet", Color.Lerp(paint, Color.White, 0.25f));
    }

    void Begin()
    {
        begun = true;
        if (promise == SkyPromise.Blue) Swallows();
        else if (promise == SkyPromise.Purple) Stars();
        else if (promise == SkyPromise.Red) Sunset();
        else Cranes();
    }

    // ---- what waits ----

    void Swallows()
    {
        Clouds(Color.White);
        // The last one is fat, and has to flap twice as fast.
        foreach (var (x, y, size, haste) in new[] { (0.24f, 0.72f, 0.1f, 1f), (0.42f, 0.86f, 0.085f, 1.2f), (0.6f, 0.6f, 0.095f, 0.9f), (0.8f, 0.8f, 0.09f, 1.1f), (0.5f, 0.5f, 0.14f, 2f) })
        {
            var bird = Put("Swallow", x, y, size, Pictures.SkySwallow);
            var plump = haste == 2;
            if (plump) bird.Get<Sprite>()!.DrawnSize = bird.Get<Sprite>()!.Picture!.Size * new Vector2(0.9f, 1.4f);
            var wings = bird.Add<Wings>(w => (w.Picture, w.Root, w.Beats, w.Order) = (Pictures.SkySwallowWing, new(0.25f, 0.1f), 3.2f * haste, Order));
            bird.Add<Swallow>(s => (s.Wings, s.Reach, s.Haste) = (wings, Eye.HeightAt(Far) * 0.2f, plump ? 0.7f : 0.9f + 0.2f * haste));
            Wakes(bird, Sounds.SkySwallow_1, () => bird.Get<Swallow>()!.SetOff());
        }
    }

    void Cranes()
    {
        Clouds(Color.Of("#FFF6D8"));
        var places = new[] { (0.66f, 0.78f), (0.53f, 0.86f), (0.54f, 0.68f), (0.39f, 0.91f), (0.38f, 0.58f) };
        for (var i = 0; i < places.Length; i++)
        {
            var crane = Put("Crane", places[i].Item1, places[i].Item2, 0.125f, Pictures.SkyCrane);
            var wings = crane.Add<Wings>(w =>
            {
                w.Picture = Pictures.SkyCraneWing;
                w.Root = new(-0.1f, 0.2f);
                w.Beats = 1.1f;
                w.Order = Order;
                w.Size = 0.9f;
            });
            var drift = crane.Add<Crane>(c => (c.Wings, c.Edge) = (wings, Eye.HeightAt(Far) * Eye.Aspect * 0.6f));
            // Somebody has to carry the luggage.
            if (i == places.Length - 1) new SceneObject("Suitcase", crane) { LocalPosition = new(-2.02f, -0.33f, 0) }.Add<Sprite>(s => (s.Picture, s.Order) = (Media.Find<Picture>(Pictures.SkySuitcase), Order));
            Wakes(crane, Sounds.SkyCrane_1, drift.SetOff);
        }
    }

    void Stars()
    {
        var notes = new[] { Sounds.Star_1, Sounds.Star_2, Sounds.Star_3, Sounds.Star_4, Sounds.Star_5, Sounds.Star_6, Sounds.Star_7, Sounds.Star_8 };
        var places = new[] { (0.1f, 0.62f), (0.2f, 0.84f), (0.3f, 0.56f), (0.4f, 0.76f), (0.5f, 0.92f), (0.6f, 0.6f), (0.68f, 0.88f), (0.9f, 0.56f) };
        for (var i = 0; i < places.Length; i++)
        {
            var star = Put("Star", places[i].Item1, places[i].Item2, 0.07f + i % 3 * 0.018f, Pictures.SkyStar);
            star.Add<Breathing>(b => (b.Depth, b.Rock, b.Seconds) = (0.1f, 9, 2 + i % 3 * 0.5f));
            Pops(star, notes[i]);
        }
        var moon = Put("Moon", 0.82f, 0.74f, 0.24f, Pictures.SkyMoon);
        moon.Add<Breathing>(b => (b.Rock, b.Seconds) = (5, 4));
        Pops(moon, Sounds.Snore);
    }

    void Sunset()
    {
        Clouds(Color.Of("#FFB9A6"));
        var sun = Put("Sun", 0.67f, 0.58f, 0.44f, Pictures.SkyRedSun);
        sun.Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (3, 0.02f, 4));
        // It has been waiting for its bedtime.
        Wakes(sun, Sounds.Yawn, () => sun.MoveBy(new(0, -Eye.HeightAt(Far) * 0.17f, 0), 24).Ease(Ease.SineBoth));
    }

    void Clouds(Color color)
    {
        foreach (var (x, y, size) in new[] { (0.14f, 0.5f, 0.11f), (0.33f, 0.66f, 0.08f), (0.7f, 0.72f, 0.13f), (0.9f, 0.5f, 0.09f), (0.08f, 0.84f, 0.1f) })
        {
            var cloud = Put("Cloud", x, y, size, Pictures.SkyCloud);
            (cloud.Get<Sprite>()!.Tint, cloud.Get<Sprite>()!.Order) = (color, Order - 1);
            cloud.MoveBy(new(Eye.HeightAt(Far) * 0.12f, 0, 0), 20).Ease(Ease.SineBoth).Loop(back: true);
            Wakes(cloud, Sounds.Whoosh_2, null);
        }
    }

    // ---- how it is put there ----

    float Far => Plane.Position.Z + Behind - Eye.Object.Position.Z;

    /// <param name="x">A share of the picture, as <paramref name="y"/>.</param>
    /// <param name="tall">The same for its height.</param>
    SceneObject Put(string name, float x, float y, float tall, string picture)
    {
        var thing = new SceneObject(name, Object) { Position = Eye.FromView(new(x, y, Far)) };
        var drawn = thing.Add<Sprite>(s => (s.Picture, s.Order) = (Media.Find<Picture>(picture), Order)).Picture!;
        thing.LocalScale = new(tall * Eye.HeightAt(Far) / drawn.Size.Y);
        return thing;
    }

    /// <summary>It sounds when it is painted free, and afterwards under a finger.</summary>
    void Wakes(SceneObject thing, string sound, Action? then)
    {
        var (place, size) = (Plane.Position, Plane.WorldScale);
        var way = thing.Position - Eye.Object.Position;
        var seen = Eye.Object.Position + way * ((place.Z - Eye.Object.Position.Z) / way.Z);
        free.Wakes(new((seen.X - place.X) / size.X + 0.5f, (seen.Y - place.Y) / size.Y + 0.5f), () =>
        {
            then?.Invoke();
            thing.Answers(sound);
            thing.Get<Springy>()!.Poke();
            if (then is not null) thing.PlayOnce(sound, 0.7f);
        });
    }

    void Pops(SceneObject thing, string sound)
    {
        var size = thing.LocalScale;
        thing.LocalScale = new(0.001f);
        Wakes(thing, sound, () => thing.ScaleTo(size.X, 0.7f).Ease(Ease.ElasticOut));
    }
}
