using Game.Effects.Pulses;

namespace Places.Showrooms.WashingDay;

/// <summary>Balloons race into the sky, each by a curve of its own; the ball bounces. A touch on any of them starts it.</summary>
public sealed class BalloonRace : Component, IClick
{
    const float Start = -4.2f, Height = 4.4f, Pace = 0.5f, Rest = 0.7f;

    static readonly (string Picture, Func<float, float> Curve)[] Racers =
    [
        (Pictures.BalloonRed, EasingFunctions.Linear), (Pictures.BalloonOrange, EasingFunctions.Quadratic.Out), (Pictures.BalloonYellow, EasingFunctions.Cubic.Out),
        (Pictures.BalloonGreen, EasingFunctions.Quartic.Out), (Pictures.BalloonBlue, EasingFunctions.Quintic.Out), (Pictures.BalloonPurple, EasingFunctions.Sinusoidal.InOut),
        (Pictures.BalloonRed, EasingFunctions.Exponential.InOut), (Pictures.BalloonOrange, EasingFunctions.Circular.In), (Pictures.BalloonYellow, EasingFunctions.Back.InOut),
        (Pictures.BalloonGreen, EasingFunctions.Elastic.Out), (Pictures.BeachBall, EasingFunctions.Bounce.Out),
    ];

    readonly List<SceneObject> racers = [];
    Speaker speaker = null!;
    bool racing;

    /// <summary>How much room they have side by side.</summary>
    public float Width { get; set; }

    public override void OnWake()
    {
        speaker = Object.Add<Speaker>();
        for (var i = 0; i < Racers.Length; i++)
        {
            var x = (i - (Racers.Length - 1) / 2f) * Width / Racers.Length;
            var racer = Countryside.Show(Racers[i].Picture, new(x, Start, 0), 10, MathF.Min(1, Width / 18), Object);
            racer.Add<BallShape>(b => b.Radius = 0.75f);
            racer.Add<FadeSpriteEffect>();
            racers.Add(racer);
        }
    }

    public void OnClicked(Touch touch)
    {
        if (racing) return;
        racing = true;
        speaker.PlayOnce(Media.Find<Sound>(Sounds.Whoosh_1));
        EffectsUtility.Effect(Pace, (share, complete) =>
        {
            if (this.Alive() is null) return;
            for (var i = 0; i < racers.Count; i++) Lift(racers[i], Racers[i].Curve(share));
            if (complete) After(Rest, Return);
        });
    }

    /// <summary>They fade in the sky and appear again on the ground.</summary>
    void Return()
    {
        speaker.PlayOnce(Media.Find<Sound>(Sounds.Hide));
        foreach (var racer in racers) racer.Get<FadeSpriteEffect>()!.FadeOut();
        After(Rest, () =>
        {
            foreach (var racer in racers)
            {
                Lift(racer, 0);
                racer.Get<FadeSpriteEffect>()!.FadeIn();
            }
            racing = false;
        });
    }

    static void Lift(SceneObject racer, float share) => racer.LocalPosition = racer.LocalPosition with { Y = Start + Height * share };
}
