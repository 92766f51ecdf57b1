/*
 * Sets up the scene: camera, Red, ball place, frog, balloons, score board, waiting balls, tutor
 * and Red's lines. PutGame creates the parts and hands them to TargetGameController, which is
 * built last because it needs them. PutPlace gets that controller and ties its Scored signal to
 * the fair, so it can only come after PutGame. Sizes derive from High, the height of the world in
 * the picture, which follows the shape of the screen. Write maps the game's commands to what Red
 * says and does.
 */
using Game.Ui.Numbers;
using Game.Ui.Progress;
using static Game.Script.CharacterGameCommand;

namespace Places.Games.Puzzles.TargetGame;

/// <summary>The fair at dusk. Red kicks a ball that is as big as he is, and the balloons ring.</summary>
public sealed class TargetGame : GameScene
{
    const float Lens = 26, RedSize = 1.9f;
    /// <summary>From Red at the left to the frog at the right, and from the lower edge of the picture to the ground.</summary>
    const float Wide = 11.2f, BelowGround = 0.85f;
    /// <summary>
    /// All in the plane z = 0, in which the ball flies.
    /// </summary>
    const float RedX = -4.55f, BallX = -3.4f, FrogX = 4.65f;
    static readonly Vector3 BallPlace = new(BallX, BallLook.Radius, 0);

    Fair fair = null!;

    protected override CharacterNamesEnum Host => CharacterNamesEnum.Red;
    /// <summary>
    /// Red's x as a share of the picture's width. At 16:9 High is 6.3 and the width 11.2, so this
    /// is 0.5 - 4.55 / 11.2, about 0.09. On narrower screens High grows to keep 11.2 in view; on
    /// wider ones the width grows.
    /// </summary>
    protected override float HostAt => 0.5f + RedX / (High * Screen.Width / Screen.Height);
    protected override Vector2 WalkArea => new(Wide, 1.6f);

    /// <summary>How much of the world the picture shows from its lower edge to the upper one.</summary>
    static float High => MathF.Max(6.3f, Wide * Screen.Height / Screen.Width);

    protected override void Aim(Camera eye)
    {
        // At this distance the picture is exactly High tall in the plane z = 0: for 6.3 it is 3.15
        // / tan 13°, about 13.6. The height puts the lower edge at -BelowGround, so the ground at
        // 0 stays in view.
        eye.Object.Position = new(0, High / 2 - BelowGround, -High / 2 / MathF.Tan(Lens / 2 * Calc.ToRadians));
        (eye.FieldOfView, eye.Backdrop) = (Lens, Backdrop.Sky);
    }

    protected override void PutPlace(GameBaseController game)
    {
        // The cast relies on PutGame returning a TargetGameController. The field must be set
        // before a Complete command runs, since Write's table uses it then.
        fair = Put("Fair").Add<Fair>();
        ((TargetGameController)game).Scored += fair.Shine;
    }

