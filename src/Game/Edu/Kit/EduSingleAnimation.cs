namespace Game.Edu.Kit;

/// <summary>A short reaction of one thing. It reports nothing back: whoever starts it knows himself when he goes on.</summary>
public abstract class EduSingleAnimation : Component
{
    public abstract void StartAnim();
}

/// <summary>The thing jumps up in size and settles.</summary>
public sealed class EduSingleAnimation_bump : EduSingleAnimation
{
    /// <summary>The share by which it grows along each axis.</summary>
    public Vector3 amount { get; set; } = new(1.1f);
    public float time { get; set; } = 0.5f;

    public override void StartAnim() => Object.Punch(amount, time);
}
