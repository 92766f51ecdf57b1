/*
 * Crops each layer to the box around its visible pixels, writes that box as a PNG and notes its
 * place and size. Cut makes the folder, runs ProcessTexture on one layer after the other, and
 * saves the collected places as cutConfig.json at the end. An empty layer is logged and gets
 * neither a picture nor a place.
 */
using Engine.Content;
using Engine.Core;
using Engine.Drawing;
using Game.Characters.Dirt;
using Game.Core.Data;

namespace Studio.Pictures;

/// <summary>Cuts pictures out of large transparent layers that have one picture each, and notes where it lay. It writes only into its own folder.</summary>
public sealed class Cutter(string media)
{
    public List<Picture> textures { get; init; } = [];
    public string folderInAssets { get; init; } = "Characters/Zimbla/Textures/Resources";

    public void Cut()
    {
        Directory.CreateDirectory(Path.Combine(media, folderInAssets));
        var places = new SortedDictionary<string, Point>(StringComparer.Ordinal);
        foreach (var layer in textures) if (ProcessTexture(layer) is { } place) places[layer.Name] = place;
        SaveTextToPath(Json.Write(places, indented: true), InFolder("cutConfig.json"));
    }

    /// <summary>Writes the visible part as a picture of its own. An empty layer has none.</summary>
    Point? ProcessTexture(Picture layer)
    {
        var (texture, file) = (layer.Texture, InFolder($"{layer.Name}.png"));
        // The box starts inside out, so the first visible pixel sets all four sides; a lone one at
        // 3, 5 gives 3, 5, 3, 5. If none is found, right stays -1.
        var (left, low, right, high) = (texture.Width, texture.Height, -1, -1);
        for (var y = 0; y < texture.Height; y++)
            for (var x = 0; x < texture.Width; x++)
                if (texture.Pixels[y * texture.Width + x] >> 24 != 0)
                    (left, low, right, high) = (Math.Min(left, x), Math.Min(low, y), Math.Max(right, x), Math.Max(high, y));
        if (right < 0)
        {
            Log.Error($"{layer.Name} is empty");
            return null;
        }
        // Both ends belong to the box: columns 10 to 14 are 5 wide.
        var (width, height) = (right - left + 1, high - low + 1);
        var part = new uint[width * height];
        // Row by row, since a row of the layer is longer than one of the part.
        for (var y = 0; y < height; y++) texture.Pixels.AsSpan((low + y) * texture.Width + left, width).CopyTo(part.AsSpan(y * width));
        File.WriteAllBytes(file, Png.Encode(width, height, part));
        Log.Info($"{file} w*h {width}x{height} x0, y0 {left} {low} ");
        return new(left, low, width, height);
    }

    static void SaveTextToPath(string data, string path)
    {
        File.WriteAllText(path, data + "\n");
        Log.Info($"FilesUtility, SaveTextFile saved to {path}");
    }

    /// <summary>
    /// Any folder in the name makes the two sides differ: "Mud.Crown.png" passes, "../Crown.png"
    /// throws.
    /// </summary>
    string InFolder(string file) => Path.GetFileName(file) == file
        ? Path.Combine(media, folderInAssets, file) : throw new ArgumentException($"{file} would lie outside of {folderInAssets}");
}
