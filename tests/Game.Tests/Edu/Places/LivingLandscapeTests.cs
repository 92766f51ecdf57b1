using Game.Edu.Catalogue;
using Game.Edu.Flow;
using Game.Edu.Layouts;
using Game.Flow.Models;
using Game.Play.Kit;

namespace Game.Tests.Edu.Places;

/// <summary>In each exercise something in the landscape answers a finger, and never stands in the way of the child's task.</summary>
public sealed class LivingLandscapeTests : PlayedExerciseTest
{
    const int Step = 24;
    /// <summary>Small hands hit nothing smaller.</summary>
    const float Least = 0.09f * 1080;

    public static TheoryData<string, float> Exercises
    {
        get
        {
            EduGameMockDataBuilder.InitMockData();
            TheoryData<string, float> all = [];
            foreach (var name in EduGameMockDataBuilder.GetAllGameNames())
                foreach (var shape in new[] { 16 / 9f, 4 / 3f }) all.Add(name, shape);
            return all;
        }
    }

    [Theory]
    [MemberData(nameof(Exercises))]
    public void A_touch_on_the_landscape_is_heard_and_seen_at_once_and_is_no_answer(string name, float shape)
    {
        Screen.Shape(ScreenTurn.Landscape, shape);
        try
        {
            var rules = Open(LocalBlocks.Load(name)!);
            var progress = 0;
            rules.OnUpdateRoundProgress += answers => progress = answers;
            var land = ServiceLocator.Resolve<EduInjectionService>()!.Land!;
            var (thing, spot) = Living(land);
            Assert.True(thing is not null, "nothing answers, or it is too small");

            var before = Look(thing);
            Hands.Script.Press(spot).Wait(0.1f).Release();
            Steps(2);
            Assert.False(thing.Get<Speaker>()!.Silent);
            Assert.NotEqual(before, Look(thing));
            Steps(120);
            Assert.Equal((null, 0, 0), (rules.LastAnswer, progress, rules.outputparameters.roundLogs[^1].failsCount));
            // All that can be tapped or dragged lies before it.
            var board = rules.Object.GetBelow<EduLayoutBase>()!;
            foreach (var (slot, _) in board.GameElements.Where(pair => pair.Key.Get<InteractableObject>() is { Enabled: true } && Screen.Shows(Camera.Main!.ToScreen(pair.Key.Position))))
                Assert.Null(Answering(land, Camera.Main!.ToScreen(slot.Position)));
        }
        finally { Screen.Shape(ScreenTurn.Landscape); }
    }

    [Fact]
    public void A_kite_is_caught_by_its_tail_too()
    {
        var rules = Open(LocalBlocks.Load("sameDifferent.control")!);
        var kite = rules.Object.GetBelow<EduLayoutBase>()!.GameElements.Keys.First();
        Hands.Script.Tap(kite.Find("Point")!.Find("EduKiteTail")!, 0.1f);
        Steps(20);
        Assert.NotNull(rules.LastAnswer);
    }

    /// <summary>The largest thing of the landscape that a finger reaches, and a place where it does.</summary>
    static (SceneObject? Thing, Vector3 Spot) Living(SceneObject land)
    {
        var found = new Dictionary<SceneObject, List<Vector3>>();
        for (var y = Step / 2; y < Screen.Height; y += Step)
            for (var x = Step / 2; x < Screen.Width; x += Step)
                if (Answering(land, new(x, y, 0)) is { } thing)
                {
                    if (!found.TryGetValue(thing, out var spots)) found[thing] = spots = [];
                    spots.Add(new(x, y, 0));
                }
        var (largest, reached) = found.Where(pair => Wide(pair.Value, 0) >= Least && Wide(pair.Value, 1) >= Least).OrderByDescending(pair => pair.Value.Count).FirstOrDefault();
        if (largest is null) return default;
        var middle = new Vector3(reached.Average(spot => spot.X), reached.Average(spot => spot.Y), 0);
        return (largest, reached.MinBy(spot => Vector3.Distance(spot, middle)));

        static float Wide(List<Vector3> spots, int axis) => spots.Max(spot => spot[axis]) - spots.Min(spot => spot[axis]) + Step;
    }

    /// <summary>What hears a finger there, if it belongs to the landscape.</summary>
    static SceneObject? Answering(SceneObject land, Vector3 pixel)
    {
        // The walls of the stage are out of the way.
        if (!Picking.Ray(Camera.Main!.RayAt(pixel), out var hit, ~Layers.Mask("IgnoreRaycast"))) return null;
        var thing = hit.Object;
        while (thing is not null && thing.Get<IPress>() is null) thing = thing.Parent;
        for (var above = thing; above is not null; above = above.Parent) if (above == land) return thing;
        return null;
    }

    static string Look(SceneObject thing) => string.Join(' ', thing.AllBelow<Model>().Select(part => part.Object.Matrix));
}
