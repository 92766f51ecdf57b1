namespace Game.Characters.Looks;

/// <summary>All that a face can do, as numbers that can be mixed. The resting face is friendly, not blank.</summary>
public struct Expression
{
    /// <summary>1 is fully open, 0 closed; above 1 the eyes are wide.</summary>
    public float Eyes;
    /// <summary>The lower lid rises, as in a smile: 0 to 1.</summary>
    public float Squint;
    /// <summary>The right eye alone closes: 1 is a wink.</summary>
    public float EyeAlone;
    /// <summary>Where the eyes wander when nothing draws them.</summary>
    public float LookRight, LookUp;
    /// <summary>The upper lids slope: up at the nose (sad) or down (angry, below 0).</summary>
    public float LidTilt;
    public float Pupil;
    /// <summary>In radii of the eye.</summary>
    public float BrowRaise;
    /// <summary>Above 0 the inner ends rise.</summary>
    public float BrowTilt;
    public float BrowBend;
    /// <summary>The right brow alone.</summary>
    public float BrowAlone;
    public float MouthWidth, MouthOpen, Smile, Round, Teeth, Tongue, UpperLip, Crooked;
    public float Blush;
    /// <summary>Degrees by which the head nods, tips to the side, and the ears hang.</summary>
    public float HeadNod, HeadTip, Ears;

    public static readonly Expression Calm = new()
    {
        Eyes = 1, Pupil = 0.6f, BrowTilt = 0.16f, BrowBend = 0.22f, MouthWidth = 0.85f, Smile = 0.3f, UpperLip = 0.15f, Tongue = 0.8f, Blush = 0.45f,
    };

    /// <summary>Number by number, so that a new one can't be forgotten when faces are mixed.</summary>
    public static Expression Mix(in Expression a, in Expression b, float share)
    {
        var (mixed, goal) = (a, b);
        var to = Numbers(ref mixed);
        var other = Numbers(ref goal);
        for (var i = 0; i < to.Length; i++) to[i] += (other[i] - to[i]) * share;
        return mixed;
    }

    static Span<float> Numbers(ref Expression e) =>
        System.Runtime.InteropServices.MemoryMarshal.Cast<Expression, float>(System.Runtime.InteropServices.MemoryMarshal.CreateSpan(ref e, 1));
}
