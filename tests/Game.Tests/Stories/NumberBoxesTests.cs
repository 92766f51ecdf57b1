using Places.Stories.NumberBoxes;

namespace Game.Tests.Stories;

public sealed class NumberBoxesTests : GameTest
{
    [Fact]
    public void At_most_three_boxes_are_there_and_a_tap_opens_one()
    {
        var row = new SceneObject("Row").Add<NumbersBoxesGameController>();
        for (var number = 1; number <= 4; number++) row.boxes.Add(Box(number));
        for (var i = 0; i < 3; i++) row.Init(i);
        Steps(70);
        Assert.Equal("True True True False", string.Join(' ', row.boxes.Select(box => box.Object.Active)));
        row.Init(3);
        row.boxes[1].box.Get<InteractableObject>()!.InjectInput(InputType.Click);
        Steps(30);
        Assert.False(row.boxes[1].Opened);
        Steps(30);
        Assert.True(row.boxes[1].Opened);
        Steps(150);
        Assert.Equal("False False True True", string.Join(' ', row.boxes.Select(box => box.Object.Active)));
        // Past the end of the row only an old one goes.
        row.Init(5);
        Steps(100);
        Assert.Equal("False False False True", string.Join(' ', row.boxes.Select(box => box.Object.Active)));
    }

    static NumbersBoxController Box(int number)
    {
        var all = new SceneObject($"Box{number}") { Active = false };
        var box = new SceneObject("Closed", all);
        new SceneObject("Number", box).Add<Sprite>();
        box.Add<InteractableObject>();
        SceneObject[] contents = [.. Enumerable.Range(1, 4).Select(i => new SceneObject($"Content{i}") { Active = false })];
        return all.Add<NumbersBoxController>(b =>
        {
            (b.number, b.box, b.boxSkins, b.contentObjects) = (number, box, new Picture?[5], contents);
            (b.spawnPosition, b.effect, b.animator) = (new("Spawn") { Active = false }, new("Effect", all), box.Add<Animator>(a => a.Plan = AnimatorPlan.Answers("Box", new Clip("open", 0.5f))));
        });
    }
}
