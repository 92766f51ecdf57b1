namespace Game.Characters.Clips;

/// <summary>Poses that many clips share. Arms hang 45 degrees from the body by nature, so a relaxed one is drawn in.</summary>
public static class Stances
{
    public static readonly Pose
        Stand = "UpperArm* z-22 x4, LowerArm* z-6 x-14, Chest x-2, Head x2",
        /// <summary>Ready to jump: low, with the arms behind him.</summary>
        Crouch = "Hips up-.075 ahead-.02 x16 squash.1, Spine x12, Chest x10, Head x-26, UpperArm* x50 z-27, LowerArm* x-20",
        /// <summary>The whole body stretched.</summary>
        Stretched = "Hips up.03 squash-.14, Spine x-5, Chest x-6, Head x-10, UpperArm* z64 y-12, LowerArm* z22, Hand* z12",
        /// <summary>Leaning forward to run.</summary>
        Lean = "Hips x12, Spine x5, Chest x3, Head x-16, UpperArm* z-8, LowerArm* x-62 z-6",
        /// <summary>The moment of landing, with bent knees.</summary>
        Land = "Hips up-.085 x10 squash.13, Spine x6, Chest x4, Head x2 squash.04, UpperArm* z30 x-12, LowerArm* z38 x-14, Hand* z16, Tail1 x16";

    /// <summary>Closed and half closed hands.</summary>
    public static readonly Pose FistRight = Fist(1), Fists = FistRight + FistRight.Mirror, GripRight = Fist(0.6f), Grips = GripRight + GripRight.Mirror;

    // A half closed fist can't be made by multiplying the pose, because its three angles belong together.
    static Pose Fist(float closed) => Curl("FingersRight", 105 * closed) + Curl("ThumbRight", 30 * closed);

    static Pose Curl(string fingers, float degrees)
    {
        // The fingers bend around the line from the little finger to the thumb, which isn't parallel to an axis.
        var angles = Turns.AnglesOf(Turns.OfVector(new Vector3(-0.55f, -0.55f, 0.62f) * -degrees));
        return FormattableString.Invariant($"{fingers} x{angles.X:0.#} y{angles.Y:0.#} z{angles.Z:0.#}");
    }

    /// <summary>A gesture that begins and ends in the relaxed pose, so that it fits after every other clip.</summary>
    /// <param name="feeling">The feeling on his face meanwhile; empty leaves the face alone.</param>
    public static Clip Act(string name, float seconds, string feeling, params ReadOnlySpan<(float At, Pose Pose)> beats)
    {
        var clip = new Clip(name, seconds).Key(0, Stand);
        foreach (var (at, pose) in beats) clip.Key(at, Stand + pose);
        clip.Key(seconds, Stand);
        return feeling == "" ? clip : clip.Event(0.03f, "Feel", feeling).Event(seconds * 0.93f, "Feel", "None");
    }

    /// <summary>Plays a sound at this moment, softly, from the friend's own speaker.</summary>
    public static Clip Heard(this Clip clip, float seconds, string sound, float volume = 0.25f) => clip.Event(seconds, "Sound", sound, volume);

    /// <summary>The same for what several friends do at once: it is heard only once. <see cref="Effects.EffectsBank.SingleAudioEffects"/> has the sounds.</summary>
    public static Clip HeardOnce(this Clip clip, float seconds, string effect) => clip.Event(seconds, nameof(CharacterAnimationController.AnimatorFxSingle), effect);

    /// <summary>
    /// The friend cries out in his own way, once in each state: "Landed", or "ActionTickling/Tickled" if that action lets him. His sound bank has the cries.
    /// </summary>
    public static Clip Cries(this Clip clip, float seconds, string cry) => clip.Event(seconds, nameof(CharacterAnimationController.AnimatorReplic), cry, once: true);

    /// <summary>The same with cries that take turns, for what a child does to him again and again. His effects bank has them.</summary>
    public static Clip CriesInTurn(this Clip clip, float seconds, string cry) => clip.Event(seconds, nameof(CharacterAnimationController.AnimatorReplicSingleLinear), cry, once: true);

    /// <summary>One of the friend's own effects is seen, such as stars over his head.</summary>
    public static Clip Shows(this Clip clip, float seconds, EffectName effect) => clip.Event(seconds, nameof(CharacterAnimationController.AnimatorEffect), $"{effect}", once: true);

    /// <summary>Alternates between two poses.</summary>
    public static Clip Again(this Clip clip, float from, float step, int times, Pose one, Pose other)
    {
        for (var i = 0; i < times; i++) clip.Key(from + step * i, Stand + (i % 2 == 0 ? one : other));
        return clip;
    }
}
