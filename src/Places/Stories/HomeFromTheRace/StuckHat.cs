using Places.House.Wardrobe;

namespace Places.Stories.HomeFromTheRace;

/// <summary>While the helmet is stuck, it gives a little under a pulling finger, lifts his whole body, and snaps back.</summary>
public sealed class StuckHat : Component
{
    /// <summary>The most that the helmet gives, and that he is lifted, in metres.</summary>
    const float Gives = 0.09f, Lifts = 0.13f;

    Vector3 feet, taken;
    float pull;
    bool held;

    public HouseWardrobeController Wardrobe { get; set; } = null!;
    public SceneObject Friend { get; set; } = null!;

    public override void OnWake()
    {
        feet = Friend.Position;
        Wardrobe.head.OnInteractableInput += OnInput;
    }

    void OnInput(InputType type, InteractableObject head)
    {
        if (!Wardrobe.Stuck) return;
        if (type == InputType.MouseDown)
        {
            Object.StopMotion();
            (held, taken) = (true, Finger);
            Play(Sounds.FXUnique_Adventure1_stuck_squeeze);
        }
        if (type != InputType.MouseUp || !held) return;
        held = false;
        Play(Sounds.Boing_2);
        Object.Value(pull, 0, 0.7f, Stretch).Ease(Ease.ElasticOut);
    }

    public override void OnFrame()
    {
        if (held) Stretch(Calc.Clamp01((Finger.Y - taken.Y) / 0.5f));
    }

    /// <summary>Where the finger is, as far away as his head.</summary>
    Vector3 Finger => ServiceLocator.Resolve<ICoordinatesGetter>()?.GetCoordinates(Planes.Through(feet, feet + Vector3.UnitX, feet + Vector3.UnitY), new(0, 0, 1, 1)) ?? default;

    void Stretch(float much)
    {
        pull = much;
        Friend.Position = feet + new Vector3(0, much * Lifts, 0);
        if (Friend.Find("HatPlace")!.Children.LastOrDefault().Alive() is not { } hat) return;
        (hat.LocalPosition, hat.LocalScale) = (new(0, much * Gives, 0), new(1 - much * 0.12f, 1 + much * 0.35f, 1 - much * 0.12f));
    }

    void Play(string sound) => Object.PlayOnce(sound);
}
