using Places.Games.Vehicles.Shared.Town;

namespace Places.Games.Vehicles.LogicColorsCarGame;

/// <summary>Each press on the screen makes the child's car faster. By itself it gets slower.</summary>
public sealed class LogicColorsGamePlayerCar : Component
{
    /// <summary>Seconds between two sounds, and of the smoke of one press.</summary>
    const float Quiet = 1.7f, Puff = 1;

    CarsGameCar car = null!;
    InputService? inputService;
    Speaker audioSource = null!;
    bool inited;
    float timeToLastAccelerate, smokeTimeLeft, quiet;
    int accelerateSoundIndex;

    public float maxSpeed { get; set; } = 1.5f;
    public float minSpeed { get; set; } = 0.2f;
    public float speedIncreasePerClick { get; set; } = 0.1f;
    public float speedDecreasePerSecond { get; set; } = 0.3f;
    /// <summary>Seconds without a press until the child is shown and told what to do, each time.</summary>
    public float timeToHint { get; set; } = 3;
    public IReadOnlyList<Sound?> accelerationSounds { get; set; } = [];
    public ParticleSource? particle { get; set; }
    public LogicColorsCarGameController controller { get; set; } = null!;

    public override void OnStart()
    {
        (car, audioSource) = (Object.Get<CarsGameCar>()!, Object.Get<Speaker>()!);
        inputService = ServiceLocator.Resolve<InputService>();
        inputService?.OnMouseDown += Clicked;
    }

    public override void OnDestroyed() => inputService?.OnMouseDown -= Clicked;

    public void Init(bool active)
    {
        inited = active;
        if (!active) particle?.Stop();
        else
        {
            audioSource.Sound = car.GoSound;
            audioSource.Play();
        }
    }

    public void Clicked()
    {
        if (!inited) return;
        quiet = 0;
        Change(speedIncreasePerClick);
        controller.HideHint();
        Object.Find("Body")?.Punch(new Vector3(-0.06f, -0.06f, 0.12f), 0.3f);
        if (timeToLastAccelerate <= 0 && accelerationSounds.Count > 0)
        {
            timeToLastAccelerate = Quiet;
            audioSource.PlayOnce(accelerationSounds[accelerateSoundIndex++ % accelerationSounds.Count]);
        }
        ShowSmoke();
    }

    void Change(float by)
    {
        car.speed = Math.Clamp(car.speed + by, minSpeed, maxSpeed);
        // One hears how fast it is.
        audioSource.Pitch = 0.7f + 0.4f * car.speed;
    }

    void ShowSmoke()
    {
        particle?.Object.Active = true;
        particle?.Play();
        smokeTimeLeft = Puff;
    }

    public override void OnFrame()
    {
        if (!inited) return;
        Change(-Clock.Delta * speedDecreasePerSecond);
        timeToLastAccelerate -= Clock.Delta;
        if ((quiet += Clock.Delta) >= timeToHint)
        {
            quiet = 0;
            controller.HelpToDrive();
        }
        if (smokeTimeLeft > 0 && (smokeTimeLeft -= Clock.Delta) <= 0) particle?.Stop();
    }
}
