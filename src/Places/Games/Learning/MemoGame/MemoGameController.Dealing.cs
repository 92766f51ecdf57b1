using Game.Effects.Screens;
using Game.Play.Kit;

namespace Places.Games.Learning.MemoGame;

// Cards come one after the other, show their pictures for a moment and turn round.
public sealed partial class MemoGameController
{
    int cols, rows;
    [Inspected] float cardsWidth, cardsHeight;
    bool cardsBlocked = true, inited, transfered;

    public Template CardInstance { get; set; } = null!;
    public SceneObject CardsPlace { get; set; } = null!;
    /// <summary>Shows the cards, and nothing else does.</summary>
    public Camera cardsCamera { get; set; } = null!;
    /// <summary>The interface over them, where their stars fly.</summary>
    public Box CardsEffectsPlace2D { get; set; } = null!;
    public IReadOnlyList<Picture> sprites { get; set; } = [];
    public IReadOnlyList<Color> cardColors { get; set; } = [Color.White];
    /// <summary>From the middle of a card to that of the next one.</summary>
    public float xStep { get; set; } = 0.8f;
    public float yStep { get; set; } = 0.9f;
    /// <summary>Room around all cards, in which the outer ones jump and shine.</summary>
    public float Margin { get; set; }
    /// <summary>Seconds in which the child may look at the pictures.</summary>
    public float cardShowTime { get; set; } = 3.5f;
    public Sound? ShowOffSound { get; set; }

    public void CreateCards(bool showAtStart)
    {
        foreach (var card in cards) card.Alive()?.Object.Destroy();
        cards = [];
        cardsBlocked = true;
        inited = false;
        roundOver = false;
        transfered = false;
        selectedCards.Clear();
        (cardsWidth, cardsHeight) = (xStep * cols + 2 * Margin, yStep * rows + 2 * Margin);
        var last = 0f;
        for (var c = 0; c < cols; c++)
            for (var r = 0; r < rows; r++)
            {
                // Of an odd number one would have no partner.
                if (cols * rows % 2 == 1 && (c, r) == (cols / 2, rows / 2)) continue;
                var card = CardInstance.Create(CardsPlace).Get<MemoGameCard>()!;
                card.Object.LocalPosition = new(xStep * (c - cols / 2f + 0.5f), -yStep * (r - rows / 2f + 0.5f), card.Object.LocalPosition.Z);
                card.Object.Get<InteractableObject>()!.OnInteractableInput += OnCardInteract;
                cards.Add(card);
                var delay = World.Luck.Float(0, 1);
                last = MathF.Max(last, delay);
                StartRoutine(Appear(card, delay, showAtStart));
            }
        FillCards();
        if (showAtStart) After(cardShowTime, () => PlaySoundOneShot(ShowOffSound));
        After(last + cardShowTime, () => (inited, cardsBlocked) = (true, false));
    }

    IEnumerator<Wait> Appear(MemoGameCard card, float delay, bool show)
    {
        yield return Wait.Seconds(delay);
        card.Create();
        card.IsOpen = show;
        if (!show) yield break;
        yield return Wait.Seconds(cardShowTime);
        card.IsOpen = false;
    }

    void FillCards()
    {
        rounds.Add(currentGameRound = new() { pairs = cols * rows / 2 });
        var (pictures, free) = (sprites.ToList(), cards.ToList());
        for (var i = 0; free.Count > 0 && pictures.Count > 0; i++)
        {
            var picture = World.Luck.Of(pictures);
            pictures.Remove(picture);
            for (var left = 2 * pairsMax; left > 0 && free.Count > 0; left--)
            {
                var card = World.Luck.Of(free);
                free.Remove(card);
                card.index = i;
                card.Show(picture);
                card.SetColor(cardColors[i % cardColors.Count]);
            }
        }
        timeFromLastHint = timeFromLastHintInit;
    }

    IEnumerator<Wait> NextRound()
    {
        EndGameEffect.Alive()?.Active = false;
        foreach (var card in cards) card.Destroy(World.Luck.Float(0, 1));
        yield return Wait.Seconds(1.5f);
        (cols, rows) = (roundsArr[currentLevel].cols, roundsArr[currentLevel].rows);
        CreateCards(showAtStart: true);
        (gameActive, timeToHandHint) = (true, timeToHandHintMaxFirst);
    }

    void FitCamera()
    {
        var view = cardsCamera.View;
        var half = CameraViewportUtility.CalculateOrtographicSize(view.Size, new(cardsWidth, cardsHeight));
        if (half > 0) cardsCamera.FlatHeight = 2 * half;
        if (transfered) return;
        transfered = true;
        foreach (var card in cards)
        {
            if (card.EffectPlace2D is not { } place) continue;
            var seen = cardsCamera.ToView(card.EffectPlace!.Position);
            place.Object.MoveUnder(CardsEffectsPlace2D.Object, keepWorld: false);
            place.Anchored = (new Vector2(view.X, view.Y) + seen.Flat() * view.Size - new Vector2(0.5f)) * CardsEffectsPlace2D.Size;
        }
    }
}
