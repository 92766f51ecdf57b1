namespace Places.Garden.Watering;

/// <summary>A row of beds sprouts one after the other, and a friend marvels at what comes up.</summary>
public sealed class WaterGardenBedGameController : WateringGame
{
    public static readonly IReadOnlyList<string> ReplicsIds = ["Common.CallToAction.Zimble.nu_davaj_zhe", "Vavo_14_3_amazed_2", "Vavo_14_3_amazed_3"];

    /// <summary>Seconds from one bed to the next, and from a step to what is said about it.</summary>
    const float Next = 0.25f, Moment = 1;

    int gardenStage;

    public List<GardenBed> GardenBeds { get; init; } = [];
    /// <summary>The hand leads the can there.</summary>
    public SceneObject? GardenBed { get; set; }
    public CharacterAnimationController characterVavo { get; set; } = null!;
    public Sound? GrowSound1 { get; set; }
    public Sound? GrowSound2 { get; set; }

    protected override SceneObject? Plant => GardenBed;
    protected override GestureTypeEnum Asks => GestureTypeEnum.CallForAction;

    protected override bool GrowStep()
    {
        gardenStage++;
        for (var i = 0; i < GardenBeds.Count; i++) GardenBeds[i].Grow(gardenStage, i * Next);
        if (gardenStage == 1)
        {
            Play(GrowSound1);
            After(Moment, () => Marvel(GestureTypeEnum.TalkInterrupt1, ReplicsIds[1]));
        }
        if (gardenStage == 2)
            After(Moment, () =>
            {
                Marvel(GestureTypeEnum.TalkInterrupt4, ReplicsIds[2]);
                Play(GrowSound2);
            });
        if (gardenStage != finalStage) return false;
        After(Moment, Grown);
        return true;
    }

    void Marvel(GestureTypeEnum gesture, string line)
    {
        if (characterVavo.Alive() is null) return;
        _ = new ActionGesture(characterVavo, gesture);
        _ = new ActionSpeak(characterVavo, ServiceLocator.Resolve<Game.Audio.AudioService>()?.GetVoiceAudioClip(line), highPriority: true);
    }

    void Play(Sound? sound) => Object.PlayOnce(sound);
}
