using Game.Characters.Faces;
using Game.Edu.Slots;
using Places.Garden.Props;

namespace Places.Stories.WhoFollowsVavo;

/// <summary>The friends dig a hole for a little tree. Something green is behind Vavo, and it is always as fast as he is.</summary>
public sealed class WhoFollowsVavo : StoryScene
{
    /// <summary>When the shovel lifts the earth, in seconds.</summary>
    const float Lifts = 0.9f;
    /// <summary>So deep that only his head and his arms look out, in metres.</summary>
    const float Deep = 0.42f;

    readonly Dictionary<Role, Shovel> shovels = [];
    DugHole hole = null!;
    Sapling sapling = null!;
    GreenThing green = null!;
    SceneObject pit = null!, bottom = null!, holesEdge = null!, vavosPlace = null!, away = null!, clod = null!;

    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Stories/WhoFollowsVavo"];

    protected override void PutSet()
    {
        PutAfternoon();
        (hole = Put("Hole").Add<DugHole>()).Object.Position = Spot(0.47f) with { Z = -0.3f };
        // Nothing grows in a hole.
        foreach (var tuft in Find("Grass")!.Children.Where(tuft => Vector3.Distance(tuft.Position, hole.Object.Position) < 0.5f).ToArray()) tuft.Destroy();
        PutDigger(Zimble, CharacterNamesEnum.Zimble, 0.2f, "#FF7FA8");
        PutDigger(Vavo, CharacterNamesEnum.Vavo, 0.7f, "#FFC93F");
        PutDigger(Zuri, CharacterNamesEnum.Zuri, 0.9f, "#7CC7FF");
        (pit, bottom, vavosPlace, away) = (Mark("In the hole", 0.47f, -0.3f), Mark("At its bottom", 0.47f, -0.3f), Mark("Vavo's place", 0.7f, 0), Mark("Out there", 1, 2));
        bottom.Position -= new Vector3(0, Deep, 0);
        green = Put("Green thing").Add<GreenThing>(g => g.Friend = FriendOf(Vavo));

        var pot = Put("Pot", Spot(0.34f) + new Vector3(0, -0.03f, 0.35f));
        pot.Show("Clay", Forms.Cone(0.12f, 0.2f, 0.16f, 0.02f, 28), new(0, 0.1f, 0), "#E88A5A");
        pot.Show("Rim", Forms.Cylinder(0.18f, 0.05f, 0.02f, 28), new(0, 0.2f, 0), "#F29C6C", ink: 3);
        pot.Answers(Sounds.Knock_3);
        var tree = Put("Little tree", pot.Position + new Vector3(0, 0.23f, 0));
        sapling = tree.Add<Sapling>();
        tree.Add<Portable>();
        // The child carries the tree as far away as it stands now. From there it covers the hole.
        var (eye, ground) = (Eye.Object.Position, hole.Object.Position);
        (holesEdge = Put("Before the hole")).Position = Vector3.Lerp(eye, ground, (tree.Position.Z - eye.Z) / (ground.Z - eye.Z)) + new Vector3(0, 0.1f, 0);

        // He gets another hat here.
        Friends[0].HideHat();
        clod = new("Clod", Friends[0].Get<CharacterPivot>()!.Head) { LocalPosition = new(0, 0.36f, 0), Active = false };
        clod.Show("Earth", Forms.Ball(0.14f, 20), default, "#9A6543").LocalScale = new(1.1f, 0.75f, 1);
        new SceneObject("Daisy", clod) { LocalPosition = new(0.02f, 0.08f, 0), LocalAngles = new(0, 180, 0) }.Add<SingingFlower>(f => (f.Petal, f.Deep, f.Tall, f.Tone) = (Color.Of("#FFFFFF"), Color.Of("#FFD04A"), 0.12f, 3));
    }

    void PutAfternoon()
    {
        Put("Sky").Add<Sky>(s => s.Look = new(Color.Of("#3E8FE6"), Color.Of("#9AD0F2"), Color.Of("#FFE7B8")) { SunPlace = new(-4, 4.4f), SunSize = 2.4f, Sun = Color.Of("#FFF1B4") });
        Put("Sunlight").Add<Light>(l => (l.Color, l.Object.Angles) = (new(1.18f, 1.02f, 0.8f), new(38, 52, 0)));
        var meadow = Put("Meadow");
        Outdoors.Land(meadow);
        foreach (var thing in meadow.Children.ToArray()) if (thing.Name == "Tree") thing.Answers(Sounds.Rustle);
        foreach (var cloud in meadow.Find("Clouds")!.Children) cloud.Answers(Sounds.Whoosh_1);
        var flowers = new[] { (0.05f, 0.9f, "#FF9EC0", "#F0628F"), (0.1f, 1.5f, "#FFD45E", "#F5A32F"), (0.42f, 3, "#C3A6F7", "#9069DE"), (0.8f, 1.2f, "#FFA277", "#EE6D47"), (0.98f, 0.8f, "#8FD0F5", "#4A9FE0") };
        for (var i = 0; i < flowers.Length; i++)
        {
            var (at, z, petal, deep) = flowers[i];
            var flower = Put("Flower", Spot(at) + new Vector3(0, -0.02f, z));
            flower.Add<SingingFlower>(f => (f.Petal, f.Deep, f.Tall, f.Tone) = (Color.Of(petal), Color.Of(deep), 0.2f, i + 1));
        }
        Put("Butterfly").Add<Butterfly>();
    }

