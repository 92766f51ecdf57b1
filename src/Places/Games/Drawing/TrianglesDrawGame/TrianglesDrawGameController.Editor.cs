namespace Places.Games.Drawing.TrianglesDrawGame;

// For whoever makes pictures: paint some panes, press the button, and they are the next stage.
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
        (level.width, level.height) = (cols, rows);
        var stage = new TrianglesDrawGameLevelStage();
        foreach (var square in squares)
        {
            stage.squares.Add(square.GetColorScheme());
            square.FixParts();
            square.ResetParts();
        }
        level.stages.Add(stage);
        currentStageNum = level.stages.Count - 1;
    }
}
