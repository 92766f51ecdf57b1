using Game.Effects;
using Game.Play.Kit;
using Places.Games.Puzzles.Shared;

namespace Places.Games.Puzzles.PuzzleGame;

// The pieces, and what fingers do with them.
public sealed partial class PuzzleGameController
{
    // From back to front. On the way back to the panel a piece still lies above the others.
    public const int Places = 10, Pieces = 30, InHand = 60;
    /// <summary>Seconds until a piece lies exactly in its place.</summary>
    const float EduMatchTime = 0.55f;
    const float EdgeWidth = 0.035f;
    static readonly Color Indication = new(0.2196079f, 0.4666667f, 0.6901961f);
    static readonly Vector2 Touchable = new(1, 0.8f);
    static readonly Vector3 ShadowAt = new(0.05f, -0.05f, 0.01f);

    /// <summary>When the finger came down; -1 when it drags.</summary>
    float mouseDownTime = -1;
    IEduIndicatable? currentIndication;

    /// <summary>Of a piece's picture in the panel.</summary>
    float PanelScale => pieceScaleCurve.At(Calc.InverseLerp(1, 1.7f, ScreenWidthUtility.GetXPosMultiplier()))
        * Curve.Smooth((0, 1), (1, 1.5f)).At(Calc.InverseLerp(minPieces, maxPieces, targetCorrectAnswers));

    void Cut()
    {
        pieces = Jigsaw.Cut(cols, rows, PictureSize);
        for (var i = 0; i < pieces.Count; i++)
        {
            containers.Add(PutContainer(i));
            items.Add(PutItem(i));
        }
    }

    PuzzleGame_piece PutContainer(int i)
    {
        var place = new SceneObject($"piece_{i}", containersParent) { LocalPosition = pieces[i].Place.Deep() };
        // The picture shimmers through, so that the child sees what belongs where.
        pieces[i].Show(new("Picture", place), album.Texture, PictureSize, Places).Tint = Color.White.Fade(0.4f);
        var light = pieces[i].Show(new("Light", place), null, PictureSize, Places + 1);
        light.Tint = Color.White.Fade(0.25f);
        pieces[i].ShowEdge(new("Edge", place), EdgeWidth / 2, Places + 2).Tint = Color.White.Fade(0.5f);
        place.Add<EduMatchAnimation_moveToPoint>(m => m.Init(matchEffect));
        place.Add<EduCollisionIndication_flashing>(f => f.Init(light, 0.25f, 0.15f, 0.5f, Indication));
        return place.Add<PuzzleGame_piece>(p => p.Init(i, PieceType.Container));
    }

    PuzzleGame_piece PutItem(int i)
    {
        var item = new SceneObject($"piece_{i}", itemsParent) { LocalPosition = pieces[i].Place.Deep(-0.01f) };
        var picture = new SceneObject("Picture", item);
        var shadow = new SceneObject("Shadow", picture) { LocalPosition = ShadowAt, Active = false };
        pieces[i].Show(shadow, null, PictureSize, Pieces).Tint = Color.Of("#1E1030").Fade(0.35f);
        pieces[i].Show(picture, album.Texture, PictureSize, Pieces + 1);
        pieces[i].ShowEdge(new("Edge", picture), EdgeWidth, Pieces + 2);
        shadows.Add(shadow);
        itemsImgs.Add(picture);
        item.Add<BoxShape>(b => (b.Size, b.Enabled) = (new(Touchable, 0.1f), false));
        item.Add<Body>(b => b.Kind = BodyKind.Kinematic);
        item.Add<ActiveObjectAnimationController>();
        // It hangs on the fingertip, so the hint hand really shows the way.
        item.Add<EduDraggableMover>(m => m.Init(dragAnchor));
        item.Add<InteractableObject>().OnInteractableInput += InputHandler;
        return item.Add<PuzzleGame_piece>(p => p.Init(i, PieceType.Item));
    }

