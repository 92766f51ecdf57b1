namespace Places.Games.Arcade.Shared;

// What no game uses yet.
public sealed partial class ScrollerGameBackground
{
    /// <summary>Two last obstacles, then the destination, a second and a half apart.</summary>
    public void PrepareGroundScrollerEndGame() => StartRoutine(EndGame());

    IEnumerator<Wait> EndGame()
    {
        SpawnObstacle();
        yield return Wait.Seconds(1.5f);
        SpawnObstacle();
        yield return Wait.Seconds(1.5f);
        SpawnDestination();
    }
}
