namespace Game.Ui;

/// <summary>The base of all windows. They are created once at the start, and each of them shows and hides itself.</summary>
public abstract class UIWindow : Component;
