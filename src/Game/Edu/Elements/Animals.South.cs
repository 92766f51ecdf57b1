/*
 * Puts three animals of hot countries among the things that exercises can show, each with its
 * clips from LandManners. The order of the calls decides what covers what, and the groups decide
 * what moves together. Legs stand in Hind and Fore because the sleeping clip shortens these two by
 * name.
 */
namespace Game.Edu.Elements;

public static partial class EduElements
{
    /// <summary>Who lives where it is hot.</summary>
    static void ListAnimalsOfTheSouth()
    {
        // Doze(0.24f) gives Hind and Fore a height of 1 - 0.24 * 2 = 0.52. The tail stays outside
        // Hind, or it would be squashed too. The mane is a part of its own, since it swells while
        // he passes the time.
        Animal("Lion", LandManners.Lion, l => l.Add("Tail", 44, 190).Group("Hind", 66, 216, h => h.Add("LegBackFar", 92, 214).Add("LegBack", 60, 216))
            .Group("Fore", 164, 216, f => f.Add("LegFrontFar", 184, 214).Add("LegFront", 150, 216)).Add("Torso", 112, 242)
            .Group("Head", 192, 170, h => h.Add("Mane", 192, 170).Add("EarFar", 242, 56).Add("Ear", 142, 56).Add("Face", 192, 170)
                .Eyes(new(164, 96), new(222, 95), 0.95f, 1.05f).Laugh(194, 147, 0.75f)));

        Animal("Tiger", LandManners.Tiger, t => t.Add("Tail", 36, 190).Group("Hind", 66, 222, h => h.Add("LegBackFar", 94, 220).Add("LegBack", 56, 222))
            .Group("Fore", 176, 222, f => f.Add("LegFrontFar", 200, 220).Add("LegFront", 166, 222)).Add("Torso", 116, 248)
            .Group("Head", 214, 200, h => h.Add("EarFar", 266, 94).Add("Ear", 168, 94).Add("Face", 214, 200).Eyes(new(188, 130), new(246, 129), 0.95f, 1.05f).Laugh(218, 181, 0.75f)));

        // The rug is added after the body group, so it covers the torso without belonging to it.
        Animal("Camel", LandManners.Camel, c => c.Group("Hind", 58, 206, h => h.Add("LegBackFar", 82, 204).Add("LegBack", 52, 206))
            .Group("Fore", 156, 206, f => f.Add("LegFrontFar", 176, 204).Add("LegFront", 146, 206)).Group("Body", 100, 226, b => b.Add("Tail", 24, 170).Add("Torso", 100, 226))
            .Add("Rug", 100, 150)
            .Group("Head", 242, 104, h => h.Add("EarFar", 266, 34).Add("Ear", 216, 36).Add("Face", 242, 104).Add("Tuft", 240, 28)
                .Eyes(new(236, 74), new(272, 70), 0.88f, 0.88f).Laugh(292, 102, 0.6f).Add("Brows", 254, 48)));
    }
}
