using System.Globalization;
using System.Text;

namespace Game.DevTools;

/// <summary>The inks of the developers' lines.</summary>
public enum Color32Preset { White, Blue, Yellow, Orange }

/// <summary>
/// Words at the edge of the screen, for developers only; what is written in a frame is seen in that frame:
/// <c>GizmoText.Flow.Color(Color32Preset.Orange).Draw("scene : ").Draw(name).Down()</c>
/// </summary>
public static class GizmoText
{
    static readonly StringBuilder text = new();

    public static GizmoFlow Flow => default;

    internal static void Write(string piece) { if (DeveloperMode.On) text.Append(piece); }

    internal static string Take()
    {
        if (text.Length == 0) return "";
        var taken = text.ToString();
        text.Clear();
        return taken;
    }
}

public readonly struct GizmoFlow
{
    public GizmoFlow Color(Color32Preset color) => Draw(color switch
    {
        Color32Preset.Blue => "<color=#8FC7FF>", Color32Preset.Yellow => "<color=#FFE36B>", Color32Preset.Orange => "<color=#FFB057>", _ => "<color=#FFFFFF>",
    });

    public GizmoFlow Draw(string? value)
    {
        GizmoText.Write(value ?? "");
        return this;
    }

    public GizmoFlow Draw(float value) => Draw(value.ToString("0.###", CultureInfo.InvariantCulture));
    public GizmoFlow Down() => Draw("\n");
}

/// <summary>Shows those words above everything else.</summary>
public sealed class GizmoBehaviour : Component
{
    Label? label;

    public override void OnStart()
    {
        if (!DeveloperMode.On) return;
        var canvas = new SceneObject("GizmoText", Object);
        canvas.Add<Canvas>(c => c.Order = 1000);
        label = new SceneObject("Text", canvas).Add<Label>(l =>
        {
            l.Box.Cover(24, 24, 24, 24);
            (l.Style, l.Side) = (new() { Size = 26, Outline = 3, Rich = true, Align = TextAlign.Left }, TextSide.Top);
        });
    }

    public override void OnLateFrame()
    {
        if (this.label.Alive() is { } label) label.Text = GizmoText.Take();
    }
}
