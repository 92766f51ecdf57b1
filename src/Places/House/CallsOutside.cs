using Game.Characters.PointsOfInterest;
using Game.Script.Hints;

namespace Places.House;

/// <summary>Who only watches is called outside after a while, where the games are: a friend goes to the front door and beckons, and a hand taps it.</summary>
sealed class CallsOutside : Component
{
    const float CallsAfter = 25, CallsAgain = 45, Taps = 3.3f;
    const int Times = 3;

    SilenceClock silence = null!;
    HintCommand? hand;
    bool calls;

    public SceneObject Door { get; set; } = null!;
    public CharacterBehaviorController Friend { get; set; } = null!;
    public ElbowRoom Room { get; set; } = null!;
    /// <summary>What he does at the door.</summary>
    public POIController Invitation { get; set; } = null!;

    CharacterPOIAgent Agent => Friend.Object.Get<CharacterPOIAgent>()!;

    // In the dark they sleep.
    public override void OnWake() =>
        silence = Object.Add<SilenceClock>(c => c.Counts = static () => ServiceLocator.Resolve<SceneLightService>() is not { IsLightOn: false }).After(CallsAfter, Call).After(CallsAgain, Call);

    public override void OnFrame()
    {
        if (!Hands.Held) return;
        silence.Restart();
        Hide();
        if (calls) Invitation.StopAndCancel();
        StopCalling();
    }

    void Call()
    {
        Room.MakeRoom(Friend, Pastimes.BesideFrontDoor);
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
        Tap(Times);
    }

    /// <summary>Once is easily missed in a room where so much goes on.</summary>
    void Tap(int times)
    {
        Hide();
        if (times == 0) return;
        hand = new(0, Door.Position + new Vector3(0, 0.9f, -0.3f), convertCoordinates: true);
        hand.Start();
        var shown = hand;
        After(Taps, () => { if (hand == shown) Tap(times - 1); });
    }

    void Hide()
    {
        hand?.Cancel();
        hand = null;
    }

    public override void OnDisabled() => Hide();
}
