using Game.Audio;
using Game.Characters.Props;
using Game.Input.Dragging;
using Game.Script.Tasks;

namespace Places.Stories.NumberBoxes;

/// <summary>Moving day. Boxes come down through the missing roof, and in each are as many things as it says. In the last one somebody sleeps.</summary>
public sealed class NumberBoxes : StoryScene
{
    const int Last = 9;

    /// <summary>With it begins the name of the friend in the last box.</summary>
    readonly string letter = LocalizationService.GetLocaleCode() == "en" ? "v" : "в";
    readonly List<SceneObject[]> things = [];
    NumbersBoxesGameController boxes = null!;
    SceneObject rightBubble = null!, leftBubble = null!, shapeBubble = null!, bed = null!, wrapping = null!;
    bool sleeps;

    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Stories/NumberBoxes"];

    protected override void PutSet()
    {
        NewHouse.Put(this);
        PutFriend(CharacterNamesEnum.Zimble, 0.1f);
        PutFriend(CharacterNamesEnum.Zuri, 0.9f);
        PutFriend(CharacterNamesEnum.Vavo, 1.4f);
        boxes = Put("Boxes").Add<NumbersBoxesGameController>();
        (bed = Mark("Bed", 0.5f, 0.2f)).Angles = new(0, 180, 0);
        wrapping = Put("Wrapping");
        (wrapping.Position, wrapping.Active) = (bed.Position + new Vector3(0, 0.6f, -0.65f), false);
        wrapping.Add<BoxShape>(b => b.Size = new(1.7f, 1.4f, 0.05f));
        wrapping.Answers(Sounds.Knock_3);
        Picture?[] digits = [null, .. Enumerable.Range(1, Last).Select(number => NewHouse.Sign($"{number}", number == Last ? 1.1f : 0.42f, "#FF7A3C"))];
        List<SceneObject> contents = [];
        for (var number = 1; number <= Last; number++) contents.Add(new($"Content{number}", Put("Content")) { Active = false });
        for (var number = 1; number <= Last; number++) boxes.boxes.Add(MovingBox.Put(this, number, bed.Position, digits, contents));
        new SceneObject("Letter", boxes.boxes[^1].box) { LocalPosition = new(0.5f, 0.95f, -0.6f), LocalAngles = new(0, 0, -9) }.Add<Sprite>(l => l.Picture = NewHouse.Sign(letter.ToUpperInvariant(), 0.5f, "#4FA8F0"));
        foreach (var content in contents) Fill(content);
        var interface_ = Put("Bubbles");
        interface_.Add<Canvas>();
        (rightBubble, leftBubble) = (Bubble(interface_, 0, 0.4f), Bubble(interface_, 1, -0.4f));
        shapeBubble = ShapesGameShapeBubble.Put(interface_, new(-0.4f, 1.02f, 0));
        shapeBubble.Get<FollowEffect>()!.Target = Friends[1];
    }

    /// <summary>For numbers and letters.</summary>
    SceneObject Bubble(SceneObject canvas, int friend, float aside)
    {
        var bubble = NumbersGameNumberBubble.Put(canvas, new(aside, 1.02f, 0), letters: letter);
        bubble.Get<FollowEffect>()!.Target = Friends[friend];
        return bubble;
    }

    /// <summary>As many things as its number. In the last box there are only eight cushions, and he lies between them.</summary>
    void Fill(SceneObject content)
    {
        var number = things.Count + 1;
        var count = Math.Min(number, Last - 1);
        things.Add([.. Enumerable.Range(0, count).Select(which =>
        {
            var thing = Belongings.Put(content, number, which);
            var (inRow, row) = (Math.Min(4, count - which / 4 * 4), which / 4);
            thing.Position = bed.Position + new Vector3((which % 4 - (inRow - 1) / 2f) * 0.3f, -0.03f, number == Last ? row * 0.8f - 0.4f : row * 0.32f - 0.15f);
            return thing;
        })]);
    }

