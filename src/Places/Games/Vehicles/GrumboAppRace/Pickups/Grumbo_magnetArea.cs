namespace Places.Games.Vehicles.GrumboAppRace.Pickups;

/// <summary>A wide ring around the child's truck. After a magnet, coins and diamonds that come into it fly to the truck.</summary>
public sealed class Grumbo_magnetArea : Component
{
    Routine? enbaleRoutine;

    /// <summary>The share of the remaining way that a coin flies in a second.</summary>
    public float speed { get; set; } = 7;
    public float magnetTime { get; set; } = 10;

    public List<SceneObject> coins { get; } = [];
    public bool isActive { get; private set; }

    /// <summary>Another magnet begins the time anew and keeps what is already on its way.</summary>
    public void Activate()
    {
        enbaleRoutine?.Stop();
        enbaleRoutine = StartRoutine(Pull());
    }

    IEnumerator<Wait> Pull()
    {
        isActive = true;
        yield return Wait.Seconds(magnetTime);
        isActive = false;
        coins.Clear();
    }

    public override void OnTriggerStart(Collider other)
    {
        if (!isActive || other.Object.Get<Grumbo_pickup>() is not ({ } thing and (Grumbo_coin or Grumbo_diamond))) return;
        thing.Pulled = true;
        coins.Add(other.Object);
    }

    public override void OnFrame()
    {
        var share = Calc.Clamp01(Clock.Delta * speed);
        foreach (var coin in coins)
            if (coin.Alive() is { } thing) thing.Position = Vector3.Lerp(thing.Position, Object.Position with { Z = thing.Position.Z }, share);
    }
}
