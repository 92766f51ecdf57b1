using Game.Flow.Models;
using Game.Ui.Gifts;
using Game.Ui;
using Places.Stories.UnlockContent;
using Places;

namespace Game.Tests.Stories;

/// <summary>The clearing with the surprise boxes, begun by its blocks.</summary>
public sealed class UnlockContentTests : GameTest
{
    protected override bool SeeksTrouble => true;

    /// <summary>Four hints come after this many seconds.</summary>
    const int Patience = 44;

    static IEnumerable<UnlockContentSceneBox> Boxes => Scenes.All<UnlockContentSceneBox>();
    static Blackboard Board => Scenes.All<UnlockContentSceneControl>().First().fsmOwner.Board;
    static bool Seen => Scenes.Opened.Count > 1 && !LoadingScreenService.IsVisible;

    static void Open(string block)
    {
        SceneList.Fill();
        SceneList.Open(block);
        Until(() => Seen);
    }

    /// <summary>Plays a block that no file has.</summary>
    static void Play(string boxes)
    {
        Open("Surprise");
        var before = Director.CurrentBlock;
        ServiceLocator.Resolve<Director>()!.RunBlock(ConfigDeserializer.DeserializeLevelConfig($$"""
            { "moduleType": "Special", "moduleName": "UnlockContent", "unlockContentModel": { "boxes": [{{boxes}}] },
              "onComplete": { "type": "Transition", "transitions": [ { "moduleName": "Playground" } ] } }
            """)!);
        Until(() => Director.CurrentBlock != before && Seen);
    }

    static string Box(string name, string to = "EatMeGame", string action = "Transition") =>
        $$"""[ { "type": "Module", "model": { "moduleName": "{{name}}", "moduleType": "Game", "onClick": { "type": "{{action}}", "transitions": [ { "moduleName": "{{to}}" } ] } } } ]""";

    static void Tap(SceneObject thing, float up) => Hands.Script.Tap(Spot.Of(() => Camera.Main!.ToScreen(thing.Position + new Vector3(0, up, 0))));

    [Theory, InlineData(1), InlineData(3), InlineData(5)]
    public void A_child_opens_the_boxes_and_the_first_picture_that_he_chooses_leads_on(int count)
    {
        Play(string.Join(", ", Enumerable.Range(0, count).Select(i => i == count - 1 ? Box("EatMeGame") : Box("Playground", to: "Playground"))));
        Until(() => Boxes.Count() == count && Scenes.All<UnlockContentSceneControl>().First().BoxesWait);
        Steps(90);
        foreach (var box in Boxes.ToArray())
        {
            Tap(box.Object, 0.15f);
            Steps(200);
        }
        Until(() => Boxes.All(box => box.OpentContentBtn.RewardButton!.Active), 5);
        var chosen = Boxes.Last().OpentContentBtn;
        Tap(chosen.Object, 0);
        Steps(10);
        if (count > 1) Tap(Boxes.First().OpentContentBtn.Object, 0);
        Until(() => Director.CurrentBlock?.unlockContentModel is null);
        Assert.Equal("EatMeGame", Director.CurrentBlock!.moduleName);
    }

    [Fact]
    public void Whoever_touches_nothing_hears_four_different_hints_in_turn_and_the_box_opens_by_itself()
    {
        Open("SurpriseOne");
        Until(() => Scenes.All<UnlockContentSceneControl>().First().BoxesWait);
        List<string> hints = [];
        var box = Boxes.Single();
        var opened = false;
        box.OnOpenBox += _ => opened = true;
        for (var i = 0; i < (Patience + 1) * 60 && !opened; i++)
        {
            World.Step();
            if (Board.Has("hintClipName") && Board.Get<string>("hintClipName") is { } hint && (hints.Count == 0 || hints[^1] != hint)) hints.Add(hint);
        }
        Assert.True(opened);
        Assert.Equal(4, hints.Count);
        Until(() => Director.CurrentBlock?.unlockContentModel is null, Patience + 20);
    }

    [Fact]
    public void The_hint_hand_goes_when_its_box_opens_and_then_points_at_the_next_one()
    {
        Open("Surprise");
        bool HandIsSeen() => ServiceLocator.Resolve<UIService>()!.GetWindow<UIHintWindow>()!.IsShowing(HintTypeEnum.Tap);
        Until(() => Scenes.All<UnlockContentSceneControl>().First().BoxesWait);
        Until(HandIsSeen, 20);
        var first = Board.Get<SceneObject>("HintTarget")!;
        Tap(first, 0.15f);
        Steps(20);
        Assert.False(HandIsSeen());
        Until(HandIsSeen, 20);
        Assert.NotEqual(first, Board.Get<SceneObject>("HintTarget"));
    }

    [Fact]
    public void A_box_that_is_still_in_the_air_when_the_choice_is_made_stays_closed()
    {
        Open("SurpriseOne");
        Until(() => Boxes.Any());
        Boxes.Single().DisableInteractive();
        Steps(60 * 9);
        Assert.False(Scenes.All<UnlockContentSceneControl>().First().BoxesWait);
    }

    [Fact]
    public void A_box_that_leads_nowhere_is_left_out_and_there_are_five_at_most()
    {
        Play(string.Join(", ", Box("A", to: "Atlantis"), Box("B", action: "Menu"), """[ { "type": "CharacterItem" } ]""", "[]", Box("EatMeGame"), Box("Unseen"), Box("C"), Box("D"), Box("E"), Box("F")));
        Until(() => Boxes.Count() == 5);
        var pictures = Boxes.Select(box => (box.OpentContentBtn.GameName, box.OpentContentBtn.Object.GetBelow<Sprite>(sleeping: true)!.Picture!.Name)).Order().ToArray();
        Assert.Equal([("C", Pictures.PlaceholderGame), ("D", Pictures.PlaceholderGame), ("E", Pictures.PlaceholderGame), ("EatMeGame", "EatMeGame"), ("Unseen", Pictures.PlaceholderGame)], pictures);
    }

    [Fact]
    public void Without_a_box_the_host_greets_and_the_block_ends_well()
    {
        Play("");
        Until(() => Director.CurrentBlock?.moduleName == "Playground");
    }

    [Fact]
    public void A_box_can_also_grow_out_of_nothing_float_for_a_while_and_fall_to_the_ground()
    {
        var box = new SceneObject("box") { Position = new(0, 5, 0), LocalScale = default };
        box.Add<UnlockContentBoxAnimControl>(a => a.StartRoutine(a.ShowBoxAnimRoutine()));
        Steps(60 * 5);
        Assert.InRange(box.LocalScale.X, 0.75f, 1.05f);
        Assert.Equal(5, box.Position.Y);
        Steps(60 * 5);
        var rests = box.Turn;
        Steps(10);
        Assert.Equal((1, rests), (box.Position.Y, box.Turn));
    }
}
