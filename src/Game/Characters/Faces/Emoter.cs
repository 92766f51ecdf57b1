using Game.Characters.Looks;

namespace Game.Characters.Faces;

/// <summary>
/// Shows feelings that scripts ask for on the friend's face, several at once if need be. A friend has one for what he feels and one for what he
/// stresses while he speaks.
/// </summary>
public sealed class Emoter : Component
{
    static readonly int Count = Enum.GetValues<EmotionTypeEnum>().Length;

    readonly float[] amounts = new float[Count], goals = new float[Count], paces = new float[Count], backAfter = new float[Count];
    readonly float[] written = new float[Enum.GetValues<Emotion>().Length];
    Face? face;

    public string EmoterName { get; set; } = "";

    /// <summary>Something of it is still to be seen.</summary>
    public bool Shows => amounts.AsSpan().ContainsAnyExcept(0f) || goals.AsSpan().ContainsAnyExcept(0f);

    public override void OnWake() => face = Object.Get<Face>();

    /// <summary>Comes in this time and stays.</summary>
    public void Show(EmotionTypeEnum emotion, float amount, float seconds = 0.35f) => Go(emotion, amount, seconds, 0);

    /// <summary>Comes and is gone again after this time.</summary>
    public void ShowAndBack(EmotionTypeEnum emotion, float amount, float seconds)
    {
        // The feeling appears quickly and stays for most of the time, instead of rising and fading slowly.
        var change = MathF.Min(0.35f, seconds / 2);
        Go(emotion, amount, change, MathF.Max(seconds - change, 1e-3f));
    }

    public void TakeAway(EmotionTypeEnum emotion, float seconds) => Go(emotion, 0, seconds, 0);

    /// <summary>All of it at once; the face takes a moment to calm down.</summary>
    public void Clear()
    {
        Array.Clear(amounts);
        Array.Clear(goals);
        Array.Clear(backAfter);
        if (written.AsSpan().ContainsAnyExcept(0f)) face.Alive()?.Feel(Emotion.None);
        Array.Clear(written);
    }

    void Go(EmotionTypeEnum emotion, float amount, float seconds, float backAfter)
    {
        var i = (int)emotion;
        (goals[i], this.backAfter[i]) = (amount, backAfter);
        paces[i] = MathF.Abs(amount - amounts[i]) / MathF.Max(seconds, 1e-3f);
    }

    public override void OnFrame()
    {
        for (var i = 1; i < Count; i++)
        {
            amounts[i] = Calc.MoveTowards(amounts[i], goals[i], paces[i] * Clock.Delta);
            if (backAfter[i] > 0 && (backAfter[i] -= Clock.Delta) <= 0) Go((EmotionTypeEnum)i, 0, 0.35f, 0);
        }
        Write();
    }

    public override void OnDisabled() => Clear();

    /// <summary>What this emoter does not show it leaves to others.</summary>
    void Write()
    {
        if (this.face.Alive() is not { } face) return;
        Span<float> weights = stackalloc float[written.Length];
        for (var i = 1; i < Count; i++)
        {
            if (amounts[i] <= 0) continue;
            // Softly at both ends.
            var amount = amounts[i] <= 1 ? amounts[i] * amounts[i] * (3 - 2 * amounts[i]) : amounts[i];
            weights[(int)FaceOf((EmotionTypeEnum)i)] += amount;
        }
        for (var i = 1; i < weights.Length; i++)
            if (weights[i] != written[i] || weights[i] > 0) face[(Emotion)i] = written[i] = weights[i];
    }

    static Emotion FaceOf(EmotionTypeEnum emotion) => emotion switch
    {
        EmotionTypeEnum.Bored => Emotion.Boredom,
        EmotionTypeEnum.Contempt => Emotion.Suspicion,
        EmotionTypeEnum.Disgust => Emotion.Disgust,
        EmotionTypeEnum.Excitation => Emotion.Excitement,
        EmotionTypeEnum.Grief => Emotion.Disappointment,
        EmotionTypeEnum.Interest => Emotion.Interest,
        EmotionTypeEnum.Joy => Emotion.Joy,
        EmotionTypeEnum.Rage => Emotion.Anger,
        EmotionTypeEnum.Sad => Emotion.Sadness,
        EmotionTypeEnum.Shame => Emotion.Shame,
        EmotionTypeEnum.Shock => Emotion.Shock,
        EmotionTypeEnum.Surprise => Emotion.Surprise,
        _ => Emotion.None
    };
}
