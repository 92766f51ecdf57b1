namespace Game.Ui;

/// <summary>A window is made once at the start and shows and hides itself.</summary>
public abstract class UIWindow : Component;
