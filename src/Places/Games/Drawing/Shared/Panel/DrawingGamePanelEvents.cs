namespace Places.Games.Drawing.Shared;

/// <summary>Tells when a finger comes to the colours and when it leaves them.</summary>
public sealed class DrawingGamePanelEvents : Component, IHover
{
    public Signal StartSelectColor { get; set; } = new();
    public Signal EndSelectColor { get; set; } = new();

    void IHover.OnHover(Touch touch, bool inside)
    {
        Log.Info($"DrawingGamePanelEvents: {(inside ? "enter" : "exit")} in panel");
        (inside ? StartSelectColor : EndSelectColor).Send();
    }
}
