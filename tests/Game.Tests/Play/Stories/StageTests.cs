using Game.Play.Stories;
using Game.Sets;

namespace Game.Tests.Play.Stories;

/// <summary>What every stage does by itself: Zuri walks across it, and a stone lies there.</summary>
public sealed class StageTests : GameTest
{
    sealed class Walk : StoryScene
    {
        public static int Clicks { get; set; }

        public override IReadOnlyList<string> MediaFolders => ["Shared", "Sounds", "Sets"];

        protected override void PutSet()
        {
            PutFriend(CharacterNamesEnum.Zuri, 0.2f);
            Put("There").Position = Spot(0.7f);
            var stone = Put("Stone");
            stone.Position = Spot(0.4f) + new Vector3(0, 0.4f, 0);
            stone.Add<Model>(m => (m.Mesh, m.Material) = (Forms.Ball(0.2f), new()));
            stone.Answers(Sounds.Knock_1, () => Clicks++);
        }

        protected override void Tell() => Act("Walk", () => [Pause(1), Near(Zuri), Zuri.Walk(Find("There")), Pause(60)]);
    }

    readonly SceneObject zuri;
    readonly Camera eye;
    readonly Vector3 home;

    public StageTests()
    {
        Walk.Clicks = 0;
        Scenes.List("Walk", () => new Walk());
        var loading = Scenes.Open("Walk");
        while (!loading.Done) World.Step();
        Steps(20);
        (zuri, eye) = (Scenes.Opened[0].Find("Zuri")!, Camera.Main!);
        home = eye.Object.Position;
    }

    [Fact]
    public void The_picture_comes_near_to_a_friend_and_goes_back_while_the_child_carries_him()
    {
        Steps(60 * 8);
        var near = eye.Object.Position;
        Assert.True(near.Z > home.Z + 1);
        Assert.InRange(eye.ToView(zuri.Position).X, 0.25f, 0.75f);
        Assert.InRange(eye.ToView(zuri.Position).Y, 0, 0.2f);

        var belly = Spot.Of(() => eye.ToScreen(zuri.Position + new Vector3(0, 0.35f, 0)));
        Hands.Script.Drag(belly, Spot.Of(900, 800), 3);
        Steps(60 * 2 + 30);
        Assert.Equal(home.Z, eye.Object.Position.Z, 0.05f);
        Steps(60 * 12);
        Assert.Equal(near.Z, eye.Object.Position.Z, 0.1f);
    }

    [Fact]
    public void Whoever_has_arrived_turns_to_the_child()
    {
        Steps(60 * 8);
        Assert.Equal(Scenes.Opened[0].Find("There")!.Position.X, zuri.Position.X, 0.1f);
        Assert.InRange(MathF.Abs(zuri.AngleTo(home with { Y = 0 })), 0, 50);
    }

    [Fact]
    public void A_thing_of_the_set_answers_a_finger()
    {
        Hands.Script.Tap(Spot.Of(() => eye.ToScreen(Scenes.Opened[0].Find("Stone")!.Position)));
        Steps(10);
        Assert.Equal(1, Walk.Clicks);
    }
}
