/*
 * Draws discs of four sizes into one texture, shares its 16 cut-outs among ten thousand sprites
 * and lets Drift move, turn and tint every sprite in each frame.
 */
namespace Places.Showrooms;

/// <summary>A crowd of small moving shapes, all from one texture.</summary>
public sealed class SpriteCrowd : Scene
{
    public const int Count = 10_000;
    public override IReadOnlyList<string> MediaFolders => [];

    public override void Build()
    {
        Put("Camera").Add<Camera>(c => { c.Flat = true; c.Object.Position = new(0, 0, -10); });
        var sheet = new Texture(256, 256);
        // The sheet has 4 by 4 cells of 64 pixels. The column sets the disc's radius, 12, 16, 20
        // or 24, measured from the cell's middle at 31.5.
        for (var i = 0; i < sheet.Pixels.Length; i++)
            sheet.Pixels[i] = (new Vector2(i % 64 - 31.5f, i / 256 % 64 - 31.5f)).Length() < 12 + 4 * (i % 256 / 64) ? 0xFFFFFFFF : 0x00FFFFFF;
        var shapes = new Picture[16];
        for (var i = 0; i < shapes.Length; i++) shapes[i] = new(sheet, new(i % 4 * 64, i / 4 * 64, 64, 64)) { PixelsPerUnit = 300 };
        var crowd = Put("Crowd");
        for (var i = 0; i < Count; i++)
            Put("One", crowd).Add<Sprite>(s => s.Picture = shapes[i % 16]);
        crowd.Add<Drift>();
    }

    sealed class Drift : Component
    {
        Sprite[] all = [];
        public override void OnStart() => all = [.. Object.AllBelow<Sprite>()];

        public override void OnFrame()
        {
            var now = (float)Clock.Now;
            for (var i = 0; i < all.Length; i++)
            {
                var sprite = all[i];
                // Spreads the index over 125 columns and 80 rows, which is exactly Count; another
                // Count needs other numbers here. Sprite 130 is in column 5, row 1.
                var (x, y) = (i % 125 / 125f, i / 125 / 80f);
                var wave = (x + y + now) % 1;
                sprite.Object.LocalPosition = new((x - 0.5f) * 17 + wave, (y - 0.5f) * 10 - wave, 0);
                sprite.Object.LocalAngles = new(0, 0, (now * 90 + i) % 360);
                sprite.Tint = new(x, y, wave, 1);
            }
        }
    }
}
