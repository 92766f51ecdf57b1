namespace Game.Edu.Elements;

/// <summary>
/// A thing that shows that it has been counted: it hops and lets itself be heard. Things without a voice ring like a xylophone, each a note higher than the one
/// before, so three sound different from five.
/// </summary>
public sealed class EduCounted : Component
{
    /// <summary>Seconds between two things that are counted.</summary>
    public const float Beat = 0.25f;

    /// <summary>A major scale, as shares of the first note.</summary>
    static readonly float[] Scale = [1, 9 / 8f, 5 / 4f, 4 / 3f, 3 / 2f, 5 / 3f, 15 / 8f, 2, 9 / 4f, 5 / 2f];

    /// <summary>What it says. Animals have a call of their own.</summary>
    public string? Voice { get; set; }
    /// <summary>How high it hops.</summary>
    public float Hop { get; set; } = 0.5f;

    /// <param name="number">The first is 1.</param>
    public void Show(int number)
    {
        // An animal has a jump of its own.
        if (Object.GetBelow<Animator>() is { } animal) animal.Fire("Click");
        else Object.PunchMove(new(0, Hop, 0), 0.5f);
        Object.Get<EduSurprise>()?.Show();
        var speaker = Object.Get<Speaker>() ?? Object.Add<Speaker>();
        speaker.Pitch = Voice is null ? Scale[(number - 1) % Scale.Length] : 1;
        speaker.PlayOnce(Media.Find<Sound>(Voice ?? Sounds.Star_1));
    }
}
