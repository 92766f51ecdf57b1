namespace Places.Playground;

/// <summary>A toy car for one friend. He drives it past the others and out of the picture, and comes back from the other side.</summary>
sealed class ToyCar
{
    const float Way = -0.62f, Stop = 0.95f, Outside = 3.6f, Speed = 1.7f;

    readonly Troupe troupe;
    readonly SceneObject car, seat, steering;

    public ToyCar(Troupe troupe, SceneObject car)
    {
        (this.troupe, this.car) = (troupe, car);
        Show("Body", Forms.Box(new(0.7f, 0.24f, 1.08f), 0.11f), new(0, 0.25f, 0), "#FF6B5E");
        Show("Bonnet", Forms.Box(new(0.6f, 0.16f, 0.4f), 0.07f), new(0, 0.38f, 0.3f), "#FF8A7A");
        Show("Back", Forms.Box(new(0.56f, 0.34f, 0.12f), 0.06f), new(0, 0.46f, -0.42f), "#FF8A7A");
        foreach (var (x, z) in new[] { (-1f, 0.34f), (1, 0.34f), (-1, -0.34f), (1, -0.34f) })
        {
            Show("Tyre", Forms.Cylinder(0.15f, 0.11f, 0.04f, 32), new(x * 0.35f, 0.13f, z), "#4B4A6B").LocalAngles = new(0, 0, 90);
            Show("Hub", Forms.Ball(0.06f, 20), new(x * 0.405f, 0.13f, z), "#FFE08A").LocalScale = new(0.5f, 1, 1);
        }
        foreach (var x in new[] { -0.22f, 0.22f }) Show("Lamp", Forms.Ball(0.055f, 20), new(x, 0.31f, 0.53f), "#FFF3B8").LocalScale = new(1, 1, 0.6f);
        steering = Show("Steering", Forms.Tube([.. Enumerable.Range(0, 25).Select(i => Ring(i * MathF.Tau / 24))], _ => 0.018f, 10), new(0, 0.62f, 0.14f), "#5B5A80");
        steering.LocalAngles = new(-30, 0, 0);
        steering.Add<Follower>(f => (f.Offset, f.Lag) = (Vector3.Zero, 0));
        seat = new("Seat", car);
        car.Add<Shadow>(s => s.Size = new(0.62f, 0.42f));
        (car.Position, car.Angles) = (new(Outside, 0, Way), new(0, -90, 0));

        static Vector3 Ring(float angle) => new(MathF.Cos(angle) * 0.13f, MathF.Sin(angle) * 0.13f, 0);
    }

    SceneObject Show(string name, Mesh mesh, Vector3 place, string color)
    {
        var part = new SceneObject(name, car) { LocalPosition = place };
        part.Add<Model>(m => (m.Mesh, m.Material) = (mesh, new() { Color = Color.Of(color), Ink = 4, Gloss = 0.5f, Rim = 0.3f }));
        return part;
    }

    public void Drive()
    {
        if (car.Position.X < Outside || troupe.NextFree() is not { } friend) return;
        Horn();
        GoTo(Stop, Ease.SineOut);
        var beside = new Vector3(Stop - 0.1f, 0, Way + 0.45f);
        _ = new ActionMove(friend, beside, MoveType.Run, () => Troupe.Later(friend, 0.4f, () => GetIn(friend), DriveOff), DriveOff);
    }

    void GetIn(CharacterAnimationController friend)
    {
        // Small friends sit higher, and the steering wheel follows his hands.
        seat.LocalPosition = new(0, 0.4f - 0.2f * friend.Animator.Stature, -0.2f);
        _ = new ActionSitInCar(friend, seat);
        steering.Get<Follower>()!.Leader = friend.Object.Get<CharacterPivot>()!.HandsCenter;
        Horn();
        troupe.After(0.6f, () => GoTo(-Outside, Ease.SineIn).Then(() =>
        {
            Park();
            GoTo(Stop, Ease.SineOut).Then(() => GetOut(friend));
        }));
    }

    /// <summary>Undoes what <see cref="ActionSitInCar"/> has changed.</summary>
    void GetOut(CharacterAnimationController friend)
    {
        steering.Get<Follower>()!.Leader = null;
        friend.Object.MoveUnder(null);
        (friend.Object.Position, friend.Object.Angles) = (new(Stop, 0, Way + 0.5f), new(0, 180, 0));
        friend.BeTouchable(true);
        friend.Object.Get<Shadow>()!.Enabled = true;
        Troupe.GoHome(friend);
        troupe.After(0.8f, DriveOff);
    }

    Tween GoTo(float x, Ease ease) => car.MoveTo(new(x, 0, Way), MathF.Abs(x - car.Position.X) / Speed).Ease(ease);
    void DriveOff() => GoTo(-Outside, Ease.SineIn).Then(Park);
    void Park() => car.Position = new(Outside, 0, Way);
    void Horn() => car.PlayOnce(Sounds.Horn_1);
}
