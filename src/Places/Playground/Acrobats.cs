namespace Places.Playground;

/// <summary>The friends' jumps, drops and tickling. Afterwards each walks back to his place.</summary>
sealed class Acrobats(Troupe troupe, SceneObject stool, SceneObject box)
{
    int turn;

    /// <summary>The friend whose turn it is, and the one beside him.</summary>
    (CharacterAnimationController Friend, CharacterAnimationController Neighbour) Next()
    {
        var friend = troupe.Friends[turn++ % troupe.Friends.Count];
        return (friend, troupe.Friends[turn % troupe.Friends.Count]);
    }

    /// <summary>The floor under him. Small fingers press these buttons again while he is in the air, and each jump would begin higher.</summary>
    static Vector3 Floor(CharacterAnimationController friend) => friend.Object.Position with { Y = Troupe.Home(friend).Y };

    /// <summary>All jump in the same way and walk back.</summary>
    /// <param name="right">Metres, as the child sees it.</param>
    public void Jump(JumpTypeEnum way, float right, float nearer) => troupe.Each(friend =>
        _ = new ActionJump(friend, Floor(friend) + new Vector3(right, 0, -nearer), () => Troupe.GoHome(friend), jumpType: way));

    public void Tickle() => troupe.Each(friend => _ = new ActionTickling(friend, TicklingType.Random, () => Troupe.Rest(friend)));

    public void Drop(float height) => troupe.Each(friend => DropFrom(friend, Floor(friend) + new Vector3(0, height, 0), 0));
    public void DropOnStool() => DropFrom(Next().Friend, stool.Position + new Vector3(0.03f, 1, 0), 0.3f);

    public void DropOnFriend()
    {
        var (friend, neighbour) = Next();
        DropFrom(friend, Floor(neighbour) + new Vector3(0.03f, 1.4f, 0), 0.2f);
    }

    /// <summary>He flies up to a place in the air and falls from there.</summary>
    static void DropFrom(CharacterAnimationController friend, Vector3 top, float arc)
    {
        var flight = new ActionJumpInAir(friend, [top], jumpType: JumpTypeEnum.Fly, maxH: arc);
        var speed = friend.Object.Get<CharacterPivot>()!.JumpSettings.Find(s => s.JumpType == JumpTypeEnum.Fly)!.Speed;
        friend.After(Vector3.Distance(friend.Object.Position, top) / speed, () =>
        {
            if (friend.GetActionInChannel(BodyChanelEnum.Base) == flight) _ = new ActionFallCharacter(friend, () => Troupe.GoHome(friend));
        });
    }

    public void JumpAfterFriend()
    {
        var (friend, neighbour) = Next();
        var side = MathF.Sign(friend.Object.Position.X - neighbour.Object.Position.X);
        _ = new ActionJumpFollowing(friend, neighbour.Object, new(0.35f * side, 0, -0.45f), () => Troupe.GoHome(friend));
    }

    /// <summary>He goes to the box, hides in it, looks out and jumps out. Who finds another one in it goes home: there is room for one.</summary>
    public void JumpFromBox()
    {
        var (friend, beside) = (Next().Friend, box.Position + new Vector3(-0.35f, 0, -0.65f));
        _ = new ActionMove(friend, beside, MoveType.Run, () =>
            _ = new ActionTune(friend, beside, beside - Vector3.UnitZ, MoveType.Run, () =>
            {
                if (troupe.Friends.Exists(static other => other.BaseAnimationState == BaseCharacterAnimationState.ActionWithBox)) Troupe.GoHome(friend);
                else _ = new ActionLookFromBox(friend, box, () =>
                    _ = new ActionJumpFromBox(friend, box, friend.Object.Position + new Vector3(-0.4f, 0, -0.7f), () => Troupe.GoHome(friend)));
            }));
    }

    /// <summary>He hops past all the others and back, and spins on the way.</summary>
    public void HopAround()
    {
        var friend = Next().Friend;
        _ = new ActionJumpInAir(friend, [new(-1.5f, 0, -0.6f), new(-0.5f, 0, -0.6f), new(0.5f, 0, -0.6f), new(1.5f, 0, -0.6f), Troupe.Home(friend)], () => Troupe.GoHome(friend),
            jumpType: JumpTypeEnum.Forward, maxH: 0.5f, rotateSpeed: 360);
    }
}
