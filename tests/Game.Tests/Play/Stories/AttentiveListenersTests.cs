using Game.Characters.Friends;
using Game.Play.Stories;

namespace Game.Tests.Play.Stories;

/// <summary>Who looks at whom while friends talk. "-" is the child.</summary>
public sealed class AttentiveListenersTests : GameTest
{
    static readonly Sound Line = new("line", 1, 8000, new short[8000]);

    readonly List<SceneObject> friends = [];

    public AttentiveListenersTests()
    {
        new SceneObject("Loop").Add<UpdateService>();
        new SceneObject("Eye").Add<Camera>(c => c.Object.Position = new(0, 1, -5));
        foreach (var friend in new[] { Cast.Zimble, Cast.Zuri, Cast.Vavo })
        {
            friends.Add(friend.Create());
            friends[^1].Position = new(friends.Count - 2, 0, 0);
        }
        new SceneObject("Manners").Add<AttentiveListeners>(l => l.Friends = friends);
        Steps(2);
    }

    string Looks => string.Join(' ', friends.Select(friend =>
        friend.Get<CharacterPivot>()!.Eyes!.LookTarget is { } target ? friends.Find(target.IsBelow)?.Name ?? "-" : "nowhere"));

    void Speak(int who, int frames = 10)
    {
        _ = new ActionSpeak(friends[who].Get<CharacterAnimationController>(), Line);
        Steps(frames);
    }

    [Fact]
    public void A_speaker_looks_at_the_child_and_the_others_at_him()
    {
        Speak(1, 90);
        Assert.Equal("Zuri nowhere Zuri", Looks);
        // One begins as soon as he has begun to listen.
        Speak(2, 2);
        Speak(0, 90);
        Assert.Equal("- Zimble Zimble", Looks);

        // Two speak at the same time: whoever is touched giggles into the other's line.
        Speak(1);
        Speak(2);
        Assert.Equal("Vavo - -", Looks);
        Speak(0);
        Assert.Equal("- - -", Looks);
        Steps(90);
        Speak(2, 2);
        // A script lets him look elsewhere.
        _ = new ActionLookAt(friends[1].Get<CharacterAnimationController>()!, friends[0].Get<CharacterPivot>()!.Head);
        Speak(1);
        Assert.Equal("Zuri Zimble -", Looks);
    }
}
