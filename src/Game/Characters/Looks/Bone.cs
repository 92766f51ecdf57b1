namespace Game.Characters.Looks;

/// <summary>
/// The bones that all four friends share, so that one clip moves them all. At rest no bone is turned: x points to the character's own right,
/// y up, z forward; the arms hang 45 degrees from the body, the legs straight down. Left and right are the character's own.
/// </summary>
public static class Bone
{
    /// <summary>On the ground between the feet.</summary>
    public const string Root = "Root";
    public const string Hips = "Hips", Spine = "Spine", Chest = "Chest", Neck = "Neck", Head = "Head";

    /// <summary>Their forward is where the eye looks.</summary>
    public const string EyeLeft = "EyeLeft", EyeRight = "EyeRight";

    /// <summary>Whatever crowns the head: feelers, ears, plates or leaves; each with a tip that follows late.</summary>
    public const string EarLeft = "EarLeft", EarTipLeft = "EarTipLeft", EarRight = "EarRight", EarTipRight = "EarTipRight";

    public const string ShoulderLeft = "ShoulderLeft", UpperArmLeft = "UpperArmLeft", LowerArmLeft = "LowerArmLeft", HandLeft = "HandLeft";
    public const string ShoulderRight = "ShoulderRight", UpperArmRight = "UpperArmRight", LowerArmRight = "LowerArmRight", HandRight = "HandRight";

    /// <summary>All fingers curl together.</summary>
    public const string FingersLeft = "FingersLeft", ThumbLeft = "ThumbLeft", FingersRight = "FingersRight", ThumbRight = "ThumbRight";

    /// <summary>In the palm: things that are held hang here.</summary>
    public const string GripLeft = "GripLeft", GripRight = "GripRight";

    public const string ThighLeft = "ThighLeft", ShinLeft = "ShinLeft", FootLeft = "FootLeft";
    public const string ThighRight = "ThighRight", ShinRight = "ShinRight", FootRight = "FootRight";

    /// <summary>From the body to the tip.</summary>
    public const string Tail1 = "Tail1", Tail2 = "Tail2", Tail3 = "Tail3", Tail4 = "Tail4";

    /// <summary>Every bone with the one that carries it; parents come first.</summary>
    public static readonly IReadOnlyList<(string Name, string? Parent)> All =
    [
        (Root, null), (Hips, Root), (Spine, Hips), (Chest, Spine), (Neck, Chest), (Head, Neck),
        (EyeLeft, Head), (EyeRight, Head), (EarLeft, Head), (EarTipLeft, EarLeft), (EarRight, Head), (EarTipRight, EarRight),
        (ShoulderLeft, Chest), (UpperArmLeft, ShoulderLeft), (LowerArmLeft, UpperArmLeft), (HandLeft, LowerArmLeft),
        (FingersLeft, HandLeft), (ThumbLeft, HandLeft), (GripLeft, HandLeft),
        (ShoulderRight, Chest), (UpperArmRight, ShoulderRight), (LowerArmRight, UpperArmRight), (HandRight, LowerArmRight),
        (FingersRight, HandRight), (ThumbRight, HandRight), (GripRight, HandRight),
        (ThighLeft, Hips), (ShinLeft, ThighLeft), (FootLeft, ShinLeft), (ThighRight, Hips), (ShinRight, ThighRight), (FootRight, ShinRight),
        (Tail1, Hips), (Tail2, Tail1), (Tail3, Tail2), (Tail4, Tail3),
    ];
}
