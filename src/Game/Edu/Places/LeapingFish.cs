using Game.Sets;

namespace Game.Edu.Places;

/// <summary>Somebody lives in the water, too. It leaps out of it under the finger.</summary>
sealed class LeapingFish : Component, IPress
{
    const float Time = 0.9f, Wide = 1.1f, High = 1.3f, Reach = 1;

    SceneObject fish = null!;

    public override void OnWake()
    {
        // From here water is only a thin line. Small fingers meet it higher, too.
        Object.Add<BoxShape>(b => (b.Center, b.Size, b.Trigger) = (new(0, Reach / 2, 0), Object.Get<Model>()!.Mesh!.Bounds.Size with { Y = Reach }, true));
        fish = new("Fish", Object) { Active = false };
        fish.Add<Model>(m => (m.Mesh, m.Material) = (Dwellers.Fish, new() { Name = "Fish", Ink = 4, Gloss = 0.3f }));
        Object.Add<Speaker>(s => s.Volume = 0.6f);
    }

    public void OnPress(Touch touch)
    {
        Object.PlayOnce(Sounds.Splash);
        if (!Picking.Ray(Camera.Main!.RayAt(touch.Position), out var hit)) return;
        var from = hit.Point with { Y = Object.Position.Y, Z = hit.Point.Z + 1 };
        // What is far away is small, and still has to be seen.
        var size = Vector3.Distance(from, Camera.Main!.Object.Position) * 0.09f;
        fish.StopMotion();
        fish.Active = true;
        fish.LocalScale = new(size);
        fish.Value(0, 1, Time, share =>
        {
            fish.Position = from + new Vector3((0.5f - share) * Wide, High * Calc.Arc(share) - 0.25f, 0) * size;
            fish.Angles = new(0, 0, 60 * (share - 0.5f) * 2);
        }).Ease(Ease.Linear).Then(() => fish.Active = false);
    }

    public void OnRelease(Touch touch) { }
}
