using ImGuiNET;

namespace Engine.Interface;

/// <summary>
/// Windows for developers, drawn over everything else. <c>ImGui</c> calls build them anew in each frame:
/// <code>Panels.Add("Weather", () => ImGui.SliderFloat("Wind", ref wind, 0, 10));</code>
/// They are hidden until <see cref="Shown"/> is set, or <see cref="Key"/> is pressed where that is <see cref="Allowed"/>, and cost nothing until then.
/// </summary>
public static class Panels
{
    sealed record Panel(string Name, Action Draw, Living? Owner) { public bool Open; }

    static readonly List<Panel> Rows = [];
    static PanelPainter? painter;

    /// <summary>Opens and closes all panels; <see cref="Input.Key.None"/> for no key.</summary>
    public static Key Key { get; set; } = Key.F1;

    /// <summary>Whether the key may do so now. The game decides: a child who finds it would see his game covered.</summary>
    public static Func<bool> Allowed { get; set; } = static () => false;

    public static bool Shown
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Window.Typing(value);
            if (value) Passes.Join(Moment.Interface, typeof(Panels), Draw, order: int.MaxValue);
            else Passes.Leave(typeof(Panels));
        }
    }

    /// <summary>
    /// Adds a window of this name. The callback fills it whenever it is drawn, as long as its owner exists. It replaces a panel of the same name.
    /// </summary>
    public static void Add(string name, Action draw, Living? owner = null, bool open = false)
    {
        Remove(name);
        Rows.Add(new(name, draw, owner) { Open = open });
        Rows.Sort(static (a, b) => string.CompareOrdinal(a.Name, b.Name));
    }

    public static void Remove(string name) => Rows.RemoveAll(p => p.Name == name || p.Owner is { Gone: true });

    /// <summary>True when the pointer is on a panel, so that the game ignores it.</summary>
    internal static bool Covers => Shown && painter is { WantsPointer: true };
    /// <summary>True when somebody types in a panel.</summary>
    internal static bool TakesLetters => Shown && painter is { WantsLetters: true };

    internal static void Turn()
    {
        if (Key != Key.None && Hands.KeyDown(Key) && (Shown || Allowed())) Shown = !Shown;
        if (Shown) painter?.Hear();
    }

    static void Draw(Painter painter)
    {
        (Panels.painter ??= new()).Begin();
        Rows.RemoveAll(static p => p.Owner is { Gone: true });
        if (ImGui.BeginMainMenuBar())
        {
            foreach (var panel in Rows) if (ImGui.MenuItem(panel.Name, "", panel.Open)) panel.Open = !panel.Open;
            ImGui.EndMainMenuBar();
        }
        foreach (var panel in Rows.ToArray())
        {
            if (!panel.Open) continue;
            var open = true;
            ImGui.SetNextWindowSize(new(480, 360), ImGuiCond.FirstUseEver);
            if (ImGui.Begin(panel.Name, ref open))
            {
                try { panel.Draw(); }
                catch (Exception e)
                {
                    open = false;
                    Calls.Failed(panel.Draw.Target, e);
                }
            }
            ImGui.End();
            panel.Open = open;
        }
        Panels.painter.Draw(painter);
    }

    internal static void Clear() => Shown = false;
}
