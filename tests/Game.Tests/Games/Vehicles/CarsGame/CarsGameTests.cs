using Places.Games.Vehicles.CarsGame;

namespace Game.Tests.Games.Vehicles.CarsGame;

/// <summary>The rules of the postman's game, in his first town.</summary>
public sealed class CarsGameTests : BlockGameTest
{
    CarsGameController game = null!;

    void Begin(string? data = null)
    {
        game = Begin<CarsGameController>("CarsGame", data);
        Steps(90);
        // Who touches a card wants to begin.
        game.CloseIntro();
        Steps(20);
    }

    CarsGameOutputParameters Record => (CarsGameOutputParameters)game.GetOutputParameters();

    void Lay(string card)
    {
        Hands.Script.Drag(game.UI.dragObjects.First(pad => pad.Object.Name == card).Object, game.UI.Slots[0]);
        Steps(60);
    }

    void Drive()
    {
        Hands.Script.Tap(game.UI.playButtonGO);
        Until(() => game.currentCommand is "WrongReaction" or "FinishGame", 8);
    }

    [Fact]
    public void A_detour_costs_a_try_and_the_right_card_brings_the_mail()
    {
        Begin();
        Lay(Pictures.TownCardDown);
        Assert.Equal((1, 0), (game.UI.Route.Count, Record.rounds[0].userRightCount));
        Drive();
        Assert.Equal("WrongReaction", game.currentCommand);
        Steps(200);
        Assert.Equal((1, 1, 0), (Record.userWrongCount, game.currentRound, game.UI.Route.Count));

        // A card on another one takes its place.
        Lay(Pictures.TownCardLeft);
        Lay(Pictures.TownCardRight);
        Assert.Equal((1, 1), (game.UI.Route.Count, Record.rounds[1].userRightCount));
        Drive();
        Assert.Equal(("FinishGame", 2), (game.currentCommand, game.CountCurrentStars()));
    }

    [Fact]
    public void The_horn_alone_costs_nothing_and_a_card_that_is_dropped_beside_the_letter_goes_away()
    {
        Begin();
        Hands.Script.Tap(game.UI.playButtonGO);
        Steps(240);
        Assert.Equal((0, 0), (Record.userWrongCount, game.currentRound));
        Hands.Script.Drag(game.UI.dragObjects[0].Object, Spot.Of(300, 800));
        Steps(60);
        Assert.Equal((0, 4), (game.UI.Route.Count, game.UI.dragObjects.Count));
    }

    [Fact]
    public void The_postman_says_what_fits_the_cards_and_is_heard_after_a_detour()
    {
        Begin();
        Hears("Cars.help");
        Lay(Pictures.TownCardRight);
        Hears("Cars.horn");
        Lay(Pictures.TownCardDown);
        Drive();
        Until(CriesOops, 25);
        Steps(20);
        Assert.True(CriesOops());
        Hears("Cars.again");

        void Hears(string line) => Until(() => Said.StartsWith(line, StringComparison.Ordinal), 25, line);
    }

    /// <summary>What Zimble cries in any game in which something stops him.</summary>
    bool CriesOops() => Said.StartsWith("Cars.Stop", StringComparison.Ordinal) || Said.StartsWith("Common.ScrollerFall", StringComparison.Ordinal);

    string Said => game.Level.Character!.Object.Get<CharacterPivot>()!.AudioSource?.Sound?.Name ?? "";

    [Fact]
    public void The_hand_goes_on_along_another_good_way_that_the_child_has_begun()
    {
        // Two ways lead to the sixth door: left, up, left, which the hand shows first, and up, left, left.
        Begin("""{ "level": 5 }""");
        Lay(Pictures.TownCardUp);
        Assert.Equal(game.UI.Slots[1], game.Wanted.Way![^1].Thing);
    }

    [Fact]
    public void When_all_tries_are_used_up_the_game_leads_on()
    {
        Begin();
        for (var round = 0; round < 3; round++)
        {
            Assert.False(Record.LeadsOn);
            Lay(Pictures.TownCardDown);
            Hands.Script.Tap(game.UI.playButtonGO);
            Until(() => Record.userWrongCount != round, 12);
            Steps(5);
        }
        Assert.Equal((true, false, 3), (Record.LeadsOn, Record.success, Record.userWrongCount));
    }
}
