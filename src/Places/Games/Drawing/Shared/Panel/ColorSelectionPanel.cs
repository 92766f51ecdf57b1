namespace Places.Games.Drawing.Shared;

/// <summary>The palette. It tells the game and the effect at the finger which colour the child has picked.</summary>
public sealed class ColorSelectionPanel : Component, IPress, IHover
{
    public List<ColorDropButton> buttons { get; set; } = [];
    /// <summary>All of its <see cref="IColorSetGame"/>s get the colour.</summary>
    public SceneObject colorSetGame { get; set; } = null!;
    public SceneObject? colorSetEffect { get; set; }
    public Speaker? audioSource { get; set; }
    public Sound? colorSelectionSound { get; set; }
    public Color color { get; private set; }
    /// <summary>True while a finger is on it.</summary>
    public bool IsActive { get; private set; }

    public void ButtonPressed(ColorDropButton button, bool playSound)
    {
        foreach (var other in buttons) other.Select(other == button);
        (IsActive, color) = (true, button.GetColor());
        foreach (var game in colorSetGame.All<IColorSetGame>()) game.SetColor(color, button.id);
        colorSetEffect?.Get<IColorSetGame>()?.SetColor(color, button.id);
        if (playSound && colorSelectionSound is not null) audioSource?.PlayOnce(colorSelectionSound);
    }

    /// <summary>The child has found a colour beside the palette.</summary>
    public void ChosenElsewhere(Color other)
    {
        foreach (var button in buttons) button.Select(false);
        color = other;
        colorSetEffect?.Get<IColorSetGame>()?.SetColor(other, buttons.Count);
    }

    /// <summary>Any colour but the last one, which can hardly be seen on an empty picture.</summary>
    public void SetRandomColor()
    {
        ButtonPressed(buttons[World.Luck.Int(0, buttons.Count - 1)], playSound: false);
        IsActive = false;
    }

    public void LetGo() => IsActive = false;

    public void OnPress(Touch touch)
    {
        Log.Info("color selection pointer down!");
        IsActive = true;
    }

    public void OnRelease(Touch touch)
    {
        Log.Info("color selection pointer up!");
        LetGo();
    }

    public void OnHover(Touch touch, bool inside)
    {
        if (inside) return;
        Log.Info("color selection pointer exit!");
        LetGo();
    }
}
