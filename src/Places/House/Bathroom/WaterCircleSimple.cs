namespace Places.House.Bathroom;

/// <summary>One ring, which grows and is gone.</summary>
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
    }
}
