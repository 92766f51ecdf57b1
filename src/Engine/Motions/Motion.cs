namespace Engine.Motions;

/// <summary>
/// Motions of a <see cref="SceneObject"/>. Unless told otherwise, each takes a second and ends softly (exponential out). It ends when its object is destroyed.
/// A new motion never stops an older one. When two of them change the same value, the one that started later wins.
/// </summary>
public static partial class Motion
{
    const float Keep = float.NaN;

    static readonly MotionKind
        WorldPlace = Numbers(o => o.Position, (o, v) => o.Position = v),
        LocalPlace = Numbers(o => o.LocalPosition, (o, v) => o.LocalPosition = v),
        LocalScale = Numbers(o => o.LocalScale, (o, v) => o.LocalScale = v),
        WorldTurn = Turning(o => o.Turn, (o, t) => o.Turn = t),
        LocalTurn = Turning(o => o.LocalTurn, (o, t) => o.LocalTurn = t),
        TurnMore = new(
            t => { From(t, t.Target.LocalTurn); t.Way = t.To.AsVector3().Length(); },
            (t, share) => t.Target.LocalTurn = AsTurn(t.From) * Turns.Of(t.To.AsVector3() * share)),
        WorldRide = Riding((o, v) => o.Position = v, (o, t) => o.Turn = t),
        LocalRide = Riding((o, v) => o.LocalPosition = v, (o, t) => o.LocalTurn = t);

    public static Tween MoveTo(this SceneObject o, Vector3 to, float seconds = 1, bool local = false) =>
        new(o, seconds, local ? LocalPlace : WorldPlace) { To = new(to, 0) };

    /// <summary>Moves it along one axis; other motions can use the other axes at the same time.</summary>
    public static Tween MoveX(this SceneObject o, float to, float seconds = 1, bool local = false) => o.MoveTo(new(to, Keep, Keep), seconds, local);
    public static Tween MoveY(this SceneObject o, float to, float seconds = 1, bool local = false) => o.MoveTo(new(Keep, to, Keep), seconds, local);
    public static Tween MoveZ(this SceneObject o, float to, float seconds = 1, bool local = false) => o.MoveTo(new(Keep, Keep, to), seconds, local);

    /// <summary>Moves it by this much, along the axes of its parent or its own. Other motions can use an axis for which this is 0.</summary>
    public static Tween MoveBy(this SceneObject o, Vector3 by, float seconds = 1, bool ownAxes = false) =>
        new(o, seconds, LocalPlace) { To = Change(ownAxes ? o.LocalTurn.Apply(by) : by), Relative = true };

    public static Tween ScaleTo(this SceneObject o, Vector3 to, float seconds = 1) => new(o, seconds, LocalScale) { To = new(to, 0) };
    public static Tween ScaleTo(this SceneObject o, float to, float seconds = 1) => o.ScaleTo(new Vector3(to), seconds);

    /// <summary>Adds to the scale: 0.1 makes a thing of size 1 a tenth bigger.</summary>
    public static Tween ScaleBy(this SceneObject o, Vector3 add, float seconds = 1) => new(o, seconds, LocalScale) { To = Change(add), Relative = true };

    /// <summary>Turns it to these angles by the shortest way.</summary>
    public static Tween TurnTo(this SceneObject o, Vector3 angles, float seconds = 1, bool local = false)
    {
        var turn = Turns.Of(angles);
        return new(o, seconds, local ? LocalTurn : WorldTurn) { To = new(turn.X, turn.Y, turn.Z, turn.W) };
    }

    /// <summary>Turns it around its own axes by the full angle: 720 degrees are two turns.</summary>
    public static Tween TurnBy(this SceneObject o, Vector3 angles, float seconds = 1) => new(o, seconds, TurnMore) { To = new(angles, 0) };

    /// <summary>Moves it once along a line, at constant speed unless an ease is set.</summary>
    public static Tween MoveAlong(this SceneObject o, Rail rail, float seconds = 1, bool local = false, Facing facing = Facing.Free) =>
        new Tween(o, seconds, local ? LocalRide : WorldRide) { To = new((float)facing, 0, 0, 0), Tool = rail, Way = rail.Length }.Ease(Ease.Linear);

    /// <summary>Stops all motions of this object, also those of values. It stays as it is now; only jolts are taken back. No callback is called.</summary>
    public static void StopMotion(this SceneObject o) => Tweens.Stop(o);

    static Vector4 Change(Vector3 by) => new(by.X == 0 ? Keep : by.X, by.Y == 0 ? Keep : by.Y, by.Z == 0 ? Keep : by.Z, 0);

    static MotionKind Numbers(Func<SceneObject, Vector3> read, Action<SceneObject, Vector3> write) => new(
        t => t.From = new(read(t.Target), 0),
        (t, share) => write(t.Target, t.At(share, new(read(t.Target), 0)).AsVector3()));

    static MotionKind Turning(Func<SceneObject, Quaternion> read, Action<SceneObject, Quaternion> write) => new(
        t => { From(t, read(t.Target)); t.Way = Turns.Between(AsTurn(t.From), AsTurn(t.To)); },
        (t, share) => write(t.Target, share == 1 ? AsTurn(t.To) : Quaternion.Slerp(AsTurn(t.From), AsTurn(t.To), share)));

    static MotionKind Riding(Action<SceneObject, Vector3> place, Action<SceneObject, Quaternion> turn) => new(_ => { }, (t, share) =>
    {
        var (rail, facing) = ((Rail)t.Tool!, (Facing)t.To.X);
        // The end of a closed rail is also its begin. The thing must keep the direction of the end there.
        var distance = rail.Closed && share == 1 ? rail.Length * 0.99999f : share * rail.Length;
        place(t.Target, rail.At(distance));
        if (facing != Facing.Free) turn(t.Target, Cart.TurnOn(rail, distance, facing));
    });

    static void From(Tween t, Quaternion turn) => t.From = new(turn.X, turn.Y, turn.Z, turn.W);
    static Quaternion AsTurn(Vector4 v) => new(v.X, v.Y, v.Z, v.W);
}
