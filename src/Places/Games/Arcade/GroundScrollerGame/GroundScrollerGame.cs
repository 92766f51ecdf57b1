using Game.Audio;
using Game.Characters.Faces;
using Game.Effects.Cameras;
using Game.Input.Dragging;
using Game.Ui;
using Places.Games.Arcade.Shared;
using static Game.Script.CharacterGameCommand;

namespace Places.Games.Arcade.GroundScrollerGame;

/// <summary>
/// The long gallery of a castle by candlelight. Zimble has drunk a bottle of fizz and is a ball. The child pulls the endless carpet under his feet, and burp by burp he gets thin again. Zuri runs after
/// him with the next bottle.
/// </summary>
public sealed class GroundScrollerGame : SideScene
{
    /// <summary>Metres between the two before the run, and how far he gets before she follows.</summary>
    const float Apart = 0.85f, Start = 0.6f;

    ScrollerGameBackground world = null!;
    FizzBarrel barrel = null!;
    GameBaseController rules = null!;
    bool saidJelly;

    protected override float HostAt => 0.56f;
    protected override string Task => Voices.GroundScroller_task;
    protected override IReadOnlyList<(CharacterNamesEnum Who, float At)> Guests => [(CharacterNamesEnum.Zuri, 0.4f)];

    protected override GameBaseController PutGame(SceneObject game)
    {
        var (runner, follower) = (Friends[0], Friends[1]);
        follower.Get<ActiveObjectInputHandlersController>()!.DefaultState = InputHandlersControllerStateEnum.None;
        follower.Get<CharacterAnimationController>()!.HoldsFast = true;
        follower.Position = runner.Position - new Vector3(Apart, 0, 0);
        foreach (var friend in Friends) friend.Add<PaintedShadow>(s => s.Order = 2);
        PutBottle(follower);
        PutShots(share: 0.74f, at: 0.5f);
        var ball = runner.Add<FizzBall>();
        world = Put("World").Add<ScrollerGameBackground>(w => w.BackgroundElements = Gallery.Put(this, Eye, ball));
        var jelly = PutJelly(runner, follower);
        barrel = Put("Barrel").Add<FizzBarrel>(b => (b.Drinker, b.Ball) = (runner, ball));
        Put("Music").AddMusic(Sounds.CastleGallop);

        // Wherever a finger touches the picture, it takes the carpet. Nothing stands before it, not even the two friends.
        var carpet = Put("Carpet");
        carpet.Position = new(0, High / 2 - Ground, -5);
        carpet.Add<BoxShape>(b => (b.Trigger, b.Size) = (true, new(12, High + 1, 0.1f)));
        carpet.Add<InteractableObject>();
        var detector = Put("Pull").Add<SynchronizedDragDetector>(d => (d.camera, d.anchor, d.dragZones) = (Eye, runner, [carpet]));

        var hint = Put("Hint");
        hint.Position = new(runner.Position.X + 0.9f, -0.35f, 0);
        var chase = game.Add<GroundScrollerGameController>(g =>
        {
            (g.character, g.character2, g.background) = (runner.Get<CharacterAnimationController>()!, follower.Get<CharacterAnimationController>()!, world);
            (g.CharacterCollider, g.synchronyzedDragDetector, g.CharacterMeshRenderer) = (runner.Add<ScrollerGameCharacterCollider>(), detector, runner.Get<CharacterPivot>()!.StomachMeshRenderer);
            (g.secondCharacterStartRange, g.minusWalkBlocked, g.idleInEnd, g.MeltsAMetre) = (Start, true, true, 0.88f);
            // Small hands are slow: he runs on for a while after each stroke.
            (g.speedDecreaseOne, g.speedIncrease, g.timeFromLastHintMax) = (0.8f, 1.6f, 5);
            (g.hintPoint, g.hintWindow, g.hintReplicDouble) = (hint, PutTwoHands(), Voices.GroundScroller_two);
            g.DragSoundsOne = [Media.Find<Sound>(Sounds.Rustle)!, Media.Find<Sound>(Sounds.Whoosh_2)!];
            g.DragSoundsTwo = [Media.Find<Sound>(Sounds.Whoosh_1)!, Media.Find<Sound>(Sounds.Whoosh_2)!];
            g.FellBack += () => Fall(jelly);
            g.GotUp += jelly.Toss;
        });
        runner.Add<LegWhirl>(w => w.Game = chase);
        follower.Add<LegWhirl>(w => (w.Game, w.Tint) = (chase, Color.Of("#B28CE6")));
        return rules = chase;
    }

    void Fall(KingsJelly jelly)
    {
        jelly.Catch();
        Friends[1].Get<CharacterPivot>()!.PlayFx(Media.Find<Sound>(World.Looks.Of([Sounds.Giggle_1, Sounds.Giggle_2, Sounds.Giggle_3])));
        if (saidJelly) return;
        saidJelly = true;
        if (ServiceLocator.Resolve<AudioService>()?.GetVoiceAudioClip(Voices.GroundScroller_jelly) is { } line)
            world.After(0.25f, () => _ = new ActionSpeak(Friends[0].Get<CharacterAnimationController>(), line, highPriority: true, priority: 50));
    }

