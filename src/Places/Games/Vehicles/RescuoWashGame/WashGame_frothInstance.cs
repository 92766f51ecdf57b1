namespace Places.Games.Vehicles.RescuoWashGame;

/// <summary>A blob of foam on the car: the foam maker makes it grow, the sponge wipes it away.</summary>
public sealed class WashGame_frothInstance : Component
{
    /// <summary>The drawings are large, so that they stay crisp while they swell.</summary>
    const float FullSize = 0.3f;

    Collider col = null!;
    Sprite rend = null!;

    /// <summary>True while a tool can still do something to it.</summary>
    public bool IsInteractive => col.Enabled;

    public override void OnWake() => (col, rend) = (Object.GetBelow<Collider>(sleeping: true)!, Object.GetBelow<Sprite>(sleeping: true)!);

    public void SetInteractive(bool isActive) => col.Enabled = isActive;

    public void Show()
    {
        SetInteractive(false);
        Log.Info("WashGame_soaping: show forth");
        rend.Object.ScaleTo(FullSize, 1).Ease(Ease.ElasticOut);
        Object.Value(0, 1, 0.5f, ChangeAlpha);
        Object.GetAbove<TicklishCar>()?.Feel(this, 0.5f);
    }

    public void Hide()
    {
        SetInteractive(false);
        rend.Object.ScaleTo(0, 1).Ease(Ease.BackIn);
        Object.Value(1, 0, 0.5f, ChangeAlpha).Delay(0.5f);
        Object.GetAbove<TicklishCar>()?.Feel(this, 1);
    }

    public void ChangeAlpha(float a) => rend.Tint = rend.Tint with { A = a };
}
