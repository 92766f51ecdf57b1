namespace Engine.Core;

/// <summary>
/// Anything that can be destroyed. As soon as that is asked for it equals null, although the reference still exists.
/// The operators <c>?.</c>, <c>??</c> and <c>is</c>, and interfaces, look only at the reference: use <see cref="Life.Alive{T}"/> with them.
/// </summary>
public abstract class Living
{
    internal bool Gone;

    public static bool operator ==(Living? a, Living? b) => ReferenceEquals(a, b) || (a is null || a.Gone) && (b is null || b.Gone);
    public static bool operator !=(Living? a, Living? b) => !(a == b);
    public override bool Equals(object? other) => ReferenceEquals(this, other);
    public override int GetHashCode() => System.Runtime.CompilerServices.RuntimeHelpers.GetHashCode(this);
}

public static class Life
{
    /// <summary>The thing itself, or null once it is destroyed: <c>target.Alive()?.Shine()</c>.</summary>
    public static T? Alive<T>(this T? thing) where T : class => thing is Living { Gone: true } ? null : thing;
}
