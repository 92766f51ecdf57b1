using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Engine.Drawing;

/// <summary>A corner as the card takes it. The tint's colours are multiplied by its cover: see <see cref="Batch.Ink"/>.</summary>
[StructLayout(LayoutKind.Sequential)]
struct Corner(Vector3 place, Vector2 spot, uint ink)
{
    public Vector3 Place = place;
    /// <summary>In the texture, 0 to 1.</summary>
    public Vector2 Spot = spot;
    public uint Ink = ink;
}

/// <summary>
/// Collects flat, textured things and sends them to the card together: one upload, and one call for each change of texture.
/// All shapes are rows of four corners; a triangle is one whose last two corners are the same.
/// While the interface is drawn, places are screen pixels.
/// </summary>
sealed unsafe class Batch
{
    record struct Run(Texture Texture, int End);

    const int Most = 16384;
    readonly Corner[] _corners = new Corner[Most * 4];
    readonly uint _array, _buffer;
    readonly Shader _shader;
    readonly List<Run> _runs = [];
    readonly Stack<Rect> _clips = [];
    Matrix4x4 _view;
    Rect _port;
    Vector2 _size;
    Texture? _texture;
    int _count, _masks;

    public Batch()
    {
        var gl = Gpu.GL;
        _array = gl.GenVertexArray();
        gl.BindVertexArray(_array);
        _buffer = gl.GenBuffer();
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, _buffer);
        var row = new ushort[Most * 6];
        ReadOnlySpan<int> two = [0, 1, 2, 2, 3, 0];
        for (var i = 0; i < row.Length; i++) row[i] = (ushort)(i / 6 * 4 + two[i % 6]);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, gl.GenBuffer());
        gl.BufferData<ushort>(BufferTargetARB.ElementArrayBuffer, row, BufferUsageARB.StaticDraw);
        gl.EnableVertexAttribArray(0);
        gl.VertexAttribPointer(0, 3, VertexAttribPointerType.Float, false, (uint)sizeof(Corner), (void*)0);
        gl.EnableVertexAttribArray(1);
        gl.VertexAttribPointer(1, 2, VertexAttribPointerType.Float, false, (uint)sizeof(Corner), (void*)12);
        gl.EnableVertexAttribArray(2);
        gl.VertexAttribPointer(2, 4, VertexAttribPointerType.UnsignedByte, true, (uint)sizeof(Corner), (void*)20);
        _shader = new Shader("sprites", """
            layout(location = 0) in vec3 place; layout(location = 1) in vec2 spot; layout(location = 2) in vec4 ink;
            uniform mat4 view; out vec2 at; out vec4 colour;
            void main() { at = spot; colour = ink; gl_Position = view * vec4(place, 1); }
            """, """
            in vec2 at; in vec4 colour; uniform sampler2D picture; uniform float least; out vec4 result;
            void main() { result = texture(picture, at) * colour; if (result.a < least) discard; }
            """);
    }

    /// <summary>A colour for corners. With glow 1 it adds light to what lies behind, with 0 it covers it.</summary>
    public static uint Ink(Color tint, float glow = 0) => new Color(tint.R * tint.A, tint.G * tint.A, tint.B * tint.A, tint.A * (1 - glow)).Packed;

    /// <summary>A picture in a place of the world; the shape is in the place's own units, the part in texture pixels.</summary>
    public void Quad(Texture texture, in Matrix4x4 place, Rect shape, Rect part, Color tint)
    {
        var corners = Add(texture);
        var (w, h) = (1f / texture.Width, 1f / texture.Height);
        var ink = Ink(tint);
        corners[0] = new(Vector3.Transform(new(shape.X, shape.Y, 0), place), new(part.X * w, part.Y * h), ink);
        corners[1] = new(Vector3.Transform(new(shape.Right, shape.Y, 0), place), new(part.Right * w, part.Y * h), ink);
        corners[2] = new(Vector3.Transform(new(shape.Right, shape.Top, 0), place), new(part.Right * w, part.Top * h), ink);
        corners[3] = new(Vector3.Transform(new(shape.X, shape.Top, 0), place), new(part.X * w, part.Top * h), ink);
    }

    /// <summary>Room for one or more shapes, four corners each (left bottom, right bottom, right top, left top), to be filled at once.</summary>
    public Span<Corner> Add(Texture texture, int quads = 1)
    {
        if (_count + quads > Most) Flush();
        if (!ReferenceEquals(texture, _texture))
        {
            EndRun();
            _texture = texture;
        }
        var room = _corners.AsSpan(_count * 4, quads * 4);
        _count += quads;
        return room;
    }

    void EndRun()
    {
        if (_texture is not null && _count > (_runs.Count == 0 ? 0 : _runs[^1].End)) _runs.Add(new(_texture, _count));
    }

    /// <summary>Only what lies inside this rectangle (and inside those before it) shows until <see cref="Unclip"/>. In units of the interface's pixels.</summary>
    public void Clip(Rect part)
    {
        Flush();
        var (x, y, right, top) = (part.X, part.Y, part.Right, part.Top);
        if (_clips.TryPeek(out var outer))
            (x, y, right, top) = (MathF.Max(x, outer.X), MathF.Max(y, outer.Y), MathF.Min(right, outer.Right), MathF.Min(top, outer.Top));
        _clips.Push(new(x, y, MathF.Max(0, right - x), MathF.Max(0, top - y)));
        Scissor();
    }

    public void Unclip()
    {
        Flush();
        _clips.Pop();
        Scissor();
    }

    void Scissor()
    {
        var part = _clips.TryPeek(out var top) ? top : new(0, 0, _size.X, _size.Y);
        var scale = _port.Size / _size;
        var (x, y) = ((int)MathF.Round(_port.X + part.X * scale.X), (int)MathF.Round(_port.Y + part.Y * scale.Y));
        var (right, up) = ((int)MathF.Round(_port.X + part.Right * scale.X), (int)MathF.Round(_port.Y + part.Top * scale.Y));
        Gpu.GL.Scissor(x, y, (uint)(right - x), (uint)(up - y));
    }

    /// <summary>What is drawn from here to <see cref="UseMask"/> is not seen; its covered pixels are the window through which later things show. Masks nest.</summary>
    public void BeginMask()
    {
        Flush();
        var gl = Gpu.GL;
        gl.Enable(EnableCap.StencilTest);
        gl.StencilMask(0x7F);
        gl.StencilFunc(StencilFunction.Equal, _masks, 0x7F);
        gl.StencilOp(StencilOp.Keep, StencilOp.Keep, StencilOp.Incr);
        gl.ColorMask(false, false, false, false);
        SetLeast(0.5f);
    }

    public void UseMask()
    {
        Flush();
        var gl = Gpu.GL;
        _masks++;
        gl.StencilFunc(StencilFunction.Equal, _masks, 0x7F);
        gl.StencilOp(StencilOp.Keep, StencilOp.Keep, StencilOp.Keep);
        gl.ColorMask(true, true, true, true);
        SetLeast(0);
    }

    /// <summary>Ends the latest mask.</summary>
    public void EndMask()
    {
        Flush();
        var gl = Gpu.GL;
        gl.StencilOp(StencilOp.Keep, StencilOp.Keep, StencilOp.Decr);
        gl.ColorMask(false, false, false, false);
        Quad(Texture.White, Matrix4x4.Identity, new(0, 0, _size.X, _size.Y), new(0, 0, 1, 1), Color.White);
        Flush();
        _masks--;
        gl.StencilFunc(StencilFunction.Equal, _masks, 0x7F);
        gl.StencilOp(StencilOp.Keep, StencilOp.Keep, StencilOp.Keep);
        gl.ColorMask(true, true, true, true);
        if (_masks == 0) gl.Disable(EnableCap.StencilTest);
    }

    void SetLeast(float cover)
    {
        _shader.Use();
        _shader.Set("least", cover);
    }

    internal void Begin(in Matrix4x4 view, Rect port, Vector2 size)
    {
        Flush();
        (_view, _port, _size) = (view, port, size);
        _clips.Clear();
    }

    /// <summary>Sends what was collected.</summary>
    public void Flush()
    {
        if (_count == 0) return;
        EndRun();
        var gl = Gpu.GL;
        _shader.Use();
        _shader.Set("view", _view);
        gl.BindVertexArray(_array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, _buffer);
        gl.BufferData<Corner>(BufferTargetARB.ArrayBuffer, _corners.AsSpan(0, _count * 4), BufferUsageARB.StreamDraw);
        var start = 0;
        foreach (var run in _runs)
        {
            run.Texture.Bind(0);
            gl.DrawElements(PrimitiveType.Triangles, (uint)(run.End - start) * 6, DrawElementsType.UnsignedShort, (void*)(start * 12));
            start = run.End;
        }
        _runs.Clear();
        _texture = null;
        _count = 0;
    }
}
