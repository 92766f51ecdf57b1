using Game.Script.Tasks;

namespace Places.Games.Vehicles.RescuoCartoonGame;

/// <summary>
/// A film in a flat world that is 10.8 units high, with (0, 0) in the middle. A cartoon first puts what there is to see, from back to front, and then tells in
/// order what happens when, in seconds:
/// <code>
/// var tub = Show(Pictures.BathtubFront, 4, Road, layer: 30);
/// Move(0.5f, tub, 7, Road, seconds: 2);
/// Hear(2.5f, Sounds.Splash);
/// Say(3, vavo, Voices.Cartoon_tub_stuck);
/// </code>
/// It is built when it is switched on, because only one of them plays.
/// </summary>
public abstract partial class Cartoon : Component
{
    /// <summary>Who says what, and when.</summary>
    public List<(float At, SceneObject Who, string Line)> Lines { get; } = [];
    /// <summary>Moves the set.</summary>
    public Timeline Film { get; private set; } = null!;
    protected HeroCar Hero { get; private set; } = null!;
    /// <summary>The friends stand on its blackboard.</summary>
    public GraphOwner Graph { get; set; } = null!;

    /// <summary>Puts the set and tells the story.</summary>
    protected abstract void Build();

    /// <summary>The friends speak while the film runs. The block ends with it.</summary>
    public GraphPlan Script => new(() => new InTurn(
        [
            new InitSceneTask { interactCharacters = false }, Act.Call(Film.Play),
            .. Lines.SelectMany(line => new[] { Act.WaitUntil(() => Film.Position >= line.At), new Role(line.Who.Name).Say(line.Line) }),
            Act.WaitUntil(() => !Film.Playing), new ExitSessionBlockTask()
        ]) { GoesOn = true });

    public override void OnWake()
    {
        Film = Object.Add<Timeline>();
        noises = Object.Add<Speaker>();
        (eye, lens) = (Camera.Main!, new SceneObject("Lens", Object) { LocalPosition = new(0, 0, High) });
        Hero = HeroCar.Create(Object);
        Graph.Board.Set(Hero.Driver.Name, Hero.Driver);
        Build();
        foreach (var ((thing, way), keys) in ways) way(Film, thing, [.. keys]);
        foreach (var (thing, keys) in shown) Film.Active(thing, [.. keys]);
        // The first moment is there before the curtain lifts.
        Film.Position = 0;
        OnLateFrame();
    }

    /// <summary>The line begins at this time, or as soon as the one before it has ended. Both languages should fit.</summary>
    protected void Say(float at, SceneObject friend, string line) => Lines.Add((at, friend, line));
}
