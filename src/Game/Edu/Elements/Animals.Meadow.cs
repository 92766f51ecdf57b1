namespace Game.Edu.Elements;

/// <summary>Who hops, crawls and hums in a meadow.</summary>
public static partial class EduElements
{
    static void ListAnimalsOfTheMeadow()
    {
        Animal("Frog", MeadowManners.Frog, e => e.Add("LegBackFar", 218, 250).Add("LegBack", 82, 250).Add("Torso", 150, 260).Add("LegFrontFar", 184, 204).Add("LegFront", 116, 204)
            .Group("Head", 150, 180, h => h.Add("Face", 150, 180).Laugh(150, 154, 1.15f).Eyes(new(94, 54), new(206, 54), 1, 1.2f)));

        Animal("TreeFrog", MeadowManners.TreeFrog, e => e.Add("LegFrontFar", 226, 190).Add("Torso", 130, 230).Add("LegBack", 70, 232).Add("LegFront", 176, 206)
            .Group("Head", 170, 160, h => h.Add("Face", 170, 160).Laugh(210, 152, 0.95f).Eyes(new(163, 62), new(233, 64), 0.84f, 1.12f)));

        Animal("Snake", MeadowManners.Snake, e => e.Add("Tail", 60, 262).Add("Neck", 140, 216).Add("CoilHigh", 150, 236).Add("Coil", 150, 290)
            .Group("Head", 186, 104, h => h.Add("Tongue", 258, 96).Add("Face", 186, 104).Laugh(232, 106, 0.8f).Eyes(new(176, 66), new(222, 62), 0.86f)));

        Animal("Bee", MeadowManners.Bee, e => e.Add("WingFar", 158, 146).Group("Legs", 140, 244, l => l.Add("Leg1", 176, 240).Add("Leg2", 132, 240).Add("Leg3", 92, 240))
            .Add("Tail", 66, 206).Add("Torso", 130, 206).Add("Wing", 122, 158)
            .Group("Head", 198, 204, h => h.Add("Face", 198, 204).Laugh(220, 198, 0.8f).Eyes(new(196, 158), new(244, 154), 0.88f)));

        Animal("Ladybird", MeadowManners.Ladybird, e => e.Group("Legs", 140, 244, l => l.Add("Leg1", 196, 238).Add("Leg2", 130, 238).Add("Leg3", 66, 238))
            .Group("Body", 130, 250, b => b.Add("Torso", 130, 250).Add("Gauze", 196, 206)).Add("WingFar", 210, 196).Add("Wing", 196, 206)
            .Group("Head", 214, 220, h => h.Add("Face", 214, 220).Laugh(240, 208, 0.75f).Eyes(new(218, 170), new(264, 166), 0.88f)));
    }
}
