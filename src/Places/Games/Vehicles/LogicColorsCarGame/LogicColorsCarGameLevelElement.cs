namespace Places.Games.Vehicles.LogicColorsCarGame;

/// <summary>The plan of a towel: how it lies, and the colours of its halves.</summary>
public sealed class LogicColorsCarGameLevelElementInfo
{
    public float angle { get; set; }
    public List<LogicColorsCarGameLevelElementSquareInfo> Squares { get; set; } = [];
}

public sealed record LogicColorsCarGameLevelElementSquareInfo(int Index, Color Color);

/// <summary>Marks an end of the road, and knows the towel that was made for it.</summary>
public sealed class LogicColorsCarGameLevelElementTarget : Component
{
    public LogicColorsCarGameLevelSingleSquare? Square { get; set; }
    public SceneObject InnerObject { get; set; } = null!;
    public LogicColorsCarGameLevelElementInfo? Info { get; set; }
    public LogicColorsCarGameLevelElement? Element { get; set; }

    public void SetVisible(bool visible) => InnerObject.Active = visible;
}

/// <summary>A towel with two halves. Its place is the middle of the first one, and the second one lies to the right of it.</summary>
public sealed class LogicColorsCarGameLevelElement : Component
{
    /// <summary>How quickly what one sees of it catches up with the finger, as a share in a second.</summary>
    const float CatchingUp = 14;

    public List<LogicColorsCarGameLevelSingleSquare> Elements { get; set; } = [];
    /// <summary>One for each colour, so that nobody needs to tell the colours apart.</summary>
    public IReadOnlyList<Texture> Textures { get; set; } = [];
    public Model renderer1 { get; set; } = null!;
    public Model renderer2 { get; set; } = null!;
    /// <summary>Both halves as one sees them.</summary>
    public SceneObject Look { get; set; } = null!;
    public LogicColorsCarGameLevel? Level { get; set; }
    public LogicColorsCarGameLevelElementInfo? Info { get; set; }
    /// <summary>True as soon as it belongs to the road.</summary>
    public bool Inited { get; private set; }

    public Signal<LogicColorsCarGameLevelElement> Taken { get; set; } = new();
    public Signal<LogicColorsCarGameLevelElement> Added { get; set; } = new();

    public Vector3 Middle => (Elements[0].Object.Position + Elements[1].Object.Position) / 2;
    public bool Has(int color) => Elements.Exists(half => half.ColorIndex == color);

    public void SetParams(int index1, int index2, Color color1, Color color2)
    {
        Show(Elements[0], renderer1, index1, color1);
        Show(Elements[1], renderer2, index2, color2);
    }

    void Show(LogicColorsCarGameLevelSingleSquare half, Model cloth, int index, Color color)
    {
        (half.ColorIndex, half.Color) = (index, color);
        cloth.Own().Texture = Textures[index];
    }

    /// <summary>Takes it by its other end. One only sees it slip through the fingers.</summary>
    public void SwapColors()
    {
        var (first, second) = (Elements[0], Elements[1]);
        Look.LocalPosition = new Vector3(-1, 0, 0) - Look.LocalPosition;
        Object.Angles = Object.Angles with { Y = Object.Angles.Y + 180 };
        SetParams(second.ColorIndex, first.ColorIndex, second.Color, first.Color);
    }

    /// <summary>It is somewhere else at once, but one sees it glide there.</summary>
    public void GlideTo(Vector3 place)
    {
        var seen = Look.Position;
        Object.Position = place;
        Look.Position = seen;
    }

    public override void OnFrame() => Look.LocalPosition *= MathF.Max(0, 1 - CatchingUp * Clock.Delta);

    public void Take() => Taken.Send(this);

    public void AddToLevel()
    {
        Added.Send(this);
        Object.MoveUnder(Level?.Object);
    }

    /// <summary>From now on it belongs to the road and stays where it is.</summary>
    public void Init()
    {
        Inited = true;
        foreach (var (half, other) in new[] { (Elements[0], Elements[1]), (Elements[1], Elements[0]) })
        {
            (half.Parent, half.Neightbors) = (this, [other]);
            half.Init();
            foreach (var side in half.SidesColliders) side.Enabled = true;
        }
        Object.Get<LogicColorsGameDraggableElement>()?.Enabled = false;
    }
}
