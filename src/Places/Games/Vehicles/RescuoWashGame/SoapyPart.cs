namespace Places.Games.Vehicles.RescuoWashGame;

/// <summary>The part above it as it looks under soap: pale, as long as there is lather.</summary>
sealed class SoapyPart : Component
{
    Sprite pale = null!;

    public Sprite Lather { get; set; } = null!;
    public int Order { get; set; }

    public override void OnWake() => pale = Object.Add<Sprite>(s => (s.Order, s.MaskUse, s.Blend, s.BlendColor, s.Tint) = (Order, MaskUse.Outside, 0.6f, Color.Of("#EAF6FF"), Color.Clear));

    // By now the part has its picture.
    public override void OnStart() => pale.Picture = Object.Parent!.Get<Sprite>()!.Picture;

    public override void OnLateFrame() => pale.Tint = Color.White.Fade(Lather.Object.ActiveInTree ? Lather.Tint.A : 0);
}
