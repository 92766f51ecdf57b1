namespace Game.Edu.Slots;

/// <summary>Several places for the same thing. There is one such arrangement for each number.</summary>
public sealed class EduUniversalCardPresetInitializer : Component
{
    public SceneObject[] points { get; set; } = [];
    public SceneObject[] instances { get; private set; } = [];

    public void SetData(Template pref) => instances = Array.ConvertAll(points, pref.Create);

    public void SetScale(float scale)
    {
        foreach (var thing in instances) thing.LocalScale = new(scale);
    }

    public void Reset()
    {
        foreach (var thing in instances) thing.Destroy();
        instances = [];
        Object.Active = false;
    }
}

/// <summary>Shows as many things as are to be counted.</summary>
public class EduInitableGameElement_presets : Component, IGameElement
{
    /// <summary>The arrangement for three stands at 3.</summary>
    public EduUniversalCardPresetInitializer[] viewPresets { get; set; } = [];
    /// <summary>Puts the things before or behind others.</summary>
    public int Order { get; set; }
    protected EduUniversalCardPresetInitializer? currentPreset { get; private set; }

    public virtual void Init(IReadOnlyDictionary<string, Template> contentBank, EduGameElement gameElement) =>
        currentPreset = viewPresets.Show(gameElement.view!, contentBank, Order);

    public void Reset()
    {
        currentPreset?.Reset();
        currentPreset = null;
    }
}

/// <summary>The same, on a plate that is as large as the number needs.</summary>
public sealed class EduInitableGameElement_changableSizePreset : EduInitableGameElement_presets, IEduSizable
{
    public readonly record struct PresetSizeParams(Vector3 colliderSize, Vector2 backSize);

    public BoxShape? col { get; set; }
    public Sprite? backRenderer { get; set; }
    public PresetSizeParams[] presetSizeParamsArray { get; set; } = [];

    public Vector3 Size => col?.Size ?? default;

    public override void Init(IReadOnlyDictionary<string, Template> contentBank, EduGameElement gameElement)
    {
        base.Init(contentBank, gameElement);
        var size = presetSizeParamsArray[Math.Clamp(gameElement.view!.count, 0, presetSizeParamsArray.Length - 1)];
        col?.Size = size.colliderSize;
        backRenderer.Alive()?.DrawnSize = size.backSize;
    }
}

/// <summary>Shows one thing, whatever number it stands for: the digit 7, a tower of seven stones.</summary>
public sealed class EduInitableGameElement_single : Component, IGameElement, IEduSizable
{
    SceneObject? instance;

    /// <summary>Where the thing goes. Its scale is the thing's usual size.</summary>
    public SceneObject? point { get; set; }
    public Vector3 size { get; set; }
    public int Order { get; set; }

    public Vector3 Size => size;

    public void Init(IReadOnlyDictionary<string, Template> contentBank, EduGameElement gameElement)
    {
        var view = gameElement.view!;
        if (!contentBank.TryGetValue(view.contentId ?? "", out var template))
        {
            Log.Info("EduInitableGameElement_single: can't get pref from contentBank");
            return;
        }
        instance = template.Create(point);
        point!.Paint(view.color);
        instance.LocalScale = new(view.scale);
        instance.SetOrder(Order);
    }

    public void Reset()
    {
        instance.Alive()?.Destroy();
        instance = null;
    }
}

/// <summary>The plate below a thing: none, a square one or a round one.</summary>
public sealed class EduChangableBackgroudElement : Component, IEduBackgroundCustomizable
{
    public SceneObject? quadBack { get; set; }
    public SceneObject? circleBack { get; set; }

    public void SetBackgroundType(EduElementBackgroundType backgroundType)
    {
        quadBack.Alive()?.Active = backgroundType == EduElementBackgroundType.Quad;
        circleBack.Alive()?.Active = backgroundType == EduElementBackgroundType.Circle;
    }
}

static class Contents
{
    /// <summary>Puts the things into the arrangement for their number. A number that has none looks like the highest, so that the game can go on.</summary>
    public static EduUniversalCardPresetInitializer Show(
        this EduUniversalCardPresetInitializer[] presets, EduGameElementView view, IReadOnlyDictionary<string, Template> contentBank, int order)
    {
        if (view.count >= presets.Length) Log.Warning($"{view.contentId} is shown only {presets.Length - 1} times, not {view.count}");
        var preset = presets[Math.Clamp(view.count, 0, presets.Length - 1)];
        preset.Object.Active = true;
        if (contentBank.TryGetValue(view.contentId ?? "", out var thing)) preset.SetData(thing);
        preset.Object.Paint(view.color);
        preset.Object.SetOrder(order);
        return preset;
    }

    /// <summary>Colours all parts of a thing that can be coloured.</summary>
    public static void Paint(this SceneObject thing, string? color)
    {
        if (string.IsNullOrEmpty(color)) return;
        foreach (var part in thing.AllBelow<IEduColorSet>(sleeping: true)) part.SetColor(color);
    }
}
