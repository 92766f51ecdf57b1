namespace Places.Games.Vehicles.RescuoWashGame;

/// <summary>Keeps the mud on the part below it, whatever variant that is. Glass stays clean.</summary>
sealed class PartWindow : Component
{
    public override void OnStart() => Object.Add<SpriteMask>(m => (m.Picture, m.LeastCover) = (Object.Parent!.Get<Sprite>()!.Picture, 0.98f));
}
