namespace Places.Games.Vehicles.Shared.Town;

// What is seen and heard of a drive, and what lies on the road.
public sealed partial class CarsGameCar
{
    const float Boost = 2, LongSmoke = 60;

    readonly List<CarsGameAccelerator> accelerators = [];
    CarsGameSlower? slower;
    Animator? animator;
    Speaker? audioSource;
    float smokeTimeLeft;

    public ParticleSource? particle { get; set; }
    /// <summary>The motor of a car that stands, and of one that drives.</summary>
    public Sound? StandSound { get; set; }
    public Sound? GoSound { get; set; }
    public Sound? StopSound { get; set; }
    public Sound? CrashSound { get; set; }
    public Sound? PowerUpSound { get; set; }
    public Sound? PowerDownSound { get; set; }

    public override void OnTriggerStart(Collider other)
    {
        if (!started) return;
        if (other.Object.Get<CarsGameCar>() is { } car)
        {
            Crash();
            car.Crash();
        }
        else if (other.Object.Get<CarsGameAccelerator>() is { } tile && !accelerators.Contains(tile)) SpeedUp(tile);
        else if (other.Object.Get<CarsGameSlower>() is { } puddle)
        {
            slower = puddle;
            if (playerCar) audioSource?.PlayOnce(PowerDownSound);
        }
    }

    public override void OnTriggerEnd(Collider other)
    {
        if (slower is not null && other.Object.Get<CarsGameSlower>() == slower) slower = null;
    }

    void SpeedUp(CarsGameAccelerator tile)
    {
        accelerators.Add(tile);
        speed += tile.speedIncrease;
        rotateSpeed += tile.rotateSpeedIncrease;
        tile.Activate();
        Smoke(Boost);
        if (!playerCar) return;
        audioSource?.PlayOnce(PowerUpSound);
        if (World.Luck.Likely(0.25f)) PlayReplic(SoundBankIds[1]);
    }

    void Smoke(float seconds)
    {
        particle?.Object.Active = true;
        particle?.Play();
        smokeTimeLeft = seconds;
    }

    public void ShowSmoke() => Smoke(LongSmoke);
    public void HideSmoke() => particle?.Stop();

    public void StopMotor()
    {
        if (playerCar) Hum(StandSound);
    }

    void Hum(Sound? motor)
    {
        if (audioSource is null) return;
        audioSource.Sound = motor;
        if (motor is null) audioSource.Stop();
        else audioSource.Play();
    }

    void Halt(Sound? sound)
    {
        animator?.Fire("StopImmediate");
        animator?.Set("IsMoving", false);
        if (!playerCar) return;
        Hum(StandSound);
        audioSource?.PlayOnce(sound);
        PlayReplic(SoundBankIds[0]);
    }

    void Lean(CarsGameDirection before, CarsGameDirection now)
    {
        if (before == CarsGameDirection.None || now == before || CarsGameLevel.OppositeDirections(before, now)) return;
        // Left, up, right, down: each follows the one before clockwise.
        animator?.Fire(((int)now - (int)before + 4) % 4 == 1 ? "RotateRight" : "RotateLeft");
    }
}
