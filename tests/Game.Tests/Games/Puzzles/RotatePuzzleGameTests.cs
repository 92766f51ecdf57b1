using Game.Input;
using Game.Script;
using Game.Tests.Games.Learning;
using Places.Games.Puzzles.RotatePuzzleGame;

namespace Game.Tests.Games.Puzzles;

public sealed class RotatePuzzleGameTests : BlockGameTest
{
    [Fact]
    public void Each_part_counts_once_and_the_last_one_completes_the_picture()
    {
        var game = Begin<RotatePuzzleGameController>("RotatePuzzleGame", """{ "cols": 2, "rows": 2 }""");
        Assert.True(Until(() => game.currentCommand is not null, 20));
        List<SceneObject> parts = [.. game.SpriteParent.AllBelow<InteractableObject>().Select(part => part.Object)];
        var twisted = parts.FindAll(part => Turned(part) != 0);
        Assert.NotEmpty(twisted);
        // Once around, and it stands as before.
        for (var i = 0; i < 4; i++) Tap(parts[0]);
        foreach (var part in parts)
            while (Turned(part) != 0)
            {
                Assert.NotEqual(nameof(CharacterGameCommand.FinishGame), game.currentCommand);
                Tap(part);
            }
        Assert.Equal(nameof(CharacterGameCommand.FinishGame), game.currentCommand);
        Assert.Equal(twisted.Count, ((RotatePuzzleGameOutputParameters)game.GetOutputParameters()).solvedParts);

        static int Turned(SceneObject part) => (int)MathF.Round(part.LocalAngles.Z / 90) & 3;

        void Tap(SceneObject part)
        {
            part.Get<InteractableObject>()!.InjectInput(InputType.Click);
            // A second tap while it turns is ignored.
            Steps(20);
            part.Get<InteractableObject>()!.InjectInput(InputType.Click);
            Steps(60);
        }
    }
}
