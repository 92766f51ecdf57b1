namespace Vorn.Services;

/// <summary>
/// A service that lives on a scene object: found under its own class from its wake to its end. Who overrides
/// <see cref="OnWake"/> calls the base first, who overrides <see cref="OnDestroyed"/> calls it last.
/// Services wake before the other components of their scene, so these find them.
/// </summary>
[Order(-50)]
public class ComponentService : Component
{
    public override void OnWake() => ComponentServiceUtility.AddService([GetType()], this);
    public override void OnDestroyed() => ComponentServiceUtility.RemoveService(this);
}

/// <summary>Found under <typeparamref name="T"/> too, as a scene's controller is under ISceneController.</summary>
public class ComponentService<T> : ComponentService where T : class
{
    public override void OnWake() => ComponentServiceUtility.AddService([GetType(), typeof(T)], this);
}

public static class ComponentServiceUtility
{
    public static void AddService(Type[] types, object service) => ServiceLocator.Bind(types, service);
    public static void RemoveService(object service) => ServiceLocator.Unbind(service);
}
