using Game.Animation;
using Game.Script.Hints;

namespace Places.Games.Puzzles.LabyrinthGame;

// The ways that the child draws, and those that the hand shows.
public sealed partial class LabyrinthGameController
{
    /// <summary>Cells that the hand shows, with the one where he stands.</summary>
    const int HintCells = 4;

    readonly List<LabyrinthCell> cells = [];
    List<LabyrinthCell> path = [];
    CharacterCommandMoveByLabirinthPath? currentMoveCommand;
    Delayed? hintDots;
    bool isDrawingPath;

    void OnMazeCellInput(InputType type, InteractableObject target)
    {
        if (!gameActive || target.Object.Get<LabyrinthCell>() is not { } cell) return;
        // A finger that came from the locked gate to the runner is still heard when it lets go.
        if (cell.IsFinish && !MazeSpawner.GateIsOpen() && type != InputType.MouseUp)
        {
            if (type == InputType.MouseDown) MazeSpawner.Exit.Rattle();
            return;
        }
        switch (type)
        {
            case InputType.MouseDown when !isDrawingPath:
                BeginPath(cell);
                break;
            // Who has put his finger down beside the runner begins as soon as it reaches him.
            case InputType.DragOver when !isDrawingPath && currentMoveCommand is null && cell == FindCurrentCell():
                BeginPath(cell);
                break;
            case InputType.DragOver when isDrawingPath:
                Extend(cell);
                break;
            case InputType.MouseUp when isDrawingPath:
                isDrawingPath = false;
                ChildActed();
                // He first ends his step, and picks up what lies there.
                if (currentMoveCommand is null) MoveByPath();
                break;
        }
    }

    void BeginPath(LabyrinthCell cell)
    {
        if (currentMoveCommand is { } walk)
        {
            CancelHint();
            walk.StopMove();
            // The new way begins where he will stand.
            path = [.. walk.Cells];
            if (path.IndexOf(cell) is >= 0 and var at) path.RemoveRange(at + 1, path.Count - at - 1);
            else if (!path[^1].Neightbors.Contains(cell) && path[0].Neightbors.Contains(cell)) path = [path[0]];
            isDrawingPath = true;
            Extend(cell);
            return;
        }
        var current = FindCurrentCell();
        if (cell != current && !current.Neightbors.Contains(cell))
        {
            // The finger may still come to him. If it doesn't, the hand has shown from where to draw.
            if (Hint.Way.Count == 0) ShowHint();
            return;
        }
        path = cell == current ? [current] : [current, cell];
        isDrawingPath = true;
        // Who only touches him keeps the dots that show how to draw.
        if (cell == current) ChildActed();
        else
        {
            CancelHint();
            DrawPathLine();
        }
    }

    void Extend(LabyrinthCell cell)
    {
        if (path.Count > 1 && path[^2] == cell) path.RemoveAt(path.Count - 1);
        else if (!path.Contains(cell) && path[^1].Neightbors.Contains(cell)) path.Add(cell);
        DrawPathLine();
    }

    void DrawPathLine()
    {
        hintDots?.Cancel();
        foreach (var cell in path) cell.pos = Place(cell);
        PathDrawer.DrawPath(path, Character.Object, path.Exists(static cell => cell.IsFinish), 0.03f);
    }

    Vector3 Place(LabyrinthCell cell) => cell.IsFinish ? MazeSpawner.GetExitPoint() : cell.Object.Position;

    LabyrinthCell FindCurrentCell()
    {
        var him = Character.Object.Position;
        var nearest = cells.MinBy(cell => Vector3.DistanceSquared(cell.Object.Position, him))!;
        return Vector3.DistanceSquared(MazeSpawner.GetExitPoint(), him) < Vector3.DistanceSquared(nearest.Object.Position, him) ? MazeSpawner.GetExitCell() : nearest;
    }

    void MoveByPath()
    {
        var current = FindCurrentCell();
        var points = path.Where(cell => cell != current).Select(Place).ToList();
        if (points.Count == 0)
        {
            Character.Object.Punch(0.08f, 0.4f);
            return;
        }
        // Who has drawn a way needs no words about it any more.
        if (currentCommand is nameof(CharacterGameCommand.SayHelp) or nameof(CharacterGameCommand.SayHelp2) && !CharactersService.SomebodySpeaks) SendCommand(CharacterGameCommand.Idle);
        var ended = false;
        var walk = new CharacterCommandMoveByLabirinthPath(Character, points, path, MoveType.Run, () =>
        {
            ended = true;
            MoveComplete();
        }, StepDone, 5);
        currentMoveCommand = ended ? null : walk;
    }

    void MoveComplete()
    {
        var stopped = currentMoveCommand;
        currentMoveCommand = null;
        ChildActed(right: true);
        if (FindCurrentCell().IsFinish && MazeSpawner.GateIsOpen())
        {
            LeaveMaze();
            return;
        }
        // The finger will tell how he goes on.
        if (isDrawingPath) return;
        if (stopped is not null && path != stopped.Cells && path.Count > 0) MoveByPath();
        else
        {
            PathDrawer.Cancel();
            FaceChild();
        }
    }

    // ---- help ----

    protected override bool ChildCanAct => gameActive && !isDrawingPath && currentMoveCommand is null;

    public override Deed Wanted => ChildCanAct && FindHintPath() is { Count: > 1 } way ? Deed.Drag([.. way.Select(cell => (Spot)Pixel(cell))]) : default;

    static Vector3 Pixel(LabyrinthCell cell) => Camera.Main!.ToScreen(cell.Object.Position) with { Z = 0 };

    void Help()
    {
        ShowHint();
        SendCommand(MazeSpawner.GateIsOpen() ? CharacterGameCommand.SayHelp : CharacterGameCommand.SayHelp2);
    }

    protected override bool ShowDrag()
    {
        if (ChildCanAct && Hint.Way.Count == 0) ShowHint();
        return ChildCanAct;
    }

    public void ShowHint()
    {
        if (FindHintPath() is not { Count: > 1 } way) return;
        CancelHint();
        ShowHand(new DragHintMultiplePointsCommand(0, [.. way.Select(cell => cell.Object.Position)]));
        hintDots = After(1, () =>
        {
            foreach (var cell in way) cell.pos = cell.Object.Position;
            PathDrawer.DrawPath(way, Character.Object, withExit: false, 0.3f);
        });
    }

    void CancelHint()
    {
        ChildActed();
        hintDots?.Cancel();
        PathDrawer.Cancel();
    }

    /// <summary>The first cells on the shortest way to a prize, or to the exit.</summary>
    List<LabyrinthCell>? FindHintPath()
    {
        var goal = prizesLeft > 0 ? cells.Find(static cell => cell.prize.Alive() is not null) : null;
        return FindPath(FindCurrentCell(), goal ?? MazeSpawner.GetExitCell())?.Take(HintCells).ToList();
    }

    static List<LabyrinthCell>? FindPath(LabyrinthCell start, LabyrinthCell goal)
    {
        var from = new Dictionary<LabyrinthCell, LabyrinthCell?> { [start] = null };
        var next = new Queue<LabyrinthCell>([start]);
        while (next.TryDequeue(out var cell))
        {
            if (cell == goal && goal != start)
            {
                var way = new List<LabyrinthCell>();
                for (var at = cell; at is not null; at = from[at]) way.Insert(0, at);
                return way;
            }
            foreach (var neighbour in cell.Neightbors) if (from.TryAdd(neighbour, cell)) next.Enqueue(neighbour);
        }
        return null;
    }
}
