using System.Runtime.InteropServices;
using Silk.NET.OpenGL;
using Shader = Engine.Drawing.Shader;
using Texture = Engine.Drawing.Texture;

namespace Engine.Meshes;

/// <summary>
/// Draws models. Solid ones are collected first, so that all equal ones, whatever their colours, need only one draw call.
/// </summary>
static unsafe partial class MeshPass
{
    /// <param name="Far">The distance of a big thing, so that what hills hide needn't be drawn; 0 for all others.</param>
    /// <param name="Alike">The same for materials that differ only in their colour.</param>
    /// <param name="Shape">The same for the same mesh.</param>
    readonly record struct Row(Model Model, MeshOnCard Mesh, Material Material, int Part, int Alike, int Shape, bool Turned, float Far);

    /// <summary>From this size on, in metres, a thing counts as big.</summary>
    const float Great = 5;

    [StructLayout(LayoutKind.Sequential)]
    struct Copy { public Vector4 X, Y, Z, Tint; }

    static readonly List<Row> Rows = [];
    static readonly Dictionary<long, int> Places = [];
    static readonly Vector4[] Bones = new Vector4[SurfaceText.MostBones * 3];
    static readonly Vector2[] Shapes = new Vector2[SurfaceText.MostShapes];
    static readonly Comparison<Row> Order = Compare;
    static Copy[] copies = new Copy[256];
    static uint buffer;
    static long picture;
    static bool lamps;
    // Used while flat shapes are drawn: their colour, and by how many screen pixels they grow.
    static Color flat;
    static float grown;

    public static void Add(Model model, Vector3 eye)
    {
        var box = model.Bounds;
        var far = box.Size.LengthSquared() < Great * Great ? 0 : (Vector3.Clamp(eye, box.Min, box.Max) - eye).Length() + 1;
        var mesh = model.Mesh!.OnCard;
        var turned = model.Object.World.GetDeterminant() < 0;
        for (var part = 0; part < model.Mesh.Parts.Length; part++)
        {
            if (model.Mesh.Parts[part].Length == 0) continue;
            var material = model.MaterialOf(part);
            Rows.Add(new(model, mesh, material, part, PlaceOf((uint)material.Alike), PlaceOf(1L << 32 | (uint)mesh.Number), turned, far));
        }
    }

    /// <summary>
    /// Keeps the order in which things were first drawn in this picture. At the same depth the last one is seen, and that must be the same in every run.
    /// </summary>
    static int PlaceOf(long key)
    {
        ref var place = ref CollectionsMarshal.GetValueRefOrAddDefault(Places, key, out var known);
        return known ? place : place = Places.Count;
    }

    /// <summary>Draws a transparent model in its turn. When a solid thing fades, its depth is drawn first, so that its inside stays hidden.</summary>
    public static void DrawNow(Painter painter, Model model)
    {
        var gl = Gpu.GL;
        painter.Own();
        var whole = !model.Materials.Exists(static m => m.Lucid);
        Add(model, painter.Eye);
        Begin(painter);
        if (whole)
        {
            gl.DepthMask(true);
            gl.ColorMask(false, false, false, false);
            DrawRows(painter, Form.Flat);
            gl.ColorMask(true, true, true, true);
        }
        DrawRows(painter, Form.Plain);
        if (whole) DrawRows(painter, Form.Ink);
        gl.DepthMask(false);
        End();
    }

    /// <summary>Draws the models in one colour and larger by some screen pixels: for outlines, masks and glows.</summary>
    public static void DrawFlat(Painter painter, IReadOnlyList<Model> models, Color color, float grown)
    {
        for (var i = 0; i < models.Count; i++) if (models[i] is { Attached: true, Mesh: not null } model) Add(model, painter.Eye);
        (flat, MeshPass.grown) = (color, grown);
        Begin(painter);
        DrawRows(painter, grown > 0 ? Form.Flat | Form.Ink : Form.Flat);
        (flat, MeshPass.grown) = (default, 0);
        End();
    }

    /// <summary>Draws the solid things that were collected, and the sky behind them.</summary>
    public static void Flush(Painter painter)
    {
        var hasSky = DrawStill(painter);
        if (Rows.Count > 0) DrawSolid(painter);
        else Places.Clear();
        // The sky is drawn last, because in most pictures most of it is hidden.
        if (!hasSky && painter.Camera is { Backdrop: Backdrop.Sky } camera) Sky.Draw(painter, camera);
    }