    protected override GameBaseController PutGame(SceneObject game)
    {
        PutKicker(Friends[0]);
        var field = Put("Field");
        var frog = new SceneObject("Frog", field) { Position = new(FrogX, 0, 0) };
        // The frog's own shapes are only for the eye; this circle is what the ball runs into.
        frog.Add<FlatBall>(b => (b.Center, b.Radius) = (new(0, 0.55f), 0.8f));
        var ballPlace = new SceneObject("BallPlace", field) { Position = BallPlace };

        game.Add<TargetGameBalloonFactory>(f =>
        {
            // Its middle lies so far behind the field that the first balloon begins in the field.
            f.parent = new("Balloons", field) { Position = new(BallX + 4.4f, -0.9f, 13.1f) };
            (f.bigBalloonPrefs, f.defaulBalloonPref, f.smallBalloonPref, f.smallBalloonColors) = (FairBalloons.Big, FairBalloons.Middle, FairBalloons.Small, FairBalloons.Colors);
        });
        PutTutor(game, field);
        return game.Add<TargetGameController>(g =>
        {
            (g.character, g.ballPlace, g.ballInstance, g.Gate) = (Friends[0], ballPlace, FairBall.Instance, frog);
            (g.progressBar, g.scoreIndicator) = (PutBalls(field), PutBoard(field));
            g.BalloonsPaths = BalloonPaths.Put(field, BallPlace);
            (g.Ground, g.Borders) = (Wall(field, "Ground", new(0, FairBall.RestsAt - 0.5f), new(40, 1)), PutBorders(field));
            (g.SpawnEffect, g.GateStrikeEffect, g.FailEffect) = (Bursts.Puff, Bursts.Tap, Bursts.Puff);
            (g.StrikeSound, g.HitSound, g.AllBalloonsHitSound) = (Media.Find<Sound>(Sounds.Thud_1), Media.Find<Sound>(Sounds.BellRing), Media.Find<Sound>(Sounds.Sparkle));
            g.Bell = Put("Bell").Add<Speaker>();
            // Added here because the frog needs the controller. The function is asked each frame,
            // so the eyes turn to a new ball without new wiring, and rest when there is none.
            frog.Add<HungryFrog>(f => f.Watches = () => g.currentBall.Alive()?.Object);
        });
    }

    /// <summary>He looks at the ball, and a little at the child.</summary>
    static void PutKicker(SceneObject red)
    {
        red.LocalScale = new(RedSize);
        red.Angles = new(0, 112, 0);
        // Must follow the turn above, or the saved direction would be the old one.
        red.Get<CharacterBehaviorController>()!.SavedState.ForwardLook = red.Forward;
    }

    /// <summary>
    /// The place is the middle of the box, not an edge. The ground, 1 high with its middle at
    /// RestsAt - 0.5, so has its top at RestsAt; the flying ball's small core lies on that.
    /// </summary>
    static SceneObject Wall(SceneObject field, string name, Vector2 middle, Vector2 size)
    {
        var wall = new SceneObject(name, field) { Position = middle.Deep() };
        wall.Add<FlatBox>(b => b.Size = size);
        return wall;
    }

    static SceneObject[] PutBorders(SceneObject field)
    {
        // One unit beyond the edge of the picture, so the ball is out of sight before a border
        // ends its flight. At 16:9 that is 5.6 + 1 = 6.6; the wall's middle lies half its width
        // farther, so its inner face is at 6.6. It is measured once, when the field is built.
        var edge = High * Screen.Width / Screen.Height / 2 + 1;
        return [Wall(field, "LeftBorder", new(-edge - 0.5f, 5), new(1, 20)), Wall(field, "RightBorder", new(edge + 0.5f, 5), new(1, 20))];
    }

    /// <summary>The balls that are left wait in the grass.</summary>
    static ProgressBar PutBalls(SceneObject field) => field.Add<ProgressBar>(bar => bar.Targets = [.. Enumerable.Range(0, 10).Select(i =>
    {
        // In a row from below Red to x = -1.31, nearer to the camera than the field.
        var ball = new SceneObject($"Waiting{i + 1}", field) { Position = new(-4.55f + i * 0.36f, 0.14f, -1.7f), LocalScale = new(0.3f) };
        // Each is turned differently, so the stripes don't repeat along the row.
        FairBall.Show(ball, new(0, i * 50, 20 + i * 30));
        ball.Add<Shadow>(s => s.Size = new(0.17f, 0.1f));
        return ball;
    })]);

