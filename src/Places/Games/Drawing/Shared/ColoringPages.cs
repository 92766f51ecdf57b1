namespace Places.Games.Drawing.Shared;

/// <summary>All colouring pages, those with the fewest regions first. <c>media/Games/Drawing/Pages</c> tells how to make one.</summary>
public static class ColoringPages
{
    public static IReadOnlyList<string> Names { get; } =
    [
        Pictures.PageVavosHouse, Pictures.PageSnowman, Pictures.PageTentBand, Pictures.PageHouse, Pictures.PageFoam, Pictures.PageFrogChorus,
        Pictures.PagePicnic, Pictures.PageHippoStall, Pictures.PageSecretParty, Pictures.PagePlayroom, Pictures.PageFourCars, Pictures.PageWorkshop
    ];

    /// <summary>For <see cref="PaintKitConfig.pages"/>. The pictures of a page are large, so they are loaded when it is opened.</summary>
    public static List<ColoringPageConfig> List(bool icons = false) => [.. Names.Select(name => new ColoringPageConfig { Name = name, Icon = icons ? Media.Find<Picture>($"{name}Icon") : null })];
}
