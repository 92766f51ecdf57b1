using System.Reflection;

namespace Vorn.Meta;

public static class AssemblyUtility
{
    /// <summary>
    /// The given assembly, then every loaded one that was built against it. The game's own assemblies are loaded by the time of the scan,
    /// since the code that asks for it lies in them.
    /// </summary>
    public static void ComputeAssemblies(Assembly referenceModule, Action<Assembly> action)
    {
        action(referenceModule);
        var name = referenceModule.FullName;
        foreach (var assembly in AppDomain.CurrentDomain.GetAssemblies())
            if (!assembly.IsDynamic && Array.Exists(assembly.GetReferencedAssemblies(), a => a.FullName == name)) action(assembly);
    }
}
