namespace Places.Games.Learning.GeometryGame;

/// <summary>A late wave of the storm. It runs up the whole beach and back into the sea.</summary>
sealed class StormWave : Component
{
    const float Coming = 0.8f, Going = 1.3f;

    /// <summary>Its place when it is in the sea, and when it covers the beach.</summary>
    public float Out { get; set; } = 1500;
    public float In { get; set; } = 60;

    public override void OnWake() => Object.Active = false;

    /// <param name="over">Called when it covers everything.</param>
    public void Wash(Action over)
    {
        Object.Active = true;
        Object.LocalPosition = new(0, Out, 0);
        Object.MoveY(In, Coming, local: true).Ease(Ease.SineOut).Then(() =>
        {
            over();
            Object.MoveY(Out, Going, local: true).Ease(Ease.SineIn).Then(() => Object.Active = false);
        });
    }
}
