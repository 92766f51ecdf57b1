using Game.Audio;
using Game.Characters.Clips;
using Game.Characters.Faces;
using Game.Characters.Looks;

namespace Game.Characters;

/// <summary>
/// A friend who lives by himself: he is never quite still, has ideas against boredom, looks at fingers and laughs when one touches him.
/// <code>var zuri = Playmate.Create(new Zuri(), new(2, -4, 0), size: 3.4f);  zuri.Do("Clap");</code>
/// </summary>
public sealed class Playmate : Component, IClick
{
    static readonly AnimatorPlan Plan = new AnimatorPlan("Playmate")
        .Triggers("Look", "Scratch", "Tail", "Hop", "Wave", "Clap", "Giggle", "Laugh", "Sneeze")
        .State("Stand", Idles.Stand)
        .State("Look", Idles.LookAround).Enter("Look").To("Stand")
        .State("Scratch", Idles.Scratch).Enter("Scratch").To("Stand")
        .State("Tail", Idles.TailChase).Enter("Tail").To("Stand")
        .State("Hop", Ways.Hop).Enter("Hop").To("Stand")
        .State("Wave", Greetings.Wave).Enter("Wave").To("Stand")
        .State("Clap", Greetings.Clap).Enter("Clap").To("Stand")
        .State("Giggle", Feelings.GigleOneHand).Enter("Giggle").To("Stand")
        .State("Laugh", Feelings.LaughLoud).Enter("Laugh").To("Stand")
        .State("Sneeze", Bellies.Apchoe).Enter("Sneeze").To("Stand")
        .Layer("Breath", adds: true)
        .State("Breathe", Idles.Breathe);

    static readonly string[] Answers = ["Hop", "Wave", "Clap"];

    Animator moves = null!;
    Face face = null!;
    Gaze gaze = null!;
    Speaker voice = null!;
    float patience;
    Vector3 seen;
    Func<Vector3> whatHeSees = null!;

    /// <summary>What he does when nobody plays with him.</summary>
    public string[] Ideas { get; set; } = ["Look", "Scratch", "Hop"];

    /// <summary>What he looks at instead of fingers. A friend whom the main camera doesn't see is told where the hand is.</summary>
    public Func<Vector3?>? Watches { get; set; }

    /// <summary>In a flat scene; he is about as high as <paramref name="size"/>.</summary>
    public static Playmate Create(FriendLook look, Vector3 place, float size, SceneObject? parent = null)
    {
        var friend = look.Create(parent: parent);
        (friend.LocalPosition, friend.LocalAngles, friend.LocalScale) = (place, new(0, 180, 0), new(size));
        Moving.Animate(friend, Plan);
        var voice = friend.Add<Speaker>();
        friend.Add<LipSync>(l => l.Voice = voice);
        friend.Add<SkinShape>(s => s.Models = [.. friend.AllBelow<Model>()]);
        return friend.Add<Playmate>();
    }

    public override void OnWake()
    {
        moves = Object.Get<Animator>()!;
        face = Object.Get<Face>()!;
        gaze = Object.Get<Gaze>()!;
        voice = Object.Get<Speaker>()!;
        whatHeSees = () => seen;
        // Several friends of one scene don't get bored in the same moment.
        patience = World.Looks.Float(2.5f, 6);
    }

    /// <summary>Look, Scratch, Tail, Hop, Wave, Clap, Giggle, Laugh, Sneeze.</summary>
    public void Do(string what) => moves.Fire(what);

    public void Giggle()
    {
        Do("Giggle");
        voice.PlayOnce(Media.Find<Sound>(World.Looks.Of([Sounds.Giggle_1, Sounds.Giggle_2, Sounds.Giggle_3])), 0.7f);
    }

    /// <summary>Speaks in the language of the game. He stops saying something else.</summary>
    public void Say(string line) => Say(ServiceLocator.Resolve<AudioService>()?.GetVoiceAudioClip(line));

    public void Say(Sound? line)
    {
        (voice.Sound, voice.Group) = (line, VoiceGroups.Current);
        voice.Play();
    }

    public bool Speaks => voice.Playing;
    public void Hush() => voice.Stop();

    public void OnClicked(Touch touch)
    {
        Do(World.Looks.Of(Answers));
        voice.PlayOnce(Media.Find<Sound>(World.Looks.Of([Sounds.Squeak_1, Sounds.Squeak_2])), 0.7f);
    }

    public override void OnFrame()
    {
        var point = Watches is null ? Finger() : Watches();
        gaze.Point = point;
        seen = point ?? seen;
        face.Target = point is null ? null : whatHeSees;

        if (moves.State() != "Stand" || (patience -= Clock.Delta) > 0) return;
        patience = World.Looks.Float(4, 9);
        if (point is null) Do(World.Looks.Of(Ideas));
    }

    /// <summary>The place of a finger that is down, far enough before him that he doesn't squint.</summary>
    Vector3? Finger()
    {
        if (Camera.Main is not { } eye) return null;
        foreach (var finger in Hands.Fingers)
            if (finger.Down) return eye.ToWorld(finger.Position with { Z = Object.Position.Z - Object.LocalScale.X * 2 - eye.Object.Position.Z });
        return null;
    }
}
