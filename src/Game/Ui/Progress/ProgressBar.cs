namespace Game.Ui.Progress;

/// <summary>
/// A row of things, one for each step. What is done is shown, or gets the full material; what is to come gets the empty one, or is hidden:
/// <c>bar.SetProgress(2);</c>
/// </summary>
public sealed class ProgressBar : Component
{
    public List<SceneObject> Targets { get; set; } = [];
    public Material? FullMaterial { get; set; }
    public Material? EmptyMaterial { get; set; }

    /// <param name="total">How many steps there are, if fewer than <see cref="Targets"/>.</param>
    public void SetProgress(int progress, int total = int.MaxValue)
    {
        for (var i = 0; i < Targets.Count; i++)
        {
            var (target, full) = (Targets[i], i < progress);
            var appears = full && !target.Active;
            target.Active = i < total && (full || EmptyMaterial is not null);
            if ((full ? FullMaterial : EmptyMaterial) is { } material && target.GetBelow<Model>() is { } model) model.Material = material;
            if (appears && target.Active) target.Punch(0.35f, 0.6f);
        }
    }
}

/// <summary>A ring that fills.</summary>
public sealed class ProgressBarRadial : Component
{
    public Image? image { get; set; }

    public void SetProgress(float progress, float total) => SetProgress(total > 0 ? progress / total : 0);
    /// <param name="percent">From 0 to 1.</param>
    public void SetProgress(float percent) => (image.Alive() ?? Object.Get<Image>())?.Fill = Calc.Clamp01(percent);
}
