using Game.Characters.Friends;

namespace Game.Effects;

/// <summary>One effect of a friend.</summary>
/// <param name="SynchronizeWithCharacter">It goes along with him.</param>
/// <param name="AutoRemove">It removes itself when it has ended.</param>
/// <param name="Offset">From where he stands.</param>
public sealed record EffectSettings(string Name, Template Template, bool SynchronizeWithCharacter = false, bool AutoRemove = true, Vector3 Offset = default);

/// <summary>Sounds that a clip plays in turn, one each time that it asks for the name.</summary>
public sealed record LinearAnimatorReplicsSettings(string Name, List<string> Clips);

public sealed record CharacterEffectsBank(CharacterNamesEnum Name, List<EffectSettings> Effects, List<LinearAnimatorReplicsSettings> LinearAnimatorReplics);

/// <summary>The effects that belong to each friend, by name.</summary>
public sealed partial class EffectsBank
{
    public static EffectsBank Instance { get; } = new();

    public List<CharacterEffectsBank> Characters { get; } = FriendEffects.All();

    public CharacterEffectsBank? Of(CharacterNamesEnum name) => Characters.Find(c => c.Name == name);
}
