namespace Places.Games.Vehicles.RescuoWashGame;

/// <summary>Then the sponge wipes the foam away, and the mud with it. A thin lather stays.</summary>
public sealed class WashGame_clearFroth : WashBlobPhase
{
    IReadOnlyList<Sprite> dirtRends = [];
    Sprite frothRend = null!;

    public WashGame_sponge sponge { get; set; } = null!;

    protected override WashTool Tool => sponge;

    public override void OnWake()
    {
        base.OnWake();
        sponge.ClearFroth += IncreaseCompleteForth;
    }

    public void Init(IReadOnlyList<WashGame_frothInstance> frothInstances, IReadOnlyList<Sprite> dirtRends, Sprite frothRend)
    {
        Init(frothInstances);
        (this.dirtRends, this.frothRend) = (dirtRends, frothRend);
    }

    protected override void Prepare()
    {
        // The windows that keep the mud on the car go with it: the water needs another one.
        foreach (var dirt in dirtRends) dirt.Object.FadeTo(0).Then(() => dirt.Object.Active = false);
        frothRend.Object.Get<Animator>()!.Fire("show");
        foreach (var blob in frothInstances) blob.SetInteractive(true);
    }

    void IncreaseCompleteForth() => Count(nameof(WashGame_clearFroth));

    protected override void Finish(WashGame_frothInstance blob) => blob.Hide();

    protected override void Tidy()
    {
        foreach (var blob in frothInstances) blob.Object.Active = false;
    }
}
