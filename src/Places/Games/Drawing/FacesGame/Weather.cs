using static Places.Games.Drawing.FacesGame.FacesGameEmotionSoundEnum;

namespace Places.Games.Drawing.FacesGame;

/// <summary>
/// Whoever was right brings his weather: sun, drizzle with a rainbow, or thunder. A snail on the lawn always dresses for the weather before.
/// </summary>
public sealed class Weather : Component
{
    enum Kind { Morning, Sun, Drizzle, Thunder }

    const float Change = 1.2f;

    static readonly Color[] Days = [new(1.06f, 1, 0.92f), new(1.16f, 1.08f, 0.9f), new(0.9f, 0.91f, 0.98f), new(0.92f, 0.84f, 0.98f)];

    readonly Dictionary<Kind, Sprite> skies = [];
    Light day = null!;
    ParticleSource rain = null!;
    Speaker noise = null!, thunder = null!;
    Sprite umbrella = null!, glasses = null!;
    Kind now;

    public FacesGameController Game { get; set; } = null!;
    public SceneObject Board { get; set; } = null!;

    public override void OnWake()
    {
        foreach (var (kind, picture) in new[] { (Kind.Morning, Pictures.WeatherMorning), (Kind.Sun, Pictures.WeatherSun), (Kind.Drizzle, Pictures.WeatherDrizzle), (Kind.Thunder, Pictures.WeatherThunder) })
        {
            skies[kind] = Board.AddSprite(picture, 0, 0, -30 + (int)kind);
            skies[kind].Tint = Color.White.Fade(kind == now ? 1 : 0);
            // At 4:3 more is seen above and below.
            skies[kind].Object.LocalScale = new(1.05f);
        }
        day = new SceneObject("Day", Object).Add<Light>(l => (l.Color, l.Object.Angles) = (Days[0], new(38, 26, 0)));
        new SceneObject("Room", Object).Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.84f, 0.8f, 0.86f)));
        rain = new SceneObject("Rain", Object) { Position = new(0, 2.3f, -0.8f), LocalAngles = new(0, 0, 174) }.Add<ParticleSource>(p =>
        {
            (p.PlaysItself, p.Rate, p.Life, p.Order) = (false, 60, (0.9f, 1.1f), 40);
            (p.Picture, p.Tint) = (Media.Find<Picture>(Pictures.Drop), Color.Of("#D6ECFF").Fade(0.8f));
            (p.Shape, p.Speed, p.Size) = (EmitShape.Fan(3, 2.4f), (2.6f, 3.2f), (0.05f, 0.085f));
        });
        noise = Object.Add<Speaker>(s => (s.Sound, s.Loop, s.Volume) = (Media.Find<Sound>(Sounds.RainLoop), true, 0));
        thunder = day.Object.Add<Speaker>();
        PutSnail();
        Game.Guessed += feeling => Bring(Of(feeling));
        Game.Ended += BringAll;
    }

    void PutSnail()
    {
        var snail = new SceneObject("Snail", Object) { Position = new(-1.42f, -0.13f, 0.1f), LocalScale = new(0.13f) };
        snail.AddSprite(Pictures.WeatherSnail, 0, 0, 2);
        snail.Add<Breathing>(b => (b.Depth, b.Seconds) = (0.04f, 2.6f));
        (umbrella, glasses) = (snail.AddSprite(Pictures.SnailUmbrella, -0.1f, 1.35f, 1), snail.AddSprite(Pictures.SnailGlasses, 0.92f, 1.6f, 3));
        Dress();
    }

    static Kind Of(FacesGameEmotionSoundEnum feeling) => feeling switch
    {
        Joy or Excitation or Interest or Surprise => Kind.Sun,
        Rage or Shock or Disgust or Contempt => Kind.Thunder,
        _ => Kind.Drizzle
    };

    void Bring(Kind next)
    {
        // She has had time to dress for what it was like until now.
        Dress();
        if (next == Kind.Thunder) Thunder();
        if (next == now) return;
        var (old, light) = (skies[now], day.Color);
        Object.Value(0, 1, Change, share =>
        {
            foreach (var (kind, sky) in skies) sky.Tint = Color.White.Fade(kind == next ? share : sky == old ? 1 : 0);
            // The old one stays behind until the new one is there.
            old.Order = -31;
            day.Color = Color.Lerp(light, Days[(int)next], share);
        }).Then(() =>
        {
            old.Tint = Color.White.Fade(0);
            old.Order = -30;
        });
        now = next;
        if (next == Kind.Thunder) Rains(200, 0.22f);
        else if (next == Kind.Drizzle) Rains(90, 0.12f);
        else
        {
            rain.Stop();
            noise.Stop();
        }
    }

    void Rains(float drops, float loud)
    {
        (rain.Rate, noise.Volume) = (drops, loud);
        rain.Play();
        if (!noise.Playing) noise.Play();
    }

    /// <summary>Both friends are outside, so the sun shines while it rains. For once the snail has dressed for everything.</summary>
    void BringAll()
    {
        Bring(Kind.Sun);
        Rains(90, 0.12f);
        umbrella.Object.Active = glasses.Object.Active = true;
        var rainbow = Board.AddSprite(Pictures.Rainbow, 0, -0.5f, -25);
        (rainbow.Tint, rainbow.DrawnSize) = (Color.White.Fade(0), new(21, 10.5f));
        rainbow.Object.FadeTo(0.85f, 2);
    }

    void Dress() => (umbrella.Object.Active, glasses.Object.Active) = (now is Kind.Drizzle or Kind.Thunder or Kind.Morning, now == Kind.Sun);

    void Thunder()
    {
        var sky = skies[Kind.Thunder];
        Object.Value(0, 1, 0.9f, t => sky.Blend = MathF.Max(0, MathF.Sin(t * 12)) * (1 - t) * 0.8f).Then(() => sky.Blend = 0);
        After(0.35f, () => thunder.PlayOnce(Media.Find<Sound>(Sounds.Thunder)));
    }
}
