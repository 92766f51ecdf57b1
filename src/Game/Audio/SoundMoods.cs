namespace Game.Audio;

/// <summary>Settings of the whole mixer. Every state begins with the normal one.</summary>
public static class SoundMoods
{
    public static readonly SoundSnapshot Normal = new((MusicService.Group, 1, 0));
    /// <summary>The music steps aside, as if it came from the next room, because a window wants to be heard.</summary>
    public static readonly SoundSnapshot Aside = new((MusicService.Group, 0.45f, 1400));
    /// <summary>The place's own music is silent, because a window brings another one.</summary>
    public static readonly SoundSnapshot Hushed = new((MusicService.Group, 0, 0));
}
