using Game.Script.Commands;

namespace Places.House.Bathroom;

/// <summary>The duck swims to where the child taps the water, for 40 seconds.</summary>
public sealed class DuckGameController : Component
{
    const float Lasts = 40, Speed = 0.2f, TurnSpeed = 180, QuackChance = 0.3f;

    static readonly string[] ReplicsIds =
        [Voices.House_Bathroom_Zimble_ona_plyvet_smot, Voices.House_Bathroom_Zimble_davaj_utochka_vp, Voices.House_Bathroom_Zimble_smeh, Voices.House_Bathroom_Zimble_smeh_2];

    readonly BorrowedBackButton back;
    ICoordinatesGetter? coordinatesGetter;
    Speaker audioSource = null!;
    SimpleMoveWithRotateCommand? moveCommand;
    Routine? timer;
    Plane plane;
    Vector3 pos;
    double touched;
    string? lastLine;

    public InteractableObject Water { get; set; } = null!;
    // They span the water.
    public SceneObject PlanePoint1 { get; set; } = null!;
    public SceneObject PlanePoint2 { get; set; } = null!;
    public SceneObject PlanePoint3 { get; set; } = null!;
    /// <summary>Half the width and depth of the water around <see cref="Water"/>. Small fingers also mean the water when they touch the tub.</summary>
    public Vector2 Shore { get; set; } = new(float.PositiveInfinity);
    public SceneObject duck { get; set; } = null!;
    public WaterCircle WaterCircle { get; set; } = null!;
    public CharacterBehaviorController Character { get; set; } = null!;
    public List<Sound> HitSounds { get; set; } = [];
    public List<Sound> DuckSounds { get; set; } = [];

    public bool GameActive { get; private set; } = true;
    public bool isMoving { get; private set; }
    public Signal GameComplete { get; set; } = new();
    /// <summary>For how many seconds the child has left the water alone.</summary>
    public double Still => Clock.Now - touched;

    public DuckGameController() => back = new(End);

    public override void OnStart()
    {
        (audioSource, coordinatesGetter) = (Object.Get<Speaker>()!, ServiceLocator.Resolve<ICoordinatesGetter>());
        Water.Object.Active = true;
        Water.OnInteractableInput -= OnWaterInput;
        Water.OnInteractableInput += OnWaterInput;
        plane = Planes.Through(PlanePoint1.Position, PlanePoint2.Position, PlanePoint3.Position);
    }

    public void StartGame()
    {
        (GameActive, touched) = (true, Clock.Now);
        back.Take();
        timer?.Stop();
        timer = StartRoutine(Play());

        IEnumerator<Wait> Play()
        {
            yield return Wait.Seconds(Lasts);
            End();
        }
    }

    public void End()
    {
        back.GiveBack();
        timer?.Stop();
        GameComplete.Send();
    }

    public override void OnDisabled()
    {
        back.GiveBack();
        moveCommand?.Cancel();
        (moveCommand, isMoving) = (null, false);
    }

    void OnWaterInput(InputType type, InteractableObject sender)
    {
        Log.Info($"{type} / {GameActive}");
        if (type != InputType.MouseDownOnTarget || !GameActive || coordinatesGetter is null) return;
        pos = Inside(coordinatesGetter.GetCoordinates(plane, Game.Input.Dragging.DragPlane.WholeScreen));
        SendDuck();
    }

    Vector3 Inside(Vector3 place)
    {
        var middle = Water.Object.Position;
        var away = new Vector2((place.X - middle.X) / Shore.X, (place.Z - middle.Z) / Shore.Y).Length();
        return away > 1 ? middle + (place - middle) / away : place;
    }

    void SendDuck()
    {
        touched = Clock.Now;
        WaterCircle.Spawn(pos);
        moveCommand?.Cancel();
        moveCommand = new(duck, pos, Speed, TurnSpeed) { OnComplete = () => (moveCommand, isMoving) = (null, false) };
        moveCommand.Start();
        isMoving = true;
        lastLine = World.Looks.Of([.. ReplicsIds.Where(line => line != lastLine)]);
        _ = new CharacterCommandSpeak(Character, lastLine, showSubtitles: false, priority: -1);
        audioSource.PlayOnce(World.Looks.Of(HitSounds));
        if (World.Looks.Likely(QuackChance)) audioSource.PlayOnce(World.Looks.Of(DuckSounds));
    }
}
