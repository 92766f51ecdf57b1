namespace Places.Garden.Props;

/// <summary>A scene fades into white within a second. Any number begins it.</summary>
public sealed class HidingScene : Component, INodeActivated
{
    float time;
    bool isActive;

    /// <summary>Gone at once.</summary>
    public SceneObject? HidingParts { get; set; }
    /// <summary>Seen until it is white.</summary>
    public SceneObject? FadingParts { get; set; }
    public Model? FadingPartsRenderer { get; set; }
    /// <summary>White before and behind the stage.</summary>
    public Model WhitePlane { get; set; } = null!;
    public Model WhiteBack { get; set; } = null!;
    /// <summary>What the white surfaces are made of afterwards.</summary>
    public Material PlaneMaterial { get; set; } = new();
    public Material BackMaterial { get; set; } = new();

    public void Init(float num)
    {
        HidingParts.Alive()?.Active = false;
        FadingParts.Alive()?.Active = true;
        WhitePlane.Enabled = true;
        WhiteBack.Object.Active = true;
        SetColors(0);
        (time, isActive) = (0, true);
    }

    public override void OnFrame()
    {
        if (!isActive) return;
        time += Clock.Delta;
        if (time >= 1)
        {
            (time, isActive) = (1, false);
            FadingParts.Alive()?.Active = false;
            (WhitePlane.Material, WhiteBack.Material) = (PlaneMaterial, BackMaterial);
        }
        SetColors(time);
    }

    void SetColors(float white)
    {
        Fade(FadingPartsRenderer, 1 - white);
        Fade(WhitePlane, white);
        Fade(WhiteBack, white);
    }

    static void Fade(Model? model, float alpha)
    {
        if (model.Alive() is null) return;
        var material = model!.Own();
        material.Color = material.Color.Fade(alpha);
    }
}
