namespace Places.Games.Drawing.TrianglesDrawGame;

// For whoever makes pictures, by "Edit its level" in the panel Start or with "gameMode": 3 in the block: paint some panes, press the button, and they are the next stage.
public sealed partial class TrianglesDrawGameController
{
    int currentStageNum;

    void LoadStageInEditor(int number)
    {
        (currentStage, currentStageNum) = (level.stages[number], number);
        foreach (var (square, scheme) in squares.Zip(currentStage.squares)) square.LoadFromSchemeForEditor(Colors, scheme);
    }

    public void OnNextStageButton()
    {
        // A stage without panes to paint could not be played.
        if (!squares.Exists(square => square.parts.Any(pane => pane.GetInfo().changed))) return;
        SetLevelPart();
        var stage = new TrianglesDrawGameLevelStage();
        foreach (var square in squares)
        {
            stage.squares.Add(square.GetColorScheme());
            square.FixParts();
            square.ResetParts();
        }
        level.stages.Add(stage);
        currentStageNum = level.stages.Count - 1;
        FilesUtility.SaveTextFileToPackagedAssets(level.Write(), $"Games/Drawing/TrianglesDrawGame/{levels[levelNum]}", ".txt");
    }

    public void OnAutoGenerateButton() => SetLevelPart();
    public void SetLevelPart() => (level.width, level.height) = (cols, rows);

    /// <summary>All panes fall out, painted ones too.</summary>
    public void BreakPicture()
    {
        foreach (var square in squares) square.BreakSquare(false);
        isComplete = true;
    }

    /// <summary>Begins the picture anew.</summary>
    public void WaitAndInit() => After(Appears, () =>
    {
        isComplete = false;
        InitGame();
        if (IsPreset)
        {
            InitNewRoundData();
            LoadStageInGame(level.stages[0]);
        }
        ShowPanes();
    });
}
