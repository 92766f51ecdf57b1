using Game.Audio;
using Game.Characters.Clips;
using Game.Characters.Faces;
using Game.Characters.Looks;

namespace Places.House.Sleep;

/// <summary>Fast asleep. A touch makes him stir, no more; he gets up when the night is over.</summary>
sealed class Sleeper : Component, IPress
{
    static readonly AnimatorPlan Plan = new AnimatorPlan("Sleeper").Triggers("WakeUp")
        .State("Sleep", Rests.Sleep).To("GetUp", "WakeUp")
        .State("GetUp", Rests.WakeUp).To("Stand")
        .State("Stand", Idles.Stand)
        .Layer("Breath", adds: true)
        .State("Breathe", Idles.Breathe);

    public override void OnWake()
    {
        Moving.Animate(Object, Plan);
        // Nobody sees them shut their eyes.
        Object.Get<Face>()![Emotion.Sleep] = 1;
        var voice = Object.Add<Speaker>();
        Object.Add<LipSync>(l => l.Voice = voice);
        Object.Add<Springy>(s => s.Give = 0.04f);
        Object.Add<SkinShape>(s => s.Models = [.. Object.AllBelow<Model>()]);
        new SceneObject("Shadow", Object).Add<Shadow>(s => s.Size = new(0.4f, 0.3f));
    }

    public void OnPress(Touch touch) => Object.Get<Speaker>()!.PlayOnce(Media.Find<Sound>($"Cry.{Object.Name}.Mumbling.{World.Looks.Int(1, 3)}"));
    public void OnRelease(Touch touch) { }

    /// <summary>He talks in his sleep.</summary>
    public void Say(string line)
    {
        var voice = Object.Get<Speaker>()!;
        (voice.Sound, voice.Group) = (ServiceLocator.Resolve<AudioService>()?.GetVoiceAudioClip(line), VoiceGroups.Current);
        voice.Play();
    }

    public void GetUp() => Object.Get<Animator>()!.Fire("WakeUp");
}
