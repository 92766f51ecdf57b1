namespace Engine.Animation;

/// <summary>How one thing stands, as an offset from how it was built.</summary>
struct Stance
{
    public static readonly Stance Rest = new() { Turn = Quaternion.Identity, Scale = Vector3.One, Tint = Vector4.One, Shown = true };

    public Vector3 Place, Scale;
    public Quaternion Turn;
    public Vector4 Tint;
    public float Amount;
    public bool Shown;

    /// <summary>Puts the values of a layer over these, as far as the layer has any.</summary>
    /// <param name="length">The way from the thing's tip back to its joint.</param>
    public void Cover(in Parts by, uint parts, float weight, Vector3 length)
    {
        if ((parts & Parts.Place) != 0) Place = Vector3.Lerp(Place, by.At(Part.Right), weight);
        if ((parts & Parts.Turn) != 0)
        {
            var turn = TurnOf(by, 1, length);
            Turn = weight >= 1 ? turn : Quaternion.Slerp(Turn, turn, weight);
        }
        if ((parts & Parts.Scale) != 0) Scale = Vector3.Lerp(Scale, Vector3.One + by.At(Part.Wide), weight);
        if ((parts & Parts.Tint) != 0) Tint = Vector4.Lerp(Tint, Vector4.One + by.Color, weight);
        if ((parts & Parts.Amount) != 0) Amount += (by[13] - Amount) * weight;
        if ((parts & Parts.Shown) != 0 && weight > 0.5f) Shown = by[14] > -0.5f;
    }

    public void Add(in Parts by, uint parts, float weight, Vector3 length)
    {
        Place += by.At(Part.Right) * weight;
        if ((parts & Parts.Turn) != 0) Turn *= TurnOf(by, weight, length);
        Scale *= Vector3.One + by.At(Part.Wide) * weight;
        Tint *= Vector4.One + by.Color * weight;
        Amount += by[13] * weight;
        if ((parts & Parts.Shown) != 0 && weight > 0.5f) Shown &= by[14] > -0.5f;
    }

    static Quaternion TurnOf(in Parts by, float weight, Vector3 length)
    {
        var turn = Turns.Of(by.At(Part.X) * weight);
        return by[15] == 0 ? turn : turn * Turns.OfVector(length * (by[15] * weight));
    }
}
