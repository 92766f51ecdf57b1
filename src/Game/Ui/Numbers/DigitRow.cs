namespace Game.Ui.Numbers;

/// <summary>The digit pictures, and places for them side by side.</summary>
public static class DigitRow
{
    const float Step = 52;

    /// <summary>For points and clocks on a light plate; it has a "Colon" too.</summary>
    public static Atlas Small => Media.Find<Atlas>(Atlases.DigitsSmall)!;
    /// <summary>Golden ones, for a single number in the middle of the picture.</summary>
    public static Atlas Large => Media.Find<Atlas>(Atlases.Digits)!;

    /// <summary>Puts places for small digits, the first one so far to the right of the middle.</summary>
    public static List<Image> Put(SceneObject under, int count, float x) => [.. Enumerable.Range(0, count).Select(i =>
    {
        var place = new SceneObject($"Digit {i + 1}", under).Add<Image>(d => (d.Picture, d.TakesTouches) = (Small.Find("0"), false));
        place.Object.LocalPosition = new(x + i * Step, 0, 0);
        return place;
    })];
}
