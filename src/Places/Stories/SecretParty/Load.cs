namespace Places.Stories.SecretParty;

/// <summary>A thing that a friend carries on his head. It sways with his steps, and comes back when the child has let go of it.</summary>
public sealed class Load : Component
{
    const float ComesBack = 4, Sways = 9;

    Spring sway;
    Vector3 before;
    float near = 1;

    public SceneObject? Carrier { get; private set; }
    /// <summary>From his feet to the point at which it is carried.</summary>
    public float Height { get; set; }
    /// <summary>How far it leans to both sides while he stands.</summary>
    public float Unsteady { get; set; } = 2;

    /// <summary>He has it on his head at once; nobody means that it is free.</summary>
    public void Ride(SceneObject? carrier)
    {
        (Carrier, near) = (carrier, 1);
        if (carrier is null) return;
        Object.StopMotion();
        before = Object.Position = Above(carrier);
    }

    /// <summary>The child holds it.</summary>
    public bool Held { get; set { field = value; near = 0; } }

    Vector3 Above(SceneObject carrier) => carrier.Position + new Vector3(0, Height, 0);

    public override void OnLateFrame()
    {
        if (Held || Carrier.Alive() is not { } carrier) return;
        near = MathF.Min(1, near + Clock.Delta * ComesBack);
        Object.Position = Vector3.Lerp(Object.Position, Above(carrier), near);
        var speed = Clock.Delta > 0 ? Math.Clamp((Object.Position.X - before.X) / Clock.Delta, -2, 2) : 0;
        before = Object.Position;
        Object.LocalAngles = new(0, 0, sway.Next(speed * Sways, Clock.Delta, swings: 1.1f, calm: 0.2f) + MathF.Sin((float)Clock.Now * 2.6f) * Unsteady);
    }

    /// <summary>So that it stands upright where it was put.</summary>
    public void Rest()
    {
        Ride(null);
        sway = default;
        Object.LocalAngles = default;
    }
}
