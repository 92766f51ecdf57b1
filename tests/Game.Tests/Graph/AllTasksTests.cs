using System.Reflection;
using Game.Animation;
using Game.Characters;
using Game.Characters.Commands;
using Game.Characters.Friends;
using Game.Characters.Walls;
using Game.Effects;
using Game.Effects.Cameras;
using Game.Effects.Glows;
using Game.Effects.Switches;
using Game.Graph.Tasks;
using Game.Input;
using Game.Input.Positions;
using Game.Stories;
using Vorn.Loop;

namespace Game.Tests.Graph;

/// <summary>Runs every task that scripts can use: with a thing that can do everything, and without any.</summary>
public sealed class AllTasksTests : GameTest
{
    /// <summary>These go on until something else happens. Each tells what.</summary>
    static readonly Dictionary<string, string> Lasting = new()
    {
        ["CharacterTaskHint"] = "its state is left",
        ["WaitInteractSpeakTask"] = "its state is left",
        ["CharacterTaskGetPulledFromInsideFloor"] = "the child pulls",
        ["CharacterTaskIdleInsideFloor"] = "somebody helps him out",
        ["CharacterTaskWaitForSimpleFall"] = "he gets up",
        ["OpenMultiSceneTask"] = "the child comes back",
        ["CharacterTaskListenSpeech"] = "a minute is over",
    };

    /// <summary>Longer than the time-out of tasks that can get lost.</summary>
    const int Longest = 24;

    sealed class Stage : StoryScene
    {
        public override IReadOnlyList<string> MediaFolders => ["Showrooms/HideAndSeek", "Shared", "Sounds", "Graph"];
        protected override void PutSet()
        {
            PutFriend(CharacterNamesEnum.Zimble, 0.35f);
            PutFriend(CharacterNamesEnum.Zuri, 0.7f);
        }
        protected override void Tell() => Ask("Nothing", Zuri, InteractType.Tap, wish: () => [Pause(100000)], otherwise: () => []);
    }

    public static TheoryData<string> Tasks => [.. typeof(TaskSetActive).Assembly.GetTypes()
        .Where(type => type.Namespace == typeof(TaskSetActive).Namespace && type.IsSubclassOf(typeof(GraphTask)) && !type.IsAbstract && type != typeof(GraphCallbackTask)).Select(type => type.Name)];

    [Theory, MemberData(nameof(Tasks))]
    public void It_ends(string name)
    {
        Scenes.List("Stage", () => new Stage());
        var loading = Scenes.Open("Stage");
        while (!loading.Done) World.Step();
        Steps(5);
        var zimble = Scenes.Opened[0].Find("Zimble")!;
        var trouble = "";
        foreach (var withThing in new[] { false, true })
        {
            var type = typeof(TaskSetActive).Assembly.GetType($"{typeof(TaskSetActive).Namespace}.{name}")!;
            var task = Make(type, zimble);
            var graph = new SceneObject("script");
            graph.Add<Blackboard>(b =>
            {
                if (!withThing) return;
                b.Set("thing", Everything());
                b.Set("other", Everything());
            });
            graph.Add<GraphOwner>(o => o.Plan = new(() => task));
            for (var i = 0; i < Longest * 60 && (i < 3 || task.Running); i++) World.Step();
            if (task.Status == GraphStatus.Failure) trouble += $" fails {(withThing ? "with" : "without")} its thing;";
            if (task.Running && !Lasting.ContainsKey(name)) trouble += $" never ends {(withThing ? "with" : "without")} its thing;";
            graph.Destroy();
            Steps(2);
        }
        Assert.True(trouble == "", name + trouble);
    }

    static GraphTask Make(Type type, SceneObject who)
    {
        var maker = type.GetConstructors().MaxBy(c => c.GetParameters().Length)!;
        var task = (GraphTask)maker.Invoke([.. maker.GetParameters().Select(Sample)]);
        if (task is Game.Graph.CharacterTask friends) friends.characterTransform = who;
        return task;
    }

    /// <summary>A thing can't move into itself.</summary>
    static object? Sample(ParameterInfo p) => p.ParameterType == typeof(Param<SceneObject?>) && p.Position % 2 == 1
        ? Param.Named<SceneObject?>("other") : Sample(p.ParameterType, p.HasDefaultValue ? p.DefaultValue : null);

    static object? Sample(Type type, object? otherwise)
    {
        if (type == typeof(Param<SceneObject?>)) return Param.Named<SceneObject?>("thing");
        if (type.IsEnum) return otherwise is { } chosen && Convert.ToInt32(chosen) != 0 ? Enum.ToObject(type, chosen) : Enum.GetValues(type).GetValue(Math.Min(1, Enum.GetValues(type).Length - 1));
        if (type == typeof(Param<Template?>) || type == typeof(Param<Template>)) return Activator.CreateInstance(type);
        if (otherwise is not null) return otherwise;
        if (type == typeof(string)) return "HideAndSeek.start";
        if (type == typeof(float)) return 1f;
        if (type == typeof(int)) return 1;
        if (type == typeof(IReadOnlyList<string>)) return new[] { "HideAndSeek.start" };
        if (type == typeof(IReadOnlyList<IReadOnlyList<string>>)) return new[] { new[] { "HideAndSeek.start" } };
        if (type == typeof(Func<CharacterBehaviorController, Action?, CharacterCommandBase>))
            return (CharacterBehaviorController who, Action? done) => (CharacterCommandBase)new Game.Characters.Commands.Gestures.CharacterCommandGesture(who, GestureTypeEnum.Hello, done);
        return type.IsValueType || type.IsSubclassOf(typeof(Param)) ? Activator.CreateInstance(type) : type.IsArray ? Array.CreateInstance(type.GetElementType()!, 0) : null;
    }

    /// <summary>Can be carried, pressed, walked to, thrown and watched.</summary>
    static SceneObject Everything()
    {
        var thing = new SceneObject("thing") { Position = new(0.2f, 0.1f, 0) };
        thing.Add<BoxShape>(b => b.Size = new(0.2f));
        thing.Add<Body>(b => b.Kind = BodyKind.Kinematic);
        thing.Add<InteractableObject>();
        thing.Add<InteractPositionBase>();
        thing.Add<ActiveObjectAnimationController>();
        thing.Add<ActiveObjectBehaviorController>();
        thing.Add<FrustumPoint>();
        thing.Add<BumpEffect>();
        thing.Add<ShowOutlineEffect>();
        thing.Add<PulsingOutlineEffect>();
        thing.Add<PulsingOutline2DEffect>();
        thing.Add<Sprite>();
        thing.Add<Timeline>().Call(0.5f, () => { });
        return thing;
    }
}
