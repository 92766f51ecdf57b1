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

    /// <summary>Red speaks, and beside him Vavo sleeps.</summary>
    sealed class Night : StoryScene
    {
        protected override void PutSet()
        {
            PutFriend(CharacterNamesEnum.Red, 0.4f);
            PutFriend(CharacterNamesEnum.Vavo, 0.76f);
        }

        protected override void Tell() => Act("Night", () => [Vavo.FallAsleep(), Near(Red), Pause(60)]);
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
        Play(new Speech());
        foreach (var friend in new[] { "Zimble", "Vavo", "Zuri" })
        {
            var place = Scenes.Opened[0].Find(friend)!.Position;
            var (left, right) = (Seen(place - 0.3f * Vector3.UnitX), Seen(place + 0.3f * Vector3.UnitX));
            Assert.True(left == right, $"{friend} is cut");
        }
    }

    [Fact]
    public void Who_sleeps_beside_the_one_who_is_shown_is_seen_from_head_to_tail()
    {
        Play(new Night());
        var vavo = Scenes.Opened[0].Find("Vavo")!.Position;
        Assert.True(Seen(vavo - 0.6f * Vector3.UnitX) && Seen(vavo + 0.6f * Vector3.UnitX));
    }

    void Play(Scene story)
    {
        Scenes.List("Story", () => story);
        var loading = Scenes.Open("Story");
        while (!loading.Done) World.Step();
        Steps(300);
    }

    static bool Seen(Vector3 place) => Camera.Main!.ToScreen(place).X is var x && x >= 0 && x <= Screen.Width;
}
