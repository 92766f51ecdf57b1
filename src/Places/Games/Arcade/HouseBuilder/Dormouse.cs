using Game.Effects;

namespace Places.Games.Arcade.HouseBuilder;

/// <summary>She waits on the cold floor for a bed, and tries each pillow. When the bed has a roof, she hops in and puts out the light.</summary>
public sealed class Dormouse : Component
{
    const float Middle = 0.75f, Fastest = 0.5f, Aside = 0.6f;

    readonly PillowJoke[] jokes = [.. PillowJokes.All];
    Sprite head = null!;
    SceneObject body = null!, spin = null!, look = null!;
    Speaker speaker = null!;
    int tried;

    /// <summary>What is the matter with each pillow: another order each evening.</summary>
    public IReadOnlyList<PillowJoke> Jokes => jokes;

    public static Dormouse Put(SceneObject room, float x, float y)
    {
        var mouse = new SceneObject("Dormouse", room) { LocalPosition = new(x, y, 0), LocalScale = new(1.25f) };
        mouse.Add<ParabolicMoveEffect>(m => m.addHeight = 1.6f);
        return mouse.Add<Dormouse>();
    }

    public override void OnWake()
    {
        World.Looks.Shuffle(jokes);
        speaker = Object.Add<Speaker>();
        spin = new("Spin", Object) { LocalPosition = new(0, Middle, 0) };
        look = new("Look", spin) { LocalPosition = new(0, -Middle, 0) };
        look.Add<Breathing>(b => (b.Rock, b.Seconds) = (2.5f, 2.2f));
        var trunk = look.AddSprite(Pictures.DormouseBody, 0, 0, 20);
        (body, trunk.DrawnSize) = (trunk.Object, new(1.36f, 1.44f));
        head = look.AddSprite(Pictures.DormouseAwake, -0.05f, 0.62f, 22);
        head.DrawnSize = new(1.1f, 0.96f);
    }

    /// <summary>Hops on, a little way up the house at each note.</summary>
    public void HopTo(Vector3 place, float seconds) => Object.Get<ParabolicMoveEffect>()!.MoveTo(place, 1, 1 / seconds);

    /// <summary>She jumps so high that the pillow falls in below her, and finds that something is the matter with it.</summary>
    public void Try(Pillow pillow, Vector3 place)
    {
        StopRoutines();
        Settle();
        StartRoutine(Test(pillow, place, jokes[tried++ % jokes.Length]));
    }

    IEnumerator<Wait> Test(Pillow pillow, Vector3 place, PillowJoke joke)
    {
        Say(Sounds.Squeak_1, 0.4f);
        var falls = MathF.Sqrt(2 * MathF.Max(0, pillow.Object.Position.Y - place.Y) / 9.81f);
        foreach (var step in Jump(place, MathF.Max(Fastest, falls + 0.15f), 2.4f)) yield return step;
        pillow.Poke();
        foreach (var step in joke.Tell(this, pillow)) yield return step;
        Settle();
    }

    /// <summary>She stretches as she flies, and turns over so many times.</summary>
    public IEnumerable<Wait> Jump(Vector3 to, float seconds, float high, int turns = 0)
    {
        var from = Object.Position;
        for (var t = 0f; t < 1; t += Clock.Delta / seconds)
        {
            Object.Position = Vector3.Lerp(from, to, t) + new Vector3(0, high * Calc.Arc(t), 0);
            Stretch(0.16f * MathF.Abs(1 - 2 * t));
            Lean(-360 * turns * t);
            yield return Wait.Frame;
        }
        Object.Position = to;
        Stretch(0);
        Lean(0);
        Object.Punch(new Vector3(0.2f, -0.25f, 0), 0.4f);
    }

    /// <summary>So much taller and slimmer; below zero she is squashed.</summary>
    public void Stretch(float share) => look.LocalScale = new(1 - share * 0.6f, 1 + share, 1);

    /// <summary>Turns around her middle.</summary>
    public void Lean(float degrees) => spin.LocalAngles = new(0, 0, degrees);

    /// <summary>Each sound cuts off the one before: who is woken doesn't snore on.</summary>
    public void Say(string sound, float volume = 0.7f)
    {
        (speaker.Sound, speaker.Volume) = (Media.Find<Sound>(sound), volume);
        speaker.Play();
    }

    /// <summary>Whatever she was doing, she sits there awake.</summary>
    void Settle()
    {
        Stretch(0);
        Lean(0);
        Wake();
    }

    /// <summary>Down to the floor again.</summary>
    public void HopAside(Vector3 place)
    {
        StopRoutines();
        Settle();
        Say(Sounds.Squeak_1, 0.4f);
        HopTo(place, Aside);
    }

    /// <summary>Only her head shows in the window.</summary>
    public void MoveIn(SceneObject window)
    {
        body.Active = false;
        Object.MoveUnder(window);
        (Object.LocalPosition, Object.LocalScale) = (new(0.04f, -0.88f, 0), new(0.92f));
        Object.Punch(0.3f, 0.6f);
    }

    public void Wake() => head.Picture = Media.Find<Picture>(Pictures.DormouseAwake);
    public void Sleep() => head.Picture = Media.Find<Picture>(Pictures.DormouseAsleep);
}
