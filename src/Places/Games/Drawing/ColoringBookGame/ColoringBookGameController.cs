using Places.Games.Drawing.Shared;
using static Game.Script.CharacterGameCommand;

namespace Places.Games.Drawing.ColoringBookGame;

/// <summary>
/// Free painting on a page of a colouring book. When the page is full, the host gets his camera ready. As long as the child goes on painting he waits; after some quiet seconds he takes
/// the photo that ends the game.
/// </summary>
public sealed class ColoringBookGameController : DrawingGameController
{
    /// <summary>From this share on the page will soon be full, and the host has that to say.</summary>
    const float AlmostFull = 0.75f;
    /// <summary>After so many strokes beside the white the child doesn't see it any more.</summary>
    const int BesideTheWhite = 4;

    readonly ColoringBookGameOutputParameters outputParameters = new();
    readonly SameColour sameColour = new();
    float exitInactiveTime, full;
    int touchesThen;
    bool waitingFinish, isFinishing;

    public PaintKitConfig paintKitConfig { get; set; } = null!;
    /// <summary>The number of the page.</summary>
    public int level { get; private set; }
    /// <summary>Quiet seconds until the photo of a full page.</summary>
    public float exitInactiveTimeMax { get; set; } = 5;
    /// <summary>Called when the page is full.</summary>
    public Action? PageIsFull { get; set; }
    /// <summary>Called when the photo has been taken.</summary>
    public Action<Texture>? PhotoTaken { get; set; }

    protected override float HandAfter => 6;
    protected override bool KeepsQuiet => Changed >= AlmostFull && !waitingFinish;
    protected override bool PaintsInVain => KeepsQuiet && Touches >= touchesThen + BesideTheWhite;

    /// <summary>What a child would do who loves all colours: he pours some patches, then he takes the next one.</summary>
    public override Deed Wanted => !ChildCanAct || waitingFinish || Canvas.WhiteRegions() is not [var white, ..] ? default
        : Deed.Tap(sameColour.IsEnough ? NextColour : Canvas.SpotAt(white.At));

    /// <summary>The drop after the chosen one. White, the last one, is left out: the page would look empty.</summary>
    SceneObject NextColour
    {
        get
        {
            var drops = colorSelectionPanel!.buttons;
            return drops[(drops.FindIndex(static d => d.selected) + 1) % (drops.Count - 1)].Object;
        }
    }

    public override void InitData(IReadOnlyDictionary<string, object?>? gameData)
    {
        ReadTimes(gameData);
        if (gameData is not null) level = JSonParseUtility.TryGetInt(gameData, "level", level);
        if (level >= 0 && level < paintKitConfig.pages.Count) return;
        Log.Warning($"ColoringBookGame: there is no page {level}, so it is the first one");
        level = 0;
    }

    public override void Init()
    {
        base.Init();
        ChoosePictureAtIndex(level);
        InitDrawing();
    }

    public void ChoosePictureAtIndex(int index)
    {
        level = outputParameters.level = index;
        paintKitGameController.SetActivePageConfig(paintKitConfig.pages[index].Open());
        ForgetPicture();
    }

    protected override void MostMatched()
    {
        waitingFinish = true;
        HideHand();
        PageIsFull?.Invoke();
        SendCommand(Complete);
    }

    public override void OnFrame()
    {
        base.OnFrame();
        sameColour.Follow(paintKitGameController.currentColor, Touches);
        if (Changed != full) (full, touchesThen) = (Changed, Touches);
        if (Hands.Down) exitInactiveTime = 0;
        else if (waitingFinish && !isFinishing && (exitInactiveTime += Clock.Delta) >= exitInactiveTimeMax && !CharactersService.SomebodySpeaks)
        {
            isFinishing = true;
            screenShoter!.ButtonClicked();
        }
    }

    /// <summary>The hand pours the colour into what is still white, and now and then it takes another one.</summary>
    protected override void ShowHelpingHand()
    {
        if (waitingFinish || Canvas.WhiteRegions() is not [var white, ..]) return;
        if (PaintsInVain)
        {
            Inspire();
            ShowHand(Canvas.PlaceOf(white.At));
        }
        else if (sameColour.IsEnough) ShowHand(NextColour);
        else ShowHand(Canvas.PlaceOf(white.At));
    }

    protected override void BeginPainting()
    {
        Host?.Object.Get<ActiveObjectInputHandlersController>()?.SetState(InputHandlersControllerStateEnum.UserBreaking);
        GameStarted?.Invoke();
    }

    protected override bool Answered(CharacterGameCommand command, string? param)
    {
        switch (command)
        {
            case CharacterGameCommand.Timeout:
                return false;
            case Complete2:
                ExitBlock(true);
                return true;
            default:
                return base.Answered(command, param);
        }
    }

    protected override void OnScreenshotReady(Texture texture)
    {
        outputParameters.screenShot = texture;
        KeepPhoto(texture);
        PhotoTaken?.Invoke(texture);
        SendCommand(Complete2);
    }

    public override GameOutputParametersBase GetOutputParameters()
    {
        var painted = (DrawingGameOutputParameters)base.GetOutputParameters();
        (outputParameters.time, outputParameters.instruments) = (painted.time, painted.instruments);
        return outputParameters;
    }
}
