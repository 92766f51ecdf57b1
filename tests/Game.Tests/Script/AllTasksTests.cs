using Game.Play.Stories;
using Places.Showrooms.Rehearsal;

namespace Game.Tests.Script;

/// <summary>Runs every task that scripts can use: with a thing that can do everything, and without any.</summary>
public sealed class AllTasksTests : GameTest
{
    protected override bool SeeksTrouble => true;

    /// <summary>These go on until something else happens. Each tells what.</summary>
    static readonly Dictionary<string, string> Lasting = new()
    {
        ["CharacterTaskHint"] = "its state is left",
        ["WaitInteractSpeakTask"] = "its state is left",
        ["VideoPauseHintTask"] = "its state is left",
        ["CharacterTaskInterrupted"] = "the television is back",
        ["CharacterTaskGetPulledFromInsideFloor"] = "the child pulls",
        ["CharacterTaskIdleInsideFloor"] = "somebody helps him out",
        ["CharacterTaskWaitForSimpleFall"] = "he gets up",
        ["OpenMultiSceneTask"] = "the child comes back",
        ["CharacterTaskListenSpeech"] = "a minute is over",
        ["CharacterTaskDrag"] = "the child lets go",
        ["CharacterTaskPullFromInsideFloor"] = "the child pulls",
        ["CharacterTaskWaitForSwipesCount"] = "the child has swiped",
        ["CharacterTaskWaitForInputHandlerEvent"] = "the child touches him",
        ["ShakeHintTask"] = "the child shakes",
        ["OrderedSpeakTask"] = "its time is over",
        ["RandomSpeakTask"] = "its time is over",
    };

    /// <summary>What happens to the thing after the first frame.</summary>
    static readonly (string When, Action<SceneObject>? Happens)[] Things =
    [
        ("without its thing", null), ("with its thing", _ => { }), ("when its thing is destroyed", thing => thing.Destroy()), ("when its thing is switched off", thing => thing.Active = false),
    ];

    /// <summary>Seconds. Tasks that got lost end by their time-out, which is longer: a child would wait for nothing.</summary>
    const int Longest = 10;

    sealed class Stage : StoryScene
    {
        public override IReadOnlyList<string> MediaFolders => ["Showrooms/HideAndSeek", "Shared", "Sounds", "Sets"];
        protected override void PutSet()
        {
            PutFriend(CharacterNamesEnum.Zimble, 0.35f);
            PutFriend(CharacterNamesEnum.Zuri, 0.7f);
        }
        protected override void Tell() => Ask("Nothing", Zuri, InteractType.Tap, wish: () => [Pause(100000)], otherwise: () => []);
    }

    public static TheoryData<string> Tasks => [.. TaskMaker.All.Select(type => type.Name)];

    [Theory, MemberData(nameof(Tasks))]
    public void It_ends(string name)
    {
        Scenes.List("Stage", () => new Stage());
        var loading = Scenes.Open("Stage");
        while (!loading.Done) World.Step();
        Steps(5);
        var zimble = Scenes.Opened[0].Find("Zimble")!;
        var trouble = "";
        foreach (var (when, happens) in Things)
        {
            var task = TaskMaker.Make(TaskMaker.All.First(type => type.Name == name), zimble);
            var graph = new SceneObject("script");
            SceneObject[] things = happens is null ? [] : [Everything(), Everything()];
            graph.Add<Blackboard>(b =>
            {
                if (things is not [var thing, var other]) return;
                foreach (var name in new[] { TaskMaker.Thing, TaskMaker.Edge, TaskMaker.Pit, TaskMaker.Sign, TaskMaker.Number }) b.Set(name, thing);
                b.Set(TaskMaker.Other, other);
            });
            graph.Add<GraphOwner>(o => o.Plan = new(() => task));
            World.Step();
            foreach (var thing in things) happens!(thing);
            for (var i = 0; i < Longest * 60 && (i < 3 || task.Running); i++) World.Step();
            if (task.Status == GraphStatus.Failure) trouble += $" fails {when};";
            if (task.Running && !Lasting.ContainsKey(name)) trouble += $" never ends {when};";
            graph.Destroy();
            Steps(2);
        }
        Assert.True(trouble == "", name + trouble);
    }

    /// <summary>Can be carried, pressed, walked to, thrown and watched.</summary>
    static SceneObject Everything()
    {
        var thing = new SceneObject("thing") { Position = new(0.2f, 0.1f, 0) };
        thing.Add<BoxShape>(b => b.Size = new(0.2f));
        thing.Add<Sprite>();
        return thing.CanDoEverything();
    }
}
