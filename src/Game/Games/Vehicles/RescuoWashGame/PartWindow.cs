namespace Game.Games.Vehicles.RescuoWashGame;

/// <summary>Keeps the mud on the part below it, whatever variant that is.</summary>
sealed class PartWindow : Component
{
    public override void OnStart() => Object.Add<SpriteMask>(m => m.Picture = Object.Parent!.Get<Sprite>()!.Picture);
}
