using Places.Garden.Berries;

namespace Places.Games.Arcade.RunnerGame;

/// <summary>The strawberries that he has collected circle around him like moons, until he eats them.</summary>
public sealed class BerryMoons : Component
{
    const float Far = 0.62f, High = 0.62f, DegreesASecond = 110, Size = 1.15f;

    readonly List<SceneObject> moons = [];
    float turn;

    public override void OnWake() => Object.Add<Speaker>();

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

    /// <summary>One after the other flies into his mouth.</summary>
    public void Eat() => StartRoutine(Meal());

    IEnumerator<Wait> Meal()
    {
        var head = Object.Get<CharacterPivot>()!.Head!;
        while (moons is [.., var moon])
        {
            moons.RemoveAt(moons.Count - 1);
            moon.MoveTo(head.Position + Object.Forward * 0.25f, 0.2f).Then(() => moon.Destroy());
            moon.ScaleTo(0.3f, 0.2f);
            Object.Get<Speaker>()!.PlayOnce(Media.Find<Sound>(moons.Count % 3 == 0 ? Sounds.Munch_3 : moons.Count % 2 == 0 ? Sounds.Munch_2 : Sounds.Munch_1));
            yield return Wait.Seconds(0.26f);
        }
    }
}
