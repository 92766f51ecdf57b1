using Game.Edu.Data;
using Game.Edu.Slots;
using Game.Play.Kit;
using Game.Unplayed;

namespace Game.Tests.Play.Kit;

/// <summary>What slots show, how they answer, and what lies over them.</summary>
public sealed class SlotTests : GameTest
{
    static readonly Dictionary<string, Template> Bank = new() { ["Ball"] = new("Ball", () => new("Ball")) };

    static readonly Picture[] Digits = [.. new[] { 10, 1, 2, 3, 4, 5, 6, 7, 8, 9 }.Select(n => Media.Find<Picture>($"EduCiphers/{n}")!)];

    static EduGameElement Balls(int count) => new() { view = new() { contentId = "Ball", count = count, scale = 0.5f } };

    static EduUniversalCard_compact Card()
    {
        var card = new SceneObject("Card");
        card.Add<BoxShape>();
        return card.Add<EduUniversalCard_compact>(c =>
        {
            c.cardSize = [new(1), new(2)];
            c.viewPresets = [.. Enumerable.Range(0, 6).Select(count => new SceneObject($"{count}", card) { Active = false }.Add<EduUniversalCardPresetInitializer>(p =>
                p.points = [.. Enumerable.Range(0, count).Select(_ => new SceneObject("Point", p.Object))]))];
        });
    }

    // Only the first two numbers have a size of their own, and five is the highest one with an arrangement.
    [Theory]
    [InlineData(1, 1, 1), InlineData(2, 2, 2), InlineData(3, 3, 2), InlineData(0, 0, 2), InlineData(9, 5, 2)]
    public void A_card_shows_as_many_things_as_it_is_told(int count, int seen, float size)
    {
        var card = Card();
        card.Init(Bank, Balls(2));
        card.Reset();
        card.Init(Bank, Balls(count));
        Steps(1);
        var balls = card.Object.AllBelow<EduUniversalCardPresetInitializer>().SelectMany(preset => preset.instances).ToList();
        Assert.Equal((seen, size), (balls.Count, card.Object.Get<BoxShape>()!.Size.X));
        Assert.All(balls, ball => Assert.Equal(0.5f, ball.LocalScale.X));
    }

    [Fact]
    public void A_busy_card_swallows_what_comes_next_but_a_slot_never_swallows_a_right_answer()
    {
        var (card, slot) = (Card(), new SceneObject("Slot").Add<EduAnimatedCard_default>());
        var heard = "";
        card.WrongReaction(() => heard += "w");
        card.RightReaction(() => heard += "r");
        slot.WrongReaction(() => heard += "W");
        slot.Hide(() => heard += "H");
        slot.RightReaction(() => heard += "R");
        Assert.Equal("R", heard);
        Steps(70);
        Assert.Equal("RwW", heard);
        Assert.False(card.IsBusy() || slot.IsBusy());
    }

    // Two slots at 1 and 3 metres. At the same distance the one that was touched later counts.
    [Theory]
    [InlineData(1.5f, 1, "near"), InlineData(2.5f, 1, "far"), InlineData(2, 1, "far"), InlineData(9, 1, null), InlineData(1.5f, 2, null)]
    public void A_dragged_thing_knows_over_which_slot_it_is(float x, int kind, string? expected)
    {
        SceneObject Touching(string name, float at, int type)
        {
            var thing = new SceneObject(name) { Position = new(at, 0, 0) };
            thing.Add<BoxShape>(b => (b.Size, b.Trigger) = (new(2.4f, 1, 1), true));
            thing.Add<Body>(b => b.Kind = BodyKind.Kinematic);
            thing.Add<EduInitableGameElement_single>();
            thing.Add<CollisionDetector_default>(d => d.colType = type);
            return thing;
        }
        var toy = Touching("toy", 9, kind);
        Touching("near", 1, 2);
        var far = Touching("far", 3, 2);
        var light = far.Add<EduCollisionIndication_spriteSwap>(i => (i.isIndicate, i.backRend, i.indicateSprite, i.defaultSprite) = (true, far.Add<Sprite>(), Digits[1], Digits[2]));
        Steps(3);
        for (toy.Position = new(x == 9 ? 9 : 0.5f, 0, 0); toy.Position.X < x; toy.Position += new Vector3(0.5f, 0, 0)) Steps(3);
        Steps(3);
        Assert.Equal(expected, toy.Get<CollisionDetector_default>()!.GetCollision()?.Name);
        Assert.Equal(expected == "far", light.backRend!.Picture == Digits[1]);
    }

    [Theory]
    [InlineData(1.33f, 0, 1.5f, 1), InlineData(16 / 9f, 0, 1.95f, 1)]
    [InlineData(1.33f, 6, 2, 4 / 3f), InlineData(1.33f, 4, 1.5f, 1)]    // it grows into a wide room, and never shrinks
    public void A_row_has_its_middle_in_the_middle(float screen, float room, float outermost, float scale)
    {
        Screen.Shape(ScreenTurn.Landscape, screen);
        try
        {
            var row = new SceneObject("Row");
            for (var i = 0; i < 4; i++) new SceneObject($"{i}", row) { Active = i != 1 }.Add<EduInitableGameElement_single>(e => e.size = Vector3.One);
            row.Add<HorizontalGroup3d>(g => (g.spacing, g.widthBound) = (0.5f, room)).UpdateGroupElements();
            Assert.Equal([-outermost, 0, outermost], row.Children.Where(c => c.Active).Select(c => MathF.Round(c.Position.X, 2)));
            Assert.Equal(scale, row.LocalScale.X, 0.001f);
        }
        finally { Screen.Shape(ScreenTurn.Landscape); }
    }

    [Fact]
    public void Animals_take_the_places_of_a_paddock_in_order_and_are_counted()
    {
        var gate = new SceneObject("Paddock");
        var sign = new SceneObject("Sign").Add<EduCountIndication>(c => (c.count, c.oneCipherRend) = (Digits, new SceneObject("Digit", c.Object).Add<Sprite>()));
        SceneObject[] spots = [new("Spot", gate) { Position = new(1, 0, 0) }, new("Spot", gate) { Position = new(2, 0, 0) }];
        var paddock = gate.Add<EduAnimalsPaddock>(p => (p.mathchPoints, p.countIndicator) = (spots, sign));
        paddock.Init(Bank, new());
        Assert.Equal(Digits[0], sign.oneCipherRend!.Picture);
        var inside = 0;
        // The third one finds no place, and the game goes on all the same.
        SceneObject[] herd = [new("a"), new("b"), new("c")];
        foreach (var animal in herd) paddock.MatchElements(animal, gate, () => inside++);
        Steps(62);
        Assert.Equal((3, Digits[2]), (inside, sign.oneCipherRend.Picture));
        Assert.Equal([1, 2, 0], herd.Select(animal => animal.Position.X));
    }
}
