using Game.Characters.Friends;
using Game.Characters.Walls;

namespace Places.Playground;

/// <summary>The friends vanish and peek in from behind the edges of the picture, a little at first and then further. In the end they come back on foot.</summary>
sealed class Peekaboo(Troupe troupe)
{
    /// <summary>So near to the camera that the lawn doesn't hide a friend who comes up from below.</summary>
    const float Nearness = 0.56f;
    /// <summary>The part of the upper edge where they peek, from the left, and of the lower edge, from the right. So there is room for two at once.</summary>
    const float Near = 0.27f, Far = 0.4f;
    /// <summary>Where on the side edges they peek. Some lie on their side there and some stand, and the faces of both must be visible.</summary>
    const float Low = 0.15f, High = 0.3f;
    /// <summary>Where a friend stands beside the picture before he walks in again.</summary>
    const float Outside = 3.4f;

    /// <summary>Marks the parts of each edge where a friend may peek in.</summary>
    public static void Put(SceneObject all) => FrustumSidesService.Put(all, new(Low, High), new(Near, Far), new(1 - High, 1 - Low), new(Near, Far), Nearness);

    public IReadOnlyList<(string Button, string? Sign, Action Does)> Buttons =>
    [
        (Pictures.ButtonBlue, Pictures.SignPeekLeft, () => Peek(FrustumSide.Left)), (Pictures.ButtonBlue, Pictures.SignPeekTop, () => Peek(FrustumSide.Top)),
        (Pictures.ButtonBlue, Pictures.SignPeekBottom, () => Peek(FrustumSide.Bottom)), (Pictures.ButtonBlue, Pictures.SignPeekRight, () => Peek(FrustumSide.Right))
    ];

    void Peek(FrustumSide side)
    {
        if (ServiceLocator.Resolve<FrustumSidesService>() is not { } sides || troupe.NextFree() is not { } friend) return;
        (sides.EnableLeft, sides.EnableTop, sides.EnableRight, sides.EnableBottom) =
            (side == FrustumSide.Left, side == FrustumSide.Top, side == FrustumSide.Right, side == FrustumSide.Bottom);
        // A tap must not make him stand up in the air.
        Cast.Seat(friend.Object, true);
        var who = Troupe.Self(friend);
        _ = new CharacterCommandLookOutOfScreen(who, () => Later(2, () => _ = new CharacterCommandLookOutOfScreenSecondStage(who, () => Later(3.5f, () =>
            _ = new ActionHideOutOfScreen(friend, () => ComeBack(friend))))), shortVersion: World.Luck.Likely(0.3f));

        // A tap may have begun his peek anew, so we check whether it is still going on.
        void Later(float seconds, Action then) => friend.After(seconds, () =>
        {
            if (friend.BaseAnimationState == BaseCharacterAnimationState.LookOutOfScreen) then();
            else Cast.Seat(friend.Object, false);
        });
    }

    static void ComeBack(CharacterAnimationController friend)
    {
        Cast.Seat(friend.Object, false);
        var home = Troupe.Home(friend);
        friend.Object.Position = new(MathF.CopySign(Outside, home.X), 0, home.Z);
        Troupe.Belong(friend, home);
        _ = new ActionTune(friend, home, home, MoveType.Run, () => Troupe.GoHome(friend));
    }
}
