using Game.Input.Pads;
using Places.Games.Drawing.Shared.Roof;

namespace Places.Games.Drawing.RoofColoring;

// For a scene that offers its pages, and more, on pads of its own.
public sealed partial class ColoringBookGameLegacyController
{
    const int PicturePads = 5;

    bool menuActive;

    public PadGroupController? picturesPadGroupController { get; set; }
    /// <summary>The first time the host explains the pads one by one.</summary>
    public bool longIntro { get; set; } = true;

    public override void ShowMenu()
    {
        menuActive = true;
        if (longIntro)
        {
            menu?.ShowByIndex(1);
            SendCommand(CharacterGameCommand.SayHelp2);
        }
        else menu?.ShowAll(PadGroupAnimationType.Random);
    }

    bool ExplainNextPad()
    {
        if (!menuActive || !longIntro) return false;
        longIntro = false;
        menu?.ShowByIndex(0);
        SendCommand(CharacterGameCommand.SayHelp);
        return true;
    }

    public override void HideMenu()
    {
        menuActive = false;
        base.HideMenu();
        picturesPadGroupController?.HideAll(PadGroupAnimationType.Simultaneously);
    }

    public void ShowPictures(bool show)
    {
        EnableColorBuckets(!show);
        if (!show)
        {
            picturesPadGroupController?.HideAll(PadGroupAnimationType.Line);
            return;
        }
        if (picturesPadGroupController is { padControllers: [] }) InitPadGroupController(PicturePads);
        picturesPadGroupController?.ShowAll(PadGroupAnimationType.Random);
        SendCommand(CharacterGameCommand.SayHelp6);
    }

    void InitPadGroupController(int nVariants)
    {
        if (paintKitConfig.pages.Count < nVariants) Log.Error($"RoofColoring: there are {paintKitConfig.pages.Count} pages for {nVariants} pads");
        else picturesPadGroupController!.CreatePadWithIconNames([], scale: 0.85f);
    }

    void OnPictureClicked((int Index, PadController Pad) click)
    {
        ChoosePictureAtIndex(click.Index);
        HideMenu();
    }
}
