using Game.Parents;
using Game.Ui;
using Places.Games.Vehicles.Shared.Cars;
using Places.Games.Vehicles.Shared.Saves;
using Places;

namespace Game.Tests.Games.Vehicles;

/// <summary>A child who does what the hint hand shows goes the whole road with his car. After a new start it stands in the garage as he built it.</summary>
public sealed class WholeRoadTests : GameTest
{
    static string? Place => Director.CurrentBlock?.moduleName;
    static SceneObject? Find(string name) => Scenes.Opened.Select(scene => scene.Find(name)).FirstOrDefault(found => found is { ActiveInTree: true });
    static bool Covered => ServiceLocator.Resolve<UIService>()?.GetWindow<UILoadingWindow>() is not { Visible: false };

    [Theory]
    [InlineData("FireEngine", Language.English)]
    [InlineData("TowTruck", Language.Russian)]
    public void It_leads_home_and_on_to_the_television_within_twenty_minutes(string car, Language language)
    {
        var began = Clock.Now;
        CommonSettings.Instance.Language.Value = language;
        SceneList.Fill();
        Scenes.Open("Root");
        Until("RescuoMenu", 10);
        Tap("Accept");
        Steps(60);
        foreach (var digit in $"{Scenes.All<ParentGatePanel>().Single(gate => gate.Object.ActiveInTree).correctAnswer}") Tap($"{digit}");
        Steps(180);
        Tap(car);
        Until("RescuoPuzzleGame", 6);
        // The hand would have taken the first one.
        while (Find("Body2")?.Get<InteractableObject>() is not { Enabled: true }) World.Step();
        Tap("Body2");
        Until("RescuoWashGame", 120);
        Until("GrumboAppRace", 120);
        Until("RescuoCartoonGame", 240);
        Until("House", 60);
        Until(() => Director.CurrentBlock?.moduleType == ModuleType.Video, 120);
        Until(() => Director.CurrentBlock?.moduleType is ModuleType.Game or ModuleType.EduGame or ModuleType.Scenario, 120);
        Assert.InRange(Clock.Now - began, 0, 20 * 60);

        var built = new SatelliteDataSaver_file().LoadGarage().targetCar;
        Assert.Equal(car, CarDesign.All[built.carNumber].Name);
        Assert.Equal(2, built.detailsIndexes[(int)CarPart.Body]);
        World.Clear();
        Restart();
        Scenes.Open("Root");
        Until("RescuoMenu", 10);
        Assert.Null(Find("Accept"));
        var view = Find(car)!.GetBelow<RescuoView>()!;
        Assert.Equal(CarDesign.Parts.Select((part, i) => CarDesign.All[built.carNumber].Picture(part, built.detailsIndexes[i])), view.detailImgs.Select(image => image.Picture));
    }

    static void Tap(string name)
    {
        Hands.Script.Tap(Find(name)!);
        Steps(30);
    }

    /// <summary>Plays until this place is open.</summary>
    static void Until(string place, int seconds) => Until(() => Place == place, seconds);

    static void Until(Func<bool> there, int seconds)
    {
        var (begun, shown) = (Clock.Now, 0);
        while (!there() || Covered)
        {
            Assert.True(Clock.Now - begun < seconds, $"After {seconds} s he is still in {Place}");
            World.Step();
            shown = Hint.Way.Count > 0 ? shown + 1 : 0;
            if (shown < 60 || HandScript.Busy) continue;
            shown = 0;
            var hand = Hands.Script.Press(Hint.Way[0]).Wait(0.1f);
            foreach (var spot in Hint.Way.Skip(1)) hand.Move(spot, 0.6f);
            hand.Release();
        }
        Steps(30);
    }
}
