using Game.Ui;

namespace Game.Parents;

/// <summary>Builds the <see cref="UIParentPanel"/>: all that it shows hangs in the upper right corner and leaves the child's things alone.</summary>
static class ParentCorner
{
    static readonly Color Ink = Color.Of("#43317A");

    public static SceneObject Create()
    {
        var window = new SceneObject("ParentPanel");
        window.Add<Box>(b => b.Cover());
        MutePanel.Put(window);
        var (button, pictures) = Button(window);
        var (hint, arrow) = Hint(window);
        window.Add<UIParentPanel>(p =>
        {
            p.ParentBtn = button;
            p.parentBtnImage.AddRange(pictures);
            (p.blackIcon, p.whiteIcon) = (Media.Find<Picture>(Pictures.ParentBtnDark), Media.Find<Picture>(Pictures.ParentBtnLight));
            (p.HintText, p.HintArrow) = (hint, arrow);
            p.ParentMessage = Message(window);
            p.parentBanner = Banner(window);
            p.NewGate = special => ParentGate.Create(window, special ? "GateBeforeLinks" : "Gate", special);
        });
        return window;
    }

    static (UIMenuButton, Image[]) Button(SceneObject window)
    {
        var corner = new SceneObject("ParentButton", window);
        corner.Add<Box>(b => b.Pin(1, 1, -22, -22).Size = new(96));
        var (small, swell, big) = (Icon("Small"), Icon("Swell"), Icon("Big"));
        return (corner.Add<UIMenuButton>(b =>
        {
            (b.button1, b.button2) = (small.Object.Add<Button>(), big.Object.Add<Button>());
            (b.bump1, b.bump2) = (swell.Object, big.Object);
        }), [small, swell, big]);

        // They grow into the screen, not out of it, from a point on their rim: so the big one covers the others.
        Image Icon(string name) => new SceneObject(name, corner).Add<Image>(i => { i.Picture = Media.Find<Picture>(Pictures.ParentBtnDark); i.Box.Pin(1, 1, -14, -14).Pivot = new(0.854f); });
    }

    static (Label, SceneObject) Hint(SceneObject window)
    {
        var arrow = window.AddImage(Pictures.ParentHint);
        (arrow.Filling, arrow.Object.Name) = (Filling.Sliced, "Hint");
        arrow.Box.Pin(1, 1, -130, -20).Size = new(560, 104);
        var label = arrow.Object.AddLabel("", new() { Size = 34 }, Ink, 0, 0, 470, 84);
        label.Box.Cover(36, 19, 56, 9);
        return (label, arrow.Object);
    }

    static Label Message(SceneObject window)
    {
        var plate = new SceneObject("Message", window).Add<Image>(i => (i.Picture, i.Filling, i.Tint, i.TakesTouches) = (Media.Find<Picture>(Pictures.ParentPlate), Filling.Sliced, Color.Of("#1B1450").Fade(0.62f), false));
        plate.Box.Pin(1, 1, -136, -28).Size = new(700, 84);
        var label = plate.Object.AddLabel("", new() { Size = 38 }, Color.Of("#FFF3C9"), 0, 0, 640, 70);
        label.Box.Cover(30, 8, 30, 6);
        return label;
    }

    /// <summary>Low enough to leave the game its place, and in the parents' own colour: small hands look for green buttons.</summary>
    static ParentBanner Banner(SceneObject window)
    {
        var banner = window.AddImage(Pictures.Panel);
        (banner.Filling, banner.TakesTouches, banner.Object.Name, banner.Object.Active) = (Filling.Sliced, true, "Banner", false);
        banner.Box.Pin(1, 1, -16, -14).Size = new(380, 250);
        var place = new SceneObject("Picture", banner.Object);
        place.Add<Box>(b => b.Pin(0.5f, 1, 0, -18).Size = new(340, 80));
        var icon = new SceneObject("Icon", place).Add<Image>(i => i.TakesTouches = false);
        icon.Box.Pin(0.5f, 1).Size = default;
        var text = banner.Object.AddLabel("", new() { Size = 28 }, Ink, 0, 0, 0, 0);
        text.Box.Pin(0.5f, 0, 0, 82).Size = new(316, 66);
        var button = banner.Object.AddButton(Pictures.PillPurple, 0, 0, static () => { });
        var pill = button.Object.Get<Image>()!;
        pill.Filling = Filling.Sliced;
        pill.Box.Pin(0.5f, 0, 0, 18).Size = new(320, 58);
        var sign = button.Object.AddImage(Pictures.ParentBtnDark, size: 0.5f);
        sign.Box.Pin(0, 0.5f, 6, 0);
        var words = button.Object.AddLabel("", new() { Size = 28 }, Color.White, 0, 0, 0, 0);
        words.Box.Cover(60, 6, 24, 4);
        return banner.Object.Add<ParentBanner>(b =>
        {
            (b.bannerHolder, b.iconHolder, b.icon) = (banner.Box, place.Get<Box>()!, icon);
            (b.text, b.buttonText, b.button) = (text, words, button);
        });
    }
}
