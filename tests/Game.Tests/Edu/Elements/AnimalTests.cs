using Game.Edu.Elements;
using Game.Edu.Flow;
using Game.Effects.Switches;

namespace Game.Tests.Edu.Elements;

public sealed class AnimalTests : GameTest
{
    public AnimalTests()
    {
        EduElements.ListAll();
        new SceneObject("Heart").Add<CoroutineService>();
    }

    static SceneObject Animal(string kind) => Template.Named(EduResourceLoader.GetResourceKey($"Animals/{kind}"))!.Create();

    public static TheoryData<string> Kinds
    {
        get
        {
            EduElements.ListAll();
            return [.. EduElements.All.Where(id => id.StartsWith("Animals/", StringComparison.Ordinal)).Select(id => id["Animals/".Length..])];
        }
    }

    [Theory]
    [MemberData(nameof(Kinds))]
    public void Every_animal_is_whole_fits_into_its_box_and_answers(string kind)
    {
        var animal = Animal(kind);
        Steps(1);
        Assert.All(animal.AllBelow<Sprite>(sleeping: true), part => Assert.NotNull(part.Picture));
        // So many pieces has a sticker of it. The crocodile is none.
        if (kind != "AnimatedCrocodile") Assert.InRange(animal.Find("Whole")!.Children.Count, 5, 8);
        var (low, high) = (animal.Bounds.Min, animal.Bounds.Max);
        Assert.True(low.X > -1.15f && high.X < 1.15f && low.Y is > -1.1f and < -0.9f && high.Y < 1.15f, $"{low} {high}");
        Assert.True(Media.TryFind<Sound>(animal.Get<EduCounted>()!.Voice!, out _));
        var moves = animal.Get<Animator>()!;
        foreach (var trigger in new[] { "Click", "ClickWrong" })
        {
            moves.Fire(trigger);
            Steps(2);
            Assert.Equal(trigger, moves.State());
            Steps(110);
            Assert.StartsWith("Idle", moves.State());
        }
        moves.Fire("Sleep");
        Steps(600);
        Assert.Equal("Sleep", moves.State());
        moves.Fire("Wake");
        Steps(2);
        Assert.StartsWith("Idle", moves.State());
    }

    [Fact]
    public void Now_and_then_an_animal_moves_a_little_but_not_while_it_is_busy()
    {
        var animal = Animal("Zebra");
        var (mood, moves) = (animal.Get<EduGamesAnimalController>()!, animal.Get<Animator>()!);
        (mood.IdlePauseMin, mood.IdlePauseMax) = (2, 2);
        bool Moves() => moves.Number("IdleSpeed") > 0;
        Steps(119);
        Assert.False(Moves());
        Steps(2);
        Assert.True(Moves());
        Steps(60);
        Assert.False(Moves());
        // Half a second before its next move it gets something to do.
        Steps(30);
        mood.IsBusy = true;
        Steps(300);
        Assert.False(Moves());
        mood.IsBusy = false;
        Steps(27);
        Assert.False(Moves());
        Steps(6);
        Assert.True(Moves());
    }

    [Fact]
    public void A_herd_comes_running_to_its_places_and_runs_off()
    {
        var herd = new SceneObject("Herd") { Position = new(2, 1, 0) };
        SceneObject[] places = [new("Place", herd) { LocalPosition = new(-1, 0, 0) }, new("Place", herd) { LocalPosition = new(1, 0, 0) }];
        herd.Add<CountObjectsPack>(p => p.Transforms = [.. places]).SetTemplate(Template.Named(EduResourceLoader.GetResourceKey("Animals/Elephant"))!);
        var pack = herd.Add<RunningAnimalsPack>();
        void Stand(float first, int frames, bool running)
        {
            Steps(frames);
            foreach (var place in places)
            {
                var animal = place.Children[0];
                Assert.Equal((running, running), (animal.Get<Animator>()!.Flag("IsRunning"), animal.Get<EduGamesAnimalController>()!.IsBusy));
                if (!running) Assert.Equal(first + 2 * Array.IndexOf(places, place), place.Position.X, 0.001f);
            }
        }

        pack.RunAppear();
        Assert.Equal(-3, places[0].Position.X, 0.1f);
        Stand(1, 48, running: true);
        Stand(1, 14, running: false);
        pack.runSpeed = 2;
        pack.RunDisappear();
        Stand(8.5f, 23, running: true);
        Stand(8.5f, 9, running: false);
    }

    [Fact]
    public void Eighteen_animals_stand_around_without_new_memory_in_each_frame()
    {
        for (var i = 0; i < 18; i++) Animal(i % 2 == 0 ? "Elephant" : "Monkey");
        Steps(300);
        // A new motion costs a little, a frame nothing: the smallest object for each animal would be 130,000 bytes.
        Assert.InRange(Allocated(300), 0, 20_000);
    }
}
