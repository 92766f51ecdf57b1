using Game.Application.Start;
using Game.Flow.Models;
using Game.Video;
using Places.Games.Arcade.EatMeGame;
using Places.Games.Vehicles.GrumboAppRace;
using Places.Games.Vehicles.RescuoCartoonGame;
using Places.Games.Vehicles.RescuoMenu;
using Places.Games.Vehicles.RescuoPuzzleGame;
using Places.Games.Vehicles.RescuoWashGame;
using Places.Showrooms.Meadow;
using Places.Showrooms;

namespace Places;

/// <summary>All scenes, a line each.</summary>
public static class SceneList
{
    /// <summary>Where the game begins.</summary>
    public const string First = "Splash";

    /// <summary>
    /// Opens a scene by its name. When there is a block of that name, the whole app starts and begins with it, so that the loading window, the way back and
    /// what follows the block are there. Upper and lower case don't count.
    /// </summary>
    public static Loading Open(string name)
    {
        var block = Find(Media.Names<string>(LocalBlocks.Folder), name);
        DirectorModelMiniApp.FirstBlock = block;
        return Scenes.Open(block is null ? Find(Scenes.Names, name) ?? name : "Root");
    }

    static string? Find(IEnumerable<string> names, string name) => names.FirstOrDefault(known => string.Equals(known, name, StringComparison.OrdinalIgnoreCase));

