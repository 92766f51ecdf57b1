using static Game.Script.CharacterGameCommand;

namespace Places.Garden.Building;

/// <summary>Vavo's tent is too small. The child builds him a house, and he fits in, all but the tail.</summary>
public sealed class HouseForVavo : GameScene
{
    const float Distance = 7.6f;
    const string Wish = "wish";

    static readonly SkyLook Dusk = new(Color.Of("#232A78"), Color.Of("#6A55B0"), Color.Of("#F2A08C")) { SunSize = 0, Stars = 1, Cloud = Color.Of("#8C78C4") };

    static readonly string[] Wishes =
    [
        Voices.HouseForVavo_floor, Voices.HouseForVavo_back, Voices.HouseForVavo_left, Voices.HouseForVavo_right, Voices.HouseForVavo_door, Voices.HouseForVavo_roof, Voices.HouseForVavo_chimney
    ];

    /// <summary>What Vavo says when the floor stands, the walls, the door and the roof.</summary>
    static readonly string[] Thanks =
    [
        Voices.HouseForVavo_mine, Voices.HouseForVavo_stands, Voices.HouseForVavo_wall, Voices.Common_CorrectAction_Vavo_o_da_eto_ochen_oche, Voices.Emotion_Joy_Vavo_oh_kak_horosho,
        Voices.Emotion_Joy_Vavo_ya_tak_rad_hvost_sa
    ];

    BuildHouseGameController rules = null!;
    SceneObject house = null!, doorstep = null!, inside = null!, zurisPlace = null!, round = null!;
    DreamHouse dream = null!;
    Housewarming warming = null!;
    Sky sky = null!;
    Light sun = null!;
    bool dreamt, skips, away;

    protected override CharacterNamesEnum Host => CharacterNamesEnum.Zuri;
    protected override float HostAt => 0.07f;
    protected override IReadOnlyList<(CharacterNamesEnum Who, float At)> Guests => [(CharacterNamesEnum.Vavo, 0.2f)];
    protected override Vector2 WalkArea => new(5.6f, 3);

    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Garden/Building"];

    /// <summary>From farther away and from above: before the house there is room for its parts.</summary>
    protected override void Aim(Camera eye)
    {
        (eye.Object.Position, eye.Object.Angles) = (new(0, 2.1f, -Distance), new(6, 0, 0));
        (eye.FieldOfView, eye.Backdrop) = (26, Backdrop.Sky);
    }

    protected override void PutPlace(GameBaseController game)
    {
        sky = Put("Sky").Add<Sky>(s => s.Look = SkyLook.Evening);
        sun = Put("Sun").Add<Light>(l => (l.Color, l.Object.Angles) = (new(1.08f, 0.98f, 0.88f), new(40, 40, 0)));
        Outdoors.Land(Put("Meadow"));
        Tent(Put("Tent"));
    }

    /// <summary>Big enough for a nose.</summary>
    void Tent(SceneObject tent)
    {
        tent.Position = Spot(0.275f) with { Z = 0.7f };
        tent.Show("Cloth", Forms.Cone(0.36f, 0.62f, 0, 0.04f, 28), new(0, 0.3f, 0), "#FFB657");
        tent.Show("Door", Forms.Cone(0.15f, 0.34f, 0, 0.02f, 20), new(0, 0.17f, -0.25f), "#8A4B3C", ink: 2).LocalScale = new(1, 1, 0.5f);
        tent.Show("Knob", Forms.Ball(0.06f, 16), new(0, 0.62f, 0), HouseKit.Coral, ink: 3);
        tent.Add<Shadow>(s => s.Size = new(0.8f, 0.5f));
        tent.Answers(Sounds.Whoosh_2);
    }

    protected override GameBaseController PutGame(SceneObject game)
    {
        house = Put("House");
        house.Position = Spot(0.53f) with { Z = 1.1f };
        (doorstep, inside) = (new("Doorstep", house) { LocalPosition = new(0, 0, -1.2f) }, new("Inside", house) { LocalPosition = new(0, 0.12f, 0) });
        // She thinks where there is room for a dream, and goes to her place when she has woken up.
        var (zuri, vavo) = (Friends[0], Friends[1]);
        (zurisPlace = Put("Zuri's place")).Position = zuri.Position;
        (round = Put("Way round the tent")).Position = vavo.Position with { Z = -0.9f };
        zuri.Position = Spot(0.53f);
        dream = Put("Dream").Add<DreamHouse>(d => (d.Dreamer, d.Eye, d.Object.Position) = (zuri, Eye, zuri.Position));
        warming = house.Add<Housewarming>(w => w.Owner = vavo);
        return rules = game.Add<BuildHouseGameController>(g =>
        {
            g.HouseCollider = BuildingSite.Put(house, Put("Parts"), OnGround, g.HouseParts);
            g.GrabSound = Media.Find<Sound>(Sounds.FXUnique_Adventure1_stuck_pop);
        });
    }

