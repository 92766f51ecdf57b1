/*
 * Sets up a drag-and-match scene in which six pupils wait in a hut at the right and six shadows
 * wait on the bench. Build lays out the backdrop first, then the game object, whose hints and
 * PhotoGame both take the panel made by PutPanel. PutPlace and Pupil use the same index into
 * Pupils, so a pupil and its place carry the same picture and the same piece number. Positions at
 * the sides follow the screen's width, while the bench stays where it is.
 */
using Game.Application.Start;
using Game.Play.Kit;

namespace Places.Showrooms.ClassPhoto;

/// <summary>
/// A class photograph at the beach. The pupils wait in a changing hut, each finds his place on the bench, and then it flashes. It shows what a game of dragging
/// and matching is made of: the side panel, things that follow the finger, places that wait for them, and hints that come by themselves.
/// </summary>
public sealed class ShowroomKit : Scene
{
    // From back to front.
    const int Beach = -100, Bench = -50, Hut = 0, Arrows = 70, Tripod = 80, Flash = 200;
    const float Shelf = -1.45f, Sand = -4.75f;

    /// <summary>
    /// The position in this list is the piece number shared by a pupil and its place. The bench has
    /// two rows of three, so a seventh entry would land on top of the sixth's row neighbours: i = 6
    /// gives the same spot as i = 3.
    /// </summary>
    static readonly string[] Pupils = [Pictures.JellyFrog, Pictures.JellyCat, Pictures.JellyBear, Pictures.JellyPig, Pictures.JellyBunny, Pictures.JellyChick];

    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Showrooms/ClassPhoto", "Showrooms/ShowroomMotion", "Pictures/Buttons"];

    public override void Build()
    {
        StandAlone.Put();
        Put("Camera").Add<Camera>(c => (c.Flat, c.FlatHeight, c.Object.Position) = (true, 10.8f, new(0, 0, -20)));
        // Half the width of the view, from half of the camera's height of 10.8. On a 16:9 screen
        // it is 9.6, which puts the hut at 7.7. Multiplying before dividing keeps the fraction.
        var side = 5.4f * Screen.Width / Screen.Height;
        var (hut, middle) = (side - 1.9f, -1.9f);

        Show(Pictures.PhotoBeach, default, Beach);
        Show(Pictures.PhotoBench, new(middle, Sand + 0.35f, 0), Bench);
        Show(Pictures.PhotoHut, new(hut, 0, 0), Hut);
        // On a 16:9 screen the tripod stands at -8.5, near the left edge. On narrow screens it
        // stops at -7, so that it doesn't move in over the bench.
        Show(Pictures.PhotoCamera, new(MathF.Min(-side + 1.1f, middle - 5.1f), -6, 0), Tripod);
        var flash = Show(Pictures.Glow, new(middle, 0, 0), Flash);
        (flash.LocalScale, flash.Get<Sprite>()!.Tint) = (new(30), Color.Clear);

        var game = Put("Game");
        game.Add<Speaker>();
        game.Add<EduSoundController>(s => s.audioSource = game.Get<Speaker>());
        game.Add<EduHintController>();
        // The panel has to exist before the hints and the game, because both are given it while
        // they are being added.
        var panel = PutPanel(hut);
        var hints = game.Add<PuzzleGameHints>(h => h.itemsPanelView = panel);
        game.Add<PhotoGame>(g =>
        {
            (g.Panel, g.Hints, g.Flash) = (panel, hints, flash.Get<Sprite>()!);
            // The remainder picks the column and the first three go on the upper row. With i = 5
            // the column is 1, so x is -1.9 + 2.9 = 1 and the foot is on the sand.
            for (var i = 0; i < Pupils.Length; i++) g.Places.Add(PutPlace(i, new(middle + (i % 3 - 1) * 2.9f, i < 3 ? Shelf : Sand, 0)));
        });
        EmptyTapController.Put(this);
    }

    EduItemsPanelView PutPanel(float x)
    {
        var hut = Put("Panel");
        hut.Add<Speaker>();
        return hut.Add<EduItemsPanelView>(p =>
        {
            (p.elemHeight, p.spacing, p.clickToArrowClip) = (2.4f, 0.3f, Media.Find<Sound>(Sounds.Tap));
            p.pivot = new SceneObject("Pivot", hut) { Position = new(x, 3.9f, -3) };
            (p.upBtn, p.upBtnView) = Arrow(Pictures.ButtonUp, 4.72f);
            (p.downBtn, p.downBtnView) = Arrow(Pictures.ButtonDown, -4.72f);
            // Must come after the arrows are made, since it borrows the picture of the lower one.
            p.hintPlace = p.downBtnView;
        });

        (InteractableObject, SceneObject) Arrow(string picture, float y)
        {
            var arrow = hut.AddTouchPicture(picture, x, y, 1.1f, Arrows);
            return (arrow, arrow.Object.Find("Picture")!);
        }
    }

    /// <summary>A shadow on the bench says who belongs there.</summary>
    PuzzleGame_piece PutPlace(int i, Vector3 foot)
    {
        var place = Put($"Place{i}");
        // A pupil is held by its middle, 1.19 * 0.85 = 1.0115 above its foot. Raising the place by
        // the same amount lets the two origins meet when the pupil stands on the bench.
        place.Position = foot + new Vector3(0, PhotoPupil.Middle, 0);
        var shadow = Silhouette("Shadow", Color.Of("#5B3A6B") with { A = 0.4f });
        var light = Silhouette("Light", Color.Clear);
        place.Add<EduCollisionIndication_flashing>(f => f.Init(light, 0, 0.2f, 0.7f, Color.White));
        place.Add<EduMatchAnimation_moveToPoint>();
        return place.Add<PuzzleGame_piece>(p => p.Init(i, PieceType.Container));

        Sprite Silhouette(string name, Color tint) => new SceneObject(name, place) { LocalScale = new(PhotoPupil.Size) }.Add<Sprite>(s =>
            {
                s.Picture = Media.Find<Picture>(Pupils[i]);
                s.Order = Bench + 1;
                s.Blend = 1;
                // The blend colour stays opaque and only the tint carries the transparency, so the
                // light starts unseen although its silhouette is complete.
                s.BlendColor = tint with { A = 1 };
                s.Tint = tint;
            });
    }

    public static SceneObject Pupil(int i) => PhotoPupil.Create(i, Pupils[i]);

    SceneObject Show(string picture, Vector3 place, int order)
    {
        var shown = Put(picture);
        shown.Position = place;
        shown.Add<Sprite>(s => (s.Picture, s.Order) = (Media.Find<Picture>(picture), order));
        return shown;
    }
}
