using Game.Characters.Looks;

namespace Places.Games.Learning.MemoGame;

/// <summary>Makes the tail of a friend disappear in a puff of smoke, and come back bigger than it was.</summary>
[Order(60)] // after the clips, which know nothing of it
public sealed class VanishingTail : Component
{
    SceneObject tail = null!;
    float size = 1;

    public override void OnWake() => tail = Object.Find(Bone.Tail1)!;

    public void Vanish() => To(0, 0.12f, Ease.QuadIn, Sounds.Pop_1);
    /// <summary>Only when it has disappeared.</summary>
    public void Return()
    {
        if (size < 1) To(1, 1.2f, Ease.ElasticOut, Sounds.Boing_2);
    }

    void To(float wanted, float seconds, Ease how, string sound)
    {
        ServiceLocator.Resolve<EffectsPlayerService>()?.CreateEffect(Bursts.Puff, tail.Position, autoRemove: true)?.LocalScale = new(0.6f);
        Object.Get<CharacterPivot>()?.PlayFx(Media.Find<Sound>(sound));
        Object.Value(size, wanted, seconds, now => size = now).Ease(how);
    }

    // Nothing may be quite flat, or it has no light.
    public override void OnLateFrame() => tail.LocalScale = new(MathF.Max(size, 0.01f));
}
