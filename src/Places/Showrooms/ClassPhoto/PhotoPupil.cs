using Game.Play.Kit;

namespace Places.Showrooms.ClassPhoto;

/// <summary>
/// An animal that can be carried to its place. The panel and the finger move the thing itself, and everything else, such as breathing and jumping, happens to the
/// picture below it.
/// </summary>
static class PhotoPupil
{
    public const float Size = 0.85f;
    /// <summary>From the foot to the middle, by which it is held.</summary>
    public const float Middle = 1.19f * Size;
    public const int InHut = 20;

    public static SceneObject Create(int number, string kind)
    {
        var pupil = new SceneObject($"Pupil{number}");
        pupil.Add<BoxShape>(b => b.Size = new(2.1f, 2.3f, 0.1f));
        pupil.Add<InteractableObject>();
        pupil.Add<EduDraggableMover>(m => m.speed = 60);
        pupil.Add<PuzzleGame_piece>(p => p.Init(number, PieceType.Item));

        var picture = new SceneObject("Picture", pupil) { LocalPosition = new(0, -Middle, 0), LocalScale = new(Size) };
        picture.Add<Jelly>();
        picture.Add<Breathing>();
        picture.Add<EduSingleAnimation_bump>(b => b.amount = new(0.2f));
        picture.Add<JellyAnimal>(a => a.Kind = kind).Order = InHut;
        return pupil;
    }

    public static JellyAnimal Face(SceneObject pupil) => pupil.GetBelow<JellyAnimal>(sleeping: true)!;
}
