namespace Engine.Sounds;

/// <summary>The ear of a scene. Where one stands, sound is heard only while one of them is switched on; the latest is the one that counts.</summary>
public sealed class Listener : Component
{
    static readonly List<Listener> All = [];
    static bool _known;

    public static Listener? Current => All.Count > 0 ? All[^1] : null;

    internal override void Attach() { All.Add(this); Heard(); }
    internal override void Detach() { All.Remove(this); Heard(); }

    static void Heard()
    {
        _known |= All.Count > 0;
        SoundRunner.Mixer.Deaf = _known && All.Count == 0;
    }

    internal static void Clear()
    {
        All.Clear();
        _known = SoundRunner.Mixer.Deaf = false;
    }
}
