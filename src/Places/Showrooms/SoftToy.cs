namespace Places.Showrooms;

/// <summary>Is squeezed and makes a sound when the child picks it up or when it hits something hard.</summary>
public sealed class SoftToy : Component
{
    static readonly string[] Thuds = [Sounds.Thud_1, Sounds.Thud_2, Sounds.Pop_1, Sounds.Pop_2, Sounds.Pop_3];
    static readonly string[] Squeaks = [Sounds.Squeak_1, Sounds.Squeak_2, Sounds.Boing_1, Sounds.Boing_2];
    static double quietUntil;

    Springy look = null!;

    public override void OnWake()
    {
        // Only the visible part is squeezed; the body keeps its shape.
        look = Object.Children[0].Add<Springy>(s => s.Give = 0.22f);
        Object.Add<Throwable>().Taken += taken =>
        {
            look.Poke(taken ? 1 : -0.5f);
            Say(taken ? Squeaks : [Sounds.Throw], 0.8f);
        };
    }

    public override void OnContactStart(Contact contact)
    {
        var speed = contact.Speed.Length();
        if (speed < 2.5f) return;
        look.Poke(MathF.Min(speed * 0.1f, 1));
        // If all two hundred toys were heard at once, it would be noise. So only some of them are.
        if (Clock.Now < quietUntil && Clock.Now > quietUntil - 1) return;
        quietUntil = Clock.Now + 0.07;
        Say(Thuds, Calc.Clamp01(speed * 0.04f));
    }

    void Say(string[] sounds, float volume) =>
        Object.Parent!.PlayOnce(World.Looks.Of(sounds), volume);
}
