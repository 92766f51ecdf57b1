using Game.Characters.Faces;
using Places.Garden.Berries;
using Places.Garden.Props;

namespace Places.Stories.EightStrawberries;

/// <summary>The friends pick strawberries for breakfast, and one of them has legs. Then Vavo is to look after the full plate.</summary>
public sealed class EightStrawberries : StoryScene
{
    static readonly (float At, float Z)[] Patch =
        [(0.07f, -0.35f), (0.28f, -0.5f), (0.46f, -0.4f), (0.61f, -0.5f), (0.02f, 0.7f), (0.5f, 0.6f), (0.6f, 0.8f), (0.7f, 0.35f)];
    const int LadybirdAt = 2;

    readonly List<SceneObject> berries = [];
    CollectBerriesGameController game = null!;
    BerryPlate plate = null!;
    Ladybird ladybird = null!;
    SceneObject bubble = null!, cream = null!, zimblesPlace = null!, zurisPlace = null!, vavosPlace = null!, away = null!;

    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Stories/EightStrawberries"];

    protected override void PutSet()
    {
        Sunrise.Put(this);
        for (var i = 0; i < Patch.Length; i++)
        {
            var place = Spot(Patch[i].At) + new Vector3(0, -0.03f, Patch[i].Z);
            foreach (var tuft in Find("Grass")!.Children.Where(tuft => Vector3.Distance(tuft.Position, place) < 0.25f).ToArray()) tuft.Destroy();
            var bush = Put("Bush", place);
            StrawberryBush.Put(bush, i);
            var berry = Put("Strawberry", place + new Vector3(0, 0.02f, 0));
            if (i == LadybirdAt) Strawberry.Grow(berry, static all => Ladybird.Disguised(all), Sounds.Squeak_1);
            else Strawberry.Grow(berry, static all => Strawberry.Show(all, default), Sounds.Boing_1);
            berries.Add(berry);
        }
        (plate = Put("Plate").Add<BerryPlate>()).Object.Position = Spot(0.86f) + new Vector3(0, -0.03f, -0.15f);
        PutFriend(CharacterNamesEnum.Zimble, 0.2f);
        PutFriend(CharacterNamesEnum.Zuri, 0.4f);
        PutFriend(CharacterNamesEnum.Vavo, 1.25f);
        (zimblesPlace, zurisPlace, vavosPlace, away) = (Mark("Zimble's place", 0.2f, 0), Mark("Zuri's place", 0.42f, 0), Mark("Vavo's place", 0.68f, 0), Mark("Away", -0.2f, 0));
        (ladybird = Put("Ladybird").Add<Ladybird>()).Object.Active = false;
        PutBubble(Friends[1].Get<CharacterPivot>()!.Head!);
        PutCream(Friends[0].Get<CharacterPivot>()!.RightHandCenter!);
        PutGame();
    }

    /// <summary>What Zuri is thinking of.</summary>
    void PutBubble(SceneObject head)
    {
        bubble = new("Bubble", head.Parent) { Active = false };
        bubble.Position = head.Position + new Vector3(0.36f, 0.62f, 0.05f);
        bubble.Turn = Quaternion.Identity;
        bubble.Show("Cloud", Forms.Ball(0.2f, 28), default, "#FFFFFF", ink: 4, glow: 0.4f).LocalScale = new(1.15f, 0.9f, 0.3f);
        bubble.Show("Drop", Forms.Ball(0.045f, 16), new(-0.16f, -0.2f, 0), "#FFFFFF", ink: 3, glow: 0.4f);
        bubble.Show("Drop", Forms.Ball(0.028f, 14), new(-0.21f, -0.27f, 0), "#FFFFFF", ink: 3, glow: 0.4f);
        Strawberry.Show(bubble, new(0, -0.1f, -0.12f));
        Put("Thought").Add<BubbleEnabler>(b => b.bubble = bubble);
    }

    /// <summary>The jug with which he comes back.</summary>
    void PutCream(SceneObject hand)
    {
        // He holds it by its handle.
        cream = new("Jug of cream", hand) { Active = false, LocalPosition = new(0.1f, -0.01f, 0.02f) };
        cream.Show("Jug", Forms.Lathe(Forms.Rounded([new(0.001f, -0.08f), new(0.06f, -0.08f), new(0.095f, -0.01f), new(0.055f, 0.07f), new(0.07f, 0.1f), new(0.055f, 0.1f), new(0.04f, 0.07f), new(0.001f, 0.06f)], 0.02f), 40), default, "#7CC7FF", ink: 3);
        cream.Show("Handle", Forms.Tube([new(-0.05f, 0.06f, 0), new(-0.1f, 0.055f, 0), new(-0.115f, 0, 0), new(-0.08f, -0.04f, 0)], _ => 0.012f, 10), default, "#5AA9EC", ink: 2);
        cream.Show("Cream", Forms.Ball(0.055f, 20), new(0, 0.1f, 0), "#FFF7E6", ink: 2).LocalScale = new(1, 0.7f, 1);
        cream.Show("Drop", Forms.Ball(0.02f, 14), new(0, 0.065f, -0.065f), "#FFF7E6", ink: 0).LocalScale = new(1, 1.9f, 0.6f);
    }

    void PutGame()
    {
        game = Put("Berries").Add<CollectBerriesGameController>(g =>
        {
            g.CollectableObjects.AddRange(berries);
            g.Characters.AddRange(Friends.Take(2).Select(friend => friend.Get<CharacterBehaviorController>()!));
            g.Places.AddRange([zimblesPlace, zurisPlace]);
            (g.hintCharacter, g.camera, g.ItemTakenEffect) = (g.Characters[0], Eye.Object, SmallStars);
        });
        game.Taken += Picked;
    }

