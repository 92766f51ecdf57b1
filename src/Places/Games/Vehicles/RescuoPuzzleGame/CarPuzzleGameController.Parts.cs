using Game.Play.Kit;
using Places.Games.Vehicles.Shared.Cars;

namespace Places.Games.Vehicles.RescuoPuzzleGame;

// What fingers do with the parts, and the hand that shows it.
public sealed partial class CarPuzzleGameController
{
    /// <summary>When the finger came down; -1 when it drags.</summary>
    float mouseDownTime = -1;
    IEduIndicatable? currentIndication;

    static PuzzleGame_piece Piece(SceneObject thing) => thing.Get<PuzzleGame_piece>()!;
    static bool IsAttached(SceneObject part) => Piece(part).CurrentState == PieceState.Asseble;

    /// <summary>Its place, while that is empty.</summary>
    SceneObject? PairOf(SceneObject part) => containers.FirstOrDefault(place => Takes(place, part));
    static bool Takes(SceneObject place, SceneObject part) => Piece(place).ID == Piece(part).ID && !IsAttached(place);

    void InputHandler(InputType inputType, InteractableObject target)
    {
        var part = target.Object;
        switch (inputType)
        {
            case InputType.MouseDown: MouseDown(part); break;
            case InputType.StartDrag: StartDrag(part); break;
            case InputType.OnDrag: if (!IsAttached(part)) TryToAssembly(part, onDrag: true); break;
            case InputType.StopDrag: StopDrag(part); break;
            case InputType.MouseUp: MouseUp(part); break;
        }
    }

    void MouseDown(SceneObject part)
    {
        StopHint();
        outputParameters.touches++;
        mouseDownTime = (float)Clock.Now;
        part.Get<EduSingleAnimation_bump>()!.StartAnim();
    }

    void StartDrag(SceneObject part)
    {
        mouseDownTime = -1;
        if (IsAttached(part)) return;
        source.PlayOnce(startDragClip);
        part.Get<EduDraggableMover>()!.StartMove();
        currentIndication = PairOf(part)?.Get<IEduIndicatable>();
        currentIndication?.StartIndication();
        TakeOut(part);
    }

    void StopDrag(SceneObject part)
    {
        if (IsAttached(part)) return;
        part.Get<EduDraggableMover>()!.StopMove();
        TryToAssembly(part, onDrag: false);
    }

    void MouseUp(SceneObject part)
    {
        currentIndication?.StopIndication();
        currentIndication = null;
        if (mouseDownTime >= 0 && Clock.Now - mouseDownTime <= clickTimeBorder && !IsAttached(part))
        {
            part.StopMotion();
            part.Children[0].StopMotion();
            part.LocalScale = Vector3.One;
            TakeOut(part);
            AssemblyPiece(part, PairOf(part));
        }
        StartHint();
    }

    void TakeOut(SceneObject part)
    {
        var picture = LoosePart.PictureOf(part);
        (picture.MaskUse, picture.Order) = (MaskUse.None, LoosePart.InHand);
        itemsPanel.RemoveElement(part);
        (picture.Object.LocalScale, picture.Object.LocalPosition) = (Round.partOriginalScale * carScale, Vector3.Zero);
    }

    void PutBack(SceneObject part)
    {
        var picture = LoosePart.PictureOf(part);
        picture.Object.ScaleTo(Round.partPanelScale, 0.5f);
        picture.Object.MoveTo(LoosePart.Centred(picture, Round.partPanelScale), 0.5f, local: true);
        itemsPanel.ReturnElement(part);
        (picture.MaskUse, picture.Order) = (MaskUse.Outside, LoosePart.OnPanel);
    }

    void TryToAssembly(SceneObject part, bool onDrag)
    {
        foreach (var place in containers)
            if (Takes(place, part) && Vector3.Distance(place.Position, part.Position) <= assemblyDistance)
            {
                part.Get<EduDraggableMover>()!.StopMove();
                AssemblyPiece(part, place);
                return;
            }
        if (onDrag) return;
        source.PlayOnce(stopDragClip);
        PutBack(part);
    }

    void AssemblyPiece(SceneObject part, SceneObject? place)
    {
        if (place is null) return;
        hintController.Done();
        source.PlayOnce(Round.attachClip);
        Piece(part).Assembly();
        Piece(place).Assembly();
        var kind = (CarPart)Piece(place).ID;
        place.Get<EduMatchAnimation>()!.StartAnim(place, part, () => car.TryOut(kind, part));
        part.MoveUnder(place);
        place.Get<Rescuo_contour>()?.SetActive(false);
        attachedDetails.Add(part.Get<RescuoDetail>()!.DetailIndex);
        currentCorrectAnswers++;
        InvokeRightReaction();
    }

    /// <summary>The parts on the panel hop: one of us belongs there!</summary>
    void ShowChoice()
    {
        source.PlayOnce(showItemsClip);
        foreach (var part in items) if (!IsAttached(part)) part.Children[0].PunchMove(new(0, 0.35f, 0), 0.7f);
    }

    public KeyValuePair<SceneObject?, SceneObject?> GetHintTarget()
    {
        var part = items.Find(item => Piece(item).ID == roundIndex && itemsPanel.ItemIsVisible(item));
        var place = containers.FirstOrDefault(c => Piece(c).ID == roundIndex);
        return part is null || place is null ? default : new(part, place);
    }

    void StartHint()
    {
        if (hintRoutine is { Running: true }) return;
        Log.Info("Rescuo: start hint");
        hintRoutine = StartRoutine(Hint());
    }

    void StopHint()
    {
        if (hintRoutine is not { Running: true }) return;
        Log.Info("Rescuo: stop hint");
        hintRoutine.Stop();
    }

    IEnumerator<Wait> Hint()
    {
        for (var shown = 1; ; shown++)
        {
            yield return Wait.Seconds(3);
            hintController.InitDynamicHints(true);
            yield return Wait.Seconds(5);
            // Twice a minute he also hears it.
            if (shown % 4 == 0) SendCommand(CharacterGameCommand.SayHelp);
        }
    }
}
