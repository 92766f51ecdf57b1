namespace Places.Games.Music.PianoGame;

/// <summary>A key: its number, and what it plays in each set of sounds.</summary>
public sealed class PianoButtonInfo
{
    public int id;
    public List<PianoButtonInfoUnit> units = [];
}

public sealed record PianoButtonInfoUnit(PianoMode mode, PianoKey key, Sound? clip);

/// <summary>A key of the piano. It goes down under any finger that comes over it, once for each visit, and glows when it is its turn.</summary>
public sealed class PianoButtonController : Component
{
    /// <summary>As long as a friend holds it down.</summary>
    const float Shown = 0.1f;

    Vector3 originalposition;
    Color dotColor;
    bool isDown;
    float time;

    public int id { get; set; }
    public PianoButtonInfo info { get; set; } = new();
    public PianoGameController Game { get; set; } = null!;
    /// <summary>Sings the key's note.</summary>
    public SingingBird Bird { get; set; } = null!;

    /// <summary>What is seen of the key, and where that is when it is down.</summary>
    public SceneObject buttonGO { get; set; } = null!;
    public Vector3 pressedPosition { get; set; }
    public Material materialUnlighted { get; set; } = null!;
    public Material materialLighted { get; set; } = null!;
    /// <summary>Swells with the glow.</summary>
    public SceneObject Dot { get; set; } = null!;
    public ParticleSource? effect { get; set; }
    /// <summary>Seconds in which the glow comes, and goes again.</summary>
    public float duration { get; set; } = 0.5f;

    public bool isLighted { get; private set; }
    /// <summary>Off: a friend is playing, and the key only nods.</summary>
    public bool Unlocked { get; set; } = true;

    public override void OnStart()
    {
        (originalposition, dotColor, info.id) = (buttonGO.LocalPosition, Dot.Get<Model>()!.Material.Color, id);
        Object.Get<InteractableObject>()!.OnInteractableInput += OnTouch;
    }

    void OnTouch(InputType type, InteractableObject sender)
    {
        if (Game.GameIsStopped()) return;
        if (type == InputType.DragOver && !isDown) Press();
        else if (type == InputType.DragOut && isDown)
        {
            isDown = false;
            buttonGO.LocalPosition = originalposition;
        }
    }

    void Press()
    {
        if (!Unlocked)
        {
            buttonGO.PunchTurn(new Vector3(5, 0, 0), 0.4f);
            return;
        }
        isDown = true;
        buttonGO.LocalPosition = pressedPosition;
        Game.ButtonPressed(info);
        effect?.Play();
    }

    /// <summary>Shows that a friend plays it.</summary>
    public void PressAndRelease()
    {
        buttonGO.LocalPosition = pressedPosition;
        Bird.Sing();
        Game.Sing();
        effect?.Play();
        After(Shown, Rise);
    }

    /// <summary>A finger has touched its bird.</summary>
    public void Tap()
    {
        if (Game.GameIsStopped() || isDown) return;
        Press();
        isDown = false;
        After(Shown, Rise);
    }

    void Rise()
    {
        if (!isDown) buttonGO.LocalPosition = originalposition;
    }

    public void SetLighted(bool on)
    {
        (isLighted, time) = (on, 0);
        buttonGO.Get<Model>()!.Material = on ? materialLighted : materialUnlighted;
        // On a bright key only a dark dot can be seen.
        Dot.Get<Model>()!.Material.Color = on ? materialUnlighted.Color : dotColor;
        Bird.Waits = on;
        Swell(0);
    }

    public override void OnFrame()
    {
        if (!isLighted) return;
        time += Clock.Delta;
        var blend = MathF.Abs((time / duration + 1) % 2 - 1);
        materialLighted.Color = Color.Lerp(materialUnlighted.Color, Color.Of("#FFFBD6"), 0.25f + 0.6f * blend);
        materialLighted.Glow = 0.35f + 0.5f * blend;
        Swell(blend);
    }

    void Swell(float blend) => Dot.LocalScale = new(1 + 0.9f * blend, 1 + 0.9f * blend, 0.25f);
}
