namespace Places.Games.Arcade.GroundScrollerGame;

/// <summary>Stands upright in a hand, whatever the arm does, and sways a little.</summary>
[Order(50)]
public sealed class Upright : Component
{
    public override void OnLateFrame() => Object.Angles = new(0, 0, 12 + 9 * MathF.Sin((float)(Clock.Now % 100) * 11));
}
