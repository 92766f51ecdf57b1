using Game.Script.Tasks;
using Game.Video;

namespace Places.Games.Vehicles.RescuoCartoonGame;

/// <summary>A cartoon with the child's own car. It is built when it is switched on, because only one of them plays.</summary>
public abstract class CarCartoon : Cartoon
{
    /// <summary>Who says what, and when.</summary>
    public List<(float At, SceneObject Who, string Line)> Lines { get; } = [];
    protected HeroCar Hero { get; private set; } = null!;
    /// <summary>The friends stand on its blackboard.</summary>
    public GraphOwner Graph { get; set; } = null!;

    /// <summary>The friends speak while the film runs. The block ends with it.</summary>
    public GraphPlan Script => new(() => new InTurn(
        [
            new InitSceneTask { interactCharacters = false }, Act.Call(Film.Play),
            .. Lines.SelectMany(line => new[] { Act.WaitUntil(() => Film.Position >= line.At), new Role(line.Who.Name).Say(line.Line) }),
            Act.WaitUntil(() => !Film.Playing), new ExitSessionBlockTask()
        ]) { GoesOn = true });

    public override void OnWake()
    {
        Hero = HeroCar.Create(Object);
        Graph.Board.Set(Hero.Driver.Name, Hero.Driver);
        base.OnWake();
    }

    protected override SceneObject Friend(CharacterNamesEnum who, float x, float y, int layer, float size = 3.2f, SceneObject? under = null)
    {
        var friend = base.Friend(who, x, y, layer, size, under);
        Graph.Board.Set(friend.Name, friend);
        return friend;
    }

    /// <summary>The line begins at this time, or as soon as the one before it has ended. Both languages should fit.</summary>
    protected override float Say(float at, SceneObject friend, string line)
    {
        Lines.Add((at, friend, line));
        return at;
    }

    /// <summary>The hero drives; the road is the height of the ground below his wheels.</summary>
    protected void Drive(float at, float x, float road, float seconds, Ease ease = Ease.SineBoth) => Move(at, Hero.Object, x, road + HeroCar.Height, seconds, ease);
}
