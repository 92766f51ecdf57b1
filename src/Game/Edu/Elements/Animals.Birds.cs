namespace Game.Edu.Elements;

/// <summary>All that has wings and warm blood. The lower half of a beak is a "Jaw", and both legs are one piece of a sticker puzzle.</summary>
public static partial class EduElements
{
    static void ListBirds()
    {
        Animal("Penguin", BirdManners.Penguin, e => e.Add("Tail", 84, 258).Add("WingFar", 206, 180).Group("Legs", 152, 268, l => l.Add("LegFront", 188, 264).Add("LegBack", 118, 264))
            .Add("Torso", 150, 262).Add("Wing", 102, 182).Add("Scarf", 150, 158)
            .Group("Head", 152, 160, h => h.Add("Jaw", 226, 108).Add("Face", 152, 160).Eyes(new(146, 90), new(193, 86), 0.86f).Add("Beak", 212, 104)));

        Animal("Bat", BirdManners.Bat, e => e.Add("WingFar", 178, 186).Add("Wing", 122, 186).Add("Legs", 150, 262).Add("Torso", 150, 256)
            .Group("Head", 150, 190, h => h.Add("Face", 150, 190).Laugh(150, 166, 0.8f).Eyes(new(120, 116), new(180, 116), 1, 1.08f)));

        Animal("Bird", BirdManners.Bird, e => e.Add("Tail", 86, 184).Group("Legs", 158, 252, l => l.Add("LegFront", 182, 252).Add("LegBack", 136, 252)).Add("Torso", 140, 250)
            .Add("Wing", 160, 170)
            .Group("Head", 174, 166, h => h.Add("Jaw", 242, 104).Add("Face", 174, 166).Eyes(new(174, 96), new(217, 92), 0.84f).Add("Beak", 238, 100)));

        Animal("Crow", BirdManners.Crow, e => e.Add("Tail", 76, 216).Group("Legs", 158, 248, l => l.Add("LegFront", 182, 248).Add("LegBack", 130, 248)).Add("Torso", 134, 246)
            .Add("Wing", 166, 182)
            .Group("Head", 180, 158, h => h.Add("Jaw", 232, 112).Add("Face", 180, 158).Eyes(new(172, 94), new(213, 90), 0.84f).Add("Beak", 228, 96).Add("Brow", 200, 70)));

        Animal("Chick", BirdManners.Chick, e => e.Group("Legs", 150, 266, l => l.Add("LegFront", 184, 262).Add("LegBack", 122, 262)).Add("Torso", 150, 240).Add("Shell", 150, 264)
            .Add("Wing", 104, 186)
            .Group("Head", 152, 160, h => h.Add("Jaw", 222, 110).Add("Face", 152, 160).Eyes(new(144, 88), new(190, 85), 0.86f).Add("Beak", 208, 104)));

        Animal("Duckling", BirdManners.Duckling, e => e.Add("Tail", 60, 190).Group("Legs", 148, 256, l => l.Add("LegFront", 184, 254).Add("LegBack", 124, 254)).Add("Torso", 140, 250)
            .Add("Wing", 150, 196)
            .Group("Head", 182, 168, h => h.Add("Jaw", 232, 122).Add("Face", 182, 168).Eyes(new(168, 90), new(212, 87), 0.86f).Add("Beak", 228, 108)));
    }
}
