using Game.Ui.Result.Elements;
using Places.Games.Vehicles.Shared.Saves;

namespace Places.Games.Vehicles.Shared.Cars;

/// <summary>A car on the interface: in the menu, and on the tiles of the result window. In the world, <see cref="CarFigure"/> shows it.</summary>
public sealed class RescuoView : Component, IRecommendation
{
    /// <summary>With it, the widest car is 350 pixels wide. Whoever shows the car scales the first child.</summary>
    const float Size = 0.5f;

    Image back = null!;
    int carNumber;

    /// <summary>One for each <see cref="CarPart"/>.</summary>
    public List<Image> detailImgs { get; } = [];

    /// <summary>A car of which every part is the first variant.</summary>
    public static RescuoView Create(int carNumber)
    {
        var design = CarDesign.All[carNumber];
        var root = new SceneObject(design.Name);
        root.Add<Box>(b => b.Size = default);
        var view = root.Add<RescuoView>();
        view.carNumber = carNumber;
        var inner = new SceneObject("Car", root);
        inner.Add<Box>(b => b.Size = default);
        var pictures = CarDesign.Parts.Select(part => design.Picture(part, 0)).ToList();
        // Some tools stand out far in front, others behind: the middle of the whole car lies on the middle of the tile.
        var left = CarDesign.Parts.Min(part => design.Anchor(part).X - pictures[(int)part].Pivot.X * pictures[(int)part].Size.X);
        var right = CarDesign.Parts.Max(part => design.Anchor(part).X + (1 - pictures[(int)part].Pivot.X) * pictures[(int)part].Size.X);
        var car = new SceneObject("Parts", inner) { LocalScale = new(Size, Size, 1) };
        car.Add<Box>(b => b.Size = default).Anchored = new Vector2((left + right) * -50, -60) * Size;
        view.back = car.AddImage(Pictures.CarShadow, 0, -CarDesign.Height * 100);
        var images = CarDesign.BackToFront.ToDictionary(part => part, part => car.AddImage($"{design.Name}.{part}.0", design.Anchor(part).X * 100, design.Anchor(part).Y * 100));
        view.detailImgs.AddRange(CarDesign.Parts.Select(part => images[part]));
        view.Init(pictures);
        return view;
    }

    public void Init(IReadOnlyList<Picture> detailSprites)
    {
        for (var i = 0; i < detailImgs.Count; i++)
        {
            (detailImgs[i].Picture, detailImgs[i].Box.Pivot) = (detailSprites[i], detailSprites[i].Pivot);
            detailImgs[i].TakeOwnSize();
        }
    }

    public void Choose() => new SatelliteDataSaver_file().SaveSelectedCar(GarageRecords.Garage, carNumber);

    public void SetImageColor(Color color)
    {
        back.Tint = color;
        foreach (var image in detailImgs) image.Tint = color;
    }
}
