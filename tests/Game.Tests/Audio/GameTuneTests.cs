using Studio.Sound;

namespace Game.Tests.Audio;

/// <summary>The rules by which a tune is good without anybody's ears.</summary>
public class GameTuneTests
{
    const string Good = """
        tempo 112
        key C
        part part1
        chords C G
        melody marimba 0.8 0 c5 e5 g5 e5 c5 d5 e5 g5 | d5 b4 d5 g5 b5 g5 d5 b4
        marks Fall . . . | Air . Fall .
        """;

    [Theory]
    [InlineData("", "", null)]
    [InlineData("tempo 112", "tempo 140", "100 to 120")]
    [InlineData("chords C G", "chords Am G", "begin on")]
    [InlineData("chords C G", "chords C C", "end on the fifth")]
    [InlineData("part part1", "part part1 home", "end at home")]
    [InlineData("c5 d5 e5 g5", "c5 d#5 e5 g5", "in eighth 6 isn't in the key")]
    [InlineData("c5 e5 g5 e5", "c5 b5 c5' e5", "doesn't turn back")]
    [InlineData("g5 e5 c5 d5", "g5 e5 f5 c5", "doesn't move on by a step")]
    [InlineData("Fall . . . |", "Fall . . . | . . . . |", "behind the end")]
    [InlineData("c5 d5 e5 g5 |", ". d5 e5 g5 |", null)]
    [InlineData("| d5 b4", "| . b4", "nothing is struck on the mark Air")]
    public void A_tune_that_breaks_a_rule_is_refused(string part, string instead, string? problem)
    {
        var said = new GameTune((part.Length > 0 ? Good.Replace(part, instead) : Good).Split('\n')).Check();
        if (problem is null) Assert.Empty(said);
        else Assert.Contains(said, line => line.Contains(problem, StringComparison.Ordinal));
    }
}
