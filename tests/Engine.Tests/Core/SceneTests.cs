/*
 * Checks opening, closing and replacing scenes, which are only requested by a call and carried out
 * during later steps. The constructor lists two scenes made from Room: Hall succeeds, while Cellar
 * puts down an object and then throws, so there is something to clear away.
 */
namespace Engine.Tests.Core;

public class SceneTests : WorldTest
{
    sealed class Room(Action<Scene> build) : Scene
    {
        public Action[] Jobs { get; init; } = [];
        /// <summary>
        /// With no folders there is no media to load, so the tests can count on a few steps.
        /// </summary>
        public override IReadOnlyList<string> MediaFolders => [];
        public override IEnumerable<Action> MadeAhead => Jobs;
        public override void Build() => build(this);
    }

    public SceneTests()
    {
        Scenes.List("Hall", () => new Room(r => r.Put("door")));
        Scenes.List("Cellar", () => new Room(r => { r.Put("stairs"); throw new InvalidOperationException("too dark"); }));
    }

    static string Opened => string.Join(", ", Scenes.Opened.Select(s => s.Name));

    [Fact]
    public void Scenes_open_and_close_in_the_order_of_the_calls()
    {
        var coming = Scenes.Open("Hall");
        Assert.False(coming.Done);
        Steps(2);
        Assert.Equal(("Hall", true), (Opened, coming.Done));
        var old = Scenes.Opened[0];
        // Names are matched without regard to case. Closing and opening in the same frame must
        // give a new scene, not the old one kept.
        Scenes.Close("hall");
        Scenes.Open("Hall");
        Steps(3);
        Assert.True(Opened == "Hall" && Scenes.Opened[0] != old);

        // A child who wants to leave at once isn't kept in the scene.
        Scenes.Close("Hall");
        Scenes.Open("Hall");
        var going = Scenes.Close("Hall");
        Steps(4);
        Assert.Equal(("", true, false), (Opened, going.Done, Scenes.Busy));
    }

    [Fact]
    public void What_workers_make_ahead_is_ready_for_the_builder_and_takes_no_more_frames()
    {
        var (bread, found) = ("dough", "");
        // The condition is never true, so this just waits 50 milliseconds. Build would find
        // "dough" if it didn't wait for the workers.
        void Bake() { SpinWait.SpinUntil(static () => false, 50); bread = "bread"; }
        // The first job throws, which must stop neither the second nor the scene.
        Scenes.List("Bakery", () => new Room(_ => found = bread) { Jobs = [static () => throw new InvalidOperationException("burnt"), Bake] });
        Scenes.Open("Bakery");
        Steps(2);
        Assert.Equal(("Bakery", "bread"), (Opened, found));
    }

    [Fact]
    public void A_scene_that_fails_is_logged_and_leaves_nothing_behind()
    {
        Scenes.Open("Hall");
        var failing = Scenes.Open("Cellar");
        Assert.Contains("too dark", Assert.Single(Lines(() => Steps(3))));
        Assert.NotNull(failing.Error);
        Assert.Equal("Hall", Opened);
        // Sleeping objects are searched too, so stairs that were merely switched off would be
        // found.
        Assert.Null(Scenes.Find("stairs", sleeping: true));
    }

    /// <summary>
    /// The old scene may go only once the new one is built. Replacing Hall by itself then leaves
    /// one scene with one door, so the old door is gone.
    /// </summary>
    [Fact]
    public void A_scene_that_cannot_be_built_replaces_no_other()
    {
        Scenes.Open("Hall");
        Steps(2);
        Scenes.Replace("Cellar");
        Assert.Single(Lines(() => Steps(3)));
        Assert.Equal("Hall", Opened);
        Scenes.Replace("Hall");
        Steps(3);
        Assert.Single(Scenes.Opened);
        Assert.Single(Scenes.Opened[0].Objects);
    }
}
