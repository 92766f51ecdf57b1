using Game.Script;

namespace Game.Play;

// What the child shall do now, when that changes in the course of a game.
public abstract partial class GameBaseController
{
    IReadOnlyList<string> wish = [];
    int wishLinesSaid;

    bool OwesWish => wishLinesSaid < wish.Count;

    /// <summary>
    /// What the child shall do now, in one line or several: <c>Wish(Voices.Quiz_find, letter.Line)</c>. The host says it as soon as he has nothing else to say, again after a wrong
    /// answer, and to whoever is stuck. It isn't lost when the child is quick, unless he is right.
    /// </summary>
    protected void Wish(params IReadOnlyList<string> lines)
    {
        (wish, wishLinesSaid) = (lines, 0);
        SetValue(StandardRows.Wish, lines.FirstOrDefault());
        SayWishWhenFree();
    }

    // When the game also sends a command now, he says it after that.
    void SayWishWhenFree() => After(0, () => { if (OwesWish && currentCommand is null or nameof(CharacterGameCommand.Idle)) SendCommand(CharacterGameCommand.Idle); });
}
