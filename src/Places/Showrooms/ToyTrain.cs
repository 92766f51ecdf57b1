/*
 * Builds an engine and three wagons as carts on one rail, with pictures, wheels and jelly riders.
 * Only the engine gets a speed; the wagons have it as their leader and keep a gap to it. A click
 * raises the engine's speed and lets it sink back to calm, while OnLateFrame turns all the wheels
 * by the distance of their own carts.
 */
namespace Places.Showrooms;

/// <summary>
/// An engine and its wagons. Each of them is a <see cref="Cart"/> on the same <see cref="Rail"/>. A touch makes the train whistle and go faster.
/// </summary>
public sealed class ToyTrain : Component, IClick
{
    const float Calm = 1.6f, Hurry = 5;

    readonly List<(SceneObject Wheel, Cart Cart)> wheels = [];
    Cart engine = null!;
    ParticleSource smoke = null!;

    /// <summary>
    /// Must be set before OnWake, because Ride hands it to each cart there.
    /// </summary>
    public Rail Rail { get; set; } = null!;

    public override void OnWake()
    {
        engine = Ride("Engine", null, 0);
        engine.Speed = Calm;
        Picture(engine, Pictures.ToyEngine, 1.28f);
        Wheels(engine, 0.36f, -1.05f, -0.35f, 0.5f, 1.15f);
        engine.Object.Add<BoxShape>(b => { b.Center = new(0, 1.2f, 0); b.Size = new(3.3f, 2.3f, 1); });
        engine.Object.Add<Springy>(s => s.Sound = Media.Find<Sound>(Sounds.Squeak_1));
        smoke = new SceneObject("Smoke", engine.Object) { LocalPosition = new(0.8f, 2.2f, 0), LocalScale = new(1.5f) }.Add<ParticleSource>(p =>
        {
            Recipes.Smoke(p);
            // One order lower than the train, so the smoke is drawn behind it.
            p.Order = ShowroomMotion.Train - 1;
        });
        foreach (var (i, kind, color) in new[] { (0, Pictures.JellyChick, "#63C7F2"), (1, Pictures.JellyFrog, "#FFB84A"), (2, Pictures.JellyPig, "#9BE06A") })
        {
            // Every gap is measured from the engine and not from the wagon ahead: 3.25, 5.8 and
            // 8.35 before scaling.
            var wagon = Ride($"Wagon{i + 1}", engine, 3.25f + i * 2.55f);
            var rider = new SceneObject("Rider", wagon.Object) { LocalPosition = new(0, 0.75f, 0), LocalScale = new(0.62f) };
            rider.Add<JellyAnimal>(a => a.Kind = kind).Order = ShowroomMotion.Train;
            rider.Add<Jelly>(j => j.Softness = 0.9f);
            Picture(wagon, Pictures.ToyWagon, 0.82f, Color.Of(color));
            Wheels(wagon, 0.3f, -0.65f, 0.65f);
        }
    }

    /// <summary>
    /// The carts are drawn at 0.62 of their size, so the gap shrinks by the same factor. The number
    /// is used again in OnLateFrame, and all three uses must agree.
    /// </summary>
    Cart Ride(string name, Cart? leader, float gap) => new SceneObject(name, Object) { LocalScale = new(0.62f) }.Add<Cart>(c => { c.Rail = Rail; c.Leader = leader; c.Gap = gap * 0.62f; });

    static void Picture(Cart cart, string picture, float height, Color? tint = null) =>
        new SceneObject(picture, cart.Object) { LocalPosition = new(0, height, 0) }.Add<Sprite>(s => { s.Picture = Media.Find<Picture>(picture); s.Order = ShowroomMotion.Train; s.Tint = tint ?? Color.White; });

    void Wheels(Cart cart, float radius, params ReadOnlySpan<float> places)
    {
        foreach (var x in places)
        {
            // The height equals the radius, so the wheel stands on the cart's base line.
            // OnLateFrame reads this height back as the radius, so moving a wheel up or down also
            // changes how fast it turns.
            var wheel = new SceneObject("Wheel", cart.Object) { LocalPosition = new(x, radius, 0), LocalScale = new(radius / 0.34f) };
            wheel.Add<Sprite>(s => { s.Picture = Media.Find<Picture>(Pictures.ToyWheel); s.Order = ShowroomMotion.Train; });
            wheels.Add((wheel, cart));
        }
    }

    public void OnClicked(Touch touch)
    {
        smoke.Emit(12);
        // Ends the slowing down from an earlier touch. Otherwise two tweens would set the speed at
        // once.
        engine.Object.StopMotion();
        engine.Object.Value(Hurry, Calm, 3, speed => engine.Speed = speed).Ease(Ease.SineBoth);
    }

    /// <summary>
    /// Dividing by 0.62 gives the distance in the cart's own units, and dividing by the radius
    /// gives radians. A distance of 0.62 with radius 0.36 is about 2.78 radians, or 159 degrees.
    /// The angle comes from the whole distance each time, so no error adds up.
    /// </summary>
    public override void OnLateFrame()
    {
        // The wheels turn exactly as far as the train has moved, so that they never slide.
        foreach (var (wheel, cart) in wheels) wheel.LocalAngles = new(0, 0, -cart.Distance / 0.62f / wheel.LocalPosition.Y * Calc.ToDegrees);
    }
}
