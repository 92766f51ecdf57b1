/*
 * Runs two endless routines side by side: Bump moves the two visible cars in turn and Chime plays
 * a random clip. StartSlotAnim stops the old pair before it starts a new one, and starts none once
 * a car is selected.
 */
namespace Game.Games.Vehicles.RescuoMenu;

/// <summary>The visible cars ask to be touched, one after the other.</summary>
public sealed partial class RescuoMenu
{
    const float attentionPause = 4;

    Routine? animSlotRoutine, audioSlotRoutine;

    public List<Sound> pulsePlatformClips { get; set; } = [];

    void StartSlotAnim(SceneObject left, SceneObject right)
    {
        StopSlotAnim();
        if (carSelected) return;
        animSlotRoutine = StartRoutine(Bump([left, right]));
        audioSlotRoutine = StartRoutine(Chime());
    }

    void StopSlotAnim()
    {
        animSlotRoutine?.Stop();
        audioSlotRoutine?.Stop();
    }

    static IEnumerator<Wait> Bump(SceneObject[] visible)
    {
        for (var k = 0; ; k = (k + 1) % visible.Length)
        {
            visible[k].Get<MainMenu_slotController>()!.Bump(0.2f, 1, delay: 0.5f);
            yield return Wait.Seconds(attentionPause);
        }
    }

    IEnumerator<Wait> Chime()
    {
        // Matches the delay that Bump gives each car; since both then wait the same pause, sound
        // and movement stay together.
        yield return Wait.Seconds(0.5f);
        while (true)
        {
            source.PlayOnce(World.Looks.Of(pulsePlatformClips));
            yield return Wait.Seconds(attentionPause);
        }
    }
}
