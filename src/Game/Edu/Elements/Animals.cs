/*
 * Lists the animals in two steps: ListAnimals calls the method of each region and then adds some
 * of its own, all by way of Animal. Animal makes the id and the name of the voice from the kind
 * and passes them to List, together with a function that builds the puppet. Nothing is built at
 * that time. When a thing is asked for, the puppet is put together first, and only then comes what
 * a single animal needs besides.
 */
namespace Game.Edu.Elements;

/// <summary>The animals that are counted, fed and brought home. Each lists its parts from back to front.</summary>
public static partial class EduElements
{
    static void ListAnimals()
    {
        // The order of these calls doesn't show in All, which is sorted. A kind listed twice would
        // appear there once, though its template would be listed twice under the same key.
        ListBirds();
        ListAnimalsOfTheWoods();
        ListAnimalsAtHome();
        ListAnimalsOfTheSouth();
        ListAnimalsOfLongAgo();
        ListAnimalsOfTheSea();
        ListAnimalsOfTheMeadow();

        // FarLegs and Legs get the same three numbers, one before and one after the torso, so that
        // the pairs match; change them together. The trunk comes after the mouth and may cover it,
        // and the ear comes last, over everything on the head.
        Animal("Elephant", AnimalManners.Elephant, e => e.FarLegs(72, 162, 222).Add("Tail", 36, 168).Add("Torso", 118, 250).Legs(72, 162, 222).Group("Head", 186, 160, h =>
            h.Add("EarFar", 252, 100).Add("Face", 186, 160).Laugh(208, 162, 0.8f).Add("Trunk", 238, 134).Eyes(new(206, 110), new(251, 106), 0.86f).Add("Ear", 176, 104)));

        Animal("Hippo", AnimalManners.Hippo, e => e.FarLegs(66, 164, 240).Add("Tail", 24, 176).Add("Torso", 114, 262).Legs(66, 164, 240).Group("Head", 178, 170, h =>
            h.Add("EarFar", 250, 82).Add("Ear", 168, 88).Add("Face", 178, 170).Eyes(new(194, 102), new(236, 99), 0.9f).Laugh(230, 182, 1.3f)));

        Animal("Rhino", AnimalManners.Rhino, e => e.FarLegs(66, 158, 226).Add("Tail", 30, 166).Add("Torso", 112, 252).Legs(66, 158, 226).Group("Head", 176, 168, h =>
            h.Add("EarFar", 216, 76).Add("Ear", 168, 86).Add("Face", 176, 168).Eyes(new(190, 120), new(226, 113), 0.84f).Laugh(240, 184, 0.9f)));

        // Unlike the far ear, the near one is added after the face and lies over it.
        Animal("Zebra", AnimalManners.Zebra, e => e.FarLegs(64, 160, 214).Add("Tail", 38, 176).Add("Torso", 112, 240).Legs(64, 160, 214).Group("Head", 168, 190, h =>
            h.Add("EarFar", 226, 58).Add("Face", 168, 190).Eyes(new(204, 100), new(241, 94), 0.82f).Laugh(254, 142, 0.7f).Add("Ear", 186, 64)));

        Animal("Gazelle", AnimalManners.Gazelle, e => e.FarLegs(66, 162, 216).Add("Tail", 44, 178).Add("Torso", 112, 236).Legs(66, 162, 216).Group("Head", 166, 200, h =>
            h.Add("EarFar", 236, 92).Add("Ear", 178, 98).Add("Face", 166, 200).Eyes(new(204, 118), new(242, 114), 0.82f).Laugh(250, 154, 0.6f)));

        Animal("Cheetah", AnimalManners.Cheetah, e => e.FarLegs(64, 160, 216).Add("Tail", 40, 188).Add("Torso", 112, 240).Legs(64, 160, 216).Group("Head", 178, 180, h =>
            h.Add("EarFar", 246, 84).Add("Ear", 166, 88).Add("Face", 178, 180).Eyes(new(198, 118), new(250, 116), 0.88f).Laugh(237, 170, 0.65f)));

        Animal("Hyena", AnimalManners.Hyena, e => e.FarLegs(64, 162, 216).Add("Tail", 40, 196).Add("Torso", 112, 242).Legs(64, 162, 216).Group("Head", 180, 168, h =>
            h.Add("EarFar", 244, 72).Add("Ear", 172, 78).Add("Face", 180, 168).Eyes(new(198, 110), new(242, 100), 0.86f).Laugh(246, 158, 1.35f)));

        // He doesn't stand on four legs like those above, so each limb has a place of its own.
        Animal("Monkey", AnimalManners.Monkey, e => e.Add("Tail", 120, 250).Add("LegBackFar", 186, 242).Add("LegFrontFar", 198, 186).Add("Torso", 156, 270).Add("LegBack", 128, 244).Add("LegFront", 118, 188)
            .Group("Head", 156, 170, h => h.Add("EarFar", 226, 106).Add("Ear", 92, 108).Add("Face", 156, 170).Eyes(new(144, 98), new(194, 96), 0.92f).Laugh(168, 147, 1.1f)));

        // The head group comes before the torso, so the lower end of the neck disappears behind
        // the body.
        Animal("Ostrich", AnimalManners.Ostrich, e => e.Add("LegBackFar", 138, 196).Add("Tail", 48, 134).Add("LegBack", 100, 198)
            .Group("Head", 168, 162, h => h.Add("Face", 168, 162).Eyes(new(203, 56), new(237, 52), 0.84f)).Add("Torso", 112, 212).Add("Wing", 150, 140));

        // He sits, and is drawn twice as large, since he has a whole meadow for himself.
        Animal("AnimatedCrocodile", AnimalManners.Crocodile, size: 2, build: e => e.Add("Tail", 150, 520).Add("LegBackFar", 330, 530).Add("LegFrontFar", 336, 372).Add("Torso", 240, 580).Add("LegBack", 190, 530)
            .Group("Jaw", 226, 232, j => j.Add("Jaw", 226, 232).Spot("Mouth", 400, 222))
            .Group("Head", 220, 220, h => h.Add("Face", 220, 220).Eyes(new(234, 104), new(316, 104), 0.88f, 2)).Add("Bib", 240, 280).Add("LegFront", 172, 372), more: thing =>
            {
                // On a picture there is nobody who could feed him.
                if (ServiceLocator.Resolve<EduInjectionService>()?.EduBaseGameController is null) return;
                // The flags have to be set here, since the component reads them only once, when it
                // starts. Taps are left out because its handler for them does nothing. Without a
                // controller the component would only log an error, hence the check before.
                thing.Add<EduReactableCrocodile>(c => (c.anim, c.subscribeToStartDrag, c.subscribeToEndDrag, c.subscribeToMatch) = (thing.Get<Animator>(), true, true, true));
            });
    }

    /// <param name="size">How many times larger than the others it is drawn.</param>
    static void Animal(string kind, ClipSet manners, Action<AnimalPuppet> build, float size = 1, Action<SceneObject>? more = null) => List($"Animals/{kind}", thing =>
    {
        // For "Zebra" the id is "Animals/Zebra" and the voice "Call.Zebra". As the voice is never
        // null, a counted animal calls at its normal pitch instead of ringing a note of the scale.
        build(AnimalPuppet.Begin(thing, kind, manners, size));
        // Has to come after the build, since the crocodile looks for the Animator on the finished
        // thing.
        more?.Invoke(thing);
    }, voice: $"Call.{kind}");
}
