namespace Game.Core.Start;

/// <summary>Begins a scene that nobody has come to through a block, so that it can be played alone.</summary>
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
