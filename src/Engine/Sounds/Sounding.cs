namespace Engine.Sounds;

/// <summary>Lets things sound: <c>tree.PlayOnce(Sounds.Rustle)</c></summary>
public static class Sounding
{
    /// <summary>Plays a sound where this thing is. It gets a <see cref="Speaker"/> if it has none yet.</summary>
    public static void PlayOnce(this SceneObject thing, Sound? sound, float volume = 1)
    {
        if (sound is not null) (thing.Get<Speaker>() ?? thing.Add<Speaker>()).PlayOnce(sound, volume);
    }

    /// <summary>The same with the name of a sound.</summary>
    public static void PlayOnce(this SceneObject thing, string sound, float volume = 1) => thing.PlayOnce(Media.Find<Sound>(sound), volume);
}
