using Places.Games.Arcade.Shared;

namespace Places.Games.Arcade.ScrollerGame;

/// <summary>He takes the strawberry with both hands, and it bursts. Without one the script just goes on.</summary>
public sealed class CharacterTaskScrollerGameTakeItem(Thing target) : CharacterTaskWithTimeout(t =>
{
    if (target.OrNull(t)?.Get<ScrollerGameStrawberry>() is { } strawberry)
        _ = new ActionTargetedGesture(t.Body, TargetedGestureTypeEnum.FakeTakeTwoHands, t.Done, t.Done, strawberry.Explode);
    else t.Done?.Invoke();
});
