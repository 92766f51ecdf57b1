using Game.Effects.Followers;
using Places.Games.Arcade.ZoraraDadiGame.Climbers;

namespace Places.Games.Arcade.ZoraraDadiGame.Column;

/// <summary>Pushes down who bumps into it, and ducks and blinks for a second.</summary>
public sealed class ZoraraDadiGameObstacle : Component
{
    const float BlinkSeconds = 1, BlinkPace = 3, Ducks = 0.4f, Push = 2;

    float blinkTimeLeft, blinkTime;
    bool isBlinking;
    Color startColor;
    Vector3 originalLocalPos, blinkLocalPos;

    /// <summary>Its body.</summary>
    public Model meshRenderer { get; set; } = null!;
    public Color blinkColor { get; set; }

    public override void OnStart()
    {
        startColor = meshRenderer.Own().Color;
        originalLocalPos = meshRenderer.Object.LocalPosition;
        blinkLocalPos = originalLocalPos - new Vector3(0, Ducks, 0);
    }

    public override void OnTriggerStart(Collider other)
    {
        if (other.Object.GetAbove<ZoraraDadiGameCharacter>() is not { } character || character.Object.Get<FlatBody>() is not { } body) return;
        body.Velocity = new(0, MathF.Min(body.Velocity.Y, 0) - Push);
        if (!isBlinking) StartBlink();
        Object.Get<PatrollEffect>()?.MoveFromCharacterCollision(character.Object);
    }

    public void StartBlink()
    {
        (isBlinking, blinkTimeLeft, blinkTime) = (true, BlinkSeconds, 0);
        Object.Get<Speaker>()?.Play();
    }

    public override void OnFrame()
    {
        if (!isBlinking) return;
        blinkTimeLeft -= Clock.Delta;
        blinkTime += Clock.Delta;
        isBlinking = blinkTimeLeft > 0;
        var share = isBlinking ? Calc.PingPong(blinkTime * BlinkPace, 1) : 0;
        meshRenderer.Own().Color = Color.Lerp(startColor, blinkColor, share);
        meshRenderer.Object.LocalPosition = Calc.Lerp(originalLocalPos, blinkLocalPos, share);
    }
}
