using Game.Characters.Props;
using Game.Characters.Walls;

namespace Places.Playground;

/// <summary>Bubbles beside the friends: one shows how far they have counted, another that a friend wants to be thrown.</summary>
sealed class Sayings(Troupe troupe, SceneObject canvas)
{
    const float Aside = 0.5f, Shown = 2.5f, OnEdge = 3, Patience = 25;

    readonly SceneObject right = NumbersGameNumberBubble.Put(canvas, new(Aside, 0, 0)), left = NumbersGameNumberBubble.Put(canvas, new(-Aside, 0, 0)),
        throwRight = NumbersGameNumberBubble.Put(canvas, new(Aside, 0, 0), Pictures.SignThrow), throwLeft = NumbersGameNumberBubble.Put(canvas, new(-Aside, 0, 0), Pictures.SignThrow);
    int number;
    CharacterAnimationController? thrown;

    public IReadOnlyList<(string Button, string? Sign, Action Does)> Buttons =>
        [(Pictures.ButtonYellow, Pictures.SignBubbleNumber, Count), (Pictures.ButtonYellow, Pictures.SignThrow, AskForThrow)];

    /// <summary>A bubble appears on the side where the middle of the picture is: at its edges lie buttons.</summary>
    static bool HasRoomRight(CharacterAnimationController friend) => friend.Object.Position.X < 0;

    void Count()
    {
        if (troupe.NextFree() is not { } friend) return;
        number = number % 20 + 1;
        Lift(friend, right, left);
        _ = new CharacterCommandShowNumbersBubble(Troupe.Self(friend), right, left, HasRoomRight(friend), show: true, number, Shown);
        _ = new CharacterCommandNumberReplic(Troupe.Self(friend), number);
    }

    /// <summary>Moves the bubbles to the height of his head.</summary>
    static void Lift(CharacterAnimationController friend, params ReadOnlySpan<SceneObject> bubbles)
    {
        foreach (var bubble in bubbles)
            if (bubble.Get<FollowEffect>() is { } follows) follows.TargetOffset = follows.TargetOffset with { Y = 0.3f + 0.75f * friend.Animator.Stature };
    }

    /// <summary>A friend asks to be thrown onto an edge of the picture. He stands there for a while and falls down again.</summary>
    void AskForThrow()
    {
        if (thrown is not null || troupe.NextFree() is not { } friend) return;
        thrown = friend;
        var throwMe = HasRoomRight(friend) ? throwRight : throwLeft;
        Lift(friend, throwMe);
        throwMe.Get<NumbersGameNumberBubble>()!.Image!.Tint = Color.Of("#7A5CE0");
        _ = new CharacterCommandShowImageBubble(Troupe.Self(friend), throwMe, show: true, Patience);
        var (handlers, usual) = (friend.Object.Get<ActiveObjectInputHandlersController>()!, Troupe.Answer(friend, InputHandlersTypeEnum.DragOnFrustumWall));
        Delayed? giveUp = null;
        giveUp = troupe.After(Patience, End);
        handlers.HandlerEvent += OnEdgeReached;
        friend.OnLanded += OnMissed;
        if (ServiceLocator.Resolve<FrustumPhysics>() is { } edges) Guide.Teach(friend.Object, friend.Object.Position.X < 0 ? edges.LeftPosition : edges.RightPosition);

        // The child dropped him on the floor instead of at the edge. As soon as he stands again, he goes back to his place and still asks.
        void OnMissed() => friend.After(2, () =>
        {
            if (thrown == friend && friend.GetActionInChannel(BodyChanelEnum.Base) is not { IsActive: true }) Troupe.GoHome(friend);
        });

        void OnEdgeReached(InputHandlersControllerEventEnum happened)
        {
            if (happened != InputHandlersControllerEventEnum.LandOnWall) return;
            giveUp?.Cancel();
            _ = new CharacterCommandShowImageBubble(Troupe.Self(friend), throwMe, show: false, time: 0);
            friend.After(OnEdge, () => _ = new CharacterCommandComplexFall(Troupe.Self(friend), null, () =>
            {
                End();
                Troupe.GoHome(friend);
            }));
        }

        void End()
        {
            handlers.HandlerEvent -= OnEdgeReached;
            friend.OnLanded -= OnMissed;
            usual();
            thrown = null;
        }
    }
}
