using Game.Characters.Commands.Reactions;
using static Game.Script.CharacterGameCommand;

namespace Places.Games.Arcade.SkyscraperGame;

/// <summary>
/// A river in the morning fog, and beavers without a house. The child builds them one of cushions, until it stands in the sun. Zimble is hoisted up beside it in a
/// laundry basket.
/// </summary>
public sealed class SkyscraperGame : GameScene
{
    const float Lens = 15.5f;
    /// <summary>The floor hangs so far below the upper end of its rope.</summary>
    const float Hanging = 3;

    const float BasketSize = 0.19f;

    Beavers beavers = null!;
    SkyscraperGameController rules = null!;

    // He stands in a basket, so he must not walk or be dragged away.
    protected override bool HostPlays => true;
    // On a narrow screen the basket needs a larger share of the picture.
    protected override float HostAt => MathF.Max(0.12f, 0.2f * Screen.Height / Screen.Width);
    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Music"];

    protected override GameBaseController PutGame(SceneObject game)
    {
        var site = Put("Site", Elsewhere);
        // From so far away one sees the beavers beside the lowest house, too.
        var view = game.Add<SkyscraperGameCameraController>(v => (v.showZimblePos, v.zPosMax) = (new(1.1f, 1.3f, -22.4f), -25));
        var eye = PutOwnCamera(c => (c.FieldOfView, c.Object.Position) = (Lens, Elsewhere + view.startPos));
        eye.Object.MoveUnder(site);
        eye.Object.Add<MoveEffect>();
        view.lookPoint = eye.Object;
        River.Put(site);
        // On a narrow screen they move up to the dam.
        beavers = Beavers.Put(site, MathF.Min(4, eye.Aspect * 3.75f - 1.8f), -0.15f);
        PutBasket();

        // A little below the upper edge, so that every floor has landed when its place is read.
        var top = new SceneObject("Top", eye.Object) { LocalPosition = new(0, -view.startPos.Z * MathF.Tan(Lens / 2 * Calc.ToRadians) - 0.3f, -view.startPos.Z) };
        var handle = new SceneObject("Handle", site) { Position = top.Position + new Vector3(0, Hanging, 0) };
        var start = new SceneObject("Start", handle) { LocalPosition = new(0, -Hanging, 0) };
        Rope(handle, 1, 1.3f - Hanging, 0.09f, 8);
        handle.AddSprite(Pictures.TowerHanger, 0, 1.34f - Hanging, 9).DrawnSize = new(1.5f, 0.9f);

        game.Add<GameIntroSkipper>();
        return rules = game.Add<SkyscraperGameController>(g =>
        {
            g.floorPrefs = Floors.All;
            g.roofPref = Floors.Roof;
            g.floorsParent = handle;
            g.FloorStartPoint = start;
            g.Site = site;
            (g.cameraControl, g.handlePosControl) = (view, handle.Add<SkyScrapperHandlePosControl>(h => h.screenTopPoint = top));
            (g.detachClip, g.loseClip, g.winClip, g.preciseHitClip) = (Media.Find<Sound>(Sounds.Release), Media.Find<Sound>(Sounds.Deflate), Media.Find<Sound>(Sounds.Win), Media.Find<Sound>(Sounds.Sparkle));
            g.fallClips = [.. new[] { Sounds.Star_1, Sounds.Star_2, Sounds.Star_3, Sounds.Star_4, Sounds.Star_5, Sounds.Star_6, Sounds.Star_7, Sounds.Star_8 }.Select(Media.Find<Sound>)];
            (g.preciseHitEffect, g.HintAt) = (Sparks(site), Eye.FromView(new(0.5f, 0.4f, Depth)));
        });
    }

