namespace Places.Games.Drawing.Shared;

/// <summary>Puts what flies, hums and floats around fingers that paint.</summary>
public static class PaintEffects
{
    /// <summary>Colliders here are met by bubbles and by no finger.</summary>
    static readonly int Untouchable = Layers.Named("IgnoreRaycast");

    /// <summary>Drops of paint, and its hum.</summary>
    public static DrawingGameEffectController Put(SceneObject game, Paper paper, DrawingGameUiHidingController panel)
    {
        var effects = Put(game, paper, paper.Object.Position, paper.Object.WorldScale, panel, static p =>
        {
            p.Picture = Media.Find<Picture>(Pictures.Ball);
            p.RateOnWay = 3;
            p.Rate = 0;
            p.Life = (0.25f, 0.5f);
            p.Order = 60;
            (p.Shape, p.Speed, p.Pull) = (EmitShape.Fan(360, 0.25f), (1, 3.4f), new(0, -9, 0));
            (p.Size, p.SizeOverLife) = ((0.1f, 0.24f), Curve.Smooth((0, 1), (0.6f, 0.9f), (1, 0)));
        });
        effects.EffectStartSound = [Media.Find<Sound>(Sounds.PaintTouch_1)!, Media.Find<Sound>(Sounds.PaintTouch_2)!, Media.Find<Sound>(Sounds.PaintTouch_3)!];
        (effects.EffectLoopSound, effects.EffectHideSound, effects.ShortTapSound) = (Media.Find<Sound>(Sounds.PaintHum), Media.Find<Sound>(Sounds.PaintLift), Media.Find<Sound>(Sounds.PaintBlob));
        return effects;
    }

    /// <summary>Sparks of light, and its hum.</summary>
    public static DrawingGameEffectController PutLight(SceneObject game, IPaintedByFingers canvas, Vector3 place, Vector3 scale, DrawingGameUiHidingController panel)
    {
        var effects = Put(game, canvas, place, scale, panel, static p =>
        {
            p.Picture = Media.Find<Picture>(Pictures.Spark);
            p.RateOnWay = 4;
            p.Rate = 5;
            p.Life = (0.5f, 1.1f);
            p.Order = 60;
            p.Glow = 0.8f;
            (p.Shape, p.Speed, p.Pull, p.Sway) = (EmitShape.Fan(360, 0.1f), (0.2f, 1.2f), new(0, -0.7f, 0), 0.2f);
            (p.Size, p.SizeOverLife, p.Spin) = ((0.2f, 0.5f), Curve.Smooth((0, 0), (0.2f, 1), (1, 0)), (-120, 120));
        });
        effects.EffectStartSound = [Media.Find<Sound>(Sounds.LightTouch_1)!, Media.Find<Sound>(Sounds.LightTouch_2)!, Media.Find<Sound>(Sounds.LightTouch_3)!];
        (effects.EffectLoopSound, effects.ShortTapSound) = (Media.Find<Sound>(Sounds.LightHum), Media.Find<Sound>(Sounds.LightDrop));
        return effects;
    }

    static DrawingGameEffectController Put(SceneObject game, IPaintedByFingers canvas, Vector3 place, Vector3 scale, DrawingGameUiHidingController panel, Action<ParticleSource> look)
    {
        var effects = new SceneObject("FingerEffects", game);
        var sparks = new SceneObject("Sparks", effects) { Position = place, LocalScale = scale, Active = false };
        sparks.Add<ParticleSource>(look);
        effects.Add<Speaker>();
        var hum = new SceneObject("Hum", effects).Add<Speaker>();
        var colors = panel.colorSelectionPanel;
        colors.colorSetEffect = effects;
        var controller = effects.Add<DrawingGameEffectController>(c => (c.Canvas, c.EffectObject, c.AudioSource) = (canvas, sparks, hum));
        foreach (var button in new[] { colors.Object, panel.photoButtonElement.Object }.Concat(colors.buttons.Select(static b => b.Object))) button.Add<DrawingGameUIElement>(e => e.drawingGameEffectController = controller);
        return controller;
    }

    /// <summary>What rises over the picture when nobody paints for a while, and bursts under fingers.</summary>
    /// <param name="picture">Where it floats; all measures are in its units.</param>
    /// <param name="size">As large as the picture.</param>
    /// <param name="look">Says what floats there. It comes from below the picture.</param>
    public static DrawModeController PutBubbles(SceneObject game, SceneObject picture, Vector2 size, IPaintedByFingers canvas, DrawingGameUiHidingController panel, IReadOnlyList<Sound> bursts, Action<ParticleSource> look)
    {
        var all = new SceneObject("Bubbles", game) { Position = picture.Position, Turn = picture.Turn, LocalScale = picture.WorldScale };
        var figure = new SceneObject("Figure", all) { Layer = Untouchable, Active = false };
        figure.Add<BallShape>(b => (b.Radius, b.Trigger) = (0.55f, true));
        figure.Add<DrawingGameParticlesCollisionChecker>();
        var breeze = new SceneObject("Cleaner", all) { Layer = Untouchable, LocalPosition = new(0, -size.Y, 0) };
        breeze.Add<BoxShape>(b => (b.Size, b.Trigger) = (new(size.X * 1.3f, 0.6f, 1), true));
        var source = new SceneObject("Spawner", all) { LocalPosition = new(0, -size.Y / 2 - 0.6f, 0) }.Add<ParticleSource>(p =>
        {
            (p.PlaysItself, p.Order, p.HitLayers, p.Shape) = (false, 65, 1 << Untouchable, EmitShape.Box(size.X, 0.2f));
            look(p);
        });
        var speaker = all.Add<Speaker>();
        all.Add<DrawingGameBubblesController>(b => (b.Canvas, b.figure, b.audioSource, b.deathSound) = (canvas, figure, speaker, bursts));
        var mode = all.Add<DrawModeController>(d =>
        {
            d.controllerObj = game;
            d.bubbleSpawner = source;
            d.bubbleCleaner = breeze;
            d.bubbleCleanerStartPoint = -size.Y * 0.6f;
            d.bubbleCleanerEndPoint = size.Y * 0.9f;
        });
        var colors = panel.colorSelectionPanel.Object.Get<DrawingGamePanelEvents>()!;
        colors.StartSelectColor += () => mode.isSelectingColor = true;
        colors.EndSelectColor += () => mode.isSelectingColor = false;
        return mode;
    }
}
