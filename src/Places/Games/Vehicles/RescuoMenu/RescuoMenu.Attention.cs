using Game.Script.Hints;

namespace Places.Games.Vehicles.RescuoMenu;

/// <summary>The visible cars ask to be touched, one after the other.</summary>
public sealed partial class RescuoMenu
{
    const float attentionPause = 4;

    /// <summary>Quiet seconds after which a hand shows a child that the cars want to be touched.</summary>
    const float shy = 12;

    Routine? animSlotRoutine, audioSlotRoutine;
    SilenceClock? silence;
    HintCommand? hand;
    bool asksForAttention, hasBeenHere;

    public List<Sound> pulsePlatformClips { get; set; } = [];

    void StartSlotAnim(SceneObject left, SceneObject right)
    {
        StopSlotAnim();
        if (carSelected) return;
        asksForAttention = true;
        if (silence is null)
        {
            silence = Object.Add<SilenceClock>(s => s.Counts = () => asksForAttention);
            silence.After(shy, ShowHand);
            ServiceLocator.Resolve<InputService>()?.OnMouseDown += HideHand;
        }
        animSlotRoutine = StartRoutine(Bump([left, right]));
        audioSlotRoutine = StartRoutine(Chime());
    }

    void StopSlotAnim()
    {
        animSlotRoutine?.Stop();
        audioSlotRoutine?.Stop();
        asksForAttention = false;
        hand?.Cancel();
    }

    void ShowHand()
    {
        hand?.Cancel();
        // The first car is the one that he had last time, and knows already.
        hand = new(0, scrollPanel.items[hasBeenHere ? 1 : 0].Position, convertCoordinates: true);
        hand.Start();
    }

    void HideHand()
    {
        silence!.Restart();
        hand?.Cancel();
    }

    public override void OnDestroyed()
    {
        ServiceLocator.Resolve<InputService>()?.OnMouseDown -= HideHand;
        hand?.Cancel();
        base.OnDestroyed();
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
        yield return Wait.Seconds(0.5f);
        while (true)
        {
            source.PlayOnce(World.Looks.Of(pulsePlatformClips));
            yield return Wait.Seconds(attentionPause);
        }
    }
}
