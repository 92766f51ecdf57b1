using Game.DevTools.Console;

namespace Game.DevTools.Overlay;

/// <summary>Shows at the end of each frame what was written and drawn in it. For families it sleeps until somebody opens the console, and so does all that is drawn here.</summary>
[Order(1000)]
public sealed class GizmoBehaviour : Component
{
    bool awake;

    public override void OnLateFrame()
    {
        if (!awake)
        {
            if (!DeveloperMode.On && ServiceLocator.Resolve<EnableDebugConsole>() is not { DebuggerEnabled: true }) return;
            DrawTextUtility.Initialise(Font.Usual);
            awake = true;
        }
        DrawTextUtility.Flush();
        GizmoText.Point(0, 0);
    }
}

/// <summary>Says in the lower left corner how many pictures a second the machine draws.</summary>
public sealed class FpsView : Component
{
    const double Pause = 0.5;

    long frameCount;
    DateTimeOffset began;
    double frameRate;

    public override void OnFrame()
    {
        if (!DebugOptions.Current.Fps) return;
        // The world always makes 60 frames of a second. How many of them are drawn is another matter.
        var (drawn, now) = (World.Pictures, App.WallClock());
        if ((now - began).TotalSeconds is var elapsed && elapsed > Pause)
        {
            frameRate = Math.Round((drawn - frameCount) / elapsed, 1, MidpointRounding.AwayFromZero);
            (frameCount, began) = (drawn, now);
        }
        GizmoText.Color = Color32Preset.White;
        GizmoText.Point(30, Screen.Height - GizmoText.LineHeight - 30);
        GizmoText.Draw((int)frameRate);
    }
}
