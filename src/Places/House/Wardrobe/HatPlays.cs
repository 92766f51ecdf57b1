using Game.Characters.Faces;

namespace Places.House.Wardrobe;

/// <summary>What Zimble plays for a moment when the child has put a hat on him: a row for each hat, by its name.</summary>
static class HatPlays
{
    public static CommandGraph Write(this CommandGraph table, Role zimble, SceneObject friend) => table
        .On("Cap", () => [zimble.Say(Voices.HouseWardrobe_cap), zimble.Once(ActionOnceTypeEnum.FastJumpInPlace), zimble.Feel(EmotionTypeEnum.Joy)])
        .On("Crown", () => [zimble.Say(Voices.HouseWardrobe_crown, GestureTypeEnum.Curtsy)])
        .On("ChefHat", () => [zimble.Show(AnimatedEmotionTypeEnum.Chew), zimble.Say(Voices.HouseWardrobe_chef, GestureTypeEnum.StrokingBelly)])
        .On("WizardHat", () => [zimble.Gesture(GestureTypeEnum.CastSpell, waits: false), Act.Wait(0.6f), Act.Call(() => Spark(friend)), zimble.Say(Voices.HouseWardrobe_wizard), zimble.Laugh()])
        .On("StrawHat", () => [zimble.Say(Voices.HouseWardrobe_straw, GestureTypeEnum.HandNearMouthR)])
        .On("PirateHat", () => [zimble.Gesture(GestureTypeEnum.LookingAround), zimble.Say(Voices.HouseWardrobe_pirate, GestureTypeEnum.PointFingerLeftFar)])
        .On("WoollyHat", () => [zimble.Feel(EmotionTypeEnum.Shock), zimble.Say(Voices.HouseWardrobe_woolly, GestureTypeEnum.HandNearMouthL)])
        .On("FishBowl", () => [zimble.Say(Voices.HouseWardrobe_fish, GestureTypeEnum.WavingHand)])
        .On("FlowerWreath", () => [zimble.Gesture(GestureTypeEnum.Sniff), zimble.Say(Voices.HouseWardrobe_wreath), zimble.Gesture(GestureTypeEnum.Sneeze)])
        .On("Helmet", () => [zimble.Feel(EmotionTypeEnum.Excitation, 4), zimble.Say(Voices.HouseWardrobe_helmet, GestureTypeEnum.Trampling)])
        .On("FlowerPot", () => [zimble.Feel(EmotionTypeEnum.Joy, 4), zimble.Say(Voices.HouseWardrobe_pot, GestureTypeEnum.HandsToSides)])
        .On(HouseWardrobeController.Patted, () => [zimble.Laugh()])
        .On(HouseWardrobeController.Tickled, () => [zimble.Gesture(GestureTypeEnum.GigleTwoHands, waits: false), zimble.Say(Voices.HouseWardrobe_belly)]);

    /// <summary>Little stars fly off both feelers.</summary>
    static void Spark(SceneObject friend)
    {
        foreach (var bulb in friend.AllBelow<Model>().Where(part => part.Object.Name == "Bulb"))
            ServiceLocator.Resolve<EffectsPlayerService>()?.CreateEffect(Bursts.Stars, bulb.Object.Position, autoRemove: true)?.LocalScale = new(0.14f);
    }
}
