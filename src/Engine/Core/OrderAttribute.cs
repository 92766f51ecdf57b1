namespace Engine.Core;

/// <summary>
/// Decides which components wake, start, step and run first: lower numbers come earlier, and 0 is the
/// default. With equal numbers the one that woke first comes first.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class OrderAttribute(int place) : Attribute
{
    public int Place { get; } = place;
}