    protected override void Tell()
    {
        Act("A new house", () => [Pause(0.6f), Zimble.Say(Voices.NumberBoxes_today, GestureTypeEnum.JoyJump), Zuri.Say(Voices.NumberBoxes_where, GestureTypeEnum.LookingAround)]);
        Box(1, Zimble.Say(Voices.NumberBoxes_lookOut, GestureTypeEnum.HeadRetraction), Zuri.Say(Voices.NumberBoxes_tap));
        Box(2, Zuri.Say(Voices.NumberBoxes_next));
        Box(3, Zimble.Say(Voices.NumberBoxes_rattles));
        Act("Round ones", () => [new ShowShapesBubbleTask(shapeBubble, shape: (int)ShapesGameShape.Circle, time: 2.5f), Zuri.Say(Voices.NumberBoxes_round, GestureTypeEnum.JoyJump)]);
        Box(4, Zuri.Say(Voices.NumberBoxes_next));
        Box(5, Zimble.Say(Voices.NumberBoxes_quacks));
        Box(6, Zuri.Say(Voices.NumberBoxes_heavy));
        Box(7, Zimble.Say(Voices.NumberBoxes_rings));
        Box(8, Zuri.Say(Voices.NumberBoxes_last));
        Ask("The box snores", boxes.boxes[^1].box, InteractType.Tap,
            wish: () => [Unless(() => sleeps, Snores()), Zuri.Say(Voices.NumberBoxes_open)], each: () => [Opened(Last), Ninth()], otherwise: () => [Opened(Last), Ninth()], again: true);
        Act("Ready to help", () =>
        [
            Vavo.TurnToChild(), Vavo.Say(Voices.NumberBoxes_ready, GestureTypeEnum.Saluting),
            Together(Zimble.Laugh(), Zuri.Laugh()), Zuri.Say(Voices.NumberBoxes_done), Vavo.Say(Voices.NumberBoxes_again, GestureTypeEnum.StrokingBelly), Vavo.FallAsleep(), Pause(2.5f)
        ]);
    }

    /// <summary>Until he sleeps in it, the child can only knock.</summary>
    InTurn Snores() => new(
        Then(() => wrapping.Active = true),
        Unless(() => boxes.boxes[^1].Object.Active, new InTurn(Then(() => boxes.Init(Last - 1)), Pause(0.6f), Vavo.Stand(bed))),
        Together(Vavo.FallAsleep(), new InTurn(Zimble.Say(Voices.NumberBoxes_huge, GestureTypeEnum.HandBreeding), Zuri.Say(Voices.NumberBoxes_snores, GestureTypeEnum.HandNearMouthR))),
        Then(() => (wrapping.Active, sleeps) = (false, true)),
        Zimble.Say(Voices.NumberBoxes_letter), new ShowNumberBubbleTask(rightBubble, leftBubble, letter: letter, letterMode: true, rightSide: true, time: 3)) { GoesOn = true };

    InTurn Ninth() => new([.. Count(Last), Zimble.Say(Voices.NumberBoxes_nine, GestureTypeEnum.JoyJumpWithClap), Vavo.WakeUp()]) { GoesOn = true };

    /// <summary>A box comes, the child opens it, and the friends count what they put on the shelf.</summary>
    void Box(int number, params GraphNode[] wish) => Ask($"Box {number}", boxes.boxes[number - 1].box, InteractType.Tap,
        wish: () => [Then(() => { if (!boxes.boxes[number - 1].Object.Active) boxes.Init(number - 1); }), .. wish],
        each: () => [Opened(number), .. Count(number)],
        otherwise: () => [Opened(number), .. Count(number)], again: number > 1);

    GraphNode Opened(int number) => new InTurn(Then(boxes.boxes[number - 1].Open), Engine.Graphs.Act.WaitUntil(() => boxes.boxes[number - 1].Opened), Pause(0.3f));

    IEnumerable<GraphNode> Count(int number)
    {
        var counts = number % 2 == 1 ? Zimble : Zuri;
        for (var i = 1; i <= things[number - 1].Length; i++)
        {
            var which = i;
            yield return Then(() => Store(number, which - 1));
            // Short words come so slowly, too, that a child can count along.
            yield return Together(counts.Does(new CharacterTaskSpeakNumber(which)), Pause(0.7f));
        }
        yield return new ShowNumberBubbleTask(rightBubble, leftBubble, number: number, rightSide: number % 2 == 1, time: 2.5f);
    }

    /// <summary>It hops from the floor onto the shelf.</summary>
    void Store(int number, int which)
    {
        var thing = things[number - 1][which];
        var (from, to) = (thing.Position, NewHouse.Place(number, which));
        if (Vector3.Distance(from, to) < 0.01f) return;
        thing.PlayOnce(thing.Get<Springy>()!.Sound, 0.5f);
        thing.Value(0, 1, 0.5f, way =>
        {
            thing.Position = Vector3.Lerp(from, to, way) + new Vector3(0, 0.4f * Calc.Arc(way), 0);
            thing.LocalScale = new(Calc.Lerp(1, NewHouse.Size(number), way));
        }).Ease(Ease.SineBoth).Then(() => thing.Punch(0.2f, 0.4f));
    }
}
