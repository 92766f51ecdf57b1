using Game.Edu.Flow;
using Game.Edu.Layouts;
using Game.Flow.Models;
using Game.Edu.Catalogue;

namespace Game.Tests.Edu.Places;

/// <summary>Ten animals, and a seat for each that is wanted.</summary>
public sealed class SeatsTests : PlayedExerciseTest
{
    [Theory]
    [InlineData("amount6to10.educational.3", 16 / 9f, 6), InlineData("amount6to10.educational.3", 4 / 3f, 6)]
    [InlineData("numbers6to10.educational.3", 16 / 9f, 7), InlineData("numbers6to10.educational.3", 4 / 3f, 7)]
    public void An_animal_that_is_sent_off_goes_on_by_itself_and_the_others_wait_for_the_child(string name, float shape, int wanted)
    {
        EduGameMockDataBuilder.InitMockData();
        Screen.Shape(ScreenTurn.Landscape, shape);
        try
        {
            var rules = Open(LocalBlocks.Load(name)!);
            var board = rules.Object.GetBelow<EduLayoutBase>()!;
            Steps(120);
            var seats = board.Targets[0].Children.Where(child => child.Name is Pictures.EduPillow or Pictures.EduMat).ToList();
            Assert.Equal(wanted, seats.Count);
            Assert.All(seats, seat => Assert.True(Pixels(seat).Y >= 130, $"{Pixels(seat)}"));

            var (seated, hippo) = (0, board.GameElements.First(pair => pair.Value.view!.contentId == "Animals/Hippo").Key);
            rules.OnUpdateRoundProgress += count => seated = count;
            var from = Camera.Main!.ToScreen(hippo.Position);
            // The wrong way, and a short one in the right direction.
            foreach (var (way, expected) in new[] { (-200, 0), (200, 1) })
            {
                Hands.Script.Drag(from, from + new Vector3(way, 0, 0), 0.4f);
                Steps(60 * 6);
                Assert.Equal(expected, seated);
            }
        }
        finally { Screen.Shape(ScreenTurn.Landscape); }
    }

    [Theory]
    [InlineData("amount6to10.educational.3", 3), InlineData("numbers6to10.educational.3", 2.4f)]
    public void The_child_sees_who_sleeps_on_Vavo_and_hears_the_song_before_all_leave(string name, float seconds)
    {
        EduGameMockDataBuilder.InitMockData();
        var rules = Open(LocalBlocks.Load(name)!);
        var board = rules.Object.GetBelow<EduLayoutBase>()!;
        Steps(120);
        var ended = false;
        rules.OnRoundEnd += _ => ended = true;
        foreach (var animal in board.Items)
        {
            if (rules.RoundIsDone) break;
            var from = Camera.Main!.ToScreen(animal.Position);
            Hands.Script.Drag(from, from + new Vector3(200, 0, 0), 0.3f);
            Steps(60);
        }
        Assert.True(rules.RoundIsDone);
        // The last one was let go a moment ago.
        Steps((int)((seconds - 1) * 60));
        Assert.False(ended);
        Steps(60 * 5);
        Assert.True(ended);
    }

    static Vector3 Pixels(SceneObject picture)
    {
        var seen = picture.Get<Sprite>()!.Bounds;
        return Camera.Main!.ToScreen(seen.Max) - Camera.Main.ToScreen(seen.Min);
    }
}
