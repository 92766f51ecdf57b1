using Game.Play;
using Places.Games.Learning.LettersGame;

namespace Game.Tests.Games.Learning;

/// <summary>The rules of writing on the pond. Opened alone, the game has four letters of its own.</summary>
public sealed class LettersGameTests : BlockGameTest
{
    readonly LettersGameController game;
    readonly LettersGameOutputParameters record;

    // The friend has no English words for Russian letters.
    protected override bool SeeksTrouble => true;

    public LettersGameTests()
    {
        game = Begin<LettersGameController>("LettersGame");
        record = (LettersGameOutputParameters)game.GetOutputParameters();
    }

    void WaitForLine(int line)
    {
        Until(() => game.Waiting is not null && game.currentRound == line, 90);
        Steps(10);
    }

    Spot OnPage(float x, float y) => Camera.Main!.ToScreen(game.maskLayer.ToWorld(new(x - 0.5f, y - 0.5f, 0)));

    void Scribble(Spot from, Spot to, float seconds = 0.3f)
    {
        Hands.Script.Drag(from, to, seconds);
        while (HandScript.Busy) World.Step();
        Steps(5);
    }

    [Fact]
    public void A_line_is_done_when_it_is_painted_and_scribbling_beside_it_makes_the_letter_blink()
    {
        Assert.Equal(4, record.rounds.Length);
        WaitForLine(1);
        // Nobody begins, so he asks for the letter again.
        Steps(60 * 5 + 20);
        Assert.True(CharactersService.SomebodySpeaks);
        for (var i = 0; i < 5; i++) Scribble(OnPage(0.4f, 0.02f), OnPage(0.6f, 0.02f));
        Assert.Equal((5, 0, 1), (record.rounds[0].userWrongCount, record.rounds[0].userRightCount, record.rounds[0].blinkingHints));
        Steps(130);
        // Half of the left leg of "А", then all of it.
        Scribble(OnPage(0.49f, 0.89f), OnPage(0.36f, 0.5f));
        Assert.Equal((5, 1, 1), (record.rounds[0].userWrongCount, record.rounds[0].userRightCount, game.currentRound));
        Scribble(OnPage(0.36f, 0.5f), OnPage(0.21f, 0.12f));
        Assert.Equal((2, 2), (record.rounds[0].userRightCount, game.currentRound));

        // Who pokes the host writes nothing, and neither do fingers on the parents' page.
        Hands.Script.Tap(game.Host!.Object);
        Steps(30);
        var page = PutPage();
        Scribble(OnPage(0.4f, 0.02f), OnPage(0.6f, 0.02f));
        page.Destroy();
        Assert.Equal(5, record.rounds[0].userWrongCount);

        // Nobody does anything: first he says it, then the otter skates the line again, and the child's finger sends her away.
        Steps(60 * 14);
        Assert.True(record.rounds[0].hints >= 2);
        Scribble(OnPage(0.49f, 0.89f), OnPage(0.8f, 0.12f), 1);
        WaitForLine(3);
        Scribble(OnPage(0.32f, 0.36f), OnPage(0.68f, 0.36f), 1);
        Assert.Equal((true, false), (record.rounds[0].success, record.rounds[1].success));
    }

    [Fact]
    public void Who_cant_wait_touches_the_ice_and_still_sees_all_lines()
    {
        var pictures = 0;
        game.OnPicture += _ => pictures++;
        Steps(90);
        Hands.Script.Tap(OnPage(0.5f, 0.5f));
        Steps(30);
        Assert.True(game.HasBegun);
        while (!game.tutorialBrush.Active) World.Step();
        Hands.Script.Tap(OnPage(0.5f, 0.5f));
        Steps(120);
        // The empty letter, its three lines, and the first one again.
        Assert.Equal((1, 5), (game.currentRound, pictures));
    }

    [Theory]
    [InlineData("""{ "rounds": ["ж", "§", "7"] }""", 2)]
    [InlineData("""{ "rounds": ["§"], "shuffle": 7 }""", 4)]
    [InlineData("""{ "rounds": "Ж" }""", 4)]
    public void A_block_can_ask_only_for_what_can_be_written(string data, int letters)
    {
        game.InitData(Json.Parse(data) as Dictionary<string, object?>);
        Assert.Equal(letters, record.rounds.Length);
    }

    [Fact]
    public void The_editor_shows_each_picture_with_its_curve()
    {
        var page = new SceneObject("Page").Add<Model>(m => m.Mesh = Forms.Page());
        var editor = new SceneObject("Editor").Add<LettersGameEditor>(e => e.renderer = page);
        foreach (var (name, index, complaint) in new[] { ("ж", 1, null), ("Ж", 9, "Letter index not found : 9"), ("??", 0, "Letter name not found : ??") })
        {
            (editor.letterName, editor.letterIndex) = (name, index);
            var said = Lines(editor.UpdateLetter);
            Assert.Equal((complaint is null, complaint is null), (editor.Data is not null, page.Material.Texture is not null));
            Assert.Equal(complaint is null ? [] : [complaint], said);
        }
    }
}
