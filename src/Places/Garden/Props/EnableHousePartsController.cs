namespace Places.Garden.Props;

/// <summary>Lamps, flags and whatever else comes on when a house is lived in. Any number switches them on.</summary>
public sealed class EnableHousePartsController : SpokenProp
{
    public override void Init(float num)
    {
        Speak();
        foreach (var part in parts) part.Active = true;
        PlayEffect();
    }
}
