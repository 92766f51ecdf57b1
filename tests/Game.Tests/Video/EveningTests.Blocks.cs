using Game.Characters.Commands.Reactions;
using Game.DevTools.Watching;
using Game.Ui;
using Game.Ui.Menu;
using Game.Video;

namespace Game.Tests.Video;

// Whatever a block leaves out, the evening goes on.
public sealed partial class EveningTests
{
    /// <summary>The curtain rises, a friend or the arrow leads to the menu, and the menu to a film.</summary>
    [Theory]
    [InlineData(VideoSceneTreeType.None, false, false, true)]
    [InlineData(VideoSceneTreeType.None, true, true, true)]
    [InlineData(VideoSceneTreeType.Engaged, true, false, true)]
    [InlineData(VideoSceneTreeType.EngagedWithVavo, false, false, false)]
    [InlineData(VideoSceneTreeType.Menu, false, true, false)]
    public void A_block_may_leave_out_the_film_the_friends_plan_and_Vavo(VideoSceneTreeType plan, bool noFilm, bool beginsWithMenu, bool vavo)
    {
        Begin();
        ActionConfig menu = new() { type = ActionType.Menu, menus = [new() { items = [new() { type = MenuItemType.VideoCategory }] }] };
        Run(new()
        {
            behaviourTreeType = plan, noVideoPlayer = noFilm, showVavoCharacter = vavo,
            actors = [new() { name = CharacterNamesEnum.Zimble, onClick = menu, timeEvents = beginsWithMenu ? [new() { type = TimeEventType.Interruption, names = ["startUpMenu"], immediately = true, onFired = menu }] : [] }]
        });
        Assert.Equal(vavo, Scenes.Find("Vavo") is not null);
        if (!beginsWithMenu || plan == VideoSceneTreeType.None) Back();
        Until(() => ServiceLocator.Resolve<MenuSceneController>() is { IsActive: true }, 20);
        Choose(0);
        Until(Plays, 20);
        Until(() => !Evening!.IsInterrupted(), 5);
    }

    [Fact]
    public void Where_no_friend_leads_on_the_arrow_does()
    {
        Begin();
        Run(new());
        Back();
        Until(() => Scenes.Opened.Any(scene => scene.Name == "House"), 20);
    }

    [Fact]
    public void A_block_lets_Zimble_say_something_while_he_points_at_the_film_and_call_the_child_later()
    {
        Begin();
        Run(new()
        {
            behaviourTreeType = VideoSceneTreeType.Engaged, noVideoPlayer = true,
            actors = [new() { name = CharacterNamesEnum.Zimble, timeEvents =
            [
                new() { type = TimeEventType.Engagement, names = ["pointAtTV"], timeout = 2, sayReplyId = (int)ComplexCommandType.SleepWarningSoon },
                new() { type = TimeEventType.IdleMode, names = ["Attraction"], timeout = 3 }
            ] }]
        });
        var zimble = Scenes.Find("Zimble")!;
        Until(() => zimble.Get<CharacterPivot>()!.AudioSource!.Playing, 20);
        Until(() => zimble.Get<CharacterAnimationController>()!.Animator.State(1) is "CallForAction" or "WavingHand" or "KnockScreen", 60);
    }

    [Fact]
    public void What_a_block_lets_Zimble_say_with_its_menu_comes_before_the_menu()
    {
        Begin();
        Run(new()
        {
            behaviourTreeType = VideoSceneTreeType.Menu,
            actors = [new() { name = CharacterNamesEnum.Zimble, timeEvents =
            [
                new()
                {
                    type = TimeEventType.Interruption, names = ["startUpMenu"], immediately = true, sayReplyId = (int)ComplexCommandType.SleepWarningSoon,
                    onFired = new() { type = ActionType.Menu, menus = [new() { items = [new() { type = MenuItemType.VideoCategory }] }] }
                }
            ] }]
        });
        var (menu, voice) = (ServiceLocator.Resolve<MenuSceneController>()!, Scenes.Find("Zimble")!.Get<CharacterPivot>()!.AudioSource!);
        Until(() => voice.Playing);
        Assert.False(menu.IsActive);
        Until(() => menu.IsActive);
        Assert.False(voice.Playing);
    }

    [Fact]
    public void A_tester_may_load_another_evening_into_the_same_room()
    {
        Begin();
        Until(Plays, 10);
        ServiceLocator.Resolve<Director>()!.DebugInjectBlock(VideoSceneDebugPanel.WithMenu());
        Evening!.Load();
        Steps(60);
        Back();
        Until(() => ServiceLocator.Resolve<MenuSceneController>() is { IsActive: true }, 20);
    }

    /// <summary>What a server may send.</summary>
    static void Run(VideoBlockModel model)
    {
        var before = Evening;
        ServiceLocator.Resolve<Director>()!.RunBlock(new()
        {
            moduleType = ModuleType.Video, videoModel = model,
            onComplete = new() { type = ActionType.Transition, transitions = [new() { moduleType = ModuleType.Special, moduleName = "House" }] }
        });
        Until(() => Evening is not null && Evening != before && !Covered, 40);
        Steps(60);
    }

    static void Back() => ServiceLocator.Resolve<ToolBarController>()!.backButtonPadController.OnPointerClick();
}
