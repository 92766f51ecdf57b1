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
        .Triggers("Look", "Scratch", "Tail", "Hop", "Wave", "Clap", "Walk", "Stop", "PointRight", "PointLeft")
        .State("Stand", Idles.Stand)
        .State("Look", Idles.LookAround).Enter("Look").To("Stand")
        .State("Scratch", Idles.Scratch).Enter("Scratch").To("Stand")
        .State("Tail", Idles.TailChase).Enter("Tail").To("Stand")
        .State("Hop", Ways.Hop).Enter("Hop").To("Stand")
        .State("Wave", Greetings.Wave).Enter("Wave").To("Stand")
        .State("Clap", Greetings.Clap).Enter("Clap").To("Stand")
        .State("Walk", Ways.Walk).Enter("Walk").To("Stand", "Stop", blend: 0.25f)
        .State("PointStart", Greetings.PointStart).Enter("PointRight").To("Point", blend: 0.05f)
        .State("Point", Greetings.Point).To("Stand", "Stop", blend: 0.35f)
        .State("PointStartLeft", Greetings.PointStartLeft).Enter("PointLeft").To("PointLeft", blend: 0.05f)
        .State("PointLeft", Greetings.PointLeft).To("Stand", "Stop", blend: 0.35f)
        .Layer("Breath", adds: true)
        .State("Breathe", Idles.Breathe);

    static readonly string[] Answers = ["Hop", "Wave", "Clap"];

    Animator _moves = null!;
    Face _face = null!;
    Gaze _gaze = null!;
    Speaker _voice = null!;
    Vector3? _shown;
    float _patience = 4;

    public bool Speaks => _voice.Playing;

    /// <summary>Against boredom.</summary>
    public string[] Ideas { get; set; } = ["Look", "Scratch", "Hop"];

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

    public override void OnWake() => (_moves, _face, _gaze, _voice) = (Object.Get<Animator>()!, Object.Get<Face>()!, Object.Get<Gaze>()!, Object.Get<Speaker>()!);

    /// <summary>Look, Scratch, Tail, Hop, Wave, Clap, Walk until Stop.</summary>
    public void Do(string what)
    {
        // An old wish to stop must not end what begins now.
        _moves.Unfire("Stop");
        _moves.Fire(what);
    }

    /// <summary>Shows the way with the nearer hand until <see cref="Rest"/>.</summary>
    public void PointAt(Vector3 place)
    {
        foreach (var aim in new[] { "AimLeft", "AimRight" }) Object.Find(aim)!.Position = place;
        _shown = place;
        Do(place.X < Object.Position.X ? "PointRight" : "PointLeft");
    }

    public void Rest()
    {
        _shown = null;
        _moves.Fire("Stop");
    }

    /// <summary>Says a line in the player's language.</summary>
    public void Say(string line)
    {
        if (!Media.TryFind<Sound>($"{line}_.{LocalizationService.GetLocaleCode()}", out var sound)) return;
        _voice.Sound = sound;
        _voice.Play();
    }

    public void OnClicked(Touch touch)
    {
        Do(World.Looks.Of(Answers));
        _voice.PlayOnce(Media.Find<Sound>(World.Looks.Of([Sounds.Squeak_1, Sounds.Squeak_2])), 0.7f);
    }

    public override void OnFrame()
    {
        // He looks at the child while he speaks, and then at what he shows.
        var point = Finger() ?? (Speaks ? null : _shown);
        _gaze.Point = point;
        _face.Target = point is { } seen ? () => seen : null;

        if (_moves.State() != "Stand" || (_patience -= Clock.Delta) > 0) return;
        _patience = World.Looks.Float(4, 9);
        if (point is null && !Speaks) Do(World.Looks.Of(Ideas));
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
