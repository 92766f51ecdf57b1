using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine.Input;

/// <summary>Turns the system's events into fingers and keys: those of the mouse, the touch screen and the keyboard.</summary>
static unsafe class SystemHands
{
    /// <summary>The distance between the two fingers that a mouse can imitate.</summary>
    const float Span = 140;

    static readonly ulong[] Touches = new ulong[10];  // the system's number for the touch of each finger, 0 for an unused one
    static int buttons;
    static bool second;
    static float beside;

    public static void Listen() => Window.Said += Hear;

    internal static void Hear(SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION when e.motion.which != SDL_TOUCH_MOUSEID:
                Mouse(SignKind.Move, e.motion.x, e.motion.y);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when e.button.which != SDL_TOUCH_MOUSEID:
                buttons++;
                // Small hands press any button, so each of them counts as the finger. Two buttons, or one with Control, are two fingers side by side.
                if (buttons == 1) Mouse(SignKind.Press, e.button.x, e.button.y);
                if (buttons == 2 || Hands.KeyHeld(Key.LeftControl) || Hands.KeyHeld(Key.RightControl)) Second(e.button.x, e.button.y);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when e.button.which != SDL_TOUCH_MOUSEID:
                buttons = Math.Max(0, buttons - 1);
                if (second && buttons < 2)
                {
                    Hands.Tell(new(SignKind.Release, 1, Place(e.button.x, e.button.y) + new Vector3(beside, 0, 0)));
                    second = false;
                }
                if (buttons == 0) Mouse(SignKind.Release, e.button.x, e.button.y);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                Hands.Tell(new(SignKind.Wheel, Position: new(e.wheel.x, e.wheel.y, 0)));
                break;

            case SDL_EventType.SDL_EVENT_FINGER_DOWN when OnScreen(e.tfinger.touchID):
                if (Free() is >= 0 and var free)
                {
                    Touches[free] = (ulong)e.tfinger.fingerID;
                    Touch(SignKind.Press, free, e.tfinger);
                }
                break;
            case SDL_EventType.SDL_EVENT_FINGER_MOTION: Touch(SignKind.Move, Known(e.tfinger), e.tfinger); break;
            case SDL_EventType.SDL_EVENT_FINGER_UP: End(SignKind.Release, e.tfinger); break;
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED: End(SignKind.Cancel, e.tfinger); break;

            case SDL_EventType.SDL_EVENT_KEY_DOWN: Hands.Tell(new(SignKind.KeyDown, Key: (Key)e.key.scancode)); break;
            case SDL_EventType.SDL_EVENT_KEY_UP: Hands.Tell(new(SignKind.KeyUp, Key: (Key)e.key.scancode)); break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT: Hands.Tell(new(SignKind.Text, Text: Marshal.PtrToStringUTF8((nint)e.text.text))); break;

            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST: LetGo(); break;
        }
    }

    /// <summary>Only touch screens count, because trackpads report fingers too.</summary>
    static bool OnScreen(SDL_TouchID device) => !Window.IsOpen || SDL_GetTouchDeviceType(device) <= SDL_TouchDeviceType.SDL_TOUCH_DEVICE_DIRECT;

    static Vector3 Place(float x, float y) => Screen.FromWindow(x * Window.Density, y * Window.Density);

    static void Mouse(SignKind kind, float x, float y)
    {
        var place = Place(x, y);
        Hands.Tell(new(kind, 0, place) { Mouse = true });
        if (second && kind == SignKind.Move) Hands.Tell(new(kind, 1, place + new Vector3(beside, 0, 0)));
    }

    static void Second(float x, float y)
    {
        if (second || Touches[1] != 0) return;
        var place = Place(x, y);
        second = true;
        beside = place.X < Screen.Width / 2f ? Span : -Span;
        Hands.Tell(new(SignKind.Press, 1, place + new Vector3(beside, 0, 0)));
    }

    /// <summary>The first unused number. The mouse keeps its own while a button is down.</summary>
    static int Free()
    {
        for (var i = 0; i < Touches.Length; i++)
            if (Touches[i] == 0 && (i > 0 || buttons == 0) && (i != 1 || !second)) return i;
        return -1;
    }

    static int Known(SDL_TouchFingerEvent e) => Array.IndexOf(Touches, (ulong)e.fingerID);

    static void Touch(SignKind kind, int finger, SDL_TouchFingerEvent e)
    {
        if (finger >= 0) Hands.Tell(new(kind, finger, Screen.FromWindow(e.x * Screen.Window.X, e.y * Screen.Window.Y)));
    }

    static void End(SignKind kind, SDL_TouchFingerEvent e)
    {
        var finger = Known(e);
        Touch(kind, finger, e);
        if (finger >= 0) Touches[finger] = 0;
    }

    /// <summary>Ends all touches. Another window gets the input now, and we would never hear of their ends.</summary>
    static void LetGo()
    {
        for (var i = 0; i < Touches.Length; i++)
            if (Touches[i] != 0 || i == 0 && buttons > 0 || i == 1 && second) Hands.Tell(new(SignKind.Cancel, i));
        Array.Clear(Touches);
        (buttons, second) = (0, false);
    }
}
