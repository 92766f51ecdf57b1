namespace Places.Games.Drawing.Shared;

/// <summary>A drop of paint on the palette.</summary>
public sealed class ColorDropButton : Component, IPress
{
    public ColorSelectionPanel panel { get; set; } = null!;
    /// <summary>Is seen while this is the colour with which the child paints.</summary>
    public SceneObject selectedPart { get; set; } = null!;
    public Color color { get; set; }
    /// <summary>The games know the colour by it.</summary>
    public int id { get; set; }
    public bool selected { get; private set; }

    public Color GetColor() => color;

    public void Select(bool select) => selectedPart.Active = selected = select;

    public void OnPress(Touch touch) => panel.ButtonPressed(this, playSound: true);
    public void OnRelease(Touch touch) => panel.LetGo();
}
