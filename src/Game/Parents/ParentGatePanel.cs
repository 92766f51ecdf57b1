namespace Game.Parents;

/// <summary>Asks a question that only grown-ups can answer.</summary>
public sealed class ParentGatePanel : Component
{
    public Signal OnOpen { get; set; } = new();
    /// <summary>Raised with true when the answer was right.</summary>
    public Signal<bool> OnClose { get; set; } = new();
}
