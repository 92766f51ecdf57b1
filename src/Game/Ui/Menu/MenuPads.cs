using Game.Effects;
using Game.Input.Pads;

namespace Game.Ui.Menu;

/// <summary>The pads of a menu: round windows through which one sees the game. They are shown by the scale, so nothing is seen of them before their first move.</summary>
public static class MenuPads
{
    /// <summary>The white rim of a picture from the stage, which the window hides.</summary>
    const float Margin = 1.1f;

    public static readonly Template Tile = new("MenuPad", static () => Create(Pictures.MenuPad, 226, film: false));
    /// <summary>A story leafs through three pictures.</summary>
    public static readonly Template Story = new("StoryPad", static () => Create(Pictures.video_button, 372, film: true));

    static SceneObject Create(string rimPicture, float view, bool film)
    {
        var pad = new SceneObject("Pad");
        var window = new SceneObject("Window", pad);
        window.Add<Image>(i => (i.Picture, i.Box.Size, i.TakesTouches) = (Shapes.Disc, new(view), false));
        window.Add<Mask>();
        var picture = window.AddImage(rimPicture);
        picture.Box.Size = new(view * Margin);
        var rim = pad.AddImage(rimPicture);
        rim.TakesTouches = true;
        pad.Add<Box>(b => b.Size = rim.OwnSize);
        pad.Add<BumpEffect>();
        pad.Add<GUIProxyEffect>();
        pad.Add<Springy>(s => (s.Give, s.Sound) = (0.07f, Media.Find<Sound>(Sounds.Press)));
        var edge = rim.OwnSize.X / 2;
        pad.Add<PadController>(p =>
        {
            (p.hideOnStart, p.SetContentNativeSize, p.skin, p.content) = (false, false, film ? rim : picture, picture);
            if (film) p.animatedImage = pad.Add<AnimatedImage>(a => a.image = picture);
            (p.newItemImage, p.bonusItemImage) = (Badge(Pictures.PadBadgeNew, 0.72f, 0.72f), Badge(Pictures.PadBadgeGift, 0.72f, 0.72f));
            (p.energyImage, p.clockImage, p.hlopImage) = (Badge(Pictures.PadBadgeEnergy, -0.72f, 0.72f), Badge(Pictures.PadBadgeLock, 0, -0.82f), Badge(Pictures.PadBadgeLock, -0.16f, -0.82f));
            p.hlopText = p.hlopImage.Object.AddLabel("", new() { Size = 46, Outline = 5 }, Color.White, 62, -6, 70, 60);
            p.bonusItemNumberSprites = [Media.Find<Picture>(Pictures.PadBadgeGift)!, .. Media.Find<Atlas>(Atlases.PadBonus)?.Pictures ?? []];
            (p.EffectTap, p.EffectShow, p.EffectHide) = (Bursts.Tap, Bursts.Stars, Bursts.Puff);
        });
        pad.Add<Unborn>();
        return pad;

        Image Badge(string name, float x, float y)
        {
            var badge = pad.AddImage(name, x * edge, y * edge);
            badge.Object.Active = false;
            return badge;
        }
    }

    /// <summary>The pad's other parts have noted its full size when this one wakes.</summary>
    sealed class Unborn : Component
    {
        public override void OnWake() => Object.LocalScale = Vector3.Zero;
    }
}