    void PutDigger(Role role, CharacterNamesEnum who, float at, string paint)
    {
        var friend = PutFriend(who, at);
        var shovel = Put("Shovel");
        (shovel.Position, shovel.Angles) = (friend.Position + new Vector3(at < 0.5f ? -0.34f : 0.3f, 0.2f, 0.12f), new(0, 0, at < 0.5f ? 8 : -8));
        shovels[role] = shovel.Add<Shovel>(s => (s.Friend, s.Paint) = (friend, paint));
    }

    protected override void Tell()
    {
        Act("A little tree", () =>
        [
            Pause(1), Vavo.Say(Voices.WhoFollowsVavo_tree, GestureTypeEnum.Hugs), Zimble.Say(Voices.WhoFollowsVavo_home, GestureTypeEnum.JoyJump)
        ]);
        Ask("Dig with us", hole.Object, InteractType.Tap, times: 3,
            wish: () => [Zuri.Say(Voices.WhoFollowsVavo_dig, GestureTypeEnum.CallForAction), Together(Zimble.Turn(hole.Object), Vavo.Turn(hole.Object), Zuri.Turn(hole.Object))],
            each: () => [Together(Digs(Zimble), Digs(Vavo), Digs(Zuri), OneAfterTheOther(Comments(Vavo), Comments(Zuri), Finds()))],
            otherwise: () => [Together(Digs(Zimble), Digs(Vavo), Digs(Zuri), Comments(Vavo)), Then(hole.Finish)]);
        Act("Earth flies", () =>
        [
            Then(hole.Finish), Then(ClodFlies), Together(Zimble.TurnToChild(), Vavo.TurnToChild(), Zuri.TurnToChild()), Near(Zimble, hole.Object), Zimble.Say(Voices.WhoFollowsVavo_hill, GestureTypeEnum.DontKnow), Far(),
            Vavo.Say(Voices.WhoFollowsVavo_deep, GestureTypeEnum.ShowBig)
        ]);

        Act("Somebody is there", () =>
        [
            Home(Vavo, vavosPlace), Near(Vavo), Then(green.Peek), Pause(1), Vavo.Feel(EmotionTypeEnum.Shock), Vavo.Say(Voices.WhoFollowsVavo_who, GestureTypeEnum.HandNearMouthL), Far(),
            Vavo.Turn(away), Then(green.Wag), Zimble.Say(Voices.WhoFollowsVavo_green, GestureTypeEnum.PointFingerLeftFar), Vavo.TurnToChild()
        ]);
        Ask("Catch it", Vavo, InteractType.Tap, times: 3,
            wish: () => [Near(Vavo), Then(green.Peek), Vavo.Say(Voices.WhoFollowsVavo_catch, GestureTypeEnum.CallForAction)],
            each: () => [Chases(), OneAfterTheOther(Vavo.Say(Voices.WhoFollowsVavo_ran), Vavo.Say(Voices.WhoFollowsVavo_faster), Pause(0.1f))],
            otherwise: () => [Chases()]);
        Act("The meadow turns", () =>
        [
            Far(), Unless(() => InHole, new InTurn(Then(green.Hang), Home(Vavo, vavosPlace), Vavo.Say(Voices.WhoFollowsVavo_round, GestureTypeEnum.Dizzy), Vavo.Jump(pit), Vavo.Sink(bottom))),
            Then(() => green.StickOut(pit.Position)), Pause(0.5f), Near(Vavo), Vavo.Say(Voices.WhoFollowsVavo_pushed)
        ]);
        Ask("Pull the green thing", green.Object, InteractType.Drag,
            wish: () => [Then(green.Wag), Zuri.Say(Voices.WhoFollowsVavo_pull, GestureTypeEnum.CallForAction)],
            each: () => [Comes()],
            otherwise: () => [Zimble.Say(Voices.WhoFollowsVavo_tickle, GestureTypeEnum.GigleTwoHands), Comes()]);

        Act("He has got it", () =>
        [
            Home(Vavo, vavosPlace), Near(Vavo), Then(green.TakeInHand), Vavo.LookAt(green.Object), Pause(0.8f), Vavo.Say(Voices.WhoFollowsVavo_got), Then(green.Pinch), Vavo.Feel(EmotionTypeEnum.Shock),
            Pause(0.8f), Vavo.Say(Voices.WhoFollowsVavo_pinch), Far(), Zuri.Say(Voices.WhoFollowsVavo_yours, GestureTypeEnum.LaughLoud), Vavo.Feel(EmotionTypeEnum.Shock), Near(Vavo), Vavo.LookAt(green.Object), Pause(0.8f),
            Then(green.ShakeHands), Vavo.Feel(EmotionTypeEnum.Joy, 8), Vavo.Say(Voices.WhoFollowsVavo_pleased), Vavo.Say(Voices.WhoFollowsVavo_always), Then(green.Hang), Vavo.LookAt(Vavo), Far()
        ]);

        Ask("Plant the tree", sapling.Object, InteractType.Drag, to: holesEdge,
            wish: () => [Then(() => sapling.Object.Get<Portable>()!.Offered = true), Vavo.Say(Voices.WhoFollowsVavo_plant, GestureTypeEnum.CallForAction)],
            each: () => [Then(Plant), Pause(0.7f), Zimble.Say(Voices.WhoFollowsVavo_fits)],
            otherwise: () => [Together(Zuri.Say(Voices.WhoFollowsVavo_hop), Zuri.Enchant(sapling.Object)), Then(Plant), Pause(0.7f)]);
        Ask("It is thirsty", sapling.Object, InteractType.Tap, times: 3,
            wish: () => [Zuri.Say(Voices.WhoFollowsVavo_water, GestureTypeEnum.CallForAction)],
            each: () => [Rains(), OneAfterTheOther(Vavo.Say(Voices.WhoFollowsVavo_grows), Pause(0.1f), Pause(1))],
            otherwise: () => [Rains(), Rains(), Rains(), Pause(1)]);

        Act("Apples", () => [Zimble.Say(Voices.WhoFollowsVavo_apples, GestureTypeEnum.JoyJumpWithClap), Then(DropApple), Pause(0.5f), Vavo.Feel(EmotionTypeEnum.Shock), Vavo.Say(Voices.WhoFollowsVavo_threw, GestureTypeEnum.Scratching)]);
        Act("And again", () =>
        [
            Vavo.Turn(away), Vavo.TurnToChild(), Vavo.Say(Voices.WhoFollowsVavo_again, GestureTypeEnum.HandNearMouthR), Together(Zimble.Laugh(), Zuri.Laugh(), Vavo.Once(ActionOnceTypeEnum.VavoCatchingTale)),
            Together(Zimble.Wave(), Zuri.Wave(), Vavo.Wave())
        ]);
    }

