namespace Places.Stories.TicklishCloud;

/// <summary>
/// A cloud as small as a pillow. It is fond of a friend, floats over his head wherever he goes, and rains on him. When it is tickled it giggles. With each flower that it waters it
/// gets smaller and whiter.
/// </summary>
public sealed class LittleCloud : Component, IPress
{
    /// <summary>Metres from the top of his head, and from the ground below a flower, to its middle.</summary>
    const float OverHead = 0.27f, OverFlower = 0.98f;
    const float Laughs = 1.1f, Near = 0.16f;
    /// <summary>How big it is without water, and how long it stays where the child has put it.</summary>
    const float Empty = 0.66f, Stays = 1.3f;

    /// <summary>Where it sleeps, from the top of his head: beside the flower that grows there.</summary>
    static readonly Vector3 Bed = new(0.13f, 0.1f, -0.12f);
    static readonly Color Full = Color.Of("#8E9FDB"), White = Color.Of("#FFFFFF");
    static readonly string[] Giggles = [Sounds.Giggle_1, Sounds.Giggle_2, Sounds.Giggle_3];

    ActiveObjectAnimationController runner = null!;
    CloudFace face = null!;
    Shower shower = null!;
    ParticleSource haze = null!, spray = null!;
    Material skin = null!;
    SceneObject body = null!;
    Routine? errand;
    SceneObject? guest;
    Vector3? path;
    Vector3 speed, perch;
    float laughs, stays, water = 1, size, turned, wrung, hopped, whirled;
    bool held, asleep, above;

    public IReadOnlyList<ThirstyFlower> Flowers { get; set; } = [];
    public Rainbow Rainbow { get; set; } = null!;
    /// <summary>The top of the head over which it floats. Without one it stays where it has appeared.</summary>
    public SceneObject? Fond { get; set; }

    /// <summary>While it waters a flower or paints.</summary>
    public bool Busy => errand is { Running: true };
    /// <summary>While its friend gets wet.</summary>
    public bool RainsOnFriend { get; private set; }

    public override void OnWake()
    {
        body = new("Body", Object);
        (body.Add<Model>().Mesh, body.Get<Model>()!.Material) = (CloudFace.Puff(), skin = new() { Name = "Little cloud", Color = Full, Ink = 3, Gloss = 0, Rim = 0.3f, Glow = 0.25f });
        face = new SceneObject("Face", body) { LocalPosition = new(0, -0.01f, -0.115f) }.Add<CloudFace>();
        shower = new SceneObject("Shower", Object) { LocalPosition = new(0, -0.09f, 0) }.Add<Shower>();
        haze = new SceneObject("Haze", Object).Add<ParticleSource>(p =>
        {
            (p.PlaysItself, p.Picture, p.Tint) = (false, Media.Find<Picture>(Pictures.Puff), Color.White.Fade(0.85f));
            p.Shape = EmitShape.Fan(360, 0.1f);
            p.Speed = (0.5f, 1);
            p.Drag = 4;
            p.Life = (0.35f, 0.6f);
            p.Size = (0.14f, 0.24f);
        });
        spray = new SceneObject("Spray", Object) { LocalPosition = new(0, 0, -0.25f) }.Add<ParticleSource>(p =>
        {
            (p.PlaysItself, p.Picture, p.Tint) = (false, Media.Find<Picture>(Pictures.Drop), Color.Of("#A8E1FF"));
            (p.Rate, p.Life, p.Shape, p.Speed) = (60, (0.6f, 0.9f), EmitShape.Fan(200, 0.2f), (0.9f, 1.8f));
            (p.Pull, p.Size) = (new(0, -4, 0), (0.05f, 0.09f));
        });
        // Nearer than the head below it, which otherwise takes half of the taps.
        Object.Add<BoxShape>(b => (b.Center, b.Size, b.Trigger) = (new(0, 0.02f, -0.25f), new(0.62f, 0.42f, 0.7f), true));
        Object.Add<Speaker>();
        Object.Add<Springy>(s => s.Give = 0.2f);
        runner = Object.Add<ActiveObjectAnimationController>();
        Object.Add<InteractableObject>().OnInteractableInput += OnTouch;
        perch = Object.Position;
    }

