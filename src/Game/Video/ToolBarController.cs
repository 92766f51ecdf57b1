using Game.Effects;
using Game.Input.Pads;

namespace Game.Video;

/// <summary>The buttons in the corners beside the television: back, and the microphone.</summary>
public sealed class ToolBarController : ComponentService
{
    public PadController backButtonPadController { get; set; } = null!;
    public BumpEffect? recordButtonBumpEffect { get; set; }
    public Action? OnExit { get; set; }

    bool shown;

    public override void OnStart()
    {
        if (!shown) recordButtonBumpEffect?.Object.Active = false;
        backButtonPadController.OnPadClicked += Leave;
    }

    public override void OnDestroyed()
    {
        backButtonPadController.Alive()?.OnPadClicked -= Leave;
        base.OnDestroyed();
    }

    public void ShowToolBar(Action onExit)
    {
        OnExit = onExit;
        shown = true;
        backButtonPadController.Move(PadMoveType.ZoomIn, 0);
        recordButtonBumpEffect?.Object.Active = true;
        recordButtonBumpEffect?.Bump();
    }

    public void Hide()
    {
        Log.Info("Hide");
        if (!shown) return;
        shown = false;
        backButtonPadController.Move(PadMoveType.ZoomOut, 0);
        recordButtonBumpEffect?.BumpOut();
    }

    void Leave(PadController pad)
    {
        if (!shown) return;
        var block = Director.CurrentBlock;
        Statistics.SendEvent(StatEvent.BackButton, new() { ["blockId"] = block?.id, ["moduleType"] = block?.moduleType.ToString(), ["moduleName"] = block?.moduleName });
        Log.Info("OnExit");
        OnExit?.Invoke();
    }
}
