using Game.Parents;
using Game.Parents.Page;
using Game.Ui;

namespace Game.Tests.Flow.Server;

/// <summary>What the server has to tell the parents comes with the session.</summary>
public class NoticeTests : ConnectedTest
{
    const string Notice = "<html><head><title>-</title></head><body><h1>Dear <b>parents</b></h1>\n<p>Tonight the&nbsp;server\nrests.</p><script>play('<p>')</script><p>Sleep well!</p></body></html>";
    const string Words = "Dear parents|Tonight the server rests.\nSleep well!";

    static string? Shown => Scenes.All<Button>().FirstOrDefault(b => b.Object.Name == "Close") is { } close ? string.Join('|', close.Object.Parent!.AllBelow<Label>().Select(l => l.Text)) : null;

    static void Close()
    {
        Hands.Script.Tap(Scenes.All<Button>().Single(b => b.Object.Name == "Close").Object);
        Steps(10);
        Assert.Null(Shown);
    }

    [Fact]
    public void The_full_game_begins_when_it_has_been_read()
    {
        Server.Notification = Notice;
        Start(full: true);
        Until(() => Shown is not null);
        Steps(60);
        Assert.Equal(Words, Shown);
        Assert.DoesNotContain("transition", Asked);
        Close();
        UntilAt(TinyRoad.First);
    }

    /// <summary>Nobody is disturbed who plays already.</summary>
    [Fact]
    public void In_the_small_game_it_waits_once_on_the_parents_page()
    {
        Server.Notification = Notice;
        Start(full: false);
        UntilAt(TinyRoad.First);
        Until(() => TimesLogged("STARTAPP OnSessionProcessed") == 1);
        Steps(10);
        // A sign leads them there.
        Assert.Equal((null, true), (Shown, ParentsAreInvited));
        OpenParentsPage();
        Assert.Equal(Words, Shown);
        Close();
        Scenes.All<ParentsPage>().Single().Leave();
        Until(() => !ServiceLocator.Resolve<ParentControlService>()!.IsActive);
        Steps(120);
        Assert.False(ParentsAreInvited);
        OpenParentsPage();
        Assert.Null(Shown);
    }

    static bool ParentsAreInvited => ServiceLocator.Resolve<UIService>()!.GetWindow<UIParentPanel>()!.HintArrow.Active;

    static void OpenParentsPage()
    {
        ServiceLocator.Resolve<ParentControlService>()!.ShowParentPanel(false);
        Until(() => Scenes.All<ParentsPage>().Any());
        Steps(30);
    }

    [Fact]
    public void A_page_without_words_holds_nobody_up()
    {
        Server.Notification = "<html><script>play()</script></html>";
        Start(full: true);
        UntilAt(TinyRoad.First);
        Assert.Equal(1, TimesLogged("OnNotificationExit"));
    }
}