    KingsJelly PutJelly(SceneObject runner, SceneObject follower)
    {
        var all = Put("KingsJelly");
        var look = new SceneObject("Look", all);
        look.AddSprite(Pictures.KingsJelly, 0, -0.14f, 20).Object.LocalScale = new(SideScene.Pixel * 1.25f, SideScene.Pixel * 1.1f, 1);
        all.Add<Speaker>();
        all.Add<BoxShape>(b => (b.Trigger, b.Pickable, b.Center, b.Size) = (true, false, new(0, 0.3f, 0.4f), new(2, 0.6f, 0.8f)));
        var jelly = all.Add<KingsJelly>(j => (j.World, j.Look, j.First, j.Second) = (world, look, runner, follower));
        all.Add<ScrollerGameObstaclePart>(p => (p.PartType, p.BaseObstacle) = (ScrollerGameObstaclePartEnum.Back, jelly));
        return jelly;
    }

    /// <summary>The next bottle. She holds it so that nothing is spilt.</summary>
    static void PutBottle(SceneObject follower)
    {
        var bottle = new SceneObject("Bottle", follower.Get<CharacterPivot>()!.RightHand);
        bottle.Add<Upright>();
        bottle.Show("Glass", Forms.Lathe(Forms.Rounded([new(0.001f, -0.12f), new(0.085f, -0.12f), new(0.085f, 0.02f), new(0.034f, 0.08f), new(0.034f, 0.13f), new(0.001f, 0.13f)], 0.02f)), default, "#FF9F43", ink: 4);
        bottle.Show("Label", Forms.Lathe([new(0.087f, -0.08f), new(0.089f, -0.04f), new(0.087f, 0)]), default, "#FFF3C4", ink: 0);
        bottle.Show("Cap", Forms.Cylinder(0.04f, 0.035f), new(0, 0.145f, 0), "#E9483F", ink: 3);
    }

    /// <summary>A hint of its own: two gloves that pull side by side.</summary>
    UIHintWindow PutTwoHands()
    {
        var canvas = Put("TwoHands");
        canvas.Add<Canvas>(c => (c.Order, c.Fit) = (30, CanvasFit.Expand));
        var window = new SceneObject("Window", canvas);
        window.Add<Box>(b => b.Cover());
        var place = new SceneObject("Hands", window) { LocalScale = new(0.62f, 0.62f, 1) };
        place.Add<Box>(b => b.Size = default);
        Image Glove(float x, float y)
        {
            var glove = place.AddImage(Pictures.HintHand, x, y);
            (glove.TakesTouches, glove.Enabled) = (false, false);
            return glove;
        }
        var hint = place.Add<UIHintDrag>(h => (h.image, h.image2, h.frames) = (Glove(0, 0), Glove(150, 60), [Media.Find<Picture>(Pictures.HintHand)!, Media.Find<Picture>(Pictures.HintHandHold)!]));
        return window.Add<UIHintWindow>(w => w.hints.Add(new() { Type = HintTypeEnum.DragMultiple, Hint = hint, ShowSound = Media.Find<Sound>(Sounds.Hint) }));
    }

    protected override void Write(CommandGraph table, Role zimble)
    {
        var zuri = Role.Of(CharacterNamesEnum.Zuri);
        table
            .On(StartGame, () => [zimble.Say(Voices.GroundScroller_task), Act.Call(() => Show(CameraType.ZoomOutScene))])
            .On(SayHelp5, () => [zuri.Say(Voices.GroundScroller_bottle)])
            .On(SayHelp, () => [zimble.Say(Voices.GroundScroller_sorry)])
            .On(SayHelp2, () => [zimble.Say(Voices.GroundScroller_hats)])
            .On(SayHelp3, () => [zimble.Say(Voices.GroundScroller_feet)])
            .On(SayHelp4, () => [zuri.Say(Voices.GroundScroller_sip), zimble.Say(Voices.GroundScroller_no)])
            .On(SayHelp6, () => [zimble.Say(Voices.GroundScroller_heavy)])
            .On(Complete, () =>
            [
                Act.Call(rules.PlayEndGameEffect), zimble.Feel(EmotionTypeEnum.Joy), zimble.Say(Voices.GroundScroller_thin), Act.Call(barrel.RollIn), Act.Call(() => Show(CameraType.ZoomInScene)), Act.Wait(1.7f),
                zimble.Say(Voices.GroundScroller_barrel), Act.Call(() => barrel.Pour(1.8f)), Act.Wait(1.2f), Act.Call(() => Show(CameraType.ZoomOutScene)), Act.Wait(1.1f), Act.Call(barrel.Ball.Burp), Act.Wait(0.9f), zuri.Say(Voices.GroundScroller_again)
            ])
            .Needs(SayHelp, SayHelp2, SayHelp3, SayHelp4);
    }
}
