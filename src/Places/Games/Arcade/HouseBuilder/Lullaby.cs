using Places.Games.Arcade.Shared;

namespace Places.Games.Arcade.HouseBuilder;

/// <summary>The end of the day: the pillows hum a lullaby, the dormouse climbs up to her window, and the room gets dark. A child who hums along has time for it.</summary>
public sealed class Lullaby : Component
{
    const float Beat = 0.4f, Pause = 2.5f, Longest = 12, Night = 0.32f;

    /// <summary>The number of the pillow that hums, from 1, and how many beats it has for it.</summary>
    static readonly (int Pillow, float Beats)[] Tune =
    [
        (3, 0.5f), (3, 0.5f), (5, 2), (3, 0.5f), (3, 0.5f), (5, 2), (3, 0.5f), (5, 0.5f), (8, 1), (7, 1.5f), (6, 0.5f), (6, 1), (5, 1),
        (2, 0.5f), (3, 0.5f), (4, 1), (2, 1), (2, 0.5f), (3, 0.5f), (4, 2), (2, 0.5f), (4, 0.5f), (7, 0.5f), (6, 0.5f), (5, 1), (7, 1), (8, 3)
    ];

    readonly List<Pillow> pillows = [];
    SceneObject? roof;
    Duck duck = null!;
    double ended = double.MaxValue, played;

    public Dormouse Mouse { get; set; } = null!;
    /// <summary>Lies over the picture and gets darker.</summary>
    public Image Dark { get; set; } = null!;
    /// <summary>The tune is over, and nobody has touched a pillow for a moment.</summary>
    public bool IsOver => Clock.Now > ended && Clock.Now > Math.Min(played + Pause, ended + Longest);

    public void Learn((SkyscraperGameElement Block, int Number) dropped)
    {
        if (dropped.Block.Object.Get<Pillow>() is { } pillow) pillows.Add(pillow);
        else roof = dropped.Block.Object;
    }

    /// <summary>From now on, who touches a pillow hears its note.</summary>
    public void Begin()
    {
        foreach (var pillow in pillows)
            pillow.Touched = () =>
            {
                pillow.Hum();
                played = Clock.Now;
            };
        duck = Duck.Put(Object, roof!.Position - new Vector3(-0.2f, 0.12f, 0));
        duck.GoToBed(Color.Of("#FFF6D8"));
        StartRoutine(Hum());
        StartRoutine(MoveIn());
    }

    /// <summary>Somebody large has fallen asleep, too. At each snore the roof jumps higher, and below it somebody else has a bed.</summary>
    public IEnumerator<Wait> Snore()
    {
        yield return Wait.Seconds(1.5f);
        foreach (var (high, stays) in new[] { (0.7f, 0), (1.1f, 0), (1.75f, 1.6f) })
        {
            Play(Sounds.Snore, 1);
            Cap.MoveTo(new(0, high, 0), 0.9f, local: true).Ease(Ease.SineBoth);
            Cap.PunchTurn(new(0, 0, high * 4), 1.2f);
            foreach (var pillow in pillows) pillow.Swell(0.12f, 0.9f);
            yield return Wait.Seconds(1);
            if (stays > 0)
            {
                // Who looks in there? The roof hangs in the air until she has quacked.
                duck.Quack();
                Dark.Object.FadeTo(0.1f, 0.4f);
                yield return Wait.Seconds(stays);
                duck.Sleep();
                Dark.Object.FadeTo(Night, 0.4f);
            }
            DropRoof();
            yield return Wait.Seconds(0.25f);
            Play(Sounds.Thud_1, 0.6f);
            Mouse.Wake();
            foreach (var pillow in pillows) pillow.Poke();
            yield return Wait.Seconds(0.5f);
            Mouse.Sleep();
        }
        yield return Wait.Seconds(1);
    }

    /// <summary>What one sees of the roof.</summary>
    SceneObject Cap => roof!.Find("Look")!;

    public void DropRoof()
    {
        Cap.StopMotion();
        Cap.MoveTo(default, 0.25f, local: true).Ease(Ease.QuadIn);
    }

    void Play(string sound, float volume) => Object.PlayOnce(sound, volume);

    IEnumerator<Wait> Hum()
    {
        foreach (var (number, beats) in Tune)
        {
            pillows[(number - 1) % pillows.Count].Hum(0.8f);
            yield return Wait.Seconds(beats * Beat);
        }
        ended = Clock.Now;
    }

    IEnumerator<Wait> MoveIn()
    {
        var window = roof!.Find("Window")!;
        yield return Wait.Seconds(0.6f);
        Mouse.HopTo(window.Position - new Vector3(0, 0.9f, 0), 1.2f);
        yield return Wait.Seconds(1.25f);
        Mouse.MoveIn(window);
        yield return Wait.Seconds(4);
        Play(Sounds.SwitchOff, 1);
        window.GetBelow<Sprite>()!.Tint = Color.Of("#5A5FA8");
        Mouse.Sleep();
        Dark.Object.FadeTo(Night, 1.5f);
    }
}
