namespace Game.Sets;

/// <summary>
/// A big lamp on a wire. When it isn't its time yet, it only blinks under a finger. In the dark that shows for a moment what the friends are up to.
/// </summary>
public sealed class PaperLamp : Component
{
    const float Blink = 0.22f;

    SceneLightService service = null!;
    Material lit = null!, dark = null!;
    SceneObject paper = null!;
    Light shine = null!;
    Delayed? blinking;

    /// <summary>The script waits for a tap and switches by itself.</summary>
    public bool Awaited { get; set; }

    public override void OnWake()
    {
        Object.Show("Wire", Forms.Cylinder(0.008f, 1, 0.002f, 8), new(0, 0.7f, 0), "#5B4A7A", ink: 0);
        paper = Object.Show("Paper", Forms.Ball(0.22f, 32), default, "#FFEFC2");
        paper.LocalScale = new(1, 0.86f, 1);
        (lit, dark) = (new() { Color = Color.Of("#FFEBB0"), Ink = 3, Gloss = 0, Rim = 0, Glow = 0.95f }, new() { Color = Color.Of("#8F86B8"), Ink = 3, Gloss = 0, Rim = 0.1f });
        foreach (var y in new[] { -1, 1 }) Object.Show("Cap", Forms.Cylinder(0.075f, 0.035f, 0.01f, 20), new(0, y * 0.185f, 0), "#E8795A", ink: 2);
        Object.Show("Cord", Forms.Cylinder(0.007f, 0.2f, 0.002f, 8), new(0, -0.29f, 0), "#FFF1E2", ink: 0);
        Object.Show("Knob", Forms.Ball(0.045f, 16), new(0, -0.41f, 0), "#FF6F8A", ink: 3);
        shine = new SceneObject("Shine", Object) { LocalPosition = new(0, -0.25f, -0.5f) }
            .Add<Light>(l => (l.Kind, l.Color, l.Reach, l.Strength) = (LightKind.Lamp, Color.Of("#FFC27A"), 3.4f, 0.5f));
        Object.Add<BoxShape>(b => (b.Center, b.Size) = (new(0, -0.1f, 0), new(0.56f, 0.8f, 0.3f)));
        Object.Add<InteractableObject>().OnInteractableInput += OnTouch;
    }

    public override void OnStart()
    {
        service = ServiceLocator.Resolve<SceneLightService>()!;
        service.Switched += Show;
        Show();
    }

    public void Switch(bool on)
    {
        Awaited = false;
        blinking?.Cancel();
        blinking = null;
        Pull();
        if (service.IsLightOn != on) service.SwitchLight(on);
    }

    void OnTouch(InputType type, InteractableObject sender)
    {
        if (type != InputType.MouseDown || Awaited || blinking is not null) return;
        var on = service.IsLightOn;
        Pull();
        service.SwitchLight(!on);
        blinking = After(Blink, () =>
        {
            blinking = null;
            service.SwitchLight(on);
        });
    }

    void Pull()
    {
        Object.PlayOnce(service.IsLightOn ? Sounds.SwitchOff : Sounds.SwitchOn);
        Object.PunchTurn(new(0, 0, 14), 1.4f);
    }

    void Show() => (paper.Get<Model>()!.Material, shine.Enabled) = (service.IsLightOn ? lit : dark, service.IsLightOn);
}
