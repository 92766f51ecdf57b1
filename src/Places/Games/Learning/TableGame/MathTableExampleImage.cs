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

    /// <summary>The digits and signs of all examples and windows.</summary>
    public sealed record Ink(IReadOnlyList<Picture> Digits, Picture Plus, Picture Minus, Picture Equal)
    {
        public static Ink Of(Color color, Color line)
        {
            return new(MathTableNumberImage.Paint(color, line), Sign("+"), Sign("–"), Sign("="));
            Picture Sign(string sign) => ToyLetters.Paint(sign, 1, color, line, Media.Find<Font>(Fonts.Letters));
        }
    }

    public static MathTableExampleImage Put(SceneObject place, Ink ink, float height)
    {
        place.Add<Box>();
        var equal = Sign("Equal", 0.62f);
        equal.Picture = ink.Equal;
        return place.Add<MathTableExampleImage>(e =>
        {
            (e.num1, e.num2, e.num3, e.signImage) = (Number("First", -2.05f), Number("Second", -0.25f), Number("Result", 1.71f), Sign("Sign", -1.15f));
            (e.Plus, e.Minus) = (ink.Plus, ink.Minus);
        });

        MathTableNumberImage Number(string name, float x)
        {
            var number = new SceneObject(name, place) { LocalPosition = new(x * height, 0, 0) };
            number.Add<Box>();
            return MathTableNumberImage.Put(number, ink.Digits, height);
        }

        Image Sign(string name, float x)
        {
            var sign = new SceneObject(name, place).Add<Image>(i => (i.TakesTouches, i.KeepsShape, i.Box.Size) = (false, true, new(height * 0.52f)));
            sign.Object.LocalPosition = new(x * height, 0, 0);
            return sign;
        }
    }

    public void SetNumbers(int first, int second)
    {
        num1.SetNumber(first, true);
        num2.SetNumber(second, true);
        num3.Object.Active = false;
    }

    public void SetNumbers(int first, int second, int result)
    {
        SetNumbers(first, second);
        num3.Object.Active = true;
        num3.SetNumber(result, true);
    }

    public void SetSign(bool plus) => signImage.Picture = plus ? Plus : Minus;
}
