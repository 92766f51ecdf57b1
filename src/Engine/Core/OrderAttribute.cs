namespace Engine.Core;

/// <summary>Who wakes, starts, steps and frames first: lower places come earlier, 0 is everybody's, the same place keeps the order of waking.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class OrderAttribute(int place) : Attribute
{
    public int Place { get; } = place;
}
