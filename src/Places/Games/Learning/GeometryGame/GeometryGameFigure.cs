namespace Places.Games.Learning.GeometryGame;

/// <summary>A house, or its print in the sand with the crab to whom it belongs.</summary>
public sealed class GeometryGameFigure : Component
{
    /// <summary>Grows by so much in a hand.</summary>
    const float Taken = 1.075f;
    /// <summary>Small hands hit what is as wide as this.</summary>
    const float Finger = 56;

    /// <summary>Shown while a child holds the house.</summary>
    public SceneObject? shadow { get; set; }
    /// <summary>The crab: outside he is sad, in his house he looks out of the door.</summary>
    public SceneObject crab { get; set; } = null!;
    /// <summary>Where fingers reach the house. Around a small one there is some room for them.</summary>
    public Box? reach { get; set; }
    public bool placed { get; set; }
    /// <summary>Its home in the row, or its place in the sand.</summary>
    public Vector3 basePos { get; set; }

    public float Size
    {
        get;
        set
        {
            Object.LocalScale = new(field = value);
            reach?.Size = Vector2.Max(reach.Size, new(Finger / value));
        }
    }

    public void Put() => Show(held: false);
    public void Take() => Show(held: true);

    void Show(bool held)
    {
        shadow?.Active = held;
        Object.LocalScale = new(held ? Size * Taken : Size);
    }
}
