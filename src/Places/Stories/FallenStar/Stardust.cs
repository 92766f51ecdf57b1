using Game.Input;

namespace Places.Stories.FallenStar;

/// <summary>Red has sat beside the star for so long that he is full of little ones. Who tickles him shakes them out, and each pops with its own note.</summary>
public sealed class Stardust : Component
{
    static readonly string[] Notes = [Sounds.Star_1, Sounds.Star_2, Sounds.Star_3, Sounds.Star_4, Sounds.Star_5, Sounds.Star_6, Sounds.Star_7, Sounds.Star_8];
    /// <summary>Where they float in the picture, so that nobody is hidden.</summary>
    static readonly (float X, float Y)[] Air = [(0.14f, 0.52f), (0.2f, 0.76f), (0.34f, 0.86f), (0.5f, 0.72f), (0.56f, 0.9f), (0.66f, 0.6f), (0.8f, 0.66f), (0.9f, 0.84f)];

    /// <summary>Behind the bed, so that the finger that tickles him doesn't pop them at once.</summary>
    const float Far = 6.9f;

    static readonly Template Pop = new("Pop", static () =>
    {
        var burst = Bursts.Tap.Create();
        burst.LocalScale = new(0.4f);
        return burst;
    });

    SwipingStarsController all = null!;

    public SceneObject Friend { get; set; } = null!;
    public Camera Eye { get; set; } = null!;

    public override void OnWake() => all = Object.Add<SwipingStarsController>(s =>
    {
        (s.Character, s.destroyEffect) = (Friend.Get<ActiveObjectInputHandlersController>(), Pop);
        s.destroySounds.AddRange(Notes.Select(note => Media.Find<Sound>(note)!));
        foreach (var (x, y) in Air)
        {
            var star = new SceneObject("Speck", Object) { Active = false };
            var body = new SceneObject("Body", star) { LocalScale = new(1.2f) };
            // The room has only so many lamps.
            LittleStar.Form(body).Object.Destroy();
            body.Add<Breathing>(b => (b.Float, b.Rock, b.Seconds) = (0.04f, 8, 1.8f + s.stars.Count * 0.1f));
            star.Add<BallShape>(b => (b.Radius, b.Trigger) = (0.32f, true));
            star.Add<InteractableObject>();
            s.stars.Add(star);
            s.places.Add(new("Place", Object) { Position = Eye.FromView(new(x, y, Far)) });
        }
    });

    /// <summary>From now on he can be tickled for them.</summary>
    public void Begin() => all.Init(0);
    /// <summary>Those that are still there go out one after the other.</summary>
    public void End() => all.Init(1);

    /// <summary>Until they come out, they are behind his back.</summary>
    public override void OnFrame()
    {
        foreach (var star in all.stars)
            if (!star.Active) star.Position = Friend.Position + new Vector3(0, 0.3f, 0.3f);
    }
}
