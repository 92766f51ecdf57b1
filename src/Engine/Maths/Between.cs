namespace Engine.Maths;

/// <summary>A random value from a range, a new one each time. Written as <c>(1, 2.5f)</c>, or as <c>2</c> for a fixed value.</summary>
public readonly record struct Between(float From, float To)
{
    public static implicit operator Between(float value) => new(value, value);
    public static implicit operator Between((float From, float To) pair) => new(pair.From, pair.To);

    public float Of(Chance chance) => From == To ? From : chance.Float(From, To);
}
