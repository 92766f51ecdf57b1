namespace Game.Play.Kit;

public enum EduSoundType { None, RightReaction, WrongReaction, Hide, Show }

/// <summary>The sounds of one thing.</summary>
public sealed class EduSoundContainer : Component
{
    public Sound? RightReactionSound { get; set; }
    public Sound? WrongReactionSound { get; set; }
    public Sound? ItemShowSound { get; set; }
    public Sound? ItemHideSound { get; set; }

    public Sound? Of(EduSoundType type) => type switch
    {
        EduSoundType.RightReaction => RightReactionSound,
        EduSoundType.WrongReaction => WrongReactionSound,
        EduSoundType.Hide => ItemHideSound,
        EduSoundType.Show => ItemShowSound,
        _ => null
    };
}

/// <summary>Plays the short sounds of a game, some of which belong to its things.</summary>
public sealed class EduSoundController : Component
{
    public Speaker? audioSource { get; set; }

    public void PlaySound(Sound? clip) => audioSource.Alive()?.PlayOnce(clip);

    /// <summary>Plays the sounds of these things all at once, each thing's equal ones only once.</summary>
    public void PlaySound(IReadOnlyList<SceneObject>? targets, EduSoundType type)
    {
        foreach (var target in targets ?? [])
            foreach (var clip in target.AllBelow<EduSoundContainer>(sleeping: true).Select(c => c.Of(type)).OfType<Sound>().Distinct())
                PlaySound(clip);
    }
}
