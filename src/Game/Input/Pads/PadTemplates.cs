using Game.Effects;
using Game.Ui;

namespace Game.Input.Pads;

/// <summary>
/// The pads of the house: soft tiles of 300 pixels with a picture, marks and badges. They sink under a finger, pop up and sway. Give
/// <see cref="Tile"/> to groups and <see cref="GridTile"/> to grids; a game with pads of its own changes what they are made of.
/// </summary>
public static class PadTemplates
{
    /// <summary>The room for the picture on a tile.</summary>
    public const float Face = 190;

    public static readonly Template Tile = new("Pad", () => Create(hideOnStart: true));
    /// <summary>One that is seen from the start.</summary>
    public static readonly Template GridTile = new("GridPad", () => Create(hideOnStart: false));

    /// <summary>Makes this object a grid. So many rows lie around its middle; more pads go on below them.</summary>
    /// <param name="apart">From pad to pad.</param>
    public static PadGridController MakeGrid(SceneObject grid, Template pad, int columns, int rows, float apart)
    {
        var content = new SceneObject("Content", grid).Add<Box>(b => (b.Pivot, b.Size) = (new(0.5f, 1), new Vector2(columns, rows) * apart));
        content.Object.LocalPosition = new(0, apart * rows / 2, 0);
        grid.Add<Speaker>();
        return grid.Add<PadGridController>(g =>
        {
            (g.padTemplate, g.Content, g.width, g.padRange) = (pad, content, columns, apart);
            (g.center, g.ShowSound, g.HideSound) = (true, Media.Find<Sound>(Sounds.Show), Media.Find<Sound>(Sounds.Hide));
        });
    }

    /// <summary>An arrow in the upper left corner that leads back.</summary>
    public static readonly Template Back = new("BackPad", () =>
    {
        var pad = new SceneObject("Back");
        var skin = pad.AddImage(Pictures.ButtonBack);
        skin.TakesTouches = true;
        // It hangs by its middle: there it grows and shrinks, and its stars fly from there.
        pad.Add<Box>(b => (b.AnchorMin, b.AnchorMax, b.Anchored, b.Size) = (new(0, 1), new(0, 1), new(104, -104), skin.OwnSize));
        var content = new SceneObject("Content", skin.Object).Add<Image>(i => i.Enabled = false);
        pad.Add<BumpEffect>();
        pad.Add<GUIProxyEffect>();
        pad.Add<Springy>(s => (s.Give, s.Sound) = (0.07f, Media.Find<Sound>(Sounds.BackBtn_click)));
        pad.Add<PadController>(p =>
        {
            (p.skin, p.content) = (skin, content);
            (p.defaultSkin, p.EffectTap) = (skin.Picture, Bursts.Tap);
        });
        return pad;
    });

    static readonly Clip
        Idle = new Clip("idle", 3.2f, loop: true).Wave("Self z1.6", 1).Wave("Self up.025", 2, 0.2f),
        Active = new Clip("active", 0.7f)
            .Key(0, Pose.Rest).Key(0.1f, "Self squash.14", Ease.QuadOut).Key(0.2f, "Self up.2 squash-.12").Key(0.34f, "Self up.3 squash-.02", Ease.QuadOut)
            .Key(0.48f, "Self up.02 squash-.08", Ease.QuadIn).Key(0.54f, "Self squash.12").Key(0.63f, "Self squash-.04").Key(0.7f, Pose.Rest);

    static readonly AnimatorPlan Plan = new AnimatorPlan("Pad")
        .Triggers("idle", "active")
        .State("rest")
        .State("idle", Idle).Enter("idle")
        .State("active", Active).Enter("active").To("idle");

    static SceneObject Create(bool hideOnStart)
    {
        var pad = new SceneObject("Pad");
        var skin = pad.AddImage(Pictures.PadSkin);
        skin.TakesTouches = true;
        pad.Add<Box>(b => b.Size = skin.OwnSize);
        var content = skin.Object.AddImage(Pictures.PlaceholderGame, 0, 11);
        (content.KeepsShape, content.Box.Size) = (true, new(Face));
        pad.Add<BumpEffect>();
        pad.Add<GUIProxyEffect>();
        pad.Add<Springy>(s => (s.Give, s.Sound) = (0.07f, Media.Find<Sound>(Sounds.Press)));
        pad.Add<PadController>(p =>
        {
            (p.hideOnStart, p.skin, p.content, p.SetContentNativeSize) = (hideOnStart, skin, content, false);
            (p.defaultSkin, p.pressedSkin, p.disabledSkin) = (Picture(Pictures.PadSkin), Picture(Pictures.PadSkinPressed), Picture(Pictures.PadSkinDisabled));
            (p.rightSkin, p.wrongSkin) = (Picture(Pictures.PadSkinRight), Picture(Pictures.PadSkinWrong));
            (p.checkMarkSkin, p.crossMarkSkin) = (Picture(Pictures.PadMarkCheck), Picture(Pictures.PadMarkCross));
            p.mark = Badge(Pictures.PadMarkCheck, 104, -96);
            p.mark.Enabled = false;

            (p.newItemImage, p.bonusItemImage) = (Badge(Pictures.PadBadgeNew, 108, 108), Badge(Pictures.PadBadgeGift, 108, 108));
            (p.energyImage, p.clockImage, p.hlopImage) = (Badge(Pictures.PadBadgeEnergy, -108, 108), Badge(Pictures.PadBadgeLock, 0, -104), Badge(Pictures.PadBadgeLock, -26, -104));
            foreach (var badge in new[] { p.newItemImage, p.bonusItemImage, p.energyImage, p.clockImage, p.hlopImage }) badge.Object.Active = false;
            p.hlopText = p.hlopImage.Object.AddLabel("", new() { Size = 46, Outline = 5 }, Color.White, 62, -6, 70, 60);
            p.bonusItemNumberSprites = [Picture(Pictures.PadBadgeGift), .. Media.Find<Atlas>(Atlases.PadBonus)?.Pictures ?? []];

            (p.EffectTap, p.EffectRight, p.EffectUnhide, p.EffectHide) = (Bursts.Tap, Bursts.Stars, Bursts.Puff, Bursts.Puff);
            (p.EffectShow, p.EffectWrong) = (Bursts.Stars, Bursts.Puff);
            p.animator = pad.Add<Animator>(a => (a.Plan, a.Stature) = (Plan, 100));
        });
        return pad;

        Image Badge(string picture, float x, float y) => skin.Object.AddImage(picture, x, y);
        static Picture Picture(string name) => Media.Find<Picture>(name)!;
    }
}
