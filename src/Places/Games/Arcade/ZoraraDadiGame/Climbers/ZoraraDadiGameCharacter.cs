using Places.Games.Arcade.ZoraraDadiGame.Column;

namespace Places.Games.Arcade.ZoraraDadiGame.Climbers;

/// <summary>A friend who climbs. He tells on what he lands, and when he meets the other one.</summary>
public sealed class ZoraraDadiGameCharacter : Component
{
    const float MeetingRange = 0.5f;

    bool collided, end;
    ZoraraDadiGamePlatform? lastTouchPlatform;

    /// <summary>True for the one whom the child steers.</summary>
    public bool IsPlayer { get; set; }
    /// <summary>False while he falls out of the picture: then nothing breaks under him.</summary>
    public bool Activated { get; set; } = true;
    /// <summary>The friend whom he can catch.</summary>
    public SceneObject? SecondCharacter { get; set; }

    public Signal<ZoraraDadiGamePlatform> OnCollideWithPlatform { get; set; } = new();
    public Signal OnCollideWithSecondCharacter { get; set; } = new();

    public void CollideWithPlatform(ZoraraDadiGamePlatform platform)
    {
        if (!end) lastTouchPlatform = platform;
        OnCollideWithPlatform.Send(platform);
    }

    public ZoraraDadiGamePlatform? GetLastTouchPlatform() => lastTouchPlatform;

    /// <summary>From now on this one counts, whatever he lands on.</summary>
    public void SetLastTouchPlatform(ZoraraDadiGamePlatform platform) => (lastTouchPlatform, end) = (platform, true);

    public override void OnFrame()
    {
        if (collided || SecondCharacter.Alive() is not { } other || Vector2.Distance(other.Position.Flat(), Object.Position.Flat()) >= MeetingRange) return;
        collided = true;
        OnCollideWithSecondCharacter.Send();
    }
}
