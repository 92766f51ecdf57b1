using Places.Games.Arcade.Shared;

namespace Places.Games.Arcade.HouseBuilder;

/// <summary>The end of the day: the pillows hum a lullaby, the dormouse climbs up to her window, and the room gets dark.</summary>
public sealed class Lullaby : Component
{
    const float Beat = 0.4f;

    /// <summary>The number of the pillow that hums, from 1, and how many beats it has for it.</summary>
    static readonly (int Pillow, float Beats)[] Tune =
    [
        (3, 0.5f), (3, 0.5f), (5, 2), (3, 0.5f), (3, 0.5f), (5, 2), (3, 0.5f), (5, 0.5f), (8, 1), (7, 1.5f), (6, 0.5f), (6, 1), (5, 1),
        (2, 0.5f), (3, 0.5f), (4, 1), (2, 1), (2, 0.5f), (3, 0.5f), (4, 2), (2, 0.5f), (4, 0.5f), (7, 0.5f), (6, 0.5f), (5, 1), (7, 1), (8, 3)
    ];

    readonly List<Pillow> pillows = [];
    SceneObject? roof;

    public Dormouse Mouse { get; set; } = null!;
    /// <summary>Lies over the picture and gets darker.</summary>
    public Image Dark { get; set; } = null!;
    public bool IsOver { get; private set; }

    public void Learn((SkyscraperGameElement Block, int Number) dropped)
    {
        if (dropped.Block.Object.Get<Pillow>() is { } pillow) pillows.Add(pillow);
        else roof = dropped.Block.Object;
    }

    public void Begin()
    {
        StartRoutine(Hum());
        StartRoutine(MoveIn());
    }

    /// <summary>Somebody large has fallen asleep, too. At each snore the roof jumps.</summary>
    public IEnumerator<Wait> Snore()
    {
        var cap = roof!.Find("Look")!;
        var home = cap.Position;
        yield return Wait.Seconds(1.5f);
        for (var i = 0; i < 3; i++)
        {
            Object.Get<Speaker>()!.PlayOnce(Media.Find<Sound>(Sounds.Snore));
            cap.MoveTo(home + new Vector3(0, 0.7f + i * 0.4f, 0), 0.9f).Ease(Ease.SineBoth);
            foreach (var pillow in pillows) pillow.Poke(0.3f);
            yield return Wait.Seconds(1);
            cap.MoveTo(home, 0.25f).Ease(Ease.QuadIn);
            yield return Wait.Seconds(0.25f);
            Object.Get<Speaker>()!.PlayOnce(Media.Find<Sound>(Sounds.Thud_1), 0.6f);
            Mouse.Wake();
            foreach (var pillow in pillows) pillow.Poke();
            yield return Wait.Seconds(0.5f);
            Mouse.Sleep();
        }
    }

    IEnumerator<Wait> Hum()
    {
        foreach (var (number, beats) in Tune)
        {
            pillows[(number - 1) % pillows.Count].Hum(0.8f);
            yield return Wait.Seconds(beats * Beat);
        }
        IsOver = true;
    }

    IEnumerator<Wait> MoveIn()
    {
        var window = roof!.Find("Window")!;
        yield return Wait.Seconds(0.6f);
        Mouse.HopTo(window.Position - new Vector3(0, 0.9f, 0), 1.2f);
        yield return Wait.Seconds(1.25f);
        Mouse.MoveIn(window);
        yield return Wait.Seconds(4);
        Object.Get<Speaker>()!.PlayOnce(Media.Find<Sound>(Sounds.SwitchOff));
        window.GetBelow<Sprite>()!.Tint = Color.Of("#5A5FA8");
        Mouse.Sleep();
        Dark.Object.FadeTo(0.5f, 1.5f);
    }
}
