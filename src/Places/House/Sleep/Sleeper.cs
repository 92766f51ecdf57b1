using Game.Audio;
using Game.Characters.Clips;
using Game.Characters.Faces;
using Game.Characters.Looks;

namespace Places.House.Sleep;

/// <summary>Fast asleep. A touch makes him stir, no more; he gets up when the night is over.</summary>
sealed class Sleeper : Component, IPress
{
    /// <summary>Where there is no room to lie down one sleeps standing.</summary>
    static readonly Clip Doze = new Clip("Doze", 3.4f, loop: true)
        .Key(0, Stances.Stand + "Head x4 z10, Chest x2 z4")
        .Key(1.6f, Stances.Stand + "Chest size1.05 z4, Head x0 z12")
        .Event(0, "Feel", "Sleep");
    static readonly Clip Rouse = new Clip("Rouse", 1.5f)
        .Key(0, Stances.Stand + "Head x4 z10, Chest x2 z4")
        .Key(0.7f, Stances.Stand + "Head x14 z5, Chest x8", Ease.QuadBoth)
        .Key(0.95f, Stances.Stand + "Head x-4 z-6")
        .Key(1.36f, Stances.Stand + "Hips up.022 squash-.07, Head x-6, UpperArm* z14")
        .Key(1.5f, Stances.Stand)
        .Event(0.3f, "Feel", "Tiredness").Event(0.9f, "Feel", "None");

    /// <summary>Seconds until he has stretched and sees the child.</summary>
    const float Stretches = 1.1f;

    static readonly AnimatorPlan Lying = Plan(Rests.Sleep, Rests.WakeUp), Standing = Plan(Doze, Rouse);

    public bool Stands { get; set; }
    public Blanket? Blanket { get; set; }

    static AnimatorPlan Plan(Clip asleep, Clip up) => new AnimatorPlan("Sleeper").Triggers("WakeUp")
        .State("Sleep", asleep).To("GetUp", "WakeUp")
        .State("GetUp", up).To("Stand")
        .State("Stand", Idles.Stand)
        .Layer("Breath", adds: true)
        .State("Breathe", Idles.Breathe);

    public override void OnWake()
    {
        Moving.Animate(Object, Stands ? Standing : Lying);
        // Nobody sees them shut their eyes.
        Object.Get<Face>()![Emotion.Sleep] = 1;
        var voice = Object.Add<Speaker>();
        Object.Add<LipSync>(l => l.Voice = voice);
        Object.Add<Springy>(s => s.Give = 0.04f);
        Object.Add<SkinShape>(s => s.Models = [.. Object.AllBelow<Model>()]);
        new SceneObject("Shadow", Object).Add<Shadow>(s => s.Size = new(0.4f, 0.3f));
    }

    public void OnPress(Touch touch) => Object.PlayOnce($"Cry.{Object.Name}.Mumbling.{World.Looks.Int(1, 3)}");
    public void OnRelease(Touch touch) { }

    /// <summary>He talks in his sleep.</summary>
    public void Say(string line)
    {
        var voice = Object.Get<Speaker>()!;
        (voice.Sound, voice.Group) = (ServiceLocator.Resolve<AudioService>()?.GetVoiceAudioClip(line), VoiceGroups.Current);
        voice.Play();
    }

    public void GetUp()
    {
        Object.Get<Animator>()!.Fire("WakeUp");
        Blanket?.ComeOff();
        // Who lay crooked stands straight.
        Object.TurnTo(new(0, 180, 0), 0.7f);
        After(Stretches, () => Object.Get<Face>()!.Feel(Emotion.Joy));
    }
}
