namespace Stage;

/// <summary>A child who waits for the game's hint hand and then does as it shows.</summary>
sealed class PatientChild : Component
{
    const float Looks = 1.5f, Time = 0.8f;
    /// <summary>From one finger to the next, in pixels.</summary>
    public static Vector3 Apart { get; } = new(110, 40, 0);

    double seen = -1;

    public override void OnFrame()
    {
        if (Hint.Way.Count == 0) seen = -1;
        else if (seen < 0) seen = Clock.RealNow;
        if (seen < 0 || Clock.RealNow - seen < Looks || HandScript.Busy) return;
        DoAsShown(Time);
        seen = -1;
    }

    /// <summary>False when no hand is shown.</summary>
    public static bool DoAsShown(float time)
    {
        if (Hint.Way is not { Count: > 0 } way) return false;
        if (way.Count == 1)
        {
            Hands.Script.Tap(way[0]);
            return true;
        }
        for (var i = 0; i < Hint.Fingers; i++)
        {
            var beside = i * Apart;
            var hand = Hands.Script.With(i).Press(i == 0 ? way[0] : way[0].Pixel + beside).Wait(0.05f);
            foreach (var place in way.Skip(1)) hand.Move(i == 0 ? place : place.Pixel + beside, time);
            hand.Wait(0.05f).Release();
        }
        return true;
    }
}
