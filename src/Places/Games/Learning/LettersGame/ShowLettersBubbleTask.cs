using Game.Script.Tasks;

namespace Places.Games.Learning.LettersGame;

/// <summary>Shows a letter in the speech bubble of the game.</summary>
/// <param name="target">The object with the game's rules.</param>
public sealed class ShowLettersBubbleTask(Thing? target = null, Param<string>? letter = null, float time = 0) : TaskAtOnce(t =>
    target.OrNull(t)?.Get<LettersGameController>()?.ShowLetterBubble(letter?.Value(t) ?? "", time));
