namespace Places.Games.Drawing.FacesGame;

/// <summary>What is shown above a friend.</summary>
public enum ReactionEffectType { None, Yes, No }

/// <summary>One of three things hangs over each friend's door.</summary>
public sealed record FacesGameReactionEffectSettings(CharacterBehaviorController character, SceneObject EffectNeutral, SceneObject EffectYes, SceneObject EffectNo);

// What moves in a round: the thing in the middle, and the trays that bring the friends out of their doors.
public sealed partial class FacesGameController
{
    const float Large = 1.5f, Small = 0.5f;

    SceneObject? spawnedObject;

    /// <summary>The thing appears under this, and <see cref="ObjectSpawnPositionParent"/> carries it from one place to the next.</summary>
    public SceneObject ObjectSpawnPosition { get; set; } = null!;
    public SceneObject ObjectSpawnPositionParent { get; set; } = null!;
    /// <summary>Out of sight, before everybody's eyes, and where it stays while the child chooses.</summary>
    public Vector3 objectPos1 { get; set; }
    public Vector3 objectPos2 { get; set; }
    public Vector3 objectPos3 { get; set; }
    public Template? ItemAppearEffect { get; set; }
    public Template? ItemHideEffect { get; set; }
    public Sound? ItemAppear1Sound { get; set; }
    public Sound? ItemAppear2Sound { get; set; }
    public Sound? PlatformSlideSound { get; set; }
    public Sound? RightChoiceSound { get; set; }
    public Sound? WrongChoiceSound { get; set; }
    public Sound? ConfettiSound { get; set; }
    public IReadOnlyList<Platform> Platforms { get; set; } = [];
    public IReadOnlyList<FacesGameReactionEffectSettings> ReactionEffects { get; set; } = [];

    void ResetStage()
    {
        foreach (var platform in Platforms) platform.Object.Position = platform.Start;
    }

    IEnumerator<Wait> Round()
    {
        ObjectSpawnPositionParent.MoveTo(objectPos1, 1).Ease(Ease.Linear);
        foreach (var platform in Platforms) platform.Object.MoveTo(platform.Start, 1).Ease(Ease.Linear);
        yield return Wait.Seconds(1);
        foreach (var friend in Characters) React(friend, ReactionEffectType.None);
        ChooseUnit();
        ShowTask();
        ObjectSpawnPosition.ScaleTo(Large, 1);
        ObjectSpawnPositionParent.MoveTo(objectPos2, 1).Ease(Ease.BounceOut);
        yield return Wait.Seconds(0.2f);
        PlaySoundOneShot(ItemAppear1Sound);
        if (spawnedObject is not null) PlayEffect(ItemAppearEffect, spawnedObject);
        yield return Wait.Seconds(1.8f);
        yield return Wait.Until(() => !isSpeakingTask);
        PlaySoundOneShot(ItemAppear2Sound);
        ObjectSpawnPosition.ScaleTo(Small, 1);
        ObjectSpawnPositionParent.MoveTo(objectPos3, 1);
        yield return Wait.Seconds(1);
        foreach (var platform in Platforms) platform.Object.MoveTo(platform.End, 1).Ease(Ease.BackOut);
        PlaySoundOneShot(PlatformSlideSound);
    }

    void ShowTask()
    {
        if (spawnedObject is not null)
        {
            PlayEffect(ItemHideEffect, spawnedObject);
            spawnedObject.Destroy();
        }
        spawnedObject = currentObjectInfo?.sceneObject.Create(ObjectSpawnPosition);
        (isSpeakingTask, gameActive) = (true, false);
        Tell();
    }

    void React(CharacterBehaviorController friend, ReactionEffectType reaction)
    {
        foreach (var over in ReactionEffects.Where(effects => effects.character == friend))
        {
            over.EffectNeutral.Active = reaction == ReactionEffectType.None;
            over.EffectYes.Active = reaction == ReactionEffectType.Yes;
            over.EffectNo.Active = reaction == ReactionEffectType.No;
        }
    }
}
