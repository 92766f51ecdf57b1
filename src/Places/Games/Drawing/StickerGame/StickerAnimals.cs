using Game.Edu.Elements;
using Game.Edu.Flow;

namespace Places.Games.Drawing.StickerGame;

/// <summary>Who can be put together. Block files name them by their numbers here, from 0.</summary>
static class StickerAnimals
{
    /// <summary>Its colours, roughly: pieces of another colour are never mistaken for its own.</summary>
    [Flags]
    enum Hue { Blue = 1, Violet = 2, Grey = 4, White = 8, Yellow = 16, Brown = 32, Green = 64, Red = 128 }

    /// <param name="Groups">Parts that make a piece together, though they are drawn one by one.</param>
    sealed record Animal(string Kind, string Name, Hue Hue, string? Prefix = null, string Groups = "");

    /// <summary>Nobody would look for legs that hardly show.</summary>
    const string FarLegs = "LegBackFar LegFrontFar Torso";
    const string Dinosaur = Voices.Game_Sticker_Zimble_eto__dinozavr_k, Ancient = Voices.Game_Sticker_Zimble_eto__drevnee_zhi;
    /// <summary>From back to front: the board, the hollow in it.</summary>
    const int Board = 0, Hollow = 5;

    static readonly Animal[] All =
    [
        new("Elephant", Voices.Game_Sticker_Zimble_slon, Hue.Blue, Groups: FarLegs),
        new("Hippo", Voices.Game_Sticker_Zimble_begemot, Hue.Violet, Groups: FarLegs),
        new("Rhino", Voices.Game_Sticker_Zimble_nosorog, Hue.Grey, Groups: FarLegs),
        new("Zebra", Voices.Game_Sticker_Zimble_zebra, Hue.White | Hue.Violet, Groups: FarLegs),
        new("Cheetah", Voices.Game_Sticker_Zimble_gepard, Hue.Yellow, Groups: FarLegs),
        new("Monkey", Voices.Game_Sticker_Zimble_obezyana, Hue.Brown, Groups: FarLegs),
        new("Ostrich", Voices.Game_Sticker_Zimble_straus, Hue.White | Hue.Violet),
        new("AnimatedCrocodile", Voices.Game_Sticker_Zimble_krokodil, Hue.Green, Groups: FarLegs + ", Jaw Head Bib"),
        new("Bear", Voices.Game_Sticker_Zimble_medved, Hue.Brown, Groups: "LegBackFar Torso"),
        new("Camel", Voices.Game_Sticker_Zimble_verblyud, Hue.Yellow | Hue.Brown),
        new("Cat", Voices.Game_Sticker_Zimble_koshka, Hue.Blue),
        new("Tiger", Voices.Game_Sticker_Zimble_tigr, Hue.Yellow),
        new("Dog", Voices.Game_Sticker_Zimble_sobaka, Hue.White | Hue.Brown),
        new("Horse", Voices.Game_Sticker_Zimble_loshad, Hue.Brown | Hue.Red),
        new("Koala", Voices.Game_Sticker_Zimble_koala, Hue.Grey | Hue.Blue),
        new("Lion", Voices.Game_Sticker_Zimble_lev, Hue.Yellow),
        new("Tyrannosaur", Voices.Game_Sticker_Zimble_dino_tirannozav, Hue.Red, Prefix: Dinosaur),
        new("Triceratops", Voices.Game_Sticker_Zimble_dino_triceratop, Hue.Blue, Prefix: Dinosaur),
        new("Stegosaur", Voices.Game_Sticker_Zimble_dino_stegozavr, Hue.Green | Hue.Yellow, Prefix: Dinosaur),
        new("Diplodocus", Voices.Game_Sticker_Zimble_dino_diplodok, Hue.Blue, Prefix: Dinosaur),
        new("Mammoth", Voices.Game_Sticker_Zimble_drev_mamont, Hue.Brown, Prefix: Ancient),
        new("Crab", Voices.Game_Sticker_Zimble_krab, Hue.Red),
        new("Dolphin", Voices.Game_Sticker_Zimble_delfin, Hue.Blue, Groups: "WingFar Torso"),
        new("Frog", Voices.Game_Sticker_Zimble_lyagushka, Hue.Green),
        new("Snake", Voices.Game_Sticker_Zimble_zmeya, Hue.Green),
        new("Octopus", Voices.Game_Sticker_Zimble_osminog, Hue.Violet | Hue.Red),
        new("Bee", Voices.Game_Sticker_Zimble_pchela, Hue.Yellow | Hue.Blue),
        new("Ladybird", Voices.Game_Sticker_Zimble_bozhya_korovka, Hue.Red | Hue.Violet),
        new("Whale", Voices.Game_Sticker_Zimble_kit, Hue.Blue),
        new("Seahorse", Voices.Game_Sticker_Zimble_morskoj_konek, Hue.Yellow | Hue.Blue)
    ];

