namespace Places.House.Furniture;

/// <summary>A lamp. What it lights stays visible when the room is dark.</summary>
public sealed class HouseLampController : Prop
{
    public List<SceneObject> LightingObjects { get; } = [];
    public bool On { get; set; } = true;
    public Color ColorOn { get; set; } = Color.Of("#FFE9A8");
    public Color ColorOff { get; set; } = Color.Of("#C9B9A0");
    public Sound? SwitchSound { get; set; }
    /// <summary>The shade, which changes its colour.</summary>
    public Model Shade { get; set; } = null!;
    /// <summary>It shines with the lamp.</summary>
    public Model? Bulb { get; set; }

    public override void OnStart() => SetColor();

    public override void Init(float num)
    {
        On = Switched(On, num);
        if (ServiceLocator.Resolve<SceneLightService>() is { } light) foreach (var lit in LightingObjects) light.EnableObjectForSwitching(lit, !On);
        SetColor();
        Play(SwitchSound);
    }

    public void SetColor()
    {
        var material = Shade.Own();
        (material.Color, material.Glow) = (On ? ColorOn : ColorOff, On ? 0.9f : 0);
        Bulb?.Own().Glow = On ? 0.6f : 0;
    }
}

/// <summary>Shows its pictures one after the other while it is on.</summary>
public sealed class HouseTVController : Prop
{
    int phase;
    float changeTime;

    public bool On { get; set; }
    public Sprite Picture { get; set; } = null!;
    public Picture? OffMaterial { get; set; }
    public List<Picture> OnMaterials { get; } = [];
    public Sound? OnSound { get; set; }
    public Sound? OffSound { get; set; }
    public Sound? WorkSound { get; set; }
    /// <summary>Seconds for each picture.</summary>
    public float changeTimeMax { get; set; } = 0.1f;

    public override void OnStart() => SetColor();

    public override void Init(float num)
    {
        On = Switched(On, num);
        SwitchSound(On);
        SetColor();
    }

    public void SwitchSound(bool on)
    {
        if (AudioSource.Alive() is not { } source) return;
        if (on)
        {
            source.PlayOnce(OnSound);
            (source.Sound, source.Loop) = (WorkSound, true);
            source.Play();
        }
        else
        {
            source.Stop();
            source.PlayOnce(OffSound);
        }
    }

    public void SetColor() => Picture.Picture = On ? OnMaterials[0] : OffMaterial;

    public override void OnFrame()
    {
        if (!On || (changeTime -= Clock.Delta) > 0) return;
        (changeTime, phase) = (changeTimeMax, (phase + 1) % OnMaterials.Count);
        Picture.Picture = OnMaterials[phase];
    }
}

/// <summary>A flat picture knows no lamps: it gets dark with the room.</summary>
public sealed class DimsInDark : Component
{
    static readonly Color Dim = Color.Of("#5A4A55");

    /// <summary>Whether it has a light of its own.</summary>
    public Func<bool> Shines { get; set; } = static () => false;

    public override void OnFrame() => Object.Get<Sprite>()!.Tint = !Shines() && ServiceLocator.Resolve<SceneLightService>() is { IsLightOn: false } ? Dim : Color.White;
}
