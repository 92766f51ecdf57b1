namespace Game.Ui;

/// <summary>A question that only grown-ups can answer.</summary>
public sealed class ParentGatePanel : Component
{
    public Signal OnOpen { get; set; } = new();
    /// <summary>Whether the answer was right.</summary>
    public Signal<bool> OnClose { get; set; } = new();
}
