namespace Places.Games.Vehicles.LogicColorsCarGame;

/// <summary>A thing on the sand that hops aside when a towel or the tray comes near.</summary>
sealed class MakesWayOnSand : Component
{
    const float Towel = 1.05f, Hop = 0.45f;

    Tween? hop;

    public BeachView View { get; set; } = null!;
    public IReadOnlyList<MakesWayOnSand> Others { get; set; } = [];
    public float Radius { get; set; }
    /// <summary>How far behind it the ground is hidden. A parasol mustn't hide the road.</summary>
    public float Hides { get; set; }

    bool Disturbs(Vector3 place) => View.InTheWay(place, Towel + Radius) || Hides > 0 && View.OnRoad(place + new Vector3(0, 0, Hides), Towel + Radius);

    bool IsFree(Vector3 place)
    {
        if (Disturbs(place)) return false;
        foreach (var other in Others) if (other != this && other.Alive() is not null && Vector3.Distance(other.Object.Position, place) < Radius + other.Radius) return false;
        return true;
    }

    public override void OnFrame()
    {
        if (hop is not { Running: true } && Disturbs(Object.Position)) Leave();
    }

    void Leave()
    {
        var here = Object.Position;
        var there = Enumerable.Range(1, 60).Select(i => here + new Vector3(MathF.Sin(i * 2.4f), 0, MathF.Cos(i * 2.4f)) * (i * 0.16f)).FirstOrDefault(IsFree, here);
        hop = Object.Value(0, 1, Hop, share => Object.Position = Vector3.Lerp(here, there, share) + new Vector3(0, 0.6f * Calc.Arc(share), 0));
    }
}
