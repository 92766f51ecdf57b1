using Game.Input;
using Game.Script;
using Places.Games.Puzzles.RotatePuzzleGame;

namespace Game.Tests.Games.Puzzles;

public sealed class RotatePuzzleGameTests : BlockGameTest
{
    RotatePuzzleGameController game = null!;

    List<SceneObject> Begin(int size = 2)
    {
        game = Begin<RotatePuzzleGameController>("RotatePuzzleGame", $$"""{ "cols": {{size}} }""");
        Until(() => game.currentCommand is not null, 20);
        return [.. game.SpriteParent.AllBelow<InteractableObject>().Select(part => part.Object)];
    }

    static int Turned(SceneObject part) => (int)MathF.Round(part.LocalAngles.Z / 90) & 3;

    static void Tap(SceneObject part)
    {
        part.Get<InteractableObject>()!.InjectInput(InputType.Click);
        // A second tap while it turns is ignored.
        Steps(20);
        part.Get<InteractableObject>()!.InjectInput(InputType.Click);
        Steps(60);
    }

    [Fact]
    public void Each_part_counts_once_and_the_last_one_completes_the_picture()
    {
        var parts = Begin();
        var twisted = parts.Count(part => Turned(part) != 0);
        Assert.NotEqual(0, twisted);
        // Once around, and it stands as before.
        for (var i = 0; i < 4; i++) Tap(parts[0]);
        foreach (var part in parts)
            while (Turned(part) != 0)
            {
                Assert.NotEqual(nameof(CharacterGameCommand.FinishGame), game.currentCommand);
                Tap(part);
            }
        Assert.Equal(nameof(CharacterGameCommand.FinishGame), game.currentCommand);
        Assert.Equal(twisted, ((RotatePuzzleGameOutputParameters)game.GetOutputParameters()).solvedParts);
    }

    [Fact]
    public void Zimble_is_glad_about_each_part_as_soon_as_he_has_explained_the_game()
    {
        var twisted = Begin(3).FindAll(part => Turned(part) != 0);
        TurnUpright(twisted[0]);
        Assert.Equal(nameof(CharacterGameCommand.StartGame), game.currentCommand);
        Until(() => game.currentCommand == nameof(CharacterGameCommand.Idle), 20);
        TurnUpright(twisted[1]);
        Assert.Equal(nameof(CharacterGameCommand.RightReaction), game.currentCommand);

        static void TurnUpright(SceneObject part)
        {
            while (Turned(part) != 0) Tap(part);
        }
    }

    [Fact]
    public void Who_always_turns_upright_parts_away_sees_them_hold_fast()
    {
        var parts = Begin();
        // This one stays twisted, so the picture is never whole.
        var other = parts.Find(part => Turned(part) != 0)!;
        var part = parts.Find(part => part != other)!;
        for (var i = 0; i < 30; i++) Tap(part);
        Assert.Equal(0, Turned(part));
        Assert.Single(Hint.Way);
        var before = Turned(other);
        Tap(other);
        Assert.Equal((before + 1) % 4, Turned(other));
    }
}
