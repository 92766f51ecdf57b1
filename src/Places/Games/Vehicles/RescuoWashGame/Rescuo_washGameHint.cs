namespace Places.Games.Vehicles.RescuoWashGame;

/// <summary>A hand that shows the way of a tool again and again, as long as no finger is on the screen.</summary>
public sealed class Rescuo_washGameHint : Component
{
    const float Patience = 3, Rest = 0.5f;

    InputService? input;
    Routine? cycle;
    IReadOnlyList<Vector3> handPath = [];
    float animTime;
    bool isActive;

    public SceneObject hintHand { get; set; } = null!;

    public void Init(IReadOnlyList<Vector3> handPath, float time) => (this.handPath, animTime) = (handPath, time);

    public override void OnStart()
    {
        input = ServiceLocator.Resolve<InputService>();
        input?.OnMouseUp += StartHint;
        input?.OnMouseDown += StopHint;
    }

    public override void OnDestroyed()
    {
        input?.OnMouseUp -= StartHint;
        input?.OnMouseDown -= StopHint;
        if (cycle is not null) Hint.Hide();
    }

    public void SetActive(bool isActive)
    {
        this.isActive = isActive;
        if (isActive) StartHint();
        else StopHint();
    }

    public void StartHint()
    {
        if (isActive && cycle is null) cycle = StartRoutine(Cycle());
    }

    public void StopHint()
    {
        if (cycle is null) return;
        cycle.Stop();
        cycle = null;
        HideHand();
    }

    IEnumerator<Wait> Cycle()
    {
        var way = Rail.Straight([.. handPath]);
        while (true)
        {
            yield return Wait.Seconds(Patience);
            hintHand.Position = handPath[0];
            hintHand.Active = true;
            // The stage's hands follow the same way.
            Hint.Show([.. handPath.Select(point => Spot.Of(() => Camera.Main?.ToScreen(point) ?? default))]);
            yield return Wait.Seconds(Rest);
            hintHand.MoveAlong(way, animTime).Ease(Ease.Linear);
            yield return Wait.Seconds(animTime + Rest);
            HideHand();
        }
    }

    void HideHand()
    {
        Hint.Hide();
        hintHand.StopMotion();
        hintHand.Active = false;
    }
}
