namespace Engine.Meshes;

public enum LightKind
{
    /// <summary>The one key light, along its object's forward.</summary>
    Sun,
    /// <summary>What reaches the shady side: violet by day, dim and blue at night.</summary>
    Room,
}

/// <summary>
/// Lights things with volume. A scene without one has a warm morning sun. The first live light of a kind counts: switch lights by enabling them.
/// </summary>
public sealed class Light : Component
{
    static readonly List<Light> Live = [];

    public LightKind Kind { get; set; }
    public Color Color { get; set; } = Color.White;
    public float Strength { get; set; } = 1;

    internal override void Attach() => Live.Add(this);
    internal override void Detach() => Live.Remove(this);

    /// <summary>Towards the sun.</summary>
    internal static Vector3 SunWay => First(LightKind.Sun) is { } sun ? -sun.Object.Forward : Vector3.Normalize(new(-0.45f, 0.75f, -0.6f));
    internal static Vector3 SunColor => Shine(LightKind.Sun, new(1.03f, 1.0f, 0.95f));
    internal static Vector3 RoomColor => Shine(LightKind.Room, new(0.84f, 0.70f, 0.93f));

    static Light? First(LightKind kind)
    {
        foreach (var light in Live) if (light.Kind == kind) return light;
        return null;
    }

    static Vector3 Shine(LightKind kind, Vector3 otherwise) =>
        First(kind) is { } light ? new Vector3(light.Color.R, light.Color.G, light.Color.B) * light.Strength : otherwise;
}
