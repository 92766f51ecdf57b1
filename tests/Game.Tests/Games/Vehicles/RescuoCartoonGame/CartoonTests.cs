using Places;
using Places.Games.Vehicles.RescuoCartoonGame;
using Places.Games.Vehicles.Shared.Cars;
using Places.Games.Vehicles.Shared.Saves;

namespace Game.Tests.Games.Vehicles.RescuoCartoonGame;

/// <summary>Each car's cartoon, played through its block.</summary>
public sealed class CartoonTests : GameTest
{
    const float Late = 0.25f;

    static CarCartoon Open(int car)
    {
        new SatelliteDataSaver_file().SaveSelectedCar(GarageRecords.Garage, car);
        SceneList.Fill();
        SceneList.Open("RescuoCartoonGame");
        Until(() => Scenes.All<CarCartoon>().FirstOrDefault() is { Film.Playing: true }, 60);
        return Assert.Single(Scenes.All<CarCartoon>());
    }

    /// <summary>A small child taps everywhere meanwhile.</summary>
    [Theory]
    [InlineData(0, Language.English), InlineData(1, Language.English), InlineData(2, Language.English), InlineData(3, Language.English)]
    [InlineData(0, Language.Russian), InlineData(1, Language.Russian), InlineData(2, Language.Russian), InlineData(3, Language.Russian)]
    public void Everybody_speaks_in_time_and_in_the_picture_whatever_is_touched(int car, Language language)
    {
        CommonSettings.Instance.Language.Value = language;
        var cartoon = Open(car);
        Assert.Equal(car, cartoon.Object.GetBelow<CarFigure>()!.Number);
        Assert.InRange(cartoon.Film.Length, 25, 35);
        Assert.InRange(cartoon.Lines.Count, 3, 5);
        var block = Director.CurrentBlock;
        var heard = 0;
        for (var i = 0; i < 60 * 40 && Director.CurrentBlock == block; i++)
        {
            World.Step();
            if (i % 20 == 0) Hands.Script.Tap(Spot.Of(World.Looks.Int(200, 1900), World.Looks.Int(20, 900)));
            if (heard == cartoon.Lines.Count || cartoon.Film.Position < cartoon.Lines[heard].At + Late) continue;
            var (_, who, line) = cartoon.Lines[heard++];
            var pivot = who.Get<CharacterPivot>()!;
            Assert.StartsWith(line, pivot.AudioSource!.Playing ? pivot.AudioSource.Sound!.Name : $"{who.Name} is silent at {cartoon.Film.Position}");
            var seen = Camera.Main!.ToView(pivot.Head!.Position);
            Assert.True(seen is { X: > 0.02f and < 0.98f, Y: > 0.02f and < 0.95f }, $"{who.Name} is out of the picture when he says {line}: {seen}");
        }
        Assert.Equal(cartoon.Lines.Count, heard);
        Assert.NotEqual(block, Director.CurrentBlock);
    }

    [Fact]
    public void The_report_tells_when_it_began_ended_and_was_left()
    {
        List<string> told = [];
        void Hear(StatEvent what, Dictionary<string, object?>? options)
        {
            if (options?.GetValueOrDefault("moduleName") is "cartoon") told.Add($"{what} {options["level_id"]} {options.GetValueOrDefault("eventType")} {options.GetValueOrDefault("status")}".TrimEnd());
        }
        Statistics.Sent += Hear;
        try
        {
            Open(2);
            App.Focus(false);
            var back = ServiceLocator.Resolve<BackButtonService>()!;
            back.OnBackBtnClicked.Send();
            Until(() => !Scenes.All<CarCartoon>().Any(), 10);
            back.OnBackBtnClicked.Send();
            Assert.Equal(["StartModule 2", "UserLeave 2 applicationFocus False", "BackButton 2", "EndModule 2"], told);
        }
        finally { Statistics.Sent -= Hear; }
    }
}
