namespace Vorn.Services;

public static class ComponentResolver
{
    /// <summary>The first component of this type on the caller's object, apart from the caller itself.</summary>
    public static T? GetComponentByInterface<T>(Component caller) where T : class
    {
        foreach (var part in caller.Object.All<T>())
            if (!ReferenceEquals(part, caller)) return part;
        Log.Error($"GetComponentByInterface: Can't resolve {typeof(T).FullName}");
        return null;
    }
}
