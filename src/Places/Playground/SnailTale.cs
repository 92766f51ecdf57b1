using static Game.Animation.Actions.GestureTypeEnum;

namespace Places.Playground;

/// <summary>
/// A short play that repeats until it is switched off: Zimble shows a snail, and Zuri corrects him. It is an example of a script that can be interrupted: after
/// each touch it goes on from the same part.
/// </summary>
public sealed class SnailTale : Component
{
    /// <summary>If the actor has stood idle and silent for so many seconds, another command has displaced his part, and he begins it again.</summary>
    const float Patience = 4;

    internal static readonly Vector3 Bush = new(0.58f, 0, -0.5f);
    static readonly Vector3 BesideBush = new(0, 0, -0.55f);

    readonly record struct Part(CharacterBehaviorController Who, Action<Action> Does);

    Part[] parts = [];
    CharacterCommandWaitForFreeState? next;
    SceneObject bush = null!, snail = null!;
    float idleTime;

    public Troupe? Troupe { get; set; }
    public bool Plays { get; private set; }
    /// <summary>The part of the play that goes on now.</summary>
    public int Place { get; private set; }
    public CharacterBehaviorController Actor => parts[Place].Who;

    public override void OnStart()
    {
        bush = new SceneObject("SnailBush", Object) { Position = Bush };
        snail = Scenery.SnailBush(bush);
        bush.Active = false;
        var (zimble, zuri) = (Find(CharacterNamesEnum.Zimble), Find(CharacterNamesEnum.Zuri));
        var home = zimble.Object.Position;
        parts =
        [
            new(zimble, then => Say(zimble, Voices.SnailTale_seen, then, (LookingSurprised, 0.02f), (ShowSmall, 0.5f))),
            new(zimble, then => Say(zimble, Voices.SnailTale_house, then, (PointToSelf, 0.25f))),
            new(zimble, then => _ = new CharacterCommandMove(zimble, BesideBush, MoveType.Walk, then)),
            new(zimble, then => _ = new CharacterCommandRotateTo(zimble, Troupe.Child(BesideBush), then)),
            new(zimble, then =>
            {
                Say(zimble, Voices.SnailTale_there, then, (PointFingerLeftFar, 0));
                foreach (var friend in Troupe!.Friends) friend.Object.Get<Curiosity>()!.Attend(snail);
            }),
            new(zimble, then => Say(zimble, Voices.SnailTale_hush, then, (WagFinger, 0))),
            new(zuri, then => Say(zuri, Voices.SnailTale_answer, then, (ShowBig, 0.05f), (ZuriTalkInteruption1, 0.5f))),
            new(zimble, then => _ = new CharacterCommandMove(zimble, home, MoveType.Walk, then)),
            new(zimble, then => _ = new CharacterCommandRotateTo(zimble, Troupe.Child(home), then))
        ];
    }

    CharacterBehaviorController Find(CharacterNamesEnum name) => Troupe!.Friends.ConvertAll(f => f.Object.Get<CharacterBehaviorController>()!).Find(c => c.CharacterName == name)!;

    public void Toggle()
    {
        Plays = !Plays;
        next?.Cancel();
        bush.Active = true;
        bush.ScaleTo(new Vector3(Plays ? 1 : 0), 0.5f).Ease(Plays ? Ease.BackOut : Ease.BackIn).Then(() => bush.Active = Plays);
        if (!Plays) return;
        // If the child drags one of them away, he comes back to this place and turns to the child again.
        foreach (var (who, _) in parts)
        {
            who.SavedState.Position ??= who.Object.Position;
            who.SavedState.ForwardLook ??= who.Object.Forward;
        }
        Begin(0);
    }

    void Begin(int place)
    {
        (Place, idleTime) = (place, 0);
        var part = parts[place];
        // The next part waits until the child doesn't play with its actor.
        next = new(part.Who, () => part.Does(() =>
        {
            if (Plays && Place == place) Begin((place + 1) % parts.Length);
        }));
    }

    void Say(CharacterBehaviorController who, string line, Action then, params (GestureTypeEnum What, float When)[] hands)
    {
        foreach (var friend in Troupe!.Friends)
            friend.Object.Get<Curiosity>()!.Attend(friend.Object == who.Object ? friend.Object.Get<CharacterPivot>()!.HeadLookAtPoint! : who.Object.Get<CharacterPivot>()!.Head!);
        _ = new CharacterCommandSpeak(who, line, showSubtitles: false, then,
            new() { elements = [.. hands.Select(h => new SpeakCommandSingleElement(SpeakCommandElementType.Gesture, (int)h.What, h.When))] });
    }

    public override void OnFrame()
    {
        if (!Plays) return;
        var who = Actor;
        var friend = who.Object.Get<CharacterAnimationController>()!;
        var waits = who.State == CharacterStateEnum.Available && friend.BaseAnimationState == BaseCharacterAnimationState.Idle && !friend.HasActiveAction<ActionSpeak>();
        idleTime = waits ? idleTime + Clock.Delta : 0;
        if (idleTime > Patience) Begin(Place);
    }
}
