namespace Engine.Sounds;

/// <summary>Updates all speakers by the real length of the frame, and moves the mixer's groups towards the last snapshot.</summary>
static class SoundRunner
{
    internal static readonly Mixer Mixer = new();
    internal static readonly Crew<Speaker> Live = new(static speaker => speaker.Advance(Clock.RealDelta));
    static readonly List<(SoundGroup Group, float FromVolume, float Volume, float FromPass, float Pass)> Going = [];
    static float time, length;

    internal static void GoTo((SoundGroup Group, float Volume, float LowPass)[] settings, float seconds)
    {
        Going.Clear();
        foreach (var (group, volume, pass) in settings) Going.Add((group, group.Volume, volume, group.LowPass, pass));
        (time, length) = (0, seconds);
        if (seconds <= 0) Glide(0);
    }

    static void Glide(float seconds)
    {
        if (Going.Count == 0) return;
        time += seconds;
        var share = length <= 0 ? 1 : Calc.Clamp01(time / length);
        foreach (var (group, fromVolume, volume, fromPass, pass) in Going)
        {
            group.Volume = Calc.Lerp(fromVolume, volume, share);
            // "No filter" counts as 20 kHz here. The frequency changes by a factor, because that is how we hear.
            var (a, b) = (fromPass > 0 ? fromPass : 20000, pass > 0 ? pass : 20000);
            group.LowPass = share >= 1 ? pass : a * MathF.Pow(b / a, share);
        }
        if (share >= 1) Going.Clear();
    }

    internal static void Run()
    {
        Glide(Clock.RealDelta);
        if (Clock.Frame % 60 == 0) Sound.Forget();
        Live.Run();
    }

    internal static void Clear()
    {
        Live.Clear();
        Going.Clear();
        Mixer.Clear();
        SoundGroup.Reset();
        Listener.Clear();
    }
}
