namespace Vorn.Services;

public static class ComponentResolver
{
    /// <summary>The first other component of that kind on the caller's own object.</summary>
    public static T? GetComponentByInterface<T>(Component caller) where T : class
    {
        foreach (var part in caller.Object.All<T>())
            if (!ReferenceEquals(part, caller)) return part;
        Log.Error($"GetComponentByInterface: Can't resolve {typeof(T).FullName}");
        return null;
    }
}
