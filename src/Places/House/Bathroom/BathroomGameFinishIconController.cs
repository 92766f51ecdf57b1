namespace Places.House.Bathroom;

/// <summary>The picture in the ring jumps for joy when a part of the work is done.</summary>
public sealed class BathroomGameFinishIconController : Component, INodeActivated
{
    public Animator Animator { get; set; } = null!;
    public Template? Effect { get; set; }

    public void Init(float num)
    {
        Animator.Fire("Bump");
        ServiceLocator.Resolve<EffectsPlayerService>()?.CreateEffect(Effect, Object.Position, Object.Parent, autoRemove: true);
    }
}
