using Game.Effects.Screens;
using Game.Input.Pads;
using Game.Ui;

namespace Places.Games.Drawing.Shared;

/// <summary>Puts the palette and the photo button on the interface: <c>var panel = PaintPanel.Put(Hud.Object, game, PaintColors.OnPaper, Pictures.Palette);</c></summary>
public static class PaintPanel
{
    const float Apart = 122, High = 140, Corner = 124, Drop = 1.18f;
    /// <summary>The place of the photo button's left edge, from the middle of the screen.</summary>
    const float PhotoButton = 750;

    /// <param name="game">Has everybody who wants to know the colour.</param>
    /// <param name="colors">From left to right.</param>
    /// <param name="palette">The picture on which the drops lie; it is stretched.</param>
    /// <param name="x">How far the palette lies beside the middle of the screen.</param>
    public static DrawingGameUiHidingController Put(SceneObject canvas, SceneObject game, IReadOnlyList<PaintColor> colors, string palette, float x = 0)
    {
        var (board, photo) = (new SceneObject("Palette", canvas), PutPhotoButton(canvas));
        // On a narrow screen the interface shrinks, but drops for small hands don't.
        var size = MathF.Min(MathF.Max(1, 1920f / Screen.Width), 1900 / (Apart * (colors.Count + 0.7f)));
        var wide = Apart * (colors.Count + 0.7f);
        x = MathF.Min(x, PhotoButton - wide * size / 2);
        board.LocalScale = new(size);
        board.Add<Image>(i => (i.Picture, i.Filling, i.Box.Size) = (Media.Find<Picture>(palette), Filling.Sliced, new(wide, High)));
        var box = board.Get<Box>()!;
        (box.AnchorMin, box.AnchorMax) = (new(0.5f, 0), new(0.5f, 0));
        var speaker = board.Add<Speaker>();
        board.Add<DrawingGamePanelEvents>();
        var panel = board.Add<ColorSelectionPanel>(p => (p.colorSetGame, p.audioSource, p.colorSelectionSound) = (game, speaker, Media.Find<Sound>(Sounds.Drop_1)));
        panel.buttons = [.. colors.Select((color, i) => PutDrop(board, panel, color, (i - (colors.Count - 1) / 2f) * Apart))];
        canvas.Add<Speaker>();
        return canvas.Add<DrawingGameUiHidingController>(c =>
        {
            (c.colorSelectionPanel, c.photoButtonElement) = (panel, photo);
            c.panelElement = board.Add<DrawingGameHidingUIElement>(e => (e.showPosition, e.hidePosition) = (new(x, High * size / 2 + 6), new(x, -High * size)));
            (c.PanelAppear, c.PhotoButtonAppear) = (Media.Find<Sound>(Sounds.Whoosh_2), Media.Find<Sound>(Sounds.Sparkle));
        });
    }

    static ColorDropButton PutDrop(SceneObject board, ColorSelectionPanel panel, PaintColor color, float x)
    {
        var ring = board.AddImage(Pictures.PaintRing, x, 2);
        var drop = board.AddImage(Pictures.PaintDrop, x, 2);
        (drop.Tint, drop.TakesTouches, drop.Object.Name) = (color.Color, true, $"Color{color.Id}");
        drop.Object.AddImage(Pictures.PaintDropShine);
        (ring.Object.LocalScale, drop.Object.LocalScale) = (new(Drop * 0.95f), new(Drop));
        drop.Object.Add<Springy>();
        return drop.Object.Add<ColorDropButton>(b => (b.panel, b.selectedPart, b.color, b.id) = (panel, ring.Object, color.Color, color.Id));
    }

    static DrawingGameHidingUIElement PutPhotoButton(SceneObject canvas)
    {
        var button = new SceneObject("PhotoButton", canvas);
        var skin = button.AddImage(Pictures.ButtonPhoto);
        skin.TakesTouches = true;
        var box = button.Add<Box>(b => b.Size = skin.OwnSize);
        (box.AnchorMin, box.AnchorMax) = (new(1, 0), new(1, 0));
        button.Add<Springy>();
        button.Add<BumpEffect>();
        button.Add<UIPulseAnimation>();
        button.Add<PadController>(p => (p.skin, p.defaultSkin, p.hideOnStart, p.content) = (skin, skin.Picture, false, new SceneObject("Content", skin.Object).Add<Image>(i => i.Enabled = false)));
        return button.Add<DrawingGameHidingUIElement>(e => (e.showPosition, e.hidePosition) = (new(-Corner, Corner), new(Corner, Corner)));
    }

    /// <summary>The camera behind the photo button: it takes a picture of this sheet.</summary>
    public static ScreenShoter PutCamera(SceneObject game, DrawingGameUiHidingController panel, Camera eye, Paper paper) => PutCamera(game, panel, eye, paper.PlaceOf(default), paper.PlaceOf(Vector2.One));

    /// <param name="lower">The lower left corner of the photo, in the world.</param>
    /// <param name="upper">The upper right one.</param>
    public static ScreenShoter PutCamera(SceneObject game, DrawingGameUiHidingController panel, Camera eye, Vector3 lower, Vector3 upper)
    {
        var (low, high) = (eye.ToScreen(lower), eye.ToScreen(upper));
        var shoter = game.Add<ScreenShoter>(s => (s.camera, s.screenShotButton, s.clickBtnClip) = (eye, panel.photoButtonElement.Object.Get<PadController>(), Media.Find<Sound>(Sounds.Shutter)));
        var flash = new SceneObject("Flash", panel.Object).Add<Image>(i => (i.Tint, i.TakesTouches) = (Color.White.Fade(0), false));
        flash.Box.Cover();
        shoter.OnScreenshotReady += _ =>
        {
            flash.Tint = Color.White.Fade(0.85f);
            flash.Object.FadeTo(0, 0.45f).Ease(Ease.QuadOut);
        };
        var middle = (low + high) / 2;
        shoter.InitWithRect(new(middle.X, Screen.Height - middle.Y, high.X - low.X, high.Y - low.Y));
        return shoter;
    }
}
