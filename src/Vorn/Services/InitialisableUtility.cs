/*
 * Starts and stops those objects of a list that implement IInitialisable and passes over the
 * others. Both methods expect the list in the order of creation and catch exceptions for each
 * service separately.
 */
namespace Vorn.Services;

/// <summary>Initialises services in order and shuts them down in reverse. When one fails, that is logged and the others go on.</summary>
public static class InitialisableUtility
{
    const string Tag = "InitialisableUtility IInitialisable";

    public static void Initialize(IReadOnlyList<object> list)
    {
        // The copy lets a service change the list while it is initialised; a loop over the list
        // itself would throw then.
        var services = list.OfType<IInitialisable>().ToArray();
        Log.Info($"{Tag} Prepare, Count : {services.Length}");
        foreach (var service in services)
        {
            var name = service.GetType().Name;
            Log.Info($"{Tag} Prepare Service : {name}");
            try
            {
                service.Initialize();
                Log.Info($"{Tag} Complete Service : {name}");
            }
            catch (Exception e) { Log.Failure($"{name}.Initialize", e); }
        }
        Log.Info($"{Tag} Complete");
    }

    public static void Shutdown(IReadOnlyList<object> list)
    {
        // Reversed, so a service shuts down before the earlier ones that it may still use.
        foreach (var service in list.OfType<IInitialisable>().Reverse().ToArray())
            try { service.Shutdown(); }
            catch (Exception e) { Log.Failure($"{service.GetType().Name}.Shutdown", e); }
    }
}
