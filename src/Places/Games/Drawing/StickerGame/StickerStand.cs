namespace Places.Games.Drawing.StickerGame;

/// <summary>The animals' board comes up from below and sinks again, so that everybody sees who rides.</summary>
public sealed class StickerStand : Component
{
    const float Away = -6.2f, Time = 0.8f;

    Speaker voice = null!;

    public override void OnWake() => voice = Object.Add<Speaker>();

    public void Rise()
    {
        Object.LocalPosition = new(0, Away, 0);
        Go(0, Ease.BackOut);
    }

    public void Sink() => Go(Away, Ease.BackIn);

    void Go(float y, Ease ease)
    {
        voice.PlayOnce(Media.Find<Sound>(y < 0 ? Sounds.SlideDown : Sounds.SlideUp), 0.6f);
        Object.MoveY(y, Time, local: true).Ease(ease);
    }
}
