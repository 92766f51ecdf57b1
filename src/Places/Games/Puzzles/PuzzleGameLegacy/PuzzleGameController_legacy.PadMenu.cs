using Game.Input.Pads;

namespace Places.Games.Puzzles.PuzzleGameLegacy;

// For a scene that offers its pictures on pads of its own: it sets the menu, lets its pads call OnPictureSelected, and opens it.
public sealed partial class PuzzleGameController_legacy
{
    bool menuActive;

    public PadGroupController? menu { get; set; }
    /// <summary>The first time the host explains the pads one by one.</summary>
    public bool longIntro { get; set; } = true;

    public void ShowMenu()
    {
        menuActive = true;
        if (longIntro)
        {
            menu?.ShowByIndex(1);
            SendCommand(CharacterGameCommand.SayHelp2);
        }
        else menu?.ShowAll(PadGroupAnimationType.Random);
        foreach (var piece in gameController.LoosePieces) piece.Object.Active = false;
    }

    bool ExplainNextPad()
    {
        if (!menuActive || !longIntro) return false;
        longIntro = false;
        menu?.ShowByIndex(0);
        SendCommand(CharacterGameCommand.SayHelp);
        return true;
    }

    public void HideMenu()
    {
        menuActive = false;
        menu?.HideAll(PadGroupAnimationType.Simultaneously);
        foreach (var piece in gameController.Pieces) piece.Object.Active = true;
    }

    public void OnPictureSelected(int index, PadController pad)
    {
        HideMenu();
        gameController.Playing = false;
        album.Open(images[index]);
        Acted();
        Generate();
    }
}
