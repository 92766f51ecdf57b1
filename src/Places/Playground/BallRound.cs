using Game.Audio;

namespace Places.Playground;

/// <summary>
/// The friends throw a ball along their row and back. The child may take it away, even out of the air: then the friend whose turn it is fetches it. The last one
/// puts it down.
/// </summary>
public sealed class BallRound : Component
{
    const int Throws = 8;
    /// <summary>After each third throw somebody cheers: the buttons and their hand are quiet as long as the ball flies.</summary>
    const int CheerEvery = 3;
    const float FlightTime = 0.55f, Arc = 0.3f;
    /// <summary>If the friend whose turn it is has stood idle for so many seconds, another command has displaced his throw, and he begins again.</summary>
    const float Patience = 3;

    static readonly Vector3 Start = new(0, 1.2f, -0.55f);

    ActiveObjectBehaviorController ball = null!;
    CharacterAnimationController? player;
    CharacterCommandWaitForFreeState? next;
    int left, step = 1;
    float idleTime;

    public Troupe Troupe { get; set; } = null!;
    /// <summary>True from the first throw until the ball is put down.</summary>
    public bool IsOn => player is not null;

    public override void OnWake()
    {
        var thing = new SceneObject("PlayBall", Object);
        Playthings.ThrownBall(thing).IsActive = true;
        ball = thing.Get<ActiveObjectBehaviorController>()!;
        thing.Active = false;
    }

    public void Play()
    {
        if (left > 0 || Troupe.NextFree() is not { } first) return;
        if (!ball.Object.Active)
        {
            ball.Object.Active = true;
            ball.Object.Position = Start;
        }
        left = Throws;
        foreach (var friend in Troupe.Friends) if (friend != first && Troupe.Self(friend).State == CharacterStateEnum.Available) _ = new CharacterCommandMove(Troupe.Self(friend), Place(friend), MoveType.Walk);
        Turn(first);
    }

    /// <summary>All in one line, so that nobody turns his back on the child.</summary>
    static Vector3 Place(CharacterAnimationController who) => Troupe.Home(who) with { Z = 0 };

    void Turn(CharacterAnimationController who)
    {
        (player, idleTime) = (who, 0);
        next?.Cancel();
        next = new(Troupe.Self(who), () =>
        {
            if (who.CarryingItem != ball) Fetch(who);
            else if (left-- > 0) Throw(who, Neighbour(who));
            else PutDown(who);
        });
    }

    /// <summary>He brings it to his place in the row.</summary>
    void Fetch(CharacterAnimationController who) => _ = new CharacterCommandTakeItem(Troupe.Self(who), ball, onComplete: () =>
        _ = new CharacterCommandMove(Troupe.Self(who), Place(who), MoveType.Walk, () => Turn(who)));

    /// <summary>The row has two ends, where the ball turns round.</summary>
    CharacterAnimationController Neighbour(CharacterAnimationController who)
    {
        var row = Troupe.Friends.OrderBy(f => f.Object.Position.X).ToList();
        var place = row.IndexOf(who);
        if (place + step < 0 || place + step >= row.Count) step = -step;
        return row[place + step];
    }

    void Throw(CharacterAnimationController from, CharacterAnimationController to)
    {
        var (thrower, catcher) = (Troupe.Self(from), Troupe.Self(to));
        if (catcher.State == CharacterStateEnum.Available) _ = new CharacterCommandRotateTo(catcher, from.Object.Position, needSave: false);
        _ = new CharacterCommandRotateTo(thrower, to.Object.Position, () =>
        {
            // Somebody may have taken it from him while he turned round.
            if (from.CarryingItem != ball)
            {
                Turn(from);
                return;
            }
            var speed = Vector3.Distance(from.Object.Position, to.Object.Position) / FlightTime;
            _ = new CharacterCommandThrowItemToCharacter(thrower, catcher, takeType: TakeTypeEnum.ThrowingBall, flySpeed: speed, maxHeigh: Arc, onComplete: () =>
            {
                // Somebody may be telling that it will soon be bedtime.
                if (left % CheerEvery == 0 && !CharactersService.SomebodySpeaks) Cheer(from);
                Turn(to);
            });
        });
    }

    /// <summary>He cheers without a gesture, because the ball may soon come back to him.</summary>
    static void Cheer(CharacterAnimationController friend) =>
        _ = new ActionSpeak(friend, SoundBank.Instance.GetSoundById(friend.Object.Get<CharacterPivot>()!.CharacterName, "EmotionJoy"));

    void PutDown(CharacterAnimationController who)
    {
        player = null;
        left = 0;
        // The others have lost it or given it away, and must not fetch it when the child touches them later.
        foreach (var friend in Troupe.Friends) if (friend != who && Troupe.Self(friend).SavedState.CarryingItem == ball) Troupe.Self(friend).SavedState.CarryingItem = null;
        _ = new CharacterCommandRotateTo(Troupe.Self(who), Troupe.Child(who.Object.Position), () => _ = new CharacterCommandPutItem(Troupe.Self(who), () => Troupe.Each(Troupe.GoHome)));
    }

    public override void OnFrame()
    {
        if (player is null) return;
        var waits = Troupe.Self(player).State == CharacterStateEnum.Available && player.BaseAnimationState == BaseCharacterAnimationState.Idle && !ball.Object.Get<ActiveObjectAnimationController>()!.HasActiveAction<ActionParabolaFly>();
        idleTime = waits ? idleTime + Clock.Delta : 0;
        if (idleTime > Patience) Turn(player);
    }
}
