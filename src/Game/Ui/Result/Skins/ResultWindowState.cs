using static Game.Ui.Result.ResultWindowElementType;

namespace Game.Ui.Result.Skins;

/// <summary>
/// A scripted show of one kind of window, and the way from it to the next one. Blocks are shown by <see cref="StateConfigFactory"/>; this is for
/// <see cref="GameResultWindowElementsStateController.Show"/> only.
/// </summary>
public abstract class ResultWindowState
{
    protected static readonly Vector2 LabelPos = new(140, 290), LowLabelPos = new(140, 250), StarsPos = new(140, 10), HighStarsPos = new(140, 225), ResultStarsPos = new(140, 90), BtnsPos = new(140, -215), AwayPos = new(140, 700);

    protected GameResultWindowElementsStateController windowContext { get; private set; } = null!;

    public IEnumerator<Wait> Show(GameResultWindowElementsStateController context)
    {
        windowContext = context;
        return Show();
    }

    public IEnumerator<Wait> PrepareTo(ResultWindowType next, GameResultWindowElementsStateController context)
    {
        windowContext = context;
        return PrepareTo(next);
    }

    protected abstract IEnumerator<Wait> Show();
    protected virtual IEnumerator<Wait> PrepareTo(ResultWindowType next) { yield return Wait.Frame; }

    /// <summary>Shows or hides an element. Yield the result to wait until it has appeared or disappeared.</summary>
    protected Wait Set(ResultWindowElementType type, bool isActive) => Wait.For(windowContext.StartRoutine(windowContext.GetElemByType(type)!.SetActive(isActive)));
    protected Wait Move(ResultWindowElementType type, Vector2 to) => Wait.For(windowContext.StartRoutine(windowContext.GetElemByType(type)!.MoveTo(to)));
    protected void Place(ResultWindowElementType type, Vector2 at) => windowContext.GetElemByType(type)!.SetPosition(at);
    protected void Play(string sound) => windowContext.MainSource.PlayOnce(Media.Find<Sound>(sound));

    protected void ShowVictoryLabel()
    {
        if (windowContext.ShowVictoryLabel) Set(VictoryLabel, true);
    }
}
