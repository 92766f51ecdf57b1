using Game.Characters.Friends;

namespace Game.Effects;

/// <summary>One effect of a friend.</summary>
/// <param name="SynchronizeWithCharacter">True when it moves with him.</param>
/// <param name="AutoRemove">True when it is destroyed after its end.</param>
/// <param name="Offset">Its place relative to the friend.</param>
public sealed record EffectSettings(string Name, Template Template, bool SynchronizeWithCharacter = false, bool AutoRemove = true, Vector3 Offset = default);

/// <summary>Sounds that take turns: each time a clip asks for the name, the next one is played.</summary>
public sealed record LinearAnimatorReplicsSettings(string Name, List<string> Clips);

public sealed record CharacterEffectsBank(CharacterNamesEnum Name, List<EffectSettings> Effects, List<LinearAnimatorReplicsSettings> LinearAnimatorReplics);

/// <summary>The effects that belong to each friend, by name.</summary>
public sealed partial class EffectsBank
{
    public static EffectsBank Instance { get; } = new();

    public List<CharacterEffectsBank> Characters { get; } = FriendEffects.All();

    public CharacterEffectsBank? Of(CharacterNamesEnum name) => Characters.Find(c => c.Name == name);
}
