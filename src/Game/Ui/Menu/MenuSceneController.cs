namespace Game.Ui.Menu;

/// <summary>Shows a menu in the running scene. It has no look yet: it closes by itself.</summary>
public sealed class MenuSceneController : ComponentService
{
    public bool IsActive { get; private set; }
    public Signal<bool> MenuVisibleStateChanged { get; set; } = new();

    /// <param name="characterName">Who speaks in it.</param>
    /// <param name="onExit">Called when nothing was chosen, or a film.</param>
    public void StartMenu(MenuConfig menuConfig, CharacterNamesEnum characterName, Action onExit) => After(2, onExit);
}
