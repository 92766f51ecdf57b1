namespace Game.Ui.Numbers;

/// <summary>Points on the interface: <c>score.SetProgress(7);</c> When they grow, a copy of the number flies towards the child.</summary>
public sealed class NumberImage : NumberPictures<Image>
{
    int lastProgress;

    /// <summary>Keeps the units in their place. Otherwise the number begins in the first place.</summary>
    public bool LeftCiphers { get; set; }
    public bool ShowFadeEffect { get; set; } = true;

    protected override bool FromLeft => !LeftCiphers;

    public override void SetProgress(int number)
    {
        base.SetProgress(number);
        if (ShowFadeEffect && number > lastProgress)
            foreach (var place in Ciphers)
            {
                if (!place.Object.Active) continue;
                var copy = place.Object.Clone(place.Object.Parent);
                copy.Place = 0;
                copy.Add<FadingImage>();
            }
        lastProgress = number;
    }

    protected override void Show(Image place, Picture digit) => place.Picture = digit;
}
