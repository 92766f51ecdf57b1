using ImGuiNET;

namespace Engine.Interface;

/// <summary>Connects ImGui with our input, our font and our drawing.</summary>
sealed unsafe class PanelPainter
{
    static readonly (Key Ours, ImGuiKey Theirs)[] Keys =
    [
        (Key.Tab, ImGuiKey.Tab), (Key.Left, ImGuiKey.LeftArrow), (Key.Right, ImGuiKey.RightArrow), (Key.Up, ImGuiKey.UpArrow), (Key.Down, ImGuiKey.DownArrow),
        (Key.Home, ImGuiKey.Home), (Key.End, ImGuiKey.End), (Key.Delete, ImGuiKey.Delete), (Key.Backspace, ImGuiKey.Backspace), (Key.Space, ImGuiKey.Space),
        (Key.Enter, ImGuiKey.Enter), (Key.PadEnter, ImGuiKey.KeypadEnter), (Key.Escape, ImGuiKey.Escape), (Key.LeftControl, ImGuiKey.ImGuiMod_Ctrl), (Key.LeftShift, ImGuiKey.ImGuiMod_Shift),
        (Key.A, ImGuiKey.A), (Key.C, ImGuiKey.C), (Key.V, ImGuiKey.V), (Key.X, ImGuiKey.X), (Key.Y, ImGuiKey.Y), (Key.Z, ImGuiKey.Z),
    ];

    readonly Texture letters;
    bool pressed, released;

    public PanelPainter()
    {
        ImGui.CreateContext();
        var io = ImGui.GetIO();
        io.NativePtr->IniFilename = null;
        foreach (var file in Directory.GetFiles(App.MediaFolder, "*.ttf", SearchOption.AllDirectories).Where(f => f.Contains("Text.font")).Order(StringComparer.Ordinal))
        {
            var config = new ImFontConfigPtr(ImGuiNative.ImFontConfig_ImFontConfig()) { MergeMode = io.Fonts.Fonts.Size > 0, OversampleH = 1, PixelSnapH = true };
            io.Fonts.AddFontFromFileTTF(file, 24, config, io.Fonts.GetGlyphRangesCyrillic());
        }
        if (io.Fonts.Fonts.Size == 0) io.Fonts.AddFontDefault();
        io.Fonts.GetTexDataAsRGBA32(out nint pixels, out var width, out var height);
        letters = new Texture(width, height);
        new Span<uint>((void*)pixels, width * height).CopyTo(letters.Pixels);
        io.Fonts.SetTexID(1);
        io.Fonts.ClearTexData();
    }

    public bool WantsPointer => ImGui.GetIO().WantCaptureMouse;
    public bool WantsLetters => ImGui.GetIO().WantTextInput;

    /// <summary>Passes on the input. It is called once a frame, even when no picture is drawn.</summary>
    public void Hear()
    {
        var io = ImGui.GetIO();
        io.AddMousePosEvent(Hands.Pointer.X, Screen.Height - Hands.Pointer.Y);
        // A frame later: tabs only hear a press where the pointer has been before, and a finger comes from nowhere.
        if (pressed) io.AddMouseButtonEvent(0, true);
        if (released) io.AddMouseButtonEvent(0, false);
        (pressed, released) = (Hands.Down, Hands.Up);
        if (Hands.Wheel != default) io.AddMouseWheelEvent(Hands.Wheel.X, Hands.Wheel.Y);
        foreach (var (ours, theirs) in Keys) io.AddKeyEvent(theirs, Hands.Holds(ours));
        foreach (var sign in Hands.Typed) if (sign.Text is { } text) io.AddInputCharactersUTF8(text);
    }

    public void Begin()
    {
        var io = ImGui.GetIO();
        io.DisplaySize = new(Screen.Width, Screen.Height);
        io.DeltaTime = 1 / 60f;
        ImGui.NewFrame();
    }

    public void Draw(Painter painter)
    {
        var (data, batch, top) = (ImGui.GetDrawData(), painter.Batch, (float)Screen.Height);
        // One of their own buttons may have the scene drawn, as when it ends a game. Then the panels aren't ready yet.
        if (data.NativePtr is null) return;
        for (var l = 0; l < data.CmdListsCount; l++)
        {
            var list = data.CmdListsRange[l];
            var points = new ReadOnlySpan<ImDrawVert>((void*)list.VtxBuffer.Data, list.VtxBuffer.Size);
            var order = new ReadOnlySpan<ushort>((void*)list.IdxBuffer.Data, list.IdxBuffer.Size);
            for (var c = 0; c < list.CmdBuffer.Size; c++)
            {
                var command = list.CmdBuffer[c];
                var clip = command.ClipRect;
                batch.Clip(new(clip.X, top - clip.W, clip.Z - clip.X, clip.W - clip.Y));
                var own = points[(int)command.VtxOffset..];
                for (var rest = order.Slice((int)command.IdxOffset, (int)command.ElemCount); rest.Length > 0;)
                {
                    // Letters and boxes are two triangles with a common edge.
                    var pair = rest.Length > 3 && rest[3] == rest[0] && rest[4] == rest[2];
                    var corners = batch.Add(letters);
                    for (var k = 0; k < 3; k++) corners[k] = At(own[rest[k]], top);
                    corners[3] = pair ? At(own[rest[5]], top) : corners[2];
                    rest = rest[(pair ? 6 : 3)..];
                }
                batch.Unclip();
            }
        }
    }

    static Corner At(in ImDrawVert point, float top)
    {
        var (ink, cover) = (point.col & 0xFFFFFF, point.col >> 24);
        ink = (ink & 255) * cover / 255 | (ink >> 8 & 255) * cover / 255 << 8 | (ink >> 16 & 255) * cover / 255 << 16 | cover << 24;
        return new(new(point.pos.X, top - point.pos.Y, 0), point.uv, ink);
    }
}
