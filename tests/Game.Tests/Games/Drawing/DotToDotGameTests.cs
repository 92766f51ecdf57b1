/*
 * Tests the sewing game in two ways: as a child plays it, and as the plain data behind a picture.
 * Play opens the scene with a picture and waits until the cloth has settled, and Slide then leads
 * a finger over dots by their index. Chain builds a shape without any scene for the rules of
 * segments, whose boundaries count the dots before them. One more test goes through all pictures
 * and checks that dots, segments and sounds are in order.
 */
using Game.Play.Kit;
using Game.Script;
using Places.Games.Drawing.DotToDotGame;

namespace Game.Tests.Games.Drawing;

public sealed class DotToDotGameTests : BlockGameTest
{
    DotToDotGameController game = null!;

    DotToDotGameOutputParameters Record => (DotToDotGameOutputParameters)game.GetOutputParameters();
    DotsEngine Cloth => game.dotsEngine;

    void Play(int picture)
    {
        // With two dollar signs only double braces are filled in, so the single ones stay part of
        // the JSON.
        game = Begin<DotToDotGameController>("DotToDotGame", $$"""{ "pictureId": {{picture}}, "starScore1": 3600, "starScore2": 600 }""");
        Until(() => Cloth.dotGameMode == DotGameMode.PlayMode, 5);
        // The cloth has come nearer.
        Steps(90);
    }

    /// <summary>A finger goes from dot to dot. They are looked up while it is on its way, because the cloth moves.</summary>
    void Slide(params int[] dots)
    {
        var hand = Hands.Script.Press(Place(dots[0]));
        // The first move goes to the dot that is already pressed, which keeps the finger on it
        // before it sets out.
        foreach (var dot in dots) hand = hand.Move(Place(dot), 0.3f).Wait(0.1f);
        hand.Release();
        while (HandScript.Busy) World.Step();
        Steps(70);
    }

    /// <summary>
    /// The function is called when the finger needs the place, not when the stroke is planned.
    /// </summary>
    Spot Place(int dot) => Spot.Of(() => Camera.Main!.ToScreen(Cloth.Object.ToWorld(Cloth.dotShape.dots[dot])));

    [Fact]
    public void Single_strokes_and_long_ones_join_the_dots_and_the_animal_walks_off()
    {
        Play(22);
        var count = Cloth.dotShape.dots.Count;
        Slide(0, 1);
        // The first stroke joins two dots, each later one adds only its new dots.
        Assert.Equal(2, Cloth.dotShape.nDotsConnected);
        // Two dots are left out, so nothing is joined.
        Slide(1, 4);
        Assert.Equal(2, Cloth.dotShape.nDotsConnected);
        // The red light shines over the whole picture.
        Assert.Equal(new(Screen.Width, Screen.Height), Scenes.All<EduBlinkingImage>().Single().Object.Get<Box>()!.Size);
        // One stroke may join several dots: 2 and 3 are added, which makes four.
        Slide(1, 2, 3);
        Assert.Equal(4, Cloth.dotShape.nDotsConnected);
        for (var dot = 4; dot < count; dot++) Slide(dot - 1, dot);
        Assert.Equal((DotGameMode.GameOver, 1f), (Cloth.dotGameMode, Record.rounds[0].passedLevelPart));
        Until(() => game.Animal is not null, 3);
        Until(() => Record.success, 30);
        // He has to be gone by the time the game reports success, not merely to have appeared.
        Assert.Equal((true, 2), (game.Animal!.Gone, Record.starsResult));
    }

    [Theory]
    [InlineData(3)]
    [InlineData(13)]
    public void On_a_narrow_screen_too_neither_friend_nor_machine_stands_before_the_next_dots(int picture)
    {
        Screen.Shape(ScreenTurn.Landscape, 4 / 3f);
        try
        {
            Play(picture);
            var count = Cloth.dotShape.dots.Count;
            for (var next = 1; next < count; next++)
            {
                // Looks at the dot joined last, the next one and the one after it, as far as there
                // are any. None may be off the screen or under something that catches the finger.
                for (var soon = next - 1; soon < Math.Min(next + 2, count); soon++)
                {
                    var place = Camera.Main!.ToScreen(Cloth.Object.ToWorld(Cloth.dotShape.dots[soon]));
                    Assert.True(Screen.Shows(place) && Pointers.At(place) is null, $"Before dot {soon + 1} is {Pointers.At(place)?.Path}");
                }
                Slide(next - 1, next);
            }
            Assert.Equal(DotGameMode.GameOver, Cloth.dotGameMode);
        }
        finally { Screen.Shape(ScreenTurn.Landscape); }
    }

    [Fact]
    public void A_wrong_dot_is_told_once_as_long_as_the_finger_stays_there()
    {
        Play(22);
        var ear = new Ear();
        // Takes the place of the game as the listener, so it is set only once play has begun.
        Cloth.dotsEngineDelegate = ear;
        var last = Cloth.dotShape.dots.Count - 1;
        Slide(0, last, last, last);
        Slide(0, last, 0, last);
        // Staying on the wrong dot gives one entry, leaving it and coming back gives two, three in
        // all.
        Assert.Equal([last, last, last], ear.Wrong);
    }

