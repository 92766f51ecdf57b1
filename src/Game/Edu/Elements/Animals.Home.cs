namespace Game.Edu.Elements;

public static partial class EduElements
{
    /// <summary>Who lives with people.</summary>
    static void ListAnimalsAtHome()
    {
        Animal("Cat", LandManners.Cat, c => c.Add("Tail", 64, 272).Group("Body", 140, 288, b => b.Add("LegFrontFar", 196, 220).Add("Torso", 140, 288)).Add("LegBack", 104, 260)
            .Add("LegFront", 168, 220)
            .Group("Head", 176, 160, h => h.Add("Collar", 172, 170).Add("EarFar", 232, 70).Add("Ear", 122, 74).Add("Face", 176, 160)
                .Eyes(new(146, 100), new(208, 99), 0.95f, 1.05f).Laugh(178, 143, 0.65f)));

        Animal("Dog", LandManners.Dog, d => d.Add("Tail", 50, 178).Group("Hind", 74, 216, h => h.Add("LegBackFar", 100, 214).Add("LegBack", 68, 216))
            .Group("Fore", 170, 216, f => f.Add("LegFrontFar", 190, 214).Add("LegFront", 158, 216)).Add("Torso", 116, 244)
            .Group("Head", 182, 172, h => h.Add("Collar", 184, 172).Add("EarFar", 246, 70).Add("Face", 182, 172).Eyes(new(170, 92), new(222, 90), 0.92f, 1.05f).Laugh(224, 150, 0.8f)
                .Add("Ear", 142, 58)));

        Animal("Poodle", LandManners.Poodle, p => p.Add("Tail", 46, 170).Group("Hind", 70, 206, h => h.Add("LegBackFar", 100, 204).Add("LegBack", 66, 206))
            .Group("Fore", 176, 206, f => f.Add("LegFrontFar", 196, 204).Add("LegFront", 166, 206)).Add("Torso", 120, 230)
            .Group("Head", 188, 150, h => h.Add("EarFar", 248, 84).Add("Face", 188, 150).Eyes(new(204, 98), new(242, 94), 0.86f, 0.95f).Laugh(258, 130, 0.6f).Add("Ear", 160, 84)
                .Add("Curls", 196, 60).Add("Bow", 164, 62)));

        Animal("Horse", LandManners.Horse, h => h.Add("Tail", 44, 150).Group("Hind", 62, 204, h => h.Add("LegBackFar", 90, 200).Add("LegBack", 58, 204))
            .Group("Fore", 172, 204, f => f.Add("LegFrontFar", 186, 200).Add("LegFront", 156, 204)).Add("Torso", 112, 230)
            .Group("Head", 200, 106, h => h.Add("EarFar", 236, 40).Add("Mane", 176, 90).Add("Face", 200, 106).Add("Ear", 196, 44).Add("Forelock", 206, 30)
                .Eyes(new(210, 84), new(250, 78), 0.84f, 0.95f).Laugh(272, 134, 0.65f)));
    }
}
