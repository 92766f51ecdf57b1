using Game.Effects;

namespace Places.Games.Arcade.HouseBuilder;

/// <summary>She waits on the cold floor for a bed. When it has a roof, she hops in and puts out the light.</summary>
public sealed class Dormouse : Component
{
    Sprite head = null!;
    SceneObject body = null!;

    public static Dormouse Put(SceneObject room, float x, float y)
    {
        var mouse = new SceneObject("Dormouse", room) { LocalPosition = new(x, y, 0), LocalScale = new(1.25f) };
        mouse.Add<ParabolicMoveEffect>(m => m.addHeight = 1.6f);
        return mouse.Add<Dormouse>();
    }

    public override void OnWake()
    {
        var all = new SceneObject("Look", Object);
        all.Add<Breathing>(b => (b.Rock, b.Seconds) = (2.5f, 2.2f));
        var trunk = all.AddSprite(Pictures.DormouseBody, 0, 0, 20);
        (body, trunk.DrawnSize) = (trunk.Object, new(1.36f, 1.44f));
        head = all.AddSprite(Pictures.DormouseAwake, -0.05f, 0.62f, 22);
        head.DrawnSize = new(1.1f, 0.96f);
    }

    /// <summary>Hops on, a little way up the house at each note.</summary>
    public void HopTo(Vector3 place, float seconds) => Object.Get<ParabolicMoveEffect>()!.MoveTo(place, 1, 1 / seconds);

    /// <summary>She tries each pillow: jumps so high that it falls in below her, and finds that something is the matter with it.</summary>
    public void Try(Pillow pillow, int number, Vector3 place)
    {
        StopRoutines();
        Wake();
        StartRoutine(Test(pillow, number, place));
    }

    IEnumerator<Wait> Test(Pillow pillow, int number, Vector3 place)
    {
        foreach (var step in Jump(place, 1.15f, 2.6f)) yield return step;
        Object.Punch(0.25f, 0.4f);
        pillow.Hum(0.5f);
        switch (number % 9)
        {
            case 0 or 3 or 5:    // springy
                for (var i = 0; i < 2; i++)
                {
                    Play(Sounds.Boing_1);
                    foreach (var step in Jump(place, 0.45f, 1.1f - i * 0.4f)) yield return step;
                    pillow.Poke();
                }
                break;
            case 1:    // full of feathers
                ServiceLocator.Resolve<EffectsPlayerService>()?.CreateEffect(Feathers, place, autoRemove: true);
                yield return Wait.Seconds(0.5f);
                Play(Sounds.Sneeze);
                foreach (var step in Jump(place, 0.4f, 0.8f)) yield return step;
                break;
            case 4 or 7:    // oh!
                Play(number % 9 == 4 ? Sounds.Toot_1 : Sounds.Toot_3);
                pillow.Poke();
                Object.Punch(0.35f, 0.5f);
                break;
            default:    // just right
                yield return Wait.Seconds(0.3f);
                Sleep();
                Play(Sounds.Snore);
                break;
        }
    }

    IEnumerable<Wait> Jump(Vector3 to, float seconds, float high)
    {
        var from = Object.Position;
        for (var t = 0f; t < 1; t += Clock.Delta / seconds)
        {
            Object.Position = Vector3.Lerp(from, to, t) + new Vector3(0, high * 4 * t * (1 - t), 0);
            yield return Wait.Frame;
        }
        Object.Position = to;
    }

    void Play(string sound) => (Object.Get<Speaker>() ?? Object.Add<Speaker>()).PlayOnce(Media.Find<Sound>(sound), 0.7f);

    /// <summary>Down to the floor again, before the roof comes.</summary>
    public void HopAside(Vector3 place)
    {
        StopRoutines();
        Wake();
        HopTo(place, 0.8f);
    }

    static readonly Template Feathers = new("Feathers", () =>
    {
        var cloud = new SceneObject("Feathers");
        cloud.Add<ParticleSource>(p =>
        {
            p.Picture = Media.Find<Picture>(Pictures.Feather);
            (p.Bursts, p.Loop, p.Order, p.Life) = ([(0, 16)], false, 30, (2.2f, 4));
            p.Shape = EmitShape.Fan(200, 0.8f);
            p.Speed = (1.5f, 4);
            p.Drag = 2;
            p.Pull = new(0, -0.8f, 0);
            p.Sway = 0.6f;
            (p.Size, p.Angle, p.Spin) = ((0.35f, 0.7f), (0, 360), (-60, 60));
        });
        return cloud;
    });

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
