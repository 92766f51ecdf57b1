using Places.Games.Arcade.Shared;

namespace Places.Games.Arcade.GroundScrollerGame;

/// <summary>The long gallery of a castle by candlelight, with a carpet that never ends.</summary>
static class Gallery
{
    /// <summary>Where wall and floor meet.</summary>
    const float Foot = 0.4f;

    static readonly (float X, PortraitLook Look)[] Ancestors = [(2.37f, PortraitLook.King), (4, PortraitLook.Duchess), (6.81f, PortraitLook.Admiral), (8.44f, PortraitLook.Baron)];
    static readonly float[] Sconces = [3.185f, 7.63f];

    public static List<ScrollerGameBackgroundElement> Put(Scene scene, Camera eye, FizzBall ball)
    {
        var hall = scene.Put("Gallery");
        new SceneObject("Candles", hall) { Angles = new(34, 24, 0) }.Add<Light>(l => l.Color = new(1.12f, 0.94f, 0.76f));
        new SceneObject("Room", hall).Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.86f, 0.66f, 0.74f)));
        return
        [
            Strip("Night", 0.1f, 5, null, (Pictures.GalleryNight, 0, 0.5f)),
            Strip("Wall", 0.85f, 1, wall =>
            {
                foreach (var (x, look) in Ancestors) Portrait.Hang(wall, look, new(x, 2.02f, 0), ball);
                foreach (var x in Sconces) foreach (var side in new[] { -1, 1 }) Flame(wall, new(x + side * 0.193f, Foot + 1.65f, 0));
            }, (Pictures.GalleryWall, 0, Foot)),
            Strip("Floor", 1, 0.4f, null, (Pictures.GalleryFloor, 0, 0)),
            Strip("Front", 1.6f, -1, null, (Pictures.GalleryRope, 0, -1.4f))
        ];

        ScrollerGameBackgroundElement Strip(string name, float speed, float depth, Action<SceneObject>? fill, params (string Picture, float X, float Y)[] things) =>
            ScrollerGameBackgroundElement.Paint(hall, eye, SideScene.Pixel, name, speed, depth, things, fill);
    }

    static void Flame(SceneObject wall, Vector3 place)
    {
        var flame = wall.AddSprite(Pictures.CandleFlame, place.X, place.Y, -7).Object;
        flame.LocalScale = new(SideScene.Pixel);
        flame.Add<Breathing>(b => (b.Depth, b.Rock, b.Seconds) = (0.09f, 4, 0.5f));
    }
}