    public static void Fill()
    {
        Scenes.List("Splash", () => new SplashScene());
        Scenes.List("Root", () => new RootScene());
        Scenes.List("RescuoMenu", () => new RescuoMenuScene());
        Scenes.List("RescuoPuzzleGame", () => new RescuoPuzzleGame());
        Scenes.List("RescuoWashGame", () => new RescuoWashGame());
        Scenes.List("GrumboAppRace", () => new GrumboAppRace());
        Scenes.List("RescuoCartoonGame", () => new RescuoCartoonGame());
        Scenes.List("CarsGame", () => new Games.Vehicles.CarsGame.CarsGame());
        Scenes.List("Railroad", () => new Games.Vehicles.Railroad.Railroad());
        Scenes.List("LogicColorsCarGame", () => new Games.Vehicles.LogicColorsCarGame.LogicColorsCarGame());
        Scenes.List("House", () => new House.House());
        Scenes.List("HouseBathroom", () => new House.Bathroom.HouseBathroom());
        Scenes.List("HouseWardrobe", () => new House.Wardrobe.HouseWardrobe());
        Scenes.List("SleepAndWakeup", () => new House.Sleep.SleepAndWakeup());
        Scenes.List("PaintGame", () => new Games.Drawing.PaintGame.PaintGame());
        Scenes.List("PaintLandGame", () => new Games.Drawing.PaintLandGame.PaintLandGame());
        Scenes.List("WorkoutGame", () => new Garden.Workout.WorkoutGame());
        Scenes.List("HouseForVavo", () => new Garden.Building.HouseForVavo());
        Scenes.List("Playground", () => new Playground.Playground());
        Scenes.List("EatMeGame", () => new EatMeGame());
        Scenes.List("FlyHeroGameBonus", () => new Games.Arcade.FlyHeroGame.FlyHeroGameBonus());
        Scenes.List("FlyHeroGame", () => new Games.Arcade.FlyHeroGame.FlyHeroGame());
        Scenes.List("SkyscraperGame", () => new Games.Arcade.SkyscraperGame.SkyscraperGame());
        Scenes.List("PianoGame", () => new Games.Music.PianoGame.PianoGame());
        Scenes.List("ScrollerGame", () => new Games.Arcade.ScrollerGame.ScrollerGame());
        Scenes.List("GroundScrollerGame", () => new Games.Arcade.GroundScrollerGame.GroundScrollerGame());
        Scenes.List("RunnerGame", () => new Games.Arcade.RunnerGame.RunnerGame());
        Scenes.List("HouseBuilder", () => new Games.Arcade.HouseBuilder.HouseBuilder());
        Scenes.List("ZoraraDadiGame", () => new Games.Arcade.ZoraraDadiGame.ZoraraDadiGame());
        Scenes.List("NumbersGame", () => new Games.Learning.NumbersGame.NumbersGame(dusk: false));
        Scenes.List("NumbersGameWithLetters", () => new Games.Learning.NumbersGame.NumbersGame(dusk: true));
        Scenes.List("Math.TableGame", () => new Games.Learning.TableGame.TableGame());
        Scenes.List("MathNumbersWriteQuizGame", () => new Games.Learning.NumbersWriteQuizGame.NumbersWriteQuizGame());
        Scenes.List("ShapesGame", () => new Games.Learning.ShapesGame.ShapesGame());
        Scenes.List("GeometryGame", () => new Games.Learning.GeometryGame.GeometryGame());
        Scenes.List("LetterSound3Game", () => new Games.Learning.LetterSound3Game.LetterSound3Game());
        Scenes.List("QuizGame", () => new Games.Learning.QuizGame.QuizGame());
        Scenes.List("MemoGame", () => new Games.Learning.MemoGame.MemoGame());
        Scenes.List("Math.CubesGame", () => new Games.Learning.CubesGame.CubesGame());
        Scenes.List("ChoiceGame", () => new Games.Learning.ChoiceGame.ChoiceGame());
        Scenes.List("LettersGame", () => new Games.Learning.LettersGame.LettersGame());
        Scenes.List("PuzzleGame", () => new Games.Puzzles.PuzzleGame.PuzzleGame());
        Scenes.List("PuzzleGameLegacy", () => new Games.Puzzles.PuzzleGameLegacy.PuzzleGameLegacy());
        Scenes.List("BarleyBreakPuzzleGame", () => new Games.Puzzles.BarleyBreakPuzzleGame.BarleyBreakPuzzleGame());
        Scenes.List("BubblesGame2", () => new Games.Arcade.BubblesGame2.BubblesGame2());
        Scenes.List("RhythmGame", () => new Games.Music.RhythmGame.RhythmGame());
        Scenes.List("RhythmShooterGame", () => new Games.Music.RhythmShooterGame.RhythmShooterGame());
        Scenes.List("FacesGame", () => new Games.Drawing.FacesGame.FacesGame());
        Scenes.List("TrianglesDrawGame", () => new Games.Drawing.TrianglesDrawGame.TrianglesDrawGame());
        Scenes.List("JumpOutGame", () => new Games.Arcade.JumpOutGame.JumpOutGame());
        Scenes.List("LabyrinthGame", () => new Games.Puzzles.LabyrinthGame.LabyrinthGame());
        Scenes.List("Match3DGame", () => new Games.Puzzles.Match3DGame.Match3DGame());
        Scenes.List("RotatePuzzleGame", () => new Games.Puzzles.RotatePuzzleGame.RotatePuzzleGame());
        Scenes.List("HiddenObject3DGame", () => new Games.Puzzles.HiddenObject3DGame.HiddenObject3DGame());
        Scenes.List("TargetGame", () => new Games.Puzzles.TargetGame.TargetGame());
        Scenes.List("StickerGame", () => new Games.Drawing.StickerGame.StickerGame());
        Scenes.List("LettersGameWithDiceTest", () => new Games.Puzzles.LettersGameWithDiceTest.LettersGameWithDiceTest());
        Scenes.List("ColoringBookGame", () => new Games.Drawing.ColoringBookGame.ColoringBookGame());
        Scenes.List("RoofDrawing", () => new Games.Drawing.RoofDrawing.RoofDrawing());
        Scenes.List("RoofColoring", () => new Games.Drawing.RoofColoring.RoofColoring());
        Scenes.List("DrawingGame", () => new Games.Drawing.DrawingGame.DrawingGame());
        Scenes.List("DotToDotGame", () => new Games.Drawing.DotToDotGame.DotToDotGame());
        Scenes.List("MirrorDrawingGame", () => new Games.Drawing.MirrorDrawingGame.MirrorDrawingGame());
        Scenes.List("Video", () => new Television.Television());

        Scenes.List("EduGame", () => new Game.Edu.EduGame());
        Scenes.List("EduTransfer", () => new Game.Edu.EduTransfer());

        Scenes.List("UnlockContent", () => new Stories.UnlockContent.UnlockContent());
        Scenes.List("FirstMeeting", () => new Stories.FirstMeeting.FirstMeeting());
        Scenes.List("PaintBalls", () => new Stories.PaintBalls.PaintBalls());
        Scenes.List("TicklishCloud", () => new Stories.TicklishCloud.TicklishCloud());
        Scenes.List("SecretParty", () => new Stories.SecretParty.SecretParty());
        Scenes.List("HomeFromTheRace", () => new Stories.HomeFromTheRace.HomeFromTheRace());
        Scenes.List("FallenStar", () => new Stories.FallenStar.FallenStar());
        Scenes.List("NumberBoxes", () => new Stories.NumberBoxes.NumberBoxes());
        Scenes.List("WhoFollowsVavo", () => new Stories.WhoFollowsVavo.WhoFollowsVavo());
        Scenes.List("EightStrawberries", () => new Stories.EightStrawberries.EightStrawberries());
        Scenes.List("ThirstyTree", () => new Stories.ThirstyTree.ThirstyTree());
        Scenes.List("BiscuitBeds", () => new Stories.BiscuitBeds.BiscuitBeds());

        Scenes.List("AlbumSnow", () => new Stories.TicklishCloud.AlbumSnow());
        Scenes.List("AlbumStar", () => new Stories.FallenStar.AlbumStar());
        Scenes.List("AlbumTail", () => new Stories.WhoFollowsVavo.AlbumTail());
        Scenes.List("AlbumBall", () => new Stories.FirstMeeting.AlbumBall());
        Scenes.List("AlbumWash", () => new Games.Vehicles.RescuoWashGame.AlbumWash());
        Scenes.List("AlbumTub", () => new House.Bathroom.AlbumTub());
        Scenes.List("AlbumClock", () => new Games.Puzzles.Shared.AlbumClock());
        Scenes.List("AlbumCar", () => new Games.Vehicles.Shared.Cars.AlbumCar());

        Scenes.List("FrogChorus", () => new FilmScene<Television.Films.FrogChorus.FrogChorus>());
        Scenes.List("HungryHippo", () => new FilmScene<Television.Films.HungryHippo.HungryHippo>("Showrooms/HippoMarket"));
        Scenes.List("SleepyLighthouse", () => new FilmScene<Television.Films.SleepyLighthouse.SleepyLighthouse>());
        Scenes.List("LastWagon", () => new FilmScene<Television.Films.LastWagon.LastWagon>("Showrooms/ShowroomCars"));
        Scenes.List("BigYawn", () => new FilmScene<Television.Films.BigYawn.BigYawn>());
        Scenes.List("OneSledge", () => new FilmScene<Television.Films.OneSledge.OneSledge>());
        Scenes.List("CheeseMoon", () => new FilmScene<Television.Films.CheeseMoon.CheeseMoon>());
        Scenes.List("HatsAtNight", () => new FilmScene<Television.Films.HatsAtNight.HatsAtNight>("Showrooms/HippoMarket"));

        Scenes.List("Meadow", () => new MeadowScene());
        Scenes.List("ShowroomSprites", () => new ShowroomSprites());
        Scenes.List("ShowroomLoading", () => new ShowroomLoading());
        Scenes.List("ShowroomTexts", () => new ShowroomTexts());
        Scenes.List("ShowroomLetters", () => new ShowroomLetters());
        Scenes.List("ShowroomStrokes", () => new ShowroomStrokes());
        Scenes.List("ShowroomPictures", () => new ShowroomPictures());
        Scenes.List("ShowroomMotion", () => new ShowroomMotion());
        Scenes.List("ShowroomBodies", () => new ShowroomBodies());
        Scenes.List("ShowroomFaces", () => new ShowroomFaces());
        Scenes.List("ShowroomModelSheet", () => new ShowroomModelSheet());
        Scenes.List("ShowroomForms", () => new ShowroomForms());
        Scenes.List("ShowroomInterface", () => new ShowroomInterface());
        Scenes.List("ShowroomHeap", () => new ShowroomHeap());
        Scenes.List("ShowroomWalk", () => new ShowroomWalk());
        Scenes.List("ShowroomAnimator", () => new ShowroomAnimator());
        Scenes.List("ShowroomGraph", () => new Showrooms.HideAndSeek.HideAndSeekScene());
        Scenes.List("ShowroomSound", () => new ShowroomSound());
        Scenes.List("ShowroomPadSheet", () => new ShowroomPadSheet());
        Scenes.List("ShowroomListening", () => new Showrooms.Listening.ShowroomListening());
        Scenes.List("ShowroomTouch", () => new Showrooms.Playroom.ShowroomTouch());
        Scenes.List("ShowroomCars", () => new ShowroomCars());
        Scenes.List("ShowroomKit", () => new Showrooms.ClassPhoto.ShowroomKit());
        Scenes.List("ShowroomEffects", () => new Showrooms.SnowParty.ShowroomEffects());
        Scenes.List("ShowroomWidgets", () => new Showrooms.WashingDay.ShowroomWidgets());
        Scenes.List("ShowroomParents", () => new ShowroomParents());
        Scenes.List("ShowroomMenu", () => new ShowroomMenu());
        Scenes.List("ShowroomLight", () => new Showrooms.Lights.ShowroomLight());
        Scenes.List("ShowroomResult", () => new Showrooms.Feasts.ShowroomResult());
        Scenes.List("ShowroomScreen", () => new Showrooms.TentBand.ShowroomScreen());
        Scenes.List("ShowroomCamera", () => new Showrooms.NightPhoto.ShowroomCamera());
        Scenes.List("ShowroomTasks", () => new Showrooms.Rehearsal.ShowroomTasks());
        Scenes.List("ShowroomPads", () => new Showrooms.HippoMarket.ShowroomPads());
        Scenes.List("ShowroomSets", () => new ShowroomSets());
        Scenes.List("ShowroomThings", () => new ShowroomThings());
        Scenes.List("ShowroomAnimals", () => new ShowroomAnimals());
        Scenes.List("ShowroomAlbum", () => new ShowroomAlbum());
        Scenes.List("ShowroomBeat", () => new ShowroomBeat());
        Scenes.List("ShowroomMovers", () => new ShowroomMovers());
        Scenes.List("ShowroomDots", () => new ShowroomDots());
        Scenes.List("ShowroomPortraits", () => new ShowroomPortraits());
    }
}
