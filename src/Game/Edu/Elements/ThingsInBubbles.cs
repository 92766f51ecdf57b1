namespace Game.Edu.Elements;

/// <summary>What the host thinks of when he asks. Most of it is made of the things that he asks for.</summary>
public static partial class EduElements
{
    static readonly string[] Numbers = ["one", "two", "three", "four", "five", "six", "seven", "eight", "nine", "ten"];

    /// <summary>The folders below "Edu" that have the pictures of a thing. Each animal has one of its own; the look of their eyes is the same.</summary>
    public static string[] PacksOf(string id) => PackOf(id) is var pack && pack.StartsWith("Animals/", StringComparison.Ordinal) ? [pack, "Animals/Faces"] : [pack];

    static string PackOf(string id) => id.Split('/') switch
    {
        ["Animals", _] => id,
        ["BubbleHints", "cube"] => "Primitives",
        ["BubbleHints", var hint] when hint.StartsWith("cipher_", StringComparison.Ordinal) => "Ciphers",
        ["BubbleHints", [>= '1' and <= '3', .. var animal]] => $"Animals/{char.ToUpperInvariant(animal[0])}{animal[1..]}",
        var parts => parts[0],
    };

    static void ListBubbleHints()
    {
        for (var i = 1; i <= 10; i++)
        {
            var n = i;
            List($"BubbleHints/cipher_{Numbers[n - 1]}", thing => thing.Show($"Ciphers/{n}"));
        }
        for (var i = 1; i <= 3; i++)
        {
            var n = i;
            List($"BubbleHints/{n}elephant", thing => thing.Herd("Elephant", n));
            List($"BubbleHints/{n}gazelle", thing => thing.Herd("Gazelle", n));
        }
        List("BubbleHints/cube", thing => thing.Coloured("Primitives/Cube", "#F2EDFF"));

        // Spots of paint, for the colours.
        List("BubbleHints/green", thing => thing.Coloured("BubbleHints/Splash", "#32BF3C"));
        List("BubbleHints/blue", thing => thing.Coloured("BubbleHints/Splash", "#31A7BE"));
        List("BubbleHints/red", thing => thing.Coloured("BubbleHints/Splash", "#BE3155"));
        List("BubbleHints/scarlet", thing => thing.Coloured("BubbleHints/Splash", "#F2384F"));
        List("BubbleHints/pink", thing => thing.Coloured("BubbleHints/Splash", "#C44474"));
        List("BubbleHints/yellow", thing => thing.Coloured("BubbleHints/Splash", "#FFD52E"));
        List("BubbleHints/lavender", thing => thing.Coloured("BubbleHints/Splash", "#AE80F2"));
    }

    /// <summary>Small animals: one, two side by side, or two with a third behind them.</summary>
    static void Herd(this SceneObject thing, string animal, int count)
    {
        Vector3[] places = count switch
        {
            1 => [default],
            2 => [new(-0.5f, 0, 0), new(0.5f, 0, 0)],
            _ => [new(0, 0.46f, 0), new(-0.5f, -0.46f, 0), new(0.5f, -0.46f, 0)],
        };
        foreach (var place in places)
        {
            var one = Template.Named(EduResourceLoader.GetResourceKey($"Animals/{animal}"))!.Create(thing);
            (one.LocalPosition, one.LocalScale) = (place, new(count == 1 ? 1 : 0.54f));
        }
    }
}
