namespace Places.Games.Puzzles.LabyrinthGame;

/// <summary>A touchable cell of the maze. The exit is one, too.</summary>
public sealed class LabyrinthCell : Component
{
    /// <summary>The cells to which one step leads.</summary>
    public List<LabyrinthCell> Neightbors { get; } = [];
    public bool IsFinish { get; set; }
    public SceneObject? prize { get; set; }
    /// <summary>Where a path that is drawn through it passes.</summary>
    public Vector3 pos { get; set; }
    public int x { get; set; }
    public int y { get; set; }
}

/// <summary>Ground. On some of it something grows.</summary>
public sealed class LabyrinthGrassCell : Component
{
    public List<Template> extraDecors { get; set; } = [];
    public int x { get; private set; }
    public int y { get; private set; }

    public void SetPosition(int x, int y)
    {
        (this.x, this.y) = (x, y);
        if (x % 3 == 0 && y % 3 == 0 && extraDecors.Count > 0 && World.Looks.Likely(0.4f)) World.Looks.Of(extraDecors).Create(Object);
    }
}

/// <summary>A piece of the garden around the maze. Beside the maze it becomes the hedge on that side.</summary>
public sealed class LabyrinthBorderElement : Component
{
    public const int Right = 1, Front = 2, Left = 3, Back = 4;

    public List<SceneObject> UpElements { get; set; } = [];
    public List<SceneObject> DownElements { get; set; } = [];
    public List<SceneObject> LeftElements { get; set; } = [];
    public List<SceneObject> RightElements { get; set; } = [];
    public List<SceneObject> AllElements { get; set; } = [];

    public void SetWallDirection(int direction, float height)
    {
        var kept = direction switch { Right => RightElements, Front => UpElements, Left => LeftElements, _ => DownElements };
        foreach (var square in kept)
        {
            AllElements.Remove(square);
            square.Position += square.Up * height;
        }
        foreach (var square in AllElements) square.Destroy();
        AllElements.Clear();
    }
}
