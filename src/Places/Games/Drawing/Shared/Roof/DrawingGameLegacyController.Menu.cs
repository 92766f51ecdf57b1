using Game.Input.Pads;

namespace Places.Games.Drawing.Shared.Roof;

// For a scene that offers more than painting on pads of its own: it sets the menu and opens it.
public partial class DrawingGameLegacyController
{
    bool menuShown;

    public PadGroupController? menu { get; set; }

    public virtual void ShowMenu()
    {
        state = DrawingGameState.Menu;
        menu?.ShowAll(PadGroupAnimationType.Random);
        if (!menuShown) SendCommand(CharacterGameCommand.SayHelp);
        menuShown = true;
        ShowTools(false);
    }

    public virtual void HideMenu()
    {
        menu?.HideAll(PadGroupAnimationType.Simultaneously);
        state = DrawingGameState.InGame;
        ShowTools(true);
    }

    void ShowTools(bool show)
    {
        EraserButton?.Object.Active = show;
        BrushButton?.Object.Active = show;
    }
}
