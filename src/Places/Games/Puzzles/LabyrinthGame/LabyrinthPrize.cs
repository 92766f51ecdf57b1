namespace Places.Games.Puzzles.LabyrinthGame;

/// <summary>Lies in the maze until the runner picks it up.</summary>
public sealed class LabyrinthPrize : Component
{
    public Template? removeEffect { get; set; }
    public SceneObject effectPlace { get; set; } = null!;
    public SceneObject? character { get; set; }
    public LabyrinthGameController gameController { get; set; } = null!;

    public void Collect()
    {
        ServiceLocator.Resolve<EffectsPlayerService>()?.CreateEffect(removeEffect, effectPlace.Position, autoRemove: true);
        gameController.CollectPrize();
        Object.Destroy();
    }
}
