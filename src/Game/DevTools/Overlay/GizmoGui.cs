namespace Game.DevTools.Overlay;

/// <summary>Buttons that are drawn and answered in the same call. Places are pixels from the upper left corner; the label is drawn next, and centred.</summary>
public static class GizmoGui
{
    static readonly Color Face = Color.Of("#575757D2"), Border = Color.Of("#333333D2"), Shadow = Color.Of("#00000080");

    public static GizmoServices.Flow DrawButton(int x, int y, int width, int height, out bool onClick)
    {
        var (over, sunk) = Touched(x, y, width, height);
        onClick = over && Hands.Up;
        GizmoGuiUtility.DrawButton(x + sunk, y + sunk, width, height, 1, 1 - sunk, Face, Border, Shadow, Color32Preset.White);
        return default;
    }

    public static GizmoServices.Flow DrawCheckbox(int x, int y, int width, int height, ref bool state)
    {
        var (over, sunk) = Touched(x, y, width, height);
        if (over && Hands.Up) state = !state;
        GizmoGuiUtility.DrawCheckbox(x + sunk, y + sunk, 18, 10, height, 1, 1 - sunk, state, Face, Border, Shadow, Color32Preset.White);
        return default;
    }

    static (bool Over, int Sunk) Touched(int x, int y, int width, int height)
    {
        var (px, py) = ((int)Hands.Pointer.X, Screen.Height - (int)Hands.Pointer.Y);
        var over = (Hands.Held || Hands.Up) && px >= x && px <= x + width && py >= y && py <= y + height;
        return (over, over ? 1 : 0);
    }
}

public static class GizmoGuiUtility
{
    public static void DrawButton(int x, int y, int width, int height, int border, int shadow, Color color, Color borderColor, Color shadowColor, Color textColor)
    {
        Fill(color, x + border, y + border, width - 2 * border, height - 2 * border);
        if (border > 0)
        {
            Fill(borderColor, x, y, width, border);
            Fill(borderColor, x, y + height - border, width, border);
            Fill(borderColor, x, y + border, border, height - 2 * border);
            Fill(borderColor, x + width - border, y + border, border, height - 2 * border);
        }
        if (shadow > 0)
        {
            Fill(shadowColor, x + shadow, y + height, width, shadow);
            Fill(shadowColor, x + width, y + shadow, shadow, height - shadow);
        }
        GizmoText.Color = textColor;
        GizmoText.Point(x + width / 2, y + (height - GizmoText.LineHeight) / 2);
    }

    public static void DrawCheckbox(int x, int y, int size, int space, int height, int border, int shadow, bool state, Color color, Color borderColor, Color shadowColor, Color textColor)
    {
        DrawButton(x, y + (height - size) / 2, size, size, border, shadow, color, borderColor, shadowColor, textColor);
        if (state)
        {
            GizmoText.Draw("√");
            GizmoText.Center();
        }
        GizmoText.Point(x + size + space, y + (height - GizmoText.LineHeight) / 2);
    }

    static void Fill(Color color, int x, int y, int width, int height)
    {
        DrawTextUtility.color = color;
        DrawTextUtility.DrawRect(x, y, width, height);
    }
}

/// <summary>The edges of the screen, a little inwards.</summary>
public static class ScreenUtility
{
    const int screenOffset = 20;

    public static int ScreenXMin => screenOffset;
    public static int ScreenXMax => Screen.Width - screenOffset;
    public static int ScreenYMin => screenOffset;
    public static int ScreenYMax => Screen.Height - screenOffset;
}
