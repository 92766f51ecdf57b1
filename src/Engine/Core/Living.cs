namespace Engine.Core;

/// <summary>
/// Anything that can be destroyed. From the call to destroy on it equals null, though the reference is still there;
/// <see cref="Life.Alive{T}"/> says the same for <c>?.</c>, <c>??</c>, <c>is</c> and interfaces, which look at the reference only.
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
