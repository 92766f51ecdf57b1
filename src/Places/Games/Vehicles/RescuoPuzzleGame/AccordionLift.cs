namespace Places.Games.Vehicles.RescuoPuzzleGame;

/// <summary>
/// Vavo has built the lift from his old accordion: it plays a chord when it goes up and another one when it goes down. Its animator knows both. Under a finger
/// it gives way and hums.
/// </summary>
public sealed class AccordionLift : Component, IClipEvents, IPress
{
    const int Pleats = 6;
    /// <summary>Where the bellows begin, and how far the platform is above that when the lift is down.</summary>
    const float Floor = 0.86f, Folded = 0.42f;
    public const float Rise = 1;

    static readonly Clip Up = new Clip("up", 1.6f).Key(0, Pose.Rest).Event(0.05f, Sounds.Accordion_Up).Key(1.6f, $"Top up{Rise}", Ease.BackOut);
    static readonly Clip Down = new Clip("down", 1.3f).Key(0, $"Top up{Rise}").Event(0.02f, Sounds.Accordion_Down).Key(1.3f, Pose.Rest, Ease.BounceOut);
    static readonly AnimatorPlan Plan = new AnimatorPlan("Lift").Triggers("up", "down").State("Below").State("Above", Up).Enter("up", blend: 0).State("Below again", Down).Enter("down", blend: 0);

    readonly List<SceneObject> pleats = [];
    Speaker speaker = null!;
    SceneObject top = null!;
    int notes;

    public int Order { get; set; }
    /// <summary>The car stands here, with its wheels on the platform.</summary>
    public SceneObject CarPlace { get; private set; } = null!;
    public Animator Moves { get; private set; } = null!;

    public void Build()
    {
        speaker = Object.Add<Speaker>();
        top = new("Top", Object) { LocalPosition = new(0, Floor + Folded, 0) };
        for (var i = 0; i < Pleats; i++) pleats.Add(Object.AddSprite(Pictures.LiftPleat, 0, 0, Order + 1).Object);
        Object.AddSprite(Pictures.LiftBase, 0, 0, Order + 2);
        top.AddSprite(Pictures.LiftTop, 0, 0, Order + 3);
        foreach (var side in new[] { -1, 1 }) Knob(side * 2.16f);
        CarPlace = new("CarPlace", top) { LocalPosition = new(0, 0.08f, 0) };
        Object.Add<BoxShape>(b => (b.Center, b.Size) = (new(0, 1.15f, 0), new(5.8f, 2.6f, 0.02f)));
        Moves = Object.Add<Animator>(a => a.Plan = Plan);
    }

    void Knob(float x)
    {
        var knob = Object.AddSprite(Pictures.LiftKnob, x, 0.42f, Order + 3).Object;
        knob.LocalPosition += new Vector3(0, 0, -0.05f);
        knob.Add<BoxShape>(b => b.Size = new(1.1f, 1.1f, 0.02f));
        knob.Add<InteractableObject>().OnInteractableInput += KnobTouched;
        knob.Add<ItemsPanel_buttonView>(v => (v.pressedImg, v.unpressedImg) = (Media.Find<Picture>(Pictures.LiftKnobPressed), Media.Find<Picture>(Pictures.LiftKnob)));
    }

    void KnobTouched(InputType type, InteractableObject knob)
    {
        if (type == InputType.MouseDown) Hum();
    }

    public void OnClipEvent(ClipEvent happened) => speaker.PlayOnce(Media.Find<Sound>(happened.Name));

    public void OnPress(Touch touch) => Hum();
    public void OnRelease(Touch touch) { }

    void Hum()
    {
        speaker.PlayOnce(Media.Find<Sound>($"Accordion.{notes++ % 3 + 1}"));
        top.PunchMove(new(0, -0.22f, 0), 0.9f);
    }

    public override void OnLateFrame()
    {
        // The folds share the room between the box and the platform.
        var room = (top.LocalPosition.Y - Floor - 0.12f) / Pleats;
        for (var i = 0; i < Pleats; i++)
        {
            pleats[i].LocalPosition = new(0, Floor + room * (i + 0.5f), 0);
            pleats[i].LocalScale = new(1 - room * 0.12f, room / 0.4f, 1);
        }
    }
}
