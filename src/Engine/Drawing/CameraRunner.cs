namespace Engine.Drawing;

/// <summary>Late in each frame it moves the shots after the things they follow, and each camera to its best shot.</summary>
static class CameraRunner
{
    readonly record struct Sight(Vector3 Place, Quaternion Turn, float FlatHeight, float FieldOfView)
    {
        public static Sight Between(in Sight a, in Sight b, float share) => new(Vector3.Lerp(a.Place, b.Place, share), Quaternion.Slerp(a.Turn, b.Turn, share),
            Calc.Lerp(a.FlatHeight, b.FlatHeight, share), Calc.Lerp(a.FieldOfView, b.FieldOfView, share));
    }

    sealed class Way
    {
        public Shot? Shot;
        public Sight From, Last;
        public float Passed = 1;
        /// <summary>The camera's own values, which count when the shot has none.</summary>
        public float FlatHeight, FieldOfView;
    }

    static readonly Dictionary<Camera, Way> Ways = [];

    internal static void Run()
    {
        for (var i = 0; i < ShotSet.Live.Count; i++) ShotSet.Live[i].Listen();
        if (Shot.Live.Count == 0) return;
        for (var i = 0; i < Shot.Live.Count; i++) Shot.Live[i].Move(Clock.Delta);
        var main = Camera.Main;
        for (var i = 0; i < Camera.All.Count; i++)
        {
            var camera = Camera.All[i];
            if (Best(camera, camera == main) is { } shot) Take(camera, shot);
        }
    }

    static Shot? Best(Camera camera, bool main)
    {
        Shot? best = null;
        foreach (var shot in Shot.Live)
        {
            if (shot.Camera is { } own ? !ReferenceEquals(own, camera) : !main) continue;
            if (best is null || shot.Priority > best.Priority || shot.Priority == best.Priority && shot.Arrival > best.Arrival) best = shot;
        }
        return best;
    }

    static void Take(Camera camera, Shot shot)
    {
        if (!Ways.TryGetValue(camera, out var way))
            Ways[camera] = way = new() { Shot = shot, FlatHeight = camera.FlatHeight, FieldOfView = camera.FieldOfView };
        else
        {
            // Somebody has changed the camera itself: the new value counts when the shot has none.
            if (camera.FlatHeight != way.Last.FlatHeight) way.FlatHeight = camera.FlatHeight;
            if (camera.FieldOfView != way.Last.FieldOfView) way.FieldOfView = camera.FieldOfView;
        }
        if (way.Shot != shot) (way.Shot, way.From, way.Passed) = (shot, way.Last, shot.BlendTime <= 0 ? 1 : 0);
        if (way.Passed < 1) way.Passed = MathF.Min(1, way.Passed + Clock.Delta / MathF.Max(1e-4f, shot.BlendTime));

        var sight = new Sight(shot.Object.Position, shot.Object.Turn, shot.FlatHeight ?? way.FlatHeight, shot.FieldOfView ?? way.FieldOfView);
        if (way.Passed < 1) sight = Sight.Between(way.From, sight, way.Passed * way.Passed * (3 - 2 * way.Passed));
        way.Last = sight;
        camera.Object.Position = sight.Place + sight.Turn.Apply(shot.Tremble());
        camera.Object.Turn = sight.Turn;
        (camera.FlatHeight, camera.FieldOfView) = (sight.FlatHeight, sight.FieldOfView);
    }

    internal static void Forget(Camera camera) => Ways.Remove(camera);

    internal static void Clear()
    {
        Ways.Clear();
        Shot.Live.Clear();
        ShotSet.Live.Clear();
    }
}
