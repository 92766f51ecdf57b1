using Places.Games.Learning.Shared;

namespace Places.Games.Learning.ChoiceGame;

/// <summary>What a thing sounds like when it is bought. What has no sound of its own sounds like its kind.</summary>
static class ThingSounds
{
    static readonly Dictionary<string, string> Own = new(StringComparer.Ordinal)
    {
        [Pictures.Bull] = Sounds.Call_Bull, [Pictures.Lion] = Sounds.Call_Lion, [Pictures.Pig] = Sounds.Call_Pig, [Pictures.Zebra] = Sounds.Call_Zebra,
        [Pictures.Dog] = Sounds.Call_Dog, [Pictures.Rhino] = Sounds.Call_Rhino, [Pictures.Elephant] = Sounds.Call_Elephant, [Pictures.Cat] = Sounds.Meow_1,

        [Pictures.Tambourine] = Sounds.Tambourine, [Pictures.Trumpet] = Sounds.Trumpet, [Pictures.Accordion] = Sounds.Accordion_1, [Pictures.Drum] = Sounds.Drum_1,
        [Pictures.Guitar] = Sounds.Guitar, [Pictures.Xylophone] = Sounds.Xylophone, [Pictures.Violin] = Sounds.Violin, [Pictures.Piano] = Sounds.Piano,

        [Pictures.Fridge] = Sounds.Knock_3, [Pictures.VacuumCleaner] = Sounds.VacuumCleaner, [Pictures.Computer] = Sounds.SwitchOn, [Pictures.Fan] = Sounds.Whoosh_1,
        [Pictures.WashingMachine] = Sounds.Gurgle, [Pictures.Television] = Sounds.SwitchOff, [Pictures.Microwave] = Sounds.BellRing, [Pictures.Iron] = Sounds.Foam_1,

        [Pictures.Firefighter] = Sounds.Splash, [Pictures.Carpenter] = Sounds.Knock_2, [Pictures.Pilot] = Sounds.SlideUp, [Pictures.Astronaut] = Sounds.Sparkle,
        [Pictures.Welder] = Sounds.Fizz_2, [Pictures.Diver] = Sounds.Bubble_3, [Pictures.Doctor] = Sounds.Sneeze, [Pictures.Cook] = Sounds.Munch_2,

        [Pictures.RubberBall] = Sounds.Boing_2, [Pictures.Barbell] = Sounds.Clank_2, [Pictures.Gloves] = Sounds.Clap_1, [Pictures.Whistle] = Sounds.Peep, [Pictures.Racket] = Sounds.Pop_3,
        [Pictures.Kettle] = Sounds.Toot_2, [Pictures.Carafe] = Sounds.Gurgle, [Pictures.Bed] = Sounds.Boing_1, [Pictures.Couch] = Sounds.Boing_3, [Pictures.Armchair] = Sounds.Boing_2
    };

    public static string Of(Shared.Thing thing) => Own.GetValueOrDefault(thing.Picture) ?? thing.Kind switch
    {
        ThingKind.Food => Sounds.Munch_1,
        ThingKind.Clothes => Sounds.Rustle,
        ThingKind.Furniture => Sounds.Knock_1,
        ThingKind.Dishes => Sounds.Spanner_4,
        _ => Sounds.Whoosh_2
    };
}
