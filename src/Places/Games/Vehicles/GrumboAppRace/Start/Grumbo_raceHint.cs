/*
 * Plays a tap hint at the gas button while hints are enabled, and stops it on a press. It begins
 * disabled, but presses are recorded even then, so that Enable plays nothing while the button is
 * already held.
 */
using Game.Script.Hints;

namespace Places.Games.Vehicles.GrumboAppRace.Start;

/// <summary>A hand shows the gas button whenever the child has let go of it.</summary>
public sealed class Grumbo_raceHint : Component
{
    public SceneObject? gasPos { get; set; }

    public TapHintCommand? hintCommand { get; private set; }
    public bool disabled { get; private set; } = true;
    public bool isPressed { get; private set; }

    public void Enable()
    {
        disabled = false;
        if (!isPressed) PlayHint();
    }

    public void Disable()
    {
        disabled = true;
        PauseHint();
    }

    public void PressHandler()
    {
        isPressed = true;
        PauseHint();
    }

    public void UnpressHandler()
    {
        isPressed = false;
        PlayHint();
    }

    public void PauseHint()
    {
        hintCommand?.Cancel();
        hintCommand = null;
    }

    public void PlayHint()
    {
        if (disabled || gasPos is null) return;
        // Cancels a running hint first, so that only one is held at a time. The button's position
        // is read once, here, and not followed afterwards.
        PauseHint();
        hintCommand = new(gasPos.Position, visibleDelay: 2, invisibleDelay: 0, convertCoordinates: false, initialDelay: 1);
        hintCommand.Start();
    }

    public override void OnDestroyed() => PauseHint();
}
