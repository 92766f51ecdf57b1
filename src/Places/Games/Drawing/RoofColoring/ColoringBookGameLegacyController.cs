using Game.Application.Services;
using Game.Effects;
using Game.Input.Pads;
using Places.Games.Drawing.Shared;
using Places.Games.Drawing.Shared.Roof;
using static Game.Script.CharacterGameCommand;

namespace Places.Games.Drawing.RoofColoring;

/// <summary>Colouring with things that lie about. The child chooses the page himself, as often as he likes; each one keeps its paint.</summary>
public sealed partial class ColoringBookGameLegacyController : DrawingGameLegacyController
{
    const float PadsCome = 0.4f, PadsGo = 0.7f;
    /// <summary>Poured regions after which the hand shows the photo button.</summary>
    const int Enough = 20;

    readonly BorrowedBackButton back;
    readonly SameColour sameColour = new();
    bool changing, selectionMenuShowing, hasChosen;

    public PaintKitConfig paintKitConfig { get; set; } = null!;
    /// <summary>Opens the grid of pages.</summary>
    public SceneObject picturesButton { get; set; } = null!;
    public PadGridController padGridController { get; set; } = null!;
    /// <summary>The pages hang there, and the child chooses one.</summary>
    public bool ChoosesPage => selectionMenuShowing;
    /// <summary>The number of the page.</summary>
    public int level { get; private set; }

    public ColoringBookGameLegacyController() => back = new(BackButtonClicked);

    protected override float HandAfter => 6;
    protected override bool ChildCanAct => base.ChildCanAct && !changing || selectionMenuShowing;

    /// <summary>What a child would do who loves all colours: he pours some patches, then he takes the next one.</summary>
    public override Deed Wanted
    {
        get
        {
            if (selectionMenuShowing) return Deed.Tap(padGridController.padControllers[level].Object);
            if (!ChildCanAct) return default;
            if (FinishedEnough is { } photo) return Deed.Tap(photo);
            return sameColour.IsEnough ? Deed.Tap(NextColour) : Canvas.WhiteRegions() is [var white, ..] ? Deed.Tap(Canvas.SpotAt(white.At)) : default;
        }
    }

    /// <summary>The pigeon after the one whose paint is on the brush.</summary>
    SceneObject NextColour => ColorButtons[(ColorButtons.FindIndex(b => b.Object.Get<PaintKitGamePaintButton>()!.color == paintKitGameController.currentColor) + 1) % ColorButtons.Count].Object;

    /// <summary>The photo button, when it is time to show it.</summary>
    SceneObject? FinishedEnough => Touches >= Enough || Canvas.WhiteRegions().Count == 0 ? PhotoButton : null;

    public override void InitData(IReadOnlyDictionary<string, object?>? gameData)
    {
        ReadTimes(gameData);
        if (gameData is not null) level = JSonParseUtility.TryGetInt(gameData, "level", level);
        if (level >= 0 && level < paintKitConfig.pages.Count) return;
        Log.Warning($"RoofColoring: there is no page {level}, so it is the first one");
        level = 0;
    }

    public override void Init()
    {
        base.Init();
        padGridController.CreatePad([.. paintKitConfig.pages.Select(static page => page.Icon!)]);
        padGridController.OnPadClicked += click => OnPageClicked(click.Index);
        padGridController.Object.Active = false;
        picturesButton.Active = false;
        picturesPadGroupController?.OnPadClicked += OnPictureClicked;
        ChoosePictureAtIndex(level);
    }

    public void ChoosePictureAtIndex(int index)
    {
        level = index;
        paintKitGameController.SetActivePageConfig(paintKitConfig.pages[index].Open());
    }

    public override void OnFrame()
    {
        // While he asks for a page he praises nothing, and the next one begins white.
        if (changing || selectionMenuShowing) Praised = Touches;
        base.OnFrame();
        sameColour.Follow(paintKitGameController.currentColor, Touches);
    }

    void OnPageClicked(int index)
    {
        if (changing || !selectionMenuShowing) return;
        ChoosePictureAtIndex(index);
        ShowSelectionMenu(false);
    }

    void BackButtonClicked() => ShowSelectionMenu(false);
    public void OnPicturesButton() => ShowSelectionMenu(!selectionMenuShowing);

    public void ShowSelectionMenu(bool show)
    {
        if (changing || show == selectionMenuShowing || !base.ChildCanAct) return;
        changing = true;
        ChildActed();
        StartRoutine(show ? Showing() : Hiding());
    }

    IEnumerator<Wait> Showing()
    {
        // Meanwhile there is nothing to photograph.
        screenShoter?.LayAside(level);
        ShowPhotoButton(false);
        paintKitGameController.ShowCanvas(false);
        paintKitGameController.Object.Active = false;
        foreach (var tool in instruments) tool.Get<UnhideEffect>()?.Hide(0);
        padGridController.Object.Active = true;
        padGridController.Show();
        yield return Wait.Seconds(PadsCome);
        (selectionMenuShowing, changing) = (true, false);
        // Before the first page has been chosen, the way back leads home.
        if (hasChosen) back.Take();
        SendCommand(SayHelp6);
    }

    IEnumerator<Wait> Hiding()
    {
        back.GiveBack();
        (selectionMenuShowing, hasChosen) = (false, true);
        padGridController.Hide();
        yield return Wait.Seconds(PadsGo);
        InitDrawing(fast: true);
        paintKitGameController.ShowCanvas(true);
        screenShoter?.TakeUp(level);
        ShowPhotoButton(true);
        yield return Wait.Seconds(PadsGo);
        padGridController.Object.Active = false;
        changing = false;
    }

    /// <summary>The picture flies away, and no page comes after it.</summary>
    protected override void OnScreenshotReady(Texture texture)
    {
        picturesButton.Active = false;
        base.OnScreenshotReady(texture);
    }

    void ShowPhotoButton(bool show) => screenShoter?.screenShotButton?.Object.Active = show;

    /// <summary>The hand pours the colour into what is still white, and now and then it asks another pigeon.</summary>
    protected override void ShowHelpingHand()
    {
        if (selectionMenuShowing) ShowHand(padGridController.padControllers[level].Object);
        else if (FinishedEnough is { } photo) ShowHand(photo);
        else if (sameColour.IsEnough) ShowHand(NextColour);
        else if (Canvas.WhiteRegions() is [var white, ..]) ShowHand(Canvas.PlaceOf(white.At));
    }

    protected override bool Answered(CharacterGameCommand command, string? param)
    {
        switch (command)
        {
            case StartGame:
                base.Answered(command, param);
                Host?.Object.Get<ActiveObjectInputHandlersController>()?.SetState(InputHandlersControllerStateEnum.UserBreaking);
                picturesButton.Active = true;
                SendCommand(StartGame2);
                return true;
            case StartGame2:
                canBeInterrupted = true;
                ShowSelectionMenu(true);
                return false;
            case SayHelp2:
                return base.Answered(command, param) || ExplainNextPad();
            default:
                return base.Answered(command, param);
        }
    }

    public override void OnDestroyed()
    {
        back.GiveBack();
        base.OnDestroyed();
    }
}
