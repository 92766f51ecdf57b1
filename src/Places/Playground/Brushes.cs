using Game.Characters.Props;

namespace Places.Playground;

/// <summary>All take a brush from behind their backs, each time in another colour. After the last colour they put it away.</summary>
sealed class Brushes(Troupe troupe)
{
    static readonly string[] Colours = ["#FF5A5A", "#FFC23D", "#45B8F5"];

    readonly Dictionary<CharacterAnimationController, ActiveObjectBehaviorController[]> brushes = [];
    int turn;

    public void Next()
    {
        var colour = turn++ % (Colours.Length + 1);
        troupe.Each(friend =>
        {
            var who = Troupe.Self(friend);
            if (colour == Colours.Length) _ = new ActionPutItem(friend, () => who.SavedState.CarryingItem = null, takeType: TakeTypeEnum.RightHidden);
            // Each has two brushes: he holds one and takes the other.
            else _ = new CharacterCommandChangePaintbrush(who, Of(friend)[colour % 2], Color.Of(Colours[(colour + troupe.Friends.IndexOf(friend)) % Colours.Length]));
        });
    }

    ActiveObjectBehaviorController[] Of(CharacterAnimationController friend) => brushes.TryGetValue(friend, out var own) ? own : brushes[friend] = [PaintBrush.Put(friend.Object, troupe.Object), PaintBrush.Put(friend.Object, troupe.Object)];
}
