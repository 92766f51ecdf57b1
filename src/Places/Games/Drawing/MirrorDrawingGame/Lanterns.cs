using Places.Games.Drawing.Shared;

namespace Places.Games.Drawing.MirrorDrawingGame;

/// <summary>Two paper lanterns over the jetty. They light Zimble's face, and the child may draw with their colours.</summary>
static class Lanterns
{
    /// <param name="left">The left edge of the picture on the jetty's board.</param>
    /// <param name="face">Falls into Zimble's face from here.</param>
    public static void Put(SceneObject jetty, float left, Vector3 face, MirrorDrawable canvas, ColorSelectionPanel palette)
    {
        jetty.AddSprite(Pictures.LakePole, left, -3.2f, -9);
        PutLantern(jetty, left + 0.85f, 2.9f, "#FF86C8", 3.1f, canvas, palette);
        PutLantern(jetty, left + 2.1f, 2.85f, "#3FEAD2", 3.7f, canvas, palette);
        new SceneObject("LanternLight", jetty) { Position = face }.Add<Light>(l => (l.Kind, l.Color, l.Strength, l.Reach) = (LightKind.Lamp, new(1, 0.82f, 0.66f), 0.45f, 3.5f));
    }

    static void PutLantern(SceneObject jetty, float x, float top, string color, float swing, MirrorDrawable canvas, ColorSelectionPanel palette)
    {
        const float high = 1.3f;
        var lantern = jetty.AddTouchPicture(Pictures.LakeLantern, x, top - high / 2, high, -7).Object;
        var shine = new SceneObject("Glow", lantern).Add<Sprite>(s => (s.Picture, s.DrawnSize, s.Order, s.Tint) = (Media.Find<Picture>(Pictures.Glow)!, new(3.6f), -8, Color.Of(color)));
        shine.Object.Add<Breathing>(b => (b.Depth, b.Seconds) = (0.05f, swing));
        var paper = lantern.Find("Picture")!;
        paper.Get<Sprite>()!.Tint = Color.Of(color);
        paper.Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (3, 0, swing));
        lantern.Add<MirrorDrawingGamePaint>(p => (p.color, p.Canvas, p.Palette, p.Glow) = (Color.Of(color), canvas, palette, shine));
        var sparks = new SceneObject("Sparks", lantern).Add<ParticleSource>(p =>
        {
            p.Picture = Media.Find<Picture>(Pictures.Spark);
            p.PlaysItself = false;
            p.Loop = false;
            p.Bursts = [(0, 14)];
            p.Rate = 0;
            p.Order = 40;
            p.Glow = 0.8f;
            p.Shape = EmitShape.Fan(360, 0.4f);
            p.Speed = (0.8f, 2.2f);
            p.Life = (0.5f, 1);
            p.Size = (0.2f, 0.45f);
            p.Tint = Color.Of(color);
            p.SizeOverLife = Curve.Smooth((0, 1), (1, 0));
        });
        sparks.Object.Add<Speaker>(s => (s.Sound, s.PlaysItself) = (Media.Find<Sound>(Sounds.LightDrop), false));
        lantern.Add<UnhideEffect>(e => (e.VisibleOnStart, e.rightEffect) = (true, sparks));
    }
}