    /// <summary>Stars fly off a floor that lies exactly.</summary>
    static ParticleSource Sparks(SceneObject site) => new SceneObject("Sparks", site).Add<ParticleSource>(p =>
    {
        p.Picture = Media.Find<Picture>(Pictures.LittleStar);
        p.Colors = Recipes.Party;
        p.Order = 40;
        p.PlaysItself = false;
        p.Loop = false;
        p.Bursts = [(0, 18)];
        p.Life = (0.5f, 1);
        p.Shape = EmitShape.Ring(0.9f);
        p.Speed = (1.5f, 4);
        p.Drag = 2;
        (p.Spin, p.Size, p.SizeOverLife) = ((-300, 300), (0.2f, 0.45f), Curve.Smooth((0, 0.4f), (0.2f, 1), (1, 0)));
    });

    void PutBasket()
    {
        Put("Sun").Add<Light>(l => (l.Color, l.Object.Angles) = (new(1.08f, 0.96f, 0.84f), new(30, 34, 0)));
        Put("Room").Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.8f, 0.72f, 0.9f)));
        var far = PutBehind("BasketFar", 0.3f);
        far.AddSprite(Pictures.BasketFar, 0, 0, -5).DrawnSize = new Vector2(4.6f, 6.1f) * BasketSize;
        Rope(far, 3, 5.6f * BasketSize, 0.025f, -5);
        var near = PutBehind("BasketNear", -0.3f);
        near.AddSprite(Pictures.BasketNear, 0, 0, 5).DrawnSize = new Vector2(4.6f, 2.6f) * BasketSize;
    }

    /// <summary>So much farther away than Zimble, but at the same place in the picture.</summary>
    SceneObject PutBehind(string name, float farther)
    {
        var half = Put(name);
        half.Position = new(Friends[0].Position.X * (Depth + farther) / Depth, 0.16f, farther);
        return half;
    }

    static void Rope(SceneObject on, float from, float to, float width, int order) =>
        on.Add<Line>(l =>
        {
            l.Own = true;
            l.Width = width;
            l.Tint = Color.Of("#A9733F");
            l.Order = order;
            l.Points = [new(0, from, 0), new(0, to, 0)];
        });

    protected override void Write(CommandGraph table, Role zimble) => table
        .On(StartGame, () =>
        [
            Act.Call(() => rules.Init(1)),
            new If(IsFirst, new InTurn(zimble.Greet(), zimble.Say(Voices.Skyscraper_river, GestureTypeEnum.DontKnow), Act.Call(() => rules.Init(0)), zimble.Say(Voices.Skyscraper_task, GestureTypeEnum.PointFingerLeftFar)),
                otherwise: zimble.Say(Voices.Skyscraper_again, GestureTypeEnum.PointFingerVertical))
        ])
        .On(RightReaction, () => [Act.Call(beavers.Jump), zimble.SayFrom(SkyscraperGameController.Right, GestureTypeEnum.WavingHands)])
        .Help(SayHelp, () => [zimble.Say(Voices.Skyscraper_help, GestureTypeEnum.PointFingerLeftFar)])
        .On(FinishGame, () =>
        [
            Act.Wait(0.9f),
            Act.Call(beavers.HoldUpMarks),
            Act.Wait(0.8f),
            new If(_ => rules.IsOver, zimble.SayAnyInTime("GameLost"), otherwise: zimble.SayFrom(SkyscraperGameController.Wrong, GestureTypeEnum.LaughLoud)),
            Act.Wait(0.8f)
        ])
        .On(Complete, () => [Act.Call(Cheer), zimble.SayFrom(SkyscraperGameController.Done, GestureTypeEnum.WavingHands)])
        .On(Complete2, () => [Act.Wait(0.6f), Act.Call(Cheer), zimble.Say(Voices.Skyscraper_in, GestureTypeEnum.CallForAction), Act.Call(Cheer), Act.Wait(0.8f)]);

    static bool IsFirst(Blackboard board) => board.Get<int>(SkyscraperGameController.IntroMode) == 0;

    void Cheer()
    {
        beavers.Jump();
        foreach (var floor in rules.Floors) floor.Object.Get<Tenant>()?.Cheer();
    }
}
