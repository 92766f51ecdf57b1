using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;
using Silk.NET.OpenGL;

namespace Engine.Drawing;

/// <summary>One corner in the format of the graphics card. The colour is premultiplied by alpha: see <see cref="Batch.Ink"/>.</summary>
[StructLayout(LayoutKind.Sequential)]
struct Corner(Vector3 place, Vector2 spot, uint ink)
{
    public Vector3 Place = place;
    /// <summary>The place in the texture, 0 to 1.</summary>
    public Vector2 Spot = spot;
    public uint Ink = ink;
}

/// <summary>
/// Collects flat, textured shapes and sends them to the graphics card together: one upload, and one draw call for each change of texture.
/// Every shape has four corners; a triangle repeats its last one.
/// While the interface is drawn, places are screen pixels. Clips and masks are in Batch.Masks.cs.
/// </summary>
sealed unsafe partial class Batch
{
    record struct Run(Texture Texture, int End);

    /// <summary>For shaders that are given to <see cref="Use"/>: they get the texture "picture", the place "at" in it, and "colour".</summary>
    public const string Vertex = """
        layout(location = 0) in vec3 place; layout(location = 1) in vec2 spot; layout(location = 2) in vec4 ink;
        uniform mat4 view; out vec2 at; out vec4 colour;
        void main() { at = spot; colour = ink; gl_Position = view * vec4(place, 1); }
        """;

    const int Most = 16384;
    readonly Corner[] corners = new Corner[Most * 4];
    readonly uint array, buffer;
    readonly Shader plain, masking;
    Shader program;
    readonly List<Run> runs = [];
    Matrix4x4 view;
    Rect port;
    Vector2 size;
    Texture? texture;
    int count, dimmed;

    public Batch()
    {
        var gl = Gpu.GL;
        array = gl.GenVertexArray();
        gl.BindVertexArray(array);
        buffer = gl.GenBuffer();
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, buffer);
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
        program = plain = new Shader("sprites", Vertex, """
            in vec2 at; in vec4 colour; uniform sampler2D picture; out vec4 result;
            void main() { result = texture(picture, at) * colour; }
            """);
        masking = new Shader("masks", Vertex, """
            in vec2 at; in vec4 colour; uniform sampler2D picture; uniform float least; out vec4 result;
            void main() { result = texture(picture, at) * colour; if (result.a < least) discard; }
            """);
    }

    /// <summary>Converts a colour for the corners. With glow 0 it covers what lies behind, with 1 it only adds light to it.</summary>
    public static uint Ink(Color tint, float glow = 0)
    {
        var bytes = Vector128.Create(tint.R, tint.G, tint.B, 1 - glow) * tint.A * 255 + Vector128.Create(0.5f);
        var whole = Vector128.ConvertToInt32(Vector128.Min(Vector128.Max(bytes, Vector128<float>.Zero), Vector128.Create(255f)));
        var half = Vector128.Narrow(whole, whole);
        return Vector128.Narrow(half, half).AsUInt32().ToScalar();
    }

    /// <summary>Draws a picture at a place of the world. The shape is in the place's own units, the part in texture pixels.</summary>
    public void Quad(Texture texture, in Matrix4x4 place, Rect shape, Rect part, Color tint) => Quad(texture, place,
        new Vector4(shape.X, shape.Y, shape.Width, shape.Height),
        new Vector4(part.X, part.Y, part.Right, part.Top) / new Vector4(texture.Width, texture.Height, texture.Width, texture.Height), Ink(tint));

    /// <summary>
    /// The fastest way to draw a picture. The frame is left, bottom, width and height in the place's units; the spots are left, bottom, right and top in the
    /// texture, 0 to 1; the colour comes from <see cref="Ink"/>.
    /// </summary>
    public void Quad(Texture texture, in Matrix4x4 place, Vector4 frame, Vector4 spots, uint ink)
    {
        ref var corner = ref MemoryMarshal.GetReference(Add(texture));
        var across = place.GetRow(0);
        var up = place.GetRow(1);
        var start = across * frame.X + up * frame.Y + place.GetRow(3);
        across *= frame.Z;
        up *= frame.W;
        Write(ref corner, start, spots.X, spots.Y, ink);
        Write(ref Unsafe.Add(ref corner, 1), start + across, spots.Z, spots.Y, ink);
        Write(ref Unsafe.Add(ref corner, 2), start + across + up, spots.Z, spots.W, ink);
        Write(ref Unsafe.Add(ref corner, 3), start + up, spots.X, spots.W, ink);
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static void Write(ref Corner corner, Vector4 place, float u, float v, uint ink)
    {
        // Writes the place and the first half of the spot at once.
        Unsafe.As<Corner, Vector4>(ref corner) = place with { W = u };
        corner.Spot.Y = v;
        corner.Ink = ink;
    }

    /// <summary>Makes room for some shapes. The caller fills in four corners for each right away: left bottom, right bottom, right top, left top.</summary>
    public Span<Corner> Add(Texture texture, int quads = 1)
    {
        if (count + quads > Most) Flush();
        if (!ReferenceEquals(texture, this.texture))
        {
            EndRun();
            this.texture = texture;
        }
        var room = corners.AsSpan(count * 4, quads * 4);
        count += quads;
        return room;
    }

    /// <summary>Everything that is added from here on is drawn with this opacity. So whole groups can be faded.</summary>
    public float Fade { get; set { Dim(); field = value; } } = 1;

    void Dim()
    {
        if (Fade < 1)
        {
            var share = (uint)(Fade * 256);
            // The colours are premultiplied by alpha, so all four bytes shrink by the same factor. Two of them are computed at once.
            foreach (ref var corner in corners.AsSpan(dimmed * 4, (count - dimmed) * 4))
                corner.Ink = (corner.Ink & 0xFF00FF) * share >> 8 & 0xFF00FF | (corner.Ink >> 8 & 0xFF00FF) * share & 0xFF00FF00;
        }
        dimmed = count;
    }

    void EndRun()
    {
        if (texture is not null && count > (runs.Count == 0 ? 0 : runs[^1].End)) runs.Add(new(texture, count));
    }

    /// <summary>Draws what follows with this shader, made with <see cref="Vertex"/>; null is the normal one. Set the shader's values after this call.</summary>
    public void Use(Shader? shader)
    {
        Flush();
        program = shader ?? plain;
        program.Use();
    }

    internal void Begin(in Matrix4x4 view, Rect port, Vector2 size)
    {
        Flush();
        DropMasks();
        (this.view, this.port, this.size) = (view, port, size);
    }

    /// <summary>Sends everything that was collected to the graphics card.</summary>
    public void Flush()
    {
        if (count == 0) return;
        Dim();
        EndRun();
        var gl = Gpu.GL;
        program.Use();
        program.Set("view", view);
        gl.BindVertexArray(array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, buffer);
        gl.BufferData<Corner>(BufferTargetARB.ArrayBuffer, corners.AsSpan(0, count * 4), BufferUsageARB.StreamDraw);
        var start = 0;
        foreach (var run in runs)
        {
            run.Texture.Bind(0);
            gl.DrawElements(PrimitiveType.Triangles, (uint)(run.End - start) * 6, DrawElementsType.UnsignedShort, (void*)(start * 12));
            start = run.End;
        }
        runs.Clear();
        texture = null;
        count = dimmed = 0;
    }
}
