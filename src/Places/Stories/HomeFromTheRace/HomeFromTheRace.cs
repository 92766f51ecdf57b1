using Game.Characters.Faces;
using Places.House.Wardrobe;

namespace Places.Stories.HomeFromTheRace;

/// <summary>In the evening Zimble comes home from the race, and his helmet is stuck. Vavo misses a biscuit.</summary>
public sealed class HomeFromTheRace : StoryScene
{
    /// <summary>On the blackboard: the cap on the shelf.</summary>
    const string Cap = "Cap on the shelf";

    HouseWardrobeController wardrobe = null!;
    SceneObject zurisPlace = null!, vavosPlace = null!, biscuit = null!;

    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Stories/HomeFromTheRace"];

    /// <summary>Between the chest and the wall.</summary>
    protected override Vector2 WalkArea => new(4.4f, 0.5f);

    protected override void PutSet()
    {
        // The sun is low and red, and the lamp of the living room shines in.
        Put("Evening sun").Add<Light>(l => (l.Color, l.Object.Angles) = (new(1.04f, 0.86f, 0.76f), new(24, 44, 0)));
        Put("Air").Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.56f, 0.58f, 0.92f)));
        var room = Put("Room");
        HatRoom.Put(room, hour: 19);
        HatRoom.Door(room).Answers(Sounds.Squeak_1);

        var zimble = PutFriend(CharacterNamesEnum.Zimble, 0.4f);
        PutFriend(CharacterNamesEnum.Zuri, 0.19f);
        PutFriend(CharacterNamesEnum.Vavo, 0.72f);
        (zurisPlace, vavosPlace) = (Mark("Zuri's place", 0.19f, 0), Mark("Vavo's place", 0.72f, 0));
        wardrobe = HatRoom.PutWardrobe(room, zimble, left: 0, right: 0.42f, w => w.Stuck = true);
        Put("Pull").Add<StuckHat>(s => (s.Wardrobe, s.Friend) = (wardrobe, zimble));

        biscuit = new("Biscuit", wardrobe.head.Object.Parent) { LocalPosition = new(0.02f, 0.43f, 0.08f), LocalAngles = new(50, 0, 0) };
        biscuit.Show("Dough", Forms.Cylinder(0.075f, 0.024f, 0.01f, 24), default, "#E3A85E", ink: 3);
        foreach (var (x, z) in new[] { (0.02f, 0.03f), (-0.035f, 0.01f), (0.01f, -0.035f), (0.045f, -0.005f) }) biscuit.Show("Chocolate", Forms.Ball(0.012f, 10), new(x, 0.012f, z), "#6B3B26", ink: 0);
    }

    protected override void Tell()
    {
        Act("The helmet is stuck", () =>
        [
            Wardrobe(WardrobeCommand.Init, HouseWardrobeType.ScenarioRemoveHelmet), Zimble.Say(Voices.HomeFromTheRace_home, GestureTypeEnum.JoyJump),
            Zuri.Say(Voices.HomeFromTheRace_supper, GestureTypeEnum.CallForAction), Near(Zimble), Zimble.Gesture(GestureTypeEnum.TakeFromAbove), Zimble.Feel(EmotionTypeEnum.Shock), Zimble.Say(Voices.HomeFromTheRace_stuck)
        ]);
        Ask("Pull", wardrobe.head.Object, InteractType.Drag, times: 2,
            wish: () => [Far(), Zimble.Say(Voices.HomeFromTheRace_pull)],
            each: () => [OneAfterTheOther(Zimble.Say(Voices.HomeFromTheRace_ears), Vavo.Say(Voices.HomeFromTheRace_head, GestureTypeEnum.HandNearMouthL))],
            otherwise: () => [Zimble.Gesture(GestureTypeEnum.TakeFromAbove), Vavo.Say(Voices.HomeFromTheRace_head, GestureTypeEnum.HandNearMouthL)]);
        Ask("Tickle him", wardrobe.body.Object, InteractType.Tap, times: 2,
            wish: () => [Home(Zuri, zurisPlace), Zuri.Say(Voices.HomeFromTheRace_idea, GestureTypeEnum.ShowSmall)],
            each: () => [Then(Wobble), OneAfterTheOther(Zimble.Gesture(GestureTypeEnum.GigleTwoHands), Zimble.Say(Voices.HomeFromTheRace_giggle, GestureTypeEnum.GigleOneHand))],
            otherwise: () => [Zuri.Enchant(wardrobe.body.Object), Then(Wobble), Zimble.Say(Voices.HomeFromTheRace_giggle, GestureTypeEnum.GigleTwoHands)]);
        Ask("Plop", wardrobe.head.Object, InteractType.Drag,
            wish: () => [Then(() => wardrobe.Stuck = false), Then(Wobble), Zuri.Say(Voices.HomeFromTheRace_now, GestureTypeEnum.CallForAction)],
            each: () => [HelmetOff()], otherwise: () => [Zimble.Gesture(GestureTypeEnum.TakeFromAbove), HelmetOff()]);

        Act("A biscuit", () =>
        [
            Near(Zimble), Zimble.Feel(EmotionTypeEnum.Joy), Zimble.Say(Voices.HomeFromTheRace_plop, GestureTypeEnum.HandsToSides), Far(), Home(Vavo, vavosPlace), Vavo.Say(Voices.HomeFromTheRace_biscuit, GestureTypeEnum.PointFingerRightFar),
            Then(EatBiscuit), Together(Vavo.Show(AnimatedEmotionTypeEnum.Chew), Zimble.Say(Voices.HomeFromTheRace_tickled, GestureTypeEnum.Scratching)),
            Wardrobe(WardrobeCommand.Init, HouseWardrobeType.ScenarioWearCap), Engine.Graphs.Act.Call(task => task.Board.Set(Cap, wardrobe.ItemAt(wardrobe.scenarioIndexCap)!.Object))
        ]);
        Ask("Put the cap on", Param.Named<SceneObject?>(Cap), InteractType.Drag, towards: wardrobe.head.Object,
            wish: () => [Zimble.Say(Voices.HomeFromTheRace_cap, GestureTypeEnum.CallForAction)],
            each: () => [CapOn()], otherwise: () => [Zimble.Gesture(GestureTypeEnum.CastSpell), CapOn()]);
        Act("Not again", () =>
        [
            Zimble.Say(Voices.HomeFromTheRace_me, GestureTypeEnum.JoyJumpWithClap), Home(Vavo, vavosPlace), Then(VavoTriesHelmet), Vavo.Feel(EmotionTypeEnum.Shock), Vavo.Say(Voices.HomeFromTheRace_again, GestureTypeEnum.WavingHands),
            Zuri.Say(Voices.HomeFromTheRace_oh, GestureTypeEnum.Facepalm), Together(Zimble.Laugh(), Zuri.Laugh(), Vavo.Wave())
        ]);
    }

    GraphTask Wardrobe(WardrobeCommand command, HouseWardrobeType type = HouseWardrobeType.None) => new WardrobeTask { controllerObject = wardrobe.Object, wardrobeCommand = command, initType = type };

    GraphNode HelmetOff() => Reach(HouseWardrobeStatus.ScenarioRemoveHelmetComplete, WardrobeCommand.RemoveHelmet);
    GraphNode CapOn() => Reach(HouseWardrobeStatus.ScenarioWearCapComplete, WardrobeCommand.WearCap);

    /// <summary>A child who has dropped the hat in the wrong place has done enough: it goes its way by itself.</summary>
    GraphNode Reach(HouseWardrobeStatus status, WardrobeCommand help)
    {
        var machine = new StateMachine();
        var done = machine.State("helps", Unless(() => wardrobe.houseWardrobeStatus == status, Wardrobe(help)), Engine.Graphs.Act.WaitUntil(static () => false));
        done.To(machine.State("done"), new OnWardrobeStatusChanged { controllerObject = wardrobe.Object, houseWardrobeStatus = status });
        machine.States[^1].EndsAll = true;
        return machine;
    }

    SceneObject? Worn => wardrobe.character.Object.Find("HatPlace")!.Children.LastOrDefault().Alive();

    void Wobble() => Worn?.PunchTurn(new Vector3(0, 0, 14), 0.9f);

    void EatBiscuit()
    {
        if (!biscuit.Active) return;
        var vavo = FriendOf(Vavo).Get<CharacterPivot>()!;
        biscuit.MoveTo(vavo.Head!.Position + new Vector3(0, 0.05f, -0.25f), 0.5f).Ease(Ease.QuadIn).Then(() =>
        {
            biscuit.Active = false;
            vavo.PlayFx(Media.Find<Sound>(Sounds.Munch_1));
        });
    }

    void VavoTriesHelmet()
    {
        wardrobe.ItemAt(wardrobe.scenarioIndexHelmet)!.Object.Active = false;
        FriendOf(Vavo).Get<CharacterCustomization>()!.Change(CustomizationGroup.Head, "Helmet");
        FriendOf(Vavo).Get<CharacterPivot>()!.PlayFx(Media.Find<Sound>(Sounds.FXUnique_Adventure1_stuck_squeeze));
    }
}