    /// <summary>It pops out of nothing.</summary>
    public void Appear()
    {
        if (Object.Active) return;
        (Object.Active, size) = (true, 0);
        Play(Sounds.FXUnique_BubbleAppear);
        haze.Emit(9);
    }

    public void OnPress(Touch touch) => Giggle();
    public void OnRelease(Touch touch) { }

    public void Giggle()
    {
        (laughs, asleep) = (Laughs, false);
        Play(World.Looks.Of(Giggles));
    }

    public void Sleep() => asleep = true;

    void OnTouch(InputType type, InteractableObject sender)
    {
        if (type == InputType.StartDrag && !Busy)
        {
            held = true;
            _ = new ActionDrag(runner, default);
        }
        if (type != InputType.StopDrag || !held) return;
        _ = new ActionIdle(runner);
        (held, stays, speed) = (false, Stays, default);
    }

    /// <summary>It stays where it is for a while and looks after him.</summary>
    public void Linger(float seconds) => stays = seconds;

    /// <summary>Somebody chases it away, but not for long.</summary>
    public void FlyOff()
    {
        if (!Busy) errand = StartRoutine(FliesOff());
    }

    IEnumerator<Wait> FliesOff()
    {
        path = Flowers[Flowers.Count / 2].Object.Position + new Vector3(0, OverFlower + 0.3f, 0);
        yield return Wait.Seconds(1.3f);
        path = null;
        yield return Wait.Seconds(1);
    }

    /// <summary>It rains on the next thirsty flower and comes back. Without one it only giggles.</summary>
    public void WaterNext()
    {
        if (!Busy) errand = StartRoutine(Waters(false));
    }

    public void WaterAll()
    {
        if (!Busy) errand = StartRoutine(Waters(true));
    }

    IEnumerator<Wait> Waters(bool all)
    {
        Giggle();
        yield return Wait.Seconds(0.5f);
        foreach (var flower in Flowers)
        {
            if (flower.Fresh) continue;
            (guest, stays) = (flower.Object, 0);
            yield return Wait.Until(() => above);
            // Each flower is watered in another way.
            var way = all ? null : Flowers.Count(f => !f.Fresh) switch { 4 => Hiccups(), 3 => Sprinkle(), 2 => HeadOverHeels(), 1 => Wring(flower), _ => null };
            if (way is not null) yield return Wait.For(way);
            else yield return Wait.Seconds(0.55f);
            flower.Drink();
            water = Flowers.Count(f => !f.Fresh) / (float)Flowers.Count;
            yield return Wait.Seconds(0.45f);
            if (!all) break;
        }
        guest = null;
        yield return Wait.Seconds(0.5f);
    }

    /// <summary>From so much laughing it has the hiccups, the last one a big one.</summary>
    Tween Hiccups()
    {
        const int count = 3;
        const float seconds = 2.1f;
        for (var i = 0; i < count; i++)
        {
            var sound = i == count - 1 ? Sounds.Hiccup_Big : Sounds.Hiccup_1;
            After(i * seconds / count, () => Play(sound));
        }
        return Object.Value(0, count, seconds, way => hopped = MathF.Max(0, MathF.Sin(way % 1 * 2 * MathF.PI)) * (way < count - 1 ? 0.09f : 0.2f)).Ease(Ease.Linear);
    }

    /// <summary>It whirls round like a lawn sprinkler, and the drops fly far.</summary>
    Tween Sprinkle()
    {
        Play(Sounds.Whoosh_1);
        spray.Play();
        return Object.Value(0, 1080, 1.7f, angle => whirled = angle).Ease(Ease.SineBoth).Then(() =>
        {
            whirled = 0;
            spray.Stop();
        });
    }

    /// <summary>It laughs so much that it turns over, and over again.</summary>
    Tween HeadOverHeels()
    {
        Giggle();
        Play(Sounds.Whoosh_2);
        return Object.Value(0, -720, 1.3f, angle => turned = angle).Ease(Ease.SineBoth);
    }

