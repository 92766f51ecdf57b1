namespace Places.Games.Learning.LettersGame;

/// <summary>A speech bubble with a letter.</summary>
public sealed class LettersGameLetterBubble : Component
{
    Speaker? audioSource;
    float timeout;

    /// <summary>The visible part, which is switched on and off.</summary>
    public SceneObject Pad { get; set; } = null!;
    public Image Image { get; set; } = null!;
    public Sound? hintSound { get; set; }

    public override void OnWake()
    {
        audioSource = Object.Get<Speaker>();
        Hide();
    }

    public void SetImage(Picture sprite) => Image.Picture = sprite;

    public void Show(float time)
    {
        (Pad.Active, timeout) = (true, time);
        if (hintSound is not null) audioSource?.PlayOnce(hintSound);
    }

    public void Hide() => Pad.Active = false;

    public override void OnFrame()
    {
        if (timeout > 0 && (timeout -= Clock.Delta) <= 0) Hide();
    }
}
