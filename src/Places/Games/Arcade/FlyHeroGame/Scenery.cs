using Places.Games.Arcade.FlyHeroGame.Air;

namespace Places.Games.Arcade.FlyHeroGame;

/// <summary>Strips of scenery that go on for ever.</summary>
static class Scenery
{
    /// <summary>Pictures are drawn for a screen of 1080 lines, which shows seven units.</summary>
    public const float Pixel = 7 / 1080f * 100;

    /// <param name="speed">Its share of his way; 1 stands still in the world.</param>
    /// <param name="haze">How much it has of the sky's colour.</param>
    public static FlyHeroGameBackgroundElement Strip(this SceneObject place, string picture, float speed, float y, float depth, int order, float size = 1, float haze = 0, Color sky = default)
    {
        var strip = new SceneObject(picture, place);
        var piece = new SceneObject("Piece", strip) { Position = new(0, y, depth) };
        var look = piece.AddSprite(picture, 0, 0, order);
        (look.Object.LocalScale, look.Blend, look.BlendColor) = (new(Pixel * size), haze, sky);
        // A hair's breadth of overlap, so that no gap shows.
        var width = look.Picture!.Size.X * Pixel * size - 0.01f;
        return strip.Add<FlyHeroGameBackgroundElement>(e =>
        {
            e.BaseObject = piece;
            e.newParent = place;
            e.Width = width;
            e.Speed = speed;
            e.plusCount = 2;
        });
    }

    /// <summary>Stays in the picture wherever he flies.</summary>
    public static SceneObject Hang(SceneObject eye, string picture, float x, float y, float size)
    {
        var thing = eye.AddSprite(picture, 0, 0, -60).Object;
        (thing.LocalPosition, thing.LocalScale) = (new(x, y, 4 - eye.LocalPosition.Z), new(Pixel * size));
        return thing;
    }
}
