using Game.Edu.Slots;

namespace Places.Stories.SecretParty;

/// <summary>Lanterns on a string. They are asleep, and each finger wakes one. In the dark they close their eyes again.</summary>
public sealed class Lanterns : Component
{
    /// <summary>Shares of the picture's width. On a narrow screen the first one must not hang below the back button.</summary>
    static readonly (float At, string Color, string Note)[] Row =
        [(0.225f, "#FF8A6B", Sounds.Star_1), (0.345f, "#FFD257", Sounds.Star_3), (0.665f, "#7FDBA0", Sounds.Star_5), (0.785f, "#7CC7FF", Sounds.Star_8)];
    const float High = 1.98f;

    readonly List<Lantern> lanterns = [];
    SceneLightService light = null!;

    public static int Count => Row.Length;

    /// <summary>Of the picture, where they hang.</summary>
    public float Width { get; set; } = 5;
    /// <summary>Lies where the next one sleeps, and hears when one was woken.</summary>
    public InteractableObject Sleeper { get; set; } = null!;
    /// <summary>False: it isn't time yet, and they only blink.</summary>
    public bool Evening { get; set; }

    public override void OnWake()
    {
        static float Hangs(float x) => High + 0.1f + 0.035f * x * x;
        Object.Show("String", Forms.Tube([.. Enumerable.Range(-10, 21).Select(i => new Vector3(i * 0.45f, Hangs(i * 0.45f), 0))], _ => 0.012f, 6), default, "#4A3E78", ink: 0);
        foreach (var (at, color, note) in Row)
        {
            var x = (at - 0.5f) * Width;
            lanterns.Add(new SceneObject("Lantern", Object) { LocalPosition = new(x, Hangs(x) - 0.26f, 0) }.Add<Lantern>(l => (l.Paint, l.Note, l.Touched) = (color, note, OnTouched)));
        }
        PointToNext();
    }

    public override void OnStart() => (light = ServiceLocator.Resolve<SceneLightService>()!).Switched += () => { foreach (var lantern in lanterns) lantern.Look(light.IsLightOn); };

    public void WakeAll()
    {
        Evening = true;
        for (var i = 0; i < lanterns.Count; i++) After(i * 0.25f, lanterns[i].Wake);
    }

    void OnTouched(Lantern lantern)
    {
        if (!Evening)
        {
            lantern.Blink();
            return;
        }
        lantern.Wake();
        PointToNext();
        Sleeper.InjectInput(InputType.MouseDown);
        Sleeper.InjectInput(InputType.Click);
    }

    void PointToNext() => Sleeper.Object.Position = (lanterns.Find(l => !l.Awake) ?? lanterns[0]).Object.Position;
}
