using Game.Characters.Looks;
using Game.Characters.Props;
using Game.Input.Positions;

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

    ActiveObjectBehaviorController[] Of(CharacterAnimationController friend) => brushes.TryGetValue(friend, out var own) ? own : brushes[friend] = [Brush(friend), Brush(friend)];

    ActiveObjectBehaviorController Brush(CharacterAnimationController friend)
    {
        var brush = new SceneObject("Brush", troupe.Object) { LocalScale = new(0.6f + 0.4f * friend.Animator.Stature) };
        // The handle lies in the fist along the line from the little finger to the thumb. In the left hand that line is mirrored.
        var toThumb = Paws.ToThumb * new Vector3(friend.Object.Get<CharacterPivot>()!.LeftHanded ? 1 : -1, 1, 1);
        var wood = new SceneObject("Wood", brush) { LocalTurn = Turns.FromTo(Vector3.UnitY, toThumb) };
        wood.Show("Handle", Forms.Capsule(0.013f, 0.26f, 14), default, "#B98352", ink: 2.5f);
        wood.Show("Ring", Forms.Cylinder(0.02f, 0.04f, 0.006f, 20), new(0, 0.13f, 0), "#D9DCEB", ink: 2);
        var hair = wood.Show("Hair", Forms.Cone(0.026f, 0.1f, 0.008f, 0.008f, 20), new(0, 0.19f, 0), "#FFF3DC", ink: 2.5f);
        brush.Add<Body>();
        // A box doesn't roll away.
        brush.Add<BoxShape>(b => b.Size = new(0.05f, 0.3f, 0.05f));
        brush.Add<InteractPositionSmallObject>(p => (p.HoldType, p.TakeType) = (HoldTypeEnum.OneHanded, TakeTypeEnum.RightHidden));
        brush.Add<ActiveObjectAnimationController>();
        brush.Add<PaintBrush>(p => p.PaintObject = hair.Get<Model>());
        brush.Active = false;
        return brush.Add<ActiveObjectBehaviorController>();
    }
}
