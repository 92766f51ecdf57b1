namespace Engine.Bodies;

/// <summary>
/// A thing that a finger can pick up, carry and throw. It stays a body all the time, so it bumps into other things and can't pass through walls.
/// </summary>
public sealed class Throwable : Component, IPress
{
    Body? body;
    Plane plane;
    Vector3 grip;
    int finger = -1;

    /// <summary>The highest speed at which it follows the finger, in units per second.</summary>
    public float Haste { get; set; } = 60;
    /// <summary>The highest speed with which it can be thrown, in units per second.</summary>
    public float Throw { get; set; } = 14;
    /// <summary>How far it comes towards the camera while it is held, so that it is in front of the other things.</summary>
    public float Lift { get; set; } = 0.3f;
    public bool Held => finger >= 0;

    /// <summary>Raised with true when a finger picks it up, and with false when the finger lets go.</summary>
    public Signal<bool> Taken { get; set; } = new();

    public override void OnWake() => body = Object.Get<Body>() ?? Object.Add<Body>();

    public void OnPress(Touch touch)
    {
        if (Held || Camera.Main is not { } eye) return;
        // It moves in a plane that stands upright before the camera, or lies flat when the camera looks down on a table.
        var look = eye.Object.Forward;
        var facing = MathF.Abs(look.Y) > 0.75f ? Vector3.UnitY * MathF.Sign(look.Y) : Calc.Normal(look with { Y = 0 });
        plane = Planes.Through(Object.Position - facing * Lift, facing);
        finger = touch.Finger;
        grip = Object.Position - Under(eye, touch.Position);
        Taken.Send(true);
    }

    public void OnRelease(Touch touch)
    {
        if (touch.Finger != finger) return;
        finger = -1;
        var speed = body!.Velocity.Length();
        if (speed > Throw) body.Velocity *= Throw / speed;
        Taken.Send(false);
    }

    public override void OnStep()
    {
        if (!Held || body is null || Camera.Main is not { } eye) return;
        foreach (var finger in Hands.Fingers)
        {
            if (finger.Id != this.finger) continue;
            var way = Under(eye, finger.Position) + grip - Object.Position;
            var length = way.Length();
            // It stays about a twelfth of a second behind the finger: that makes it feel heavy.
            body.Velocity = length < 1e-4f ? Vector3.Zero : way / length * MathF.Min(length * 12, Haste);
            body.Spin *= 0.94f;
            return;
        }
    }

    public override void OnDisabled() => finger = -1;

    Vector3 Under(Camera eye, Vector3 screen)
    {
        var ray = eye.RayAt(screen);
        var distance = ray.To(plane);
        return distance > 0 ? ray.At(distance) : Object.Position;
    }
}
