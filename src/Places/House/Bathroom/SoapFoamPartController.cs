namespace Places.House.Bathroom;

/// <summary>A piece of foam grows and shrinks a little as long as it is seen.</summary>
public sealed class SoapFoamPartController : Component
{
    ZoomEffect zoom = null!;
    Vector3 originalScale;
    float animationLength;
    int scaleIndex;

    public IReadOnlyList<float> scales { get; set; } = [0.8f, 1.1f];

    public override void OnWake()
    {
        (originalScale, zoom) = (Object.LocalScale, Object.Get<ZoomEffect>()!);
        zoom.OnEffectComplete += _ => Scale();
    }

    public override void OnEnabled()
    {
        scaleIndex = World.Looks.Int(0, scales.Count);
        Scale();
    }

    public override void OnDisabled() => zoom.Cancel();

    void Scale()
    {
        scaleIndex = (scaleIndex + 1) % scales.Count;
        animationLength = 0.2f + 0.4f * World.Looks.Float();
        zoom.ScaleTo(originalScale * scales[scaleIndex], animationLength);
    }
}
