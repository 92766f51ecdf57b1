using Game.Application.Start;
using Game.Characters.Looks;
using Game.Input.Positions;
using Game.Ui.Progress;

namespace Places.House.Bathroom;

/// <summary>A wooden tub below the round window. Zimble comes muddy and leaves shining; who is clean plays with bubbles and the duck.</summary>
public sealed partial class HouseBathroom : HouseRoom
{
    const float Seat = 0.32f;
    const float Close = 16.5f, Down = 9.6f;
    /// <summary>The whole room, also on a narrow screen.</summary>
    static float Wide => MathF.Max(21, 2 * Calc.ToDegrees * MathF.Atan(1.42f / Depth * Screen.Height / Screen.Width));
    static readonly Vector3 Overview = new(0, 1.7f, -Depth), AtTub = Overview + new Vector3(0.18f, 0, 0), AtMat = Overview + new Vector3(-0.66f, -0.14f, 0), AtWater = new(-0.1f, 2.7f, -4.7f);
    static readonly Vector3 Place = new(-0.92f, 0, -0.05f);

    BathroomGameController visit = null!;
    DuckGameController duckGame = null!;
    SceneObject zimble = null!, tub = null!, mat = null!, seat = null!, duck = null!, wand = null!, bottle = null!, wig = null!, ring = null!;
    Bathwater water = null!;
    SoapController soap = null!;
    ShowerController shower = null!;
    TowelController towel = null!;
    AnimatedProgressBarAppearController ringAppears = null!;
    ParticleSource sneeze = null!, gleam = null!;

    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Sets", "House/Bathroom"];

    protected override void Aim(Camera eye) => (eye.Object.Position, eye.Object.Angles, eye.FieldOfView) = (Overview, new(Down, 0, 0), Wide);

    protected override void PutRoom()
    {
        var alone = PutStage();
        HouseLook.RoomLight(this);
        var room = Put("Room");
        HouseLook.Floor(room, 7, 4, -2.4f);
        var wall = HouseLook.Wall(room, 7, 2.9f, 1.2f);
        HouseLook.CoolPaper(wall, 7, 2.9f);
        BathroomLook.Tiles(wall);
        BathToys.Put(wall);
        HouseLook.Window(wall, new(0.6f, 1.42f), 0.3f).Answers(Sounds.Knock_2);

        mat = Put("Bath mat");
        mat.Position = Place;
        foreach (var (size, color) in new[] { (0.36f, "#FF9FB5"), (0.27f, "#FFE9C9") }) mat.Show("Mat", Forms.Cylinder(size, 0.02f, 0.009f, 40), new(0, 0.006f + (0.36f - size) * 0.08f, 0), color, ink: 2);
        mat.Angles = new(0, 180 + Place.X * 12, 0);
        mat.Answers(Sounds.Squeak_2);

        (tub = Put("Tub")).Position = BathroomLook.Tub;
        BathroomLook.PutTub(tub);
        water = BathroomLook.PutWater(tub).Add<Bathwater>(w => w.Drops = Splash(tub));
        seat = new("Seat", tub) { LocalPosition = new(0, Seat, 0.08f), LocalAngles = new(0, 180, 0) };
        BathroomLook.PutStool(new("Stool", seat) { LocalPosition = new(0, 0.05f - Seat, 0) }, Seat - 0.05f, 0.12f);
        // It ends below the rim, or it would stand between the child and the duck.
        tub.Add<BoxShape>(b => (b.Center, b.Size, b.Trigger) = (new(0, 0.2f, 0), new(1.36f, 0.4f, 0.9f), true));

        zimble = PutFriend(CharacterNamesEnum.Zimble, 0.5f);
        (zimble.Position, zimble.Turn) = (mat.Position, mat.Turn);

        PutWig();
        Put("Splashing").Add<BathroomGameHitWaterEffect>(h =>
        {
            (h.character, h.Hand1, h.Hand2) = (zimble.Get<CharacterAnimationController>()!, zimble.Find(Bone.HandLeft)!, zimble.Find(Bone.HandRight)!);
            (h.Effect1, h.Effect2) = (Splash(tub), Splash(tub));
        });

        var skin = zimble.Get<CharacterMaterialController>()!;
        PutSoap(skin);
        PutShower(skin);
        PutTowel(skin);
        var bubbles = PutBubbles();
        duckGame = PutDuck(tub);
        var washing = Put("Washing");
        PutRing(washing);

        var wash = washing.Add<CleaningGameController>(c =>
        {
            (c.CharacterMaterialController, c.Soap, c.Shower, c.Towel) = (skin, soap, shower, towel);
            (c.Bath, c.ProgressBar) = (tub.Add<InteractableObject>(), ring.Get<ProgressBarRadial>()!);
        });
        visit = Put("Visit").Add<BathroomGameController>(b =>
        {
            b.CharacterMaterialController = skin;
            b.Soap = soap;
            b.Shower = shower;
            b.Towel = towel;
            b.CleaningGameController = wash;
            (b.DuckGameInitializer, b.DuckGame) = (duck.Get<InteractableObject>()!, duckGame);
            (b.BubblesGameInitializer, b.BubblesGameBottle, b.BubblesSpawner, b.BubblesGameController) = (wand.Get<InteractableObject>()!, bottle, wand.Get<BubblesSpawnerController>()!, bubbles);
            (b.Bath, b.ProgressBar, b.multiSceneAgent, b.CharacterStartPosition) = (wash.Bath, wash.ProgressBar, Agent, mat);
            b.Character = zimble.Get<CharacterAnimationController>()!;
        });
        wand.Get<BubblesSpawnerController>()!.GameController = visit;
        wash.fsmOwner = PutGraph("Washing graph", WashingRows().Plan, washing);
        visit.fsmOwner = PutGraph("Room graph", RoomRows().Plan, visit.Object);
        Agent.blackboard = visit.fsmOwner.Board;
        Put("Help").Add<ToolHelp>(h => (h.Friend, h.Tools) = (zimble.Get<CharacterBehaviorController>()!,
        [
            (soap, Voices.Bathroom_belly, [soap.points[7], soap.points[0], soap.points[1], soap.points[6], soap.points[2], soap.points[3], soap.points[5]]),
            // To and fro: whoever copies it once has rinsed him.
            (shower, Voices.Bathroom_shower, [.. new[] { 0, 1, 2, 1, 0, 1, 2 }.Select(i => shower.Colliders[i].StartPoint)]),
            (towel, Voices.Bathroom_rub, [towel.points[0], towel.points[^1], towel.points[0], towel.points[^1]])
        ]));
        EmptyTapController.Put(this);
        if (!IsInHouse) Put("Scene").Add<ScenarioSceneController>();
        if (alone) Put("Start").Add<StartsAlone>();
    }

