using Game.Ui;

namespace Game.Tests.Application.Services;

public class BackButtonTests : GameTest
{
    readonly BackButtonService button;
    readonly List<string> told = [];

    public BackButtonTests()
    {
        button = BackButton.Create();
        button.OnBackBtnClicked += () => told.Add("left");
        Statistics.Sent += Hear;
        button.ShowBackBtnMain(true);
        World.Step();
    }

    public override void Dispose()
    {
        Statistics.Sent -= Hear;
        base.Dispose();
        GC.SuppressFinalize(this);
    }

    void Hear(StatEvent what, Dictionary<string, object?>? options) => told.Add($"{what} {string.Join(',', options!.Keys)}");

    float Symbol => button.btnBackObj.LocalScale.X;
    Picture? Sign => button.btnBackObj.Get<Image>()!.Picture;

    void Tap()
    {
        Hands.Script.Tap(button.backBtn.Object);
        Steps(12);
    }

    [Fact]
    public void Only_a_second_tap_in_time_leaves()
    {
        Tap();
        Steps(30);
        Assert.Equal((BackBtnState.Activated, 1f), (button.currentState, Symbol));
        Steps(180);
        Assert.Equal((BackBtnState.Empty, 0f), (button.currentState, Symbol));

        Tap();
        Assert.Empty(told);
        Tap();
        Assert.Equal(["BackButton blockId,moduleType,moduleName", "left"], told);
        Assert.False(button.backBtn.Object.Active);
    }

    [Fact]
    public void A_reset_forgets_the_first_tap_and_its_clock()
    {
        Tap();
        Steps(120);
        button.ShowBackBtnMain(true);
        Assert.Equal((BackBtnState.Empty, 0f), (button.currentState, Symbol));
        Tap();
        // The clock of the tap before would run out now.
        Steps(90);
        Assert.Equal(BackBtnState.Activated, button.currentState);
    }

    [Fact]
    public void Quick_hands_leave_no_place_that_they_have_not_seen()
    {
        var windows = new SceneObject("Windows");
        var curtain = new SceneObject("LoadingWindow", windows).Add<UILoadingWindow>();
        windows.Add<UIService>();
        Steps(10);
        curtain.Visible = false;
        for (var i = 0; i < 5; i++) Tap();
        Assert.Empty(told);
        // That it still grows shows why.
        Assert.InRange(Symbol, 0.3f, 0.7f);
        Steps(70);
        Tap();
        Assert.Contains("left", told);
    }

    [Fact]
    public void A_game_may_borrow_it_or_switch_it_off()
    {
        button.ShowBackBtnMain(false);
        button.ShowBackBtnSecondary(true, () => told.Add("lid closed"));
        for (var i = 0; i < 3; i++) Tap();
        Assert.Equal(["lid closed", "lid closed"], told);
        button.ShowBackBtnSecondary(false, null);
        Assert.False(button.backBtn.Object.Active);

        // The last one who took it hears it, and after him the one before.
        var (visit, duck) = (new BorrowedBackButton(() => told.Add("visit")) { LeadsHome = true }, new BorrowedBackButton(() => told.Add("duck")));
        told.Clear();
        visit.Take();
        duck.Take();
        Tap();
        Assert.Equal(Media.Find<Picture>(Pictures.BackBtn_back), Sign);
        Tap();
        duck.GiveBack();
        duck.GiveBack();
        Tap();
        Assert.Equal(Media.Find<Picture>(Pictures.BackBtn_home), Sign);
        Tap();
        Assert.Equal(["duck", "visit"], told);
        visit.GiveBack();
        Assert.False(button.backBtn.Object.Active);

        button.ShowBackBtnMain(true);
        button.SetDisableMode(true);
        Tap();
        Assert.Equal(BackBtnState.Empty, button.currentState);
    }
}
