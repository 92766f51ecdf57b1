using Game.Characters.Commands.Gestures;
using Game.Characters.Commands.JumpsAndFalls;
using Game.Characters.Commands.Peeks;

namespace Game.Characters.Playground;

/// <summary>Running too fast, holes where there were none, and a look down from as high as one can get here. Afterwards each walks back to his place.</summary>
sealed class Mishaps(Troupe troupe, SceneObject wall, SceneObject hole, SceneObject stool)
{
    /// <summary>The way past the others, right before the child.</summary>
    const float Lane = -0.62f, LaneStart = -1.55f, LaneEnd = 1.1f;
    /// <summary>How deep somebody sinks who is a metre tall.</summary>
    const float Depth = 0.26f;
    const float Seat = 0.32f;
    /// <summary>How often he tries before he gets out by himself.</summary>
    const int Tries = 3;

    public void Brake() => Rush((who, done) => _ = new CharacterCommandSpecialTuneWithBreaking(who, new(LaneEnd, 0, Lane), done));
    public void Flutter() => Rush((who, done) => _ = new CharacterCommandSpecialTuneFluterRun(who, new(LaneEnd, 0, Lane), done));

    /// <summary>He runs from the left to the right, once past everybody.</summary>
    void Rush(Action<CharacterBehaviorController, Action> run)
    {
        if (troupe.NextFree() is not { } friend) return;
        var start = new Vector3(LaneStart, 0, Lane);
        _ = new ActionMove(friend, start, MoveType.Run, () =>
            _ = new ActionTune(friend, start, start + Vector3.UnitX, MoveType.Run, () => run(Troupe.Self(friend), () => Troupe.GoHome(friend))));
    }

    /// <summary>There was no wall a moment ago.</summary>
    public void RunIntoWall() => Rush((who, done) =>
    {
        var rig = who.Object.Get<CharacterPivot>()!;
        wall.Come(Sounds.Boing_1);
        _ = new CharacterCommandSpecialTunePlugInWall(who, new(LaneEnd + rig.RunWithPlugInHardStopDistance, 0, Lane), () =>
        {
            wall.Get<Springy>()!.Poke();
            troupe.After(2.4f, () => _ = new CharacterCommandSpecialTunePlugOutOfWall(who, () =>
            {
                wall.Go();
                done();
            }));
        });
    });

    public void SinkIn()
    {
        if (hole.Active || troupe.NextFree() is not { } friend) return;
        _ = new ActionMove(friend, hole.Position, MoveType.Walk, () => _ = new ActionTune(friend, hole.Position, hole.Position - Vector3.UnitZ, MoveType.Walk, () =>
        {
            hole.Come(Sounds.Bubble_2);
            var depth = new Vector3(0, -Depth * friend.Animator.Stature, 0);
            _ = new CharacterCommandFallInsideFloor(Troupe.Self(friend), hole.Position + depth, () => Wait(friend, 0));
        }));
    }

    void Wait(CharacterAnimationController friend, int tries) => _ = new CharacterCommandIdleInsideFloor(Troupe.Self(friend), () => troupe.After(2.4f, () =>
    {
        if (friend.BaseAnimationState != BaseCharacterAnimationState.FallInsideFloor) return;
        if (tries < Tries) _ = new CharacterCommandIdleInsideFloor(Troupe.Self(friend), () => Wait(friend, tries + 1), FallInsideFloorIdleState.TryEscape);
        else _ = new CharacterCommandEscapeFromInsideFloor(Troupe.Self(friend), hole.Position + new Vector3(0.6f, 0, 0), () =>
        {
            hole.Go();
            Troupe.GoHome(friend);
        });
    }), tries % 2 == 0 ? FallInsideFloorIdleState.LookAround : FallInsideFloorIdleState.LookBehind);

    public void LookDown()
    {
        if (troupe.NextFree() is not { } friend) return;
        var (who, beside) = (Troupe.Self(friend), stool.Position + new Vector3(0.5f, 0, 0));
        _ = new ActionMove(friend, beside, MoveType.Walk, () => _ = new ActionJump(friend, stool.Position + new Vector3(0, Seat, 0), () =>
        {
            _ = new CharacterCommandSpecialLookDown(who, null, SpecialMoveLookDownTypeEnum.Waving);
            friend.After(2.8f, () => _ = new CharacterCommandSpecialLookDown(who, null, SpecialMoveLookDownTypeEnum.Invite));
            friend.After(6, () => _ = new ActionJump(friend, beside, () => Troupe.GoHome(friend), jumpType: JumpTypeEnum.Forward));
        }, jumpType: JumpTypeEnum.Forward));
    }
}
