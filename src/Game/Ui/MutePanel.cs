using Game.Audio.Localized;
using Game.Audio.Noises;

namespace Game.Ui;

/// <summary>Builds the <see cref="UIMutePanel"/>: a crossed-out loudspeaker beside the parents' corner. Few devices ever need it, so its pictures are loaded when they are seen.</summary>
static class MutePanel
{
    const float Small = 0.8f, Large = 1.3f, Whole = 4;

    public static void Put(SceneObject window)
    {
        var all = new SceneObject("MutePanel", window);
        all.Add<Box>(b => b.Cover());
        var panel = all.Add<UIMutePanel>();
        (panel.muteIcon, panel.muteMessageIcon) = (Sign("MuteIcon", Small, rock: 4), Sign("MuteMessageIcon", Large, rock: 1));
        // Above the television, not on it.
        Request(panel.muteMessageIcon, new(-285, 10, 0), 27);

        var pad = new SceneObject("SoundOffPad", all) { Active = false };
        var shade = pad.Add<Image>(i => { i.Tint = Color.Of("#2B1D4F").Fade(0); i.Box.Cover(); });
        var sign = Picture(new("Sign", pad), Whole);
        (sign.Tint, sign.TakesTouches) = (Color.White.Fade(0), false);
        var text = Request(pad, new(0, -400, 0), 58);
        text.Tint = Color.White.Fade(0);
        panel.soundOffPad = pad.Add<SoundOffPad>(p => (p.image, p.background, p.text) = (sign, shade, text));

        SceneObject Sign(string name, float size, float rock)
        {
            var sign = new SceneObject(name, all) { Active = false };
            Picture(sign, size).Box.Pin(1, 1, -200, -30);
            sign.Add<Button>(b => b.Clicked += _ => panel.MuteButtonClicked());
            sign.Add<Breathing>(b => (b.Depth, b.Rock) = (0.05f, rock));
            return sign;
        }
    }

    /// <summary>Two lines for those who can read.</summary>
    static Label Request(SceneObject under, Vector3 place, float size)
    {
        var label = under.AddLabel("", new() { Size = size, Outline = size / 6 }, Color.White, place.X, place.Y, size * 11, size * 2.6f);
        label.Object.Add<LocalizedTextField>(t => t.localizationKey = "turnOnSoundOnDevice");
        return label;
    }

    static Image Picture(SceneObject sign, float size)
    {
        sign.LocalScale = new(size, size, 1);
        var image = sign.Add<Image>();
        sign.Add<LatePicture>();
        return image;
    }

    sealed class LatePicture : Component
    {
        public override void OnWake() => Object.Get<Image>()!.Picture = Media.Find<Picture>(Pictures.ButtonSpeakerOff);
    }
}
