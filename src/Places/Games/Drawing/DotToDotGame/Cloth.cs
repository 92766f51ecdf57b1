using Game.Effects.Painters;
using Game.Effects.Pulses;

namespace Places.Games.Drawing.DotToDotGame;

/// <summary>The linen on which buttons wait for the red wool. Its pictures lie over one another in this order.</summary>
static class Cloth
{
    public const int Linen = 0, Picture = 2, Weave = 4, Stitch = 5, Thread = 6, Button = 8, Table = 11, Animal = 13;
    public static readonly Color Wool = Color.Of("#E23B4E");

    public static DotsEngine Put(SceneObject under, Camera eye)
    {
        var cloth = new SceneObject("Cloth", under);
        cloth.AddSprite(Pictures.Linen, 0, 0, Linen);
        var picture = new SceneObject("Picture", cloth);
        SceneObject Layer(int order) => new SceneObject($"Layer{order}", picture).Add<Sprite>(s => s.Order = order).Object;
        // Threads of the linen run over the picture, so that it looks sewn.
        new SceneObject("Weave", cloth).Add<Sprite>(s => (s.Picture, s.DrawnSize, s.Filling, s.Order) = (Media.Find<Picture>(Pictures.LinenWeave), new(12.6f, 9.4f), Filling.Tiled, Weave));
        return cloth.Add<DotsEngine>(e =>
        {
            cloth.LocalScale = new(e.ZoomOutAnimScale);
            (e.dotsCamera, e.holder) = (eye, new("Holder", cloth));
            e.dotGameUnit = picture.Add<DotGameUnit>(u => (u.spriteRenderer1, u.spriteRenderer2) = (Layer(Picture).Get<Sprite>()!, Layer(Picture + 1).Get<Sprite>()!));
            e.dotGameUnit.Embroidery = picture.Add<Embroidery>();
            (e.dotTemplate, e.lineTemplate, e.maskDotTemplate) = (Dot, Line, Circle);
        });
    }

    static readonly Template Dot = new("Dot", () =>
    {
        var dot = new SceneObject("Dot");
        dot.Add<BumpEffect>();
        var button = dot.AddSprite(Pictures.DotGrey, 0, 0, Button);
        button.Object.Add<PulsingEffect>(p => (p.interval, p.scalePlus, p.Enabled) = (0.4f, 0.2f, false));
        var number = new SceneObject("Number", button.Object) { Active = false }.Add<TextSprite>(t => (t.Style, t.Tint, t.Order) = (new() { Size = 0.66f, Outline = 0.06f }, Color.White.Fade(0), Button + 1));
        dot.Add<DotItem>(d =>
        {
            (d.text, d.dot) = (number, button);
            (d.redDot, d.greenDot, d.grayDot) = (Media.Find<Picture>(Pictures.DotRed), Media.Find<Picture>(Pictures.DotGreen), Media.Find<Picture>(Pictures.DotGrey));
            (d.dotCircle, d.dotCircleFast) = (Ring(1.1f, 2.1f), Ring(0.45f, 2.6f));
        });
        return dot;
    });

    static Template Ring(float seconds, float size) => new("Ring", () =>
    {
        var ring = new SceneObject("Ring") { LocalScale = new(0.9f) };
        ring.Add<Sprite>(s => (s.Picture, s.Tint, s.Order) = (Media.Find<Picture>(Pictures.DotRing), Wool, Button - 1));
        ring.ScaleTo(size, seconds).Ease(Ease.QuadOut);
        ring.FadeTo(0, seconds);
        ring.Add<GOLifeTimer>(t => t.lifeTime = seconds);
        return ring;
    });

    static readonly Template Line = new("Thread", () =>
    {
        var thread = new SceneObject("Thread");
        var wool = Media.Find<Picture>(Pictures.WoolThread);
        var look = thread.Add<Sprite>(s => (s.Picture, s.DrawnSize, s.Filling, s.Order) = (wool, wool!.Size, Filling.Tiled, Thread));
        thread.Add<LineObject>(l => (l.spriteRenderer, l.defaultSpr, l.selectedSpr, l.debugSpr) = (look, wool, Media.Find<Picture>(Pictures.WoolThreadHeld), Media.Find<Picture>(Pictures.WoolThreadPlain)));
        return thread;
    });

    /// <summary>For the editor.</summary>
    static readonly Template Circle = new("Circle", () =>
    {
        var circle = new SceneObject("Circle") { LocalScale = new(0.6f) };
        circle.Add<Sprite>(s => (s.Picture, s.Order) = (Media.Find<Picture>(Pictures.DotRing), Button + 2));
        return circle;
    });
}
