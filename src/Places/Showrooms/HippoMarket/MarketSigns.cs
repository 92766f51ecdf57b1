using Game.Input.Pads;

namespace Places.Showrooms.HippoMarket;

/// <summary>The signs on the counter. Each of them opens its shelf.</summary>
public sealed class MarketSigns : Component
{
    static readonly string[] Names = [Pictures.SignSnacks, Pictures.SignBells, Pictures.SignHats];

    public PadGroupController Signs { get; set; } = null!;
    public IReadOnlyList<Shelf> Shelves { get; set; } = [];

    public override void OnStart()
    {
        Signs.CreatePadWithIconNames(Names, iconType: PadIconType.PadSkin, offsetCoeff: 0.72f, scale: 0.92f);
        Signs.OnPadClicked += click => Open(click.Index);
        Signs.ShowAll(PadGroupAnimationType.Line);
        After(0.4f, () => Open(0));
    }

    void Open(int index)
    {
        for (var i = 0; i < Shelves.Count; i++)
        {
            Shelves[i].Open(i == index);
            // The sign of the open shelf is brighter.
            Signs.PadByIndex(i)!.skin.Tint = i == index ? Color.White : Color.Of("#D9CFE0");
        }
    }
}
