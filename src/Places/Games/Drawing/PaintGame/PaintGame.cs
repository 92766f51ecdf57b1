using Game.Application.Start;
using Game.Characters.Walls;
using Places.Games.Drawing.Shared;

namespace Places.Games.Drawing.PaintGame;

/// <summary>
/// A grey morning on a hill: nobody has painted the sky yet. The child chooses one of four buckets and paints with Zimble himself, and behind the grey is what the bucket has
/// promised. The sky that comes out goes along into the next scene.
/// </summary>
public sealed class PaintGame : FriendsScene
{
    new const float Depth = 7;
    /// <summary>Behind all hills.</summary>
    const float SkyAt = 40;
    /// <summary>The place of the first bucket, as a share of the picture's width.</summary>
    const float Blue = 0.245f;

    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Sets"];

    protected override Vector2 WalkArea => new(5.4f, 2.4f);

    /// <summary>From below, so that most of the picture is sky.</summary>
    protected override void Aim(Camera eye)
    {
        (eye.Object.Position, eye.Object.Angles) = (new(0, 0.52f, -Depth), new(-6, 0, 0));
        (eye.FieldOfView, eye.Backdrop) = (26, Backdrop.Sky);
    }

    public override void Build()
    {
        var alone = PutStage();
        Put("Day").Add<SkyBoxSetter>();
        Put("Music").AddMusic(Sounds.UnpaintedSky);
        Put("Lark").AddNoise(Sounds.GarageMorningBirds, 0.12f);
        EmptyTapController.Put(this);
        var (sky, game, brush, land) = (PutSky(), Put("Game"), PaintBucket.Brush(Put("Brush")), Put("Hilltop"));
        Hilltop.Put(land);
        Put("Behind the grey").Add<BehindTheGrey>(b =>
        {
            (b.Eye, b.Plane, b.Brush, b.Land) = (Eye, sky, brush, land);
            (b.SunLight, b.RoomLight) = (Put("Sunlight").Add<Light>(l => l.Object.Angles = new(38, 30, 0)), Put("Air").Add<Light>(l => l.Kind = LightKind.Room));
        });

        var (zimble, red) = (PutPainter(CharacterNamesEnum.Zimble, 0.5f), PutPainter(CharacterNamesEnum.Red, 0.1f));
        red.Add<PaintDragCharacterController>(d => (d.brush, d.cameraPoint) = (PaintBucket.Brush(Put("Red's brush")), Child));
        red.Add<WantsUpToo>(w => w.Zimble = zimble);
        TellsBedtime.Put(this, zimble);

        game.Add<PaintGameController>(g =>
        {
            (g.character, g.brush, g.brushEffect, g.skyPlane) = (zimble.Get<CharacterBehaviorController>()!, brush, Drips(new("BrushEffect", brush.Object) { LocalPosition = PaintBucket.ToHair * 0.45f }), sky);
            PutPaints(g);
            PutPoints(g);
            // On a narrow screen one sees less of the sky.
            g.maxPaintLength = 1.9f * MathF.Min(1, Eye.Aspect * 9 / 16);
            g.fxPlayer = game.Add<MultiFxPlayer>();
            (g.correctItemSound, g.positiveResultSound, g.hidePaintsSound) = (Media.Find<Sound>(Sounds.Right), Media.Find<Sound>(Sounds.Win), Media.Find<Sound>(Sounds.Hide));
            g.paintActionSound = [.. new[] { Sounds.PaintStroke_1, Sounds.PaintStroke_2, Sounds.PaintStroke_3, "Cry.Zimble.Tickled.1", "Cry.Zimble.Tickled.2" }.Select(name => Media.Find<Sound>(name)!)];
        });
        if (alone) Put("Start").Add<StartsAlone>();
    }

    /// <summary>Somebody has only drawn it so far.</summary>
    SceneObject PutSky()
    {
        var sky = Put("SkyPlane");
        var wide = Eye.HeightAt(Depth + SkyAt) * MathF.Max(Eye.Aspect, 16 / 9f) * 1.06f;
        // Its middle is the middle of the sky that one sees, because there the flood of paint begins.
        (sky.Position, sky.LocalScale) = (Eye.FromView(new(0.5f, 0.62f, Depth + SkyAt)) with { Z = SkyAt }, new(wide, wide, 1));
        sky.Add<Model>(m => (m.Mesh, m.Material, m.Order) = (Forms.Page(), PaintedOver.Material("#D6D9E3", "#DADFEC", "#FFFFFF", lit: 0, drips: 0.07f), PaintedOver.BelowShadows));
        sky.Get<Model>()!.Material.Texture = Media.Find<Picture>(Pictures.SkySketch)!.Texture;
        sky.Add<Uncovered>();
        return sky;
    }

