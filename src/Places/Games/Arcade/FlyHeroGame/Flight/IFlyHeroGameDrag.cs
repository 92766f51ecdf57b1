namespace Places.Games.Arcade.FlyHeroGame.Flight;

/// <summary>Somebody flies after the finger.</summary>
public interface IFlyHeroGameDrag
{
    /// <summary>The finger leads nobody higher than this.</summary>
    void SetYLimit(float limit);
    /// <summary>Units per second. Negative speeds change nothing.</summary>
    void SetSpeedParam(float xSpeed, float ySpeed);
}
