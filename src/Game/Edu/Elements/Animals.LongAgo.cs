namespace Game.Edu.Elements;

public static partial class EduElements
{
    /// <summary>Who lived a very long time ago.</summary>
    static void ListAnimalsOfLongAgo()
    {
        Animal("Tyrannosaur", LandManners.Tyrannosaur, t => t.Add("LegBackFar", 176, 236).Add("Tail", 82, 226)
            .Group("Body", 130, 260, b => b.Add("LegFrontFar", 212, 186).Add("Torso", 130, 260).Add("LegFront", 176, 190)).Add("LegBack", 112, 236)
            .Group("Head", 168, 138, h => h.Add("Face", 168, 138).Eyes(new(166, 78), new(216, 72), 0.92f, 1.15f).Laugh(252, 136, 0.95f)));

        Animal("Triceratops", LandManners.Triceratops, t => t.Add("Tail", 48, 212).Group("Hind", 66, 224, h => h.Add("LegBackFar", 100, 222).Add("LegBack", 62, 224))
            .Group("Fore", 168, 224, f => f.Add("LegFrontFar", 194, 222).Add("LegFront", 154, 224)).Add("Torso", 110, 254)
            .Group("Head", 206, 196, h => h.Add("Frill", 180, 190).Add("HornFar", 242, 100).Add("Face", 206, 196).Add("Horn", 186, 106).Add("NoseHorn", 280, 156)
                .Eyes(new(190, 144), new(238, 140), 0.9f).Laugh(250, 201, 0.75f)));

        Animal("Stegosaur", LandManners.Stegosaur, s => s.Add("Plates", 128, 130).Group("Hind", 80, 232, h => h.Add("LegBackFar", 112, 230).Add("LegBack", 74, 232))
            .Group("Fore", 176, 236, f => f.Add("LegFrontFar", 198, 234).Add("LegFront", 166, 236)).Add("Tail", 56, 220).Add("Torso", 126, 256)
            .Group("Head", 214, 216, h => h.Add("Face", 214, 216).Eyes(new(222, 182), new(262, 177), 0.9f).Laugh(276, 231, 0.7f)));

        Animal("Diplodocus", LandManners.Diplodocus, d => d.Add("Tail", 60, 214).Group("Hind", 84, 226, h => h.Add("LegBackFar", 112, 224).Add("LegBack", 78, 226))
            .Group("Fore", 164, 226, f => f.Add("LegFrontFar", 186, 224).Add("LegFront", 152, 226)).Add("Neck", 186, 190).Add("Torso", 122, 254)
            .Group("Head", 206, 88, h => h.Add("Face", 206, 88).Eyes(new(208, 38), new(250, 34), 0.9f, 1.02f).Laugh(268, 82, 0.7f)));

        Animal("Mammoth", LandManners.Mammoth, m => m.Add("Tail", 26, 178).Group("Hind", 62, 232, h => h.Add("LegBackFar", 92, 230).Add("LegBack", 54, 232))
            .Group("Fore", 156, 232, f => f.Add("LegFrontFar", 184, 230).Add("LegFront", 146, 232)).Add("Torso", 110, 250)
            .Group("Head", 184, 180, h => h.Add("TuskFar", 234, 164).Add("Trunk", 240, 144).Add("Face", 184, 180).Add("Tusk", 176, 164).Add("Ear", 130, 106).Add("Hair", 184, 60)
                .Eyes(new(158, 114), new(210, 112), 0.92f, 1.05f).Laugh(212, 158, 0.62f)));
    }
}
