namespace Game.Games.Vehicles.Shared;

/// <summary>The sound of the motor: low when the truck stands, higher when it pulls, and loud only while the pedal is pressed.</summary>
public sealed class EngineSound : Component
{
    Speaker? _speaker;

    public Truck? Truck { get; set; }
    public Sound? Sound { get; set; }
    /// <summary>The lowest and the highest pitch; 1 is the pitch of the recording.</summary>
    public Between Pitch { get; set; } = (0.8f, 1.7f);
    public float Volume { get; set; } = 0.5f;

    public override void OnStart()
    {
        _speaker = Object.Add<Speaker>(s => (s.Sound, s.Loop, s.Pitch, s.Volume) = (Sound, true, Pitch.From, 0));
        _speaker.Play();
    }

    public override void OnFrame()
    {
        if (_speaker is null || Truck.Alive() is not { } truck) return;
        var pulls = truck.Pedal != 0 || truck.Boosted;
        var haste = MathF.Abs(truck.Driven?.MotorSpeed ?? 0) / truck.Power;
        // The pedal changes the sound at once, before the truck gets faster.
        var pitch = Calc.Lerp(Pitch.From, Pitch.To, haste * 0.75f + (pulls ? 0.25f : 0));
        _speaker.Pitch = Calc.Lerp(_speaker.Pitch, pitch, 5 * Clock.Delta);
        _speaker.Volume = Calc.Lerp(_speaker.Volume, Volume * (pulls ? 1 : 0.45f), 6 * Clock.Delta);
    }
}
