using Game.Play.Kit;

namespace Places.Games.Vehicles.RescuoPuzzleGame;

/// <summary>A part that lies on the panel and can be dragged. Its picture is a child of its own, because the panel moves the part while the game scales the picture.</summary>
static class LoosePart
{
    /// <summary>In front of the trolley; in a hand also in front of the car.</summary>
    public const int OnPanel = 60, InHand = 70;

    public static SceneObject Create(string name, Picture picture, int variant)
    {
        var part = new SceneObject(name);
        new SceneObject("Picture", part).Add<Sprite>(s => (s.Picture, s.Order) = (picture, OnPanel));
        part.Add<BoxShape>(b => b.Size = new(PartTrolley.Room + new Vector2(0.3f, 0.4f), 0.1f));
        part.Add<InteractableObject>();
        part.Add<PuzzleGame_piece>();
        part.Add<RescuoDetail>(d => d.detailIndex = variant);
        part.Add<ActiveObjectAnimationController>();
        part.Add<EduDraggableMover>();
        part.Add<EduSingleAnimation_bump>(b => b.amount = new(0.14f));
        return part;
    }

    public static Sprite PictureOf(SceneObject part) => part.Children[0].Get<Sprite>()!;

    /// <summary>Where the picture lies on the panel: its middle on the middle of the part. On the car its pivot lies there.</summary>
    public static Vector3 Centred(Sprite picture, Vector3 scale) => -picture.LocalBounds.Center * scale;
}
