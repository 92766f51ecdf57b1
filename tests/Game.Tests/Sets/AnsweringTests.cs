/*
 * A small scene with one plank, opened through the scene list, checks how large the touch box of
 * an answering thing becomes.
 */
using Game.Sets;

namespace Game.Tests.Sets;

public class AnsweringTests : GameTest
{
    sealed class Shelf : Scene
    {
        public override IReadOnlyList<string> MediaFolders => [];

        public override void Build()
        {
            var plank = Put("Plank");
            plank.Add<Model>(m => m.Mesh = Forms.Box(new(2, 1, 0.5f), 0));
            plank.Answers(Sounds.Knock_1);
            plank.Angles = new(0, 90, 0);
            plank.Show("Cup", Forms.Box(new(1, 5, 1), 0), default, "#FFFFFF");
        }
    }

    [Fact]
    public void A_thing_hears_fingers_around_what_was_seen_of_it_however_it_is_turned_later()
    {
        Scenes.List("Shelf", static () => new Shelf());
        Scenes.Open("Shelf");
        Steps(4);
        // The mesh of 2, 1 and 0.5 grows by 15 percent to 2.3, 1.15 and 0.575. The turn and the
        // tall cup come after Answers and must not change that.
        var size = Scenes.Opened.Single(s => s.Name == "Shelf").Find("Plank")!.Get<BoxShape>()!.Size;
        Assert.True((size - new Vector3(2.3f, 1.15f, 0.575f)).Length() < 0.01f, $"{size}");
    }
}
