using Game.Ui;

namespace Places.Playground;

/// <summary>Small accidents: a friend runs too fast, into a wall or sinks into mud. Or he looks down from a stool. Afterwards he walks back to his place.</summary>
sealed class Mishaps(Troupe troupe, SceneObject wall, SceneObject hole, SceneObject lookout)
{
    /// <summary>The way on which they run, in front of the others and of all things that appear here.</summary>
    internal const float Lane = -1.12f;
    const float LaneStart = -1.45f, LaneEnd = 0.95f;
    /// <summary>How deep he sinks, times his stature.</summary>
    const float Depth = 0.26f;
    const float Seat = 0.32f;

    /// <summary>What he does in the mud, one after the other. Then he gets out by himself.</summary>
    static readonly FallInsideFloorIdleState[] Moods =
    [
        FallInsideFloorIdleState.LookAround, FallInsideFloorIdleState.TryEscape, FallInsideFloorIdleState.LookBehind, FallInsideFloorIdleState.TryEscape,
        FallInsideFloorIdleState.LookAround, FallInsideFloorIdleState.TryEscape
    ];

    public IReadOnlyList<(string Button, string? Sign, Action Does)> Buttons =>
    [
        (Pictures.ButtonOrange, Pictures.SignBrake, Brake), (Pictures.ButtonOrange, Pictures.SignFlutter, Flutter),
        (Pictures.ButtonPink, Pictures.SignIntoWall, RunIntoWall), (Pictures.ButtonPink, Pictures.SignHoleIn, SinkIn), (Pictures.ButtonGreen, Pictures.SignLookDown, LookDown)
    ];

    /// <summary>The moment from which the next friend may run.</summary>
    double laneIsFree;

    /// <summary>The friend whose turn it is. If the child stops him on his way, he goes home.</summary>
    CharacterAnimationController? Next()
    {
        var friend = troupe.NextFree();
        if (friend is not null) Troupe.Belong(friend, Troupe.Home(friend));
        return friend;
    }

    void Brake() => Rush(2.2f, (who, done) => _ = new CharacterCommandSpecialTuneWithBreaking(who, new(LaneEnd, 0, Lane), done));
    void Flutter() => Rush(2.6f, (who, done) => _ = new CharacterCommandSpecialTuneFluterRun(who, new(LaneEnd, 0, Lane), done));

    /// <summary>He runs from the left to the right, once past everybody.</summary>
    /// <param name="seconds">How long the next friend waits, so that they don't run into each other.</param>
    void Rush(float seconds, Action<CharacterBehaviorController, Action> run)
    {
        if (Next() is not { } friend) return;
        var start = new Vector3(LaneStart, 0, Lane);
        _ = new ActionMove(friend, start, MoveType.Run, Begin);

        void Begin()
        {
            if (Clock.Now < laneIsFree)
            {
                Troupe.Rest(friend);
                Troupe.Later(friend, 0.3f, Begin);
                return;
            }
            laneIsFree = Clock.Now + seconds;
            _ = new ActionTune(friend, start, start + Vector3.UnitX, MoveType.Run, () => run(Troupe.Self(friend), () => Troupe.GoHome(friend)));
        }
    }

    /// <summary>The wall appears while he runs.</summary>
    void RunIntoWall() => Rush(6, (who, done) =>
    {
        var (friend, rig) = (who.Object.Get<CharacterAnimationController>()!, who.Object.Get<CharacterPivot>()!);
        wall.Come(Sounds.Boing_1);
        // If the child gets him out, nothing else would remove the wall.
        troupe.After(9, () => { if (wall.Active) wall.Go(); });
        _ = new CharacterCommandSpecialTunePlugInWall(who, new(LaneEnd + rig.RunWithPlugInHardStopDistance, 0, Lane), () =>
        {
            wall.Get<Springy>()!.Poke();
            // The run has made this his place. Whoever is poked out of the wall goes home, too.
            Troupe.Belong(friend, Troupe.Home(friend));
            Troupe.Later(friend, 2.4f, () => _ = new CharacterCommandSpecialTunePlugOutOfWall(who, () =>
            {
                wall.Go();
                done();
            }), wall.Go);
        });
        // If he is interrupted before he gets there, the wall goes.
        Troupe.Later(friend, 1.5f, () => { }, wall.Go);
    });

