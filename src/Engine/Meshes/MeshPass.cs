using Silk.NET.OpenGL;
using Shader = Engine.Drawing.Shader;

namespace Engine.Meshes;

/// <summary>Sends models to the graphics card.</summary>
static unsafe class MeshPass
{
    static readonly Vector4[] Rows = new Vector4[SurfaceText.MostBones * 3];
    static readonly Vector2[] Shapes = new Vector2[SurfaceText.MostShapes];

    public static void Draw(Painter painter, Model model)
    {
        var gl = Gpu.GL;
        var card = model.Mesh!.OnCard;
        painter.Own();
        card.Bind();
        gl.FrontFace(FrontFaceDirection.CW);
        for (var part = 0; part < card.Parts.Length; part++)
        {
            var material = model.MaterialOf(part);
            var turned = model.Object.Matrix.GetDeterminant() < 0;
            Draw(painter, model, card, material, part, ink: false, turned);
            if (material.Ink > 0 && !material.SeeThrough) Draw(painter, model, card, material, part, ink: true, turned);
        }
        gl.Disable(EnableCap.CullFace);
    }

    static void Draw(Painter painter, Model model, MeshOnCard card, Material material, int part, bool ink, bool turned)
    {
        var gl = Gpu.GL;
        var skinned = model as SkinnedModel;
        var shader = material.Surface.Shader(skinned is not null, ink);
        shader.Use();
        if (painter.Camera is not { } camera) return;
        shader.Set("view", painter.View);
        shader.Set("eye", painter.Eye);
        shader.Set("now", (float)(Clock.Now % 3600));
        shader.Set("sunWay", Light.SunWay);
        shader.Set("sunColour", Light.SunColor);
        shader.Set("roomColour", Light.RoomColor);
        shader.Set("tint", material.Color * model.Tint);
        shader.Set("gloss", material.Gloss);
        shader.Set("rim", material.Rim);
        shader.Set("glow", material.Glow);
        // One screen pixel at a distance of one metre.
        var pixel = camera.Flat ? camera.FlatHeight / Screen.ShortSide : 2 * MathF.Tan(camera.FieldOfView * Calc.ToRadians / 2) / Screen.ShortSide;
        shader.Set("inkWidth", material.Ink * pixel);
        shader.Set("picture", 0);
        shader.Set("moves", 1);
        shader.Set("hasPicture", material.Texture is null ? 0 : 1);
        material.Texture?.Bind(0);
        var slot = 2;
        foreach (var value in material.Values)
            if (value.Count == 1) shader.Set(value.Name, value.Numbers.X);
            else if (value.Count == 4) shader.Set(value.Name, value.Numbers);
            else if (value.Texture is not null) { value.Texture.Bind(slot); shader.Set(value.Name, slot++); }
        if (skinned is null) shader.Set("world", model.Object.Matrix);
        else SetBones(shader, skinned, card);
        if (material.TwoSided && !ink) gl.Disable(EnableCap.CullFace);
        else gl.Enable(EnableCap.CullFace);
        gl.CullFace(ink != turned ? TriangleFace.Front : TriangleFace.Back);
        gl.DrawElements(PrimitiveType.Triangles, card.Parts[part].Count, DrawElementsType.UnsignedInt, (void*)card.Parts[part].Start);
    }

    static void SetBones(Shader shader, SkinnedModel model, MeshOnCard card)
    {
        var skin = model.Mesh!.Skin;
        if (skin is null) return;
        var count = Math.Min(skin.Bones.Length, SurfaceText.MostBones);
        for (var i = 0; i < count; i++)
        {
            var m = skin.ToBone[i] * (i < model.Bones.Count ? model.Bones[i].Matrix : model.Object.Matrix);
            Rows[i * 3] = new(m.M11, m.M21, m.M31, m.M41);
            Rows[i * 3 + 1] = new(m.M12, m.M22, m.M32, m.M42);
            Rows[i * 3 + 2] = new(m.M13, m.M23, m.M33, m.M43);
        }
        shader.Set("bones", Rows.AsSpan(0, count * 3));
        var used = 0;
        for (var i = 0; i < model.Mesh.Shapes.Length && used < Shapes.Length; i++)
            if (model[i] > 0) Shapes[used++] = new(i * model.Mesh.Positions.Length, model[i] / 100);
        shader.Set("shapeCount", used);
        if (used == 0) return;
        shader.Set("shapes", Shapes.AsSpan(0, used));
        card.BindShapes(1);
    }
}
