namespace Game.Characters.Looks;

/// <summary>The mouths of speech; a clip's row of lips names them by their small letters, "-" is rest.</summary>
public enum MouthShape { Rest, M, A, E, I, O, U, F, S, L }

static class MouthShapes
{
    public static MouthShape Of(char letter) => letter == '-' ? MouthShape.Rest : Enum.TryParse<MouthShape>(letter.ToString(), true, out var shape) ? shape : MouthShape.Rest;

    /// <summary>Width, opening, roundness, teeth, tongue; the smile is the feeling's own.</summary>
    public static (float Width, float Open, float Round, float Teeth, float Tongue) Look(MouthShape shape) => shape switch
    {
        MouthShape.M => (0.7f, 0, 0, 0, 0),
        MouthShape.A => (0.8f, 0.85f, 0.7f, 0.12f, 1),
        MouthShape.E => (0.92f, 0.48f, 0.45f, 0.16f, 0.9f),
        MouthShape.I => (1.0f, 0.3f, 0.35f, 0.16f, 0.8f),
        MouthShape.O => (0.5f, 0.68f, 1, 0, 0.7f),
        MouthShape.U => (0.34f, 0.38f, 1, 0, 0.5f),
        MouthShape.F => (0.72f, 0.2f, 0.3f, 0.15f, 0),
        MouthShape.S => (0.85f, 0.24f, 0.35f, 0.2f, 0),
        MouthShape.L => (0.72f, 0.42f, 0.6f, 0.1f, 1.3f),
        _ => (0, 0, 0, 0, 0),
    };
}
