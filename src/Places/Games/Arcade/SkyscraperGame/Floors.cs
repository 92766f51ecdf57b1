using Places.Games.Arcade.Shared;

namespace Places.Games.Arcade.SkyscraperGame;

/// <summary>The blocks of which the beavers' house is made: cushions, each with its own tenant, and a roof.</summary>
static class Floors
{
    public const float Width = 2, Height = 1;
    const float RoofHeight = 0.94f;
    /// <summary>A cushion is flat so far from its middle. From there it gets thinner, by so much above and below.</summary>
    const float Flat = 0.7f, Seam = 0.04f;
    /// <summary>Where the window sill and the hinges of the shutters are.</summary>
    const float Sill = -0.3f, Hinge = 0.38f;

    public static IReadOnlyList<Template> All =>
    [
        Floor(Pictures.FloorHen, Pictures.TenantHen, "#FFF3C4", Sounds.Squeak_1),
        Floor(Pictures.FloorFrog, Pictures.TenantFrog, "#FFB7A8", Sounds.Frog_2),
        Floor(Pictures.FloorMouse, Pictures.TenantMouse, "#FFE08A", Sounds.Piano),
        Floor(Pictures.FloorHedgehog, Pictures.TenantHedgehog, "#A8E0D4", Sounds.Sneeze),
        Floor(Pictures.FloorOwl, Pictures.TenantOwl, "#FFC2D2", Sounds.Yawn),
        Floor(Pictures.FloorRabbit, Pictures.TenantRabbit, "#FFD08A", Sounds.Gurgle),
        Floor(Pictures.FloorCat, Pictures.TenantCat, "#BFEBD0", Sounds.Meow_1)
    ];

    public static readonly Template Roof = new("Roof", () =>
    {
        var roof = Block("Roof", RoofHeight, out var look);
        look.AddSprite(Pictures.FloorRoof, 0, 0, 4).DrawnSize = new(2.4f, 1.12f);
        // The eaves hang down over the floor below.
        look.LocalPosition = new(0, 0.03f, 0);
        // The first beaver has already moved in.
        var mayor = new SceneObject("Tenant", look) { LocalPosition = new(0, -0.22f, 0) };
        mayor.AddSprite(Pictures.BeaverHead, 0, 0, 6).DrawnSize = new(0.5f, 0.46f);
        roof.Add<Tenant>(t => (t.Body, t.Voice) = (mayor, Sounds.Peep));
        return roof;
    });

    static Template Floor(string cushion, string tenant, string shutters, string voice) => new(cushion, () =>
    {
        var floor = Block(cushion, Height, out var look);
        look.AddSprite(cushion, 0, 0).DrawnSize = new(Width + 0.03f, Height + 0.03f);
        var body = new SceneObject("Tenant", look) { LocalPosition = new(0, Sill, 0) };
        body.AddSprite(tenant, 0, 0, 2).DrawnSize = new(0.84f, 0.89f);
        body.Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (4, 0.03f, 1.8f));
        floor.Add<Tenant>(t => (t.Body, t.Voice, t.Shutters) = (body, voice, [Shutter(-1), Shutter(1)]));
        return floor;

        SceneObject Shutter(int side)
        {
            var shutter = new SceneObject("Shutter", look) { LocalPosition = new(side * Hinge, 0.03f, 0), LocalScale = new(-side, 1, 1) };
            var picture = shutter.AddSprite(Pictures.FloorShutter, 0, 0, 1);
            (picture.DrawnSize, picture.Tint) = (new(0.42f, 0.68f), Color.Of(shutters));
            return shutter;
        }
    });

    static SceneObject Block(string name, float height, out SceneObject look)
    {
        var block = new SceneObject(name);
        var shown = look = new("Look", block);
        // The flat part in the middle decides how easily the house falls down: slow hands let it fall in one game out of six.
        var (x, y) = (Width / 2, height / 2);
        block.Add<FlatPolygon>(b => b.Points = [new(-x, Seam - y), new(-Flat, -y), new(Flat, -y), new(x, Seam - y), new(x, y - Seam), new(Flat, y), new(-Flat, y), new(-x, y - Seam)]);
        // It has no weight until it is dropped.
        block.Add<FlatBody>(b => (b.Simulated, b.Grip, b.Bounce) = (false, 0.9f, 0.05f));
        block.Add<SkyscraperGameElement>(e => e.PutEdges(Width, height));
        block.Add<Cushion>(c => c.Look = shown);
        return block;
    }
}
