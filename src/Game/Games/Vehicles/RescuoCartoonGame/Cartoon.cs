using Game.Flow.Tasks;
using Game.Graph;
using Game.Graph.Tasks;

namespace Game.Games.Vehicles.RescuoCartoonGame;

/// <summary>
/// A film in a flat world that is 10.8 units high, with (0, 0) in the middle. A cartoon first puts what there is to see, from back to front, and then tells in
/// order what happens when, in seconds:
/// <code>
/// var tub = Show(Pictures.Bathtub, 4, Ground, layer: 30);
/// Move(0.5f, tub, 7, Ground, seconds: 2);
/// Hear(2.5f, Sounds.Splash);
/// Say(3, vavo, Voices.Cartoon_stuck);
/// </code>
/// It is built when it is switched on, because only one of them plays.
/// </summary>
public abstract partial class Cartoon : Component
{
    public const float High = 10.8f;

    /// <summary>Friends are solid, so they need this many layers for themselves before and behind them.</summary>
    protected const int Body = 12;

    readonly List<(float At, GraphTask Line)> lines = [];
    readonly Dictionary<(SceneObject Thing, Kind Kind), List<Key3>> ways = [];
    SceneObject lens = null!;
    Camera eye = null!;

    enum Kind { Place, Turn, Size }

    /// <summary>Moves the set.</summary>
    protected Timeline Film { get; private set; } = null!;
    protected HeroCar Hero { get; private set; } = null!;
    /// <summary>The graph whose blackboard knows the friends.</summary>
    public GraphOwner Graph { get; set; } = null!;

    /// <summary>Puts the set and tells the story.</summary>
    protected abstract void Build();

    /// <summary>The friends speak and the film runs. The block ends with it.</summary>
    public GraphPlan Script => new(() => new InTurn(
        [
            new InitSceneTask { interactCharacters = false }, Act.Call(Film.Play),
            .. lines.OrderBy(line => line.At).SelectMany(line => new[] { Act.WaitUntil(() => Film.Position >= line.At), line.Line }),
            Act.WaitUntil(() => !Film.Playing), new ExitSessionBlockTask()
        ]) { GoesOn = true });

    public override void OnWake()
    {
        Film = Object.Add<Timeline>();
        eye = Camera.Main!;
        lens = new SceneObject("Lens", Object) { LocalPosition = new(0, 0, High) };
        Hero = HeroCar.Create(Object);
        Graph.Board.Set(Hero.Driver.Name, Hero.Driver);
        Build();
        foreach (var ((thing, kind), keys) in ways)
        {
            if (kind == Kind.Place) Film.Place(thing, [.. keys]);
            else if (kind == Kind.Turn) Film.Turn(thing, [.. keys]);
            else Film.Scale(thing, [.. keys]);
        }
        // The first moment is there before the curtain lifts.
        Film.Position = 0;
    }

    public override void OnLateFrame()
    {
        var at = lens.LocalPosition;
        (eye.Object.Position, eye.FlatHeight) = (new(at.X, at.Y, eye.Object.Position.Z), at.Z);
    }

    // ---- what happens ----

    protected void Move(float at, SceneObject thing, float x, float y, float seconds, Ease ease = Ease.SineBoth) =>
        Go(at, thing, Kind.Place, thing.LocalPosition, new(x, y, thing.LocalPosition.Z), seconds, ease);
    /// <summary>Angles aren't shortened: from 0 to 720 it turns twice.</summary>
    protected void Turn(float at, SceneObject thing, float degrees, float seconds, Ease ease = Ease.SineBoth) =>
        Go(at, thing, Kind.Turn, thing.LocalAngles, thing.LocalAngles with { Z = degrees }, seconds, ease);
    protected void Size(float at, SceneObject thing, float size, float seconds, Ease ease = Ease.SineBoth) =>
        Go(at, thing, Kind.Size, thing.LocalScale, new(size), seconds, ease);
    /// <summary>The camera shows this place, and so much of the world's height.</summary>
    protected void Look(float at, float x, float y, float height, float seconds, Ease ease = Ease.SineBoth) =>
        Go(at, lens, Kind.Place, lens.LocalPosition, new(x, y, height), seconds, ease);

    void Go(float at, SceneObject thing, Kind kind, Vector3 now, Vector3 to, float seconds, Ease ease)
    {
        if (!ways.TryGetValue((thing, kind), out var keys)) ways[(thing, kind)] = keys = [new(0, now)];
        keys.Add(new(at, keys[^1].Value));
        keys.Add(new(at + seconds, to, ease));
    }

    protected void Hear(float at, string sound, float volume = 1) => Film.Call(at, () => Noise(sound, volume));
    protected void Do(float at, Action what) => Film.Call(at, what);
    /// <summary>His whole body does this, such as "Fall" or "Sit", until it does something else.</summary>
    protected void Play(float at, SceneObject friend, string state) => Film.Act(at, friend.Get<CharacterAnimationController>()!.Animator, state);
    protected void Gesture(float at, SceneObject friend, GestureTypeEnum gesture) =>
        Do(at, () => _ = new ActionGesture(friend.Get<CharacterAnimationController>()!, gesture));
    /// <summary>The line begins at this time, or as soon as the one before it has ended.</summary>
    protected void Say(float at, SceneObject friend, string line, GestureTypeEnum with = GestureTypeEnum.None) =>
        lines.Add((at, new Role(friend.Name).Say(line, with)));
    /// <summary>The film is at least so long.</summary>
    protected void End(float at) => Film.Call(at, static () => { });
}
