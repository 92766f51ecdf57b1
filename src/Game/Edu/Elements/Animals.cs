namespace Game.Edu.Elements;

/// <summary>The animals that are counted, fed and brought home. Each is a flat puppet; back to front.</summary>
public static partial class EduElements
{
    static void ListAnimals()
    {
        Animal("Elephant", AnimalManners.Elephant, e => e.AddFar("LegBack", 98, 215).AddFar("LegFront", 186, 215).Add("Tail", 36, 168).Add("Torso", 118, 250).Add("LegBack", 72, 222).Add("LegFront", 160, 222)
            .Head(186, 160, h => h.Add("EarFar", 252, 100).Add("Face", 186, 160).Eyes(new(206, 110), new(251, 106), 0.86f).Laugh(202, 160, 0.7f).Add("Trunk", 238, 134).Add("Ear", 176, 104)));

        Animal("Hippo", AnimalManners.Hippo, e => e.AddFar("LegBack", 92, 234).AddFar("LegFront", 188, 234).Add("Tail", 24, 176).Add("Torso", 114, 262).Add("LegBack", 66, 240).Add("LegFront", 162, 240)
            .Head(178, 170, h => h.Add("EarFar", 250, 82).Add("Ear", 168, 88).Add("Face", 178, 170).Eyes(new(194, 102), new(236, 99), 0.9f).Laugh(230, 182, 1.2f)));

        Animal("Rhino", AnimalManners.Rhino, e => e.AddFar("LegBack", 90, 219).AddFar("LegFront", 182, 219).Add("Tail", 30, 166).Add("Torso", 112, 252).Add("LegBack", 66, 226).Add("LegFront", 158, 226)
            .Head(176, 168, h => h.Add("EarFar", 216, 76).Add("Ear", 168, 86).Add("Face", 176, 168).Eyes(new(190, 120), new(229, 114), 0.86f).Laugh(242, 184, 0.8f)));

        Animal("Zebra", AnimalManners.Zebra, e => e.AddFar("LegBack", 84, 208).AddFar("LegFront", 178, 208).Add("Tail", 38, 176).Add("Torso", 112, 240).Add("LegBack", 64, 214).Add("LegFront", 158, 214)
            .Head(168, 190, h => h.Add("EarFar", 226, 58).Add("Face", 168, 190).Eyes(new(204, 100), new(241, 94), 0.82f).Laugh(254, 142, 0.65f).Add("Ear", 186, 64)));

        Animal("Gazelle", AnimalManners.Gazelle, e => e.AddFar("LegBack", 86, 210).AddFar("LegFront", 180, 210).Add("Tail", 44, 178).Add("Torso", 112, 236).Add("LegBack", 66, 216).Add("LegFront", 160, 216)
            .Head(166, 200, h => h.Add("EarFar", 236, 92).Add("Ear", 178, 98).Add("Face", 166, 200).Eyes(new(204, 118), new(242, 114), 0.82f).Laugh(252, 152, 0.55f)));

        Animal("Cheetah", AnimalManners.Cheetah, e => e.AddFar("LegBack", 86, 210).AddFar("LegFront", 182, 210).Add("Tail", 40, 188).Add("Torso", 112, 240).Add("LegBack", 64, 216).Add("LegFront", 160, 216)
            .Head(178, 180, h => h.Add("EarFar", 246, 84).Add("Ear", 166, 88).Add("Face", 178, 180).Eyes(new(198, 118), new(250, 116), 0.88f).Laugh(236, 168, 0.6f)));

        Animal("Hyena", AnimalManners.Hyena, e => e.AddFar("LegBack", 82, 214).AddFar("LegFront", 184, 206).Add("Tail", 40, 196).Add("Torso", 112, 242).Add("LegBack", 62, 220).Add("LegFront", 162, 212)
            .Head(180, 168, h => h.Add("EarFar", 244, 72).Add("Ear", 172, 78).Add("Face", 180, 168).Eyes(new(198, 110), new(242, 100), 0.86f).Laugh(246, 158, 1.1f)));

        Animal("Monkey", AnimalManners.Monkey, e => e.Add("Tail", 120, 252).Add("LegBackFar", 184, 246).Add("LegFrontFar", 196, 188).Add("Torso", 156, 270).Add("LegBack", 132, 248).Add("LegFront", 124, 188)
            .Head(156, 170, h => h.Add("EarFar", 226, 106).Add("Ear", 92, 108).Add("Face", 156, 170).Eyes(new(144, 98), new(194, 96), 0.92f).Laugh(168, 146)));

        Animal("Ostrich", AnimalManners.Ostrich, e => e.Add("LegBackFar", 138, 196).Add("Tail", 48, 134).Add("LegBack", 100, 198)
            .Head(168, 162, h => h.Add("Face", 168, 162).Eyes(new(202, 56), new(236, 52), 0.84f)).Add("Torso", 112, 212).Add("Wing", 140, 140));

        Animal("AnimatedCrocodile", AnimalManners.Crocodile, size: 2, build: e => e.Add("Tail", 150, 520).Add("LegBackFar", 330, 530).Add("LegFrontFar", 332, 372).Add("Torso", 240, 580).Add("LegBack", 190, 530)
            .Add("Jaw", 236, 232).Head(220, 220, h => h.Add("Face", 220, 220).Eyes(new(232, 116), new(312, 116), 0.88f, 2.1f)).Add("Bib", 240, 280).Add("LegFront", 170, 372));
    }

    /// <param name="size">How many times bigger than the others it is drawn.</param>
    static void Animal(string kind, ClipSet manners, Action<AnimalPuppet> build, float size = 1) =>
        List($"Animals/{kind}", thing => build(AnimalPuppet.Begin(thing, kind, manners, size)));
}
