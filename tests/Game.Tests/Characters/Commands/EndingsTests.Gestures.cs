/*
 * Lists gestures, nods, feelings and single actions with the seconds until each reports its end,
 * for the theories of EndingsTests. Where a time is passed to the command, that time is usually
 * also the expected one; moods, tears and looks have no duration and end at once.
 */
using Game.Characters.Faces;
using Game.Unplayed;

namespace Game.Tests.Characters.Commands;

public sealed partial class EndingsTests
{
    /// <summary>
    /// "a jump after a longer one" starts a jump of 9 seconds, of which 2 have passed when the
    /// second begins; the second must end after its own 1.3 and not inherit the rest. "long arms"
    /// never ends, although it is given a time. The belly with its 0.2 seconds lies below the limit
    /// of 0.3 and is left out of the interruption test.
    /// </summary>
    static readonly Dictionary<string, Row> Gestures = new()
    {
        ["a gesture for a while"] = new((f, done) => new CharacterCommandGesture(f, GestureTypeEnum.WavingHand, done, time: 1), 1),
        ["a gesture, then a nod"] = new((f, done) => new CharacterCommandGestureWithAfterEmotion(f, GestureTypeEnum.DontKnow, AnimatedEmotionTypeEnum.Yes, done, emotionTime: 0.5f), 1.75f),
        ["one gesture of several"] = new((f, done) => new CharacterCommandComplexGesture(f, ComplexGestureTypeEnum.DizzyWithYawnEnding, 1, done, time: 1), 1),
        ["a pointing finger"] = new((f, done) => new CharacterCommandTargetedGesture(f, TargetedGestureTypeEnum.IndexFingerLeft, done, time: 1), 1),
        ["long arms"] = new((f, done) => new CharacterCommandSpecialHandsGesture(f, TargetedGestureTypeEnum.PushScreen, done, time: 1), Never),
        ["a note"] = new((f, done) => new CharacterCommandNoteStickGesture(f, NoteStickGestureTypeEnum.Note3, done), 0.8f),
        ["a jump for joy"] = new((f, done) => new CharacterCommandActionOnce(f, ActionOnceTypeEnum.Jump, done, time: 1), 1),
        ["a jump after a longer one"] = new((f, done) => new CharacterCommandActionOnce(f, ActionOnceTypeEnum.Jump, done), 1.3f, f => _ = new CharacterCommandActionOnce(f, ActionOnceTypeEnum.Jump, time: 9)),
        ["a nod"] = new((f, done) => new CharacterCommandAnimatedEmotion(f, AnimatedEmotionTypeEnum.Yes, done, time: 1), 1),
        ["a feeling"] = new((f, done) => new CharacterCommandEmotion(f, EmotionTypeEnum.Joy, done), AtOnce),
        ["tears"] = new((f, done) => new CharacterCommandTears(f, done), AtOnce),
        ["a growing belly"] = new((f, done) => new CharacterCommandChangeBlendShape(f, 50, 0.2f, done), 0.2f),
        ["standing about"] = new((f, done) => new CharacterCommandIdle(f, done), AtOnce),
        ["a look"] = new((f, done) => new CharacterCommandLookAt(f, f.Object, done), AtOnce),
        ["a spell"] = new((f, done) => new CharacterCommandCastDistantSpell(f, f.Object, f.Object, new("Spark", () => new SceneObject("Spark")), null, done), 1),
    };
}
