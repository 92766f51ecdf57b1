namespace Places.Games.Vehicles.GrumboAppRace.Pickups;

/// <summary>A heap of sweets that trucks push about. It fades soon after the first truck, so that it is in nobody's way.</summary>
public class Grumbo_candies : Grumbo_pickup
{
    public Grumbo_activateTrigger? activateTrigger { get; set; }
    public List<FlatBody> candies { get; set; } = [];
    public float fadeTime { get; set; } = 2;
    public Sound? clip { get; set; }

    public override void OnWake()
    {
        base.OnWake();
        if (activateTrigger is not null) activateTrigger.OnActivate += OnActivateHandler;
    }

    public virtual void OnActivateHandler()
    {
        Log.Info("Grumbo: candies activate");
        Play(clip);
        StartRoutine(Fade());
    }

    IEnumerator<Wait> Fade()
    {
        yield return Wait.Seconds(1);
        foreach (var candy in candies) candy.Object.FadeTo(0, fadeTime).Ease(Ease.Linear);
        yield return Wait.Seconds(fadeTime / 4);
        foreach (var candy in candies)
        {
            candy.Object.Get<Collider>()?.Enabled = false;
            (candy.Kind, candy.Velocity) = (BodyKind.Kinematic, default);
        }
        yield return Wait.Seconds(fadeTime * 3 / 4);
        foreach (var candy in candies) candy.Object.Active = false;
    }
}
