/*
 * Draws one white disc into a texture and scatters 200 sprites of it, each with a random place and
 * tint.
 */
namespace Game.Showrooms;

public sealed class ShowroomSprites : Scene
{
    public override IReadOnlyList<string> MediaFolders => [];

    public override void Build()
    {
        Put("Camera").Add<Camera>(c => { c.Flat = true; c.Object.Position = new(0, 0, -10); });
        var texture = new Texture(64, 64);
        // The middle of 64 pixels lies at 31.5. Pixels outside the radius of 30 are white too, but
        // with no alpha.
        for (var i = 0; i < texture.Pixels.Length; i++)
            texture.Pixels[i] = (new Vector2(i % 64 - 31.5f, i / 64 - 31.5f)).Length() < 30 ? 0xFFFFFFFF : 0x00FFFFFF;
        var ball = new Picture(texture);
        for (var i = 0; i < 200; i++)
        {
            var o = Put("Ball");
            o.Position = new(World.Looks.Float(-8, 8), World.Looks.Float(-4.5f, 4.5f), 0);
            o.Add<Sprite>(s => { s.Picture = ball; s.Tint = new(World.Looks.Float(), World.Looks.Float(), World.Looks.Float()); });
        }
    }
}
