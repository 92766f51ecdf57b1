namespace Game.Effects;

/// <summary>A ring that grows under a finger and disappears. It is a part of the interface: <c>taps.TapEffect = TapRipple.Template;</c></summary>
public sealed class TapRipple : Component
{
    const float Seconds = 0.55f;

    public static readonly Template Template = new("TapRipple", () =>
    {
        var ripple = new SceneObject("TapRipple");
        ripple.Add<Box>();
        ripple.Add<TapRipple>();
        return ripple;
    });

    public override void OnWake()
    {
        Ring(1.15f, 0, Color.White);
        Ring(0.75f, 0.09f, Color.Of("#FFE98F"));
        Object.Destroy(Seconds + 0.15f);
    }

    void Ring(float size, float delay, Color color)
    {
        var ring = Object.AddImage(Pictures.Ring, 0, 0, 0.12f);
        ring.Tint = color;
        ring.Object.ScaleTo(size, Seconds).Delay(delay).Ease(Ease.CubicOut);
        ring.Object.FadeTo(0, Seconds).Delay(delay).Ease(Ease.QuadIn);
    }
}
