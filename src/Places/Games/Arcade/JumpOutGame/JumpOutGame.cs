using Game.Characters.Friends;
using Game.Characters.Walls;
using Game.Characters.Handlers;
using Game.Characters.Looks;
using static Game.Script.CharacterGameCommand;

namespace Places.Games.Arcade.JumpOutGame;

/// <summary>
/// Hide-and-seek in a hot August, among sunflowers as high as a house. Zimble seeks Zuri, but always looks the wrong way, so the child sees her first. After a minute he hides
/// too, behind a stalk.
/// </summary>
public sealed class JumpOutGame : GameScene
{
    const float Minute = 60;
    /// <summary>Before the friends' line, so that the leaves hide them.</summary>
    const float Near = 4.75f, Far = 5.9f;
    /// <summary>Where in the picture Zimble hides.</summary>
    const float Stalk = 0.27f;

    static readonly SkyLook August = new(Color.Of("#3E9BE8"), Color.Of("#9AD6F7"), Color.Of("#FFF2C4")) { Sun = Color.Of("#FFF7D2"), SunSize = 2.4f, SunPlace = new(9, 11) };

    JumpOutGameController rules = null!;

    protected override float HostAt => 0.17f;
    protected override IReadOnlyList<(CharacterNamesEnum Who, float At)> Guests => [(CharacterNamesEnum.Zuri, 0.5f), (CharacterNamesEnum.Vavo, 0.6f), (CharacterNamesEnum.Red, 0.7f)];
    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Sounds"];

