namespace Game.Ui;

/// <summary>Waves of sound that run towards the ear on this object: somebody may speak now.</summary>
public sealed class SoundWaves : Component
{
    const int Count = 3;
    const float Seconds = 1.8f, From = 330, To = 175;

    readonly Image[] waves = new Image[Count];

    public override void OnWake()
    {
        for (var i = 0; i < Count; i++) waves[i] = Object.AddImage(Pictures.HintWave);
    }

    public override void OnFrame()
    {
        for (var i = 0; i < Count; i++)
        {
            var way = (float)((Clock.Now / Seconds + (float)i / Count) % 1);
            var size = Calc.Lerp(1.25f, 0.7f, way);
            (waves[i].Object.LocalPosition, waves[i].Object.LocalScale) = (new(Calc.Lerp(From, To, way), 0, 0), new(size, size, 1));
            waves[i].Tint = Color.White.Fade(MathF.Sin(way * MathF.PI));
        }
    }
}
