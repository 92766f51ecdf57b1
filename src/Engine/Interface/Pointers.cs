namespace Engine.Interface;

/// <summary>
/// Reports to components what fingers do to them: see <see cref="Touch"/>. This happens before OnFrame, so components know there what was clicked.
/// The interface never hides a finger from the game: <see cref="Hands"/> and <see cref="Picking"/> work the same when an interface is in the way.
/// A game that needs to know asks <see cref="OverInterface"/>.
/// </summary>
public static class Pointers
{
    static readonly List<FingerPath> Paths = [];
    static readonly Hit[] Hits = new Hit[8];
    static readonly int Untouchable = Layers.Mask("IgnoreRaycast");

    /// <summary>Whether the finger is on the interface now.</summary>
    public static bool OverInterface(int finger = 0) => Known(finger) is { OnInterface: true };

    /// <summary>Whether the finger first touched the interface. A game in which fingers draw may want to ignore such a finger.</summary>
    public static bool BeganOnInterface(int finger = 0) => Known(finger) is { BeganOnInterface: true };

    /// <summary>Whether the finger is on a window now: a canvas from order 50 on, such as the parents' page, the curtain or the arrow that leads home.</summary>
    public static bool OverWindow(int finger = 0) => Known(finger) is { OnWindow: true };

    /// <summary>Whether the finger first touched a window. No scene should react to such a finger.</summary>
    public static bool BeganOnWindow(int finger = 0) => Known(finger) is { BeganOnWindow: true };

    /// <summary>Whether a finger has just touched the picture beside the interface: for games in which a touch anywhere counts.</summary>
    public static bool Pressed
    {
        get
        {
            foreach (var finger in Hands.Fingers) if (finger.Phase == FingerPhase.Began && !BeganOnInterface(finger.Id)) return true;
            return false;
        }
    }

    /// <summary>The topmost thing at a screen pixel that takes touches: first the interface, then the things of the world.</summary>
    public static SceneObject? At(Vector3 screen) => At(screen, null, out _);

    /// <summary>Everything on the interface that would react to a finger on its middle now. For tests and for the stage's monkey.</summary>
    public static List<SceneObject> Reachable()
    {
        Canvases.Read();
        var found = new List<SceneObject>();
        foreach (var element in Canvases.Elements)
        {
            var hearer = FingerPath.Hearer<IClick>(element.Object) ?? FingerPath.Hearer<IPress>(element.Object) ?? FingerPath.Hearer<IDrag>(element.Object);
            if (hearer is not null && !found.Contains(hearer) && At(Spot.OnScreen(element.Object))?.IsBelow(hearer) == true) found.Add(hearer);
        }
        return found;
    }

    internal static SceneObject? At(Vector3 screen, SceneObject? except, out bool onInterface)
    {
        onInterface = true;
        if (Panels.Covers) return null;
        if (!Screen.Shows(screen))
        {
            onInterface = false;
            return null;
        }
        if (Canvases.Find(screen, except) is { } element) return element;
        onInterface = false;
        // The camera that draws last is on top, so it comes first.
        for (var i = Camera.All.Count - 1; i >= 0; i--)
        {
            var camera = Camera.All[i];
            if (camera.Target is not null || !camera.View.Contains(new(screen.X / Screen.Width, screen.Y / Screen.Height))) continue;
            if (Canvases.Find(screen, except, camera) is { } hung) { onInterface = true; return hung; }
            if (Nearest(camera.RayAt(screen), camera.Layers & ~Untouchable, except) is { } thing) return thing;
        }
        return null;
    }

    static SceneObject? Nearest(Ray ray, int layers, SceneObject? except)
    {
        var count = Picking.RayAll(ray, except is null ? Hits.AsSpan(0, 1) : Hits, layers);
        for (var i = 0; i < count; i++) if (!Hits[i].Object.IsBelow(except)) return Hits[i].Object;
        return null;
    }

    internal static void Deliver()
    {
        Canvases.Read();
        Panels.Turn();
        Paths.RemoveAll(static p => p.Ended);
        for (var i = 0; i < Hands.Fingers.Length; i++) Path(Hands.Fingers[i].Id).Follow(Hands.Fingers[i]);
        if (Hands.Hovers && !Hands.Has(0)) Path(0).Hover(Hands.Pointer);
    }

    static FingerPath? Known(int finger)
    {
        foreach (var path in Paths) if (path.Finger == finger) return path;
        return null;
    }

    static FingerPath Path(int finger)
    {
        if (Known(finger) is { } path) return path;
        Paths.Add(path = new(finger));
        return path;
    }

    /// <summary>Called when a component is being switched off: everything that a finger has begun with it ends now.</summary>
    internal static void LetGo(Component part)
    {
        for (var i = 0; i < Paths.Count; i++) Paths[i].LetGo(part);
    }

    internal static void Clear()
    {
        Paths.Clear();
        Control.Touched.Clear();
        Panels.Clear();
    }
}
