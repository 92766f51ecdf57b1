using Game.Characters.Faces;
using Places.Garden.Berries;

namespace Places.Games.Learning.NumbersGame;

/// <summary>A friend below the balloons: each strawberry that comes loose drops into his mouth, wherever he stands.</summary>
public sealed class StrawberryEater : Component
{
    const float Hop = 0.475f;

    HungryMouth mouth = null!;

    public override void OnStart() => mouth = Object.Get<HungryMouth>()!;

    /// <param name="from">Where the child sees it now.</param>
    public void Feed(NumbersGameStrawberry strawberry, Vector3 from, Action eaten)
    {
        var (fruit, spin) = (strawberry.child, World.Looks.Float(-260, 260));
        mouth.Await(fruit);
        strawberry.Object.Get<MoveEffectGlobalPosition>()!.MoveTo(mouth.Lips, speed: 1, rotateToZero: false);
        // The burst throws it up a little, and then it falls faster and faster.
        fruit.Value(0, 1, 1, way =>
        {
            fruit.Position = Vector3.Lerp(from, mouth.Lips, way) + new Vector3(0, Hop * Calc.Arc(way) - Strawberry.Tall / 2 * way, 0);
            fruit.Angles = new(0, 0, spin * way);
            fruit.LocalScale = new(1 - 0.5f * MathF.Pow(way, 8));
        }).Ease(Ease.Linear).Then(() =>
        {
            // Its juice is seen a little higher than it is.
            strawberry.Object.Position = mouth.Lips - new Vector3(0, 0.15f, 0);
            mouth.Eat();
            eaten();
        });
    }
}
