namespace Game.Ui.Result.Elements;

/// <summary>Turns the rays of light without end.</summary>
public sealed class GameResultWindowLightsAnim : Component
{
    const float Round = 20;

    public void StartAnim()
    {
        Object.StopMotion();
        Object.TurnBy(new(0, 0, 360), Round).Ease(Ease.Linear).Loop();
    }
}

/// <summary>Grows to its full size.</summary>
public sealed class ResultWindowBackAnim : Component
{
    public void Show() => Object.ScaleTo(1, 1).Ease(Ease.CircleBoth);
}
