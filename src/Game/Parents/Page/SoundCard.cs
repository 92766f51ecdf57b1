using Game.Audio;

namespace Game.Parents.Page;

/// <summary>Language, music, and how loud the films are.</summary>
sealed class SoundCard : Component
{
    const float Half = 111;

    ChipRow languages = null!, music = null!;
    Speaker speaker = null!;

    public ParentsPage Page { get; set; } = null!;

    static CommonSettings Common => CommonSettings.Instance;

    public override void OnWake()
    {
        languages = ChipRow.Create(Object, "Languages", 40, 36, 92, ("English", 0, 283), ("Русский", 1, 283));
        languages.Chosen += russian => Speak(russian == 1);

        Object.Sign(Pictures.ButtonMusic, 88, 200, 92);
        Object.Write(ParentsPage.Text("Music"), 38, 150, 156, 200, 88);
        music = ChipRow.Create(Object, "MusicSwitch", 346, 156, 88, (ParentsPage.Text("On"), 1, 130), (ParentsPage.Text("Off"), 0, 130));
        music.Chosen += on =>
        {
            Page.Click();
            Common.MusicEnable.Value = on == 1;
            // To be heard while the game still stands.
            if (ServiceLocator.Resolve<MusicService>() is { } service) service.Pause = on == 0;
            Show();
        };

        Object.Sign(Pictures.ButtonSpeaker, 88, 308, 92);
        Object.Write(ParentsPage.Text("Films"), 38, 150, 264, 178, 88);
        Volume();
        Show();
    }

    void Volume()
    {
        speaker = Object.Add<Speaker>();
        // The handle stays inside of the card.
        var track = Object.Area("FilmVolume", 372, 264, 222, 88, Pictures.PageChip, Color.White.Fade(0));
        track.TakesTouches = true;
        track.Object.Area("Line", -Half - 20, -13, Half * 2 + 40, 26, Pictures.PageChip, PageKit.Pale);
        var filled = track.Object.Area("Filled", -Half - 20, -13, Half * 2 + 40, 26, Pictures.PageChip, PageKit.Violet);
        filled.Box.Pivot = new(0, 0.5f);
        filled.Object.LocalPosition = new(-Half - 20, 0, 0);
        var handle = track.Object.AddImage(Pictures.ButtonPurple, 0, 0, 0.5f);
        var slider = track.Object.Add<Slider>(s => (s.Most, s.Whole, s.Handle, s.Value) = (10, true, handle.Box, MathF.Round(Common.GlobalVolumeVideo.Value / 10)));
        Show(slider.Value);
        slider.Changed += value =>
        {
            Common.GlobalVolumeVideo.Value = value * 10;
            speaker.PlayOnce(Media.Find<Sound>(Sounds.Pop_1), value / 10);
            Show(value);
        };

        void Show(float value) => filled.Box.Size = new(20 + Half * 2 * value / 10, 26);
    }

    /// <summary>The name changes its letters with the language.</summary>
    void Speak(bool russian)
    {
        Page.Click();
        var name = UserSettings.Instance.Name.Value;
        Page.Keep(("locale", russian ? "ru" : "en"), ("name", SoundBank.Instance.NameIn(russian ? Language.Russian : Language.English, name) ?? name));
    }

    void Show() => (languages.Value, music.Value) = (LocalizationService.OwnLocaleCode == "ru" ? 1 : 0, Common.MusicEnable.Value ? 1 : 0);
}
