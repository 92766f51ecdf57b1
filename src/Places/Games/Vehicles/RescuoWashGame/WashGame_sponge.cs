/*
 * Wipes blobs away on touch and reports each by ClearFroth, while its picture follows the base
 * class's calls.
 */
namespace Places.Games.Vehicles.RescuoWashGame;

/// <summary>The sponge: it wipes the foam away and gets squeezed meanwhile.</summary>
public sealed class WashGame_sponge : WashTool
{
    Sprite rend = null!;

    /// <summary>A blob has been wiped away.</summary>
    public Signal ClearFroth { get; set; } = new();

    public Picture? pressed { get; set; }
    public Picture? unpressed { get; set; }
    public IReadOnlyList<Sound?> moveSpoungeClips { get; set; } = [];

    protected override IReadOnlyList<Sound?> WorkClips => moveSpoungeClips;
    protected override Ease Comes => Ease.BackOut;
    protected override Ease Goes => Ease.BackIn;

    public override void OnWake()
    {
        base.OnWake();
        rend = Object.GetBelow<Sprite>()!;
    }

    public override void EnableInteractive()
    {
        base.EnableInteractive();
        rend.Picture = pressed;
    }

    /// <summary>
    /// The base class comes here both when the finger lets go and when the tool leaves, so it flies
    /// off unpressed.
    /// </summary>
    public override void Disable()
    {
        base.Disable();
        rend.Picture = unpressed;
    }

    protected override void Treat(WashGame_frothInstance blob)
    {
        // Hide switches the blob's collider off, so a second touch finds it no longer interactive
        // and isn't counted.
        blob.Hide();
        ClearFroth.Send();
    }
}
