using Places.Games.Vehicles.Shared.Saves;

namespace Game.Tests.Games.Vehicles.Shared.Saves;

/// <summary>What a family finds again after a restart, also when a file was damaged.</summary>
public sealed class SatelliteDataSaverTests : GameTest
{
    const string Zeros = "[0,0,0,0,0,0]";

    static SatelliteDataSaver_file Saver => new();
    static string FileOf(string name) => Path.Combine(App.DataFolder, name + ".txt");

    [Fact]
    public void Records_are_lines_of_compact_json()
    {
        Saver.SaveProgress("rescuo", new RescuoModel());
        Assert.Equal($$"""{"targetCar":{"carNumber":0,"detailsIndexes":{{Zeros}}},"carsData":[{{string.Join(",", new[] { 0, 1, 3, 2 }.Select(car => $$"""{"carNumber":{{car}},"detailsIndexes":{{Zeros}}}"""))}}]}""" + Environment.NewLine,
            File.ReadAllText(FileOf("rescuo")));
        Saver.SaveProgress("grumbo", new GrumboModel { trackSkin = Grumbo_trackSkin.Lunapark });
        Assert.Equal("""{"trackSkin":1}""" + Environment.NewLine, File.ReadAllText(FileOf("grumbo")));
        Assert.Equal(Grumbo_trackSkin.Lunapark, Saver.LoadProgress<GrumboModel>("grumbo")!.trackSkin);
    }

    [Fact]
    public void Parents_and_child_write_into_one_record_and_leave_each_others_fields_alone()
    {
        Assert.Equal((false, false, false, 0), (Saver.GDPRAccepted(), Saver.WasRated(), Saver.RatedIsPositive(), Saver.SelectedContent()));
        Assert.Empty(Directory.GetFiles(App.DataFolder));
        Saver.SaveGDPRAccepted();
        Saver.SaveSelectedContent(2);
        Saver.SaveRate(3);
        Assert.Equal((true, false), (Saver.WasRated(), Saver.RatedIsPositive()));
        Saver.SaveRate(4);
        Saver.SaveRate(1);
        Saver.SaveGDPRAccepted();
        Assert.Equal("""{"wasRated":true,"positiveRate":true,"GDPRAccepted":true,"currentContentId":2}""" + Environment.NewLine,
            File.ReadAllText(Assert.Single(Directory.GetFiles(App.DataFolder))));
    }

    [Fact]
    public void A_chosen_car_comes_with_its_own_parts()
    {
        var garage = new RescuoModel();
        garage.carsData[2].detailsIndexes = [1, 2, 0, 1, 2, 0];
        Saver.SaveProgress("rescuo", garage);
        Saver.SaveSelectedCar("rescuo", 3);
        Assert.Equal([1, 2, 0, 1, 2, 0], Saver.LoadGarage().targetCar.detailsIndexes);
        Saver.SaveSelectedCar("rescuo", 1);
        Assert.Equal((1, "000000"), (Saver.LoadGarage().targetCar.carNumber, string.Concat(Saver.LoadGarage().targetCar.detailsIndexes)));
    }

    [Theory]
    [InlineData("", "0:000000", "0:000000 1:000000 3:000000 2:000000", false)]
    [InlineData("{\"targetCar\":", "0:000000", "0:000000 1:000000 3:000000 2:000000", true)]
    [InlineData("[1, 2]", "0:000000", "0:000000 1:000000 3:000000 2:000000", true)]
    [InlineData("{\"targetCar\":null,\"carsData\":null}", "0:000000", "0:000000 1:000000 3:000000 2:000000", false)]
    // Variants that don't exist, too few and too many of them
    [InlineData("{\"targetCar\":{\"carNumber\":2,\"detailsIndexes\":[2,3,-1,1]},\"carsData\":[{\"carNumber\":1,\"detailsIndexes\":[1,1,1,1,1,1,1]}]}",
        "2:200100", "1:111111 0:000000 3:000000 2:000000", false)]
    // Cars that don't exist, or twice
    [InlineData("{\"targetCar\":{\"carNumber\":9},\"carsData\":[{\"carNumber\":0,\"detailsIndexes\":[2]},null,{\"carNumber\":7},{\"carNumber\":0}]}",
        "0:200000", "0:200000 1:000000 3:000000 2:000000", false)]
    public void Whatever_the_file_says_there_are_four_cars_to_play_with(string file, string target, string cars, bool keptAside)
    {
        File.WriteAllText(FileOf("rescuo"), file);
        var lines = Lines(() =>
        {
            var garage = Saver.LoadGarage();
            Assert.Equal((target, cars), (Told(garage.targetCar), string.Join(" ", garage.carsData.Select(Told))));
        });
        Assert.Equal(keptAside ? 1 : 0, lines.Count);
        Assert.Equal(keptAside, !File.Exists(FileOf("rescuo")));
        if (keptAside) Assert.Equal(file, File.ReadAllText(FileOf("rescuo") + ".unreadable"));
    }

    [Fact]
    public void A_record_that_cannot_be_written_holds_until_the_game_ends()
    {
        Directory.CreateDirectory(FileOf("rescuo"));
        Assert.Contains("can't be written", Assert.Single(Lines(() => Saver.SaveSelectedCar("rescuo", 2))));
        Assert.Equal(2, Saver.LoadGarage().targetCar.carNumber);
        // Now there is room again.
        Directory.Delete(FileOf("rescuo"));
        Saver.SaveSelectedCar("rescuo", 3);
        Assert.Contains("\"carNumber\":3", File.ReadAllText(FileOf("rescuo")));
        Assert.Equal(3, Saver.LoadGarage().targetCar.carNumber);
    }

    static string Told(RescuoCarConfig car) => $"{car.carNumber}:{string.Concat(car.detailsIndexes)}";
}
