namespace Places.Games.Arcade.SkyscraperGame;

/// <summary>The rope from which the next floor hangs. It swings for ever, and comes down from above the picture when it is needed.</summary>
public sealed class SkyScrapperHandlePosControl : Component
{
    public enum HandleState { Default, Hide, Show }

    /// <summary>How far above its working place it hides, in units.</summary>
    const float Above = 3;
    /// <summary>How much it still swings when it waits for a child.</summary>
    const float Rest = 0.08f;

    float maxAngle = 30, speed = 20, counter, calm, restsAt;
    float? waitsAt;
    double began;

    /// <summary>Its working place, at the top of the picture.</summary>
    public SceneObject screenTopPoint { get; set; } = null!;
    /// <summary>By how much the counter grows in each frame.</summary>
    public float additional { get; set; } = 0.1f;
    public HandleState currentState { get; private set; } = HandleState.Hide;

    /// <param name="maxAngle">Degrees from one side to the other.</param>
    /// <param name="speed">Degrees per second.</param>
    public void Init(float maxAngle, float speed) => (this.maxAngle, this.speed, began) = (maxAngle, speed, Clock.Now);

    public void SetHandleState(HandleState state)
    {
        if (state != currentState) (currentState, counter) = (state, 0);
    }

    /// <summary>Comes to rest at this angle and waits there for a child who finds the right moment hard. With null it swings on.</summary>
    public void WaitAt(float? angle) => waitsAt = angle;

    /// <summary>How often it has swung across since it began.</summary>
    float Swings => (float)(Clock.Now - began) * speed / maxAngle;

    /// <summary>Seconds until it passes this angle again, but at least as many as given.</summary>
    public float SecondsUntil(float angle, float least)
    {
        if (waitsAt is not null) return least;
        var (now, crossing) = (Swings, MathF.Acos(Math.Clamp(-2 * angle / maxAngle, -1, 1)) / MathF.PI);
        var soonest = now + least * speed / maxAngle;
        // It passes once on the way there and once on the way back.
        var next = MathF.Min(After(crossing), After(-crossing));
        return (next - now) * maxAngle / speed;

        float After(float place) => place + 2 * MathF.Ceiling((soonest - place) / 2);
    }

    public override void OnFrame()
    {
        var swing = -maxAngle / 2 * MathF.Cos(Swings * MathF.PI);
        calm = Calc.MoveTowards(calm, waitsAt is null ? 0 : 1, Clock.Delta);
        if (waitsAt is { } angle) restsAt = angle;
        Object.LocalAngles = new(0, 0, Calc.Lerp(swing, restsAt + swing * Rest, calm * calm * (3 - 2 * calm)));
        var (low, high) = (screenTopPoint.Position, screenTopPoint.Position + new Vector3(0, Above, 0));
        if (currentState != HandleState.Default) counter += additional;
        Object.Position = currentState switch
        {
            HandleState.Show => Calc.MoveTowards(high, low, counter),
            HandleState.Hide => counter >= Above ? high : Calc.MoveTowards(Object.Position, high, counter),
            _ => low
        };
    }
}
