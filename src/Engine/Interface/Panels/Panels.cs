using ImGuiNET;

namespace Engine.Interface;

/// <summary>
/// Windows for developers, drawn over everything else. <c>ImGui</c> calls build them anew in each frame:
/// <code>Panels.Add("Weather", () => ImGui.SliderFloat("Wind", ref wind, 0, 10));</code>
/// They are hidden until <see cref="Shown"/> is set, or <see cref="Key"/> is pressed where that is <see cref="Allowed"/>, and cost nothing until then.
/// </summary>
public static class Panels
{
    sealed record Panel(string Name, Action Draw, Living? Owner, Vector2 Size) { public bool Open; }

    static readonly List<Panel> Rows = [];
    static PanelPainter? painter;
    static bool missing;

    /// <summary>Opens and closes all panels; <see cref="Input.Key.None"/> for no key.</summary>
    public static Key Key { get; set; } = Key.F1;

    /// <summary>Whether the key may do so now. The game decides: a child who finds it would see his game covered.</summary>
    public static Func<bool> Allowed { get; set; } = static () => false;

    public static bool Shown
    {
        get;
        set
        {
            if (field == value || missing) return;
            field = value;
            Window.Typing(value);
            if (value) Passes.Join(Moment.Interface, typeof(Panels), Draw, order: int.MaxValue);
            else Passes.Leave(typeof(Panels));
        }
    }

    /// <summary>
    /// Adds a window of this name. The callback fills it whenever it is drawn, as long as its owner exists. It replaces a panel of the same name.
    /// </summary>
    /// <param name="open">Whether it is seen as soon as the panels are.</param>
    /// <param name="size">In pixels; whoever uses it may change it.</param>
    public static void Add(string name, Action draw, Living? owner = null, bool open = false, Vector2? size = null)
    {
        Remove(name);
        Rows.Add(new(name, draw, owner, size ?? new(480, 360)) { Open = open });
        Rows.Sort(static (a, b) => string.CompareOrdinal(a.Name, b.Name));
    }

    public static void Remove(string name) => Rows.RemoveAll(p => p.Name == name || p.Owner is { Gone: true });

    /// <summary>Whether this panel can be seen now.</summary>
    public static bool Sees(string name) => Shown && Rows.Exists(p => p.Name == name && p.Open);

    /// <summary>Shows this panel, and others as they were.</summary>
    public static void Open(string name)
    {
        foreach (var panel in Rows) if (panel.Name == name) panel.Open = Shown = true;
    }

    /// <summary>True when the pointer is on a panel, so that the game ignores it.</summary>
    internal static bool Covers => Shown && painter is { WantsPointer: true };
    /// <summary>True when somebody types in a panel.</summary>
    internal static bool TakesLetters => Shown && painter is { WantsLetters: true };

    /// <summary>Once a frame, also when no picture is drawn: else a press between two pictures would be lost.</summary>
    internal static void Turn()
    {
        if (Key != Key.None && Hands.KeyDown(Key) && (Shown || Allowed())) Shown = !Shown;
        if (!Shown) return;
        try { painter ??= new(); }
        catch (DllNotFoundException)
        {
            Log.Info("There are no developers' panels here: their library doesn't exist for this processor");
            (Shown, missing) = (false, true);
            return;
        }
        painter.Hear();
        painter.Begin();
        Rows.RemoveAll(static p => p.Owner is { Gone: true });
        if (ImGui.BeginMainMenuBar())
        {
            foreach (var panel in Rows) if (ImGui.MenuItem(panel.Name, "", panel.Open)) panel.Open = !panel.Open;
            ImGui.EndMainMenuBar();
        }
        foreach (var panel in Rows.ToArray()) if (panel.Open) Build(panel);
        ImGui.Render();
    }

    static void Build(Panel panel)
    {
        var open = true;
        // Side by side one can reach the titles of all.
        ImGui.SetNextWindowPos(new Vector2(60 + 40 * Rows.IndexOf(panel)), ImGuiCond.FirstUseEver);
        ImGui.SetNextWindowSize(panel.Size, ImGuiCond.FirstUseEver);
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
        if (!open) panel.Open = false;
    }

    static void Draw(Painter painter) => Panels.painter?.Draw(painter);

    internal static void Clear() => Shown = false;
}