    void PutPaints(PaintGameController game)
    {
        foreach (var (promise, at) in new[] { (SkyPromise.Blue, Blue), (SkyPromise.Purple, 0.375f), (SkyPromise.Red, 0.625f), (SkyPromise.Yellow, 0.755f) })
        {
            game.skyMaterials[promise.Name] = promise.Sky;
            game.buckets[promise.Name] = PaintBucket.Put(Put($"{promise.Name}Bucket"), Beside(at, -0.75f), promise);
        }
        var cardboard = Mark("Cardboard Vavo", Beside(0.9f, 0.15f));
        cardboard.Add<CardboardVavo>();
        (game.vavo, game.other) = (cardboard.Add<ActiveObjectBehaviorController>(), [.. game.buckets.Values]);
    }

    void PutPoints(PaintGameController game)
    {
        // It sticks in the blue bucket, should Zimble fetch it himself.
        (game.brush.Object.Position, game.brush.Object.Turn) = (Beside(Blue, -0.75f) + new Vector3(0.06f, 0.42f, 0), Turns.FromTo(PaintBucket.ToHair, -Vector3.UnitY));
        (game.bluePoint, game.centerPoint, game.cameraPoint) = (Mark("BluePoint", Beside(Blue, -0.2f)), Mark("CenterPoint", Spot(0.5f)), Mark("CameraPoint", Child));
        game.hintUpPoint = Mark("HintUpPoint", Eye.FromView(new(0.5f, 0.7f, Depth)));
        var edges = FrustumSidesService.Put(Put("Edges of the picture"), new(0.25f, 0.9f), new(0.1f, 0.9f), new(0.1f, 0.75f), new(0.1f, 0.9f));
        (game.topFrustumPoint, game.bottomFrustumPoint) = (Edge(edges.Object, FrustumSide.Top), Edge(edges.Object, FrustumSide.Bottom));
        // The lower edge of the picture lies below the lawn.
        foreach (var (point, at) in new[] { (edges.bottomLeft, 0.22f), (game.bottomFrustumPoint, 0.5f), (edges.bottomRight, 0.92f) }) (point.placeOnFrustum, point.Object.Position) = (false, Spot(at));
    }

    Vector3 Child => Eye.Object.Position with { Y = 0 };

    /// <summary>Before or behind the friends' line, at this share of the picture's width.</summary>
    Vector3 Beside(float at, float z) => Eye.FromView(new(at, 0.5f, Depth + z)) with { Y = 0, Z = z };

    SceneObject Mark(string name, Vector3 at)
    {
        var mark = Put(name);
        mark.Position = at;
        return mark;
    }

    static FrustumPoint Edge(SceneObject under, FrustumSide side) => new SceneObject($"{side}Point", under).Add<FrustumPoint>(p => (p.frustumSide, p.offset) = (side, 0.5f));

    /// <summary>A friend whom the child lifts with his brush. The usual answers to hands would carry him, too.</summary>
    SceneObject PutPainter(CharacterNamesEnum who, float at)
    {
        var friend = PutFriend(who, at);
        friend.Get<CharacterAnimationController>()!.HoldsFast = true;
        var hands = friend.Get<ActiveObjectInputHandlersController>()!;
        hands.HandlersGroups = [new(InputHandlersControllerStateEnum.UserBreaking, [InputHandlersTypeEnum.ProxyDrag])];
        friend.Add<Ticklish>();
        if (who == CharacterNamesEnum.Zimble) hands.DefaultState = InputHandlersControllerStateEnum.Scenario;
        return friend;
    }

    /// <summary>Paint drips from his brush.</summary>
    static SceneObject Drips(SceneObject from)
    {
        from.Active = false;
        from.Add<ParticleSource>(p =>
        {
            p.Picture = Media.Find<Picture>(Pictures.Ball);
            (p.Rate, p.Shape, p.Speed, p.Pull) = (9, EmitShape.Fan(360, 0.05f), (0.2f, 0.7f), new(0, -3, 0));
            (p.Life, p.Size, p.SizeOverLife, p.Order) = ((0.5f, 0.9f), (0.04f, 0.1f), Curve.Smooth((0, 0.6f), (0.2f, 1), (1, 0)), 60);
        });
        return from;
    }
}