    static readonly Template SmallStars = new("Picked", () =>
    {
        var stars = Bursts.Tap.Create();
        stars.LocalScale = new(0.35f);
        return stars;
    });

    void Picked((CharacterBehaviorController Who, SceneObject Berry) taken)
    {
        if (taken.Berry != berries[LadybirdAt])
        {
            plate.Receive(taken.Berry.Position);
            return;
        }
        ladybird.Stand(taken.Berry.Position);
        ladybird.After(0.9f, () => ladybird.Go(Spot(-0.2f) with { Z = taken.Berry.Position.Z }));
        ServiceLocator.Resolve<CharactersService>()?.HushAllBut(taken.Who.CharacterName);
        _ = new ActionSpeak(taken.Who.Object.Get<CharacterAnimationController>()!, ServiceLocator.Resolve<Game.Audio.AudioService>()?.GetVoiceAudioClip(
            taken.Who.CharacterName == CharacterNamesEnum.Zuri ? Voices.EightStrawberries_legsZuri : Voices.EightStrawberries_legs));
    }

    protected override void Tell()
    {
        Act("She has dreamt of them", () =>
        [
            Pause(2.2f), Zuri.Say(Voices.EightStrawberries_dream, GestureTypeEnum.Hugs), Then(() => bubble.Active = false), Zimble.Say(Voices.EightStrawberries_ripe, GestureTypeEnum.JoyJump)
        ]);
        Play("Pick them", berries,
            wish: () => [Zimble.Say(Voices.EightStrawberries_tap)],
            game: () => new TaskCollectBerriesGame(game.Object),
            otherwise: () => [Together(new TaskCollectBerriesGame(game.Object), Then(game.Resume))]);
        Act("Seven and one", () =>
        [
            Then(AllPicked), Together(Home(Zimble, zimblesPlace), Home(Zuri, zurisPlace)), Zuri.Say(Voices.EightStrawberries_seven, GestureTypeEnum.ShowBig),
            Vavo.Run(vavosPlace), Vavo.TurnToChild(), Vavo.Say(Voices.EightStrawberries_smell, GestureTypeEnum.Sniff)
        ]);
        Act("Look after them", () =>
        [
            Home(Vavo, vavosPlace), Zimble.Say(Voices.EightStrawberries_cream), Vavo.Say(Voices.EightStrawberries_guard, GestureTypeEnum.Saluting), Together(Zimble.Run(away), Zuri.Run(away))
        ]);
        Ask("Only one", plate.Object, InteractType.Tap, times: 4,
            wish: () => [Near(Vavo, plate.Object), Vavo.Say(Voices.EightStrawberries_psst, GestureTypeEnum.HandNearMouthR)],
            each: () => [Eats(), OneAfterTheOther(Vavo.Say(Voices.EightStrawberries_one), Vavo.Say(Voices.EightStrawberries_lonely), Vavo.Say(Voices.EightStrawberries_winked), Pause(0.1f))],
            otherwise: () => [Eats(), Vavo.Say(Voices.EightStrawberries_one), Eats(), Eats(), Eats()]);
        Act("All gone", () =>
        [
            Vavo.Feel(EmotionTypeEnum.Shock), Vavo.Say(Voices.EightStrawberries_gone, GestureTypeEnum.DontKnow), Far(), Then(() => cream.Active = true), Together(Zimble.Run(zimblesPlace), Zuri.Run(zurisPlace)),
            Together(Zimble.TurnToChild(), Zuri.TurnToChild()), Zimble.Say(Voices.EightStrawberries_where, GestureTypeEnum.LookingAround)
        ]);
        Ask("Who was it?", Vavo, InteractType.Tap,
            wish: () => [Zuri.Say(Voices.EightStrawberries_who, GestureTypeEnum.CallForAction)],
            each: () => [Burps()], otherwise: () => [Burps()]);
        Act("One is left", () =>
        [
            Vavo.Say(Voices.EightStrawberries_ladybird, GestureTypeEnum.HeadRetraction), Together(Zimble.Laugh(), Zuri.Laugh()), Then(Returns), Engine.Graphs.Act.WaitUntil(() => !ladybird.Walks),
            Zuri.Say(Voices.EightStrawberries_left, GestureTypeEnum.JoyJumpWithClap), Zimble.Say(Voices.EightStrawberries_share), Together(Zimble.Wave(), Zuri.Wave(), Vavo.Wave())
        ]);
    }

    void AllPicked()
    {
        foreach (var berry in berries) berry.Active = false;
        plate.Fill();
    }

    GraphNode Eats() => new InTurn(
        Then(() => { if (!plate.Empty) plate.Feed(FriendOf(Vavo).Get<CharacterPivot>()!.Head!); }), new FoodReduceTask(plate.Object), Vavo.Gesture(GestureTypeEnum.StrokingBelly));

    GraphNode Burps() => new InTurn(
        Near(Vavo), Vavo.Say(Voices.EightStrawberries_notMe, GestureTypeEnum.HandBreeding), Then(() => plate.Object.PlayOnce(Sounds.Burp)), Vavo.Feel(EmotionTypeEnum.Shame), Pause(1), Far());

    /// <summary>She has saved the last strawberry.</summary>
    void Returns()
    {
        if (!ladybird.Object.Active || ladybird.Object.Position.X < Spot(0).X) ladybird.Stand(Spot(-0.04f) + new Vector3(0, -0.01f, -0.45f));
        ladybird.Bring(true);
        ladybird.Go(Spot(0.3f) with { Z = -0.45f });
    }
}
