/*
 * Builds the two cars for the race and parks them below one start object. Put places both through
 * Car, gives the child's car the player's controls and the rival its own speed, a smaller size and
 * Wobbles, then adds two parasols. The start object is inactive, so nothing below it shows until
 * whoever receives the result switches it on. Vavos also serves CarWash, so the washed car and the
 * racing one look the same.
 */
using Game.Characters;
using Places.Games.Vehicles.Shared.Town;

namespace Places.Games.Vehicles.LogicColorsCarGame;

/// <summary>Zuri's car and Vavo's, which has shrunk in the wash.</summary>
static class BeachCars
{
    /// <summary>So thick is a towel with its folds.</summary>
    const float Towel = 0.06f;
    const float Lane = 0.3f, Shrunk = 0.36f;

    /// <summary>They stand side by side and wait for the road.</summary>
    public static (SceneObject Start, CarsGameCar Child, CarsGameCar Rival) Put(SceneObject world)
    {
        var start = new SceneObject("CarsStart", world) { Active = false };
        var child = Car(start, -Lane, TownCar.Create("#FF8FC0", "#8A5FD6", mail: false));
        var rival = Car(start, Lane, Vavos());
        (child.leftSided, child.playerCar) = (true, true);
        (rival.speed, rival.Object.LocalScale) = (0.8f, new(Shrunk));
        rival.Object.Add<Wobbles>();
        child.Object.Add<LogicColorsGamePlayerCar>(p =>
        {
            (p.minSpeed, p.speedIncreasePerClick, p.particle) = (0.4f, 0.25f, child.particle);
            p.accelerationSounds = [Media.Find<Sound>(Sounds.Horn_1), Media.Find<Sound>(Sounds.Whoosh_1), Media.Find<Sound>(Sounds.Horn_2), Media.Find<Sound>(Sounds.Whoosh_2)];
        });
        foreach (var (x, z, color) in new[] { (-1.15f, -1.3f, "#25A9C9"), (1.2f, -1.5f, "#F0506A") })
        {
            var parasol = HotBeach.Parasol(color);
            parasol.MoveUnder(start, keepWorld: false);
            parasol.LocalPosition = new(x, 0, z);
            parasol.Get<Shadow>()!.Ground = start.Position.Y;
        }
        return (start, child, rival);
    }

    public static SceneObject Vavos() => TownCar.Create("#FFC93C", "#F0503C", mail: false);

    static CarsGameCar Car(SceneObject start, float x, SceneObject car)
    {
        car.MoveUnder(start, keepWorld: false);
        car.LocalPosition = new(x, Towel, 0);
        // The car stands on a towel, so its shadow has to lie on top of that; the parasols'
        // shadows lie on the ground itself.
        car.Get<Shadow>()!.Ground = start.Position.Y + Towel;
        return car.Get<CarsGameCar>()!;
    }

    /// <summary>So much weight on so small wheels.</summary>
    sealed class Wobbles : Component
    {
        SceneObject body = null!;

        public override void OnStart() => body = Object.Find("Body")!;

        public override void OnFrame()
        {
            var drives = Object.Get<CarsGameCar>()!.Drives;
            // Cut to one full turn before the cast to float, so that the swing stays smooth
            // however long the clock has run. At 13 a swing takes about 0.48 seconds, at 3 about
            // 2.1.
            var beat = (float)(Clock.Now * (drives ? 13 : 3) % MathF.Tau);
            body.LocalAngles = new(0, 0, MathF.Sin(beat) * (drives ? 5 : 1.5f));
        }
    }
}