    public static bool LookAlike(Template one, Template other) => (HueOf(one) & HueOf(other)) != 0;
    static Hue HueOf(Template template) => All.First(animal => animal.Kind == template.Name).Hue;

    /// <summary>While the board is still empty, any tail could be the right one. So no tail is offered beside a tail, and no leg beside a leg.</summary>
    public static bool SamePart(StickerGamePiece one, StickerGamePiece other) => PartOf(one) == PartOf(other);

    static string PartOf(StickerGamePiece piece) => piece.Object.Name switch
    {
        var name when name.Contains("Torso") || name == "Body" => "Body",
        var name when name.Contains("Head") => "Head",
        var name when name.StartsWith("Leg", StringComparison.Ordinal) || name.StartsWith("Arm", StringComparison.Ordinal) || name is "Hind" or "Fore" => "Leg",
        var name => name.Replace("Far", "", StringComparison.Ordinal)
    };

    /// <summary>A template for each of them.</summary>
    public static List<Template> Templates()
    {
        if (EduElements.All.Count == 0) EduElements.ListAll();
        return [.. All.Select(animal => new Template(animal.Kind, () => Build(animal)))];
    }

    static SceneObject Build(Animal animal)
    {
        var sticker = new SceneObject(animal.Kind);
        var back = new SceneObject("Back", sticker) { LocalPosition = new(0, 0, 0.02f) };
        back.Add<Sprite>(s => (s.Picture, s.Order) = (Media.Find<Picture>(Pictures.StickerBoard), Board));
        // The hollow is cut a little wider than the animal, so one sees it around the pieces. A trace of the paint is left in it, which shows what belongs where.
        var hollow = new SceneObject("Hollow", back);
        hollow.Add<FlatOutline>(line => (line.Color, line.Width, line.Order) = (Color.Of("#8A5A34"), 0.05f, Hollow));
        foreach (var part in Parts(animal, hollow))
            foreach (var picture in part.AllBelow<Sprite>()) (picture.Blend, picture.BlendColor, picture.Order) = (0.8f, Color.Of("#B98450"), Hollow);
        Parts(animal, sticker);
        var full = Alive(animal, sticker);
        sticker.Add<StickerGameUnit>(u => (u.PrefixReplic, u.NameReplic, u.back, u.full) = (animal.Prefix, animal.Name, back, full));
        return sticker;
    }

    static SceneObject Alive(Animal animal, SceneObject under) => Template.Named(EduResourceLoader.GetResourceKey($"Animals/{animal.Kind}"))!.Create(under);

    /// <summary>The animal's body without its life: what a head has on it stays on it.</summary>
    static List<SceneObject> Parts(Animal animal, SceneObject under)
    {
        var whole = Alive(animal, under);
        var parts = whole.Find("Whole")!.Children.ToList();
        foreach (var names in animal.Groups.Split(", ", StringSplitOptions.RemoveEmptyEntries))
        {
            var members = parts.FindAll(part => names.Split(' ').Contains(part.Name));
            if (members.Count < 2) continue;
            var group = new SceneObject(names, members[0].Parent) { LocalPosition = members[^1].LocalPosition };
            parts.Insert(parts.IndexOf(members[^1]), group);
            foreach (var part in members) part.MoveUnder(group);
            parts.RemoveAll(members.Contains);
        }
        foreach (var part in parts)
        {
            part.MoveUnder(under);
            // It looks at the child with open eyes and a quiet mouth.
            foreach (var look in new[] { "Glad", "Laugh" }) part.Find(look)?.Active = false;
        }
        whole.DestroyNow();
        return parts;
    }
}
