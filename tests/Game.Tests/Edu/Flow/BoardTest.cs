using Game.Edu.Data;
using Game.Edu.Elements;
using Game.Edu.Flow;
using Game.Edu.Layouts;
using Game.Play.Kit;
using Game.Tests.Input;

namespace Game.Tests.Edu.Flow;

/// <summary>
/// The rules of an exercise and its board, before an empty landscape and without a host, so that only the child's hands decide how long it takes. Things are cubes
/// whose number is their count; two of the same number look alike.
/// </summary>
public abstract class BoardTest<TRules> : HandsTest where TRules : EduBaseGameController, new()
{
    protected const string Land = "Backgrounds/Test";

    protected TRules Rules { get; private set; } = null!;
    protected SceneObject Place { get; private set; } = null!;
    protected EduLayoutBase Board => Place.GetBelow<EduLayoutBase>()!;
    protected IEnumerable<EduRoundLog> Rounds => Rules.outputparameters.roundLogs;
    protected bool Over { get; private set; }

    protected BoardTest()
    {
        EduElements.ListAll();
        EduLayouts.ListAll();
        Template.List(EduResourceLoader.GetResourceKey(Land), () => new SceneObject("Land"));
    }

    protected void Begin(string type, Dictionary<string, object?> layout, int maxFails, params object[] rounds)
    {
        Place = new("Exercise");
        Place.Add<EduHintController>();
        var shared = Place.Add<EduInjectionService>();
        Rules = Place.Add<TRules>();
        Rules.OnGameEnd += () => Over = true;
        shared.InitGameController(Rules);
        Rules.InitData(new()
        {
            gameName = "test", template = type, maxFails = maxFails, backId = Land, rounds = [.. rounds], layout = new(layout) { ["Mechanics"] = type }
        });
        Steps(120);
    }

    protected static EduGameElement Cube(int number, string key = "", int takes = 0, bool correct = false) => new()
    {
        view = new() { contentId = "Primitives/Cube", count = number }, balance = new() { isCorrectAnswer = correct, pairKey = key, capacity = takes },
        elemType = takes > 0 ? EduGameElementType.Container : EduGameElementType.Empty
    };

    /// <summary>The slot that shows the cube of this number.</summary>
    protected SceneObject Slot(int number, SceneObject[]? among = null) =>
        Board.GameElements.First(pair => pair.Value.view!.count == number && (among ?? Board.Items).Contains(pair.Key)).Key;

    /// <summary>Until the rules ask for the next answer, or the exercise is over.</summary>
    protected void Settle(int seconds = 4) => Steps(seconds * 60);
}