    bool InHole => FriendOf(Vavo).Get<CharacterAnimationController>()!.BaseAnimationState == BaseCharacterAnimationState.FallInsideFloor;

    /// <summary>He turns and turns, and afterwards it is behind him again.</summary>
    GraphNode Chases() => new InTurn(Then(green.Hang), Vavo.Once(ActionOnceTypeEnum.VavoCatchingTale), Then(green.Peek));

    /// <summary>He comes out of the hole like a cork.</summary>
    GraphNode Comes() => new InTurn(Far(), Then(green.Hang), Vavo.JumpOut(vavosPlace));

    GraphNode Digs(Role who) => Together(
        who.Gesture(GestureTypeEnum.DigWithShovel), new InTurn(Then(shovels[who].Dig), Pause(Lifts), Then(who == Vavo ? hole.Deepen : static () => { })));

    GraphNode Rains() => Together(Zuri.Gesture(GestureTypeEnum.CastRainShort), new InTurn(Pause(0.4f), Then(sapling.Rain), Pause(1.4f)));

    static GraphNode Comments(Role who) => who.SayOneOf([.. Scenario1402DiggingSounds.ReplicsIds.Where(line => line.Contains(who.Name))]);

    /// <summary>He speaks of the earth on his nose, or of the worm. So first they are there.</summary>
    GraphNode Finds() => new InTurn(Pause(Lifts), Then(() => Mud.OnNose(FriendOf(Zimble))), Pause(0.5f), Comments(Zimble));

    /// <summary>Zimble gets a hat of earth, and a flower grows on it.</summary>
    void ClodFlies()
    {
        if (clod.Active) return;
        (clod.Active, clod.LocalScale) = (true, default);
        clod.ScaleTo(1, 0.5f).Ease(Ease.BackOut);
        hole.Deepen();
        clod.PlayOnce(Sounds.Thud_2);
    }

    void Plant()
    {
        sapling.Object.Get<Portable>()!.Settle(hole.Object.Position);
        sapling.Root();
        // Who taps there now means the tree.
        hole.Object.Get<Collider>()!.Enabled = false;
    }

    void DropApple() => sapling.Drop(Friends[1].Get<CharacterPivot>()!.Head!, vavosPlace.Position + new Vector3(0.1f, 0.06f, -0.45f));
}
