using Game.Audio.Rhythm;
using Game.Sets;

namespace Places.Games.Music.RhythmShooterGame;

/// <summary>A guest who has got cheese, and thanks with music. All hop on the same beat, clap lids and drum with spoons, and go on when the tune is over.</summary>
public sealed class BandMouse : Component
{
    const float High = 0.17f, Spoon = 0.25f, Lid = 0.16f;

    readonly List<SceneObject> hands = [];
    RhythmService? clock;
    Vector3 seat;
    SceneObject body = null!;
    int last;

    /// <summary>From 1. Odd ones have spoons, even ones lids.</summary>
    public int Number { get; set; }
    bool HasLids => Number % 2 == 0;

    public override void OnStart()
    {
        (clock, seat, body) = (ServiceLocator.Resolve<RhythmService>(), Object.Position, Object.Find("Whole")!);
        foreach (var side in new[] { -1, 1 })
        {
            var hand = new SceneObject("Hand", body) { LocalPosition = new(side * 0.3f, 0.2f, 0.42f) };
            if (HasLids)
            {
                hand.Show("Lid", Forms.Cylinder(0.17f, 0.03f, 0.01f, 28), default, "#C9D6F2", ink: 3).LocalAngles = new(0, 0, 90);
                hand.Show("Knob", Forms.Ball(0.045f, 12), new(side * 0.05f, 0, 0), "#FF8FA8", ink: 2);
            }
            else
            {
                hand.Show("Grip", Forms.Cylinder(0.022f, 0.34f, 0.01f, 12), new(0, 0.1f, 0), "#E3A86B", ink: 2);
                hand.Show("Bowl", Forms.Ball(0.07f, 16), new(0, 0.3f, 0), "#E3A86B", ink: 2).LocalScale = new(1, 1.3f, 0.5f);
            }
            hands.Add(hand);
        }
    }

    /// <summary>The beats since the tune began. When there is none, they count on by themselves.</summary>
    float Beats
    {
        get
        {
            var beat = clock.Alive()?.melody is { tact: > 0 } melody ? melody.tact : 0.5f;
            return (clock.Alive() is { IsPlaying: true, currentAudioSource.Playing: true } tune ? tune.GetTime() : (float)(Clock.Now % 3600)) / beat;
        }
    }

    public override void OnFrame()
    {
        var beats = Beats;
        var (number, share) = ((int)beats, beats - MathF.Floor(beats));
        Object.Position = seat + new Vector3(0, High * Calc.Arc(share), 0);
        // Lids meet on each fourth beat, spoons come down by turns.
        for (var i = 0; i < hands.Count; i++)
        {
            var side = i * 2 - 1;
            if (HasLids) hands[i].LocalPosition = hands[i].LocalPosition with { X = side * (0.06f + 0.3f * MathF.Abs(MathF.Sin(beats * MathF.PI / 2))) };
            else hands[i].LocalAngles = new(40 + 45 * side * MathF.Cos(beats * MathF.PI), 0, -12 * side);
        }
        if (number == last) return;
        last = number;
        Play(number);
    }

    /// <summary>The first four of them are enough to be heard.</summary>
    void Play(int beat)
    {
        if (Number > 4 || HasLids && beat % 4 != Number % 4) return;
        Object.PlayOnce(HasLids ? Sounds.Tambourine : Number == 1 ? Sounds.Knock_1 : Sounds.Knock_2, HasLids ? Lid : Spoon);
    }
}
