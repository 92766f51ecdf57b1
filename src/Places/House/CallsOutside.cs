using Game.Audio;
using Game.Characters.PointsOfInterest;
using Game.Parents;
using Game.Script.Hints;

namespace Places.House;

/// <summary>
/// Who only watches is called outside after a while, where the games are: a friend goes to the front door and beckons, and a hand taps it. Whoever stays is called more and more
/// rarely, and meanwhile hears what the friends have to say. So does a child who never keeps still. In the dark they sleep, and the hand taps the lamp.
/// </summary>
sealed class CallsOutside : Component
{
    /// <summary>Seconds until somebody speaks again. Who calls outside needs the last of them for his way to the door.</summary>
    const float Quiet = 27, QuietBeforeCall = 20, Taps = 3.3f;
    const int Times = 3;
    /// <summary>After so many seconds somebody speaks to a busy child, too. Whom she touches only giggles or grumbles.</summary>
    const float Busy = 45;

    float silence, untold;
    HintCommand? hand;
    bool calls;
    /// <summary>How often he was called, what was said since then, and all that was said.</summary>
    int called, saidSince, said;

    public SceneObject Door { get; set; } = null!;
    public SceneObject Lamp { get; set; } = null!;
    public CharacterBehaviorController Friend { get; set; } = null!;
    public ElbowRoom Room { get; set; } = null!;
    /// <summary>What he does at the door.</summary>
    public POIController Invitation { get; set; } = null!;

    CharacterPOIAgent Agent => Friend.Object.Get<CharacterPOIAgent>()!;

    /// <summary>Shortly before bedtime the games outside don't begin any more.</summary>
    bool CallsNext => saidSince >= called && !DayLimitService.TooLateToOffer;

    public override void OnFrame()
    {
        untold += Clock.Delta;
        if (Hands.Held)
        {
            (silence, called) = (0, 0);
            Hide();
            if (calls) Invitation.StopAndCancel();
            StopCalling();
        }
        else if ((silence += Clock.Delta) >= (CallsNext ? QuietBeforeCall : Quiet)) GoOn();
        else if (untold >= Busy && !calls && !Pastimes.IsDark && !CharactersService.SomebodySpeaks)
        {
            untold = 0;
            // Nobody asks a child who plays whether she sleeps.
            Chat("AtHomeBusy");
            if (!DayLimitService.TooLateToOffer) ShowDoor();
        }
    }

    void GoOn()
    {
        (silence, untold) = (0, 0);
        if (Pastimes.IsDark) Tap(Lamp.Position, Times);
        else if (CallsNext) Call();
        else Chat(DayLimitService.TooLateToOffer ? "AtHomeLate" : "AtHome");
    }

    /// <param name="about">What it is about, in the list of what each friend can say.</param>
    void Chat(string about)
    {
        saidSince++;
        var awake = Room.Friends.FindAll(static friend => !friend.Object.Get<CharacterAnimationController>()!.Animator.Flag(AnimatorNames.IsSleeping));
        // After the good night, and while the curtain closes, nobody begins any more.
        if (awake.Count == 0 || CharactersService.SomebodySpeaks || Bedtime.IsGoodNight || ServiceLocator.Resolve<Director>() is { Leaving: true }) return;
        var friend = awake[said++ % awake.Count];
        _ = new ActionSpeak(friend.Object.Get<CharacterAnimationController>()!, SoundBank.Instance.GetSoundById(friend.CharacterName, about));
    }

    void Call()
    {
        (called, saidSince) = (called + 1, 0);
        Room.MakeRoom(Friend, Pastimes.BesideFrontDoor);
        // Who was asked along by others would first finish with them.
        Agent.Visited.Alive()?.StopAndCancel();
        Agent.SetPassivePOI(Invitation);
        calls = true;
    }

    void StopCalling()
    {
        if (calls) Agent.SetPassivePOI(null);
        calls = false;
    }

    /// <summary>He stands beside the door.</summary>
    public void ShowDoor()
    {
        StopCalling();
        Tap(Door.Position + new Vector3(0, 0.9f, -0.3f), Times);
    }

    /// <summary>Once is easily missed in a room where so much goes on.</summary>
    void Tap(Vector3 place, int times)
    {
        Hide();
        if (times == 0) return;
        hand = new(0, place, convertCoordinates: true);
        hand.Start();
        var shown = hand;
        After(Taps, () => { if (hand == shown) Tap(place, times - 1); });
    }

    void Hide()
    {
        hand?.Cancel();
        hand = null;
    }

    public override void OnDisabled() => Hide();
}
