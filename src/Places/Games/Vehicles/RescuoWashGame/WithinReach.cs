namespace Places.Games.Vehicles.RescuoWashGame;

/// <summary>
/// The friends' floor lies between the child and the lower half of the yard. What stands there gets a place for the finger before the floor.
/// </summary>
sealed class WithinReach : Component
{
    /// <summary>A board before the floor, with the same units as this one.</summary>
    public SceneObject Near { get; set; } = null!;

    public void Bring(SceneObject thing) => new SceneObject($"{thing.Name} handle", Near).Add<Handle>(h => (h.Thing, h.Yard) = (thing, Object));

    /// <summary>A part of the ground itself.</summary>
    public SceneObject Lay(string name, float x, float y, float width, float height)
    {
        // Behind the things that stand on it.
        var ground = new SceneObject(name, Near) { LocalPosition = new(x, y, 0.3f) };
        ground.Add<BoxShape>(b => b.Size = new(width, height, 0.1f));
        return ground;
    }

    sealed class Handle : Component, IPress
    {
        public SceneObject Thing { get; set; } = null!;
        public SceneObject Yard { get; set; } = null!;

        public override void OnWake() => Object.Add<BoxShape>();

        public override void OnFrame()
        {
            if (Thing.Alive() is null) return;
            var seen = Thing.Get<Sprite>()!.Bounds;
            var (low, high) = (Yard.ToLocal(seen.Min), Yard.ToLocal(seen.Max));
            Object.LocalPosition = ((low + high) / 2).Flat().Deep();
            Object.Get<BoxShape>()!.Size = new((high - low).Flat(), 0.1f);
        }

        public void OnPress(Touch touch)
        {
            foreach (var part in Thing.All<IPress>()) part.OnPress(touch);
        }

        public void OnRelease(Touch touch)
        {
            foreach (var part in Thing.All<IPress>()) part.OnRelease(touch);
        }
    }
}
