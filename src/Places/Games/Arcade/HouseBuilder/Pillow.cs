using Places.Games.Arcade.Shared;

namespace Places.Games.Arcade.HouseBuilder;

/// <summary>A pillow that sleeps. When it lands it hums with its mouth open, a note higher than the one before.</summary>
public sealed class Pillow : Component, IPress
{
    const float Breath = 0.75f, Soft = 14;

    static readonly string[] Notes =
    [
        Sounds.PillowHum_1, Sounds.PillowHum_2, Sounds.PillowHum_3, Sounds.PillowHum_4, Sounds.PillowHum_5, Sounds.PillowHum_6, Sounds.PillowHum_7, Sounds.PillowHum_8, Sounds.PillowHum_9
    ];
    static readonly string[] Colors = ["#FFC0CB", "#FFD3A8", "#FFF0A8", "#D6F2AE", "#B4EBD0", "#B0E2F8", "#BCC8FA", "#D8C2F8", "#F8C2EC"];

    readonly Picture? asleep = Media.Find<Picture>(Pictures.PillowAsleep), hums = Media.Find<Picture>(Pictures.PillowHums);
    Speaker speaker = null!;
    Springy skin = null!;
    bool landed;
    int note;
    float mouth, swollen, swells, swellsFor;

    public SceneObject Look { get; set; } = null!;
    public Sprite Cloth { get; set; } = null!;
    public Sprite Face { get; set; } = null!;
    public Sprite Sign { get; set; } = null!;
    /// <summary>Of all pillows, in their order.</summary>
    public IReadOnlyList<PillowJoke> Jokes { get; set; } = [];
    /// <summary>What a finger does to it.</summary>
    public Action? Touched { get; set; }

    public override void OnWake() => (speaker, skin) = (Object.Add<Speaker>(s => s.Volume = 0.7f), Look.Add<Springy>());

    public override void OnStart()
    {
        note = Object.Get<SkyscraperGameElement>()!.ElemNumber % Notes.Length;
        Cloth.Tint = Color.Of(Colors[note]);
        (Sign.Picture, Sign.DrawnSize) = (Media.Find<Picture>(Jokes[note].Sign), new(1));
    }

    public override void OnContactStart(Contact contact)
    {
        // It is covered now.
        if (contact.Other.Object.Position.Y > Object.Position.Y + Blocks.Height / 2) Sign.Object.Active = false;
        if (contact.Speed.Length() < 1) return;
        if (landed) skin.Poke(0.5f);
        else Hum();
        landed = true;
    }

    public void OnPress(Touch touch) => Touched?.Invoke();
    public void OnRelease(Touch touch) { }

    public void Hum(float volume = 1)
    {
        speaker.PlayOnce(Media.Find<Sound>(Notes[note]), volume);
        skin.Poke(0.7f);
        Gape(Breath);
    }

    public void Gape(float seconds) => mouth = seconds;
    public void Poke(float strength = 1) => skin.Poke(strength);

    /// <summary>For a moment it is higher by this share, or flatter. Then it gets into shape again by itself.</summary>
    public void Swell(float share, float seconds = 0.1f) => (swells, swellsFor) = (share, seconds);

    public override void OnFrame()
    {
        mouth -= Clock.Delta;
        Face.Picture = mouth > 0 ? hums : asleep;
        if ((swellsFor -= Clock.Delta) < 0) swells = 0;
        swollen += (swells - swollen) * MathF.Min(1, Clock.Delta * Soft);
        Look.LocalScale = new(1 - swollen * 0.15f, 1 + swollen, 1);
        Look.LocalPosition = Look.LocalPosition with { Y = swollen * Blocks.Height / 2 };
    }
}
