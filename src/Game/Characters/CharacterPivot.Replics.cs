using Game.Effects;

namespace Game.Characters;

public sealed partial class CharacterPivot
{
    /// <summary>The last of the sounds that come in turn, whatever the name was.</summary>
    public string? LastLinearAnimatorReplicPlayed { get; private set; }

    /// <summary>The next one of the friend's sounds of that name.</summary>
    public Sound? GetLinearAnimatorClip(string soundId)
    {
        var clips = EffectsBank.Instance.Of(CharacterName)?.LinearAnimatorReplics.Find(r => r.Name == soundId)?.Clips;
        if (clips is not { Count: > 0 }) return null;
        // Before the first line the index is -1, so the first call plays line 0.
        var next = (LastLinearAnimatorReplicPlayed is { } last ? clips.IndexOf(last) + 1 : 0) % clips.Count;
        LastLinearAnimatorReplicPlayed = clips[next];
        return Media.Find<Sound>(clips[next]);
    }
}
