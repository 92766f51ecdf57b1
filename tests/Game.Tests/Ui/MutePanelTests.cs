using Game.Audio;
using Game.Ui;

namespace Game.Tests.Ui;

/// <summary>A silent device is noticed.</summary>
public sealed class MutePanelTests : GameTest
{
    bool silent = true;

    public MutePanelTests()
    {
        MuteSwitchDetector.Switch = () => silent;
        ServiceLocator.Bind([typeof(LocalizationService)], new LocalizationService { CurrentLanguage = Language.English });
    }

    public override void Dispose()
    {
        MuteSwitchDetector.Switch = () => false;
        base.Dispose();
        GC.SuppressFinalize(this);
    }

    [Theory]
    [InlineData(ModuleType.Game, true, false)]
    [InlineData(ModuleType.Video, false, true)]
    [InlineData(null, false, false)]
    public void A_sign_asks_for_sound_until_there_is_some(ModuleType? block, bool small, bool large)
    {
        Director.CurrentBlock = block is { } type ? new() { moduleType = type } : null;
        var window = new SceneObject("Panel");
        MutePanel.Put(window);
        var panel = window.GetBelow<UIMutePanel>()!;
        Steps(40);
        Assert.Equal((small, large), (panel.muteIcon!.Active, panel.muteMessageIcon!.Active));

        panel.MuteButtonClicked();
        Steps(60);
        Assert.True(panel.soundOffPad!.Object.Active);
        Assert.StartsWith("Turn on the sound", panel.soundOffPad.text!.Text, StringComparison.Ordinal);
        Steps(60 * 5);
        Assert.False(panel.soundOffPad.Object.Active);
        panel.MuteButtonClicked();
        Steps(60);
        silent = false;
        Steps(60);
        Assert.Equal((false, false, false), (panel.soundOffPad.Object.Active, panel.muteIcon.Active, panel.muteMessageIcon.Active));
    }
}
