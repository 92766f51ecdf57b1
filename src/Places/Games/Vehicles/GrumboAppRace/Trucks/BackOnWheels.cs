namespace Places.Games.Vehicles.GrumboAppRace.Trucks;

/// <summary>
/// Sets a truck on its wheels when it has lain on its roof or stood on its tail for a moment: from there it can't turn itself back, and the race would never end.
/// </summary>
sealed class BackOnWheels : Component
{
    /// <summary>A truck that drives is never tilted by so many degrees.</summary>
    const float Lying = 60;
    const float Patience = 1.5f;

    CarController truck = null!;
    (FlatBody Body, Vector3 Place)[] parts = [];
    float lying;

    public override void OnWake()
    {
        truck = Object.Get<CarController>()!;
        parts = [.. Object.Parent!.AllBelow<FlatBody>(sleeping: true).Select(body => (body, body.Object.Position - Object.Position))];
    }

    public override void OnStep()
    {
        lying = MathF.Abs(truck.Tilt) > Lying ? lying + Clock.StepTime : 0;
        if (lying < Patience) return;
        lying = 0;
        var place = Object.Position + new Vector3(0, TruckFrame.Height, 0);
        foreach (var (body, from) in parts)
        {
            (body.Object.Position, body.Object.Angles) = (place + from, default);
            (body.Velocity, body.Spin) = (default, 0);
        }
    }
}