    /// <summary>Both graphs know the friend. Each has a blackboard of its own, because some of their rows have the same names.</summary>
    GraphOwner PutGraph(string name, GraphPlan plan, SceneObject answersTo)
    {
        var graph = Put(name);
        graph.Add<Blackboard>(b =>
        {
            b.Set(CommandGraph.CallbackObject, answersTo);
            b.Set(zimble.Name, zimble);
        });
        return graph.Add<GraphOwner>(o => (o.Plan, o.BeginsItself) = (plan, false));
    }

    SceneObject At(string name, Vector3 place, SceneObject? under = null)
    {
        var point = under is null ? Put(name) : new SceneObject(name, under);
        point.Position = place;
        return point;
    }

    static ParticleSource Splash(SceneObject tub) => new SceneObject("Splash", tub) { LocalPosition = new(0, BathroomLook.Water, -0.1f) }.Add<ParticleSource>(p =>
    {
        p.Picture = Media.Find<Picture>(Pictures.Drop);
        p.PlaysItself = false;
        p.Loop = false;
        p.Bursts = [(0, 26)];
        p.Tint = Color.Of("#A6E4FA");
        p.Shape = EmitShape.Fan(110, 0.25f);
        p.Speed = (1.2f, 2.6f);
        p.Pull = new(0, -6, 0);
        p.Life = (0.5f, 0.8f);
        p.Size = (0.04f, 0.1f);
    });

    /// <summary>Foam on his head, bubbles out of his nose, and the gleam of a clean skin.</summary>
    void PutWig()
    {
        wig = new("Wig", zimble.Find(Bone.Head)) { LocalPosition = new(0, 0.33f, 0), Active = false };
        BathroomLook.PutWig(wig);
        sneeze = OnBody(Bone.Head, 0, 0.05f, 0.22f).Add<ParticleSource>(p =>
        {
            Recipes.Bubbles(p);
            p.PlaysItself = false;
            p.Loop = false;
            p.Rate = 0;
            p.Bursts = [(0, 14), (0.2f, 8)];
            p.Life = (1.5f, 3);
            p.Size = (0.05f, 0.17f);
            p.Speed = (0.6f, 1.6f);
            p.Shape = EmitShape.Fan(120, 0.03f);
            p.Pull = new(0, 0.2f, 0);
            p.Sway = 0.1f;
        });
        gleam = new SceneObject("Gleam", zimble) { LocalPosition = new(0, 0.45f, 0.28f) }.Add<ParticleSource>(p =>
        {
            p.Picture = Media.Find<Picture>(Pictures.Spark);
            p.PlaysItself = false;
            p.Loop = false;
            p.Seconds = 5;
            p.Rate = 7;
            p.Glow = 0.3f;
            p.Shape = EmitShape.Box(0.46f, 0.8f);
            p.Speed = 0;
            p.Life = (0.5f, 0.9f);
            p.Size = (0.08f, 0.2f);
            p.Spin = (-60, 60);
            p.SizeOverLife = Curve.Smooth((0, 0), (0.35f, 1), (1, 0));
        });
    }

