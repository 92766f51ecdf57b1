using Game.Characters;

namespace Places.Games.Vehicles.LogicColorsCarGame;

/// <summary>The gate at the end of the road. Whoever drives through it gets an ice cream.</summary>
public sealed class LogicColorsGameFinish : Component
{
    const float Flight = 0.8f;

    public SceneObject effect { get; set; } = null!;
    /// <summary>Sits on the gate and hands out the ice cream.</summary>
    public Playmate? Seller { get; set; }
    public Func<SceneObject, SceneObject> IceCream { get; set; } = null!;

    public void PlayEffect()
    {
        effect.Active = true;
        effect.Get<ParticleSource>()?.Play();
    }

    /// <summary>An ice cream flies from the gate into the car.</summary>
    public void Serve(SceneObject car)
    {
        Seller?.Do("Clap");
        var cone = IceCream(car.Find("Body") ?? car);
        var (from, to) = (car.ToLocal(Seller?.Object.Position ?? Object.Position), cone.LocalPosition);
        cone.LocalPosition = from;
        Object.Value(0, 1, Flight, share => cone.LocalPosition = Vector3.Lerp(from, to, share) + new Vector3(0, 0.75f * Calc.Arc(share), 0))
            .Then(() => cone.Punch(0.4f, 0.6f));
    }
}
