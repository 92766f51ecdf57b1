/*
 * Puts the sea animals among the things that exercises can show. ListAnimals calls
 * ListAnimalsOfTheSea, which hands Animal a kind, a clip set from SeaManners and a function that
 * sets up the parts. That function runs only when the animal is built, not while it is listed.
 * Clips move parts and groups by the names given here, so a name can only change together with its
 * clips.
 */
namespace Game.Edu.Elements;

/// <summary>Who lives in the sea. They float in the air as if it were water.</summary>
public static partial class EduElements
{
    static void ListAnimalsOfTheSea()
    {
        // It faces us, so its pairs mirror around x = 150: the claws at 214 and 86 are both 64
        // away. Move one side and the other has to follow.
        Animal("Crab", SeaManners.Crab, e => e.Add("LegsFar", 228, 214).Add("Legs", 72, 214).Group("ClawFar", 214, 196, c => c.Add("ThumbFar", 254, 112).Add("PincerFar", 214, 196))
            .Group("Claw", 86, 196, c => c.Add("Thumb", 46, 112).Add("Pincer", 86, 196))
            .Group("Head", 150, 240, h => h.Add("Face", 150, 240).Laugh(150, 194, 0.9f).Eyes(new(114, 98), new(186, 98), 1, 1.05f)));

        Animal("Octopus", SeaManners.Octopus, e => e.Add("ArmsOutFar", 198, 174).Add("ArmsOut", 102, 174).Add("ArmsInFar", 179, 187).Add("ArmsIn", 121, 187)
            .Group("Head", 150, 197, h => h.Add("Face", 150, 197).Laugh(150, 168, 0.95f).Eyes(new(121, 126), new(179, 126), 1, 1.25f)));

        Animal("Jellyfish", SeaManners.Jellyfish, e => e.Add("ArmBack", 70, 146).Add("ArmBackFar", 230, 146).Add("ArmFront", 122, 146).Add("ArmFrontFar", 178, 146).Add("Frill", 150, 140)
            .Group("Head", 150, 146, h => h.Add("Face", 150, 146).Laugh(150, 120, 0.85f).Eyes(new(118, 84), new(182, 84), 1, 1.1f)));

        // The near wing comes after the head group, so it lies over the head but doesn't move with
        // it.
        Animal("Dolphin", SeaManners.Dolphin, e => e.Add("WingFar", 213, 182).Add("Tail", 97, 191).Add("Fin", 139, 102).Add("Torso", 146, 157)
            .Group("Head", 190, 148, h => h.Add("Face", 190, 148).Laugh(258, 153, 0.62f).Eyes(new(196, 123), new(238, 115), 0.84f)).Add("Wing", 160, 191));

        Animal("Whale", SeaManners.Whale, e => e.Add("Fountain", 206, 95).Add("Tail", 68, 176).Add("Torso", 117, 233)
            .Group("Head", 174, 229, h => h.Add("Face", 174, 229).Laugh(233, 226, 1.15f).Eyes(new(191, 171), new(250, 165), 0.88f, 1.15f)).Add("Wing", 136, 241));

        Animal("Seahorse", SeaManners.Seahorse, e => e.Add("Fin", 98, 176).Add("Tail", 129, 212).Add("Torso", 136, 203)
            .Group("Head", 140, 129, h => h.Add("Face", 140, 129).Eyes(new(146, 73), new(189, 69), 0.84f)).Add("Wing", 133, 158));
    }
}
