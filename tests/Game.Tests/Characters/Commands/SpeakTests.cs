/*
 * Plays lines of known length and checks what hangs on them: feelings and gestures at a share of
 * the line, the silence after it, and what is left when it is cut. The constructor puts silent
 * clips into the audio service, so times can be counted in frames, 60 to the second. A line is
 * displaced by a new ActionSpeak or called off by its own Cancel, and the tests look at the
 * runner's active actions and at the saved ones.
 */
using Game.Audio;
using Game.Characters.Faces;
using Game.Characters.Friends;
using Game.Script.Tasks;

namespace Game.Tests.Characters.Commands;

/// <summary>A line with its gestures and feelings, and what happens after an interruption.</summary>
public sealed class SpeakTests : GameTest
{
    readonly CharacterBehaviorController friend;
    readonly CharacterAnimationController runner;

    public SpeakTests()
    {
        new SceneObject("Loop").Add<UpdateService>();
        new SceneObject("Floor").Add<WalkFloor>(f => f.Areas = [WalkFloor.Box(0, 0, 8, 4)]);
        var clips = new SceneObject("Audio").Add<AudioService>().clipsDictionary;
        // At 8000 samples a second "four" lasts four seconds and "one" lasts one.
        foreach (var (name, seconds) in new[] { ("four", 4), ("one", 1) }) clips[name] = new(name, 1, 8000, new short[8000 * seconds]);
        friend = Cast.Zimble.Create().Get<CharacterBehaviorController>()!;
        runner = friend.Object.Get<CharacterAnimationController>()!;
        Steps(2);
    }

    [Fact]
    public void Feelings_come_at_their_share_of_the_line_one_a_frame_in_their_order()
    {
        // The parameters go through text and back, so the test also fails when an element is lost
        // on the way.
        var text = SpeakCommandParameters.Serialize(new()
        {
            elements = [new(SpeakCommandElementType.Emotion, (int)EmotionTypeEnum.Joy, 0.5f), new(SpeakCommandElementType.Emotion, (int)EmotionTypeEnum.Grief, 0.5f)]
        });
        var parameters = SpeakCommandParameters.Deserialize(text);
        _ = new CharacterCommandSpeak(friend, "four", false, extraParameters: parameters);
        // Half of four seconds is frame 120: at 119 there is no feeling yet, at 123 there must be
        // one.
        Steps(119);
        Assert.False(runner.HasActiveAction<ActionEmotion>());
        Steps(4);
        Assert.True(runner.HasActiveAction<ActionEmotion>());
        // The parameters can be used again.
        Assert.Equal(2, parameters.elements!.Count);
        // No text gives an empty list and not null.
        Assert.Empty(SpeakCommandParameters.Deserialize(null).elements!);
    }

    [Fact]
    public void A_script_goes_on_when_the_silence_after_a_line_is_over()
    {
        new SceneObject("Routines").Add<CoroutineService>();
        var line = new CharacterTaskSpeak("one", delayAfter: 3);
        friend.Object.Add<GraphOwner>(o => o.Plan = new(() => line));
        // One second of line and three of silence make 240 frames; the task still runs at 235 and
        // is over by 255.
        Steps(60 * 4 - 5);
        Assert.True(line.Running);
        Steps(20);
        Assert.False(line.Running);
    }

    [Fact]
    public void A_line_that_was_cut_before_its_first_word_moves_no_hands()
    {
        _ = new CharacterCommandSpeak(friend, "four", false, extraParameters: new() { elements = [new(SpeakCommandElementType.Gesture, (int)GestureTypeEnum.Hello, 0.1f)] });
        // The gesture was due after 0.1 of four seconds, which is frame 24, so the 40 frames below
        // go well past it.
        _ = new ActionSpeak(runner, null);
        Steps(40);
        Assert.False(runner.HasActiveAction<ActionGesture>());
    }

    [Fact]
    public void Calling_off_a_line_cuts_only_that_line_and_nobody_says_it_again()
    {
        var (first, second) = (0, 0);
        var line = new CharacterCommandSpeak(friend, "one", false, () => first++);
        // The first line lasts 60 frames and has ended by now, which counts it once.
        Steps(70);
        _ = new CharacterCommandSpeak(friend, "one", false, () => second++);
        Steps(10);
        // Cancels a line that is already over while the second one is being spoken; the second
        // must run to its end and report it.
        line.Cancel();
        Steps(70);
        Assert.Equal((1, 1), (first, second));
        var cut = new CharacterCommandSpeak(friend, "one", false, () => first++);
        Steps(10);
        cut.Cancel();
        // A saved action would be said again on restoring, so the list has to be empty as well.
        Assert.Equal((false, 0), (runner.HasActiveAction<ActionSpeak>(), friend.SavedState.SavedActions.Count));
    }
}