    static TargetGameNumberIndicator PutBoard(SceneObject field)
    {
        var board = new SceneObject("Board", field) { Position = new(-2.7f, 3.95f, 1.5f) };
        var view = new SceneObject("View", board);
        // With its middle 2 below the board's, a post 4 long ends at 3.95 - 4 = -0.05, just in the
        // ground.
        foreach (var x in new[] { -0.5f, 0.5f }) view.Show("Post", Forms.Cylinder(0.06f, 4, around: 12), new(x, -2, 0.1f), "#8A5BA8", ink: 3);
        view.Show("Frame", Forms.Box(new(1.62f, 1.14f, 0.12f), 0.1f), default, "#FFC94D", ink: 4, glow: 0.3f);
        // Each layer stands nearer to the camera than the last: the frame's front is at -0.06, the
        // plate's at -0.1 and the digits at -0.14.
        view.Show("Plate", Forms.Box(new(1.36f, 0.88f, 0.1f), 0.08f), new(0, 0, -0.05f), "#FFF6E0", ink: 2, glow: 0.35f);
        Sprite Digit() => new SceneObject("Digit", view) { LocalPosition = new(0, 0, -0.14f), LocalScale = new(0.95f) }.Add<Sprite>();
        return board.Add<TargetGameNumberIndicator>(n => (n.worldSpaceViewInstance, n.numberPlane, n.Apart, n.skinSprites) = (view, [Digit(), Digit()], 0.4f, DigitRow.Small.Pictures));
    }

    /// <summary>The hand is drawn so near to the camera that the ground doesn't hide it.</summary>
    void PutTutor(SceneObject game, SceneObject field)
    {
        // The share of the way from the camera to the ball. A point on that line of sight looks as
        // if it were at the ball, and scaling the hand by the same share keeps its apparent size.
        // The camera must already be in its place here.
        const float near = 0.55f;
        Vector3 Before(float x, float y) => Vector3.Lerp(Eye.Object.Position, BallPlace + new Vector3(x, y, 0), near);
        var start = new SceneObject("HandStart", field) { Position = Before(0, 0) };
        var hand = new SceneObject("Hand", field) { Position = start.Position, LocalScale = new(near * 0.6f) };
        hand.Add<Sprite>(s => s.Order = 50);
        game.Add<TargetGameStartTutor>(t =>
        {
            (t.hand, t.handStartPoint) = (hand, start);
            t.handAnimFrames = [Media.Find<Picture>(Pictures.HintHand)!, Media.Find<Picture>(Pictures.HintHandHold)!];
            (t.handAnimPoints, t.times) = ([Before(-0.3f, -0.12f), Before(-0.5f, -0.5f)], [0.8f, 0.8f]);
            // The aim for each hand point, opposite to the pull, as TargetGameBall.Aim would find
            // it: a pull of (0.3, 0.12) divided twice by dragMax 0.71 gives about (0.6, 0.24). The
            // second pull is over the limit, so its aim is about 1 long. Change them with the
            // points above.
            t.additionalVectorValues = [new(0.6f, 0.24f, 0), new(0.72f, 0.72f, 0)];
        });
    }

    /// <summary>
    /// The functions run when a command comes, not while the table is built. Task, help, right and
    /// wrong all speak from TargetGameController.Line, so what is said there is chosen by the
    /// controller and not here.
    /// </summary>
    protected override void Write(CommandGraph table, Role red) => table
        .On(StartGame, () => [red.Say(Voices.TargetGame_big)])
        .On(SayTask, () => [Role.LetAllFinish(), red.SayFrom(TargetGameController.Line)])
        .Help(SayHelp, () => [red.SayFrom(TargetGameController.Line)])
        .On(RightReaction, () => [red.SayFrom(TargetGameController.Line)]).Meanwhile(RightReaction, static _ => { }).Often(RightReaction)
        .On(WrongReaction, () => [red.SayFrom(TargetGameController.Line)])
        .On(Complete, () => [Engine.Graphs.Act.Call(fair.ShineAll), Role.LetAllFinish(), red.TurnToChild(), red.Say(Voices.TargetGame_done, GestureTypeEnum.JoyJumpWithClap)])
        .On(Complete2, () => [Role.LetAllFinish(), red.TurnToChild(), red.Say(Voices.TargetGame_again, GestureTypeEnum.JoyJump)]);
}
