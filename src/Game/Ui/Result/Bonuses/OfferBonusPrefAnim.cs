namespace Game.Ui.Result.Bonuses;

/// <summary>Moves the bonus scene: it appears at once and slides out to the right.</summary>
public sealed class OfferBonusPrefAnim : Component
{
    const float idlePrefXPos = 140, endPrefXPos = 1300, prefAnimTime = 0.8f;

    Box rect = null!;

    public override void OnWake() => rect = Object.Get<Box>()!;

    public void Show()
    {
        Object.Active = true;
        Object.StopMotion();
        SetPrefXPos(idlePrefXPos);
    }

    public IEnumerator<Wait> Hide()
    {
        Object.Value(idlePrefXPos, endPrefXPos, prefAnimTime, SetPrefXPos).Ease(Ease.BackIn);
        yield return Wait.Seconds(prefAnimTime + 0.5f);
        Log.Info("OfferBonusPrefAnim: end hide bonus");
    }

    void SetPrefXPos(float xPos) => rect.Anchored = rect.Anchored with { X = xPos };

    public override void OnDisabled() => Object.StopMotion();
}
