using Silk.NET.OpenGL;

namespace Engine.Drawing;

/// <summary>A program for the graphics card. Its values are set by name; a name that the program doesn't use is ignored.</summary>
sealed class Shader
{
    readonly Dictionary<string, int> places = [];
    readonly uint program;

    public Shader(string name, string vertex, string fragment)
    {
        var gl = Gpu.GL;
        program = gl.CreateProgram();
        foreach (var (kind, text) in new[] { (ShaderType.VertexShader, vertex), (ShaderType.FragmentShader, fragment) })
        {
            var part = gl.CreateShader(kind);
            gl.ShaderSource(part, "#version 330 core\n" + text);
            gl.CompileShader(part);
            if (gl.GetShader(part, ShaderParameterName.CompileStatus) == 0)
                throw new InvalidOperationException($"Shader {name} ({kind}): {gl.GetShaderInfoLog(part)}");
            gl.AttachShader(program, part);
        }
        gl.LinkProgram(program);
        if (gl.GetProgram(program, ProgramPropertyARB.LinkStatus) == 0)
            throw new InvalidOperationException($"Shader {name}: {gl.GetProgramInfoLog(program)}");
    }

    public void Use() => Gpu.GL.UseProgram(program);

    int Place(string name) => places.TryGetValue(name, out var place) ? place : places[name] = Gpu.GL.GetUniformLocation(program, name);

    public void Set(string name, int value) => Gpu.GL.Uniform1(Place(name), value);
    public void Set(string name, float value) => Gpu.GL.Uniform1(Place(name), value);
    public void Set(string name, Vector2 value) => Gpu.GL.Uniform2(Place(name), value.X, value.Y);
    public void Set(string name, Vector3 value) => Gpu.GL.Uniform3(Place(name), value.X, value.Y, value.Z);
    public void Set(string name, Vector4 value) => Gpu.GL.Uniform4(Place(name), value.X, value.Y, value.Z, value.W);
    public void Set(string name, Color value) => Set(name, value.Vector);
    public unsafe void Set(string name, in Matrix4x4 value)
    {
        fixed (Matrix4x4* first = &value) Gpu.GL.UniformMatrix4(Place(name), 1, false, (float*)first);
    }
    public unsafe void Set(string name, ReadOnlySpan<Matrix4x4> values)
    {
        fixed (Matrix4x4* first = values) Gpu.GL.UniformMatrix4(Place(name), (uint)values.Length, false, (float*)first);
    }
    public unsafe void Set(string name, ReadOnlySpan<Vector4> values)
    {
        fixed (Vector4* first = values) Gpu.GL.Uniform4(Place(name), (uint)values.Length, (float*)first);
    }
    public unsafe void Set(string name, ReadOnlySpan<Vector2> values)
    {
        fixed (Vector2* first = values) Gpu.GL.Uniform2(Place(name), (uint)values.Length, (float*)first);
    }
}
