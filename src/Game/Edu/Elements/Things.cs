namespace Game.Edu.Elements;

/// <summary>Everything that is no animal. A thing's pictures lie in the atlas of its pack: "Food/Apple" is the picture "Apple" of "EduFood".</summary>
public static partial class EduElements
{
    static void ListThings()
    {
        string[] plain =
        [
            "Food/Apple", "Food/Avocado", "Food/Bananacomb", "Food/Candy", "Food/Cheese", "Food/ChickenLeg", "Food/Chocolate", "Food/Egg", "Food/Ham",
            "Food/IceCreamStick", "Food/Mango", "Food/Pineapple", "Food/Pizza", "Food/Strawberry", "Food/Tomato", "Food/Watermelon",
            "Toys/Backetball", "Toys/Clock", "Toys/Crown", "Toys/Pencil",
            "Flowers/Flower_red", "Flowers/Flower_yellow", "Flowers/Flower_purple", "Flowers/Flower_white", "Flowers/Flower_blueLight",
        ];
        foreach (var id in plain) List(id, thing => thing.Show(id));

        List("Food/Banana", thing => thing.Show("Food/Banana", -0.5f, 0.8f));
        List("Food/Bananas_2", thing => thing.Bunch(22, -28));
        List("Food/Bananas_3", thing => thing.Bunch(28, -10, -48));

        // They have a colour of their own until the exercise gives them another one.
        List("Primitives/Cone", thing => thing.Coloured("Primitives/Cone", "#FF9F43"));
        List("Primitives/Cube", thing => thing.Coloured("Primitives/Cube", "#F4D35E"));
        List("Primitives/Diamond", thing => thing.Coloured("Primitives/Diamond", "#7FD6F2"));
        List("Primitives/Sphere", thing => thing.Coloured("Primitives/Sphere", "#F78FB3"));

        string[] numbers = ["one", "two", "three", "four", "five", "six", "seven", "eight", "nine", "ten"];
        for (var i = 1; i <= 10; i++)
        {
            var n = i;
            List($"Ciphers/{n}_number_default", thing => thing.Show($"Ciphers/{n}"));
            List($"Ciphers3d/{n}_number_default", thing => thing.Coloured($"Ciphers3d/{n}", "#FFC933"));
            List($"BubbleHints/cipher_{numbers[n - 1]}", thing => thing.Show($"Ciphers/{n}"));
        }

        foreach (var n in (int[])[1, 2, 3, 6, 7, 8, 9, 10]) List($"Stones/Rocks_{n}", thing => thing.Tower(n));
        foreach (var n in (int[])[1, 2, 3]) List($"Stones/Rocks_{n}_gost", thing => thing.Tower(n, ghost: true));

        List("Tools/EmptyMock", _ => { });

        List("BubbleHints/cube", thing => thing.Coloured("Primitives/Cube", "#F2EDFF"));
        foreach (var (name, colour) in ((string, string)[])
            [("green", "#32BF3C"), ("blue", "#31A7BE"), ("red", "#BE3155"), ("scarlet", "#F2304B"), ("yellow", "#FFD52E"), ("lavender", "#A877F0")])
            List($"BubbleHints/{name}", thing => thing.Coloured("BubbleHints/Splash", colour));
        foreach (var animal in (string[])["Elephant", "Gazelle"])
            for (var i = 1; i <= 3; i++)
            {
                var n = i;
                List($"BubbleHints/{n}{animal.ToLowerInvariant()}", thing => thing.Herd(animal, n));
            }
    }

    /// <param name="picture">Its pack and its name.</param>
    static Sprite Show(this SceneObject thing, string picture, float x = 0, float y = 0, float size = 1, float turn = 0)
    {
        var part = new SceneObject(picture, thing) { LocalPosition = new(x, y, 0), LocalAngles = new(0, 0, turn), LocalScale = new(size) };
        return part.Add<Sprite>(s => s.Picture = Media.Find<Picture>($"Edu{picture}"));
    }

    /// <summary>A pale picture that takes any colour, and a second one with what keeps its own: the shine, a face.</summary>
    static void Coloured(this SceneObject thing, string picture, string colour)
    {
        var body = thing.Show(picture);
        body.Tint = Color.Of(colour);
        body.Object.Add<EduGamesColoredSprite>();
        // It lies inside the body, so it gets no line of its own when the thing is outlined.
        thing.Show($"{picture}.Shine").OutlineWidth = 0;
    }

    /// <summary>Bananas that hang on one stem.</summary>
    static void Bunch(this SceneObject thing, params int[] turns)
    {
        foreach (var turn in turns) thing.Show("Food/Banana", -0.3f, 0.75f, 0.85f, turn);
    }

    /// <summary>Up to three stones lie on each other. More of them lie in pairs, so that a child sees 7 as three pairs and one.</summary>
    static void Tower(this SceneObject thing, int stones, bool ghost = false)
    {
        string[] colours = ["#9FB4D8", "#E8B98A", "#B9A3D6", "#A9CF9B", "#EFA9A0"];
        var (width, size) = stones > 3 ? (2, 0.47f) : (1, 0.72f);
        for (var i = 0; i < stones; i++)
        {
            var (row, alone) = (i / width, width == 1 || i == stones - 1 && stones % 2 == 1);
            var stone = thing.Show($"Stones/{i % 3 + 1}{(ghost ? ".Ghost" : "")}", alone ? 0 : (i % 2 - 0.5f) * 0.92f, -1 + size * (0.47f + row * 0.86f), size);
            if (!ghost) stone.Tint = Color.Of(colours[row]);
        }
    }

    /// <summary>Small animals side by side.</summary>
    static void Herd(this SceneObject thing, string animal, int count)
    {
        for (var i = 0; i < count; i++)
        {
            var one = Template.Named(EduResourceLoader.GetResourceKey($"Animals/{animal}"))?.Create(thing);
            if (one is null) return;
            one.LocalScale = new(count == 1 ? 1 : 0.6f);
            one.LocalPosition = count == 1 ? default : new((i - (count - 1) / 2f) * (count == 2 ? 1 : 0.9f), i == 1 && count == 3 ? 0.45f : -0.35f, 0);
        }
    }
}
