/*
 * Models the ice cream out of simple forms, each time joined into one mesh with the shared
 * material Sweet. Cones and Gate return templates, which make their objects when asked; Put makes
 * a portion straight away below a car's body. Gate hands Put, Red and the confetti to
 * LogicColorsGameFinish, which decides when they are used. All meshes go through Add, which sets
 * colour and place of each form.
 */
using Game.Characters;
using Game.Characters.Looks;

namespace Places.Games.Vehicles.LogicColorsCarGame;

/// <summary>Everything made of ice cream: the cones along the road, the ones to eat, and the gate with Red on top, who is the cherry.</summary>
static class IceCreams
{
    const string Wafer = "#E8A85A", WaferDark = "#C98338", Strawberry = "#FF7F9F", Blueberry = "#6F8DF5", Vanilla = "#FFF0C2", Mint = "#9BE8C4";

    static readonly Material Sweet = new() { Name = "Ice", Ink = 2, Gloss = 0.35f, Rim = 0.2f };

    /// <summary>
    /// Each read builds both meshes and templates anew, so keep the result instead of asking again.
    /// </summary>
    public static IReadOnlyList<Template> Cones => [Cone("RedCone", Strawberry), Cone("BlueCone", Blueberry)];

    static Template Cone(string name, string color)
    {
        var mesh = new MeshBuilder();
        // Turned over, the tip points down. The wafer ends at 0.18 and the scoop begins at 0.12,
        // so the scoop sits inside it.
        Add(mesh, Forms.Cone(0.075f, 0.2f, 0, 0.01f, 12), new(0, 0.08f, 0), Wafer, upsideDown: true);
        Add(mesh, Forms.Ball(0.09f, 16), new(0, 0.21f, 0), color);
        // Baked outside the function below, so all cones of one template share this mesh.
        var form = mesh.Done("ice cone");
        return new(name, () =>
        {
            var cone = new SceneObject(name);
            cone.Add<Model>(m => (m.Mesh, m.Material) = (form, Sweet));
            cone.Add<LogicColorsGameConus>();
            return cone;
        });
    }

    static void Add(MeshBuilder mesh, Mesh form, Vector3 at, string color, bool upsideDown = false, float size = 1)
    {
        mesh.Color = Color.Of(color);
        // The form is turned around its own middle before it is moved; the other way round, a
        // turned cone would land below the ground.
        mesh.Add(form, Matrix4x4.CreateScale(size) * (upsideDown ? Matrix4x4.CreateRotationX(MathF.PI) : Matrix4x4.Identity) * Matrix4x4.CreateTranslation(at));
    }

    /// <summary>Three scoops for a driver, in the car before him.</summary>
    public static SceneObject Put(SceneObject body)
    {
        var mesh = new MeshBuilder();
        Add(mesh, Forms.Cone(0.1f, 0.26f, 0, 0.01f, 16), new(0, 0.13f, 0), Wafer, upsideDown: true);
        Add(mesh, Forms.Ball(0.105f, 16), new(-0.06f, 0.3f, 0), Strawberry);
        Add(mesh, Forms.Ball(0.105f, 16), new(0.06f, 0.3f, 0), Vanilla);
        Add(mesh, Forms.Ball(0.1f, 16), new(0, 0.4f, 0), Mint);
        var cone = new SceneObject("IceCream", body) { LocalPosition = new(0.2f, 0.31f, 0.42f), LocalScale = new(0.85f) };
        cone.Add<Model>(m => (m.Mesh, m.Material) = (mesh.Done("ice cream"), Sweet));
        return cone;
    }

    /// <summary>Two wafers carry a cup with an ice cream as big as a car.</summary>
    public static Template Gate(float ground) => new("Gate", () =>
    {
        // HotBeach.Put recognises the gate by this name.
        var gate = new SceneObject("Gate");
        var mesh = new MeshBuilder();
        // The pillars leave 2 * (0.68 - 0.15) = 1.06 free between them at their widest.
        foreach (var x in new[] { -0.68f, 0.68f })
        {
            Add(mesh, Forms.Cone(0.15f, 0.9f, 0.05f, 0.02f, 20), new(x, 0.43f, 0), Wafer, upsideDown: true);
            Add(mesh, Forms.Ball(0.17f, 20), new(x, 0.9f, 0), x < 0 ? Strawberry : Mint);
        }
        Add(mesh, Forms.Box(new(1.5f, 0.12f, 0.2f), 0.05f), new(0, 1.03f, 0), WaferDark);
        Add(mesh, Forms.Cone(0.38f, 0.26f, 0.24f, 0.04f, 28), new(0, 1.2f, 0), "#FFFFFF", upsideDown: true);
        foreach (var (x, z, color) in new[] { (-0.19f, -0.08f, Strawberry), (0.19f, -0.08f, Vanilla), (0, 0.14f, Mint) }) Add(mesh, Forms.Ball(0.23f, 24), new(x, 1.4f, z), color);
        gate.Add<Model>(m => (m.Mesh, m.Material) = (mesh.Done("ice gate"), Sweet));
        gate.Add<Shadow>(s => (s.Size, s.Ground) = (new(0.8f, 0.35f), ground));

        var red = Playmate.Create(new Red(), new(0, 1.55f, 0.02f), 0.62f, gate);
        // He stands 1.55 above the sand on the ice cream, where a shadow on the ground would not
        // fit; the gate has its own.
        foreach (var shadow in red.Object.AllBelow<Shadow>()) shadow.Enabled = false;
        red.Object.Add<FacesChild>();
        var effect = new SceneObject("Effect", gate) { LocalPosition = new(0, 0.3f, 0), LocalScale = new(0.2f), Active = false };
        // Set after the recipe, so that this value is the one that counts.
        effect.Add<ParticleSource>(p => { Recipes.Confetti(p); p.PlaysItself = false; });
        gate.Add<LogicColorsGameFinish>(f => (f.effect, f.Seller, f.IceCream) = (effect, red, Put));
        return gate;
    });

    /// <summary>However the gate stands, he looks at the child.</summary>
    sealed class FacesChild : Component
    {
        public override void OnFrame()
        {
            // The eye is brought down to his own height, so he only turns and stays upright
            // instead of tipping back towards a camera high above. Without a camera he keeps his
            // last direction.
            if (CameraTransformService.World is { } eye) Object.LookAt(eye.Object.Position with { Y = Object.Position.Y });
        }
    }
}
