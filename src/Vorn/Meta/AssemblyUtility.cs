using System.Reflection;

namespace Vorn.Meta;

public static class AssemblyUtility
{
    /// <summary>
    /// Visits the given assembly, then every loaded one that refers to it. The game's own assemblies are already loaded then,
    /// because the code that calls this is in them.
    /// </summary>
    public static void ComputeAssemblies(Assembly referenceModule, Action<Assembly> action)
    {
        action(referenceModule);
        var name = referenceModule.FullName;
        foreach (var assembly in AppDomain.CurrentDomain.GetAssemblies())
            if (!assembly.IsDynamic && Array.Exists(assembly.GetReferencedAssemblies(), a => a.FullName == name)) action(assembly);
    }
}
