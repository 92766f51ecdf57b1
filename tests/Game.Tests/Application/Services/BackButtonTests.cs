using Game.Ui;

namespace Game.Tests.Application.Services;

public class BackButtonTests : GameTest
{
    readonly BackButtonService _button;
    readonly List<string> _told = [];

    public BackButtonTests()
    {
        _button = BackButton.Create();
        _button.OnBackBtnClicked += () => _told.Add("left");
        Statistics.Sent += Hear;
        _button.ShowBackBtnMain(true);
        World.Step();
    }

    public override void Dispose()
    {
        Statistics.Sent -= Hear;
        base.Dispose();
        GC.SuppressFinalize(this);
    }

    void Hear(StatEvent what, Dictionary<string, object?>? options) => _told.Add($"{what} {string.Join(',', options!.Keys)}");

    float Symbol => _button.btnBackObj.LocalScale.X;

    void Tap()
    {
        Hands.Script.Tap(_button.backBtn.Object);
        Steps(12);
    }

    [Fact]
    public void Only_a_second_tap_in_time_leaves()
    {
        Tap();
        Steps(30);
        Assert.Equal((BackBtnState.Activated, 1f), (_button.currentState, Symbol));
        Steps(180);
        Assert.Equal((BackBtnState.Empty, 0f), (_button.currentState, Symbol));

        Tap();
        Assert.Empty(_told);
        Tap();
        Assert.Equal(["BackButton blockId,moduleType,moduleName", "left"], _told);
        Assert.False(_button.backBtn.Object.Active);
    }

    [Fact]
    public void A_reset_forgets_the_first_tap_and_its_clock()
    {
        Tap();
        Steps(120);
        _button.ShowBackBtnMain(true);
        Assert.Equal((BackBtnState.Empty, 0f), (_button.currentState, Symbol));
        Tap();
        // The clock of the tap before would run out now.
        Steps(90);
        Assert.Equal(BackBtnState.Activated, _button.currentState);
    }

    [Fact]
    public void A_game_may_borrow_it_or_switch_it_off()
    {
        _button.ShowBackBtnMain(false);
        _button.ShowBackBtnSecondary(true, () => _told.Add("lid closed"));
        for (var i = 0; i < 3; i++) Tap();
        Assert.Equal(["lid closed", "lid closed"], _told);
        _button.ShowBackBtnSecondary(false, null);
        Assert.False(_button.backBtn.Object.Active);

        _button.ShowBackBtnMain(true);
        _button.SetDisableMode(true);
        Tap();
        Assert.Equal(BackBtnState.Empty, _button.currentState);
    }
}