    protected override void PutPlace(GameBaseController game)
    {
        Put("Sky").Add<Sky>(s => s.Look = August);
        Put("Sun").Add<Light>(l => (l.Color, l.Object.Angles) = (new(1.12f, 1.04f, 0.86f), new(48, 24, 0)));
        Put("Room").Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.84f, 0.82f, 0.7f)));
        // A sandy path before the field, with the flowers' shadows on it.
        var ground = Forms.Ground(26, 12, 120);
        var (grass, sand, shade) = (Color.Of("#8FBE55"), Color.Of("#F3DDA0"), Color.Of("#D3B878"));
        ground.Colors = [.. ground.Positions.Select(p =>
        {
            var path = Calc.Clamp01((-4.4f - p.Z + 0.12f * MathF.Sin(p.X * 5) + 0.08f * MathF.Sin(p.X * 13)) * 4);
            return Color.Lerp(grass, Color.Lerp(sand, shade, Calc.Clamp01(MathF.Sin(p.X * 2.6f + p.Z) * 2 - 0.9f)), path);
        })];
        Put("Ground").Add<Model>(m => (m.Mesh, m.Material, m.Object.Position) = (ground, new() { Ink = 0, Gloss = 0, Rim = 0 }, new(0, -0.02f, 4)));
        TallBoard("Field", 9).AddSprite(Pictures.SunflowerField, 0, -3.4f, -20);
    }

    protected override GameBaseController PutGame(SceneObject game)
    {
        FrustumSidesService.Put(Put("Edges"), new(0.35f, 0.45f), new(0.42f, 0.7f), new(0.5f, 0.7f), new(0.2f, 0.45f), depth: 0.6f);
        rules = game.Add<JumpOutGameController>(g => g.touchSound = Media.Find<Sound>(Sounds.Pop_2));
        foreach (var side in new[] { FrustumSide.Top, FrustumSide.Right, FrustumSide.Bottom }) rules.AppearPlacesList.Add(new(side));

        var (flowers, leaves) = (TallBoard("Flowers", Far), TallBoard("Leaves", Near));
        Flower(flowers, Far, 0.08f);
        flowers.AddSprite(Pictures.SunflowerClump, Across(flowers, Far, 0.08f), -3.35f, 3).Object.LocalScale = new(0.4f);
        foreach (var at in new[] { 0.4f, 0.64f, 0.87f })
        {
            Flower(flowers, Far, at + 0.05f);
            Thicket(leaves, at);
        }
        // Who peeks from the right is before the last thicket, and who peeks from below before the middle one.
        var places = rules.AppearPlacesList;
        foreach (var (edge, thicket) in new[] { (places[1], places[5]), (places[2], places[4]) }) (edge.Neighbour, thicket.Neighbour) = (thicket, edge);
        Flower(leaves, Near, Stalk);
        foreach (var friend in Friends.Skip(1)) Send(friend);
        Widen(Friends[1]);
        game.Add<Disguises>(d => d.Game = rules);
        game.Add<WrongWay>(w => (w.Game, w.Seeker) = (rules, Friends[0]));
        return rules;
    }

    /// <summary>A sunflower as high as a house.</summary>
    void Flower(SceneObject board, float distance, float at)
    {
        var x = Across(board, distance, at);
        board.AddSprite(Pictures.SunflowerStalk, x, -4.4f, 1);
        // No two are of the same height.
        var head = board.AddSprite(Pictures.SunflowerHead, x, 4.1f + MathF.Sin(at * 21), 2).Object;
        head.LocalScale = new(1 + 0.14f * MathF.Cos(at * 33));
        head.Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (3, 0, 3 + at));
    }

    /// <summary>Broad leaves, and a friend's place behind them.</summary>
    void Thicket(SceneObject leaves, float at)
    {
        leaves.AddSprite(Pictures.SunflowerClump, Across(leaves, Near, at), -4.45f, 6).Object.Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (0.6f, 0.01f, 2 + at));
        var place = Spot(at);
        rules.AppearPlacesList.Add(new(FrustumSide.None, Mark("Hidden", place - new Vector3(0, 1.2f, 0)), Mark("Shown", place)));
    }

    float Across(SceneObject board, float distance, float at) => board.ToLocal(Eye.FromView(new(at, 0.5f, distance))).X;

    SceneObject Mark(string name, Vector3 at)
    {
        var mark = Put(name);
        (mark.Position, mark.Angles) = (at, new(0, 180, 0));
        return mark;
    }

    /// <summary>He is out of sight until he pops up somewhere, and then nobody drags him.</summary>
    void Send(SceneObject friend)
    {
        friend.Position = new(0, 100, 0);
        friend.Get<ActiveObjectInputHandlersController>()!.DefaultState = InputHandlersControllerStateEnum.None;
        Cast.Seat(friend, true);
        rules.Characters.Add(friend.Get<CharacterBehaviorController>()!);
    }

    /// <summary>Small fingers land beside her, and she is gone before they can try again.</summary>
    static void Widen(SceneObject friend)
    {
        var around = new SceneObject("Around", friend.Find(Bone.Head));
        around.Add<BallShape>(b => (b.Radius, b.Trigger) = (0.45f, true));
        around.Add<InteractableObject>().OnInteractableInput += (type, _) => friend.Get<InteractableObject>()!.InjectInput(type);
    }

    protected override void Write(CommandGraph table, Role zimble)
    {
        var stalk = Mark("Stalk", Spot(Stalk));
        // Nobody sends these: the greeting comes by itself, and after a minute he wants to hide, too.
        table.When(static _ => true, StartGame).When(_ => rules.Seconds > Minute, Complete)
            .On(StartGame, () => [zimble.Say(Voices.JumpOut_count, GestureTypeEnum.Facepalm), zimble.Say(Voices.JumpOut_task, GestureTypeEnum.LookingAround)])
            .On(Complete, () =>
            [
                Act.Call(rules.Finish), zimble.Say(Voices.JumpOut_myTurn, GestureTypeEnum.PointToSelf), zimble.Run(stalk), zimble.TurnToChild(),
                zimble.Say(Voices.JumpOut_sunflower, GestureTypeEnum.GigleTwoHands)
            ]);
    }
}
