namespace Places.House.Bathroom;

/// <summary>One ring, which grows, fades and is gone.</summary>
public sealed class WaterCircleSimple : Component
{
    public float startScale { get; set; } = 0.06f;
    public float finalScale { get; set; } = 0.8f;
    /// <summary>It lives 1 / speed seconds.</summary>
    public float speed { get; set; } = 0.3f;

    public override void OnStart()
    {
        var zoomEffect = Object.Get<ZoomEffect>()!;
        zoomEffect.OnEffectComplete += _ => Object.Destroy();
        Object.LocalScale = new(startScale);
        zoomEffect.ScaleTo(new(finalScale), speed);
        var wave = Object.GetBelow<Model>()!;
        Object.Value(1, 0, 1 / speed, left => wave.Tint = Color.White.Fade(left)).Ease(Ease.QuadIn);
    }
}
