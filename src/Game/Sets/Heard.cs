using Game.Audio;

namespace Game.Sets;

/// <summary>What one hears in a place all the time.</summary>
public static class Heard
{
    /// <summary>The place's own tune, over and over. The state of its block says "MusicType": "Silence", or two tunes would play at once.</summary>
    public static Speaker AddMusic(this SceneObject on, string tune, float volume = 0.5f)
    {
        var speaker = on.AddNoise(tune, volume);
        speaker.Group = MusicService.PlaceGroup;
        return speaker;
    }

    /// <summary>Rain, birds or the sea: <c>Put("Rain").AddNoise(Sounds.RainLoop, 0.2f)</c></summary>
    public static Speaker AddNoise(this SceneObject on, string sound, float volume) =>
        on.Add<Speaker>(s => (s.Sound, s.Loop, s.Volume, s.PlaysItself) = (Media.Find<Sound>(sound), true, volume, true));
}
