using Game.Characters.Faces;
using Game.Characters.PointsOfInterest;

namespace Places.Playground;

/// <summary>Tells all friends what to do, one shortly after the other: four friends who move at the same time look like machines.</summary>
public sealed class Troupe : Component
{
    const float Beat = 0.12f, FeelingTime = 5, Step = 0.05f, Front = -0.75f;

    /// <summary>Seconds after which a friend who was stopped on his way goes on.</summary>
    const float Patience = 7;

    readonly Dictionary<CharacterAnimationController, float> lostFor = [];
    Delayed? consolation;

    public List<CharacterAnimationController> Friends { get; set; } = [];

    public override void OnStart()
    {
        // From now on they play their idle breaks.
        foreach (var friend in Friends) Rest(friend);
    }

    public override void OnFrame()
    {
        foreach (var friend in Friends)
        {
            lostFor[friend] = IsLost(friend) ? lostFor.GetValueOrDefault(friend) + Clock.Delta : 0;
            if (lostFor[friend] > Patience) Go(friend, Self(friend).SavedState.Position!.Value, MoveType.Walk);
        }
    }

    /// <summary>True if he stands idle, but was on his way to another place: a line or another button has stopped him.</summary>
    static bool IsLost(CharacterAnimationController friend) =>
        Self(friend).SavedState.Position is { } place && Vector3.Distance(place, friend.Object.Position) > 0.4f && IsFree(friend)
        && friend.GetActionInChannel(BodyChanelEnum.Base) is CharacterActionIdle && !friend.HasActiveAction<ActionSpeak>();

    internal static void Rest(CharacterAnimationController friend)
    {
        Belong(friend);
        _ = new CharacterActionIdle(friend, BaseIdleTypeEnum.IdleWithBreaks, null, null, setKinematicImmediately: false);
    }

    /// <summary>If the child interrupts him from now on, he turns to her afterwards.</summary>
    /// <param name="place">He goes there first. Without a place he stays where the child puts him.</param>
    internal static void Belong(CharacterAnimationController friend, Vector3? place = null)
    {
        var from = place ?? friend.Object.Position;
        (Self(friend).SavedState.Position, Self(friend).SavedState.ForwardLook) = (place, Child(from) - from);
    }

    /// <summary>His place in the row.</summary>
    internal static Vector3 Home(CharacterAnimationController friend) => Self(friend).SavedState.StartPosition ?? friend.Object.Position;
    internal static void GoHome(CharacterAnimationController friend) => Go(friend, Home(friend), MoveType.Walk);

    /// <summary>True when he stands or sits on something: a stool, a drum, another friend's head.</summary>
    internal static bool IsUp(CharacterAnimationController friend) => friend.Object.Position.Y > Step;

    /// <summary>The component that commands need.</summary>
    internal static CharacterBehaviorController Self(CharacterAnimationController friend) => friend.Object.Get<CharacterBehaviorController>()!;

    internal static CharacterAnimationController Runner(CharacterBehaviorController friend) => friend.Object.Get<CharacterAnimationController>()!;

    /// <summary>Calls <paramref name="then"/> later if he is still doing the same, and <paramref name="otherwise"/> if the child or another button has interrupted him.</summary>
    internal static void Later(CharacterAnimationController friend, float seconds, Action then, Action? otherwise = null)
    {
        var doing = friend.GetActionInChannel(BodyChanelEnum.Base);
        friend.After(seconds, () => (friend.GetActionInChannel(BodyChanelEnum.Base) == doing ? then : otherwise)?.Invoke());
    }

    /// <summary>He reacts to touches with these handlers until the returned action is called.</summary>
    internal static Action Answer(CharacterAnimationController friend, params List<InputHandlersTypeEnum> with)
    {
        var handlers = friend.Object.Get<ActiveObjectInputHandlersController>()!;
        var usual = handlers.HandlersGroups.Find(g => g.Type == InputHandlersControllerStateEnum.UserBreaking)!.Handlers;
        handlers.SetHandlersGroup(InputHandlersControllerStateEnum.UserBreaking, with);
        return () => handlers.SetHandlersGroup(InputHandlersControllerStateEnum.UserBreaking, usual);
    }

    /// <summary>False while the child plays with him, or he peeks, runs, or sticks or sits in something.</summary>
    static bool IsFree(CharacterAnimationController friend) => Self(friend).State == CharacterStateEnum.Available && friend.Object.Parent is null && friend.BaseAnimationState is not
        (BaseCharacterAnimationState.LookOutOfScreen or BaseCharacterAnimationState.FallInsideFloor or BaseCharacterAnimationState.SpecialMove);

    int turn;

    /// <summary>The next friend who is free, for things that only one of them does. Null if all are busy.</summary>
    internal CharacterAnimationController? NextFree()
    {
        for (var i = 0; i < Friends.Count; i++) if (Friends[turn++ % Friends.Count] is var friend && IsFree(friend) && !IsUp(friend)) return Call(friend);
        return null;
    }

