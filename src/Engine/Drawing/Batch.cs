using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Engine.Drawing;

/// <summary>Collects textured corners and sends them to the card in as few calls as can be: one for each change of texture.</summary>
sealed unsafe class Batch
{
    [StructLayout(LayoutKind.Sequential)]
    struct Corner { public Vector3 Place; public Vector2 Spot; public uint Tint; }

    const int Most = 16384;
    readonly Corner[] _corners = new Corner[Most * 4];
    readonly uint _array, _buffer;
    readonly Shader _shader;
    Texture? _texture;
    int _count;

    public Batch()
    {
        var gl = Gpu.GL;
        _array = gl.GenVertexArray();
        gl.BindVertexArray(_array);
        _buffer = gl.GenBuffer();
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, _buffer);
        var row = new uint[Most * 6];
        ReadOnlySpan<uint> two = [0, 1, 2, 2, 3, 0];
        for (var i = 0; i < row.Length; i++) row[i] = (uint)(i / 6 * 4) + two[i % 6];
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, gl.GenBuffer());
        gl.BufferData<uint>(BufferTargetARB.ElementArrayBuffer, row, BufferUsageARB.StaticDraw);
        gl.EnableVertexAttribArray(0);
        gl.VertexAttribPointer(0, 3, VertexAttribPointerType.Float, false, (uint)sizeof(Corner), (void*)0);
        gl.EnableVertexAttribArray(1);
        gl.VertexAttribPointer(1, 2, VertexAttribPointerType.Float, false, (uint)sizeof(Corner), (void*)12);
        gl.EnableVertexAttribArray(2);
        gl.VertexAttribPointer(2, 4, VertexAttribPointerType.UnsignedByte, true, (uint)sizeof(Corner), (void*)20);
        _shader = new Shader("sprites", """
            layout(location = 0) in vec3 place; layout(location = 1) in vec2 spot; layout(location = 2) in vec4 tint;
            uniform mat4 view; out vec2 at; out vec4 colour;
            void main() { at = spot; colour = vec4(tint.rgb * tint.a, tint.a); gl_Position = view * vec4(place, 1); }
            """, """
            in vec2 at; in vec4 colour; uniform sampler2D picture; out vec4 result;
            void main() { result = texture(picture, at) * colour; }
            """);
    }

    public void Begin(in Matrix4x4 view)
    {
        _shader.Use();
        _shader.Set("view", view);
        _shader.Set("picture", 0);
    }

    public void Quad(Texture texture, in Matrix4x4 place, Rect shape, Rect part, Color tint)
    {
        if (!ReferenceEquals(texture, _texture) || _count == Most) Flush();
        _texture = texture;
        var (w, h) = (1f / texture.Width, 1f / texture.Height);
        var at = _count++ * 4;
        var colour = tint.Packed;
        _corners[at] = new() { Place = Vector3.Transform(new(shape.X, shape.Y, 0), place), Spot = new(part.X * w, part.Y * h), Tint = colour };
        _corners[at + 1] = new() { Place = Vector3.Transform(new(shape.Right, shape.Y, 0), place), Spot = new(part.Right * w, part.Y * h), Tint = colour };
        _corners[at + 2] = new() { Place = Vector3.Transform(new(shape.Right, shape.Top, 0), place), Spot = new(part.Right * w, part.Top * h), Tint = colour };
        _corners[at + 3] = new() { Place = Vector3.Transform(new(shape.X, shape.Top, 0), place), Spot = new(part.X * w, part.Top * h), Tint = colour };
    }

    public void Flush()
    {
        if (_count == 0) return;
        _texture!.Bind(0);
        var gl = Gpu.GL;
        gl.BindVertexArray(_array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, _buffer);
        gl.BufferData<Corner>(BufferTargetARB.ArrayBuffer, _corners.AsSpan(0, _count * 4), BufferUsageARB.StreamDraw);
        gl.DrawElements(PrimitiveType.Triangles, (uint)_count * 6, DrawElementsType.UnsignedInt, null);
        _count = 0;
    }
}
