namespace Game.Core.Start;

/// <summary>Starts a scene that was opened directly and not through a block.</summary>
public sealed class StartsAlone : Component
{
    public override void OnStart()
    {
        foreach (var service in ServiceLocator.GetResolves())
        {
            (service.Alive() as IStateLoad)?.LoadState();
            if (service is SceneController scene) scene.StartState();
        }
    }
}
