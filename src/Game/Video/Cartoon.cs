using Game.Audio;

namespace Game.Video;

/// <summary>
/// A film in a flat world that is 10.8 units high, with (0, 0) in the middle. A cartoon first puts what there is to see, from back to front, and then tells in
/// order what happens when, in seconds:
/// <code>
/// var tub = Show(Pictures.BathtubFront, 4, Road, layer: 30);
/// Move(0.5f, tub, 7, Road, seconds: 2);
/// Hear(2.5f, Sounds.Splash);
/// Say(3, vavo, Voices.Cartoon_tub_stuck);
/// </code>
/// A child may stop it, or jump to any moment. A jump skips what is only done once (<see cref="Do"/>, <see cref="Hear"/>); all else is right at once.
/// </summary>
public abstract partial class Cartoon : Component, IFilm
{
    /// <summary>Moves the set.</summary>
    public Timeline Film { get; private set; } = null!;
    public Camera Eye { get; set; } = null!;
    /// <summary>Begins without being asked.</summary>
    public bool PlaysItself { get; set; }

    /// <summary>Somebody in a film is in the middle of a line.</summary>
    public static bool SomebodySpeaks => Scenes.All<Cartoon>().Any(static film => film.Object.AllBelow<CharacterPivot>().Any(static who => who.AudioSource is { Playing: true }));

    /// <summary>Puts the set and tells the story.</summary>
    protected abstract void Build();

    public override void OnWake()
    {
        Film = Object.Add<Timeline>();
        noises = Object.Add<Speaker>();
        lens = new SceneObject("Lens", Object) { LocalPosition = new(0, 0, High) };
        Build();
        foreach (var ((thing, way), keys) in ways) way(Film, thing, [.. keys]);
        foreach (var (thing, keys) in shown) Film.Active(thing, [.. keys]);
        foreach (var keys in states.Values) Film.States([.. keys]);
        foreach (var dial in dials) dial.Join(Film);
        // The first moment is there before anybody looks.
        Film.Position = 0;
        OnLateFrame();
    }

    public override void OnStart()
    {
        if (PlaysItself) Film.Play();
    }

    /// <summary>He speaks in the language of the game. The result is the second at which he has finished.</summary>
    protected virtual float Say(float at, SceneObject friend, string line)
    {
        var (pivot, clip) = (friend.Get<CharacterPivot>()!, ServiceLocator.Resolve<AudioService>()?.GetVoiceAudioClip(line));
        var ends = at + (clip?.Length ?? 0);
        Film.Sound(at, line, clip, pivot.AudioSource);
        Lasts(at, friend, "Mouth", () => pivot.LipSync!.Enabled = true);
        Lasts(ends, friend, "Mouth", () => pivot.LipSync!.Enabled = false);
        return ends;
    }
}
