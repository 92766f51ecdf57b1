using Places.Games.Vehicles.Shared.Cars;

namespace Game.Tests.Games.Vehicles.Shared.Cars;

/// <summary>The four cars on their road.</summary>
public sealed class CarsTests : GameTest
{
    static List<CarFigure> Cars()
    {
        OpenScene("ShowroomCars");
        Steps(10);
        return [.. Scenes.Opened.SelectMany(s => s.Objects).SelectMany(o => o.AllBelow<CarFigure>()).OrderBy(car => car.Number)];
    }

    [Fact]
    public void Taps_lead_through_all_variants_of_every_part_and_back()
    {
        var cars = Cars();
        // It would crawl under the finger.
        Scenes.Opened.SelectMany(s => s.Objects).First(o => o.Name == "Snail").Active = false;
        Assert.Equal([0, 1, 2, 3], cars.Select(car => car.Number));
        var seen = new HashSet<Picture>();
        foreach (var car in cars)
            foreach (var part in CarDesign.Parts)
                for (var tap = 1; tap <= CarDesign.Variants; tap++)
                {
                    Hands.Script.Tap(part == CarPart.Body ? WindowOf(car) : car.Part(part));
                    Steps(12);
                    Assert.True(car.Variants[(int)part] == tap % CarDesign.Variants, $"{car.Design.Name}, {part}, tap {tap}");
                    seen.Add(car.Part(part).Get<Sprite>()!.Picture!);
                }
        Assert.Equal(72, seen.Count);
    }

    /// <summary>The horn covers the middle of some bodies.</summary>
    static Spot WindowOf(CarFigure car) => Camera.Main!.ToScreen(car.Part(CarPart.Body).Get<Sprite>()!.Bounds.Center + new Vector3(0.6f, 0.5f, 0)) with { Z = 0 };

    [Fact]
    public void The_next_cars_to_play_with_are_two_others()
    {
        Cars();
        var factory = new SceneObject("factory").Add<RescuoGameResultFactory>();
        for (var i = 0; i < 20; i++)
        {
            var numbers = factory.GetRecommendations(2).ConvertAll(r => r.contentId);
            Assert.Equal(2, numbers.Distinct().Count());
            Assert.DoesNotContain(2, numbers);
        }
        var skin = new SceneObject("details").Add<Rescuo_carDetailsFactory>().GetRandomSkin(3);
        var result = factory.GetResult(3, skin);
        Assert.Equal(skin, result.Get<RescuoView>()!.detailImgs.Select(image => image.Picture));
    }
}
