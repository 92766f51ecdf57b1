using Game.Flow.States.Bundles;
using Game.Input.Dragging;

namespace Places.House.Wardrobe;

// The shelf with its hats.
public sealed partial class HouseWardrobeController
{
    const string HatsFolder = "Assets/Templates/Customizations/Templates/Zimble/Hats/";
    /// <summary>What a finger must hit at least, in metres.</summary>
    const float TouchSize = 0.3f;

    readonly List<Template> draggableTemplates = [];
    readonly List<DraggableObject> draggableObjects = [];
    int visit;

    public Template draggableTemplateHelmet { get; set; } = null!;
    public Template draggableTemplateCap { get; set; } = null!;
    /// <summary>The ends of the row.</summary>
    public SceneObject LeftBorder1 { get; set; } = null!;
    public SceneObject RightBorder1 { get; set; } = null!;
    /// <summary>Hats are carried as far away as this.</summary>
    public SceneObject DragZPosition { get; set; } = null!;

    public DraggableObject? ItemAt(int index) => index >= 0 && index < draggableObjects.Count ? draggableObjects[index] : null;

    void ClearShelf()
    {
        visit++;
        foreach (var item in draggableObjects)
        {
            if (item.Alive() is null) continue;
            item.OnStartDrag -= OnStartDrag;
            item.OnStopDrag -= OnStopDrag;
            item.Kill();
        }
        draggableObjects.Clear();
        draggableTemplates.Clear();
    }

    /// <summary>Fetches the hats that the wardrobe has now. A hat that can't be had is left out.</summary>
    void LoadHats(Action then)
    {
        // The catalogue of clothes makes the templates known.
        _ = CharacterCustomizationData.Instance;
        var (mine, keys) = (visit, new List<string>());
        foreach (var hat in ServiceLocator.Resolve<WardrobeDataService>()?.GetWardrobeClothesByType(CharacterClothes.Hat) ?? [])
        {
            keys.Add($"{HatsFolder}{hat}.template");
            Log.Info($"HouseWardrobeController, laod: {keys[^1]}");
        }
        BundleLoaderHelper.LoadAssetsByKeysAsync<Template>(keys, (key, hat) =>
        {
            if (mine != visit) return;
            if (hat is Template template) draggableTemplates.Add(template);
            else Log.Error($"wrong obj for: {key}");
        }, onFail: key => Log.Error($"error loading: {key}"), onCompleteAll: () =>
        {
            // The child may have gone meanwhile, and come back.
            if (mine == visit) then();
        });
    }

    void LayOut()
    {
        var (start, count) = (LeftBorder1.Position, draggableTemplates.Count);
        var step = count > 1 ? (RightBorder1.Position.X - start.X) / (count - 1) : 0;
        for (var i = 0; i < count; i++)
        {
            var hat = draggableTemplates[i].Create(LeftBorder1.Parent);
            // It shows its front to the child.
            hat.Angles = new(0, 180, 0);
            var seen = hat.Bounds;
            // A helmet reaches below the crown of a head; on the shelf it stands on its rim.
            hat.Position = start + new Vector3(step * i - seen.Center.X + hat.Position.X, MathF.Max(0, hat.Position.Y - seen.Min.Y), 0);
            // All of the hat hears fingers, down to its rim, else they reach the door behind it; but a wide one leaves room for its neighbours.
            var (wide, high) = (Math.Clamp(seen.Size.X, TouchSize, MathF.Max(step, TouchSize)), MathF.Max(seen.Size.Y, TouchSize));
            hat.Add<BoxShape>(b => (b.Center, b.Size, b.Trigger) = (new(0, hat.Bounds.Min.Y - hat.Position.Y + high / 2, 0), new(wide, high, TouchSize), true));
            hat.Add<InteractableObject>();
            hat.Add<ActiveObjectAnimationController>();
            var item = hat.Add<DraggableObject>(d => (d.index, d.objName) = (i, draggableTemplates[i].Name));
            item.Init(DragZPosition.Position);
            item.Activate(true);
            item.OnStartDrag += OnStartDrag;
            item.OnStopDrag += OnStopDrag;
            draggableObjects.Add(item);
        }
    }
}
