using Game.Play.Kit;
using Places.Games.Vehicles.Shared.Cars;

namespace Places.Games.Vehicles.RescuoPuzzleGame;

/// <summary>A place on the car to which a part belongs. It shows the outline of the part until that is there.</summary>
static class EmptyPlace
{
    /// <summary>The lift stands near the camera, where effects for the whole picture are too large.</summary>
    static readonly Template Sparks = new("Sparks", () =>
    {
        var sparks = Bursts.Tap.Create();
        sparks.LocalScale = new(0.17f);
        return sparks;
    });

    public static SceneObject Create(CarFigure figure, CarPart part)
    {
        var place = figure.Part(part);
        var drawn = place.Get<Sprite>()!;
        drawn.Enabled = false;
        var outline = new SceneObject("Contour", place).Add<Sprite>(s => (s.Picture, s.Order, s.Blend, s.OutlineWidth) = (drawn.Picture, drawn.Order, 1, 0.045f));
        place.Add<PuzzleGame_piece>().Init((int)part, PieceType.Container);
        place.Add<EduMatchAnimation_moveToPoint>(m => m.Init(Sparks));
        place.Add<EduCollisionIndication_flashing>(i => i.Init(outline, 0.3f, 0.3f, 0.8f, Color.White));
        place.Add<Rescuo_contour>(c => c.contourObj = outline.Object);
        place.Add<BoxShape>(b => (b.Center, b.Size) = (outline.LocalBounds.Center, outline.LocalBounds.Size with { Z = 0.02f }));
        place.Add<Beckoning>();
        return place;
    }

    /// <summary>The place that is filled next has a stronger outline than the others.</summary>
    public static void Show(SceneObject place, bool next)
    {
        var outline = place.Get<Rescuo_contour>()!.contourObj.Get<Sprite>()!;
        (outline.Tint, outline.Outline) = next ? (Color.White.Fade(0.3f), Color.White) : (Color.White.Fade(0.06f), Color.White.Fade(0.35f));
    }
}
