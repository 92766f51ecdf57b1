using Game.Characters.Commands.JumpsAndFalls;
using Game.Script.Tasks;

namespace Places.Games.Puzzles.LettersGameWithDiceTest;

/// <summary>Breakfast is ready, but between it and Zimble flows a cold brook. He hops from stone to stone, as many as the die shows, and counts aloud.</summary>
public sealed class LettersGameWithDiceTest : StoryScene
{
    const float Lens = 26, Down = 27, Wide = 6.9f;
    const string Die = "die", Number = "number";
    /// <summary>After so many seconds a die counts even if it still rolls.</summary>
    const float LongestRoll = 8, LongestKick = 5;

    static readonly Vector3 Middle = new(0, 0.35f, 0), Table = new(1.5f, 0, -1.22f), Picnic = new(2.62f, 0, 0.62f);

    static readonly string[] Patches = ["#FFE3B0", "#FFC9BF", "#CBE8C4", "#D8CDF7", "#BFE3F5"];
    static readonly Mesh Patch = Forms.Box(new(0.27f, 0.03f, 0.29f), 0.012f);

    Brook brook = null!;
    SceneObject table = null!, bank = null!, arrival = null!, target = null!;
    Breakfast breakfast = null!;
    DiceGameCube? dice;
    SceneObject[] borders = [];
    /// <summary>How many stones lie behind him: now, when the die was thrown, and when he has hopped.</summary>
    int stone, from, goal;
    bool lies;
    double late;

    protected override Vector2 WalkArea => new(8, 4);

    /// <summary>From above, so that all stones are seen, and on a narrow screen from farther away.</summary>
    protected override void Aim(Camera eye)
    {
        var away = MathF.Max(3.88f, Wide * Screen.Height / Screen.Width) / 2 / MathF.Tan(Lens / 2 * Calc.ToRadians);
        var (sin, cos) = MathF.SinCos(Down * Calc.ToRadians);
        (eye.Object.Position, eye.Object.Angles) = (Middle - new Vector3(0, -sin, cos) * away, new(Down, 0, 0));
        (eye.FieldOfView, eye.Backdrop) = (Lens, Backdrop.Sky);
    }

    protected override void PutSet()
    {
        brook = Put("Brook").Add<Brook>(b => b.Mown = [(Table, new(1.15f, 0.8f)), (Picnic, new(0.7f, 0.55f))]);
        PutTable();
        PutFriend(CharacterNamesEnum.Zimble, 0.1f);
        PutFriend(CharacterNamesEnum.Vavo, 0.9f);
        bank = Place("Bank", new(-2.72f, 0, -0.42f), 150);
        arrival = Place("Arrival", new(1.98f, 0, 0.02f), 165);
        var hearth = Place("Vavo's place", new(3.2f, 0, 0.72f), 200);
        foreach (var (friend, place) in new[] { (Friends[0], bank), (Friends[1], hearth) })
        {
            (friend.Position, friend.Angles) = (place.Position, place.Angles);
            (friend.Get<CharacterBehaviorController>()!.SavedState.Position, friend.Get<CharacterBehaviorController>()!.SavedState.ForwardLook) = (place.Position, friend.Forward);
        }
        PutBreakfast();
    }

    SceneObject Place(string name, Vector3 at, float turn)
    {
        var place = Put(name);
        (place.Position, place.Angles) = (at, new(0, turn, 0));
        return place;
    }

    /// <summary>A quilt with walls that nobody sees.</summary>
    void PutTable()
    {
        table = Place("Table", Table, 0);
        table.Show("Hem", Forms.Box(new(2.1f, 0.05f, 1.34f), 0.025f), new(0, -0.03f, 0), "#8A6BD1", ink: 4);
        for (var x = 0; x < 7; x++)
            for (var z = 0; z < 4; z++)
                table.Show("Patch", Patch, new((x - 3) * 0.28f, -0.012f, (z - 1.5f) * 0.3f), Patches[(x * 2 + z * 3) % Patches.Length], ink: 0);
        var half = new Vector2(0.93f, 0.56f);
        foreach (var (x, z) in new[] { (-1, 0), (1, 0), (0, -1), (0, 1) })
            new SceneObject("Wall", table) { Layer = Layers.Named("IgnoreRaycast"), LocalPosition = new(x * (half.X + 0.5f), 3, z * (half.Y + 0.5f)) }
                .Add<BoxShape>(b => (b.Size, b.Pickable) = (new(x == 0 ? 4 : 1, 6, z == 0 ? 4 : 1), false));
        borders = [.. new[] { new Vector3(-1, 0, 0), new(1, 0, 0), new(0, 0, 1), new(0, 0, -1) }.Select(way =>
            new SceneObject("Border", table) { LocalPosition = way * new Vector3(half.X - SoftDie.Size / 2 - 0.05f, 0, half.Y - SoftDie.Size / 2 - 0.05f) })];
    }

