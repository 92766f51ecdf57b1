using Game.Animation;
using Game.Animation.Actions;
using Game.Characters.Commands;

namespace Places.Games.Puzzles.LabyrinthGame;

/// <summary>
/// Runs from cell to cell, and picks up the prizes on the way. However it ends, also when something displaces it, it tells so once.
/// </summary>
public sealed class CharacterCommandMoveByLabirinthPath : CharacterCommandBase
{
    /// <summary>How far before a prize he stops to pick it up.</summary>
    const float Reach = 1;

    readonly List<Vector3> path;
    readonly MoveType moveType;
    readonly float speed;
    readonly Action onStep;
    bool stopped;
    ActionTune? actionTune;

    /// <param name="path">The places to which he still has to run.</param>
    /// <param name="cells">The cell where he is, and those to which he still has to run.</param>
    public CharacterCommandMoveByLabirinthPath(
        CharacterBehaviorController behaviorController, List<Vector3> path, List<LabyrinthCell> cells, MoveType moveType, Action onComplete, Action onStep, float speed)
        : base(behaviorController, onComplete)
    {
        this.path = path;
        Cells = cells;
        this.moveType = moveType;
        this.onStep = onStep;
        this.speed = speed;
        Step();
    }

    /// <summary>The cell to which he is running, and those after it.</summary>
    public List<LabyrinthCell> Cells { get; }

    /// <summary>He still ends his step, and picks up what he is about to.</summary>
    public void StopMove()
    {
        stopped = true;
        actionTune?.SetStopOnEnd(true);
    }

    /// <summary>A walk that something else has displaced is over, too.</summary>
    public override void OnActionCancel()
    {
        base.OnActionCancel();
        InvokeComplete();
    }

    void Step()
    {
        if (path.Count == 0 || stopped)
        {
            OnActionComplete();
            return;
        }
        onStep();
        var (next, prize) = (path[0], Cells.Count > 1 ? Cells[1].prize.Alive() : null);
        path.RemoveAt(0);
        if (Cells.Count > 0) Cells.RemoveAt(0);
        if (prize is null) actionTune = Run(next, Step, stops: path.Count == 0);
        else Fetch(prize, next);
    }

    ActionTune Run(Vector3 to, Action then, bool stops = true) => new(animationController, to, to, moveType, then, OnActionCancel, speed, stops);

    void Fetch(SceneObject prize, Vector3 next)
    {
        actionTune = null;
        var him = animationController.Object.Position;
        var way = him - prize.Position;
        Run(way.Length() <= Reach ? him : prize.Position + Calc.Normal(way) * Reach, () =>
            _ = new ActionGesture(animationController, GestureTypeEnum.FakeTakeTwoHands, () =>
            {
                if (prize.Alive() is null) return;
                prize.Get<LabyrinthPrize>()!.Collect();
                // The wait belongs to him, so it ends with his scene.
                animationController.After(0.5f, () => Run(next, Step));
            }, OnActionCancel));
    }
}
