namespace Game.Effects.Screens;

/// <summary>Takes pictures of what a camera sees.</summary>
public sealed class CameraCaptureService : ComponentService
{
    /// <param name="rect">In screen pixels; an empty one means the whole screen.</param>
    public static Texture CaptureScreenToTexture(Camera camera, Rect rect = default) => Photo.Of(camera, rect == default ? null : rect);

    /// <summary>The pixels around a box, whatever its pivot is.</summary>
    public static Rect RectTransformToScreenSpace(Box box) => Rect.Around(box.Object.Position.Flat(), box.Size * box.Object.WorldScale.Flat());
}

/// <summary>For developers: when it is switched off, it writes what its camera has drawn into the player's data folder.</summary>
public sealed class RenderTextureToPng : Component
{
    public RenderTarget? rt { get; set; }
    /// <summary>The last file.</summary>
    public byte[] bytes { get; private set; } = [];

    public override void OnDisabled() => SaveTexture();

    public void SaveTexture()
    {
        if (!DeveloperMode.On || rt is null) return;
        bytes = Png.Encode(rt.Width, rt.Height, rt.Read().Pixels);
        var file = Path.Combine(App.DataFolder, "VFX", "Textures", "SavedScreen.png");
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllBytes(file, bytes);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Log.Warning($"{file} can't be written: {e.Message}"); }
    }
}
