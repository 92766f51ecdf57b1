namespace Game.Ui;

public enum HintType { None, OnBoarding, Custom }

/// <summary>The small button that leads parents to their own area.</summary>
public sealed class UIParentPanel : UIWindow
{
    public bool ButtonShown { get; private set; }
    public HintType Hint { get; private set; }
    public string? Message { get; private set; }

    public void ShowParentBtn(bool enable, HintType hintType = HintType.None, string? message = null) => (ButtonShown, Hint, Message) = (enable, hintType, message);
}