    void InputHandler(InputType inputType, InteractableObject target)
    {
        var piece = target.Object.Get<PuzzleGame_piece>()!;
        hintRoutine?.Stop();
        switch (inputType)
        {
            case InputType.MouseDown:
                outputParameters.touches++;
                mouseDownTime = (float)Clock.Now;
                // Until it lies in its place.
                ChildActed(inVain: true);
                break;
            case InputType.StartDrag: StartDrag(piece); break;
            case InputType.OnDrag: if (piece.CurrentState == PieceState.Idle) TryToAssembly(piece, onDrag: true); break;
            case InputType.StopDrag: StopDrag(piece); break;
            case InputType.MouseUp: MouseUp(piece); break;
            // The last that it hears of a finger, also when it has snapped in. Each touch puts the first hint off.
            case InputType.Click when playing && !hintController.Begun: StartHint(); break;
        }
    }

    void StartDrag(PuzzleGame_piece piece)
    {
        mouseDownTime = -1;
        if (piece.CurrentState != PieceState.Idle) return;
        PlaySoundOneShot(startDragClip);
        currentIndication = containers[piece.ID].Object.Get<IEduIndicatable>();
        currentIndication?.StartIndication();
        TakeOut(piece);
        piece.Object.Get<EduDraggableMover>()!.StartMove();
    }

    void StopDrag(PuzzleGame_piece piece)
    {
        if (piece.CurrentState != PieceState.Idle) return;
        piece.Object.Get<EduDraggableMover>()!.StopMove();
        TryToAssembly(piece, onDrag: false);
    }

    void MouseUp(PuzzleGame_piece piece)
    {
        currentIndication?.StopIndication();
        currentIndication = null;
        if (mouseDownTime >= 0 && Clock.Now - mouseDownTime <= clickTimeBorder && piece.CurrentState == PieceState.Idle)
        {
            TakeOut(piece);
            AssemblyPiece(piece);
        }
    }

    /// <summary>It leaves the panel and gets its full size.</summary>
    void TakeOut(PuzzleGame_piece piece)
    {
        itemsPanel.RemoveElement(piece.Object);
        Resize(piece, 1, default, 0.15f);
        shadows[piece.ID].Active = false;
        Raise(piece, InHand);
    }

    void PutBack(PuzzleGame_piece piece)
    {
        shadows[piece.ID].Active = true;
        Shrink(piece, 0.3f);
        itemsPanel.ReturnElement(piece.Object);
        Raise(piece, Pieces);
    }

    /// <summary>In the panel it lies in the middle, whatever sides its knobs are on.</summary>
    void Shrink(PuzzleGame_piece piece, float seconds) => Resize(piece, PanelScale, pieces[piece.ID].Middle * -PanelScale, seconds);

    void Resize(PuzzleGame_piece piece, float size, Vector2 place, float seconds)
    {
        var picture = itemsImgs[piece.ID];
        picture.StopMotion();
        picture.ScaleTo(size, seconds).Ease(Ease.SineBoth);
        picture.MoveTo(place.Deep(), seconds, local: true).Ease(Ease.SineBoth);
    }

    void Raise(PuzzleGame_piece piece, int order)
    {
        var place = order;
        foreach (var layer in new[] { shadows[piece.ID], itemsImgs[piece.ID], itemsImgs[piece.ID].Find("Edge")! }) layer.Get<FlatMesh>()!.Order = place++;
    }

    void TryToAssembly(PuzzleGame_piece piece, bool onDrag)
    {
        var nearAnother = false;
        foreach (var place in containers)
        {
            if (Distance(place, piece) > assemblyDistance) continue;
            if (place.ID == piece.ID)
            {
                piece.Object.Get<EduDraggableMover>()!.StopMove();
                AssemblyPiece(piece);
                return;
            }
            nearAnother = true;
        }
        if (onDrag) return;
        PlaySoundOneShot(nearAnother ? wrongReactionClip : emptyReactionClip);
        if (nearAnother) globalReactionController?.PlayGlobalEffect(EduFXEffectType.RedLight);
        PutBack(piece);
    }

    float Distance(PuzzleGame_piece place, PuzzleGame_piece piece) => Vector2.Distance(place.Object.LocalPosition.Flat(), containersParent.ToLocal(piece.Object.Position).Flat());

    void AssemblyPiece(PuzzleGame_piece piece)
    {
        PlaySoundOneShot(rightReactionClip);
        piece.Assembly();
        var place = containers[piece.ID].Object;
        place.Get<EduMatchAnimation>()!.StartAnim(place, piece.Object, () =>
        {
            Raise(piece, Places + 2);
            album.PutBack(pieces[piece.ID].From, pieces[piece.ID].To);
        });
        currentCorrectAnswers++;
        CheckWindCondition();
    }
}
