namespace Engine.Sounds;

/// <summary>
/// The ear of a scene. In a scene with listeners, sounds are heard only while one of them is switched on. The one that was switched on last counts.
/// </summary>
public sealed class Listener : Component
{
    static readonly List<Listener> All = [];
    static bool known;

    internal override void Attach() { All.Add(this); Heard(); }
    internal override void Detach() { All.Remove(this); Heard(); }

    static void Heard()
    {
        known |= All.Count > 0;
        SoundRunner.Mixer.Deaf = known && All.Count == 0;
    }

    internal static void Clear()
    {
        All.Clear();
        known = SoundRunner.Mixer.Deaf = false;
    }
}
