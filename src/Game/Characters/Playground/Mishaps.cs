using Game.Characters.Commands.Gestures;
using Game.Characters.Commands.JumpsAndFalls;
using Game.Characters.Commands.Moving;
using Game.Characters.Commands.Peeks;

namespace Game.Characters.Playground;

/// <summary>Small accidents: a friend runs too fast, into a wall or sinks into mud. Or he looks down from the stool. Afterwards he walks back to his place.</summary>
sealed class Mishaps(Troupe troupe, SceneObject wall, SceneObject hole, SceneObject stool)
{
    /// <summary>The way on which they run, in front of the others.</summary>
    const float Lane = -0.62f, LaneStart = -1.55f, LaneEnd = 1.1f;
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

    void Brake() => Rush((who, done) => _ = new CharacterCommandSpecialTuneWithBreaking(who, new(LaneEnd, 0, Lane), done));
    void Flutter() => Rush((who, done) => _ = new CharacterCommandSpecialTuneFluterRun(who, new(LaneEnd, 0, Lane), done));

    /// <summary>He runs from the left to the right, once past everybody.</summary>
    void Rush(Action<CharacterBehaviorController, Action> run)
    {
        if (troupe.NextFree() is not { } friend) return;
        var start = new Vector3(LaneStart, 0, Lane);
        _ = new ActionMove(friend, start, MoveType.Run, () =>
            _ = new ActionTune(friend, start, start + Vector3.UnitX, MoveType.Run, () => run(Troupe.Self(friend), () => Troupe.GoHome(friend))));
    }

    /// <summary>The wall appears while he runs.</summary>
    void RunIntoWall() => Rush((who, done) =>
    {
        var (friend, rig) = (who.Object.Get<CharacterAnimationController>()!, who.Object.Get<CharacterPivot>()!);
        wall.Come(Sounds.Boing_1);
        // If the child gets him out, nothing else would remove the wall.
        troupe.After(9, () => { if (wall.Active) wall.Go(); });
        _ = new CharacterCommandSpecialTunePlugInWall(who, new(LaneEnd + rig.RunWithPlugInHardStopDistance, 0, Lane), () =>
        {
            wall.Get<Springy>()!.Poke();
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
        if (hole.Active || troupe.NextFree() is not { } friend) return;
        _ = new ActionMove(friend, hole.Position, MoveType.Walk, () => _ = new ActionTune(friend, hole.Position, hole.Position - Vector3.UnitZ, MoveType.Walk, () =>
        {
            hole.Come(Sounds.Bubble_2);
            var (handlers, usual) = (friend.Object.Get<ActiveObjectInputHandlersController>()!, Troupe.Answer(friend, InputHandlersTypeEnum.DragFromInsideFloor, InputHandlersTypeEnum.DefaultDrop));
            handlers.HandlerEvent += OnTouched;
            var depth = new Vector3(0, -Depth * friend.Animator.Stature, 0);
            _ = new CharacterCommandFallInsideFloor(Troupe.Self(friend), hole.Position + depth, () => Wait(0));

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

            void Leave()
            {
                usual();
                hole.Go();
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
        if (troupe.NextFree() is not { } friend) return;
        var (who, beside) = (Troupe.Self(friend), stool.Position + new Vector3(0.5f, 0, 0));
        _ = new ActionMove(friend, beside, MoveType.Walk, () => _ = new ActionJump(friend, stool.Position + new Vector3(0, Seat, 0), () =>
            _ = new CharacterCommandSimpleRotateTo(who, friend.Object.Position - Vector3.UnitZ, () => Look(SpecialMoveLookDownTypeEnum.Waving, () =>
                Look(SpecialMoveLookDownTypeEnum.Invite, () => _ = new ActionJump(friend, beside, () => Troupe.GoHome(friend), jumpType: JumpTypeEnum.Forward)))),
            jumpType: JumpTypeEnum.Forward));

        // The command ends at once, so we wait until he has looked.
        void Look(SpecialMoveLookDownTypeEnum how, Action then) => _ = new CharacterCommandSpecialLookDown(who, () => Troupe.Later(friend, 3, then), how);
    }
}
