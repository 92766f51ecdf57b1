using Game.Play.Kit;

namespace Places.Showrooms.ClassPhoto;

/// <summary>The rules: who is let go near his shadow sits down there, anybody else goes back into the hut.</summary>
public sealed class PhotoGame : Component, IPuzzleGameHintGetter
{
    const float Near = 1.6f;
    const int InHand = 90, OnBench = -40;

    static readonly string[] Notes = [Sounds.Star_1, Sounds.Star_2, Sounds.Star_3, Sounds.Star_4, Sounds.Star_5, Sounds.Star_6];

    readonly List<SceneObject> pupils = [];
    EduSoundController sounds = null!;

    public EduItemsPanelView Panel { get; set; } = null!;
    public PuzzleGameHints Hints { get; set; } = null!;
    public Sprite Flash { get; set; } = null!;
    public List<PuzzleGame_piece> Places { get; } = [];

    public override void OnStart()
    {
        sounds = Object.Get<EduSoundController>()!;
        Begin();
    }

    void Begin()
    {
        foreach (var pupil in pupils) pupil.Destroy();
        pupils.Clear();
        for (var i = 0; i < Places.Count; i++) pupils.Add(ShowroomKit.Pupil(i));
        World.Luck.Shuffle(pupils);
        foreach (var pupil in pupils)
        {
            // They come up from the floor of the hut.
            pupil.Position = Panel.downBound!.Position - new Vector3(0, 3, 0);
            pupil.Get<InteractableObject>()!.OnInteractableInput += OnTouch;
        }
        Panel.Init([.. pupils]);
        Panel.UpdateGroupElements();
        Hints.InitStaticHints(true);
    }

    void OnTouch(InputType type, InteractableObject thing)
    {
        var pupil = thing.Object;
        if (type == InputType.MouseDown) pupil.GetBelow<EduSingleAnimation>()!.StartAnim();
        if (type == InputType.StartDrag) Take(pupil);
        if (type == InputType.StopDrag) LetGo(pupil);
    }

    void Take(SceneObject pupil)
    {
        Panel.RemoveElement(pupil);
        PhotoPupil.Face(pupil).Order = InHand;
        pupil.Get<EduDraggableMover>()!.StartMove();
        PlaceOf(pupil).Object.Get<IEduIndicatable>()!.StartIndication();
        sounds.PlaySound(Media.Find<Sound>(Sounds.Pop_1));
    }

    void LetGo(SceneObject pupil)
    {
        var place = PlaceOf(pupil);
        pupil.Get<EduDraggableMover>()!.StopMove();
        place.Object.Get<IEduIndicatable>()!.StopIndication();
        if (Vector2.Distance(pupil.Position.Flat(), place.Object.Position.Flat()) > Near)
        {
            PhotoPupil.Face(pupil).Order = PhotoPupil.InHut;
            Panel.ReturnElement(pupil);
            return;
        }
        pupil.Get<PuzzleGame_piece>()!.Assembly();
        sounds.PlaySound(Media.Find<Sound>(Notes[place.ID]));
        place.Object.Get<EduMatchAnimation>()!.StartAnim(place.Object, pupil, () => SitDown(pupil));
    }

    void SitDown(SceneObject pupil)
    {
        PhotoPupil.Face(pupil).Order = OnBench;
        if (pupils.TrueForAll(IsSeated)) StartRoutine(TakePhoto());
    }

    static bool IsSeated(SceneObject pupil) => pupil.Get<PuzzleGame_piece>()!.CurrentState == PieceState.Asseble;

    IEnumerator<Wait> TakePhoto()
    {
        yield return Wait.Seconds(0.8f);
        sounds.PlaySound(Media.Find<Sound>(Sounds.SwitchOn));
        Object.Value(1, 0, 0.9f, alpha => Flash.Tint = Color.White with { A = alpha });
        yield return Wait.Seconds(0.5f);
        // Now they may move again.
        foreach (var pupil in pupils)
        {
            pupil.PunchMove(new(0, 1.2f, 0), 1);
            sounds.PlaySound(Media.Find<Sound>(Notes[pupil.Get<PuzzleGame_piece>()!.ID]));
            yield return Wait.Seconds(0.16f);
        }
        yield return Wait.Seconds(2);
        Begin();
    }

    PuzzleGame_piece PlaceOf(SceneObject pupil) => Places[pupil.Get<PuzzleGame_piece>()!.ID];

    public KeyValuePair<SceneObject?, SceneObject?> GetHintTarget()
    {
        var waiting = pupils.FindAll(p => !IsSeated(p));
        var next = waiting.Find(Panel.ItemIsVisible) ?? waiting.FirstOrDefault();
        return next is null ? default : new(next, PlaceOf(next).Object);
    }
}
