using Places.Games.Learning.LetterSound3Game;
using Places.Games.Learning.Shared;

namespace Game.Tests.Games.Learning;

/// <summary>The rules of the lost property office.</summary>
public sealed class LetterSound3GameTests : BlockGameTest
{
    LetterSound3GameController game = null!;

    /// <summary>Begins with these values of a block, and waits until all cards are there.</summary>
    void Begin(string data)
    {
        game = Begin<LetterSound3GameController>("LetterSound3Game", data);
        Steps(90);
    }

    LetterSound3GameOutputParameters Record => (LetterSound3GameOutputParameters)game.GetOutputParameters();
    List<LetterSound3GameCard> Cards(string name) => [.. game.Row.AllBelow<LetterSound3GameCard>().Concat(game.Tray.AllBelow<LetterSound3GameCard>()).Where(card => card.Object.Name == name)];
    LetterSound3GameCard Loose => Cards("Letter").First(card => !card.complete);
    LetterSound3GameCard Tag(int column) => Cards("Place").First(tag => tag.rightPlace == column);

    void Drag(LetterSound3GameCard letter, bool right)
    {
        Hands.Script.Drag(letter.Object, Tag(right ? letter.rightPlace : (letter.rightPlace + 1) % 3).Object);
        Steps(45);
    }

    [Fact]
    public void Letters_never_all_lie_below_their_own_things()
    {
        for (var seed = 0ul; seed < 12; seed++)
        {
            World.Clear(seed);
            ServiceLocator.Clear();
            Begin("""{ "rounds": 1 }""");
            var places = Cards("Letter").OrderBy(card => card.Object.Position.X).Select(card => card.rightPlace).ToList();
            Assert.NotEqual(places.Order(), places);
        }
    }

    [Fact]
    public void A_letter_stays_only_where_it_belongs_and_a_mistake_costs_a_star()
    {
        Begin("""{ "rounds": 2 }""");
        var (letter, home) = (Loose, Loose.Object.Position);
        Drag(letter, right: false);
        Assert.Equal((false, home, "WrongReaction"), (letter.complete, letter.Object.Position, game.currentCommand));
        Drag(letter, right: true);
        Assert.Equal((true, "RightReaction"), (letter.complete, game.currentCommand));
        Assert.Equal((1, 1, 2), (Record.rounds[0].userWrongCount, Record.rounds[0].userRightCount, game.CountCurrentStars()));
        Drag(Loose, right: true);
        Drag(Loose, right: true);
        Until(() => Record.rounds.Length != 1, 20);
        Assert.Equal((true, 3, 3), (Record.rounds[0].success, Record.rounds[0].items.Count, Record.rounds[0].userRightCount));
        Assert.Equal(2, Record.rounds.Length);
    }

    [Fact]
    public void However_often_letters_hang_on_wrong_tags_Zimble_never_stops_before_the_name()
    {
        Begin("""{ "rounds": 1 }""");
        var voice = game.Host!.Object.Get<CharacterPivot>()!.AudioSource!;
        foreach (var letter in new[] { 0, 1, 1, 1, 2, 2, 2 })
        {
            Drag(Cards("Letter")[letter], right: false);
            Until(() => game.currentCommand != "WrongReaction", 10);
            Assert.DoesNotContain(Voices.LetterSound3_another, voice.Sound!.Name);
            Steps(300);
        }
    }

    [Fact]
    public void After_three_mistakes_the_easy_game_helps_but_never_takes_the_letter_from_the_hand()
    {
        Begin("""{ "gameMode": 1, "rounds": 3 }""");
        for (var i = 0; i < 3; i++) Drag(Loose, right: false);
        Steps(40);
        Assert.Equal("SayHelp3", game.currentCommand);
        Assert.Equal(2, Cards("Letter").Count(card => !card.complete));

        for (var i = 0; i < 2; i++) Drag(Loose, right: false);
        var other = Cards("Letter").Last(card => !card.complete);
        // The third mistake with one hand, while the other holds the last letter but one.
        var held = Loose;
        Hands.Script.With(1).Press(held.Object).Wait(0.05f).Move(Spot.Of(300, 300), 0.2f).Wait(3);
        Drag(other, right: false);
        Steps(40);
        Assert.Equal((false, true), (held.complete, other.complete));
    }

    [Theory]
    [InlineData("""{ "rounds": 99, "cardsCount": 99 }""", 4, 19)]
    [InlineData("""{ "rounds": 0, "cardsCount": -1 }""", 2, 1)]
    [InlineData("""{ "rounds": 5, "gameMode": 1 }""", 3, 3)]
    public void A_block_gets_as_many_rounds_as_there_are_things(string data, int cards, int most)
    {
        Begin(data);
        Assert.Equal(cards, Cards("Letter").Count);
        Assert.InRange(game.Levels.Count, 1, most);
        Assert.All(game.Levels, level =>
        {
            Assert.Equal(cards, level.units.Select(unit => unit.First is "C" or "K" or "Q" ? "K" : unit.First).Distinct().Count());
            // No letter may belong to the other name of a thing: "лётчик" instead of "пилот".
            Assert.DoesNotContain(level.units, unit => level.units.Any(other => unit.Others.Contains(other.First)));
            Assert.False(UnwantedWords.In(level.units.Select(unit => unit.First)));
        });
    }

    /// <summary>Lines are found by their position. One thing more, and every letter would say another's name.</summary>
    [Fact]
    public void Lines_stand_where_things_and_letters_expect_them()
    {
        var ids = NameLines.ReplicsIds;
        Assert.Equal(220, ids.Count);
        Assert.All(ids.Take(NameLines.Things + NameLines.EasyThings), id => Assert.Contains(Things.All, thing => thing.Russian == id));
        Assert.Equal(Signs.Russian.Select(sign => sign.Sound).OfType<string>().Concat(Signs.English.Select(sign => sign.Name)),
            ids.Skip(NameLines.Things + NameLines.EasyThings).Take(NameLines.RussianLetters + NameLines.EnglishLetters));
    }
}
