using Game.Animation.Parametric;
using Game.Input.Dragging;

namespace Places.Games.Learning.ShapesGame;

// Which things float about, and where.
public sealed partial class ShapesGameController
{
    const string MainMesh = "mainMesh";

    static readonly Dictionary<string, float> Manner = new() { ["maxSpeed"] = 0.5f, ["maxDistance"] = 0.02f, ["maxAngle"] = 10 };

    readonly List<DraggableObject> objects = [];

    /// <summary>No thing is there twice.</summary>
    public List<Template> draggableTemplates { get; set; } = [];
    /// <summary>How many things there are; chance decides between the two.</summary>
    public int figuresMin { get; set; } = 9;
    public int figuresMax { get; set; } = 9;
    /// <summary>The ends of the upper row and of the lower one.</summary>
    public SceneObject LeftBorder1 { get; set; } = null!;
    public SceneObject RightBorder1 { get; set; } = null!;
    public SceneObject LeftBorder2 { get; set; } = null!;
    public SceneObject RightBorder2 { get; set; } = null!;
    /// <summary>Things are carried as far away as this.</summary>
    public SceneObject DragZPosition { get; set; } = null!;
    /// <summary>How much of a thing, and of a target, must touch the other. 1 is all that is seen.</summary>
    public float DraggableObjectColliderFactor { get; set; } = 1;
    public float TargetObjectColliderFactor { get; set; } = 1;

    void CreateObjects()
    {
        var left = draggableTemplates.Select(template => template.Create(LeftBorder1.Parent).Get<DraggableObject>()!).ToList();
        foreach (var thing in left) thing.Object.Active = false;
        for (var count = World.Luck.Int(figuresMin, figuresMax + 1); count > 0 && left.Count > 0; count--)
        {
            var thing = left.Find(t => t.mustBeInUpperRow) ?? World.Luck.Of(left);
            left.Remove(thing);
            thing.index = objects.Count;
            objects.Add(thing);
        }
        foreach (var thing in left) thing.Kill();

        var upper = objects.Count / 2;
        LayOut(objects[..upper], LeftBorder1.Position, RightBorder1.Position);
        LayOut(objects[upper..], LeftBorder2.Position, RightBorder2.Position);
    }

    void LayOut(List<DraggableObject> row, Vector3 left, Vector3 right)
    {
        for (var i = 0; i < row.Count; i++)
        {
            var thing = row[i];
            thing.Object.Position = left with { X = Calc.Lerp(left.X, right.X, (i + 0.5f) / row.Count) };
            thing.Init(DragZPosition.Position);
            thing.Activate(true);
            thing.OnStartDrag += OnStartDrag;
            thing.OnStopDrag += OnObjectDropped;
            After(World.Looks.Float(), () =>
            {
                thing.Object.Active = true;
                _ = new ActionParametricAnimation(thing.Object.Get<ActiveObjectAnimationController>()!, ParametricAnimationType.Floating, Manner);
                thing.Object.GetBelow<BumpEffect>()?.Bump();
            });
        }
    }

    /// <summary>The target on which the child sees the thing. Of two, the first in the list counts.</summary>
    DragTarget? TargetBelow(DraggableObject thing)
    {
        var area = Seen(thing.Object, DraggableObjectColliderFactor);
        return dragTargets.Find(target => Seen(target.Object, TargetObjectColliderFactor).Touches(area));
    }

    /// <summary>What a thing covers of the screen.</summary>
    static Bounds Seen(SceneObject thing, float factor)
    {
        if (MeshOf(thing) is not { } mesh || Camera.Main is not { } eye)
        {
            Log.Warning($"cant find mesh with tag {MainMesh}");
            return default;
        }
        var (center, half) = (mesh.Bounds.Center, mesh.Bounds.Size / 2 * factor);
        return new(eye.ToScreen(center - half with { Z = 0 }) with { Z = 0 }, eye.ToScreen(center + half with { Z = 0 }) with { Z = 0 });
    }

    /// <summary>The boxes that count when a thing is dropped. The target that would get it now is green.</summary>
    public override void OnDebugDraw()
    {
        var held = dragged.LastOrDefault();
        var below = held is null ? null : TargetBelow(held);
        foreach (var target in dragTargets) Draw(target.Object, TargetObjectColliderFactor, target == below);
        if (held is not null) Draw(held.Object, DraggableObjectColliderFactor, below is not null);

        static void Draw(SceneObject thing, float factor, bool touches)
        {
            if (MeshOf(thing) is not { } mesh) return;
            var (center, half) = (mesh.Bounds.Center, mesh.Bounds.Size / 2 * factor);
            Sketch.Box(new(center - half, center + half), touches ? Color.Of("#20C040") : Color.Of("#E8483F"));
        }
    }

    static SceneObject? MeshOf(SceneObject thing) =>
        thing.Tag == MainMesh ? thing : thing.AllBelow<Visual>(sleeping: true).FirstOrDefault(visual => visual.Object.Tag == MainMesh)?.Object;
}