    BathroomBubblesGameController PutBubbles()
    {
        var stool = Put("Stool", new Vector3(1.12f, 0, -0.18f));
        BathroomLook.PutStool(stool, 0.32f, 0.14f);
        stool.Add<Shadow>(s => s.Size = new(0.2f, 0.16f));
        (bottle = Put("Bottle")).Position = stool.Position + new Vector3(0, 0.32f, 0);
        BathroomLook.PutBottle(bottle);
        wand = Tool("Wand", bottle.Position + new Vector3(0, 0.22f, 0), new(0.26f, 0.46f, 0.24f), new(0, -0.06f, 0), touchable: true);
        var look = new SceneObject("Look", wand);
        BathroomLook.PutWand(look);
        var film = new SceneObject("Bubbles", look) { LocalPosition = new(0, 0.095f, -0.02f) }.Add<ParticleSource>(p =>
        {
            Recipes.Bubbles(p);
            p.PlaysItself = false;
            p.Rate = 5;
            p.RateOnWay = 9;
            p.Life = (2, 4);
            p.Size = (0.05f, 0.2f);
            p.Speed = (0.1f, 0.35f);
            p.Pull = new(0, 0.12f, 0);
            p.Sway = 0.12f;
        });
        var animator = look.Add<Animator>(a => a.Plan = new AnimatorPlan("Wand").Flags("IsAnimating").Numbers("Speed")
            .State("Rest").To("Waving", "IsAnimating")
            .State("Waving", new Blend("Speed", (-4, Lean(22)), (0, Lean(0)), (4, Lean(-22)))).To("Rest", "!IsAnimating"));
        wand.Add<InteractPositionBall>();
        wand.Add<BubblesSpawnerController>(w =>
            (w.Particles, w.Animator, w.DragAnchor, w.LowPoint) = (film, animator, At("Wand plane", new(0, 0.5f, -0.5f)), At("Wand low", new(0, 0.2f, 0))));
        var game = Put("Bubbles game");
        game.Add<Speaker>(s => s.Volume = 0.6f);
        return game.Add<BathroomBubblesGameController>(b =>
        {
            (b.Character, b.Wand, b.BubblesGameStartSound) = (zimble.Get<CharacterAnimationController>()!, wand, Media.Find<Sound>(Sounds.Pop_2));
            b.BubblesSounds = [.. new[] { Sounds.Bubble_1, Sounds.Bubble_2, Sounds.Bubble_3 }.Select(name => Media.Find<Sound>(name)!)];
        });

        static Clip Lean(int angle) => new Clip($"Lean{angle}", 0.5f, loop: true).Key(0, $"Self z{angle - 2}").Key(0.25f, $"Self z{angle + 2}").Key(0.5f, $"Self z{angle - 2}");
    }

    DuckGameController PutDuck(SceneObject tub)
    {
        var home = BathroomLook.Tub + new Vector3(-0.28f, BathroomLook.Water, -0.16f);
        duck = Put("Duck");
        (duck.Position, duck.Angles) = (home, new(0, 150, 0));
        BathroomLook.PutDuck(duck);
        duck.Add<BoxShape>(b => (b.Center, b.Size, b.Trigger) = (new(0, 0.1f, 0), new(0.34f, 0.3f, 0.3f), true));
        duck.Add<InteractableObject>();
        // She answers also while he is too muddy to play.
        duck.Add<Springy>(s => s.Sound = Media.Find<Sound>(Sounds.Quack_1));

        var game = Put("Duck game");
        game.Active = false;
        var swimmer = At("Swimmer", home, game);
        swimmer.Angles = duck.Angles;
        BathroomLook.PutDuck(swimmer);
        var surface = At("Surface", tub.Position with { Y = BathroomLook.Water }, game);
        surface.Add<BoxShape>(b => (b.Size, b.Center, b.Trigger) = (new(1.36f, 0.4f, 0.9f), new(0, -0.2f, 0), true));
        surface.Add<InteractableObject>();
        game.Add<Speaker>();
        return game.Add<DuckGameController>(d =>
        {
            d.Shore = new(0.42f, 0.2f);
            (d.Water, d.duck, d.Character) = (surface.Get<InteractableObject>()!, swimmer, zimble.Get<CharacterBehaviorController>()!);
            (d.PlanePoint1, d.PlanePoint2, d.PlanePoint3) = (surface, At("Right", surface.Position + Vector3.UnitX, game), At("Far", surface.Position + Vector3.UnitZ, game));
            d.WaterCircle = new SceneObject("Rings", game).Add<WaterCircle>(w => w.CircleInstance = BathroomLook.Ring);
            (d.HitSounds, d.DuckSounds) = ([Media.Find<Sound>(Sounds.Drop_1)!, Media.Find<Sound>(Sounds.Drop_2)!, Media.Find<Sound>(Sounds.Splash)!], [Media.Find<Sound>(Sounds.Quack_1)!, Media.Find<Sound>(Sounds.Quack_2)!]);
        });
    }

