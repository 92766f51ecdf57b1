using System.ComponentModel;
using System.Reflection;
using ImGuiNET;
using Vorn.Inspector;

namespace Game.DevTools.Console;

/// <summary>The panel "Console": the newest lines of the log, and the options of an object such as <see cref="DebugOptions"/>.</summary>
public sealed class ConsolePanel
{
    public const string Name = "Console";
    const int Kept = 500;

    readonly Lock gate = new();
    readonly Queue<(LogLevel Level, string Text)> lines = [];
    readonly List<IGrouping<string, (object Owner, MemberInfo Member)>> pages = [];
    readonly InspectedProvider provider = new(RuntimeInspectedDrawer.Instance);
    string filter = "";
    bool filtering;

    /// <summary>The one that has been started, if any.</summary>
    public static ConsolePanel? Started { get; private set; }

    /// <summary>From now on it collects the log.</summary>
    public static void Start(Living owner, object options)
    {
        if (Started is null) Log.Written += static (level, text) => Started!.Hear(level, text);
        Started = new();
        Started.AddOptions(options);
        Panels.Add(Name, Started.Draw, owner, size: new(900, 700));
    }

    /// <summary>Only lines with this text are shown.</summary>
    public void SetFilter(string text) => (filter, filtering) = (text, true);

    public IEnumerable<(LogLevel Level, string Text)> Lines
    {
        get { lock (gate) return [.. lines.Where(line => !filtering || line.Text.Contains(filter, StringComparison.OrdinalIgnoreCase))]; }
    }

    /// <summary>Whoever listens to the log also has to print it.</summary>
    void Hear(LogLevel level, string text)
    {
        Log.Print(level, text);
        lock (gate)
        {
            lines.Enqueue((level, text));
            if (lines.Count > Kept) lines.Dequeue();
        }
    }

    void AddOptions(object owner) => pages.AddRange(owner.GetType().GetMembers()
        .Select(member => (Member: member, Page: member.GetCustomAttribute<CategoryAttribute>()?.Category)).Where(option => option.Page is not null)
        .GroupBy(option => option.Page!, option => (owner, option.Member)));

    void Draw()
    {
        if (!ImGui.BeginTabBar("tabs")) return;
        if (ImGui.BeginTabItem("Log"))
        {
            ImGui.SetNextItemWidth(400);
            ImGui.InputText("##filter", ref filter, 100);
            ImGui.SameLine();
            ImGui.Checkbox("Filter", ref filtering);
            ImGui.BeginChild("lines");
            foreach (var (level, text) in Lines)
            {
                ImGui.PushStyleColor(ImGuiCol.Text, level switch { LogLevel.Error => new Vector4(1, 0.5f, 0.45f, 1), LogLevel.Warning => new(1, 0.85f, 0.4f, 1), _ => Vector4.One });
                ImGui.TextWrapped(text);
                ImGui.PopStyleColor();
            }
            // It follows the newest line until somebody scrolls up.
            if (ImGui.GetScrollY() >= ImGui.GetScrollMaxY()) ImGui.SetScrollHereY(1);
            ImGui.EndChild();
            ImGui.EndTabItem();
        }
        foreach (var page in pages)
        {
            if (!ImGui.BeginTabItem(page.Key)) continue;
            foreach (var (owner, member) in page) DrawOption(owner, member);
            ImGui.EndTabItem();
        }
        ImGui.EndTabBar();
    }

    void DrawOption(object owner, MemberInfo member)
    {
        if (member is PropertyInfo value)
            provider.DrawInspected(member.Name, value.PropertyType, value.GetValue(owner), value.CanWrite, owner, member, changed => value.SetValue(owner, changed));
        else if (member is MethodInfo button && ImGui.Button(member.Name)) button.Invoke(owner, null);
    }
}

/// <summary>Shows only some lines of the console's log.</summary>
public static class DebugConsoleLogFilterService
{
    public static void SetFilter(string filter) => ConsolePanel.Started?.SetFilter(filter);
}
