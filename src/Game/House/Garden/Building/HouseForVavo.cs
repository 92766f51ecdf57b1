/*
 * Sets up a building game in the garden and the talk around it. PutGame makes the house, the spot
 * inside it and the rules component; Write fills the command table with what Zuri and Vavo say and
 * do at the start, on a call for help, after right and wrong moves and at the end. The steps stand
 * in lambdas, so the fields rules and inside are read only when a list of steps is built, and
 * PutGame must have run by then.
 */
using Game.Characters.Faces;
using Game.Effects;
using Game.Graph;
using static Game.Graph.CharacterGameCommand;

namespace Game.House.Garden.Building;

/// <summary>Vavo's tent is too small. The child builds him a house, and he fits in, all but the tail.</summary>
public sealed class HouseForVavo : GameScene
{
    const float Distance = 7.6f;
    /// <summary>
    /// Key on the board: Ask stores a line under it, and SayFrom reads it in the next step.
    /// </summary>
    const string Wish = "wish";

    /// <summary>
    /// Ask takes the part number as the index, so the order here must be that of the parts: 0 asks
    /// for the floor, 6 for the chimney. A part without a line here would throw.
    /// </summary>
    static readonly string[] Wishes =
    [
        Voices.HouseForVavo_floor, Voices.HouseForVavo_back, Voices.HouseForVavo_left, Voices.HouseForVavo_right, Voices.HouseForVavo_door, Voices.HouseForVavo_roof, Voices.HouseForVavo_chimney
    ];

    BuildHouseGameController rules = null!;
    SceneObject house = null!, inside = null!;

    protected override CharacterNamesEnum Host => CharacterNamesEnum.Zuri;
    protected override float HostAt => 0.07f;
    protected override IReadOnlyList<(CharacterNamesEnum Who, float At)> Guests => [(CharacterNamesEnum.Vavo, 0.2f)];
    protected override Vector2 WalkArea => new(5.6f, 3);

    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "House/Garden/Building"];

    /// <summary>From farther away and from above: before the house there is room for its parts.</summary>
    protected override void Aim(Camera eye)
    {
        (eye.Object.Position, eye.Object.Angles) = (new(0, 2.1f, -Distance), new(6, 0, 0));
        (eye.FieldOfView, eye.Backdrop) = (26, Backdrop.Sky);
    }

    protected override void PutPlace(GameBaseController game)
    {
        Put("Sky").Add<Sky>(s => s.Look = SkyLook.Evening);
        Put("Sun").Add<Light>(l => (l.Color, l.Object.Angles) = (new(1.08f, 0.98f, 0.88f), new(40, 40, 0)));
        Graph.Sets.Garden.Land(Put("Meadow"));
    }

    protected override GameBaseController PutGame(SceneObject game)
    {
        house = Put("House");
        house.Position = Spot(0.53f) with { Z = 1.1f };
        // Vavo walks here at the end. As a child of the house it keeps its place in it when the
        // house is moved.
        inside = new("Inside", house) { LocalPosition = new(0, 0.12f, 0) };
        return rules = game.Add<BuildHouseGameController>(g =>
        {
            g.HouseCollider = BuildingSite.Put(house, Put("Parts"), OnGround, g.HouseParts);
            g.GrabSound = Media.Find<Sound>(Sounds.FXUnique_Adventure1_stuck_pop);
        });
    }

    /// <summary>
    /// X runs across the view, Y is the depth in the world. The camera stands at Z = -Distance, so
    /// depth 1 lies 7.6 + 1 = 8.6 before it. Only X is kept from the view; height and depth are set
    /// outright, so the place is exactly on the ground.
    /// </summary>
    Vector3 OnGround(Vector2 at) => Eye.FromView(new(at.X, 0.5f, Distance + at.Y)) with { Y = 0, Z = at.Y };

    protected override void Write(CommandGraph table, Role zuri)
    {
        var vavo = Role.Of(CharacterNamesEnum.Vavo);
        table
            .On(StartGame, () =>
            [
                vavo.Say(Voices.HouseForVavo_tent), zuri.Say(Voices.HouseForVavo_idea, GestureTypeEnum.JoyJump), Act.Call(rules.ShowParts), zuri.Say(Voices.HouseForVavo_task, GestureTypeEnum.PointFingerLeftFar), Act.Wait(2)
            ])
            .On(SayHelp, () => [Act.Call(Ask), zuri.SayFrom(Wish, GestureTypeEnum.TalkInterrupt1)])
            .On(RightReaction, () => [zuri.Gesture(GestureTypeEnum.JoyJumpWithClap, waits: false), vavo.SayOneOf(Voices.HouseForVavo_stands, Voices.HouseForVavo_wall, Voices.HouseForVavo_mine)])
            .On(WrongReaction, () => [zuri.Say(Voices.HouseForVavo_later, GestureTypeEnum.WagFingerLeft)])
            .On(FinishGame, () =>
            [
                vavo.Walk(inside), vavo.TurnToChild(), vavo.Say(Voices.HouseForVavo_fits, GestureTypeEnum.Hugs), zuri.Say(Voices.HouseForVavo_tail, GestureTypeEnum.LaughLoud), vavo.Say(Voices.HouseForVavo_hole), vavo.Say(Voices.HouseForVavo_home, GestureTypeEnum.WavingHands),
                Act.Call(rules.End)
            ]);
    }

    static void Ask(GraphTask task)
    {
        var board = task.Board;
        // Without a part number on the board the wish is number 0, the floor.
        board.Set(Wish, Wishes[board.Has(BuildHouseGameController.PartNumber) ? board.Get<int>(BuildHouseGameController.PartNumber) : 0]);
    }
}
