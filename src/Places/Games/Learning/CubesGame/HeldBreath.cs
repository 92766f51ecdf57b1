using Game.Characters.Faces;
using Game.Characters.Looks;

namespace Places.Games.Learning.CubesGame;

/// <summary>A friend who holds his breath: his cheeks and his belly swell until a little air slips out. What he says costs air, too.</summary>
[Order(40)] // after speech and before the face is drawn
public sealed class HeldBreath : Component
{
    /// <summary>Seconds until he can't hold any more, and what is left when some has slipped out.</summary>
    const float Lasts = 9, Left = 0.3f;

    SkinnedModel body = null!;
    Face face = null!;
    Speaker voice = null!;
    int cheeks, belly;
    float air, blowing;
    bool over;

    /// <summary>Some air has slipped out.</summary>
    public Signal Slipped { get; set; } = new();

    public override void OnStart()
    {
        (body, face, voice) = (Object.GetBelow<SkinnedModel>()!, Object.GetBelow<Face>()!, Object.GetBelow<LipSync>()!.Voice!);
        (cheeks, belly) = (body.Shape("Cheeks"), body.Shape("Belly"));
    }

    /// <summary>At last all of it comes out.</summary>
    public void LetGo()
    {
        over = true;
        Blow(1.4f);
    }

    void Blow(float seconds)
    {
        blowing = seconds;
        var lips = Object.Find(Bone.Head)!.ToWorld(new(0, -0.03f, 0.36f));
        ServiceLocator.Resolve<EffectsPlayerService>()?.CreateEffect(Bursts.Puff, lips, autoRemove: true)?.LocalScale = new(over ? 0.24f : 0.13f);
    }

    public override void OnLateFrame()
    {
        blowing -= Clock.Delta;
        var speaks = voice.Playing;
        var holds = !speaks && !over && blowing <= 0;
        air = holds ? air + Clock.Delta / Lasts : Calc.MoveTowards(air, over ? 0 : Left, Clock.Delta * 2);
        if (air >= 1)
        {
            Blow(0.35f);
            Object.Get<CharacterPivot>()!.PlayFx(Media.Find<Sound>(Sounds.Spit));
            Slipped.Send();
        }
        // The nearer the end, the more they tremble.
        var tremble = air > 0.7f ? MathF.Sin((float)Clock.Now * 50) * (air - 0.7f) * 30 : 0;
        body[cheeks] = holds ? MathF.Min(body[cheeks] + Clock.Delta * 200, 60 + 40 * air) + tremble : body[cheeks] - Clock.Delta * 500;
        body[belly] = 70 * air;
        if (over && blowing <= 0) return;
        face[Emotion.Surprise] = Calc.Clamp01(air * 2 - 0.8f);
        // Pursed lips open only for the air.
        if (blowing > 0 || !speaks) face.Say(MouthShape.U, blowing > 0 ? 1.2f : 0.01f);
    }
}
