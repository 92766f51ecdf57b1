namespace Places.Games.Puzzles.LabyrinthGame;

/// <summary>A gate. Its grille sinks into the ground when it opens.</summary>
public sealed class LabyrinthExit : Component
{
    bool isOpening, isOpen = true;

    /// <summary>Where somebody stands who has gone through it, or who is about to.</summary>
    public SceneObject ExitPoint { get; set; } = null!;
    /// <summary>Shines while the gate is open.</summary>
    public SceneObject? Light { get; set; }
    public SceneObject? Lattice { get; set; }
    public Sound? RemoveStartClip { get; set; }
    public Template? removeEffect { get; set; }
    public SceneObject? effectPlace { get; set; }
    /// <summary>How high the grille is in the world when it has sunk.</summary>
    public float latticeFinalY { get; set; } = -1.16f;
    public float latticeOpeningSpeed { get; set; } = 2;

    public bool IsOpen => isOpen;

    public void Close() => Set(open: false);
    public void OpenInstant() => Set(open: true);

    void Set(bool open)
    {
        isOpen = open;
        Light?.Active = open;
        Lattice?.Active = !open;
    }

    public void Open()
    {
        (isOpening, isOpen) = (true, true);
        if (RemoveStartClip is { } clip) Object.PlayOnce(clip);
    }

    /// <summary>Shows who touches it that it is locked.</summary>
    public void Rattle() => Lattice?.ShakeTurn(new(0, 5, 3), 0.4f);

    public override void OnFrame()
    {
        if (!isOpening || Lattice is null) return;
        Lattice.Position -= new Vector3(0, latticeOpeningSpeed * Clock.Delta, 0);
        if (Lattice.Position.Y > latticeFinalY) return;
        isOpening = false;
        Light?.Active = true;
        if (effectPlace is { } place) ServiceLocator.Resolve<EffectsPlayerService>()?.CreateEffect(removeEffect, place.Position, autoRemove: true);
    }
}
