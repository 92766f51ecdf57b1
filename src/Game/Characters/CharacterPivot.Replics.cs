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
        // If the last sound had another name, IndexOf gives -1, and so the first one of this name comes next.
        var next = (LastLinearAnimatorReplicPlayed is { } last ? clips.IndexOf(last) + 1 : 0) % clips.Count;
        LastLinearAnimatorReplicPlayed = clips[next];
        return Media.Find<Sound>(clips[next]);
    }
}
