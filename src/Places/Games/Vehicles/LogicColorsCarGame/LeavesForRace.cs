namespace Places.Games.Vehicles.LogicColorsCarGame;

/// <summary>It stands on the sand as long as the road grows. When the towels are put away it is needed on the road.</summary>
sealed class LeavesForRace : Component
{
    public BeachView View { get; set; } = null!;

    public override void OnFrame()
    {
        if (View.Tray.Active) return;
        ServiceLocator.Resolve<EffectsPlayerService>()?.CreateEffect(Bursts.Puff, Object.Position + new Vector3(0, 0.5f, 0), autoRemove: true);
        Object.Destroy();
    }
}
