using Game.Characters.Clips;
using Game.Characters.Faces;
using Game.Characters.Looks;

namespace Game.Ui.Result.Elements;

/// <summary>
/// The friend who hosted the game. He stands on a small stage far below everything else, where only the window's own camera sees him, and claps.
/// </summary>
public sealed class PartyStage : Component
{
    static readonly AnimatorPlan Plan = new AnimatorPlan("Party")
        .Triggers("Clap", "Jump", "Wave", "Hop")
        .State("Stand", Idles.Stand)
        .State("Clap", Greetings.Clap).Enter("Clap").To("Stand")
        .State("Jump", Joys.JoyJumpWithClap).Enter("Jump").To("Stand")
        .State("Wave", Greetings.Wave).Enter("Wave").To("Stand")
        .State("Hop", Ways.Hop).Enter("Hop").To("Stand")
        .Layer("Breath", adds: true)
        .State("Breathe", Idles.Breathe);

    static readonly string[] Applause = ["Clap", "Clap", "Jump"], Cheers = ["Wave", "Hop", "Clap"];

    Animator moves = null!;
    Face face = null!;
    float patience;

    public CharacterNamesEnum Who { get; set; }
    public Camera Eye { get; private set; } = null!;
    public Speaker Voice { get; private set; } = null!;
    /// <summary>False when the child has no star: then he cheers the child up instead.</summary>
    public bool Claps { get; set; } = true;

    public override void OnWake()
    {
        FriendLook look = Who switch
        {
            CharacterNamesEnum.Zuri => new Zuri(),
            CharacterNamesEnum.Vavo => new Vavo(),
            CharacterNamesEnum.Red => new Red(),
            _ => new Zimble()
        };
        var friend = look.Create(parent: Object);
        friend.LocalAngles = new(0, 168, 0);
        (moves, face) = (Moving.Animate(friend, Plan), friend.Get<Face>()!);
        friend.Add<BodySounds>();
        Voice = friend.Add<Speaker>(s => s.Group = Audio.VoiceGroups.Current);
        friend.Add<LipSync>(l => l.Voice = Voice);
        Eye = new SceneObject("Eye", Object) { LocalPosition = new(0, 0.72f, -5) }.Add<Camera>(c => (c.Flat, c.FlatHeight, c.Color) = (true, 1.6f, Color.Of("#7E84F0").Fade(0)));
    }

    public override void OnEnabled() => patience = 0.2f;

    public override void OnFrame()
    {
        if (moves.State() != "Stand") return;
        face.Feel(Emotion.Joy, 0.6f, 0.13f);
        if ((patience -= Clock.Delta) > 0) return;
        patience = World.Looks.Float(0.2f, 0.7f);
        moves.Fire(World.Looks.Of(Claps ? Applause : Cheers));
    }

    public void Poke() => moves.Fire("Hop");
}
