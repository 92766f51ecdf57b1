namespace Game.Play.Kit;

/// <summary>Things that are put in order again when others have come or gone.</summary>
public interface IUpdatableGroup
{
    void ResetGroupElements();
    void UpdateGroupElements();
}

/// <summary>
/// Puts its children side by side around its own place. Where there is more room than they need, they grow, and on wide screens they stand further apart. Only
/// things that are switched on and have a size take part.
/// </summary>
public sealed class HorizontalGroup3d : Component, IUpdatableGroup
{
    public float spacing { get; set; }
    /// <summary>The room for the row, in the units of the parent; 0 is no limit.</summary>
    public float widthBound { get; set; }
    public float heightBound { get; set; }

    public override void OnFrame()
    {
        if (DeveloperMode.Pressed(Key.F)) UpdateGroupElements();
    }

    public void ResetGroupElements() { }

    public void UpdateGroupElements()
    {
        var row = new List<(SceneObject Thing, Vector3 Size)>();
        foreach (var child in Object.Children) if (child.Active && child.GetBelow<IEduSizable>() is { } sized) row.Add((child, sized.Size));
        Object.LocalScale = Vector3.One;
        if (row.Count == 0) return;
        var total = row.Sum(one => one.Size.X + spacing);
        var scale = 1f;
        if (widthBound > 0 && total < widthBound)
        {
            var tallest = row.Max(one => one.Size.Y);
            scale = widthBound / total;
            if (heightBound > 0 && scale * tallest > heightBound) scale = heightBound / tallest;
        }
        Object.LocalScale = new(scale);
        var x = (spacing - total) / 2;
        foreach (var (thing, size) in row)
        {
            thing.LocalPosition = thing.LocalPosition with { X = (x + size.X / 2) * EduGamesScreenWidthUtility.GetXPosMultiplier() };
            x += size.X + spacing;
        }
    }
}
