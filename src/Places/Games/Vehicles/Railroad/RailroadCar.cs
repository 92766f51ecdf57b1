namespace Places.Games.Vehicles.Railroad;

/// <summary>A wagon, or whatever else rides on two pairs of wheels.</summary>
public class RailroadCar : Component
{
    public Animator? Animator { get; set; }
    /// <summary>From its front wheels to its rear ones.</summary>
    public float size { get; set; } = 0.32f;
    public RailroadDriver driver1 { get; private set; } = null!;
    public RailroadDriver driver2 { get; private set; } = null!;
    public float followSpeed { get; set; } = 0.7f;
    /// <summary>Degrees in a second.</summary>
    public float followRotateSpeed { get; set; } = 60;

    public void AddDrivers(RailroadDriver driver1, RailroadDriver driver2)
    {
        (this.driver1, this.driver2) = (driver1, driver2);
        (Object.Position, Object.Turn) = (Middle, Ahead);
    }

    public void UpdateAnimation(float speed)
    {
        Animator.Alive()?.Set("IsMoving", !Calc.Near(speed, 0));
        Animator.Alive()?.Set("Speed", speed * 10);
    }

    /// <summary>The body comes after its wheels.</summary>
    public void Follow()
    {
        Object.Position = Calc.MoveTowards(Object.Position, Middle, followSpeed * Clock.Delta);
        Object.Turn = Turns.Towards(Object.Turn, Ahead, followRotateSpeed * Clock.Delta);
    }

    Vector3 Middle => (driver1.Object.Position + driver2.Object.Position) / 2;
    Quaternion Ahead => Turns.Look(driver1.Object.Position - driver2.Object.Position);
}
