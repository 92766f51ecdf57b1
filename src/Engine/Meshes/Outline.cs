using Silk.NET.OpenGL;

namespace Engine.Meshes;

/// <summary>
/// Draws one line around all models on this object and below it, also where something hides them.
/// Animate its <see cref="Tint"/>; at alpha 0 there is no line.
/// </summary>
public sealed class Outline : Component, ITinted
{
    Below<Model>? models;

    public Color Tint { get; set; } = Color.Of("#FFE14D");
    /// <summary>In screen pixels.</summary>
    public float Width { get; set; } = 9;

    internal override void Attach() => Passes.Join(Moment.AfterSolid, this, Draw, order: 10);
    internal override void Detach() => Passes.Leave(this);

    void Draw(Painter painter)
    {
        if (Tint.A <= 0 || (painter.Camera!.Layers & 1 << Object.Layer) == 0) return;
        var models = (this.models ??= new(Object)).Found;
        if (models.Count == 0) return;
        var gl = Gpu.GL;
        gl.Enable(EnableCap.StencilTest);
        gl.StencilMask(255);
        // Leaves out the shape itself and every pixel that the line has already coloured.
        gl.ColorMask(false, false, false, false);
        gl.Disable(EnableCap.DepthTest);
        gl.StencilFunc(StencilFunction.Always, 1, 255);
        gl.StencilOp(StencilOp.Keep, StencilOp.Keep, StencilOp.Replace);
        MeshPass.DrawFlat(painter, models, default, 0);
        gl.ColorMask(true, true, true, true);
        gl.StencilFunc(StencilFunction.Equal, 0, 255);
        gl.StencilOp(StencilOp.Keep, StencilOp.Keep, StencilOp.Incr);
        MeshPass.DrawFlat(painter, models, Tint, Width);
        gl.Clear(ClearBufferMask.StencilBufferBit);
        gl.Disable(EnableCap.StencilTest);
        gl.Enable(EnableCap.DepthTest);
    }
}
