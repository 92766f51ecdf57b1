namespace Places.Games.Vehicles.Railroad;

/// <summary>Pulls its wagons along the track at its speed, from the first frame on.</summary>
[Order(10)] // after the track has been put together, and after its wheels have moved
public sealed class RailroadLocomotive : RailroadCar
{
    /// <summary>A body must be faster than its wheels, or it stays behind.</summary>
    const float Hurry = 1.5f;

    /// <summary>A pair of wheels, with a <see cref="Cart"/> that doesn't turn.</summary>
    public Template DriverTemplate { get; set; } = null!;
    /// <summary>The locomotive starts at its beginning. The whole train must fit on the piece before it.</summary>
    public RailroadElementBase StartRail { get; set; } = null!;
    /// <summary>Units in a second; with a negative speed the train goes backwards.</summary>
    public float Speed { get; set; } = 0.5f;
    /// <summary>What it pulls, in order.</summary>
    public List<RailroadCar> Cars { get; } = [];
    public List<RailroadCar> addedCars { get; } = [];

    public override void OnStart()
    {
        var front = MakeDriver(Speed);
        front.selfMoving = true;
        front.SetOnRail(StartRail, 0);
        AddDrivers(front, AddDriver(front, -size));
        foreach (var car in Cars) AddCar(car);
    }

    /// <summary>Hangs it behind the last one.</summary>
    public void AddCar(RailroadCar car)
    {
        var behind = size + addedCars.Sum(static added => added.size);
        car.AddDrivers(AddDriver(driver1, -behind), AddDriver(driver1, -behind - car.size));
        addedCars.Add(car);
    }

    RailroadDriver AddDriver(RailroadDriver front, float range)
    {
        var driver = MakeDriver(0);
        front.AddCar(driver, range);
        return driver;
    }

    RailroadDriver MakeDriver(float speed)
    {
        var driver = DriverTemplate.Create(Object.Parent).Get<RailroadDriver>()!;
        driver.Speed = speed;
        return driver;
    }

    public override void OnLateFrame()
    {
        driver1.Speed = Speed;
        Go(this);
        foreach (var car in addedCars) Go(car);
    }

    void Go(RailroadCar car)
    {
        car.followSpeed = MathF.Abs(Speed * Hurry);
        car.followRotateSpeed = car.followSpeed * 60;
        car.Follow();
        car.UpdateAnimation(Speed);
    }
}
