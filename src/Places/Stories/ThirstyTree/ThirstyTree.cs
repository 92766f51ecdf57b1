using Game.Edu.Slots;
using Game.Script.Tasks;
using Places.Garden.Props;
using Places.Garden.Watering;

namespace Places.Stories.ThirstyTree;

/// <summary>There is no shade on the hill, so the friends plant some. Zimble digs, the child waters, and Vavo shares the first apple, more or less.</summary>
public sealed class ThirstyTree : StoryScene
{
    /// <summary>How muddy Zimble is after digging.</summary>
    const int Muddy = 2;
    const int Grown = 4;

    SceneObject patch = null!, mound = null!, tree = null!, clouds = null!, rainbow = null!, flowers = null!, apple = null!, pip = null!, cansPlace = null!, zimblesPlace = null!, vavosPlace = null!, inShade = null!;
    Shovel shovel = null!;
    LeikaController can = null!;
    WaterTreeGameController game = null!;

    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Stories/ThirstyTree"];

    protected override void PutSet()
    {
        clouds = HotNoon.Put(this);
        rainbow = HotNoon.Rainbow(this);
        flowers = HotNoon.Bloom(this, Spot).Object;
        PutFriend(CharacterNamesEnum.Zimble, 0.28f);
        PutFriend(CharacterNamesEnum.Vavo, 0.8f);
        (zimblesPlace, vavosPlace, inShade) = (Mark("Zimble's place", 0.28f, 0), Mark("Vavo's place", 0.8f, 0), Mark("In the shade", 0.7f, -0.1f));
        var ground = Spot(0.5f) + new Vector3(0, -0.03f, 0.25f);
        // On a narrow screen, too, no apple hangs before his face.
        inShade.Position = inShade.Position with { X = MathF.Max(inShade.Position.X, ground.X + 0.85f) };
        foreach (var tuft in Find("Grass")!.Children.Where(tuft => Vector3.Distance(tuft.Position, ground) < 0.5f).ToArray()) tuft.Destroy();

        (patch = Put("Bald patch")).Position = ground;
        patch.Show("Earth", Forms.Ball(0.34f, 28), default, "#A9714A", ink: 3).LocalScale = new(1.2f, 0.09f, 0.7f);
        patch.Add<BoxShape>(b => (b.Center, b.Size, b.Trigger) = (new(0, 0.1f, 0), new(0.9f, 0.34f, 0.6f), true));
        patch.Answers(Sounds.Rustle);
        (mound = Put("Mound")).Position = ground;
        mound.Show("Earth", Forms.Ball(0.26f, 28), default, "#9A6543", ink: 4).LocalScale = new(1.2f, 0.55f, 0.8f);
        mound.Show("Clod", Forms.Ball(0.08f, 16), new(0.24f, 0.04f, -0.12f), "#B98257", ink: 3);
        mound.Add<Speaker>();
        mound.Add<BumpEffect>();
        mound.Add<GardenBedDigController>(m =>
        {
            m.size = 0.7f;
            m.clips.AddRange([Media.Find<Sound>(Sounds.Thud_1)!, Media.Find<Sound>(Sounds.Thud_2)!]);
        });
        (tree = Put("Tree")).Position = ground + new Vector3(0, 0.1f, 0.02f);
        AppleTree.Plant(tree);
        var spade = Put("Shovel");
        (spade.Position, spade.Angles) = (Friends[0].Position + new Vector3(-0.34f, 0.2f, 0.12f), new(0, 0, 8));
        shovel = spade.Add<Shovel>(s => (s.Friend, s.Paint) = (Friends[0], "#FF7FA8"));
        PutGame(ground);
        (apple = Put("Best apple")).Active = false;
        PutApple();
        // Between his fingers.
        pip = new("Apple pip", Friends[0].Get<CharacterPivot>()!.RightHandCenter) { LocalPosition = new(0, -0.125f, 0), Active = false };
        pip.Show("Seed", Forms.Ball(0.038f, 18), default, "#8A5232", ink: 3).LocalScale = new(0.8f, 1.35f, 0.7f);
    }

