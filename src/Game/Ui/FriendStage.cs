using Game.Audio;
using Game.Characters.Clips;
using Game.Characters.Faces;
using Game.Characters.Looks;

namespace Game.Ui;

/// <summary>
/// A friend who takes part in a window. He stands on a small stage far below everything else, where only the window's own camera sees him; a
/// <see cref="LivePicture"/> shows what it sees.
/// </summary>
public abstract class FriendStage : Component
{
    /// <summary>How many metres of the stage the picture shows, from just below his feet.</summary>
    public const float High = 1.6f;

    protected SceneObject Friend { get; private set; } = null!;
    protected Animator Moves { get; private set; } = null!;
    protected Face Face { get; private set; } = null!;
    /// <summary>What he can do. It begins with the state "Stand".</summary>
    protected abstract AnimatorPlan Plan { get; }

    public CharacterNamesEnum Who { get; set; }
    public Camera Eye { get; private set; } = null!;
    public Speaker Voice { get; private set; } = null!;
    /// <summary>The colour behind him. Nothing of it is seen but a breath along his edges.</summary>
    public Color Behind { get; set; } = Color.Of("#7E84F0");

    public override void OnWake()
    {
        FriendLook look = Who switch
        {
            CharacterNamesEnum.Zuri => new Zuri(),
            CharacterNamesEnum.Vavo => new Vavo(),
            CharacterNamesEnum.Red => new Red(),
            _ => new Zimble()
        };
        var friend = Friend = look.Create(parent: Object);
        friend.LocalAngles = new(0, 168, 0);
        (Moves, Face) = (Moving.Animate(friend, Plan), friend.Get<Face>()!);
        friend.Add<BodySounds>();
        Voice = friend.Add<Speaker>(s => s.Group = VoiceGroups.Current);
        friend.Add<LipSync>(l => l.Voice = Voice);
        Eye = new SceneObject("Eye", Object) { LocalPosition = new(0, 0.72f, -5) }.Add<Camera>(c => (c.Flat, c.FlatHeight, c.Color) = (true, High, Behind.Fade(0)));
    }

    public void Poke() => Moves.Fire("Hop");
}
