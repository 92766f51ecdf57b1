using Game.Characters.Faces;
using Places.Garden.Props;
using Places.Garden.Watering;

namespace Places.Stories.BiscuitBeds;

/// <summary>Vavo has sown his biscuits. Zimble knows that biscuits don't grow, until the child waters them.</summary>
public sealed class BiscuitBeds : StoryScene
{
    /// <summary>How muddy Zimble is in the end.</summary>
    const int Muddy = 3;

    static readonly (float At, string Petals, string Note)[] Row =
        [(0.33f, "#FF8FB0", Sounds.Flower_1), (0.45f, "#FFD45E", Sounds.Flower_2), (0.57f, "#8FD0F5", Sounds.Flower_3), (0.69f, "#C3A6F7", Sounds.Flower_5)];

    readonly List<SceneObject> heads = [];
    readonly List<GardenBed> beds = [];
    SceneObject row = null!, splash = null!, zimblesPlace = null!, vavosPlace = null!;
    LeikaController can = null!;
    WaterGardenBedGameController game = null!;

    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Stories/BiscuitBeds"];

    protected override void PutSet()
    {
        LateAfternoon.Put(this);
        for (var i = 0; i < Row.Length; i++)
        {
            var bed = Put("Bed", Spot(Row[i].At) + new Vector3(0, -0.02f, 0.1f));
            foreach (var tuft in Find("Grass")!.Children.Where(tuft => Vector3.Distance(tuft.Position, bed.Position) < 0.4f).ToArray()) tuft.Destroy();
            heads.Add(BiscuitFlower.Plant(bed, Row[i].Petals, 0.5f + i % 2 * 0.14f, Row[i].Note));
            beds.Add(bed.Add<GardenBed>(b => b.animator = bed.Get<Animator>()!));
        }
        PutFriend(CharacterNamesEnum.Zimble, 0.14f);
        PutFriend(CharacterNamesEnum.Vavo, 0.86f);
        (zimblesPlace, vavosPlace, row) = (Mark("Zimble's place", 0.14f, 0), Mark("Vavo's place", 0.86f, 0), Mark("Middle of the beds", 0.5f, 0));
        row.Position += new Vector3(0, 0.7f, -0.4f);
        var tin = Put("Watering can", Spot(0.23f) + new Vector3(0, 0, -0.5f));
        can = WateringCan.Put(tin, 1.15f);
        game = Put("Watering").Add<WaterGardenBedGameController>(g =>
        {
            g.Object.Position = Spot(0.5f);
            g.Object.Add<BoxShape>(b => (b.Center, b.Size, b.Trigger) = (new(0, 1.15f, -0.5f), new(Spot(0.72f).X - Spot(0.26f).X, 1.8f, 0.9f), true));
            g.Object.Add<Speaker>();
            g.GardenBeds.AddRange(beds);
            g.GardenBed = row;
            g.Leika = can;
            g.LeikaAnchor = row;
            g.inactiveTimeMax = 9;
            g.timeFromLastContactMax = 2;
            (g.character, g.characterVavo) = (Friends[0].Get<CharacterAnimationController>(), Friends[1].Get<CharacterAnimationController>()!);
            (g.GrowSound1, g.GrowSound2) = (Media.Find<Sound>(Sounds.Accordion_Up), Media.Find<Sound>(Sounds.Sparkle));
        });
        splash = Put("Mud");
        splash.Add<ParticleSource>(p =>
        {
            (p.PlaysItself, p.Picture, p.Colors) = (false, Media.Find<Picture>(Pictures.Ball), [Color.Of("#9A6543"), Color.Of("#7A4C33"), Color.Of("#B98257")]);
            p.Shape = EmitShape.Fan(120, 0.2f);
            p.Speed = (1.4f, 3);
            p.Pull = new(0, -6, 0);
            p.Life = (0.5f, 0.9f);
            p.Size = (0.04f, 0.11f);
        });
        splash.Add<Speaker>();
    }

    protected override void Tell()
    {
        Act("He has sown them", () =>
        [
            Pause(1), Vavo.Say(Voices.BiscuitBeds_sown, GestureTypeEnum.JoyJump), Zimble.Say(Voices.BiscuitBeds_no, GestureTypeEnum.DontKnow), Vavo.Say(Voices.BiscuitBeds_thirsty)
        ]);
        Play("Water them", [can.Object],
            wish: () => [Vavo.Say(Voices.BiscuitBeds_water)],
            game: () => new TaskWaterGardenGame(game.Object) { FinalStage = 2, DropOnFinish = true },
            otherwise: () => [Vavo.Say(Voices.BiscuitBeds_please), Then(() => Grow(1)), Pause(2), Then(() => Grow(2)), Pause(2)]);
        Act("They grow", () =>
        [
            // Vavo still marvels at them.
            Then(() => Grow(2)), Zimble.Feel(EmotionTypeEnum.Shock), Role.LetAllFinish(),
            Zimble.Say(Voices.BiscuitBeds_real, GestureTypeEnum.LookingSurprised), Vavo.Say(Voices.BiscuitBeds_told, GestureTypeEnum.PointToSelf)
        ]);
        Ask("Pick one", heads[2], InteractType.Tap,
            wish: () => [Zimble.Say(Voices.BiscuitBeds_pick, GestureTypeEnum.CallForAction)],
            each: () => [Pulls()], otherwise: () => [Pulls()]);
        Act("Mud", () =>
        [
            Then(GetMuddy), Together(Home(Zimble, zimblesPlace), Home(Vavo, vavosPlace)), Near(Zimble), Zimble.Say(Voices.BiscuitBeds_mud, GestureTypeEnum.ShowBig), Far(), Vavo.Say(Voices.BiscuitBeds_chocolate, GestureTypeEnum.LaughLoud)
        ]);
        Act("Tomorrow", () => [Vavo.Say(Voices.BiscuitBeds_cake, GestureTypeEnum.HandNearMouthR), Zimble.Say(Voices.BiscuitBeds_bath), Together(Zimble.Wave(), Vavo.Wave())]);
    }

    void Grow(int stage)
    {
        for (var i = 0; i < beds.Count; i++) if (beds[i].CurrentStage < stage) beds[i].Grow(stage, i * 0.25f);
    }

    /// <summary>The flower holds on to the earth, and then lets go.</summary>
    GraphNode Pulls() => new InTurn(Zimble.Run(beds[2].Object), Zimble.Gesture(GestureTypeEnum.FakeTakeTwoHands), Then(Splash), Zimble.Feel(EmotionTypeEnum.Shock), Pause(0.8f));

    void Splash()
    {
        splash.Position = beds[2].Object.Position + new Vector3(0, 0.15f, -0.2f);
        splash.Get<ParticleSource>()!.Emit(60);
        splash.PlayOnce(Sounds.Splash);
        GetMuddy();
    }

    void GetMuddy() => Mud.AtLeast(Muddy, FriendOf(Zimble));
}
