namespace Game.Effects.Screens;

/// <summary>
/// Fits a scene that was designed for two shapes of screens to the present one. The differences lie in a text file. While you work on the designs, put both into the
/// scene and call <see cref="ParseLayoutsAndSave"/>.
/// </summary>
public sealed class ScreenRatioResolver : ComponentService
{
    const float Narrow = 1.33333f, Wide = 1.6f;

    bool loaded;

    /// <summary>The design for 16:10, which is shown on all screens.</summary>
    public SceneObject? root16x10 { get; set; }
    /// <summary>The same for 4:3. Only whoever writes the file needs it.</summary>
    public SceneObject? root4x3 { get; set; }
    public string jsonFileName { get; set; } = "videoSceneLayouts";
    public string jsonFileExt { get; set; } = ".txt";

    /// <summary>Hears where the panel of the video lies.</summary>
    public Signal<Box> PanelMoved { get; set; } = new();

    /// <summary>0 for screens up to 4:3, 1 from 16:10 on.</summary>
    public static float ComputeTFactor() => Calc.InverseLerp(Narrow, Wide, ScreenShare.Aspect);

    /// <summary>Once: a later change of the screen isn't followed.</summary>
    public void LoadLayouts()
    {
        if (loaded) return;
        loaded = true;
        if (Read() is { } container) ApplyLayouts(ComputeTFactor(), container, root16x10);
    }

    /// <summary>Shows both designs as the file has them.</summary>
    public void LoadLayoutsFromJson()
    {
        if (Read() is not { } container) return;
        ApplyLayouts(0, container, root4x3);
        ApplyLayouts(1, container, root16x10);
    }

    TransformUpdateContainer? Read()
    {
        try
        {
            if (FilesUtility.LoadTextFile(jsonFileName) is { } text && Json.Read<TransformUpdateContainer>(text) is { list: not null } container) return container;
        }
        catch (System.Text.Json.JsonException) { /* as if it were missing */ }
        Log.Error($"cant deserialize {jsonFileName}");
        return null;
    }

    void ApplyLayouts(float tFactor, TransformUpdateContainer container, SceneObject? root)
    {
        foreach (var thing in All(root))
            if (container.GetElement(thing.Name) is { } element) ApplyLayoutElement(tFactor, thing, element);
    }

    void ApplyLayoutElement(float tFactor, SceneObject thing, TransformUpdate update)
    {
        if (thing.Name.Contains("Canvas", StringComparison.Ordinal)) return;
        Log.Info($"SRR ApplyLayoutElement {thing.Name}");
        var box = thing.Get<Box>();
        if (update.isPos)
        {
            thing.LocalPosition = Vector3.Lerp(update.position1, update.position2, tFactor);
            Log.Info($"SRR ApplyLayoutElement pos {update.position1} {update.position2}");
        }
        if (update.isRot) thing.LocalAngles = Vector3.Lerp(update.rotation1, update.rotation2, tFactor);
        if (update.isScale) thing.LocalScale = Vector3.Lerp(update.scale1, update.scale2, tFactor);
        if (update.isSizeDelta && box is not null)
        {
            box.Size = Vector2.Lerp(update.sizeDelta1, update.sizeDelta2, tFactor);
            Log.Info($"SRR ApplyLayoutElement {thing.Name} size {update.sizeDelta1} {update.sizeDelta2} res: {box.Size}");
        }
        if (thing.Name == "PanelRect" && box is not null && (update.isPos || update.isSizeDelta)) PanelMoved.Send(box);
    }

    /// <summary>Writes the file from the two designs.</summary>
    public void ParseLayoutsAndSave()
    {
        if (Parse() is { } text) FilesUtility.SaveTextFile(text, jsonFileName, jsonFileExt);
    }

    /// <summary>The text of the file, or null when one of the designs is missing.</summary>
    public string? Parse()
    {
        if (root16x10 is null || root4x3 is null)
        {
            Log.Error("root16x10 == null || root4x3 == null ");
            return null;
        }
        var wide = new Dictionary<string, SceneObject>(StringComparer.Ordinal);
        foreach (var thing in All(root16x10)) wide[thing.Name] = thing;
        var container = new TransformUpdateContainer();
        foreach (var one in All(root4x3))
        {
            if (one.Name.Contains("Canvas", StringComparison.Ordinal) || container.GetElement(one.Name) is not null || !wide.TryGetValue(one.Name, out var two)) continue;
            var update = new TransformUpdate { name = one.Name };
            if (update.isPos = !V3Equal(one.LocalPosition, two.LocalPosition)) (update.position1, update.position2) = (one.LocalPosition, two.LocalPosition);
            var angles = Onward(one.LocalAngles, two.LocalAngles);
            if (update.isRot = !V3Equal(one.LocalAngles, angles)) (update.rotation1, update.rotation2) = (one.LocalAngles, angles);
            if (update.isScale = !V3Equal(one.LocalScale, two.LocalScale)) (update.scale1, update.scale2) = (one.LocalScale, two.LocalScale);
            if (one.Get<Box>() is { } small && two.Get<Box>() is { } large && (update.isSizeDelta = !V2Equal(small.Size, large.Size)))
                (update.sizeDelta1, update.sizeDelta2) = (small.Size, large.Size);
            if (update.isPos || update.isRot || update.isScale || update.isSizeDelta) container.list.Add(update);
        }
        return Json.Write(container);
    }

    public static bool V3Equal(Vector3 a, Vector3 b) => Vector3.DistanceSquared(a, b) < 0.0001f;
    public static bool V2Equal(Vector2 a, Vector2 b) => Vector2.DistanceSquared(a, b) < 0.0001f;

    /// <summary>The second angles the shorter way from the first, so that nothing hangs upside down between the two designs.</summary>
    static Vector3 Onward(Vector3 from, Vector3 to) =>
        from + new Vector3(Calc.AngleBetween(from.X, to.X), Calc.AngleBetween(from.Y, to.Y), Calc.AngleBetween(from.Z, to.Z));

    static IEnumerable<SceneObject> All(SceneObject? root) => root is null ? [] : root.Children.SelectMany(All).Prepend(root);
}
