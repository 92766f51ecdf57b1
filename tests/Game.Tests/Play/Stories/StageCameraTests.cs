using Game.Play.Stories;

namespace Game.Tests.Play.Stories;

public sealed class StageCameraTests : GameTest
{
    /// <summary>Vavo speaks, Zimble stands far to the left of him and Zuri close to his right.</summary>
    sealed class Speech : StoryScene
    {
        protected override void PutSet()
        {
            PutFriend(CharacterNamesEnum.Zimble, 0.2f);
            PutFriend(CharacterNamesEnum.Vavo, 0.7f);
            PutFriend(CharacterNamesEnum.Zuri, 0.9f);
        }

        protected override void Tell() => Act("Speech", () => [Near(Vavo), Pause(60)]);
    }

    public override void Dispose()
    {
        Screen.Shape(ScreenTurn.Landscape);
        base.Dispose();
    }

    [Theory]
    [InlineData(4 / 3f)]
    [InlineData(16 / 9f)]
    [InlineData(21 / 9f)]
    public void Nobody_is_cut_in_half_beside_the_one_who_is_shown(float shape)
    {
        Screen.Shape(ScreenTurn.Landscape, shape);
        Scenes.List("Speech", () => new Speech());
        var loading = Scenes.Open("Speech");
        while (!loading.Done) World.Step();
        Steps(300);
        foreach (var friend in new[] { "Zimble", "Vavo", "Zuri" })
        {
            var place = Scenes.Opened[0].Find(friend)!.Position;
            var (left, right) = (Seen(place - 0.3f * Vector3.UnitX), Seen(place + 0.3f * Vector3.UnitX));
            Assert.True(left == right, $"{friend} is cut");
        }

        static bool Seen(Vector3 place) => Camera.Main!.ToScreen(place).X is var x && x >= 0 && x <= Screen.Width;
    }
}
