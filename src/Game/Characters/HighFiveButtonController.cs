namespace Game.Characters;

/// <summary>What the child presses for a high five. A moment later, when the friend's hand has come, stars fly, and it is gone.</summary>
public sealed class HighFiveButtonController : Component
{
    const float HandTime = 0.5f;

    bool pressed;

    public SceneObject? StarsEffectPosition { get; set; }
    /// <summary>With a <see cref="ParticleSource"/>.</summary>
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

    /// <param name="num">From a clip: 0 makes it ready again, 1 presses it.</param>
    public void Init(float num)
    {
        if (num == 0) pressed = false;
        else if (num == 1) Pressed();
    }
}
