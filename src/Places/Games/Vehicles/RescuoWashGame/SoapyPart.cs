namespace Places.Games.Vehicles.RescuoWashGame;

/// <summary>The part above it as it looks under soap: pale, as long as there is lather.</summary>
sealed class SoapyPart : Component
{
    Sprite pale = null!;

    public Sprite Lather { get; set; } = null!;
    public int Order { get; set; }

    public override void OnWake() => pale = Object.Add<Sprite>(s =>
    {
        s.Order = Order;
        s.MaskUse = MaskUse.Outside;
        s.Blend = 0.6f;
        s.BlendColor = Color.Of("#EAF6FF");
        s.Tint = Color.Clear;
    });

    // By now the part has its picture.
    public override void OnStart() => pale.Picture = Object.Parent!.Get<Sprite>()!.Picture;

    public override void OnLateFrame() => pale.Tint = Color.White.Fade(Lather.Object.ActiveInTree ? Lather.Tint.A : 0);
}
