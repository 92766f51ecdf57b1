namespace Game.Characters.Looks;

/// <summary>One eye: a ball in the head. Angles in degrees.</summary>
public sealed record EyePlan
{
    public required Vector3 Radii { get; init; }
    /// <summary>How far each eye looks outwards at rest.</summary>
    public float Yaw { get; init; } = 10;
    public float Iris { get; init; } = 0.66f;
    /// <summary>Longer lashes at the outer end, 0 to 1.</summary>
    public float Lashes { get; init; }
}

/// <summary>Where the parts of a face lie and what colours they have. Places are measured from the head's joint, the left side is given.</summary>
public sealed class FacePlan
{
    public required EyePlan Eye { get; init; }
    public required Color Iris { get; init; }
    public required Color IrisDeep { get; init; }
    /// <summary>Lashes, the closed eye and the lips: a dark tone of the skin.</summary>
    public required Color Line { get; init; }
    public required Color Brow { get; init; }
    public required Vector3 Mouth { get; init; }
    /// <summary>Half the width of the resting mouth, in metres.</summary>
    public required float MouthScale { get; init; }
    public required Vector2 Cheek { get; init; }
    public float CheekRadius { get; init; } = 0.045f;
    public Color Blush { get; init; } = Color.Of("#FF6F7D");
    /// <summary>Above the eye, half as long as it is, and half as thick, in radii of the eye.</summary>
    public float BrowHeight { get; init; } = 1.28f;
    public float BrowLength { get; init; } = 0.5f;
    public float BrowThickness { get; init; } = 0.13f;

    /// <summary>A material with all that never changes; <see cref="Face"/> writes the rest on its own copy.</summary>
    public Material Material(Vector3 head, Vector3 eye)
    {
        var m = new Material(FaceSurface.Surface) { Name = "Face" };
        eye += head;
        m.Set("eyeAt", new Vector4(-eye.X, eye.Y, eye.Z, Eye.Yaw * Calc.ToRadians));
        m.Set("eyeSize", new Vector4(Eye.Radii, Eye.Lashes));
        m.Set("irisColour", Iris);
        m.Set("irisDeep", IrisDeep);
        m.Set("lineColour", Line);
        m.Set("browColour", Brow);
        m.Set("brow", new Vector4(BrowHeight, BrowLength, BrowThickness, 0) * Eye.Radii.Y);
        m.Set("mouthAt", new Vector4(Mouth + head, MouthScale));
        m.Set("cheek", new Vector4(-Cheek.X, Cheek.Y + head.Y, CheekRadius, 0));
        m.Set("blush", Blush);
        return m;
    }
}
