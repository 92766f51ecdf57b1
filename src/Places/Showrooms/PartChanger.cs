using Places.Games.Vehicles.Shared.Cars;

namespace Places.Showrooms;

/// <summary>A part of a car that turns into its next variant when it is touched. Wheels also spin.</summary>
public sealed class PartChanger : Component, IPress
{
    /// <summary>Nothing is smaller for a finger, even when the picture is.</summary>
    const float Smallest = 1.25f;

    BoxShape shape = null!;
    Speaker speaker = null!;

    public CarFigure? Car { get; set; }
    public CarPart Part { get; set; }

    string Noise => Part switch
    {
        CarPart.Body => Sounds.Pop_2,
        CarPart.Suspension => Sounds.Boing_2,
        CarPart.BackWheel => Sounds.Squeak_1,
        CarPart.FrontWheel => Sounds.Squeak_2,
        CarPart.Face => Sounds.Bubble_3,
        _ => Sounds.Knock_1,
    };

    public override void OnWake()
    {
        shape = Object.Add<BoxShape>();
        FitShape();
        speaker = Object.Add<Speaker>(s => s.Sound = Media.Find<Sound>(Noise));
    }

    public void OnPress(Touch touch)
    {
        if (Car is null) return;
        Car.Wear(Part, (Car.Variants[(int)Part] + 1) % CarDesign.Variants);
        FitShape();
        speaker.Play();
        if (Part is CarPart.BackWheel or CarPart.FrontWheel) Object.PunchTurn(new(0, 0, -70), 0.9f);
    }

    public void OnRelease(Touch touch) { }

    void FitShape()
    {
        var picture = Object.Get<Sprite>()!.Picture!;
        var (center, size) = ((new Vector2(0.5f) - picture.Pivot) * picture.Size, picture.Size);
        // The wheels hide most of the springs: only the middle counts, and some of the car's floor.
        if (Part == CarPart.Suspension) (center, size) = (new(0, 0.2f), new(Smallest));
        // Springs and tool are drawn behind the body, whose box is much larger than what is seen of it.
        var nearer = Part switch { CarPart.Suspension => 0.45f, CarPart.Tool => 1, _ => 0 };
        (shape.Center, shape.Size) = (new(center, -nearer), new(Vector2.Max(size, new(Smallest)), 0.02f));
    }
}
