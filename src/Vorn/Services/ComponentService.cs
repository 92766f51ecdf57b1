namespace Vorn.Services;

/// <summary>
/// A service that is a component. The locator finds it by its class as long as it exists. An override of <see cref="OnWake"/> must call the base first,
/// and one of <see cref="OnDestroyed"/> must call it last.
/// Services wake before the other components of their scene, so those can find them.
/// </summary>
[Order(-50)]
public class ComponentService : Component
{
    public override void OnWake() => ComponentServiceUtility.AddService([GetType()], this);
    public override void OnDestroyed() => ComponentServiceUtility.RemoveService(this);
}

/// <summary>A service that is also found as <typeparamref name="T"/>, like the controller of a scene as ISceneController.</summary>
public class ComponentService<T> : ComponentService where T : class
{
    public override void OnWake() => ComponentServiceUtility.AddService([GetType(), typeof(T)], this);
}

public static class ComponentServiceUtility
{
    public static void AddService(Type[] types, object service) => ServiceLocator.Bind(types, service);
    public static void RemoveService(object service) => ServiceLocator.Unbind(service);
}
