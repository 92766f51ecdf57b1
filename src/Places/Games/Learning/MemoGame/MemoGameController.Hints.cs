using Game.Play.Kit;
using Game.Script.Hints;

namespace Places.Games.Learning.MemoGame;

// Zuri reminds a child who does nothing, and a hand taps a pair.
public sealed partial class MemoGameController
{
    float timeFromLastHint, timeToHandHint;
    Routine? handHint;

    /// <summary>Zuri speaks when this clock has gone from the first number to the second; after that each time it has gone from 0.</summary>
    public float timeFromLastHintInit { get; set; } = -20;
    public float timeFromLastHintMax { get; set; } = 20;
    /// <summary>Seconds without a finger until the hand comes, also in a new round.</summary>
    public float timeToHandHintMax { get; set; } = 3;
    public float timeToHandHintMaxFirst { get; set; } = 6;

    void Remind()
    {
        if (!ChildCanAct) return;
        if ((timeFromLastHint += Clock.Delta) >= timeFromLastHintMax)
        {
            timeFromLastHint = 0;
            // From now on a hand comes, too, even when the child hasn't opened any card yet.
            gameActive = true;
            ShowHint();
        }
        if (ServiceLocator.Resolve<InputService>()?.MouseIsDown() == true || !gameActive)
        {
            timeToHandHint = MathF.Max(timeToHandHint, timeToHandHintMax);
            StopHandHint();
        }
        else if (handHint is null && (timeToHandHint -= Clock.Delta) <= 0)
        {
            timeToHandHint = timeToHandHintMax;
            ShowHandHint();
        }
    }

    void ShowHandHint()
    {
        StopHandHint();
        if (NextPair() is { Count: > 0 } pair) handHint = StartRoutine(Point(pair));
    }

    void StopHandHint()
    {
        handHint?.Stop();
        handHint = null;
        HideHand();
    }

    /// <summary>What must still be touched for a pair; nothing while two wrong cards are open.</summary>
    List<MemoGameCard> NextPair()
    {
        if (selectedCards.Count == 2 || cards.FindAll(card => !card.isComplete) is not { Count: > 1 } left) return [];
        var first = selectedCards.Count == 1 ? selectedCards[0] : World.Looks.Of(left);
        var partner = World.Looks.Of(left.FindAll(card => card != first && card.index == first.index));
        return selectedCards.Count == 1 ? [partner] : [first, partner];
    }

    IEnumerator<Wait> Point(List<MemoGameCard> pair)
    {
        while (true)
        {
            foreach (var card in pair)
            {
                ShowHand(new TapHintCommand(card.Object, 3, 0, cardsCamera));
                yield return Wait.Seconds(3);
            }
            HideHand();
            yield return Wait.Seconds(3);
        }
    }

    public override Deed Wanted
    {
        get
        {
            var open = selectedCards.Count == 1 ? selectedCards[0] : null;
            if (!ChildCanAct || cards.Find(card => !card.isComplete && card != open && (open is null || card.index == open.index)) is not { } next) return default;
            return Deed.Tap(Spot.Of(() => cardsCamera.ToScreen(next.Alive()?.Object.Position ?? default)));
        }
    }
}
