using System.Globalization;

namespace Engine.Animation;

/// <summary>
/// How the parts of a body or a thing stand, written as offsets from how they were built:
/// <code>"Hips up-.1 x8, Hand* z40 x-20, Head y15"</code>
/// A star means left and right: the values are those of the right side, and the left side mirrors them. "Self" is the animator's own object.
/// <list type="bullet">
/// <item>x, y, z: degrees. x nods forward, y turns to the right, z leans to the left. A hanging right arm or leg swings back with x and out with z.</item>
/// <item>twist: degrees about its own length. A hanging right arm shows its palm to the front with twist90.</item>
/// <item>right, up, ahead: metres, for a body as tall as <see cref="Animator.Stature"/> 1.</item>
/// <item>wide, tall, deep, size: factors. squash.2 makes it a fifth lower and wider in turn, squash-.2 stretches it.</item>
/// <item>tint#ffcc00, alpha.5: multiply its colour. off: hidden. amount.7: the strength of a component beside it that is <see cref="IAmount"/>.</item>
/// </list>
/// Poses can be added, weakened and mirrored: <c>Crouch * .5f + "Head y20"</c>, <c>Step.Mirror</c>.
/// </summary>
public sealed class Pose
{
    internal readonly Dictionary<(int Target, Part Part), float> Values = [];
    internal readonly List<string> Problems = [];

    public static readonly Pose Rest = new();

    Pose() { }

    public Pose(string text)
    {
        foreach (var item in text.Split([',', '\n'], StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            var words = item.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            var (target, both) = Targets.Read(words[0]);
            foreach (var word in words.AsSpan(1)) Read(target, word, item, both);
        }
    }

    public static implicit operator Pose(string text) => new(text);

    /// <summary>The same pose with left and right swapped.</summary>
    public Pose Mirror
    {
        get
        {
            var other = new Pose();
            foreach (var ((target, part), value) in Values) other.Values[(Targets.Mirror(target), part)] = Mirrored(part, value);
            other.Problems.AddRange(Problems);
            return other;
        }
    }

    public static Pose operator +(Pose a, Pose b)
    {
        var sum = a * 1;
        foreach (var (key, value) in b.Values) sum.Values[key] = sum.Values.GetValueOrDefault(key) + value;
        sum.Problems.AddRange(b.Problems);
        return sum;
    }

    public static Pose operator *(Pose a, float share)
    {
        var part = new Pose();
        foreach (var (key, value) in a.Values) part.Values[key] = value * share;
        part.Problems.AddRange(a.Problems);
        return part;
    }

    void Read(int target, string word, string item, bool both)
    {
        var end = word.AsSpan().IndexOfAny("-+.0123456789#");
        var (key, rest) = end < 0 ? (word, "") : (word[..end], word[end..]);
        if (key == "tint")
        {
            var color = Color.Of(rest);
            Put(Part.Red, color.R - 1); Put(Part.Green, color.G - 1); Put(Part.Blue, color.B - 1);
            return;
        }
        if (!float.TryParse(rest, NumberStyles.Float, CultureInfo.InvariantCulture, out var value) && key != "off")
        {
            Problems.Add($"\"{word}\" in \"{item}\" has no number");
            return;
        }
        switch (key)
        {
            case "x": Put(Part.X, value); break;
            case "y": Put(Part.Y, value); break;
            case "z": Put(Part.Z, value); break;
            case "twist": Put(Part.Twist, value); break;
            case "right": Put(Part.Right, value); break;
            case "up": Put(Part.Up, value); break;
            case "ahead": Put(Part.Ahead, value); break;
            case "wide": Put(Part.Wide, value - 1); break;
            case "tall": Put(Part.Tall, value - 1); break;
            case "deep": Put(Part.Deep, value - 1); break;
            case "size": Put(Part.Wide, value - 1); Put(Part.Tall, value - 1); Put(Part.Deep, value - 1); break;
            case "squash":
                // The volume stays the same: what gets lower gets wider.
                var around = 1 / MathF.Sqrt(MathF.Max(0.01f, 1 - value)) - 1;
                Put(Part.Tall, -value); Put(Part.Wide, around); Put(Part.Deep, around);
                break;
            case "alpha": Put(Part.Alpha, value - 1); break;
            case "amount": Put(Part.Amount, value); break;
            case "off": Put(Part.Shown, -1); break;
            default: Problems.Add($"\"{word}\" in \"{item}\" is nothing that moves"); break;
        }

        void Put(Part part, float amount)
        {
            Values[(target, part)] = Values.GetValueOrDefault((target, part)) + amount;
            if (both) Values[(Targets.Mirror(target), part)] = Values.GetValueOrDefault((Targets.Mirror(target), part)) + Mirrored(part, amount);
        }
    }

    static float Mirrored(Part part, float value) => part is Part.Right or Part.Y or Part.Z or Part.Twist ? -value : value;
}

/// <summary>A component whose strength clips can change with "amount": a light, a pulling hand, a blend shape.</summary>
public interface IAmount
{
    float Amount { get; set; }
}
