using Engine.Texts;

namespace Places.Games.Learning.Shared;

/// <summary>Hears when a number of a table is tapped.</summary>
public interface IMathTable
{
    void NumberButtonClicked(MathTableNumberImage cell, bool showNumber);
}

/// <summary>
/// A number made of digits as children write them: <c>MathTableNumberImage.Put(cell, MathTableNumberImage.Paint(Color.White), 60).SetNumber(12, true);</c>
/// It shows 0 to 99, and -1 to -9.
/// </summary>
public sealed class MathTableNumberImage : Component
{
    /// <summary>The ten digits.</summary>
    public IReadOnlyList<Picture> CiphersSprites { get; set; } = [];
    public SceneObject? Minus { get; set; }
    /// <summary>The places for a single digit, for the tens and for the ones.</summary>
    public IReadOnlyList<Image> Ciphers { get; set; } = [];
    public int Number { get; private set; }

    /// <summary>Its place in a table.</summary>
    public int X { get; private set; }
    public int Y { get; private set; }
    public IMathTable? Controller { get; set; }

    /// <summary>The digits in this colour, for any number of images.</summary>
    public static IReadOnlyList<Picture> Paint(Color color, Color? line = null) =>
        [.. Signs.Digits.Select(digit => ToyLetters.Paint(digit.Text, 1, color, line, Media.Find<Font>(Fonts.Letters)))];

    /// <param name="height">The height of a single digit. Two digits are a little smaller.</param>
    /// <param name="minus">Only for numbers that can be negative.</param>
    public static MathTableNumberImage Put(SceneObject under, IReadOnlyList<Picture> digits, float height, Picture? minus = null)
    {
        var small = height * 0.86f;
        return under.Add<MathTableNumberImage>(n =>
        {
            (n.CiphersSprites, n.Ciphers) = (digits, [Place("Digit", 0, height), Place("Tens", -small * 0.33f, small), Place("Ones", small * 0.33f, small)]);
            if (minus is null) return;
            var sign = Place("Minus", -small * 0.34f, small * 0.52f);
            (sign.Picture, n.Minus) = (minus, sign.Object);
        });

        Image Place(string name, float x, float high)
        {
            var place = new SceneObject(name, under) { Active = false }.Add<Image>(i => (i.TakesTouches, i.KeepsShape, i.Box.Size) = (false, true, new(high)));
            place.Object.LocalPosition = new(x, 0, 0);
            return place;
        }
    }

    public int GetNumber() => Number;
    public void SetCoords(int x, int y) => (X, Y) = (x, y);
    public void Clicked() => Controller?.NumberButtonClicked(this, true);

    /// <param name="visible">False only remembers the number. A minus is seen in any case.</param>
    public void SetNumber(int number, bool visible)
    {
        Number = number;
        var (negative, single) = (number < 0, number is >= 0 and < 10);
        Minus?.Active = negative;
        Show(0, single && visible, number);
        Show(1, !single && !negative && visible, number / 10);
        Show(2, !single && visible, Math.Abs(number));
    }

    void Show(int place, bool visible, int number)
    {
        Ciphers[place].Object.Active = visible;
        if (visible) Ciphers[place].Picture = CiphersSprites[number % 10];
    }
}
