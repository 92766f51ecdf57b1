using Silk.NET.OpenGL;

namespace Engine.Meshes;

/// <summary>Runs a shader once for every pixel of the picture. <c>at</c> goes from (0, 0) bottom left to (1, 1).</summary>
static class ScreenQuad
{
    public const string Vertex = """
        out vec2 at;
        void main() { at = vec2(gl_VertexID & 1, gl_VertexID >> 1) * 2.0; gl_Position = vec4(at * 2.0 - 1.0, 1, 1); }
        """;

    static uint array;

    /// <summary>Draws with the current shader. With <paramref name="behind"/> it leaves out the pixels where there is something already.</summary>
    public static void Draw(bool behind = false)
    {
        var gl = Gpu.GL;
        if (array == 0) array = gl.GenVertexArray();
        gl.BindVertexArray(array);
        if (!behind) gl.Disable(EnableCap.DepthTest);
        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
        gl.Enable(EnableCap.DepthTest);
    }

    /// <summary>Draws squares of four corners each. The shader decides where they are.</summary>
    public static void DrawSquares(int count)
    {
        var gl = Gpu.GL;
        if (array == 0) array = gl.GenVertexArray();
        gl.BindVertexArray(array);
        gl.DrawArraysInstanced(PrimitiveType.TriangleStrip, 0, 4, (uint)count);
    }
}