    void PutBreakfast()
    {
        var vavo = Friends[1];
        var balloon = Put("Balloon");
        balloon.Show("Rubber", Forms.Lathe([new(0.001f, -0.27f), new(0.035f, -0.265f), new(0.03f, -0.235f), new(0.14f, -0.12f), new(0.215f, 0.02f), new(0.2f, 0.13f), new(0.12f, 0.21f), new(0.001f, 0.24f)], 28), default, "#FF5F7A", ink: 4, glow: 0.15f);
        balloon.Add<BallShape>(b => (b.Radius, b.Trigger) = (0.27f, true));
        balloon.Add<MoveEffectGlobalPosition>();
        var ball = Put("Ball");
        ball.Show("Rubber", Forms.Ball(0.12f, 28), default, "#FFC93D", ink: 4);
        ball.Add<BallShape>(b => b.Radius = 0.12f);
        ball.Add<Body>(b => (b.Mass, b.Bounce) = (1, 0.6f));
        ball.Add<Shadow>(s => s.Size = new(0.12f, 0.1f));
        balloon.Add<SmallTargetGameBalloon>(b => (b.Ball, b.GateStrikeEffect) = (ball, Bursts.Stars));
        target = Put("Small target");
        target.Add<SmallTargetGameController>(t =>
        {
            (t.Ball, t.Character, t.Balloon) = (ball, vavo, balloon);
            t.BallStartPosition = Place("Ball's place", vavo.Position + new Vector3(-0.36f, 0.12f, 0), 0);
            t.BalloonStartPosition = Place("Far up", Picnic + new Vector3(0.6f, 3, 0.1f), 0);
            t.BalloonEndPosition = Place("Over the blanket", new(Picnic.X - 0.1f, 1.4f, vavo.Position.Z), 0);
            t.StikeVector = new(-0.35f, 1, 0);
        });
        breakfast = Place("Breakfast", Picnic, 0).Add<Breakfast>(b => (b.Balloon, b.Head) = (balloon, vavo.Find("HatPlace")!));
        target.Get<SmallTargetGameController>()!.Balloon.Active = false;
    }

    protected override void Tell()
    {
        Act("Breakfast is ready", () =>
        [
            Pause(0.6f), Unless(() => breakfast.Balloon.Active, new InitActivatedObjectTask(target)), Vavo.Say(Voices.Dice_breakfast, GestureTypeEnum.CallForAction),
            Zimble.Say(Voices.Dice_cold, GestureTypeEnum.HandsToSides)
        ]);
        Throw(again: false, Zimble.Say(Voices.Dice_throw));
        Until(() => stone == Brook.Stones, () => Throw(again: true, OneAfterTheOther(Zimble.Say(Voices.Dice_again), Vavo.Say(Voices.Dice_hungry), Zimble.Say(Voices.Dice_sing))));

        Act("It hangs too high", () => [Zimble.TurnToChild(), Zimble.Say(Voices.Dice_there, GestureTypeEnum.JoyJump), Vavo.Say(Voices.Dice_high, GestureTypeEnum.DontKnow)]);
        Ask("He can kick", Vavo, InteractType.Tap, wish: () => [Zimble.Say(Voices.Dice_kick)], each: () => [Kick()], otherwise: () => [Kick()]);
        Act("A hat", () => [Vavo.TurnToChild(), Vavo.Say(Voices.Dice_hat, GestureTypeEnum.DontKnow), Home(Zimble, arrival), Zimble.Laugh(), Zimble.Say(Voices.Dice_enjoy, GestureTypeEnum.JoyJumpWithClap)]);
    }

    /// <summary>Whatever the ball does, they get their breakfast.</summary>
    GraphNode Kick() => new InTurn(
        Vavo.Turn(breakfast.Object), Unless(() => !breakfast.Balloon.Active, new InitActivatedObjectTask(target, 1)), Then(() => late = Clock.Now + LongestKick),
        Engine.Graphs.Act.WaitUntil(() => !breakfast.Balloon.Active || Clock.Now > late), Then(() => breakfast.Balloon.Active = false), Engine.Graphs.Act.WaitUntil(() => breakfast.Served));

    // ---- the die ----

    void Throw(bool again, GraphNode wish)
    {
        Act("A new die", () => [Engine.Graphs.Act.Call(task => task.Board.Set(Die, BringDie()))]);
        Ask("Throw the die", Param.Named<SceneObject?>(Die), InteractType.Tap, wish: () => [wish], each: Hops, otherwise: () => [Then(() => dice!.Throw()), .. Hops()], again: again);
    }

    SceneObject BringDie()
    {
        lies = false;
        var controller = SoftDie.Put(table, d =>
        {
            d.Camera = Eye;
            d.LeftBorder = borders[0];
            d.RightBorder = borders[1];
            d.UpBorder = borders[2];
            d.DownBorder = borders[3];
        });
        dice = controller.Dice;
        dice.MoveComplete += Read;
        controller.ThrowDice();
        return dice.Object;
    }

    void Read()
    {
        if (lies) return;
        (lies, from, goal) = (true, stone, Math.Min(stone + dice!.GetResult(), Brook.Stones));
    }

    /// <summary>Who was carried off in the middle goes on with the same number.</summary>
    GraphNode[] Hops() =>
    [
        Engine.Graphs.Act.WaitUntil(() => dice!.Thrown), Then(() => late = Clock.Now + LongestRoll), Engine.Graphs.Act.WaitUntil(() => lies || Clock.Now > late), Then(Read),
        Unless(() => stone > from, new InTurn(Engine.Graphs.Act.Call(task => task.Board.Set(Number, dice!.GetResult())), Vavo.SayNumber(Number))),
        .. Enumerable.Range(0, 6).Select(_ => Unless(() => stone >= goal, Hop()))
    ];

    GraphNode Hop() => new InTurn(
        Engine.Graphs.Act.Call(task => task.Board.Set(Number, stone - from + 1)),
        Together(
            Zimble.SayNumber(Number),
            new InTurn(Zimble.Does((who, done) => new CharacterCommandJump(who, brook.Steps[stone].Position, done, JumpTypeEnum.Forward)), Then(() => brook.Land(stone++)))));
}
