namespace Game.Ui.Numbers;

/// <summary>Points on the interface: <c>score.SetProgress(7);</c> When they grow, a copy of the number flies towards the child.</summary>
public sealed class NumberImage : NumberPictures<Image>
{
    int progress, lastProgress;
    FadingImage? copy;

    /// <summary>Keeps the units in their place. Otherwise the number begins in the first place.</summary>
    public bool LeftCiphers { get; set; }
    public bool ShowFadeEffect { get; set; } = true;

    protected override bool FromLeft => !LeftCiphers;

    public override void SetProgress(int number)
    {
        base.SetProgress(number);
        (progress, lastProgress) = (number, Math.Min(number, lastProgress));
        FlyOut();
    }

    public override void OnFrame() => FlyOut();

    /// <summary>One copy at a time: points that come meanwhile share the next one.</summary>
    void FlyOut()
    {
        if (!ShowFadeEffect || progress == lastProgress || copy.Alive() is not null) return;
        lastProgress = progress;
        var shown = Ciphers.FindAll(static place => place.Object.Active);
        if (shown.Count == 0) return;
        var middle = (shown[0].Object.LocalPosition + shown[^1].Object.LocalPosition) / 2;
        // Also of the places that are still empty: meanwhile the number may become longer.
        foreach (var place in Ciphers)
        {
            var digit = place.Object.Clone(place.Object.Parent);
            (digit.Place, digit.Active) = (0, true);
            copy = digit.Add<FadingImage>(f => (f.Original, f.Middle) = (place, middle));
        }
    }

    protected override void Show(Image place, Picture digit) => place.Picture = digit;
}
