using Places.Games.Arcade.Shared;

namespace Places.Games.Arcade.HouseBuilder;

/// <summary>Nine pillows and a nightcap, which is the roof.</summary>
static class Blocks
{
    public const float Width = 2.3f, Height = 1.16f;

    /// <summary>The roof covers three columns.</summary>
    const float RoofWidth = 7.1f, RoofHeight = 0.5f;

    /// <param name="jokes">What is the matter with each, from the first.</param>
    public static Template Pillow(IReadOnlyList<PillowJoke> jokes) => new("Pillow", () =>
    {
        var pillow = Block("Pillow", new(Width, Height), out var look);
        var cloth = look.AddSprite(Pictures.Pillow, 0, 0, 10);
        cloth.DrawnSize = new(Width + 0.06f, Height + 0.08f);
        var face = look.AddSprite(Pictures.PillowAsleep, 0, 0, 11);
        face.DrawnSize = new(1.3f, 0.58f);
        // It peeps out behind the upper edge, where the next pillow covers it.
        var sign = look.AddSprite(Pictures.Feather, 0.6f, Height / 2 + 0.2f, 9);
        pillow.Add<Pillow>(p =>
        {
            (p.Look, p.Cloth, p.Face) = (look, cloth, face);
            (p.Sign, p.Jokes) = (sign, jokes);
        });
        return pillow;
    });

    public static readonly Template Roof = new("Roof", () =>
    {
        var roof = Block("Roof", new(RoofWidth, RoofHeight), out var look);
        look.AddSprite(Pictures.NightcapRoof, 0.4f, 1.21f, 14).DrawnSize = new(8.1f, 2.98f);
        var window = new SceneObject("Window", look) { LocalPosition = new(0, 1.35f, 0) };
        window.AddSprite(Pictures.NightcapWindow, 0, 0, 15).DrawnSize = new(1.16f, 1.16f);
        roof.Add<Cushion>(c => c.Look = look);
        return roof;
    });

    static SceneObject Block(string name, Vector2 size, out SceneObject look)
    {
        var block = new SceneObject(name);
        look = new("Look", block);
        block.Add<FlatBox>(b => b.Size = size);
        // It has no weight until it is dropped. Then it falls straight down, and doesn't rub against the column beside it.
        block.Add<FlatBody>(b =>
        {
            b.Simulated = false;
            b.Grip = 0;
            b.Bounce = 0.15f;
            b.LockedMoves = Axes.X;
            b.LockedTurn = true;
        });
        block.Add<SkyscraperGameElement>(e => e.PutEdges(size.X, size.Y));
        return block;
    }
}
