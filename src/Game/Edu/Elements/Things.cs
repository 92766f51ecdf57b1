namespace Game.Edu.Elements;

/// <summary>Everything that is no animal. The pictures of a thing lie in the atlas of its pack: "Food/Apple" is the picture "Apple" of "EduFood".</summary>
public static partial class EduElements
{
    static void ListThings()
    {
        string[] plain =
        [
            "Food/Apple", "Food/Avocado", "Food/Bananacomb", "Food/Candy", "Food/Cheese", "Food/ChickenLeg", "Food/Chocolate", "Food/Ham", "Food/IceCreamStick",
            "Food/Mango", "Food/Pineapple", "Food/Pizza", "Food/Strawberry", "Food/Tomato", "Food/Watermelon",
            "Toys/Backetball", "Toys/Clock", "Toys/Crown", "Toys/Pencil",
        ];
        foreach (var id in plain) List(id, thing => thing.Show(id));

        List("Food/Banana", thing => thing.Bunch(0));
        List("Food/Bananas_2", thing => thing.Bunch(20, -32));
        List("Food/Bananas_3", thing => thing.Bunch(32, -8, -48));
        List("Food/Egg", Egg, Sounds.Peep);
        foreach (var colour in (string[])["red", "yellow", "purple", "white", "blueLight"]) List($"Flowers/Flower_{colour}", thing => thing.Flower(colour));

        // They have a colour of their own until the exercise gives them another one.
        List("Primitives/Cone", thing => thing.Shape("Cone", "#FF9F43", new(0, -0.45f)));
        List("Primitives/Cube", thing => thing.Shape("Cube", "#FFD84A", new(-0.19f, -0.28f)));
        List("Primitives/Diamond", thing => thing.Shape("Diamond", "#7FD6F2", default));
        List("Primitives/Sphere", thing => thing.Shape("Sphere", "#F78FB3", new(0, -0.1f)));
        List("Primitives/Star", thing => thing.Shape("Star", "#FFD84A", new(0, -0.08f)));

        for (var i = 1; i <= 10; i++)
        {
            var n = i;
            List($"Ciphers/{n}_number_default", thing => thing.Show($"Ciphers/{n}"));
            List($"Ciphers3d/{n}_number_default", thing => thing.Coloured($"Ciphers3d/{n}", "#FFC933"));
        }

        foreach (var n in (int[])[1, 2, 3, 6, 7, 8, 9, 10]) List($"Stones/Rocks_{n}", thing => thing.Tower(n));
        foreach (var n in (int[])[1, 2, 3]) List($"Stones/Rocks_{n}_gost", thing => thing.Tower(n, outline: true), counted: false);
        List("Tools/EmptyMock", _ => { }, counted: false);
    }

    /// <param name="picture">Its pack and its name.</param>
    static Sprite Show(this SceneObject thing, string picture, float x = 0, float y = 0, float size = 1, float turn = 0)
    {
        var part = new SceneObject(picture.Split('/')[1], thing) { LocalPosition = new(x, y, 0), LocalAngles = new(0, 0, turn), LocalScale = new(size) };
        return part.Add<Sprite>(s => s.Picture = Media.Find<Picture>($"Edu{picture}"));
    }

    /// <summary>A pale picture that takes any colour, and over it the shine, which stays white.</summary>
    static void Coloured(this SceneObject thing, string picture, string colour)
    {
        var body = thing.Show(picture);
        body.Tint = Color.Of(colour);
        body.Object.Add<EduGamesColoredSprite>();
        thing.Show($"{picture}.Shine");
    }

    /// <summary>It sleeps until it is counted. When it is carried, it opens one eye.</summary>
    static void Shape(this SceneObject thing, string kind, string colour, Vector2 face)
    {
        thing.Coloured($"Primitives/{kind}", colour);
        var asleep = thing.Show("Primitives/Asleep", face.X, face.Y);
        asleep.Object.Add<EduEyesAnimation>(e =>
        {
            (e.targetRend, e.idleEyeImgs, e.onDragImg) = (asleep, [asleep.Picture!], Face("Peeks"));
            (e.rightReactionImg, e.wrongReactionImg) = (Face("Awake"), Face("Wonders"));
        });
        thing.Add<EduSurprise>(s =>
        {
            (s.Closed, s.Open) = (asleep.Object, thing.Show("Primitives/Awake", face.X, face.Y).Object);
            s.Open.Active = false;
        });

        static Picture? Face(string name) => Media.Find<Picture>($"EduPrimitives/{name}");
    }

    /// <summary>A bud that opens and gets a bee.</summary>
    static void Flower(this SceneObject thing, string colour) => thing.Add<EduSurprise>(s =>
    {
        (s.Closed, s.Open) = (thing.Show($"Flowers/Flower_{colour}").Object, new("Open", thing) { Active = false });
        s.Open.Show($"Flowers/Flower_{colour}.Open");
        var bee = s.Open.Show("Flowers/Bee", 0.42f, 0.72f, 0.8f).Object;
        bee.Add<FliesIn>();
        bee.Add<Breathing>(b => (b.Seconds, b.Float, b.Rock) = (0.7f, 0.05f, 6));
    });

    /// <summary>A chick hatches from it, each of another yellow.</summary>
    static void Egg(SceneObject thing) => thing.Add<EduSurprise>(s =>
    {
        (s.Closed, s.Open) = (thing.Show("Food/Egg").Object, new("Hatched", thing) { Active = false });
        s.Open.Show("Food/Egg.Chick").Object.Add<EduGamesRandomColoredSprite>(c => c.colors = [Color.White, Color.Of("#FFE45C"), Color.Of("#FFF1A8"), Color.Of("#FFC873")]);
        s.Open.Show("Food/Egg.Shell");
    });

    /// <summary>Bananas that hang on one stem.</summary>
    static void Bunch(this SceneObject thing, params int[] turns)
    {
        var alone = turns.Length == 1;
        foreach (var turn in turns)
            thing.Show("Food/Banana", alone ? -0.5f : -0.42f, 0.8f, alone ? 1 : 0.82f, turn).Object.Add<EduCounted>(c => c.Hop = 0.2f);
    }

    /// <summary>Up to three stones lie on each other. More of them lie in pairs, so that a child sees 7 as three pairs and one.</summary>
    static void Tower(this SceneObject thing, int stones, bool outline = false)
    {
        var pairs = stones > 3;
        var ground = -1f;
        for (var i = 0; i < stones; i++)
        {
            var (row, alone) = pairs ? (i / 2, i == stones - 1 && stones % 2 == 1) : (i, true);
            var size = pairs ? 0.47f : 0.86f - row * 0.1f;
            var stone = thing.Show($"Stones/{row + 1}{(outline ? ".Ghost" : "")}", alone ? 0 : (i % 2 - 0.5f) * 0.8f, ground + size * 0.5f, size);
            if (!outline) stone.Object.Add<EduCounted>(c => c.Hop = 0.15f);
            if (!pairs || i % 2 == 1) ground += size * 0.84f;
        }
    }
}
