namespace Game.Characters;

/// <summary>The friends of the scene, in the order in which they woke.</summary>
public sealed class CharactersService : ComponentService
{
    /// <summary>Seconds. So long at most whoever ends a scene lets them speak on.</summary>
    public const float LongestSentence = 10;
    /// <summary>Seconds between the parts of a sentence at most.</summary>
    const float Breath = 0.4f;

    readonly List<CharacterBehaviorController> characters = [];
    float silence = Breath;

    public IReadOnlyList<CharacterBehaviorController> Characters => characters;
    public static bool SomebodySpeaks => SomebodySpeaksBut(null);
    /// <summary>True also between the parts of a sentence.</summary>
    public static bool InMidSentence => ServiceLocator.Resolve<CharactersService>() is { silence: < Breath };

    public override void OnFrame() => silence = SomebodySpeaks ? 0 : silence + Clock.Delta;

    /// <summary>Whether anybody else than this friend speaks, or begins to in the next frame. Two who ask in the same frame would otherwise both find it quiet.</summary>
    public static bool SomebodySpeaksBut(SceneObject? friend)
    {
        if (ServiceLocator.Resolve<CharactersService>() is not { } all) return false;
        foreach (var other in all.characters)
            if (other.Object != friend && (other.Object.Get<CharacterPivot>()?.AudioSource is { Playing: true } || other.Object.Get<CharacterAnimationController>() is { IsAboutToSpeak: true })) return true;
        return false;
    }

    /// <summary>Whoever else is speaking breaks off, so that this friend can be understood.</summary>
    public void HushAllBut(CharacterNamesEnum name)
    {
        foreach (var friend in characters)
            if (friend.CharacterName != name && friend.Object.Get<CharacterAnimationController>() is { } body && body.HasActiveAction<ActionSpeak>()) _ = new ActionSpeak(body, null);
    }

    public void AddCharacter(CharacterBehaviorController character)
    {
        if (!characters.Contains(character)) characters.Add(character);
    }

    public void RemoveCharacter(CharacterBehaviorController character) => characters.Remove(character);

    public CharacterBehaviorController? GetCharacterByName(CharacterNamesEnum name) => characters.Find(c => c.CharacterName == name);
    public CharacterBehaviorController? GetFirstCharacter() => characters.Count > 0 ? characters[0] : null;

    /// <summary>Those who are switched on.</summary>
    public List<CharacterBehaviorController> GetAllCharacters() => characters.FindAll(c => c.Enabled && c.Object.ActiveInTree);
}
