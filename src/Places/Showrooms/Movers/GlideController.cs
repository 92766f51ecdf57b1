namespace Places.Showrooms.Movers;

/// <summary>Glides to wherever it is sent.</summary>
public sealed class GlideController : Component
{
    const float speed = 10;

    Vector3 destination;
    public bool moving { get; private set; }

    public override void OnStart()
    {
        // Whoever sends it in the frame in which it appears must not be forgotten.
        if (!moving) destination = Object.Position;
    }

    public void SetDestination(Vector3 point) => (destination, moving) = (point, true);

    public override void OnFrame()
    {
        if (!moving) return;
        if (Vector3.Distance(Object.Position, destination) > 1e-5f) Object.Position = Calc.MoveTowards(Object.Position, destination, speed * Clock.Delta);
        else moving = false;
    }
}
