using static Game.Script.CharacterGameCommand;

namespace Places.Games.Drawing.Shared;

/// <summary>What all games have in common in which the child paints as he likes: their times, and the host's hints for who pauses.</summary>
public abstract class PaintingGameController : GameBaseController
{
    float timeFromLastHint;
    int nextHintType;

    public float timeFromGameStartToGameOverMax { get; set; } = 1200;
    public float timeFromLastActionToGameOverMax { get; set; } = 120;
    /// <summary>The hint clock counts from here after each stroke.</summary>
    public float timeFromLastHintInit { get; set; } = -20;
    public float timeFromLastHintMax { get; set; } = 20;
    public int nextHintTypeMax { get; set; } = 1;

    public override void InitData(IReadOnlyDictionary<string, object?>? gameData)
    {
        base.InitData(gameData);
        ReadTimes(gameData);
    }

    protected void ReadTimes(IReadOnlyDictionary<string, object?>? gameData)
    {
        if (gameData is null) return;
        timeFromLastActionToGameOverMax = gameData.Within("timeFromLastActionToGameOver", timeFromLastActionToGameOverMax, 1, 3600);
        timeFromGameStartToGameOverMax = gameData.Within("timeFromGameStartToGameOver", timeFromGameStartToGameOverMax, 1, 3600);
    }

    /// <summary>The child may paint.</summary>
    protected abstract void BeginPainting();

    protected override bool Answered(CharacterGameCommand command, string? param)
    {
        switch (command)
        {
            case StartGame:
                BeginPainting();
                // The first hint comes sooner than those after a stroke.
                timeFromLastHint = 0;
                break;
            case CharacterGameCommand.Timeout or FinishGame:
                ExitBlock(true);
                return true;
        }
        // Whatever he has just said: it may have cut off the name of a colour, which then never answers.
        canBeInterrupted = true;
        return false;
    }

    /// <summary>The child is busy, so nobody has to help him.</summary>
    public void OnDraw()
    {
        timeFromLastHint = timeFromLastHintInit;
        ChildActed(inVain: PaintsInVain);
    }

    /// <summary>He is busy, but with something that doesn't bring him on.</summary>
    protected virtual bool PaintsInVain => false;

    /// <summary>To be called in each frame in which the child could paint.</summary>
    protected void CountPause()
    {
        if ((timeFromLastHint += Clock.Delta) < timeFromLastHintMax) return;
        timeFromLastHint = 0;
        SendCommand(nextHintType == 0 ? LongPauseHint : LongPauseHint2);
        nextHintType = nextHintType < nextHintTypeMax ? nextHintType + 1 : 0;
    }

    public virtual void Inspire() => SendCommand(SayHelp2);
}
