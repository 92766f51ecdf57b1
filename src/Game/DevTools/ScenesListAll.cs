namespace Game.DevTools;

/// <summary>The names of all states of the product, for those who build it. Nothing in the game reads them.</summary>
public static class ScenesListAll
{
    public static readonly List<string> scenarioList =
    [
        "03_01.01.Engagement", "03_01.02.Presentation", "03_02.01.Light", "03_02.02.Colors", "03_02.03.End", "03_00.01Box", "03_00.02WakeUp", "03_00.03WakeUpZuri",
        "03_00.05WakeUpVavo", "03_00.07WakeUpHouseHello", "03_00.08WakeUpUnlearned", "03_00.09WakeUpWardrobe", "03_00.10WakeUp_Dirty", "03_03.01.MixedUp",
        "03_03.02.Meeting", "03_03.03.Teaser", "03_04.01.Tears", "03_04.02.Strawberries", "03_04.03.SceneEnd", "03_05.01.Land", "03_05.02.Tree", "03_06.01.Hello",
        "03_06.02.ThreePigs", "03_06.03.House", "03_06.04.SceneEnd", "03_07.01.Hello", "03_07.02.Workout", "03_07.03.End", "03_08.01.Building", "03_08.02.Turnip",
        "03_08.03.SceneEnd", "03_09.01.SafeTechnic", "03_09.02.BuildHouse", "03_09.03.BuildComplete", "03_10.01.Outdoors", "03_10.02.Indoors", "03_10.03.RoomComplete",
        "03_11.01.Bedroom", "03_11.02.Kitchen", "03_11.03.Chase", "03_12.01.CleanBed", "03_12.02.Mountain1", "03_12.03.VavoInMountains", "03_12.04.Mountain2",
        "03_12.05.End", "03_13.01.Mountain", "03_13.02.Chase", "03_13.03.Outdoors", "03_13.04.SceneEnd", "03_14.01.Planning", "03_14.02.Digging", "03_14.03.SceneEnd",
        "House", "HouseWardrobe", "HouseBathroom", "PaintLandGame", "EduGame"
    ];
    public static readonly List<string> gameListForCommon0 =
    [
        "PaintGame", "NumbersGame", "ScrollerGame", "DrawingGame", "DotToDotGame", "BubblesGame2", "FlyHeroGame", "PaintLandGame", "HiddenObject3DGame", "StickerGame",
        "MemoGame", "PuzzleGame", "LabyrinthGame", "SkyscraperGame", "Match3DGame", "QuizGame", "FacesGame", "RhythmShooterGame", "RhythmGame", "ChoiceGame",
        "ColoringBookGame", "ZoraraDadiGame", "TrianglesDrawGame", "PianoGame", "RotatePuzzleGame", "MirrorDrawingGame", "CarsGame", "LetterSound3Game", "RunnerGame",
        "ShapesGame", "LettersGame", "JumpOutGame", "GeometryGame", "LogicColorsCarGame", "MathNumbersWriteQuizGame", "TargetGame", "FlyHeroGameBonus"
    ];
    public static readonly List<string> gameListOther = ["GrumboAppRace", "RescuoPuzzleGame", "RescuoWashGame", "RescuoMenu"];

    /// <summary>"PaintLandGame" is in it twice, as a story and as a game.</summary>
    public static List<string> GetStateNameList() => [.. scenarioList, .. gameListForCommon0, .. gameListOther];
    public static List<string> GetStateNameListGames() => [.. gameListForCommon0, .. gameListOther];
    public static List<string> GetStateNameListNotGames() => scenarioList;
}

public static class BuildMachineHelper
{
    /// <summary>The record of each state in turn; null, and an error in the log, for a name that nobody knows.</summary>
    public static List<StateData?> GetStatesFromStateNameList(IEnumerable<string> stateNames) => [.. stateNames.Select(SceneFieldUtility.GetStateByStateName)];
}

/// <summary>The scenes of a developers' build and of the families' one.</summary>
public sealed class BuildScenesList : SettingsAsset<BuildScenesList>
{
    public List<SceneField> Development = [], Production = [];
}
