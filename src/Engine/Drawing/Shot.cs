namespace Engine.Drawing;

/// <summary>
/// One way to show the scene: where the camera stands, what it follows and how near it is. A scene can have many shots. The camera uses the switched-on one with
/// the highest <see cref="Priority"/>; with equal priorities the one that was switched on last. It glides from one shot to the next.
/// A camera without shots stays where it was put.
/// <code>Put("Follow truck").Add&lt;Shot&gt;(s => { s.Follow = truck; s.FlatHeight = 8; s.Priority = 5; });</code>
/// </summary>
public sealed class Shot : Component
{
    internal static readonly List<Shot> Live = [];
    static long arrivals;

    Vector3? way;
    bool jumps;

    public int Priority { get; set; }
    /// <summary>The camera that uses this shot; null is the main camera.</summary>
    public Camera? Camera { get; set; }

    /// <summary>Follows this thing at <see cref="Distance"/>, or at the distance that the shot has when it begins to follow.</summary>
    public SceneObject? Follow { get; set { field = value; way = null; } }
    public Vector3? Distance { get; set; }
    /// <summary>Seconds until it reaches a thing that has jumped away.</summary>
    public float FollowTime { get; set; } = 0.6f;
    /// <summary>Turns towards this thing.</summary>
    public SceneObject? LookAt { get; set; }
    public float LookTime { get; set; } = 0.4f;
    /// <summary>For flat cameras: the picture never shows anything outside of this part of the world.</summary>
    public Rect? Within { get; set; }

    /// <summary>Set on the camera while it uses this shot; null keeps the camera's own value.</summary>
    public float? FlatHeight { get; set; }
    public float? FieldOfView { get; set; }

    /// <summary>Seconds that the camera takes to come from the last shot; with 0 it jumps.</summary>
    public float BlendTime { get; set; } = 1;

    /// <summary>Moves the picture as a hand-held camera does, by up to so many units of the world.</summary>
    public float Noise { get; set; }

    internal long Arrival { get; private set; }

    internal override void Attach()
    {
        Arrival = ++arrivals;
        jumps = true;
        Live.Add(this);
    }

    internal override void Detach() => Live.Remove(this);

    /// <summary>Goes to its place at once instead of catching up.</summary>
    public void Jump() => jumps = true;

    /// <summary>Switches it on, or off and on again, so that it comes before other shots of the same priority.</summary>
    public void Take(float? blendTime = null)
    {
        if (blendTime is { } seconds) BlendTime = seconds;
        Arrival = ++arrivals;
        Enabled = true;
    }

    internal void Move(float seconds)
    {
        if (Follow is { Gone: false } followed)
        {
            var way = Distance ?? (this.way ??= Object.Position - followed.Position);
            var goal = Inside(followed.Position + way);
            Object.Position = jumps ? goal : Vector3.Lerp(Object.Position, goal, Share(FollowTime, seconds));
        }
        if (LookAt is { Gone: false } seen)
        {
            var goal = Turns.Look(seen.Position - Object.Position);
            Object.Turn = jumps ? goal : Quaternion.Slerp(Object.Turn, goal, Share(LookTime, seconds));
        }
        jumps = false;
    }

    /// <summary>The share of the way to cover in this time, so that one percent is left at the end, however long the frames are.</summary>
    static float Share(float whole, float seconds) => whole <= 0 ? 1 : 1 - MathF.Exp(-4.6f * seconds / whole);

    Vector3 Inside(Vector3 place)
    {
        if (Within is not { } area || (Camera.Alive() ?? Camera.Main) is not { Flat: true } camera) return place;
        var height = FlatHeight ?? camera.FlatHeight;
        return place with { X = Between(place.X, area.X, area.Right, height * camera.Aspect), Y = Between(place.Y, area.Y, area.Top, height) };

        static float Between(float at, float from, float to, float picture) =>
            to - from <= picture ? (from + to) / 2 : Math.Clamp(at, from + picture / 2, to - picture / 2);
    }

    /// <summary>The shift of the hand-held camera now. It is made of slow waves that never repeat together.</summary>
    internal Vector3 Tremble()
    {
        if (Noise <= 0) return Vector3.Zero;
        var t = Clock.Now * 9;
        return new Vector3(Wave(t, 1), Wave(t, 2.3), 0) * Noise;

        static float Wave(double t, double seed) => (float)(Math.Sin(t * 1.13 + seed) + Math.Sin(t * 2.07 + seed * 5) * 0.6 + Math.Sin(t * 3.71 + seed * 9) * 0.4) / 2;
    }
}
