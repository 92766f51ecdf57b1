using Vorn.Inspector;

namespace Game.DevTools.Console;

/// <summary>A third of the screen's edge, in its middle.</summary>
public enum Side { None, Left, Top, Right, Bottom }

/// <summary>
/// Starts the console: for developers at once, elsewhere when somebody knows on which edges of the screen to tap, and in which order. That order is
/// <see cref="BuildParams.ConsoleTaps"/>; without one there is no such way.
/// </summary>
public sealed class EnableDebugConsole : ComponentService
{
    /// <summary>Seconds between two taps.</summary>
    const float maxTime = 1;

    Side[] sides = [];
    [Inspected] int lastIndex = -1;
    [Inspected] float lastClickTime;

    public bool DebuggerEnabled { get; private set; }

    public override void OnWake()
    {
        base.OnWake();
        sides = [.. BuildParams.Instance.ConsoleTaps.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(side => Enum.TryParse<Side>(side, out var known) ? known : Side.None)];
        if (DeveloperMode.On) Begin();
        else if (sides.Length == 0) Enabled = false;
    }

    public override void OnFrame()
    {
        if (!Hands.Down) return;
        var side = SideAt(Hands.Pointer);
        var next = Clock.Now - lastClickTime > maxTime ? 0 : lastIndex + 1;
        lastIndex = -1;
        if (side == Side.None || side != sides[next]) return;
        if (next < sides.Length - 1)
        {
            (lastIndex, lastClickTime) = (next, (float)Clock.Now);
            return;
        }
        Begin();
        Panels.Open(ConsolePanel.Name);
    }

    static Side SideAt(Vector3 place)
    {
        var (wide, high) = (Screen.Width / 3, Screen.Height / 3);
        if (place.X > wide && place.X < 2 * wide) return place.Y < high ? Side.Bottom : place.Y > 2 * high ? Side.Top : Side.None;
        if (place.Y > high && place.Y < 2 * high) return place.X < wide ? Side.Left : place.X > 2 * wide ? Side.Right : Side.None;
        return Side.None;
    }

    void Begin()
    {
        Enabled = false;
        Log.Info("The console starts");
        ConsolePanel.Start(this, DebugOptions.Current);
        DebuggerEnabled = true;
        // From now on the key brings it back.
        Panels.Allowed = static () => true;
        Log.Info("The console has started");
    }
}
