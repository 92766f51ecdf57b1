namespace Game.Characters.Clothes;

/// <summary>
/// Moves a part of a hat all the time: <c>frog.Add&lt;Antic&gt;(a => a.Plays = seconds => ...)</c>. Each one starts at a random time, so that equal hats don't move alike.
/// </summary>
public sealed class Antic : Component
{
    float seconds;

    /// <summary>Puts the part where it is after so many seconds.</summary>
    public Action<float> Plays { get; set; } = _ => { };

    public override void OnWake()
    {
        seconds = World.Looks.Float(0, 60);
        Plays(seconds);
    }

    public override void OnFrame() => Plays(seconds += Clock.Delta);

    /// <summary>Now and then a jump up, like a thing on a spring, that swings out: mostly 0, at most 1.</summary>
    public static float Boing(float seconds, float every)
    {
        var since = seconds % every;
        return MathF.Exp(-since * 2.6f) * MathF.Sin(since * 14);
    }

    /// <summary>Comes out, stays for a while, and hides again: 0 is hidden, 1 is out.</summary>
    public static float Peek(float seconds, float every, float stays)
    {
        var since = seconds % every;
        return Ease.BackOut.At(Calc.Clamp01(since / 0.4f)) * (1 - Calc.Clamp01((since - stays) / 0.25f));
    }

    /// <summary>The share of a leap that is over; 0 while it waits for the next one.</summary>
    public static float Leap(float seconds, float every, float lasts) => seconds % every / lasts is < 1 and var share ? share : 0;
}
