using Game.Effects;

namespace Places.Showrooms;

/// <summary>
/// An engine and its wagons. Each of them is a <see cref="Cart"/> on the same <see cref="Rail"/>. A touch makes the train whistle and go faster.
/// </summary>
public sealed class ToyTrain : Component, IClick
{
    const float Calm = 1.6f, Hurry = 5;

    readonly List<(SceneObject Wheel, Cart Cart)> _wheels = [];
    Cart _engine = null!;
    ParticleSource _smoke = null!;

    public Rail Rail { get; set; } = null!;

    public override void OnWake()
    {
        _engine = Ride("Engine", null, 0);
        _engine.Speed = Calm;
        Picture(_engine, Pictures.ToyEngine, 1.28f);
        Wheels(_engine, 0.36f, -1.05f, -0.35f, 0.5f, 1.15f);
        _engine.Object.Add<BoxShape>(b => { b.Center = new(0, 1.2f, 0); b.Size = new(3.3f, 2.3f, 1); });
        _engine.Object.Add<Springy>(s => s.Sound = Media.Find<Sound>(Sounds.Squeak_1));
        _smoke = new SceneObject("Smoke", _engine.Object) { LocalPosition = new(0.8f, 2.2f, 0), LocalScale = new(1.5f) }.Add<ParticleSource>(p =>
        {
            Recipes.Smoke(p);
            p.Order = ShowroomMotion.Train - 1;
        });
        foreach (var (i, kind, color) in new[] { (0, Pictures.JellyChick, "#63C7F2"), (1, Pictures.JellyFrog, "#FFB84A"), (2, Pictures.JellyPig, "#9BE06A") })
        {
            var wagon = Ride($"Wagon{i + 1}", _engine, 3.25f + i * 2.55f);
            var rider = new SceneObject("Rider", wagon.Object) { LocalPosition = new(0, 0.75f, 0), LocalScale = new(0.62f) };
            rider.Add<JellyAnimal>(a => a.Kind = kind).Order = ShowroomMotion.Train;
            rider.Add<Jelly>(j => j.Softness = 0.9f);
            Picture(wagon, Pictures.ToyWagon, 0.82f, Color.Of(color));
            Wheels(wagon, 0.3f, -0.65f, 0.65f);
        }
    }

    Cart Ride(string name, Cart? leader, float gap) => new SceneObject(name, Object) { LocalScale = new(0.62f) }.Add<Cart>(c => { c.Rail = Rail; c.Leader = leader; c.Gap = gap * 0.62f; });

    static void Picture(Cart cart, string picture, float height, Color? tint = null) =>
        new SceneObject(picture, cart.Object) { LocalPosition = new(0, height, 0) }.Add<Sprite>(s => { s.Picture = Media.Find<Picture>(picture); s.Order = ShowroomMotion.Train; s.Tint = tint ?? Color.White; });

    void Wheels(Cart cart, float radius, params ReadOnlySpan<float> places)
    {
        foreach (var x in places)
        {
            var wheel = new SceneObject("Wheel", cart.Object) { LocalPosition = new(x, radius, 0), LocalScale = new(radius / 0.34f) };
            wheel.Add<Sprite>(s => { s.Picture = Media.Find<Picture>(Pictures.ToyWheel); s.Order = ShowroomMotion.Train; });
            _wheels.Add((wheel, cart));
        }
    }

    public void OnClicked(Touch touch)
    {
        _smoke.Emit(12);
        _engine.Object.StopMotion();
        _engine.Object.Value(Hurry, Calm, 3, speed => _engine.Speed = speed).Ease(Ease.SineBoth);
    }

    public override void OnLateFrame()
    {
        // The wheels turn exactly as far as the train has moved, so that they never slide.
        foreach (var (wheel, cart) in _wheels) wheel.LocalAngles = new(0, 0, -cart.Distance / 0.62f / wheel.LocalPosition.Y * Calc.ToDegrees);
    }
}
