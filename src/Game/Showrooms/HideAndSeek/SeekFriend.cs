using Game.Characters.Clips;
using Game.Characters.Looks;
using Game.Showrooms.Meadow;

namespace Game.Showrooms.HideAndSeek;

/// <summary>A friend who can speak, look, duck behind a bush and come up again.</summary>
sealed class SeekFriend : Component
{
    static readonly AnimatorPlan Plan = new AnimatorPlan("HideAndSeek")
        .Triggers("Look", "Scratch", "Hop", "Wave", "Clap")
        .State("Stand", Idles.Stand)
        .State("Look", Idles.LookAround).Enter("Look").To("Stand")
        .State("Scratch", Idles.Scratch).Enter("Scratch").To("Stand")
        .State("Hop", Ways.Hop).Enter("Hop").To("Stand")
        .State("Wave", Greetings.Wave).Enter("Wave").To("Stand")
        .State("Clap", Greetings.Clap).Enter("Clap").To("Stand")
        .Layer("Breath", adds: true)
        .State("Breathe", Idles.Breathe);

    Face _face = null!;
    Gaze _gaze = null!;
    Speaker _voice = null!;
    Action<bool>? _said;
    float _open, _looks;

    public SceneObject? Watched { get; set { field = value; _looks = 3; } }

    public override void OnWake()
    {
        Moving.Animate(Object, Plan);
        (_face, _gaze) = (Object.Get<Face>()!, Object.Get<Gaze>()!);
        _voice = Object.Add<Speaker>();
        new SceneObject("Shadow", Object).Add<Shadow>(s => (s.Size, s.Hills) = (new(0.24f, 0.18f), Land.Height));
        _face.Target = () => _seen;
    }

    public void Say(string line, Action<bool> done)
    {
        Hush();
        if (!Media.TryFind<Sound>(line + "_.en", out var sound)) { done(true); return; }
        (_voice.Sound, _said) = (sound, done);
        _voice.Play();
        _face.Feel(Emotion.Joy, 0.6f);
    }

    public void Hush()
    {
        _said = null;
        _voice.Stop();
    }

    public void Duck(Vector3 behind, Action done)
    {
        Object.StopMotion();
        Object.MoveTo(behind + new Vector3(0, 0.35f, 0), 0.35f).Ease(Ease.SineOut).Then(() =>
            Object.MoveTo(behind - new Vector3(0, 0.42f, 0), 0.3f).Ease(Ease.SineIn).Then(done));
    }

    public void Rise()
    {
        Object.StopMotion();
        var ground = Land.Height(Object.Position.X, Object.Position.Z);
        Object.MoveTo(Object.Position with { Y = ground + 0.32f }, 0.5f).Ease(Ease.BackOut);
        _face.Feel(Emotion.Laughter, 1);
    }

    public override void OnFrame()
    {
        _open = Calc.Lerp(_open, MathF.Min(1, _voice.Loudness * 1.6f), 0.45f);
        _face.Say(_open > 0.55f ? MouthShape.A : _open > 0.25f ? MouthShape.O : MouthShape.E, _open);
        if (_said is { } done && !_voice.Playing)
        {
            _said = null;
            _face.Feel(Emotion.None);
            done(true);
        }
        _looks -= Clock.Delta;
        if (Camera.Main is not { } eye) return;
        var goal = _looks > 0 && Watched != null ? Watched!.Position + new Vector3(0, 0.3f, 0)
            : Hands.Held ? eye.ToWorld(Hands.Pointer with { Z = Object.Position.Z - eye.Object.Position.Z - 1.4f }) : eye.Object.Position;
        _seen = Calc.SmoothDamp(_seen, goal, ref _speed, 0.12f, Clock.Delta);
        _gaze.Point = _seen;
    }
    Vector3 _seen, _speed;
}
