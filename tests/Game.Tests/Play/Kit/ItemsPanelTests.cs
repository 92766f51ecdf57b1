using Game.Play.Kit;
using Game.Tests.Input;

namespace Game.Tests.Play.Kit;

public sealed class ItemsPanelTests : HandsTest
{
    EduItemsPanelView panel = null!;

    /// <summary>A column of this many toys, a, b, c and so on, at x = 5 with slots of a metre.</summary>
    void Open(int count)
    {
        var toys = Enumerable.Range(0, count).Select(i => Thing($"{(char)('a' + i)}")).ToList();
        panel = new SceneObject("Panel") { Position = new(5, 0, 0) }.Add<EduItemsPanelView>(p =>
        {
            (p.elemHeight, p.spacing, p.moveTime) = (1, 0, 0.2f);
            (p.upBtn, p.downBtn) = (Thing("Up", 7, 3).Get<InteractableObject>(), Thing("Down", 7, -3).Get<InteractableObject>());
        });
        panel.Init(toys);
        panel.UpdateGroupElements();
        Steps(20);
    }

    SceneObject Toy(char name) => panel.elems.Find(t => t.Name == $"{name}")!;

    /// <summary>What is seen in the three slots, from the top. Each of these must lie there, and be of full size.</summary>
    string Seen()
    {
        Steps(20);
        var seen = panel.elems.Where(panel.ItemIsVisible).ToList();
        for (var i = 0; i < seen.Count; i++) Assert.Equal((5, -0.5f - i, 1), (seen[i].Position.X, MathF.Round(seen[i].Position.Y, 3), MathF.Round(seen[i].LocalScale.X, 3)));
        return string.Concat(seen.Select(t => t.Name));
    }

    // + and - are the arrows down and up, a capital letter takes a toy out, a small one brings it back.
    [Theory]
    [InlineData(2, "", "ab")]
    [InlineData(5, "+", "bcd")]
    [InlineData(5, "++", "cde")]
    [InlineData(5, "+++", "dea")]
    [InlineData(5, "-", "eab")]
    [InlineData(5, "+-", "abc")]
    [InlineData(5, "++++--", "cde")]
    [InlineData(5, "B", "acd")]
    [InlineData(5, "++D", "cea")]
    [InlineData(5, "++Dd", "cde")]
    [InlineData(5, "+Cc", "bcd")]
    [InlineData(4, "+BCD", "a")]
    [InlineData(6, "+++FDE", "abc")]
    [InlineData(5, "BB", "acd")]
    public void Three_toys_are_seen_whatever_the_child_does(int count, string moves, string expected)
    {
        Open(count);
        foreach (var move in moves)
        {
            if (move == '+') Play(Hands.Script.Tap(panel.downBtn!.Object), 20);
            else if (move == '-') Play(Hands.Script.Tap(panel.upBtn!.Object), 20);
            else if (char.IsUpper(move)) panel.RemoveElement(Toy(char.ToLowerInvariant(move)));
            else panel.ReturnElement(Toy(move));
        }
        Assert.Equal(expected, Seen());
    }

    [Fact]
    public void It_stays_in_order_when_everything_happens_at_once()
    {
        Open(6);
        // The arrow counts once while the column moves, and nothing in it can be taken meanwhile.
        Play(Hands.Script.Tap(panel.downBtn!.Object), 0);
        Assert.False(Toy('b').Get<Collider>()!.Enabled);
        Play(Hands.Script.Tap(panel.downBtn!.Object), 0);
        panel.RemoveElement(Toy('c'));
        panel.MoveDown();
        panel.ReturnElement(Toy('c'));
        Assert.Equal("cde", Seen());
        Assert.True(Toy('d').Get<Collider>()!.Enabled);

        // The next round has fewer toys.
        panel.MoveDown();
        var few = panel.elems.Take(3).ToList();
        foreach (var rest in panel.elems.Skip(3)) rest.Active = false;
        panel.Reset();
        panel.Init(few);
        panel.UpdateGroupElements();
        Assert.Equal(3, Seen().Length);
        Assert.False(panel.upBtn!.Object.Active);
    }

    [Fact]
    public void A_toy_that_is_caught_on_its_way_back_follows_the_finger()
    {
        Open(4);
        var toy = Toy('a');
        var mover = toy.Add<EduDraggableMover>();
        panel.RemoveElement(toy);
        toy.Position = new(-5, -4, 0);
        panel.ReturnElement(toy);
        Steps(6);
        Assert.Equal(1, toy.LocalScale.X);
        panel.RemoveElement(toy);
        mover.StartMove();
        Play(Hands.Script.Press(Spot.Of(460, 140)).Move(Spot.Of(460, 240), 0.2f), 60);
        Assert.Equal(new(-5, -3, 0), toy.Position, (a, b) => Vector3.Distance(a, b) < 0.01f);
    }
}