    static void DrawSolid(Painter painter)
    {
        Begin(painter);
        DrawRows(painter, Form.Plain);
        DrawRows(painter, Form.Ink);
        End();
    }

    static void Begin(Painter painter)
    {
        picture++;
        lamps = Light.AnyLamp(painter.Camera?.Object.Scene);
        if (Rows.Count > 1) Rows.Sort(Order);
        if (copies.Length < Rows.Count) copies = new Copy[Rows.Count * 2];
        for (var i = 0; i < Rows.Count; i++)
        {
            var row = Rows[i];
            ref readonly var m = ref row.Model.Object.World;
            copies[i] = new()
            {
                X = new(m.M11, m.M21, m.M31, m.M41), Y = new(m.M12, m.M22, m.M32, m.M42), Z = new(m.M13, m.M23, m.M33, m.M43),
                Tint = row.Material.Color.Vector * row.Model.Tint.Vector,
            };
        }
        var gl = Gpu.GL;
        if (buffer == 0) buffer = gl.GenBuffer();
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, buffer);
        gl.BufferData<Copy>(BufferTargetARB.ArrayBuffer, copies.AsSpan(0, Rows.Count), BufferUsageARB.StreamDraw);
        gl.FrontFace(FrontFaceDirection.CW);
        gl.Enable(EnableCap.CullFace);
    }

    static void End()
    {
        Rows.Clear();
        Places.Clear();
        Gpu.GL.Disable(EnableCap.CullFace);
    }

    /// <summary>Bodies come first, because they hide most of what is behind them. Then equal things follow each other, and the ground comes last.</summary>
    static int Compare(Row a, Row b)
    {
        var (skinA, skinB) = (a.Model is SkinnedModel, b.Model is SkinnedModel);
        if (skinA != skinB) return skinA ? -1 : 1;
        if (a.Far != b.Far) return a.Far.CompareTo(b.Far);
        if (a.Alike != b.Alike) return a.Alike.CompareTo(b.Alike);
        if (a.Shape != b.Shape) return a.Shape.CompareTo(b.Shape);
        if (a.Part != b.Part) return a.Part.CompareTo(b.Part);
        return a.Turned == b.Turned ? a.Model.Serial.CompareTo(b.Model.Serial) : a.Turned ? 1 : -1;
    }

    static void DrawRows(Painter painter, Form form)
    {
        for (var i = 0; i < Rows.Count;)
        {
            var first = Rows[i];
            var next = i + 1;
            if (first.Model is not SkinnedModel)
                while (next < Rows.Count && Rows[next] is var other && other.Alike == first.Alike && ReferenceEquals(other.Mesh, first.Mesh)
                    && other.Part == first.Part && other.Turned == first.Turned && other.Far == first.Far && other.Model is not SkinnedModel) next++;
            if ((form != Form.Ink || first.Material.Ink > 0) && !Rehearsal.Skips((first.Mesh, first.Part, first.Material.Alike, form), seen: painter.Target is not null))
                Draw(painter, first, i, next - i, form);
            i = next;
        }
    }

    static void Draw(Painter painter, in Row row, int at, int count, Form form)
    {
        var gl = Gpu.GL;
        var (material, skinned) = (row.Material, row.Model as SkinnedModel);
        var ink = (form & Form.Ink) != 0;
        if (skinned is not null) form |= Form.Skin;
        if ((form & Form.Flat) == 0) form |= material.Form | (ink || !lamps ? 0 : Form.Lamps) | (row.Model.Mesh!.Patches.Length > 0 ? Form.Patched : 0);
        if (ink) form &= ~Form.Shiny;
        var program = material.Surface.Program(form);
        var shader = program.Shader;
        shader.Use();
        if (program.Told != picture) Tell(painter, program);
        row.Mesh.Bind();
        if ((form & Form.Flat) != 0) shader.Set("flatColour", flat.Vector * new Vector4(flat.A, flat.A, flat.A, 1));
        else Look(program, material);
        if (ink)
        {
            // The size of one screen pixel at a distance of one metre.
            var camera = painter.Camera!;
            var pixel = (camera.Flat ? camera.FlatHeight : 2 * MathF.Tan(camera.FieldOfView * Calc.ToRadians / 2)) / Screen.ShortSide;
            shader.Set("inkWidth", (grown > 0 ? grown : material.Ink) * pixel);
            shader.Set("inkMost", grown > 0 ? 1000 : 0.018f);
            if (skinned is not null)
            {
                // Who casts a shadow on the ground may stand there.
                shader.Set("ground", skinned.Object.GetAbove<Shadow>() is { Enabled: true } shadow ? shadow.GroundAt(skinned.Object.Position) : -1000);
                shader.Set("inkBack", material.Surface.Paints ? 10f : 6);
            }
            else
            {
                shader.Set("boxMiddle", row.Model.Mesh!.Bounds.Center);
                shader.Set("boxHalf", row.Model.Mesh.Bounds.Size / 2);
            }
        }
        if (skinned is not null) SetBones(shader, skinned, row.Mesh, copies[at].Tint);
        else BindCopies(gl, at);
        if (material.TwoSided && !ink) gl.Disable(EnableCap.CullFace);
        // The line is the thing itself, a little larger and further back. Of bodies the front is drawn: it is near enough to show around an arm on a belly. Flat sides
        // would turn dark all over, so things with edges show their inside instead.
        gl.CullFace((ink && skinned is null) != row.Turned ? TriangleFace.Front : TriangleFace.Back);
        var (start, corners) = row.Mesh.Parts[row.Part];
        gl.DrawElementsInstanced(PrimitiveType.Triangles, corners, DrawElementsType.UnsignedInt, (void*)start, (uint)count);
        if (material.TwoSided && !ink) gl.Enable(EnableCap.CullFace);
    }

    static void Tell(Painter painter, SurfaceProgram program)
    {
        program.Told = picture;
        var shader = program.Shader;
        shader.Set("view", painter.View);
        shader.Set("eye", painter.Eye);
        shader.Set("now", (float)(Clock.Now % 3600));
        shader.Set("picture", 0);
        shader.Set("moves", 1);
        Light.Tell(shader, painter.Camera?.Object.Scene);
    }

    static void Look(SurfaceProgram program, Material material)
    {
        var shader = program.Shader;
        shader.Set("gloss", material.Gloss);
        shader.Set("rim", material.Rim);
        shader.Set("glow", material.Glow);
        if (material.Texture is { } own) own.Bind(0);
        // Layers without a texture read this one, too. Some drivers compile a shader anew for each kind of texture that lies there.
        else if (material.HasLayers) Texture.White.Bind(0);
        var slot = 2;
        // A shader keeps its values. What this material doesn't have is emptied, or a friend would wear the dirt of the one before him.
        foreach (var empty in program.Given) if (!material.Has(empty.Name)) Give(empty);
        program.Given.Clear();
        foreach (var value in material.Values)
        {
            program.Given.Add(value.Emptied);
            Give(value);
        }

        void Give(in Material.Value value)
        {
            if (value.Count == 1) shader.Set(value.Name, value.Numbers.X);
            else if (value.Count == 4) shader.Set(value.Name, value.Numbers);
            else { (value.Texture ?? Texture.White).Bind(slot); shader.Set(value.Name, slot++); }
        }
    }

    /// <summary>Sets where the places and tints for this draw call begin. The mesh itself stays the same.</summary>
    static void BindCopies(GL gl, int first)
    {
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, buffer);
        for (uint i = 0; i < 4; i++)
        {
            gl.EnableVertexAttribArray(9 + i);
            gl.VertexAttribPointer(9 + i, 4, VertexAttribPointerType.Float, false, (uint)sizeof(Copy), (void*)(first * sizeof(Copy) + i * 16));
            gl.VertexAttribDivisor(9 + i, 1);
        }
    }

    static void SetBones(Shader shader, SkinnedModel model, MeshOnCard card, Vector4 tint)
    {
        shader.Set("ownTint", tint);
        if (model.Mesh!.Skin is not { } skin) return;
        var count = Math.Min(skin.Bones.Length, SurfaceText.MostBones);
        for (var i = 0; i < count; i++)
        {
            var m = skin.ToBone[i] * (i < model.Bones.Length ? model.Bones[i].World : model.Object.World);
            Bones[i * 3] = new(m.M11, m.M21, m.M31, m.M41);
            Bones[i * 3 + 1] = new(m.M12, m.M22, m.M32, m.M42);
            Bones[i * 3 + 2] = new(m.M13, m.M23, m.M33, m.M43);
        }
        shader.Set("bones", Bones.AsSpan(0, count * 3));
        var used = 0;
        for (var i = 0; i < model.Mesh.Shapes.Length && used < Shapes.Length; i++)
            if (model[i] > 0) Shapes[used++] = new(i * model.Mesh.Positions.Length, model[i] / 100);
        shader.Set("shapeCount", used);
        if (used == 0) return;
        shader.Set("shapes", Shapes.AsSpan(0, used));
        card.BindShapes(1);
    }
}