    [Fact]
    public void In_place_of_a_picture_that_does_not_exist_the_child_sews_the_usual_one()
    {
        // The game must start inside the call, as only what is written during it is among the
        // lines.
        Assert.Contains("error loading: Assets/Sprites/DotToDotGame/levelData/DotToDotLevel6.asset", Lines(() =>
        {
            game = Begin<DotToDotGameController>("DotToDotGame", """{ "pictureId": 6 }""");
            Until(() => game.Wanted.Way is not null, 20);
            // The record names the picture that was really sewn, not the 6 that was asked for.
            Assert.Equal([DotPictures.Usual], Record.rounds.Select(round => round.pictureId));
        }));
    }

    /// <summary>
    /// With boundaries 5 and 9 and twelve dots, dot 4 ends segment 0, dot 8 ends segment 1 and dot
    /// 11 ends segment 2, which needs no boundary of its own. All other dots give -1.
    /// </summary>
    [Theory]
    [InlineData(new[] { 3 }, 6, new[] { -1, -1, 0, -1, -1, 1 })]
    [InlineData(new[] { 5, 9 }, 12, new[] { -1, -1, -1, -1, 0, -1, -1, -1, 1, -1, -1, 2 })]
    [InlineData(new int[0], 3, new[] { -1, -1, 0 })]
    // Empty ones are left out: at the beginning, where the first dot is joined already, in the middle and at the end.
    [InlineData(new[] { 0, 1, 3, 3, 6 }, 6, new[] { -1, -1, 0, -1, -1, 1 })]
    public void The_last_dot_of_each_segment_completes_it(int[] boundaries, int count, int[] completed)
    {
        var shape = Chain(count);
        shape.segments.AddRange(boundaries);
        shape.DropEmptySegments();
        Assert.Equal(completed, Enumerable.Range(0, count).Select(shape.NewSegmentForDotIndex));
    }

    [Fact]
    public void Boundaries_move_with_the_dots_before_them()
    {
        var shape = Chain(6);
        shape.segments.AddRange([3, 5]);
        shape.RemoveDot(3);
        // Dot 3 is the first of the second segment, so only the boundary behind it moves, from 5
        // to 4.
        Assert.Equal([3, 4], shape.segments);
        shape.RemoveDot(2);
        // Dot 2 lies before both boundaries, so both go down by one.
        Assert.Equal([2, 3], shape.segments);
        shape.InsertDotAfter(2);
        // The dots are now at 0, 1, 4 and 5. The new one follows dot 2, the end of its segment,
        // and joins it: 3 becomes 4.
        Assert.Equal([2, 4], shape.segments);
        // The new dot is halfway between 4 and 5. The first NewSegment closes the last dots, and
        // the second finds none left to close.
        Assert.Equal((new Vector3(4.5f, 0, 0), true, false), (shape.dots[3], shape.NewSegment(), shape.NewSegment()));
        Assert.Equivalent(shape, Json.Read<DotShape>(Json.Write(shape)));
    }

    static DotShape Chain(int count)
    {
        var shape = new DotShape();
        for (var i = 0; i < count; i++) shape.AddDot(new(i, 0, 0), editorMode: true);
        return shape;
    }

    [Fact]
    public void Every_picture_of_the_game_can_be_played()
    {
        foreach (var (number, animal, line) in DotPictures.All)
        {
            var shape = Json.Read<DotShape>(Media.Find<string>(DotToDotLevelData.TextOf(number))!)!;
            var near = from a in shape.dots from b in shape.dots where a != b && Vector3.Distance(a, b) < 1.2f select (a, b);
            Assert.True(!near.Any(), $"{animal}: two dots are too near to each other");
            // Each segment needs its counterpart in the mask, so both lists are equally long.
            Assert.True(shape.dots.Count is >= 10 and <= 20 && shape.segments.Count is >= 1 and <= 3 && shape.segments.Count == shape.maskSegments.Count, animal);
            Assert.True(Media.TryFind<Sound>($"{line}_.en", out _) && Media.TryFind<Sound>($"{line}_.ru", out _) && Media.TryFind<Sound>($"Call.{animal}", out _), $"{animal} is silent");
        }
    }

    /// <summary>
    /// Keeps only the wrong dots, in the order in which they are told; the other calls are there
    /// because the interface asks for them.
    /// </summary>
    sealed class Ear : IDotsEngineDelegate
    {
        public List<int> Wrong { get; } = [];
        public void OnDotWrong(int index) => Wrong.Add(index);
        public void OnDotsComplete() { }
        public void OnAnimReadyToPlay() { }
        public void OnDotConnected(int index, int number) { }
        public void OnSegmentComplete(int index, int number) { }
        public void OnGameAlmostDone() { }
    }
}
