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

    /// <summary>The materials for skin, mouth and eyes with all that never changes; <see cref="Face"/> writes the rest on its own copies.</summary>
    public List<Material> Materials(Vector3 head, Vector3 eye)
    {
        List<Material> all = [new(FaceSurface.Skin) { Name = "Skin" }, new(FaceSurface.Mouth) { Name = "Mouth" }, new(FaceSurface.Eyes) { Name = "Eyes" }];
        var eyes = all[2];
        eye += head;
        var (sin, cos) = MathF.SinCos(Eye.Yaw * Calc.ToRadians);
        eyes.Set("eyeYaw", new Vector4(cos, sin, 0, 0));
        eyes.Set("irisColour", Iris);
        eyes.Set("irisDeep", IrisDeep);
        eyes.Set("browColour", Brow);
        eyes.Set("brow", new Vector4(BrowHeight, BrowLength, BrowThickness, 0) * Eye.Radii.Y);
        foreach (var material in all)
        {
            material.Set("eyeAt", new Vector4(-eye.X, eye.Y, eye.Z, 0));
            material.Set("eyeSize", new Vector4(Eye.Radii, Eye.Lashes));
            material.Set("mouthAt", new Vector4(Mouth + head, MouthScale));
            material.Set("lineColour", Line);
            material.Set("cheek", new Vector4(-Cheek.X, Cheek.Y + head.Y, CheekRadius, 0));
            material.Set("blush", Blush);
        }
        return all;
    }
}
