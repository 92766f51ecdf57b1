using Game.Characters.Faces;
using Places.Garden.Berries;

namespace Places.Games.Arcade.RunnerGame;

/// <summary>The strawberries that he has collected circle around him like moons, until he eats them.</summary>
public sealed class BerryMoons : Component
{
    const float Far = 0.66f, High = 0.45f, DegreesASecond = 110, Size = 1.15f, Bite = 0.26f;

    readonly List<SceneObject> moons = [];
    float turn;

    /// <summary>Called when he burps.</summary>
    public Action? Burps { get; set; }

    public override void OnWake() => Object.Add<HungryMouth>();

    public void Take(Vector3 from)
    {
        var moon = new SceneObject("Moon") { Position = from };
        Strawberry.Show(moon, new(0, -Strawberry.Tall / 2 * Size, 0), Size, simple: true);
        moons.Add(moon);
    }

    public override void OnLateFrame()
    {
        turn += DegreesASecond * Clock.Delta;
        for (var i = 0; i < moons.Count; i++)
        {
            var (sin, cos) = MathF.SinCos((turn + 360f * i / moons.Count) * Calc.ToRadians);
            var place = Object.Position + new Vector3(sin * Far, High + 0.1f * MathF.Sin(turn * 0.05f + i * 2), cos * Far);
            moons[i].Position = Vector3.Lerp(moons[i].Position, place, 1 - MathF.Exp(-9 * Clock.Delta));
            moons[i].Angles = new(0, turn * 2, 14);
        }
    }

    /// <summary>One after the other flies into his mouth. Moons are heavy: he has to burp.</summary>
    public void Eat() => StartRoutine(Meal());

    IEnumerator<Wait> Meal()
    {
        var mouth = Object.Get<HungryMouth>()!;
        while (moons is [.., var moon])
        {
            moons.RemoveAt(moons.Count - 1);
            mouth.Await(moon);
            moon.ScaleTo(0.45f, Bite);
            moon.MoveTo(mouth.Lips, Bite).Ease(Ease.SineIn).Then(() =>
            {
                moon.Destroy();
                mouth.Eat();
            });
            yield return Wait.Seconds(Bite);
        }
        yield return Wait.Seconds(1);
        mouth.Burp();
        Burps?.Invoke();
    }
}