    /// <summary>He sinks into mud, and the child may pull him out.</summary>
    void SinkIn()
    {
        if (hole.Active || Next() is not { } friend) return;
        _ = new ActionMove(friend, hole.Position, MoveType.Walk, () => _ = new ActionTune(friend, hole.Position, hole.Position - Vector3.UnitZ, MoveType.Walk, () =>
        {
            // Another friend has arrived before him.
            if (hole.Active)
            {
                Troupe.GoHome(friend);
                return;
            }
            hole.Come(Sounds.Bubble_2);
            var television = PaperTelevision.Over(hole);
            var (handlers, usual) = (friend.Object.Get<ActiveObjectInputHandlersController>()!, Troupe.Answer(friend, InputHandlersTypeEnum.DragFromInsideFloor, InputHandlersTypeEnum.DefaultDrop));
            handlers.HandlerEvent += OnTouched;
            var left = false;
            friend.After(2.5f, CheckFloor);
            var depth = new Vector3(0, -Depth * friend.Animator.Stature, 0);
            _ = new CharacterCommandFallInsideFloor(Troupe.Self(friend), hole.Position + depth, () =>
            {
                television.Alive()?.SinkTo(friend);
                var up = new Vector3(0, friend.Animator.Stature, 0);
                Guide.Teach(HintPlace.Beside(hole, up * 0.2f), HintPlace.Beside(hole, up * 1.1f));
                Wait(0);
            });

            void OnTouched(InputHandlersControllerEventEnum happened)
            {
                if (happened == InputHandlersControllerEventEnum.StopDragFromFloor) Wait(0);
                else if (happened == InputHandlersControllerEventEnum.StartDrag) Leave();
                else if (happened == InputHandlersControllerEventEnum.LandOnGround) GoHome();
            }

            void Wait(int mood) => Troupe.Later(friend, 2.2f, () =>
            {
                if (mood < Moods.Length) _ = new CharacterCommandIdleInsideFloor(Troupe.Self(friend), () => Wait(mood + 1), Moods[mood]);
                else _ = new CharacterCommandEscapeFromInsideFloor(Troupe.Self(friend), hole.Position + new Vector3(0.6f, 0, 0), () =>
                {
                    Leave();
                    GoHome();
                });
            });

            // Another button or the tale may have called him away.
            void CheckFloor()
            {
                if (left) return;
                if (friend.BaseAnimationState == BaseCharacterAnimationState.FallInsideFloor)
                {
                    friend.After(0.5f, CheckFloor);
                    return;
                }
                handlers.HandlerEvent -= OnTouched;
                Leave();
            }

            void Leave()
            {
                left = true;
                usual();
                hole.Go();
                television.Alive()?.Leave();
            }

            void GoHome()
            {
                handlers.HandlerEvent -= OnTouched;
                Troupe.GoHome(friend);
            }
        }));
    }

    void LookDown()
    {
        if (Next() is not { } friend) return;
        var (who, beside, top) = (Troupe.Self(friend), lookout.Position + new Vector3(0.45f, 0, -0.35f), lookout.Position + new Vector3(0, Seat, 0));
        _ = new ActionMove(friend, beside, MoveType.Run, () => _ = new ActionTune(friend, beside, lookout.Position, MoveType.Run, () =>
        {
            // Another friend has arrived before him.
            if (lookout.Active)
            {
                Troupe.GoHome(friend);
                return;
            }
            lookout.Come(Sounds.Boing_1);
            Troupe.Later(friend, 0.4f, () => _ = new ActionJump(friend, top, () =>
                _ = new CharacterCommandSimpleRotateTo(who, top - Vector3.UnitZ, () => Look(SpecialMoveLookDownTypeEnum.Waving, () =>
                    Look(SpecialMoveLookDownTypeEnum.Invite, () => _ = new ActionJump(friend, beside, () => Troupe.GoHome(friend), jumpType: JumpTypeEnum.Forward)))),
                jumpType: JumpTypeEnum.Forward));
            troupe.After(9, lookout.Go);
        }));

        // The command ends at once, so we wait until he has looked.
        void Look(SpecialMoveLookDownTypeEnum how, Action then) => _ = new CharacterCommandSpecialLookDown(who, () => Troupe.Later(friend, 3, then), how);
    }
}
