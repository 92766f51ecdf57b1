using Game.Ui;

namespace Game.Parents;

public enum HintType { None, OnBoarding, Custom }

/// <summary>The small button that leads parents to their own area.</summary>
public sealed class UIParentPanel : UIWindow
{
    public bool ButtonShown { get; private set; }
    public HintType Hint { get; private set; }
    public string? Message { get; private set; }

    public void ShowParentBtn(bool enable, HintType hintType = HintType.None, string? message = null) => (ButtonShown, Hint, Message) = (enable, hintType, message);

    /// <summary>The question that lies before everything that is only for parents. Without it nobody passes.</summary>
    public ParentGatePanel? SpecialGate { get; set; }

    /// <param name="onComplete">Called when the answer was right.</param>
    public void OpenParentGateHorizontalSpecial(Action onComplete)
    {
        if (SpecialGate is not { } gate) return;
        gate.OnClose += Answered;
        gate.Object.Active = true;
        gate.OnOpen.Send();

        void Answered(bool passed)
        {
            gate.OnClose -= Answered;
            if (passed) onComplete();
        }
    }
}
