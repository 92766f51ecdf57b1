namespace Game.Games.Vehicles.RescuoWashGame;

/// <summary>A part of the car as it looks under soap: pale, and exactly over the part.</summary>
sealed class SoapyPart : Component
{
    public SceneObject Part { get; set; } = null!;
    public int Order { get; set; }

    public override void OnWake() => Object.Add<Sprite>(s => (s.Order, s.MaskUse, s.Blend, s.BlendColor) = (Order, MaskUse.Outside, 0.6f, Color.Of("#EAF6FF")));

    // By now the part has its picture.
    public override void OnStart() => Object.Get<Sprite>()!.Picture = Part.Get<Sprite>()!.Picture;

    public override void OnLateFrame() => (Object.Position, Object.LocalScale) = (Part.Position, Part.LocalScale);
}
