using Vorn.Logging;

namespace Vorn.Meta;

/// <summary>Searches once, at the start, for all classes with a <see cref="TypeAttribute"/> and lets the attributes do their work.</summary>
public static class MetaService
{
    public const string SystemName = "Vorn";

    static readonly Dictionary<Type, Container> containers = [];
    static bool initialise;

    /// <summary>Anybody who needs the result may call it; only the first call searches.</summary>
    public static void Initialise()
    {
        lock (containers)
        {
            Logger.AddInfo($"{SystemName} Initialise MetaService");
            if (initialise) return;
            initialise = true;

            var marked = new List<(string Name, Type Type, TypeAttribute[] Attributes)>();
            AssemblyUtility.ComputeAssemblies(typeof(MetaService).Assembly, assembly =>
            {
                Logger.AddInfo($"{SystemName} Compute assembly : {assembly.FullName}");
                var types = assembly.GetTypes();
                foreach (var type in types)
                    if (type.IsDefined(typeof(TypeAttribute), false))
                        marked.Add((type.FullName!, type, (TypeAttribute[])type.GetCustomAttributes(typeof(TypeAttribute), false)));
                Logger.AddInfo($"{SystemName} Compute assembly : {assembly.FullName} , type count : {types.Length}");
            });
            marked.Sort((a, b) => NameComparer.Instance.Compare(a.Name, b.Name));

            foreach (var (_, type, attributes) in marked)
                foreach (var attribute in attributes) attribute.PrepareType(type);
            foreach (var (_, type, attributes) in marked)
                foreach (var attribute in attributes) attribute.ComputeType(type);
        }
    }

    public static Container GetContainer(Type type)
    {
        lock (containers)
        {
            if (!containers.TryGetValue(type, out var container)) containers[type] = container = new(type);
            return container;
        }
    }

    /// <summary>Calls everything that the members of the target's class have registered under this id.</summary>
    public static void Compute(object target, Guid id, object? data) => GetContainer(target.GetType()).GetHandler(id).Compute(target, data);
}
