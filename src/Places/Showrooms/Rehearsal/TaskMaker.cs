using System.Reflection;
using Game.Characters.Walls;
using Game.Effects.Glows;
using Game.Input.Pads;
using Game.Input.Positions;
using Game.Script.Tasks;

namespace Places.Showrooms.Rehearsal;

/// <summary>Makes every task that scripts can use, by its name, with values that mean something on any stage. Its thing is on the blackboard.</summary>
public static class TaskMaker
{
    /// <summary>Where the tasks find their thing, and where they find another one.</summary>
    public const string Thing = "thing", Other = "other";
    /// <summary>A place at an edge of the picture and one in the floor, a way through the air, and a bubble with a picture and one with a number.</summary>
    public const string Edge = "edge", Pit = "pit", Route = "route", Sign = "sign", Number = "number";
    /// <summary>A line of "Showrooms/HideAndSeek".</summary>
    const string Line = "HideAndSeek.start";
    /// <summary>A picture that can blink.</summary>
    public const string Picture = "picture";

    public static IReadOnlyList<Type> All { get; } = [.. typeof(TaskSetActive).Assembly.GetTypes()
        .Where(type => type.Namespace == typeof(TaskSetActive).Namespace && type.IsSubclassOf(typeof(GraphTask)) && !type.IsAbstract && type != typeof(GraphCallbackTask))
        .OrderBy(type => type.Name, StringComparer.Ordinal)];

    public static GraphTask Make(Type type, SceneObject who)
    {
        var task = type.Name switch
        {
            // These have their settings as properties. The state called "Empty" leaves the stage as it is.
            nameof(PlaySoundTask) => new PlaySoundTask { target = Param.Named<SceneObject?>(Thing) },
            nameof(StopSoundTask) => new StopSoundTask { target = Param.Named<SceneObject?>(Thing) },
            nameof(GoToScenarioTask) => new GoToScenarioTask { scenario = "Empty" },
            _ => Construct(type)
        };
        if (task is CharacterTask friends) friends.characterTransform = who;
        return task;
    }

    static GraphTask Construct(Type type)
    {
        var maker = type.GetConstructors().MaxBy(c => c.GetParameters().Length)!;
        return (GraphTask)maker.Invoke([.. maker.GetParameters().Select(Sample)]);
    }

    /// <summary>A film shall be heard, sparks shall fly in the middle of the picture, and a friend says something of a group that he knows.</summary>
    static object? Sample(ParameterInfo p) => p.Name switch
    {
        "volumePercent" => (Param<int>)100,
        "distanceCoeff" => 0.9f,
        "screenXNormalized" or "screenYNormalized" => 0.5f,
        "soundBankReplyId" => "CorrectAction",
        "route" => Param.Named<List<SceneObject>>(Route),
        _ when p.ParameterType == typeof(Param<SceneObject?>) => Param.Named<SceneObject?>(ThingFor(p)),
        _ => Sample(p.ParameterType, p.HasDefaultValue ? p.DefaultValue : null)
    };

    static string ThingFor(ParameterInfo p) => p.Name switch
    {
        "targetPad" => Sign,
        "target" when p.Member.DeclaringType == typeof(ShowSimpleBubbleTask) => Sign,
        "target" when p.Member.DeclaringType == typeof(PlayImageColorPulsingEffect) => Picture,
        "targetRight" or "targetLeft" => Number,
        "highestPoint" => Edge,
        "targetPoint" when p.Member.DeclaringType == typeof(CharacterTaskFallInsideFloor) => Pit,
        "target" when p.Member.DeclaringType!.Name.EndsWith("ToFrustumPoint", StringComparison.Ordinal) => Edge,
        // A thing can't move into itself.
        _ => p.Position % 2 == 1 ? Other : Thing
    };

    static object? Sample(Type type, object? otherwise)
    {
        if (type.IsEnum) return otherwise is { } chosen && Convert.ToInt32(chosen) != 0 ? Enum.ToObject(type, chosen) : Enum.GetValues(type).GetValue(Math.Min(1, Enum.GetValues(type).Length - 1));
        if (type == typeof(Param<float>)) return (Param<float>)1.5f;
        if (type == typeof(Param<Template?>)) return (Param<Template?>)Bursts.Stars;
        if (otherwise is not null) return otherwise;
        if (type == typeof(string)) return Line;
        if (type == typeof(float)) return 1f;
        if (type == typeof(int)) return 1;
        if (type == typeof(IReadOnlyList<string>)) return new[] { Line };
        if (type == typeof(IReadOnlyList<IReadOnlyList<string>>)) return new[] { new[] { Line } };
        if (type == typeof(Func<CharacterBehaviorController, Action?, CharacterCommandBase>))
            return (CharacterBehaviorController who, Action? done) => (CharacterCommandBase)new CharacterCommandGesture(who, GestureTypeEnum.Hello, done);
        return type.IsValueType || type.IsSubclassOf(typeof(Param)) ? Activator.CreateInstance(type) : type.IsArray ? Array.CreateInstance(type.GetElementType()!, 0) : null;
    }

    /// <summary>Lets a thing with a collider be carried, pressed, walked to, thrown and watched, and splash.</summary>
    public static SceneObject CanDoEverything(this SceneObject thing)
    {
        if (thing.Get<Body>() is null) thing.Add<Body>(b => b.Kind = BodyKind.Kinematic);
        Need<InteractableObject>();
        Need<InteractPositionBase>();
        Need<ActiveObjectAnimationController>();
        Need<ActiveObjectBehaviorController>();
        Need<FrustumPoint>();
        Need<PadGroupController>();
        Need<BumpEffect>();
        Need<ShowOutlineEffect>();
        Need<PulsingOutlineEffect>();
        Need<PulsingOutline2DEffect>();
        Need<Speaker>();
        thing.Get<Speaker>()!.Sound = Media.Find<Sound>(Sounds.ClockLoop);
        thing.Add<ParticleSource>(p =>
        {
            Recipes.Drops(p);
            p.Rate = 30;
        });
        thing.Add<Timeline>().Call(0.5f, () => thing.Punch());
        return thing;

        void Need<T>() where T : Component, new()
        {
            if (thing.Get<T>() is null) thing.Add<T>();
        }
    }
}
