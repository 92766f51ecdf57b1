using Game.Graph;

namespace Game.Showrooms.HideAndSeek;

/// <summary>What the friends say and do for each command.</summary>
static class SeekScript
{
    static readonly Param<SceneObject> Zimble = Param.Named<SceneObject>("Zimble"), Red = Param.Named<SceneObject>("Red"), Bush = Param.Named<SceneObject>("Bush");

    public static GraphPlan Plan { get; } = new CommandGraph()
        .On("StartGame", () =>
        [
            new AtOnce(new Play { Who = Zimble, Move = "Wave" }, new Say { Who = Zimble, Line = Voices.HideAndSeek_start }),
        ])
        .On("StartRound", () =>
        [
            new Say { Who = Zimble, Line = Voices.HideAndSeek_again },
        ])
        .On("WrongReaction", () =>
        [
            new OneOf(new Say { Who = Zimble, Line = Voices.HideAndSeek_wrong_1 }, new Say { Who = Zimble, Line = Voices.HideAndSeek_wrong_2 }),
        ])
        .On("LongPauseHint", () =>
        [
            new LookAt { Who = Zimble, What = Bush },
            new Say { Who = Zimble, Line = Voices.HideAndSeek_hint },
        ])
        .On("RightReaction", () =>
        [
            new AtOnce(
                new Play { Who = Red, Move = "Hop" },
                new Say { Who = Red, Line = Voices.HideAndSeek_found },
                new Play { Who = Zimble, Move = "Clap" }),
            Act.Wait(0.6f),
        ])
        // The friend only passes the time, so the game doesn't wait for the end.
        .Pastime(CharacterGameCommand.Idle, () =>
        [
            new Again(new InTurn(
                Act.Wait(4),
                new OneOf(new Play { Who = Zimble, Move = "Look" }, new Play { Who = Zimble, Move = "Scratch" }))),
        ])
        .Plan;
}

/// <summary>Speaks a line with moving lips in the current language. Ends with the line, or at once when there is no clip.</summary>
sealed class Say : GraphTask
{
    public Param<SceneObject> Who { get; init; } = null!;
    public string Line { get; init; } = "";

    public override void OnExecute()
    {
        if (Who.Value?.Get<SeekFriend>() is { } friend) friend.Say(Line, Ending());
        else EndAction(false);
    }

    public override void OnStop(bool interrupted) { if (interrupted) Who.Value?.Get<SeekFriend>()?.Hush(); }
}

/// <summary>Makes a move and waits until it is done.</summary>
sealed class Play : GraphTask
{
    Animator? _moves;

    public Param<SceneObject> Who { get; init; } = null!;
    public string Move { get; init; } = "";

    public override void OnExecute()
    {
        _moves = Who.Value?.Get<Animator>();
        if (_moves is null) EndAction(false);
        else _moves.Fire(Move);
    }

    public override void OnUpdate() { if (_moves!.State() == "Stand") EndAction(); }
}

sealed class LookAt : GraphTask
{
    public Param<SceneObject> Who { get; init; } = null!;
    public Param<SceneObject> What { get; init; } = null!;

    public override void OnExecute()
    {
        if (Who.Value?.Get<SeekFriend>() is { } friend) friend.Watched = What.Value;
        EndAction();
    }
}
