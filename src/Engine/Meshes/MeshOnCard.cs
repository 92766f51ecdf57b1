using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Engine.Meshes;

/// <summary>A mesh's copy on the graphics card. It is uploaded when the mesh is first drawn.</summary>
sealed unsafe class MeshOnCard(Mesh mesh) : IDisposable
{
    [StructLayout(LayoutKind.Sequential)]
    struct Corner
    {
        public Vector3 Place, Normal, Outward;
        public Vector2 Spot, Edge;
        public uint Color, Patch, Bones, Weights;
    }

    uint corners, triangles, moves, movesTexture;

    static int numbers;

    /// <summary>Models are sorted by it, so that equal ones are drawn together.</summary>
    public int Number { get; } = ++numbers;
    public uint Array { get; private set; }
    /// <summary>Where each part begins in the list of triangles, in bytes, and how many corners it has.</summary>
    public (nint Start, uint Count)[] Parts { get; private set; } = [];

    public void Bind()
    {
        var gl = Gpu.GL;
        if (Array != 0)
        {
            gl.BindVertexArray(Array);
            return;
        }
        Array = gl.GenVertexArray();
        corners = gl.GenBuffer();
        triangles = gl.GenBuffer();
        gl.BindVertexArray(Array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, corners);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, triangles);
        var at = 0;
        Row(0, 3); Row(1, 3); Row(2, 3); Row(3, 2); Row(4, 2);
        Bytes(5, true); Bytes(6, true); Bytes(7, false); Bytes(8, true);
        Send();

        void Row(uint place, int count)
        {
            gl.EnableVertexAttribArray(place);
            gl.VertexAttribPointer(place, count, VertexAttribPointerType.Float, false, (uint)sizeof(Corner), (void*)at);
            at += count * 4;
        }

        void Bytes(uint place, bool shares)
        {
            gl.EnableVertexAttribArray(place);
            gl.VertexAttribPointer(place, 4, VertexAttribPointerType.UnsignedByte, shares, (uint)sizeof(Corner), (void*)at);
            at += 4;
        }
    }

    void Send()
    {
        var gl = Gpu.GL;
        var corners = new Corner[mesh.Positions.Length];
        var outward = Outward(mesh);
        for (var i = 0; i < corners.Length; i++)
        {
            var patch = mesh.Patches.Length > 0 ? mesh.Patches[i] : new(Color.White, -1);
            corners[i] = new()
            {
                Place = mesh.Positions[i], Normal = mesh.Normals[i], Outward = outward[i],
                Spot = mesh.Spots.Length > 0 ? mesh.Spots[i] : default,
                Color = mesh.Colors.Length > 0 ? mesh.Colors[i].Packed : uint.MaxValue,
                Patch = patch.Color.Packed,
                Edge = new(patch.Inside, mesh.Openness.Length > 0 ? mesh.Openness[i] : 1),
            };
            if (mesh.Skin is null) continue;
            var share = mesh.Skin.Shares[i];
            corners[i].Bones = (uint)(share.A | share.B << 8 | share.C << 16 | share.D << 24);
            corners[i].Weights = new Color(share.Weights.X, share.Weights.Y, share.Weights.Z, share.Weights.W).Packed;
        }
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, this.corners);
        gl.BufferData<Corner>(BufferTargetARB.ArrayBuffer, corners, BufferUsageARB.StaticDraw);
        var all = new List<int>();
        Parts = new (nint, uint)[mesh.Parts.Length];
        for (var part = 0; part < Parts.Length; part++)
        {
            Parts[part] = (all.Count * 4, (uint)mesh.Parts[part].Length);
            all.AddRange(mesh.Parts[part]);
        }
        gl.BufferData<int>(BufferTargetARB.ElementArrayBuffer, CollectionsMarshal.AsSpan(all), BufferUsageARB.StaticDraw);
        if (mesh.Shapes.Length > 0) SendShapes(gl);
    }

    /// <summary>Two rows for each shape and corner: how far the corner moves, and how its normal turns.</summary>
    void SendShapes(GL gl)
    {
        if (moves == 0) (moves, movesTexture) = (gl.GenBuffer(), gl.GenTexture());
        var rows = new Vector4[mesh.Shapes.Length * mesh.Positions.Length * 2];
        var at = 0;
        foreach (var shape in mesh.Shapes)
            for (var i = 0; i < mesh.Positions.Length; i++)
            {
                rows[at++] = new(shape.Moves[i], 0);
                rows[at++] = new(shape.Turns[i], 0);
            }
        gl.ActiveTexture(TextureUnit.Texture0 + 1);
        gl.BindBuffer(BufferTargetARB.TextureBuffer, moves);
        gl.BufferData<Vector4>(BufferTargetARB.TextureBuffer, rows, BufferUsageARB.StaticDraw);
        gl.BindTexture(TextureTarget.TextureBuffer, movesTexture);
        gl.TexBuffer(TextureTarget.TextureBuffer, SizedInternalFormat.Rgba32f, moves);
    }

    public void BindShapes(int slot)
    {
        Gpu.GL.ActiveTexture(TextureUnit.Texture0 + slot);
        Gpu.GL.BindTexture(TextureTarget.TextureBuffer, movesTexture);
    }

    /// <summary>Directions for the line around the mesh. At a sharp edge a corner has several normals; their mean keeps the line closed there.</summary>
    static Vector3[] Outward(Mesh mesh)
    {
        var means = new Dictionary<Vector3, Vector3>(mesh.Positions.Length);
        for (var i = 0; i < mesh.Positions.Length; i++)
            CollectionsMarshal.GetValueRefOrAddDefault(means, mesh.Positions[i], out _) += mesh.Normals[i];
        var outward = new Vector3[mesh.Positions.Length];
        for (var i = 0; i < outward.Length; i++) outward[i] = Calc.Normal(means[mesh.Positions[i]]);
        return outward;
    }

    public void Dispose()
    {
        if (Gpu.Ready) Free(Array, corners, triangles, moves, movesTexture);
        Array = 0;
        GC.SuppressFinalize(this);
    }

    /// <summary>No model uses the mesh any more: the card's memory is freed as soon as possible.</summary>
    ~MeshOnCard()
    {
        var (array, corners, triangles, moves, texture) = (Array, this.corners, this.triangles, this.moves, movesTexture);
        if (array != 0) Gpu.FreeLater(() => Free(array, corners, triangles, moves, texture));
    }

    static void Free(uint array, uint corners, uint triangles, uint moves, uint texture)
    {
        if (array == 0) return;
        var gl = Gpu.GL;
        gl.DeleteVertexArray(array);
        gl.DeleteBuffer(corners);
        gl.DeleteBuffer(triangles);
        if (moves == 0) return;
        gl.DeleteBuffer(moves);
        gl.DeleteTexture(texture);
    }
}
