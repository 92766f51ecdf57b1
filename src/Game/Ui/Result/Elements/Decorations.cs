namespace Game.Ui.Result.Elements;

/// <summary>Turns the rays of light without end.</summary>
public sealed class GameResultWindowLightsAnim : Component
{
    const float Round = 20;

    Tween? turn;

    /// <summary>May be called while they still grow.</summary>
    public void StartAnim()
    {
        turn?.Stop();
        turn = Object.TurnBy(new(0, 0, 360), Round).Ease(Ease.Linear).Loop();
    }
}

/// <summary>Grows to its full size.</summary>
public sealed class ResultWindowBackAnim : Component
{
    public void Show() => Object.ScaleTo(1, 1).Ease(Ease.CircleBoth);
}
