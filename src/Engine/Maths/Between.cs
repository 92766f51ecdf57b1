namespace Engine.Maths;

/// <summary>A value that is drawn anew each time, written as <c>(1, 2.5f)</c> or, always the same, as <c>2</c>.</summary>
public readonly record struct Between(float From, float To)
{
    public static implicit operator Between(float value) => new(value, value);
    public static implicit operator Between((float From, float To) pair) => new(pair.From, pair.To);

    public float Of(Chance chance) => From == To ? From : chance.Float(From, To);
}
