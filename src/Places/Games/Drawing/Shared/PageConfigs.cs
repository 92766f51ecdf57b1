namespace Places.Games.Drawing.Shared;

/// <summary>A colouring page as a scene lists it.</summary>
public sealed class ColoringPageConfig
{
    /// <summary>That of its lines under media/. Its regions are found by it, too.</summary>
    public string? Name { get; set; }
    /// <summary>For page pickers.</summary>
    public Picture? Icon { get; set; }
    /// <summary>Each region has a colour of its own. Regions meet under the lines.</summary>
    public Texture? RegionTexture { get => field ?? (Name is null ? null : Media.Find<Texture>($"{Name}Regions")); set; }
    /// <summary>Is drawn over the paint.</summary>
    public Texture? OutlineTexture { get => field ?? (Name is null ? null : Media.Find<Texture>(Name)); set; }

    /// <summary>As the sheet takes it.</summary>
    public ColoringBookPageConfig Open() => new() { RegionTexture = RegionTexture, OutlineTexture = OutlineTexture };
}

/// <summary>The pages among which a game chooses.</summary>
public sealed class PaintKitConfig : Component
{
    public List<ColoringPageConfig> pages { get; set; } = [];
}

/// <summary>A page as the <see cref="Paper"/> takes it.</summary>
public sealed class ColoringBookPageConfig(Texture? outline = null, Texture? region = null) : IDisposable
{
    public Vector2 Size => OutlineTexture is { } lines ? new(lines.Width, lines.Height) : default;
    public Texture? OutlineTexture { get; set; } = outline;
    public Texture? RegionTexture { get; set; } = region;
    public Picture? DefaultIcon => null;

    /// <summary>Forgets the textures. They belong to the list of pages.</summary>
    public void Dispose() => (OutlineTexture, RegionTexture) = (null, null);
}