    Vector3 OnGround(Vector2 at) => Eye.FromView(new(at.X, 0.5f, Distance + at.Y)) with { Y = 0, Z = at.Y };

    protected override void Write(CommandGraph table, Role zuri)
    {
        var vavo = Role.Of(CharacterNamesEnum.Vavo);
        table
            .On(StartGame, () =>
            [
                // Who touches her while she dreams wakes her up.
                Act.Call(() => (skips, dreamt) = (dreamt, true)), Act.Call(dream.End), new While(new Ask(_ => !skips), Dream(zuri, vavo)),
                Act.Call(() => away = Vector3.Distance(Friends[0].Position, zurisPlace.Position) > 0.2f), new While(new Ask(_ => away), new InTurn(zuri.Walk(round), zuri.Walk(zurisPlace))), zuri.TurnToChild(),
                zuri.Say(Voices.HouseForVavo_idea, GestureTypeEnum.JoyJump), Act.Once(rules.ShowParts), zuri.Say(Voices.HouseForVavo_task, GestureTypeEnum.PointFingerLeftFar), Act.Wait(1)
            ])
            .On(SayHelp, () => SayPart(zuri))
            .On(RightReaction, () =>
            [
                zuri.Gesture(GestureTypeEnum.JoyJumpWithClap, waits: false),
                .. Thanks.Select((thanks, part) => new If(board => board.Get<int>(BuildHouseGameController.PartNumber) == part + 1, vavo.SayToTheEnd(thanks)))
            ])
            .Meanwhile(RightReaction, static _ => { })
            .On(WrongReaction, () => [zuri.Say(Voices.HouseForVavo_later, GestureTypeEnum.WagFingerLeft), .. SayPart(zuri)])
            .On(FinishGame, () =>
            [
                // The straight way leads through his tent and the wall.
                vavo.Walk(doorstep), vavo.Walk(inside), vavo.TurnToChild(), vavo.Say(Voices.HouseForVavo_fits, GestureTypeEnum.Hugs), Act.Call(warming.TailOut), Act.Wait(0.6f),
                zuri.Say(Voices.HouseForVavo_tail, GestureTypeEnum.LaughLoud), vavo.Say(Voices.HouseForVavo_hole),
                Act.Call(() => (sky.Look, sun.Color) = (Dusk, new(0.72f, 0.66f, 0.98f))), Act.Call(warming.SwitchOn), vavo.Say(Voices.HouseForVavo_home, GestureTypeEnum.WavingHand), Act.Once(rules.PlayEndGameEffect), Act.Wait(2), Act.Call(rules.End)
            ]);
    }

    InTurn Dream(Role zuri, Role vavo) => new(
        vavo.Say(Voices.HouseForVavo_tent), zuri.Say(Voices.HouseForVavo_think), zuri.FallAsleep(), Act.Call(dream.Begin),
        // She lies and her eyes are shut when the house comes, and it hugs her as she says so.
        Act.Wait(3.2f), Act.Call(() => dream.House.Init(0)), Act.Wait(0.9f), Act.Call(() => dream.House.Init(1)), Act.Wait(0.7f), Act.Call(() => dream.House.Init(2)), Act.Wait(2.6f),
        Act.Call(() => dream.White.Init(0)), Act.Wait(1), Act.Call(dream.Clear), zuri.WakeUp()) { GoesOn = true };

    static GraphNode[] SayPart(Role zuri) => [Act.Call(Ask), zuri.SayFrom(Wish, GestureTypeEnum.TalkInterrupt1)];

    static void Ask(GraphTask task)
    {
        var board = task.Board;
        board.Set(Wish, Wishes[board.Has(BuildHouseGameController.PartNumber) ? board.Get<int>(BuildHouseGameController.PartNumber) : 0]);
    }
}
