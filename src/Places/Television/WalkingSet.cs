using Game.Video;

namespace Places.Television;

/// <summary>
/// The living room's television. For an evening outdoors it has come out on its own four feet. Pushed away it toddles off in a huff, called back it comes running, and when
/// it has no film to show it sleeps.
/// </summary>
public sealed partial class WalkingSet : Component, IPress
{
    /// <summary>Seconds to come, and to leave.</summary>
    public const float Coming = 1.3f, Leaving = 3.2f;

    /// <summary>Beside the house.</summary>
    static readonly Vector3 Away = new(-2.5f, 0, 10);
    /// <summary>Rounds of its legs for a metre and at most in a second, and how far a leg swings, in degrees.</summary>
    const float Rounds = 1.1f, Most = 4.5f, Swing = 34;
    /// <summary>Seconds without a film until it falls asleep.</summary>
    const float Patience = 1.2f;

    SceneObject[] legs = [];
    SceneObject body = null!;
    Sprite face = null!;
    ParticleSource dreams = null!;
    Speaker voice = null!;
    VideoViewMediator? film;
    Vector3 home, before;
    float stride, effort, lean, idle;

    public bool IsAway { get; private set; }
    /// <summary>It is on its way back.</summary>
    public bool Comes => !IsAway && Vector3.Distance(Object.Position, home) > 0.05f;

    /// <summary>Nobody wants it in the beginning.</summary>
    public bool BeginsAway { get; set; }
    /// <summary>In the middle of the glass.</summary>
    public SceneObject Screen { get; private set; } = null!;

    public override void OnStart()
    {
        home = Object.Position;
        if (BeginsAway) (IsAway, Object.Position) = (true, Away);
        before = Object.Position;
        film = ServiceLocator.Resolve<VideoViewMediator>();
    }

    /// <summary>Comes running.</summary>
    public void Come()
    {
        if (!IsAway) return;
        IsAway = false;
        Wake(Pictures.SetGlad, Sounds.Peep);
        Go(home, Coming, Ease.SineOut);
    }

    /// <summary>Toddles off in a huff.</summary>
    public void Leave()
    {
        if (IsAway) return;
        IsAway = true;
        Wake(Pictures.SetCross, Sounds.Horn_1);
        Go(Away, Leaving, Ease.SineIn);
    }

    void Go(Vector3 goal, float seconds, Ease ease)
    {
        Object.StopMotion();
        Object.MoveTo(goal, seconds).Ease(ease);
    }

    void Wake(string picture, string sound)
    {
        idle = 0;
        dreams.Stop();
        voice.Stop();
        face.Picture = Media.Find<Picture>(picture);
        voice.PlayOnce(Media.Find<Sound>(sound), 0.6f);
    }

    public override void OnFrame()
    {
        var slept = idle > Patience;
        idle = film?.IsVisible() == true || effort > 0.1f ? 0 : idle + Clock.Delta;
        if (slept == idle > Patience) return;
        if (slept)
        {
            dreams.Stop();
            voice.Stop();
            return;
        }
        face.Picture = Media.Find<Picture>(Pictures.SetAsleep);
        dreams.Play();
        (voice.Sound, voice.Loop, voice.Volume) = (Media.Find<Sound>(Sounds.Snore), true, 0.35f);
        voice.Play();
    }

    /// <summary>It steps as fast as it moves, and rocks from side to side.</summary>
    public override void OnLateFrame()
    {
        var way = Vector3.Distance(Object.Position, before);
        before = Object.Position;
        effort = Calc.Lerp(effort, Calc.Clamp01(way / MathF.Max(Clock.Delta, 1e-4f) / 0.8f), MathF.Min(1, Clock.Delta * 12));
        var last = stride;
        stride += MathF.Min(way * Rounds, Clock.Delta * Most);
        if (MathF.Floor(stride * 2) > MathF.Floor(last * 2)) voice.PlayOnce(Media.Find<Sound>(Sounds.Step_1), 0.5f);
        var turn = stride * MathF.Tau;
        for (var i = 0; i < 4; i++) legs[i].LocalAngles = new(0, 0, MathF.Sin(turn + (i is 0 or 3 ? 0 : MathF.PI)) * Swing * effort);
        body.LocalAngles = new(lean, 0, MathF.Sin(turn) * 5 * effort);
        body.LocalPosition = new(0, MathF.Abs(MathF.Cos(turn)) * 0.05f * effort, 0);
    }

    /// <summary>Somebody knocks at it.</summary>
    void IPress.OnPress(Touch touch)
    {
        if (idle > Patience) Wake(Pictures.SetGlad, Sounds.Giggle_1);
    }

    void IPress.OnRelease(Touch touch) { }
}
