namespace Game.Characters;

/// <summary>The button for a high five. When the friend's hand arrives a moment later, stars fly and the button disappears.</summary>
public sealed class HighFiveButtonController : Component
{
    const float HandTime = 0.5f;

    bool pressed;

    public SceneObject? StarsEffectPosition { get; set; }
    /// <summary>An object with a <see cref="ParticleSource"/>.</summary>
    public SceneObject? StarsEffect { get; set; }

    public void Pressed()
    {
        if (pressed) return;
        pressed = true;
        After(HandTime, () =>
        {
            if (StarsEffect.Alive() is { } stars)
            {
                if (StarsEffectPosition.Alive() is { } place) stars.Position = place.Position;
                stars.Active = true;
                stars.Get<ParticleSource>()?.Play();
            }
            Object.Active = false;
        });
    }

    /// <param name="num">A clip sends it: 0 makes the button ready again, 1 presses it.</param>
    public void Init(float num)
    {
        if (num == 0) pressed = false;
        else if (num == 1) Pressed();
    }
}
