using Game.Play.Kit;

namespace Game.Unplayed;

/// <summary>Spreads its children over a width, with the same room beside each of them.</summary>
public sealed class UpdatableGroup_horizontal_expandedBack : Component, IUpdatableGroup
{
    public float widthBound { get; set; }

    public override void OnFrame()
    {
        if (DeveloperMode.Pressed(Key.F)) UpdateGroupElements();
    }

    public void ResetGroupElements() { }

    public void UpdateGroupElements()
    {
        var row = new List<(SceneObject Thing, float Width)>();
        foreach (var child in Object.Children) if (child.Active && child.GetBelow<IEduSizable>() is { } sized) row.Add((child, sized.Size.X));
        if (row.Count == 0) return;
        var (spare, x) = ((widthBound - row.Sum(one => one.Width)) / row.Count, -widthBound / 2);
        foreach (var (thing, width) in row)
        {
            thing.LocalPosition = thing.LocalPosition with { X = x + (spare + width) / 2 };
            x += spare + width;
        }
    }
}
