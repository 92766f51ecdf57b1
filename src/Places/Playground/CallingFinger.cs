namespace Places.Playground;

/// <summary>A tap on the floor calls the friends.</summary>
public sealed class CallingFinger : Component, IClick
{
    public Troupe? Troupe { get; set; }

    public void OnClicked(Touch touch)
    {
        if (Camera.Main is not { } eye) return;
        var ray = eye.RayAt(touch.Position);
        var place = ray.At(ray.To(Planes.Through(Object.Position, Vector3.UnitY)));
        Object.PlayOnce(Sounds.Pop_2);
        Ripple(place);
        Troupe?.Come(place);
    }

    void Ripple(Vector3 place)
    {
        var ring = new SceneObject("Ripple", Object) { Position = place + new Vector3(0, 0.02f, 0), Angles = new(90, 0, 0), LocalScale = new(0.1f) };
        var sprite = ring.Add<Sprite>(s => (s.Picture, s.Tint) = (Media.Find<Picture>(Pictures.Ring), Color.Of("#FFF3A8")));
        ring.ScaleTo(new Vector3(1.1f), 0.7f).Ease(Ease.CubicOut);
        ring.Value(0.9f, 0, 0.7f, a => sprite.Tint = sprite.Tint.Fade(a)).Then(() => ring.Destroy());
    }
}