    /// <summary>There is only one drop left in it.</summary>
    Tween Wring(ThirstyFlower flower)
    {
        water = 0;
        Play(Sounds.Squeak_2);
        After(0.9f, () => Drip(Object.Position + new Vector3(0, -0.16f, -0.2f), OverFlower - flower.Tall - 0.1f, 1.6f, Object));
        return Object.Value(0, 1, 1.4f, way => wrung = MathF.Sin(way * MathF.PI));
    }

    /// <summary>A single drop falls so far.</summary>
    /// <param name="sounds">Makes its sound: the drop itself is gone by then.</param>
    public static void Drip(Vector3 from, float metres, float size, SceneObject sounds)
    {
        var drop = new SceneObject("Drop") { Position = from };
        drop.Add<Sprite>(s => (s.Picture, s.Tint, s.DrawnSize) = (Media.Find<Picture>(Pictures.Drop), Color.Of("#8FD8FF"), new Vector2(0.09f, 0.13f) * size));
        drop.MoveBy(new(0, -metres, 0), 0.5f).Ease(Ease.QuadIn).Then(() =>
        {
            sounds.PlayOnce(Sounds.Drop_1);
            drop.Destroy();
        });
    }

    /// <summary>Without water only colours come out of it: it flies along the sky and leaves two stripes.</summary>
    public void Paint(bool all = false)
    {
        if (!Busy) errand = StartRoutine(Paints(all));
    }

    IEnumerator<Wait> Paints(bool all)
    {
        Giggle();
        do
        {
            path = Rainbow.Before(0, Object.Position.Z);
            yield return Wait.Seconds(0.7f);
            Play(Sounds.Whoosh_2);
            yield return Wait.For(Object.Value(0, 1, 1.3f, way =>
            {
                path = Rainbow.Before(way, Object.Position.Z);
                Rainbow.Sweep(way);
            }).Ease(Ease.SineBoth));
        }
        while (all && !Rainbow.Done);
        path = null;
        Giggle();
    }

    void Play(string sound) => Object.PlayOnce(sound);

    Vector3 Goal() => path ?? (guest is { } flower ? flower.Position + new Vector3(0, OverFlower, -0.05f)
        : Fond.Alive() is { } head ? head.Position + (asleep ? Bed : new(0, OverHead, -0.03f))
        : perch) + new Vector3(0, MathF.Sin((float)Clock.Now * 2.1f) * 0.02f, 0);

    public override void OnLateFrame()
    {
        var (delta, goal) = (Clock.Delta, Goal());
        stays = MathF.Max(0, stays - delta);
        if (!held && stays == 0) Object.Position = Calc.SmoothDamp(Object.Position, goal, ref speed, path is null ? 0.3f : 0.09f, delta);
        above = path is null && !held && stays == 0 && size > 0.5f && (guest ?? Fond) is not null && MathF.Abs(Object.Position.X - goal.X) < Near;
        shower.On = above && water > 0;
        RainsOnFriend = shower.On && guest is null;
        shower.Ends = guest is null && Fond is { } head ? head.Position.Y : 0;

        // It grows when it appears, and shrinks with its water.
        size = Calc.Lerp(size, Empty + (1 - Empty) * water, 1 - MathF.Exp(-6 * delta));
        skin.Color = Color.Lerp(White, Full, water * 1.2f);
        laughs = MathF.Max(0, laughs - delta);
        var shakes = MathF.Sin(laughs * 42) * MathF.Min(1, laughs * 2);
        body.LocalScale = new(size * (1 - 0.4f * wrung), size * (1 + shakes * 0.06f + 0.25f * wrung), size);
        body.LocalPosition = new(0, hopped, 0);
        body.LocalAngles = new(0, whirled, shakes * 9 - Math.Clamp(speed.X * 12, -25, 25) + turned);
        face.Show(laughs > 0 || held ? CloudFace.Mood.Laughing : asleep ? CloudFace.Mood.Asleep : CloudFace.Mood.Awake);
    }
}
