/*
 * Lists taking, putting down, throwing, pressing and changing brushes with the seconds until each
 * reports its end, for the theories of EndingsTests. Apple, Hold and Friend build what a case
 * needs: a thing, a thing in the hand and somebody to catch it.
 */
using Game.Characters.Friends;
using Game.Input.Positions;

namespace Game.Tests.Characters.Commands;

public sealed partial class EndingsTests
{
    /// <summary>
    /// The catcher stands 2 away and the thing flies at speed 2, so the throw lasts about a second
    /// longer than the one to nobody. Changing a brush takes 2 seconds with a thing in the hand and
    /// 1 with empty hands. Putting down nothing still takes its full second, while throwing nothing
    /// ends at once.
    /// </summary>
    static readonly Dictionary<string, Row> Things = new()
    {
        ["taking a thing"] = new((f, done) => new CharacterCommandTakeItem(f, Apple(0.8f), onComplete: done), 3),
        ["taking a thing within reach"] = new((f, done) => new CharacterCommandTakeItem(f, Apple(0.2f), needWalk: false, done), 1),
        ["taking nothing"] = new((f, done) => new CharacterCommandTakeItem(f, null, onComplete: done), AtOnce),
        ["pretending to take a thing"] = new((f, done) => new CharacterCommandFakeTakeItem(f, Apple(0.8f).Object, done), 3.2f),
        ["pretending to take nothing"] = new((f, done) => new CharacterCommandFakeTakeItem(f, null, done), AtOnce),
        ["putting down a thing"] = new((f, done) => new CharacterCommandPutItem(f, done), 1, Hold),
        ["putting down nothing"] = new((f, done) => new CharacterCommandPutItem(f, done), 1),
        ["a throw"] = new((f, done) => new CharacterCommandThrowItemToCharacter(f, Friend(), flySpeed: 2, onComplete: done), 1.55f, Hold),
        ["a throw to nobody"] = new((f, done) => new CharacterCommandThrowItemToCharacter(f, null, onComplete: done), 0.6f, Hold),
        ["a throw without a thing"] = new((f, done) => new CharacterCommandThrowItemToCharacter(f, Friend(), onComplete: done), AtOnce),
        ["pressing a button"] = new((f, done) => new CharacterCommandPushButton(f, new SceneObject("Bell") { Position = new(0.8f, 0, 0) }.Add<InteractPositionBase>(), onComplete: done), 2.5f),
        ["pressing nothing"] = new((f, done) => new CharacterCommandPushButton(f, null, onComplete: done), AtOnce),
        ["another brush"] = new((f, done) => new CharacterCommandChangePaintbrush(f, Apple(0), Color.Of("#FF0000"), done), 2, Hold),
        ["a first brush"] = new((f, done) => new CharacterCommandChangePaintbrush(f, Apple(0), Color.Of("#FF0000"), done), 1),
        ["no brush"] = new((f, done) => new CharacterCommandChangePaintbrush(f, null, Color.Of("#FF0000"), done), AtOnce),
    };

    static ActiveObjectBehaviorController Apple(float x)
    {
        var apple = new SceneObject("Apple") { Position = new(x, 0, 0) };
        // Without gravity it stays where it was placed until he takes it.
        apple.Add<Body>(b => b.Gravity = false);
        apple.Add<BallShape>(b => b.Radius = 0.1f);
        apple.Add<InteractPositionBase>();
        apple.Add<ActiveObjectAnimationController>();
        return apple.Add<ActiveObjectBehaviorController>();
    }

    /// <summary>
    /// The thing lies at his feet and he doesn't walk, so he has it after about a second, well
    /// within the wait of Begin.
    /// </summary>
    static void Hold(CharacterBehaviorController friend) => _ = new CharacterCommandTakeItem(friend, Apple(0), needWalk: false);

    /// <summary>
    /// Stands at 2, away from the friend under test, so that a throw has a way to fly.
    /// </summary>
    static CharacterBehaviorController Friend()
    {
        var friend = Cast.Zuri.Create();
        friend.Position = new(2, 0, 0);
        return friend.Get<CharacterBehaviorController>()!;
    }
}
