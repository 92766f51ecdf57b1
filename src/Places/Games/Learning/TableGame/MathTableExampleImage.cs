using Engine.Texts;
using Places.Games.Learning.Shared;

namespace Places.Games.Learning.TableGame;

/// <summary>An example such as 4 + 7 = 11.</summary>
public sealed class MathTableExampleImage : Component
{
    public MathTableNumberImage num1 { get; set; } = null!;
    public MathTableNumberImage num2 { get; set; } = null!;
    public MathTableNumberImage num3 { get; set; } = null!;
    public Image signImage { get; set; } = null!;
    public Picture? Plus { get; set; }
    public Picture? Minus { get; set; }
    /// <summary>The height of a digit.</summary>
    public float Height { get; set; }
    /// <summary>Where the middle of the result belongs, in such heights. Without it the result follows its sign.</summary>
    public float? Box { get; set; }

    /// <summary>Where the last sign stands, in heights.</summary>
    const float EqualAt = 0.5f;

    /// <summary>The digits and signs of all examples and windows.</summary>
    public sealed record Ink(IReadOnlyList<Picture> Digits, Picture Plus, Picture Minus, Picture Equal)
    {
        public static Ink Of(Color color, Color line)
        {
            return new(MathTableNumberImage.Paint(color, line), Sign("+"), Sign("–"), Sign("="));
            Picture Sign(string sign) => ToyLetters.Paint(sign, 1, color, line, Media.Find<Font>(Fonts.Letters));
        }
    }

    public static MathTableExampleImage Put(SceneObject place, Ink ink, float height, float? box = null)
    {
        place.Add<Box>();
        var equal = Sign("Equal");
        (equal.Picture, equal.Object.LocalPosition) = (ink.Equal, new(EqualAt * height, 0, 0));
        return place.Add<MathTableExampleImage>(e =>
        {
            (e.num1, e.num2, e.num3, e.signImage) = (Number("First"), Number("Second"), Number("Result"), Sign("Sign"));
            (e.Plus, e.Minus, e.Height, e.Box) = (ink.Plus, ink.Minus, height, box);
        });

        MathTableNumberImage Number(string name)
        {
            var number = new SceneObject(name, place);
            number.Add<Box>();
            return MathTableNumberImage.Put(number, ink.Digits, height);
        }

        Image Sign(string name) => new SceneObject(name, place).Add<Image>(i => (i.TakesTouches, i.KeepsShape, i.Box.Size) = (false, true, new(height * 0.52f)));
    }

    public void SetNumbers(int first, int second)
    {
        num1.SetNumber(first, true);
        num2.SetNumber(second, true);
        num3.Object.Active = false;
        var sign = EqualAt - 2 * FromSign(second);
        Move(num2.Object, sign + FromSign(second));
        Move(signImage.Object, sign);
        Move(num1.Object, sign - FromSign(first));
    }

    public void SetNumbers(int first, int second, int result)
    {
        SetNumbers(first, second);
        num3.Object.Active = true;
        num3.SetNumber(result, true);
        Move(num3.Object, Box ?? EqualAt + FromSign(result));
    }

    /// <summary>From the middle of a number to that of a sign beside it, so that there is always as much air between them.</summary>
    static float FromSign(int number) => number < 10 ? 0.8f : 1.02f;
    void Move(SceneObject part, float x) => part.LocalPosition = new(x * Height, 0, 0);

    public void SetSign(bool plus) => signImage.Picture = plus ? Plus : Minus;
}
