namespace Game.Application.Start;

/// <summary>Starts a scene that was opened directly and not through a block.</summary>
public sealed class StartsAlone : Component
{
    public override void OnStart()
    {
        var services = ServiceLocator.GetResolves();
        foreach (var service in services) (service.Alive() as IStateLoad)?.LoadState();
        foreach (var service in services) (service as SceneController)?.StartState();
    }
}
