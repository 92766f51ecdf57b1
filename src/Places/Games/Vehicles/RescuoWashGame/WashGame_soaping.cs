/*
 * Counts the blobs as the foam maker touches them, each SpawnFroth signal leading to one Count.
 */
namespace Places.Games.Vehicles.RescuoWashGame;

/// <summary>First the car gets foam all over.</summary>
public sealed class WashGame_soaping : WashBlobPhase
{
    public WashGame_frothSpawner frothSpawner { get; set; } = null!;

    protected override WashTool Tool => frothSpawner;

    public override void OnWake()
    {
        base.OnWake();
        frothSpawner.SpawnFroth += IncreaseCompleteFroth;
    }

    protected override void Prepare()
    {
        foreach (var blob in frothInstances) blob.Object.Active = true;
    }

    void IncreaseCompleteFroth() => Count(nameof(WashGame_soaping));

    /// <summary>
    /// Shows the blob as a touch does, but sends no SpawnFroth, so it doesn't lead back into Count.
    /// </summary>
    protected override void Finish(WashGame_frothInstance blob) => blob.Show();
}
