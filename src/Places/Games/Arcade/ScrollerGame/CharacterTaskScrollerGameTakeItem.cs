using Places.Games.Arcade.Shared;

namespace Places.Games.Arcade.ScrollerGame;

/// <summary>He takes the strawberry with both hands, and it bursts. The script goes on at once.</summary>
public sealed class CharacterTaskScrollerGameTakeItem(Thing target) : CharacterTaskWithTimeout(t =>
{
    var (body, strawberry) = (t.Body, target.OrNull(t)?.Get<ScrollerGameStrawberry>());
    t.Done?.Invoke();
    if (strawberry is not null) _ = new ActionTargetedGesture(body, TargetedGestureTypeEnum.FakeTakeTwoHands, onTargetReached: strawberry.Explode);
});
