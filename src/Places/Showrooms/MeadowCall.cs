namespace Places.Showrooms;

/// <summary>
/// A finger on the lawn calls the friends, and each of them gets a place of his own around it. A touch
/// on the water splashes; then they come to the shore.
/// </summary>
public sealed class MeadowCall : Component
{
    public const int WaterLayer = 10;

    Speaker speaker = null!;

    public IReadOnlyList<Stroller> Friends { get; set; } = [];

    public override void OnWake() => speaker = Object.Add<Speaker>();

    public override void OnFrame()
    {
        foreach (var finger in Hands.Fingers)
        {
            if (finger.Phase != FingerPhase.Began || Camera.Main is not { } eye) continue;
            var ray = eye.RayAt(finger.Position);
            // Ducks and trees react to the finger themselves.
            if (Picking.Ray(ray, out _, ~(1 << WaterLayer))) continue;
            var place = ray.At(ray.To(Planes.Through(Vector3.Zero, Vector3.UnitY)));
            if (place.Z < 12) Call(place);
        }
    }

    void Call(Vector3 place)
    {
        var wet = Picking.Ray(new(place + new Vector3(0, 3, 0), -Vector3.UnitY), out _, 1 << WaterLayer) && !WalkFloor.Nearest(place, 0.05f, out _);
        speaker.PlayOnce(Media.Find<Sound>(wet ? Sounds.Splash : Sounds.Pop_2));
        Ripple(place, wet ? "#FFFFFF" : "#FFF3A8");
        var places = DryPlaces(place);
        // The friend who is nearest to a place gets it, so that nobody has to push past another one.
        foreach (var friend in Friends.OrderBy(f => Vector3.Distance(f.Object.Position, place)))
        {
            var own = places.MinBy(p => Vector3.Distance(p, friend.Object.Position));
            places.Remove(own);
            friend.Come(own, place);
        }
    }

    /// <summary>Finds a place for each friend around the finger, with room between them and all on dry ground.</summary>
    List<Vector3> DryPlaces(Vector3 around)
    {
        var places = new List<Vector3>();
        for (var ring = 0.58f; places.Count < Friends.Count && ring < 8; ring += 0.4f)
            for (var angle = 45; angle < 405 && places.Count < Friends.Count; angle += 45)
            {
                var wish = around + Turns.Of(0, angle, 0).Apply(Vector3.UnitZ) * ring;
                if (WalkFloor.Nearest(wish, 9, out var dry, 0.3f) && places.TrueForAll(p => Vector3.Distance(p, dry) > 0.78f)) places.Add(dry);
            }
        while (places.Count < Friends.Count) places.Add(around);
        return places;
    }

    void Ripple(Vector3 place, string color)
    {
        for (var i = 0; i < 2; i++)
        {
            var ring = new SceneObject("Ripple", Object) { Position = place + new Vector3(0, 0.07f, 0), LocalScale = new(0.1f, 0.05f, 0.1f) };
            var model = ring.Add<Model>(m => (m.Mesh, m.Material) = (Toys.Ring, new() { Color = Color.Of(color), Ink = 0, Glow = 0.6f }));
            ring.ScaleTo(new Vector3(1.5f - i * 0.6f, 0.05f, 1.5f - i * 0.6f), 0.7f).Ease(Ease.CubicOut);
            ring.Value(0.9f, 0, 0.7f, a => model.Tint = Color.White.Fade(a)).Then(() => ring.Destroy());
        }
    }
}
