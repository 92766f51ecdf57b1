using Game.Input.Pads;
using Places.Games.Learning.ChoiceGame;
using Places.Games.Learning.Shared;

namespace Game.Tests.Games.Learning;

/// <summary>The rules of the flea market. Opened alone, the game makes five rounds of its own, with three right things among eight.</summary>
public sealed class ChoiceGameTests : BlockGameTest
{
    readonly ChoiceGameController game;
    readonly ChoiceGameOutputParameters record;

    public ChoiceGameTests()
    {
        game = Begin<ChoiceGameController>("ChoiceGame");
        record = (ChoiceGameOutputParameters)game.GetOutputParameters();
    }

    void Tap(PadController pad)
    {
        Hands.Script.Tap(pad.Object);
        Steps(20);
    }

    [Fact]
    public void A_round_ends_when_all_things_of_its_kind_are_found()
    {
        Steps(150);
        var kind = record.rounds[0].config.correctCategorie;
        Thing ThingOn(PadController pad) => Things.All.First(thing => thing.Picture == pad.content.Picture!.Name);
        var right = game.padControllers.Where(pad => pad.skinId > 0).ToList();
        var wrong = game.padControllers.Where(pad => pad.skinId < 0).ToList();
        Assert.Equal((3, 5), (right.Count, wrong.Count));
        Assert.All(right, pad => Assert.Equal(kind, $"{ThingOn(pad).Kind}"));
        Assert.All(wrong, pad => Assert.NotEqual(kind, $"{ThingOn(pad).Kind}"));
        Assert.Equal(3, right.Select(pad => pad.content.Picture!.Name).Distinct().Count());

        // Who taps a thing again and again is told once.
        foreach (var pad in new[] { wrong[0], wrong[0], right[0], right[0], right[1] }) Tap(pad);
        Assert.Equal((2, 1, false), (record.rounds[0].userRightCount, record.rounds[0].userWrongCount, record.rounds[0].success));
        Assert.Equal((PadInteractType.Right, PadInteractType.Wrong), (right[0].interactType, wrong[0].interactType));
        Assert.Equal(2, game.CountCurrentStars());

        Tap(right[2]);
        Until(() => game.padControllers.All(pad => pad.interactType == PadInteractType.Default), 30);
        Steps(120);
        Assert.True(record.rounds[0].success);
        // What was found had turned pale.
        Assert.All(game.padControllers, pad => Assert.Equal(1, pad.content.Tint.A));
        Tap(game.padControllers.First(pad => pad.skinId > 0));
        Assert.Equal((3, 1), (record.rounds[0].userRightCount, record.rounds[1].userRightCount));
    }

    [Fact]
    public void The_next_round_begins_also_while_somebody_holds_the_friend()
    {
        Steps(150);
        Hands.Script.With(finger: 3).Press(game.Host!.Object).Move(Spot.Of(700, 700), 0.5f).Wait(30).Release();
        foreach (var pad in game.padControllers.Where(pad => pad.skinId > 0).ToList()) Tap(pad);
        Steps(60 * 16);
        Tap(game.padControllers.First(pad => pad.skinId > 0));
        Assert.Equal((3, true, 1), (record.rounds[0].userRightCount, record.rounds[0].success, record.rounds[1].userRightCount));
    }

    [Theory]
    [InlineData("""{ "categories": ["Food", "Dragons"], "rounds": [{ "cnt": 6, "correctCat": "Animals", "correctNum": 2 }, { "cnt": 8, "correctCat": "Dragons", "correctNum": 3 }] }""", "Animals 2 of 6")]
    [InlineData("""{ "categories": ["Food", "Animals"], "rounds": [{ "cnt": 99, "correctCat": "Food", "correctNum": 0 }, { "correctCat": "Animals", "correctNum": 20 }] }""", "Food 1 of 8, Animals 8 of 8")]
    public void A_block_can_ask_only_for_what_can_be_played(string data, string rounds)
    {
        game.InitData(Json.Parse(data) as Dictionary<string, object?>);
        Assert.Equal(rounds, string.Join(", ", record.rounds.Select(r => $"{r.config.correctCategorie} {r.config.correctNum} of {r.config.itemsCount}")));
    }
}
