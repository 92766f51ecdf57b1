/*
 * Runs the rinse: StartPhase shows the hint and sends the washer in, and the washer's
 * OnWashComplete then leads to Complete.
 */
namespace Places.Games.Vehicles.RescuoWashGame;

/// <summary>At last water rinses the lather off.</summary>
public sealed class WashGame_flushing : WashGamePhase
{
    SceneObject frothTexture = null!;

    public WashGame_washer washer { get; set; } = null!;
    /// <summary>Follows the washer and uncovers the car.</summary>
    public SpriteMask washerMask { get; set; } = null!;

    /// <summary>
    /// Must come before the rinse ends, as Complete switches this lather off together with the
    /// mask.
    /// </summary>
    public void Init(SceneObject frothTexture) => this.frothTexture = frothTexture;

    public override void StartPhase()
    {
        ShowHint(5);
        washer.OnWashComplete += Complete;
        washer.Show();
    }

    void Complete()
    {
        source.PlayOnce(completeClip);
        washerMask.Object.Active = frothTexture.Active = false;
        OnPhaseComplete.Send();
        hintController.SetActive(false);
    }
}
