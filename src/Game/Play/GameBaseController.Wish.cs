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

    /// <summary>Decides how much of the wish is still to be said after a command of this kind.</summary>
    void UpdateWish(CommandKind next)
    {
        var cutOff = currentCommand == StandardRows.SayWish;
        if (next == CommandKind.End) wish = [];
        // Who does it already while he is still being asked has understood.
        else if (cutOff && next == CommandKind.Right) wishLinesSaid = wish.Count;
        else if (cutOff || next is CommandKind.Wrong or CommandKind.Help) wishLinesSaid = 0;
    }

    // When the game also sends a command now, he says it after that.
    void SayWishWhenFree() => After(0, () => { if (OwesWish && currentCommand is null or nameof(CharacterGameCommand.Idle)) SendCommand(CharacterGameCommand.Idle); });
}
