using Game.Effects;
using Game.Flow.Server.Commands;
using Game.Ui;

namespace Game.Play;

// How a game ends, and what it leaves behind.
public abstract partial class GameBaseController
{
    // When the game was over. Its clock stands still while the child looks at his stars.
    double? over;
    bool exited => over is not null;

    /// <summary>Played when the game is over.</summary>
    public SceneObject? EndGameEffect { get; set; }

    /// <summary>The game's record; the same one through the whole game.</summary>
    public virtual GameOutputParametersBase? GetOutputParameters() => null;
    /// <summary>Updates the record before the game is ended from outside.</summary>
    public virtual void RefreshOutputData(bool success) { }
    public virtual void CalculateExitOutputParameters() { }
    public virtual int CountCurrentStars() => 3;

    /// <summary>How often the child has touched the host.</summary>
    public int heroClicks { get; private set; }
    /// <summary>The friend who speaks for the game.</summary>
    public CharacterBehaviorController? Host { get; set; }

    void CountHeroClick(InputHandlersControllerEventEnum happened)
    {
        if (happened == InputHandlersControllerEventEnum.Tap) heroClicks++;
    }

    /// <summary>Seconds since the game began, until it was over.</summary>
    protected float PlayTime => (float)((over ?? Clock.Now) - began);
    /// <summary>So many seconds of play this frame adds. A game with a clock of its own counts them.</summary>
    protected float PlayDelta => exited ? 0 : Clock.Delta;
    double began;
    float counted;

    /// <summary>Writes down what all games count. A game that counts its time by rules of its own keeps it.</summary>
    void Count(GameOutputParametersBase record)
    {
        record.heroClicks = heroClicks;
        if (record.time == counted) record.time = counted = PlayTime;
    }

    /// <summary>The game is over by its own rules. Who has lost is comforted and may try again.</summary>
    protected virtual void ExitBlock(bool success)
    {
        var record = GetOutputParameters() ?? new();
        (record.success, record.Lost) = (success, !success);
        ExitCurrentBlock(record);
    }

    /// <summary>Ends the game with its record, and the windows that celebrate it follow. Only the first end of a block counts.</summary>
    /// <param name="stars">In place of those that the game counts, for testers.</param>
    public void ExitCurrentBlock(GameOutputParametersBase? parameters, int? stars = null)
    {
        // Who has gone back hears no more of it, although it may come to its end while the curtain closes.
        if (exited || ServiceLocator.Resolve<Director>() is { Leaving: true }) return;
        Director.GameIsOver = true;
        if (Director.ExitingBlockFromMenu)
        {
            Log.Warning($"{GetType().Name}: the block has been left already");
            return;
        }
        over = Clock.Now;
        waitingLines.Clear();
        HideHand();
        parameters ??= new();
        Count(parameters);
        parameters.starsResult = stars ?? CountCurrentStars();
        Log.Info(Json.Write(parameters));
        ServiceLocator.Resolve<BackButtonService>()?.ShowBackBtnMain(false);
        ServiceLocator.Resolve<GameResultService>()?.OnGameFinished(parameters);
    }

    /// <summary>The record up to now, for an end from outside.</summary>
    public GameOutputParametersBase? GetExitParameters()
    {
        RefreshOutputData(false);
        if (GetOutputParameters() is not { } parameters) return null;
        Count(parameters);
        parameters.exitFromOutside = true;
        return parameters;
    }

    /// <summary>Ends the game from outside, at bedtime.</summary>
    public void GenerateParametersAndExit() => ExitCurrentBlock(GetExitParameters());

    public void PlayEndGameEffect()
    {
        if (EndGameEffect.Alive() is not { } effect) return;
        effect.Active = true;
        effect.Get<ComplexEffect>()?.Play();
    }

    /// <summary>Tells the server how it goes while the game runs on.</summary>
    public void SendGameDataRequest()
    {
        if (Director.CurrentBlock is not { } block) return;
        CalculateExitOutputParameters();
        if (GetOutputParameters() is not { } parameters) return;
        Count(parameters);
        _ = new ServerCommandUpdateGameEndWindows(new() { id = block.id, moduleName = block.moduleName, moduleType = block.moduleType }, null, null,
            new ExitDataGame { data = parameters, success = parameters.success, payload = block.resultPayload });
    }
}
