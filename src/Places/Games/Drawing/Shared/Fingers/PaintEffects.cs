namespace Places.Games.Drawing.Shared;

/// <summary>Puts what flies, hums and floats around fingers that paint.</summary>
public static class PaintEffects
{
    /// <summary>Drops of paint, and its hum.</summary>
    public static DrawingGameEffectController Put(SceneObject game, Paper paper, ColorSelectionPanel panel)
    {
        var effects = new SceneObject("FingerEffects", game);
        var drops = new SceneObject("Drops", effects) { Position = paper.Object.Position, LocalScale = paper.Object.WorldScale, Active = false };
        drops.Add<ParticleSource>(p =>
        {
            (p.Picture, p.RateOnWay, p.Rate, p.Life, p.Order) = (Media.Find<Picture>(Pictures.Ball), 3, 0, (0.25f, 0.5f), 60);
            (p.Shape, p.Speed, p.Pull) = (EmitShape.Fan(360, 0.25f), (1, 3.4f), new(0, -9, 0));
            (p.Size, p.SizeOverLife) = ((0.1f, 0.24f), Curve.Smooth((0, 1), (0.6f, 0.9f), (1, 0)));
        });
        effects.Add<Speaker>();
        var hum = new SceneObject("Hum", effects).Add<Speaker>();
        panel.colorSetEffect = effects;
        return effects.Add<DrawingGameEffectController>(c =>
        {
            (c.Canvas, c.EffectObject, c.AudioSource, c.EffectLoopSound) = (paper, drops, hum, Media.Find<Sound>(Sounds.PaintHum));
            c.EffectStartSound = [Media.Find<Sound>(Sounds.PaintTouch_1)!, Media.Find<Sound>(Sounds.PaintTouch_2)!, Media.Find<Sound>(Sounds.PaintTouch_3)!];
            (c.EffectHideSound, c.ShortTapSound) = (Media.Find<Sound>(Sounds.PaintLift), Media.Find<Sound>(Sounds.PaintBlob));
        });
    }
}
