namespace Places.Games.Vehicles.RescuoWashGame;

/// <summary>The foam maker: where its jet passes, the car gets foam.</summary>
public sealed class WashGame_frothSpawner : WashTool
{
    /// <summary>A blob has been foamed.</summary>
    public Signal SpawnFroth { get; set; } = new();

    /// <summary>The jet of foam.</summary>
    public ParticleSource effect { get; set; } = null!;
    public IReadOnlyList<Sound?> spawnFrothClips { get; set; } = [];

    protected override IReadOnlyList<Sound?> WorkClips => spawnFrothClips;

    public override void EnableInteractive()
    {
        effect.Play();
        base.EnableInteractive();
    }

    public override void Disable()
    {
        Log.Info("WashGame: disable effect");
        effect.Stop();
        base.Disable();
    }

    public override void OnTriggerStart(Collider other)
    {
        Log.Info("WashGame_soaping: enter in collision");
        base.OnTriggerStart(other);
    }

    protected override void Treat(WashGame_frothInstance blob)
    {
        blob.Show();
        SpawnFroth.Send();
    }
}
