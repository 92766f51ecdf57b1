namespace Places.Games.Puzzles.TargetGame;

/// <summary>The score, with one or two digits: on a board in the world, or on the interface.</summary>
public sealed class TargetGameNumberIndicator : Component
{
    public bool worldSpace { get; set; } = true;
    public SceneObject? worldSpaceViewInstance { get; set; }
    /// <summary>A single digit stands on the first one. Otherwise it shows the tens.</summary>
    public IReadOnlyList<Sprite> numberPlane { get; set; } = [];
    /// <summary>From the tens to the units. Both stand in the middle together.</summary>
    public float Apart { get; set; }
    public SceneObject? screenSpaceViewInstance { get; set; }
    public IReadOnlyList<Image> imgs { get; set; } = [];
    /// <summary>The digits from 0 to 9.</summary>
    public IReadOnlyList<Picture> skinSprites { get; set; } = [];

    public void SetActive(bool isActive) => (worldSpace ? worldSpaceViewInstance : screenSpaceViewInstance)?.Active = isActive;

    public void ShowNumber(int number)
    {
        // There is room for two digits.
        number = Math.Clamp(number, 0, 99);
        var (first, second) = number < 10 ? (number, -1) : (number / 10, number % 10);
        if (!worldSpace)
        {
            Show(imgs, first, second, static (image, digit) => image.Picture = digit);
            return;
        }
        Show(numberPlane, first, second, static (plane, digit) => plane.Picture = digit);
        for (var i = 0; i < 2; i++) numberPlane[i].Object.LocalPosition = numberPlane[i].Object.LocalPosition with { X = second < 0 ? 0 : Apart * (i - 0.5f) };
    }

    void Show<T>(IReadOnlyList<T> places, int first, int second, Action<T, Picture> show) where T : Component
    {
        show(places[0], skinSprites[first]);
        places[1].Object.Active = second >= 0;
        if (second >= 0) show(places[1], skinSprites[second]);
    }
}
