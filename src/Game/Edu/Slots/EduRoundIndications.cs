namespace Game.Edu.Slots;

/// <summary>Shows how many there are, in digits, up to 99.</summary>
public sealed class EduCountIndication : Component
{
    /// <summary>The pictures of the digits; that of 3 stands at 3.</summary>
    public Picture[] count { get; set; } = [];
    public Sprite? oneCipherRend { get; set; }
    public Sprite? twoCipherRend_0 { get; set; }
    public Sprite? twoCipherRend_1 { get; set; }

    public void UpdateCount(int value)
    {
        if (value < 0) return;
        Put(oneCipherRend, value < 10, value % 10);
        Put(twoCipherRend_0, value >= 10, value / 10 % 10);
        Put(twoCipherRend_1, value >= 10, value % 10);
    }

    void Put(Sprite? place, bool shown, int digit)
    {
        place.Alive()?.Object.Active = shown;
        if (shown) place.Alive()?.Picture = count[digit];
    }
}

/// <summary>Shows the colour that a round has.</summary>
public sealed class EduColorIndication : Component
{
    EduBaseGameController? controller;
    Sprite? renderer;

    public Dictionary<EduIndicationColor, Color> Colors { get; } = new()
    {
        [EduIndicationColor.White] = Color.White, [EduIndicationColor.Red] = Color.Of("#F2384F"), [EduIndicationColor.Yellow] = Color.Of("#FFD52E"),
        [EduIndicationColor.Purple] = Color.Of("#AE80F2"), [EduIndicationColor.Turquoise] = Color.Of("#35C9B8")
    };

    public override void OnWake()
    {
        if ((controller = Object.GetAbove<EduBaseGameController>()) is null) Log.Error("EduColorIndication: controller not find");
        else if ((renderer = Object.Get<Sprite>()) is null) Log.Error("EdiColorIndication: renderer component not find, attach it to this GO");
        else controller.OnRoundStart += SetColorByRoundData;
    }

    public override void OnDestroyed() => controller?.OnRoundStart -= SetColorByRoundData;

    public void SetColorByRoundData(RoundData data)
    {
        Object.Active = data.indicationColor != EduIndicationColor.Empty;
        if (Colors.TryGetValue(data.indicationColor, out var color)) renderer!.Tint = color;
    }
}