    void PutGame(Vector3 ground)
    {
        var anchor = Mark("Where the can is held", 0.5f, -0.5f);
        (cansPlace = Put("Watering can's place")).Position = Spot(0.14f) + new Vector3(0, 0, -0.5f);
        var tin = Put("Watering can", cansPlace.Position);
        can = WateringCan.Put(tin, 1.15f);
        game = Put("Watering").Add<WaterTreeGameController>(g =>
        {
            g.Object.Position = ground;
            // The water runs to the right.
            g.Object.Add<BoxShape>(b => (b.Center, b.Size, b.Trigger) = (new(-0.2f, 1.2f, -0.6f), new(1.7f, 2, 0.9f), true));
            (g.Tree, g.Leika, g.LeikaAnchor, g.character) = (tree.Get<TreeAnimationController>()!, can, anchor, Friends[0].Get<CharacterAnimationController>());
            g.Above = Put("Over the tree");
            g.Above.Position = ground + new Vector3(-0.56f, 0.62f, -0.75f);
            (g.inactiveTimeMax, g.timeFromLastContactMax, g.Wish) = (9, 1.7f, Voices.ThirstyTree_water);
        });
    }

    void PutApple()
    {
        var bitten = new SceneObject("Half", apple) { Active = false };
        bitten.Show("Skin", Forms.Ball(0.11f, 22), default, "#F0404E", ink: 3).LocalScale = new(0.62f, 0.92f, 1);
        bitten.Show("Inside", Forms.Ball(0.1f, 22), new(0.035f, 0, 0), "#FFF3C9", ink: 2).LocalScale = new(0.5f, 0.9f, 0.95f);
        bitten.Show("Stalk", Forms.Cylinder(0.01f, 0.07f, 0.004f, 8), new(0, 0.12f, 0), "#7A4C33", ink: 1);
        apple.Add<Model>(m => (m.Mesh, m.Material) = (Forms.Ball(0.11f, 22), new() { Color = Color.Of("#F0404E"), Ink = 3, Gloss = 0.2f }));
        apple.Add<EatableAppleController>(a => a.HalfEaten = bitten);
        apple.Add<Speaker>();
    }

    protected override void Tell()
    {
        Act("No shade", () =>
        [
            new InitActivatedObjectTask(clouds), Pause(1), Vavo.Say(Voices.ThirstyTree_hot, GestureTypeEnum.WavingHands),
            // He speaks of the pip in his second sentence, and holds it up.
            Then(() => pip.Active = true), Zimble.Say(Voices.ThirstyTree_plant, GestureTypeEnum.PointFingerVertical, at: 0.4f), Then(() => pip.Active = false),
            new SubscribeTargetToCharacterAnimatorEventsTask(mound, FriendOf(Zimble))
        ]);
        Ask("Dig", patch, InteractType.Tap, times: 3,
            wish: () => [Zimble.Say(Voices.ThirstyTree_dig), Zimble.Turn(patch)],
            each: () => [Digs(), OneAfterTheOther(Zimble.Say(Voices.ThirstyTree_nose), Vavo.Say(Voices.ThirstyTree_deeper), Pause(0.1f))],
            otherwise: () => [Digs(), Digs(), Zimble.Say(Voices.ThirstyTree_nose)]);
        Act("It is tiny", () =>
        [
            Then(GetMuddy), Together(Home(Zimble, zimblesPlace), Home(Vavo, vavosPlace)), Near(Zimble, Vavo), Vavo.Say(Voices.ThirstyTree_potato, GestureTypeEnum.GigleTwoHands), Far(),
            Then(Sow), Pause(0.6f), new TaskGrowTree(tree, 1), Then(Root), Zimble.Say(Voices.ThirstyTree_there, GestureTypeEnum.JoyJump), Vavo.Say(Voices.ThirstyTree_shade, GestureTypeEnum.DontKnow)
        ]);
        Play("Water it", [can.Object],
            wish: () => [Zimble.Say(Voices.ThirstyTree_water)],
            game: () => Unless(() => Stage >= Grown, new TaskWaterTreeGame(game.Object) { FinalStage = Grown + 1, DropOnFinish = true }),
            otherwise: () => [Vavo.Say(Voices.ThirstyTree_rain), Grows(2), Grows(3), Grows(Grown)]);
        Act("Now that is shade", () =>
        [
            Grows(Grown), new InitActivatedObjectTask(clouds, 1), new InitActivatedObjectTask(flowers),
            // The child may have left it before Zimble.
            Together(new ParabolaFlyTask(can.Object, cansPlace, speed: 2.5f, maxHeight: 0.3f, setKinematicOnEnd: false), Zimble.Say(Voices.ThirstyTree_big, GestureTypeEnum.JoyJumpWithClap)), Vavo.Walk(inShade), Vavo.TurnToChild(),
            Vavo.Say(Voices.ThirstyTree_red, GestureTypeEnum.PointFingerVertical)
        ]);
        Ask("Shake it", tree, InteractType.Tap, times: 3,
            wish: () => [Zimble.Say(Voices.ThirstyTree_shake)],
            each: () => [Drops(), OneAfterTheOther(Pause(0.2f), Vavo.Say(Voices.ThirstyTree_again), Pause(0.1f))],
            otherwise: () => [Shakes(), Shakes()]);
        Act("Half for you", () =>
        [
            Home(Vavo, inShade), Near(Zimble, Vavo), Then(Catch), Vavo.Say(Voices.ThirstyTree_half, GestureTypeEnum.ShowSmall), Together(Vavo.Gesture(GestureTypeEnum.EatApple), new InTurn(Pause(0.7f), Then(Munch), new InitActivatedObjectTask(apple))),
            Vavo.Say(Voices.ThirstyTree_yours), Then(Give), Pause(0.8f), Zimble.Say(Voices.ThirstyTree_bigHalf, GestureTypeEnum.LaughLoud), Far()
        ]);
        Act("A rainbow", () =>
        [
            new InitActivatedObjectTask(rainbow), Pause(2), Vavo.Say(Voices.ThirstyTree_rainbow, GestureTypeEnum.ShowBig), Zimble.Say(Voices.ThirstyTree_bath, GestureTypeEnum.LookAtHandLeft),
            Together(Zimble.Wave(), Vavo.Wave())
        ]);
    }