    /// <summary>The bubble in the ring wobbles while the child really washes.</summary>
    static readonly AnimatorPlan Bubble = new AnimatorPlan("Bubble").Flags("IsAnimating").Triggers("Bump")
        .State("Rest").To("Wobble", "IsAnimating")
        .State("Wobble", new Clip("Wobble", 0.5f, loop: true).Key(0, "Self squash.16").Key(0.25f, "Self squash-.16", Ease.SineBoth).Key(0.5f, "Self squash.16", Ease.SineBoth)).To("Rest", "!IsAnimating")
        .State("Bump", PropMoves.Bump).Enter("Bump").To("Rest");

    /// <summary>The ring swells like a bubble, and shrinks when the wash is over.</summary>
    static readonly AnimatorPlan Appears = new AnimatorPlan("Ring appears").Flags("IsOn")
        .State("Away", new Clip("Away", 0.1f).Key(0, "WashRing size.01 off")).To("Comes", "IsOn", blend: 0)
        .State("Comes", new Clip("Comes", 0.5f).Key(0, "WashRing size.01").Key(0.5f, Pose.Rest, Ease.BackOut)).To("Goes", "!IsOn", blend: 0)
        .State("Goes", new Clip("Goes", 0.3f).Key(0, Pose.Rest).Key(0.3f, "WashRing size.01", Ease.BackIn)).To("Away", blend: 0);

    /// <summary>It runs out beyond the ring: before its light ground nobody would see it.</summary>
    static readonly Template WideRipple = new("WideRipple", static () =>
    {
        var ripple = TapRipple.Template.Create();
        ripple.LocalScale = new(2.4f);
        return ripple;
    });

    /// <summary>Fills by a third for each tool.</summary>
    void PutRing(SceneObject washing)
    {
        var canvas = Put("Progress");
        canvas.Add<Canvas>(c => c.Order = 10);
        var corner = new SceneObject("Corner", canvas);
        // Below the way back, which asks to its right whether the child really wants to go.
        corner.Add<Box>(b => (b.AnchorMin, b.AnchorMax, b.Anchored) = (new(0, 1), new(0, 1), new(104, -284)));
        corner.Add<Speaker>(s => s.Sound = Media.Find<Sound>(Sounds.Bubble_1));
        corner.Add<Animator>(a => a.Plan = Appears);
        ringAppears = corner.Add<AnimatedProgressBarAppearController>();
        ring = new("WashRing", corner) { Active = false };
        ring.Add<Box>();
        // A light ground: when the camera is near, the shelf with the toys is behind the ring.
        ring.Add<Image>(i => (i.Picture, i.Tint, i.TakesTouches) = (Shapes.Disc, Color.Of("#FFF8E8"), false)).Box.Size = new(186);
        foreach (var (color, full) in new[] { ("#B9855866", false), ("#FF6FA3", true) })
        {
            var band = ring.AddImage(Pictures.Ring);
            (band.Box.Size, band.Tint, band.TakesTouches, band.FillWay) = (new(170, 170), Color.Of(color), false, FillWay.Clockwise);
            if (full) ring.Add<ProgressBarRadial>(r => r.image = band);
        }
        var icon = ring.AddImage(Pictures.SoapBubble);
        (icon.Box.Size, icon.TakesTouches) = (new(104, 104), false);
        var animator = icon.Object.Add<Animator>(a => (a.Plan, a.Stature) = (Bubble, 100));
        ring.Add<ProgressAnimatedIconController>(p => (p.ProgressController, p.IconAnimator, p.AppearEffect) = (washing, animator, WideRipple));
        ring.Add<BathroomGameFinishIconController>(f => (f.Animator, f.Effect) = (animator, TapRipple.Template));
    }
}
