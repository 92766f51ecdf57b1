using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine.Drawing;

/// <summary>The native window with an OpenGL 3.3 picture. A hidden one needs no display.</summary>
public static unsafe class Window
{
    static SDL_Window* window;
    static SDL_GLContextState* context;

    /// <summary>All events of the system. Input, sound and the window loop listen to them.</summary>
    internal static event Action<SDL_Event>? Said;

    public static bool IsOpen { get; private set; }
    internal static bool Hidden { get; private set; }

    /// <summary>Opens the window. When it can't, the result says why in one sentence.</summary>
    public static string? Open(string title, int width, int height, bool hidden = false)
    {
        Hidden = hidden;
        try { if (hidden) SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "offscreen"); else SDL_GetVersion(); }
        catch (DllNotFoundException) { return "The system is too old for the window library SDL 3: it takes Debian 12, Ubuntu 22.04 or newer."; }
        // A child's first tap counts, also when another window was in use before it.
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
            return $"No window can be opened: {SDL_GetError()}. On Debian or Ubuntu, start it inside a desktop session, or install one.";
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 24);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
        var flags = SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        if (!hidden) (width, height) = OnDisplay(width, height);
        window = SDL_CreateWindow(title, width, height, flags);
        context = window is null ? null : SDL_GL_CreateContext(window);
        if (context is null)
        {
            var why = SDL_GetError();
            SDL_Quit();
            return $"OpenGL 3.3 is missing ({why}). On Debian or Ubuntu type: sudo apt-get install libgl1-mesa-dri libegl1 libgl1";
        }
        Gpu.Begin(name => SDL_GL_GetProcAddress(name));
        SDL_GL_SetSwapInterval(hidden ? 0 : 1);
        Measure();
        IsOpen = true;
        return null;
    }

    /// <summary>
    /// Windows and X11 count in real pixels, so on a fine display the window would be as small as a hand; macOS and Wayland enlarge it themselves. It never outgrows the display.
    /// </summary>
    static (int, int) OnDisplay(int width, int height)
    {
        var display = SDL_GetPrimaryDisplay();
        var scale = SDL_GetDisplayContentScale(display);
        SDL_Rect room;
        if (scale <= 0 || !SDL_GetDisplayUsableBounds(display, &room)) return (width, height);
        scale = Math.Min(scale, 0.9f * Math.Min((float)room.w / width, (float)room.h / height));
        return ((int)(width * scale), (int)(height * scale));
    }

    /// <summary>Handles the events of the system. False when the window should close.</summary>
    public static bool Listen()
    {
        var open = true;
        SDL_Event e;
        while (SDL_PollEvent(&e))
        {
            switch (e.Type)
            {
                case SDL_EventType.SDL_EVENT_QUIT: open = false; break;
                case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED: Measure(); break;
                case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED: App.Pause(true); break;
                case SDL_EventType.SDL_EVENT_WINDOW_RESTORED: App.Pause(false); break;
                case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST: App.Focus(false); break;
                case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED: App.Focus(true); break;
                // On macOS links come in this way, elsewhere as an argument of the program.
                case SDL_EventType.SDL_EVENT_DROP_FILE when Marshal.PtrToStringUTF8((nint)e.drop.data) is { } link && link.Contains("://"): App.OpenLink(link); break;
            }
            Said?.Invoke(e);
        }
        return open;
    }

    public static void Show() => SDL_GL_SwapWindow(window);

    /// <summary>Before all other windows, also when it was put aside.</summary>
    public static void ComeForward()
    {
        if ((SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_MINIMIZED) != 0) SDL_RestoreWindow(window);
        SDL_RaiseWindow(window);
    }

    /// <summary>Switches text input on: keys also produce letters, and a device without keys shows an on-screen keyboard.</summary>
    internal static void Typing(bool on)
    {
        if (!IsOpen) return;
        if (on) SDL_StartTextInput(window);
        else SDL_StopTextInput(window);
    }

    /// <summary>Pixels for each point of the window: 2 on a high-resolution display.</summary>
    internal static float Density => window is null ? 1 : SDL_GetWindowPixelDensity(window);

    static void Measure()
    {
        int width, height;
        SDL_GetWindowSizeInPixels(window, &width, &height);
        Screen.Fill(width, height);
    }

    public static void Close()
    {
        if (!IsOpen) return;
        IsOpen = false;
        Gpu.End();
        SDL_GL_DestroyContext(context);
        SDL_DestroyWindow(window);
        SDL_Quit();
    }
}