    int Stage => tree.Get<Animator>()!.Count("Stage");

    /// <summary>What the child has watered already doesn't shrink again.</summary>
    GraphNode Grows(int stage) => Unless(() => Stage >= stage, new TaskGrowTree(tree, stage));

    GraphNode Digs() => new InTurn(Together(Zimble.Gesture(GestureTypeEnum.DigWithShovel), Then(shovel.Dig)), Then(GetMuddy));

    GraphNode Shakes() => new InTurn(new InitActivatedObjectTask(tree), Drops());

    /// <summary>The child's finger has shaken it.</summary>
    GraphNode Drops() => new InTurn(Then(() =>
    {
        var way = World.Looks.Float(0.35f, 0.62f);
        tree.Get<AppleTree>()!.Drop(Spot(way) + new Vector3(0, 0.07f, -0.35f));
    }), Pause(0.8f));

    void GetMuddy()
    {
        Mud.AtLeast(Muddy, FriendOf(Zimble));
        Mud.OnNose(FriendOf(Zimble));
    }

    void Catch()
    {
        apple.Active = true;
        apple.Position = tree.Position + new Vector3(0.2f, 1.1f, -0.3f);
        Hand(Vavo);
    }

    void Give() => Hand(Zimble);

    /// <summary>From now on a finger there means the sprout, and no longer the earth around it.</summary>
    void Root() => (patch.Get<Collider>()!.Enabled, tree.Get<Collider>()!.Enabled) = (false, true);

    void Sow()
    {
        pip.Active = true;
        Fly(pip, mound);
    }

    void Hand(Role who) => Fly(apple, FriendOf(who).Get<CharacterPivot>()!.RightHandCenter!);

    /// <summary>It flies there and stays there.</summary>
    static void Fly(SceneObject thing, SceneObject goal)
    {
        thing.MoveUnder(null);
        var from = thing.Position;
        thing.Value(0, 1, 0.5f, way => thing.Position = Vector3.Lerp(from, goal.Position, way) + new Vector3(0, 0.25f * Calc.Arc(way), 0)).Then(() => thing.MoveUnder(goal));
    }

    void Munch() => apple.PlayOnce(Sounds.Munch_1);
}
