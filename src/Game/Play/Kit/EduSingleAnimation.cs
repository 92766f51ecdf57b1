namespace Game.Play.Kit;

/// <summary>
/// A short reaction of one thing: <c>toy.Get&lt;EduSingleAnimation&gt;()?.StartAnim();</c> It reports nothing back: whoever starts it knows himself when he goes on.
/// </summary>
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

/// <summary>It trembles.</summary>
public sealed class EduSingleAnimation_shake : EduSingleAnimation
{
    public static readonly Vector3 Little = new(0.05f, 0, 0);

    public override void StartAnim() => Object.Shake(Little);
}

/// <summary>The animals do what they do when they are touched.</summary>
public sealed class EduSingleAnimation_animal : EduSingleAnimation
{
    public override void StartAnim() => Object.ClickAnimals();
}

/// <summary>Says one of several sounds.</summary>
public sealed class EduSingleAnimation_playFX : EduSingleAnimation
{
    public Speaker? source { get; set; }
    public Sound[] clips { get; set; } = [];

    public override void StartAnim()
    {
        if (clips.Length > 0) source.Alive()?.PlayOnce(World.Looks.Of(clips));
    }
}

/// <summary>The plate behind it gets another picture.</summary>
public sealed class EduSingleAnimation_colorBack : EduSingleAnimation
{
    public Sprite? backRend { get; set; }
    public Picture? targetSprite { get; set; }

    public override void StartAnim() => backRend.Alive()?.Picture = targetSprite;
}

/// <summary>Fingers don't feel it any more.</summary>
public sealed class EduSingleAnimation_disableInteractive : EduSingleAnimation
{
    public override void StartAnim() => Object.Get<Collider>()?.Enabled = false;
}

/// <summary>Several reactions at once.</summary>
public class EduSingleAnimation_combine : EduSingleAnimation
{
    public EduSingleAnimation[] animationsList { get; set; } = [];

    public override void StartAnim()
    {
        foreach (var reaction in animationsList) reaction.StartAnim();
    }
}

/// <summary>What a thing does when a finger comes down on it.</summary>
public sealed class EduTouchEventAnimation : EduSingleAnimation_combine;
