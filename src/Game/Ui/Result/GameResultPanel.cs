namespace Game.Ui.Result;

/// <summary>A small panel with the stars of a game and three ways on.</summary>
public sealed class GameResultPanel : UIWindow
{
    /// <summary>Servers know these by number.</summary>
    public enum ExitActionType { NoResultPanel, Exit, Replay, ReplayAdvanced }

    public void Show(int stars, bool needStarsForNext, Action<ExitActionType> onClose, int starsTargetForNext = -1) => throw new NotImplementedException();
    public void Hide() => Object.Active = false;
}