    /// <summary>Ends his free time and his grief.</summary>
    static CharacterAnimationController Call(CharacterAnimationController friend)
    {
        Comfort(friend);
        ServiceLocator.Resolve<POIService>()?.CancelForCharacter(Self(friend));
        return friend;
    }

    internal void Each(Action<CharacterAnimationController> does)
    {
        var order = Friends.Where(IsFree).ToArray();
        World.Luck.Shuffle(order);
        for (var i = 0; i < order.Length; i++)
        {
            var friend = Call(order[i]);
            // From a drum or a cushion he jumps down first.
            void Begin()
            {
                var place = friend.Object.Position;
                if (IsUp(friend)) _ = new ActionJump(friend, new(place.X, 0, MathF.Max(place.Z - 0.5f, Front)), () => does(friend), jumpType: JumpTypeEnum.Forward);
                else does(friend);
            }
            After(i * Beat, Begin);
        }
    }

    /// <summary>A feeling lasts for some seconds, or until the next one.</summary>
    public void Feel(EmotionTypeEnum feeling)
    {
        Each(friend =>
        {
            _ = new ActionEmotionWithImage(friend, feeling, weight: 1, time: FeelingTime);
            // Who carries something has no hand free for his eyes.
            if (feeling == EmotionTypeEnum.Grief && friend.CarryingItem is null) Weep(friend);
        });
        consolation?.Cancel();
        consolation = After(FeelingTime, () => Friends.ForEach(Comfort));
    }

    /// <summary>He weeps until something else comes, such as a child's hand. Then his tears dry, and the cloud above him is gone.</summary>
    static void Weep(CharacterAnimationController friend) => _ = new ActionCry(friend, () => _ = new ActionTears(friend, null, null, value: 1), () =>
    {
        _ = new ActionTears(friend, null, null, value: 0);
        _ = new ActionEmotionWithImage(friend, EmotionTypeEnum.None);
    }, CryStateEnum.Sobbing);

    static void Comfort(CharacterAnimationController friend) => friend.GetActiveAction<ActionCry>()?.Cancel();

    public void TurnAround() => Each(friend =>
    {
        var place = friend.Object.Position;
        Self(friend).SavedState.Forget();
        Belong(friend);
        // Three turns in the same direction make a full circle. One command alone would take the shorter way back.
        _ = new ActionRotateAnimated(friend, place + friend.Object.Right * 0.6f - friend.Object.Forward, () =>
            _ = new ActionRotateAnimated(friend, place + friend.Object.Right - friend.Object.Forward * 0.4f, () =>
                _ = new ActionRotateAnimated(friend, Child(place), () => Rest(friend))));
    });

    /// <summary>Each walks to the place of another.</summary>
    public void Stroll()
    {
        var places = Friends.ConvertAll(f => f.Object.Position with { Y = 0 });
        Each(friend =>
        {
            var mine = Friends.IndexOf(friend);
            Go(friend, places[(mine + 1) % places.Count], Friends.Count > 2 && World.Luck.Likely(0.35f) ? MoveType.Run : MoveType.Walk);
        });
    }

    /// <summary>They gather around a place, each on the side from which he comes.</summary>
    public void Come(Vector3 place)
    {
        var from = Friends.OrderBy(f => f.Object.Position.X).ToList();
        var widths = from.ConvertAll(Width);
        // All of them need room on the floor, even if the finger was at its edge. The front of the floor stays free for runs.
        var room = new Vector2((Playground.FloorWidth - widths.Sum()) / 2, Playground.FloorDepth / 2 - 0.8f);
        place = new(Math.Clamp(place.X, -room.X, room.X), 0, Math.Clamp(place.Z, -room.Y, room.Y));
        Each(friend =>
        {
            var seat = from.IndexOf(friend);
            var goal = place + new Vector3(widths.Take(seat).Sum() + (widths[seat] - widths.Sum()) / 2, 0, seat % 2 == 0 ? 0.2f : -0.1f);
            Go(friend, goal, Vector3.Distance(friend.Object.Position, goal) > 1.6f ? MoveType.Run : MoveType.Walk);
        });
    }

    /// <summary>The room that he needs beside others, with arms and tail.</summary>
    static float Width(CharacterAnimationController friend) => 0.4f + 0.3f * friend.Animator.Stature;

    internal static void Go(CharacterAnimationController friend, Vector3 goal, MoveType manner) => _ = new TakePlace(Self(friend), goal, manner);

    /// <summary>The point at which a friend must look to face the child.</summary>
    internal static Vector3 Child(Vector3 from) => Camera.Main is { } eye ? new(eye.Object.Position.X * 0.5f + from.X * 0.5f, from.Y, eye.Object.Position.Z) : from - Vector3.UnitZ;
}
