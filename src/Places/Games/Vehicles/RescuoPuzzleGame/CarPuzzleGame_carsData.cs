using Places.Games.Vehicles.Shared.Cars;

namespace Places.Games.Vehicles.RescuoPuzzleGame;

/// <summary>What is built in this game, and from what.</summary>
public sealed class CarPuzzleGame_carsData
{
    /// <summary>By the numbers of the cars.</summary>
    public IReadOnlyList<GameSetup> carSetups { get; init; } = [.. CarDesign.All.Select((car, number) => new GameSetup
    {
        carPref = new(car.Name, () => BareCar.Create(number)),
        partsCollection = [.. CarDesign.Parts.Select(part => PartList.Of(number, part))],
        leavingClip = Media.Find<Sound>(Sounds.Win),
    })];
}

public sealed class GameSetup
{
    /// <summary>The car without its parts. It has a <see cref="CarConteinerController"/>, and an animator that drives it away on "hide".</summary>
    public required Template carPref { get; init; }
    /// <summary>The car stands on a lift.</summary>
    public bool enableLift { get; init; } = true;
    /// <summary>One for each round, in the order of <see cref="CarPart"/>: in this order the choices are saved.</summary>
    public required IReadOnlyList<PartList> partsCollection { get; init; }
    public Sound? leavingClip { get; init; }
}

/// <summary>The variants of a part, of which the child takes one.</summary>
public sealed class PartList
{
    /// <summary>How large the picture of a part is on the car, and on the panel.</summary>
    public Vector3 partOriginalScale { get; init; } = Vector3.One;
    public Vector3 partPanelScale { get; init; } = Vector3.One;
    /// <summary>So many parts must be attached before the next round begins.</summary>
    public int targetCorrectAnswers { get; init; } = 1;
    public required IReadOnlyList<Template> parts { get; init; }
    public Sound? attachClip { get; init; }
    /// <summary>What the mechanic says when the round begins.</summary>
    public string? wish { get; init; }

    public static PartList Of(int car, CarPart part)
    {
        var pictures = Enumerable.Range(0, CarDesign.Variants).Select(variant => CarDesign.All[car].Picture(part, variant)).ToList();
        // All variants have one scale, so that a big wheel looks bigger than a small one.
        var scale = pictures.Min(p => MathF.Min(PartTrolley.Room.X / p.Size.X, PartTrolley.Room.Y / p.Size.Y));
        return new()
        {
            partPanelScale = new(MathF.Min(scale, 1.4f)),
            parts = [.. pictures.Select((picture, variant) => new Template($"{part}{variant}", () => LoosePart.Create($"{part}{variant}", picture, variant)))],
            attachClip = Media.Find<Sound>($"Clank.{(int)part + 1}"),
            wish = part switch
            {
                CarPart.Suspension => Voices.RescuoPuzzle_springs,
                CarPart.BackWheel => Voices.RescuoPuzzle_wheel,
                CarPart.FrontWheel => Voices.RescuoPuzzle_wheel2,
                CarPart.Face => Voices.RescuoPuzzle_face,
                CarPart.Tool => Voices.RescuoPuzzle_tool,
                // The greeting asks for the body.
                _ => null,
            },
        };
    }
}
