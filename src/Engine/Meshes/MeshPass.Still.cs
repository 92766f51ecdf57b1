using Silk.NET.OpenGL;

namespace Engine.Meshes;

/// <summary>
/// Where the processor draws, hills, trees and walls take most of the time, although they look the same in every picture. So they are drawn once, with the sky, into a frame
/// of their own, and each picture begins with a copy of it: until one of them changes, or the camera, the light or the sky does.
/// </summary>
static partial class MeshPass
{
    /// <summary>Copying takes as long as drawing so many things.</summary>
    const int Few = 10;
    /// <summary>What has come to rest later is added after so many pictures.</summary>
    const int Later = 60;

    /// <summary>What else the still picture depends on.</summary>
    readonly record struct View(long Camera, Matrix4x4 Matrix, Rect Port, RenderTarget Frame, Color Back, SkyLook? Sky, int Light);

    static RenderTarget? still;
    static View view;
    /// <summary>How many rows the still picture shows; 0 when it must be drawn anew.</summary>
    static int stillRows;
    static int stillNumber;
    /// <summary>Counts the pictures, and says which of them was the first with this still picture.</summary>
    static long seen, stillSince;

    /// <summary>Begins the picture with the things that rest, and leaves only the others in the list. True when the sky is there, too.</summary>
    static bool DrawStill(Painter painter)
    {
        // Cameras above the lowest one draw over a picture that is there.
        if (!Gpu.Imitated || Media.Unseen || painter.Camera is not { Backdrop: Backdrop.Color or Backdrop.Sky } camera || camera != Camera.Lowest) return false;
        seen++;
        var (resting, shown) = (0, 0);
        foreach (var row in Rows)
        {
            ref var stillness = ref row.Model.Stillness;
            stillness.Look(row.Model, seen);
            if (stillness.Rests) resting++;
            if (stillness.Picture == stillNumber) shown++;
        }
        ScreenFrame.Repeats = resting > Few;
        if (!ScreenFrame.Repeats || ScreenFrame.Now is not { } frame) return false;

        var scene = camera.Object.Scene;
        var now = new View(camera.Serial, painter.View, painter.Port, frame, camera.Color, camera.Backdrop == Backdrop.Sky ? Sky.Over(scene) : null, Light.Sign(scene));
        if (now != view)
        {
            (view, stillRows) = (now, 0);
            return false;
        }
        // Stars glimmer.
        var hasSky = now.Sky is { Stars: 0 };
        if (stillRows == 0 || shown != stillRows || resting > stillRows && seen > stillSince + Later) MakeStill(painter, hasSky);
        else Rows.RemoveAll(static row => row.Model.Stillness.Picture == stillNumber);
        still!.CopyTo(frame, painter.Port);
        return hasSky;
    }

    static void MakeStill(Painter painter, bool hasSky)
    {
        var others = Rows.FindAll(static row => !row.Model.Stillness.Rests);
        Rows.RemoveAll(static row => !row.Model.Stillness.Rests);
        (stillRows, stillNumber, stillSince) = (Rows.Count, stillNumber + 1, seen);
        foreach (var row in Rows) row.Model.Stillness.Picture = stillNumber;
        ScreenFrame.Fitting(ref still).Use();
        Gpu.GL.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit | ClearBufferMask.StencilBufferBit);
        DrawSolid(painter);
        if (hasSky) Sky.Draw(painter, painter.Camera!);
        Rows.AddRange(others);
    }
}
