using Game.Script;
using Places.Games.Arcade.JumpOutGame;

namespace Game.Tests.Games.Arcade;

/// <summary>The rules of the hide-and-seek among the sunflowers.</summary>
public sealed class JumpOutGameTests : BlockGameTest
{
    readonly JumpOutGameController game;
    readonly List<CharacterBehaviorController> seen = [];

    JumpOutGameOutputParameters Record => (JumpOutGameOutputParameters)game.GetOutputParameters();

    public JumpOutGameTests()
    {
        game = Begin<JumpOutGameController>("JumpOutGame");
        game.Appeared += seen.Add;
    }

    CharacterBehaviorController Next(CharacterNamesEnum who)
    {
        seen.Clear();
        Until(() => seen.Exists(friend => friend.CharacterName == who), 20);
        return seen[^1];
    }

    static void Touch(CharacterBehaviorController friend) => friend.Object.Get<InteractableObject>()!.InjectInput(InputType.MouseDown);

    [Fact]
    public void Each_time_somebody_pops_up_one_touch_counts()
    {
        var zuri = Next(CharacterNamesEnum.Zuri);
        for (var i = 0; i < 3; i++) Touch(zuri);
        Touch(Next(CharacterNamesEnum.Red));
        Assert.Equal((1, 1), (Record.userRightCount, Record.userWrongCount));
        Touch(Next(CharacterNamesEnum.Zuri));
        Assert.Equal(2, Record.userRightCount);
    }

    [Fact]
    public void A_quick_child_still_hears_whom_he_shall_find()
    {
        var seeker = Scenes.All<CharacterBehaviorController>().First(friend => friend.CharacterName == CharacterNamesEnum.Zimble).Object.Get<CharacterAnimationController>()!;
        Until(() => seeker.HasActiveAction<ActionSpeak>(), 5);
        Steps(70);
        game.AppearCharacter(game.Characters[0]);
        var explains = seeker.GetActiveAction<ActionSpeak>();
        Touch(game.Characters[0]);
        Steps(10);
        Assert.NotNull(explains);
        Assert.Same(explains, seeker.GetActiveAction<ActionSpeak>());
    }

    [Fact]
    public void Who_finds_no_place_waits_for_his_next_turn()
    {
        foreach (var place in game.AppearPlacesList) place.busy = true;
        Steps(600);
        Assert.Empty(seen);
        game.AppearPlacesList[0].busy = false;
        Until(() => seen.Count > 0, 12);
        // Only the upper edge was free, and Zuri doesn't hang from there.
        Assert.NotEqual(CharacterNamesEnum.Zuri, seen[0].CharacterName);
    }

    [Fact]
    public void After_a_minute_it_is_over_and_nobody_pops_up_any_more()
    {
        Until(() => game.currentCommand == nameof(CharacterGameCommand.Complete), 80);
        seen.Clear();
        Until(() => Record.success, 30);
        Steps(600);
        Assert.Empty(seen);
        Assert.All(game.Characters, friend => Assert.True(friend.Object.Position.Length() > 50));
    }
}
