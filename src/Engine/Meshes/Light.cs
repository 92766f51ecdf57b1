namespace Engine.Meshes;

public enum LightKind
{
    /// <summary>The one main light. It shines in the forward direction of its object.</summary>
    Sun,
    /// <summary>The light on the shady side: violet by day, dim and blue at night.</summary>
    Room,
    /// <summary>Shines from its object's place as far as <see cref="Light.Reach"/>. Only the first four lamps count.</summary>
    Lamp,
}

/// <summary>
/// A light for the 3D things of its scene: a camera draws everything in the light of its own scene. A scene without one has a warm morning sun. Only the first
/// switched-on light of the kinds Sun and Room counts. To change the light enable another one, and to make it dark lower the <see cref="Strength"/>.
/// </summary>
public sealed class Light : Component, ITinted
{
    static readonly List<Light> Live = [];
    static readonly Vector4[] Places = new Vector4[SurfaceText.MostLamps], Colors = new Vector4[SurfaceText.MostLamps];

    public LightKind Kind { get; set; }
    public Color Color { get; set; } = Color.White;
    public float Strength { get; set; } = 1;
    public float Reach { get; set; } = 4;
    Color ITinted.Tint { get => Color; set => Color = value; }

    internal static bool AnyLamp(Scene? scene) => First(LightKind.Lamp, scene) is not null;

    internal override void Attach() => Live.Add(this);
    internal override void Detach() => Live.Remove(this);

    internal static void Tell(Shader shader, Scene? scene)
    {
        var sun = First(LightKind.Sun, scene);
        shader.Set("sunWay", sun is null ? Vector3.Normalize(new(-0.45f, 0.75f, -0.6f)) : -sun.Object.Forward);
        shader.Set("sunColour", Shine(sun, new(1.03f, 1.0f, 0.95f)));
        shader.Set("roomColour", Shine(First(LightKind.Room, scene), new(0.84f, 0.70f, 0.93f)));
        var count = 0;
        foreach (var light in Live)
        {
            if (light.Kind != LightKind.Lamp || light.Object.Scene != scene || count == Places.Length) continue;
            Places[count] = new(light.Object.Position, light.Reach);
            Colors[count++] = light.Color.Vector * light.Strength;
        }
        shader.Set("lampCount", count);
        if (count == 0) return;
        shader.Set("lamps", Places.AsSpan(0, count));
        shader.Set("lampColours", Colors.AsSpan(0, count));
    }

    /// <summary>Another number when the light of the scene has changed.</summary>
    internal static int Sign(Scene? scene)
    {
        var sign = 0;
        foreach (var light in Live)
            if (light.Object.Scene == scene) sign = HashCode.Combine(sign, light.Kind, light.Color, light.Strength, light.Reach, light.Object.Position, light.Object.Turn);
        return sign;
    }

    internal static Light? First(LightKind kind, Scene? scene)
    {
        foreach (var light in Live) if (light.Kind == kind && light.Object.Scene == scene) return light;
        return null;
    }

    static Vector3 Shine(Light? light, Vector3 otherwise) => light is null ? otherwise : new Vector3(light.Color.R, light.Color.G, light.Color.B) * light.Strength;
}
