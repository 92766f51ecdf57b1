using Game.Characters.Clips;
using Game.Characters.Looks;

namespace Game.Ui.CallToAction;

/// <summary>Zuri, who shows what there is to see beside her.</summary>
public sealed class InvitingStage : FriendStage
{
    static readonly AnimatorPlan Inviting = new AnimatorPlan("Inviting")
        .Triggers("Point", "Hop", "Wave", "Rest")
        .State("Stand", Idles.Stand)
        .State("Point", Words.PointFingerRightClose).Enter("Point").To("Stand", "Rest").To("Stand")
        .State("Hop", Ways.Hop).Enter("Hop").To("Stand")
        .State("Wave", Greetings.Wave).Enter("Wave").To("Stand")
        .Layer("Breath", adds: true)
        .State("Breathe", Idles.Breathe);

    protected override AnimatorPlan Plan => Inviting;

    public override void OnFrame() => Face.Feel(Emotion.Joy, 0.6f, 0.13f);

    public void Say(Sound? line)
    {
        Moves.Fire("Point");
        Voice.Sound = line;
        Voice.Play();
    }

    /// <summary>Ends gesture and speech.</summary>
    public void Hush()
    {
        Voice.Stop();
        if (Moves.State() == "Point") Moves.Fire("Rest");
    }

    public void SayGoodbye()
    {
        Voice.Stop();
        Moves.Fire("Wave");
    }
}
