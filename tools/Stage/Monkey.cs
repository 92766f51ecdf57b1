using Game.Flow;
using Game.Input;

namespace Stage;

/// <summary>
/// Plays like a small child, in fast time: taps on things, taps beside them, drags that lead nowhere, three fingers at once, and long pauses.
/// Every third move follows the game's hint hand, when there is one. With --patient the child only does what the hand shows: a game must lead him to its end.
/// </summary>
static class Monkey
{
    const float Patience = 60;

    public static int Play(IReadOnlyCollection<string> names, Options options)
    {
        var all = options.Number("--minutes", 1) * 60;
        var seconds = options.Has("--each") ? options.Number("--seconds", 20) : options.Has("--seconds") ? options.Number("--seconds", 60) : all / names.Count;
        var seed = options.Seed;
        var bad = 0;
        foreach (var name in names)
        {
            Runs.Begin(name, seed);
            var stuck = options.Has("--patient") ? Follow(seconds) : Play(seconds, new Chance(seed + 77));
            if (stuck >= 0) Console.Error.WriteLine($"{name}: the child is stuck after {stuck:0} s (seed {seed}): nothing to touch, nothing to hear");
            var broken = Runs.End(name);
            Console.WriteLine($"{name}: {seconds:0} s of play, {(stuck >= 0 ? "stuck" : broken == 0 ? "fine" : "with errors")}");
            bad |= broken | (stuck >= 0 ? 1 : 0);
        }
        return bad;
    }

    /// <summary>The moment since which the child has had nothing to do for a minute, or -1.</summary>
    static double Play(double seconds, Chance chance)
    {
        var begun = Clock.RealNow;
        double next = begun + 1, lastHope = begun;
        var moves = 0;
        while (Clock.RealNow - begun < seconds)
        {
            World.Step();
            if (Clock.RealNow < next || HandScript.Busy) continue;
            var things = Touchables();
            if (things.Count > 0 || SomethingRuns() || Scenes.Opened.Any(s => !s.Playable)) lastHope = Clock.RealNow;
            else if (Clock.RealNow - lastHope > Patience) return Clock.RealNow - begun;
            Move(things, chance, ++moves % 3 == 0);
            next = Clock.RealNow + (chance.Likely(0.05f) ? chance.Float(5, 15) : chance.Float(0.05f, 1.2f));
        }
        return -1;
    }

    /// <summary>Only does what the hint hand shows, and tells where that leads. Returns as <see cref="Play(double, Chance)"/> does.</summary>
    static double Follow(double seconds)
    {
        double begun = Clock.RealNow, lastHope = begun;
        var block = Director.CurrentBlock;
        new SceneObject("Child").Add<PatientChild>();
        while (Clock.RealNow - begun < seconds)
        {
            World.Step();
            if (Director.CurrentBlock != block)
            {
                block = Director.CurrentBlock;
                Console.WriteLine($"    after {Clock.RealNow - begun:0} s: {block?.moduleName ?? $"{block?.moduleType}"}");
            }
            if (SomethingRuns() || Scenes.Opened.Any(s => !s.Playable)) lastHope = Clock.RealNow;
            else if (Clock.RealNow - lastHope > Patience) return Clock.RealNow - begun;
        }
        return -1;
    }

    static void Move(List<SceneObject> things, Chance chance, bool looks)
    {
        if (looks && PatientChild.DoAsShown(chance.Float(0.2f, 1))) return;
        Spot Thing() => things.Count > 0 ? things[chance.Int(0, things.Count)] : Anywhere();
        Spot Anywhere() => Spot.Of(chance.Float(0, Screen.Width), chance.Float(0, Screen.Height));
        switch (chance.Int(0, 10))
        {
            case < 4: Hands.Script.Tap(Thing(), chance.Float(0.02f, 0.4f)); break;
            case 4: Hands.Script.Tap(Anywhere()); break;
            case 5: Hands.Script.Drag(Thing(), Anywhere(), chance.Float(0.05f, 1.5f)); break;
            case 6: Hands.Script.Drag(Thing(), Thing(), chance.Float(0.2f, 1)); break;
            case 7: Hands.Script.Tap(Thing(), 0.02f).Wait(0.03f).Tap(Thing(), 0.02f).Wait(0.03f).Tap(Thing(), 0.02f); break;
            case 8: Hands.Script.Press(Anywhere()).Wait(chance.Float(1, 4)).Cancel(); break;
            default: for (var finger = 0; finger < 3; finger++) Hands.Script.With(finger).Drag(Thing(), Anywhere(), chance.Float(0.1f, 0.8f)); break;
        }
    }

    /// <summary>Everything that can be touched: on the interface, and things in the world that react to fingers. A floor doesn't count.</summary>
    public static List<SceneObject> Touchables()
    {
        var found = Pointers.Reachable();
        found.AddRange(ThingsInWorld());
        return found;
    }

    public static List<SceneObject> ThingsInWorld()
    {
        var found = new List<SceneObject>();
        foreach (var scene in Scenes.Opened)
            foreach (var root in scene.Objects)
                foreach (var shape in root.AllBelow<Collider>())
                    if (shape.Enabled && shape.Pickable && Hears(shape.Object) && OnScreen(Spot.OnScreen(shape.Object))) found.Add(shape.Object);
        return found;
    }

    static bool Hears(SceneObject thing) => thing.Get<InteractableObject>() is { Enabled: true }
        || thing.GetAbove<IPress>() is not null || thing.GetAbove<IClick>() is not null || thing.GetAbove<IDrag>() is not null;

    static bool OnScreen(Vector3 at) => at.X >= 0 && at.Y >= 0 && at.X <= Screen.Width && at.Y <= Screen.Height;

    static bool SomethingRuns() => Scenes.Busy || Hint.Way.Count > 0
        || Scenes.All<Speaker>().Any(s => s is { Playing: true, Loop: false }) || Scenes.All<FilmPlayer>().Any(f => f.Playing);
}
