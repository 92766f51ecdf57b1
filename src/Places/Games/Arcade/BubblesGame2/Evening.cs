namespace Places.Games.Arcade.BubblesGame2;

/// <summary>Within a few minutes the sun goes down behind the lavender, the stars come out, and who lies there falls asleep.</summary>
public sealed class Evening : Component
{
    /// <summary>Seconds until it is night, and from one change of the light to the next.</summary>
    const float Sets = 150, Step = 0.2f;

    static readonly Color SunEarly = Color.Of("#FFF0B8"), SunRed = Color.Of("#FFB25E");

    /// <summary>How the sky looks early and when the sun goes down: no two evenings are alike.</summary>
    static readonly (SkyLook Early, SkyLook Red)[] Evenings =
    [
        (new(Color.Of("#6C63C9"), Color.Of("#FF9FB0"), Color.Of("#FFD9A0")), new(Color.Of("#4A3FA5"), Color.Of("#F0709A"), Color.Of("#FFA15E"))),
        (new(Color.Of("#4C9BE8"), Color.Of("#F5B5E0"), Color.Of("#FFE0B0")), new(Color.Of("#4A55C4"), Color.Of("#FF8FA8"), Color.Of("#FFC86E"))),
        (new(Color.Of("#9A5FD0"), Color.Of("#FFA88A"), Color.Of("#FFE88F")), new(Color.Of("#5B3FA8"), Color.Of("#FF6F6E"), Color.Of("#FFBE5E")))
    ];
    static readonly SkyLook
        Late = new(Color.Of("#151A4F"), Color.Of("#2E3A8C"), Color.Of("#6A5CB8")) { Sun = Color.Of("#FFF7DC"), SunSize = 2.2f, Stars = 1 };

    readonly (SkyLook Early, SkyLook Red) evening = World.Looks.Of(Evenings);
    (Material Look, Color Bright)[] lawn = [];
    float share = -1;

    public Sky Sky { get; set; } = null!;
    public Light Sun { get; set; } = null!;
    public Light Room { get; set; } = null!;
    public List<Sprite> Field { get; set; } = [];
    /// <summary>The ground and what grows on it.</summary>
    public SceneObject Lawn { get; set; } = null!;
    /// <summary>From 0, when the sun still stands in the sky, to 1, when it is night.</summary>
    public float Share => Math.Max(0, share);

    public override void OnStart()
    {
        lawn = [.. Lawn.AllBelow<Model>().Select(static part => part.Own()).Select(static look => (look, look.Color))];
        var began = Clock.Now;
        After(0, () => Show(Calc.Clamp01((float)(Clock.Now - began) / Sets)), every: Step);
    }

    void Show(float now)
    {
        if (now == share) return;
        share = now;
        var (from, to, part) = now < 0.5f ? (evening.Early, evening.Red, now * 2) : (evening.Red, Late, now * 2 - 1);
        // The sun sinks at the left; then the moon rises at the right.
        var place = now < 0.7f ? new Vector2(-13, 6.5f - now * 16) : new Vector2(12, -4 + (now - 0.7f) * 34);
        Sky.Look = new(Color.Lerp(from.Top, to.Top, part), Color.Lerp(from.Middle, to.Middle, part), Color.Lerp(from.Horizon, to.Horizon, part))
        {
            Sun = now < 0.7f ? Color.Lerp(SunEarly, SunRed, now / 0.7f) : Late.Sun, SunSize = now < 0.7f ? 4.2f + now : Late.SunSize, SunPlace = place, Stars = Calc.Clamp01(now * 3 - 2)
        };
        var dark = Calc.Clamp01(now * 1.6f - 0.6f);
        Sun.Color = Color.Lerp(new(1.1f, 0.86f, 0.78f), new(1, 0.86f, 0.9f), dark);
        Room.Color = Color.Lerp(new(0.78f, 0.64f, 0.86f), new(0.72f, 0.66f, 0.9f), dark);
        var tint = Color.Lerp(Color.White, Color.Of("#7F83D6"), dark);
        foreach (var sprite in Field) sprite.Tint = tint;
        foreach (var (look, bright) in lawn) look.Color = bright * tint;
    }
}
