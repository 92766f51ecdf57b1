/*
 * Puts the woodland animals among the things that exercises can show, with clips from LandManners
 * that reach the parts by name. Those that stand have their legs in Hind and Fore, which shrink
 * when they lie down to sleep. Those that sit have single legs instead, and groups for what a paw
 * holds.
 */
namespace Game.Edu.Elements;

public static partial class EduElements
{
    /// <summary>Who lives in the woods.</summary>
    static void ListAnimalsOfTheWoods()
    {
        Animal("Deer", LandManners.Deer, d => d.Group("Hind", 66, 214, h => h.Add("LegBackFar", 88, 210).Add("LegBack", 58, 214))
            .Group("Fore", 176, 214, f => f.Add("LegFrontFar", 193, 210).Add("LegFront", 164, 214)).Add("Tail", 44, 180).Add("Torso", 112, 236)
            .Group("Head", 194, 160, h => h.Add("EarFar", 236, 94).Add("Ear", 152, 94).Add("Antlers", 194, 80).Add("Face", 194, 160)
                .Eyes(new(170, 108), new(218, 108), 1, 0.95f).Laugh(194, 153, 0.55f).Add("Flower", 156, 76)));

        // LegFront is a group here: the clip of joy turns it by z-16, and the pot goes along with
        // the paw.
        Animal("Bear", LandManners.Bear, b => b.Add("LegBackFar", 196, 246).Add("LegBack", 110, 246).Group("Arm", 222, 196, a => a.Add("LegFrontFar", 222, 196)).Add("Torso", 152, 276)
            .Group("LegFront", 84, 190, l => l.Add("Pot", 116, 240).Add("Paw", 84, 190))
            .Group("Head", 152, 160, h => h.Add("EarFar", 212, 54).Add("Ear", 92, 54).Add("Face", 152, 160).Eyes(new(124, 90), new(188, 90), 0.95f).Laugh(160, 138, 0.9f)));

        // When it rolls up, the head is switched off and Tail, Hind and Fore shrink to 0.2. Rump
        // and Shoulders aren't named in that pose, so they keep their size and turn with the
        // whole.
        Animal("Armadillo", LandManners.Armadillo, a => a.Group("Hind", 84, 240, h => h.Add("LegBackFar", 108, 238).Add("LegBack", 76, 240))
            .Group("Fore", 176, 240, f => f.Add("LegFrontFar", 200, 238).Add("LegFront", 166, 240)).Add("Tail", 44, 228).Add("Torso", 120, 252).Add("Rump", 62, 246)
            .Add("Shoulders", 190, 246)
            .Group("Head", 214, 206, h => h.Add("EarFar", 240, 150).Add("Ear", 206, 152).Add("Face", 214, 206).Eyes(new(222, 188), new(256, 186), 0.84f, 0.92f).Laugh(266, 226, 0.6f)));

        // It needs no Hind or Fore: Doze(0) leaves their height at 1, so only its head sinks and
        // its body breathes.
        Animal("FoxCub", LandManners.FoxCub, f => f.Add("Tail", 66, 176).Add("LegBackFar", 92, 200).Add("LegFrontFar", 196, 250).Add("Torso", 116, 250).Add("LegBack", 74, 200)
            .Add("LegFront", 178, 262)
            .Group("Head", 206, 220, h => h.Add("EarFar", 262, 110).Add("Ear", 158, 110).Add("Face", 206, 220).Eyes(new(182, 152), new(238, 151), 0.95f, 1.05f).Laugh(212, 214, 0.6f)));

        // The twig shares a group with the paw, so it follows when LegFront turns.
        Animal("Koala", LandManners.Koala, k => k.Add("LegBackFar", 204, 262).Group("Body", 152, 290, b => b.Add("LegFrontFar", 214, 200).Add("Torso", 152, 290))
            .Add("LegBack", 100, 262).Group("LegFront", 88, 196, l => l.Add("Twig", 124, 220).Add("Paw", 88, 196))
            .Group("Head", 152, 170, h => h.Add("EarFar", 232, 74).Add("Ear", 72, 76).Add("Face", 152, 170).Eyes(new(112, 100), new(202, 99), 0.95f).Laugh(158, 153, 0.62f)));
    }
}
