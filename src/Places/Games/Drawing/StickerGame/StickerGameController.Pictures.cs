using Game.Effects;
using Game.Play.Kit;

namespace Places.Games.Drawing.StickerGame;

// The animals, one after the other, and what the panel offers.
public sealed partial class StickerGameController
{
    const int Decoys = 5, WrongOffers = 2;
    /// <summary>Seconds until the animal falls apart, then until the panel comes, then until the pieces lie in it.</summary>
    const float Whole = 2, Trembling = 0.5f, Scattered = 1, Sliding = 1;
    /// <summary>Seconds in which a piece snaps in, before anybody praises it.</summary>
    const float SnapTime = 0.25f;
    /// <summary>Seconds from the last piece until the animal lights up, until it leaves the table, and for its own ride and the last one.</summary>
    const float LightsUpAfter = 1, LeavesAfter = 1.6f, RideTime = 3.6f, LastRideTime = 10;

    readonly HashSet<Template> usedStickers = [];
    readonly List<SceneObject> existingStickers = [];
    readonly List<StickerGamePiece> curentPieces = [];
    StickerGameUnit currentSticker = null!;
    (Template Picture, Template[] Decoys)? following;
    readonly List<string> fetched = [];
    /// <summary>How many animals were begun.</summary>
    int currentLevel;
    /// <summary>The animal is whole, and then its ride is over.</summary>
    bool celebrated, isOver;

    void CreateLevel()
    {
        ClearLevel();
        rounds.Add(currentGameRound = new() { pictures = puzzlesPerLevel });
        var (picture, decoys) = following ?? Choose();
        currentLevel++;
        currentGameRound.pictureId = StickerTemplates.IndexOf(picture);
        usedStickers.Add(picture);

        currentSticker = Put(picture);
        currentGameRound.pieces = currentSticker.elements.Count;
        foreach (var piece in currentSticker.elements) piece.Right = true;
        currentSticker.RightElementAdded += RightPlaced;
        currentSticker.WrongElementAdded += WrongOffered;

        foreach (var template in decoys)
        {
            var decoy = Put(template);
            decoy.back.Active = false;
            foreach (var piece in decoy.elements)
            {
                decoy.RemovePiece(piece);
                piece.ParentUnitWrong = currentSticker;
                piece.Show(false);
            }
        }
        Stand.Rise();
        StartRoutine(Open());
    }

    (Template Picture, Template[] Decoys) Choose()
    {
        var picture = PicturesLeft ? StickerTemplates[roundsArr[currentLevel]] : World.Luck.Of(StickerTemplates.FindAll(template => !usedStickers.Contains(template)));
        var others = StickerTemplates.ToArray();
        ArrayUtil.Shuffle(others);
        return (picture, [.. others.Where(template => !LookAlike(template, picture)).Take(Decoys)]);
    }

    StickerGameUnit Put(Template template)
    {
        var sticker = template.Create(PuzzlePlace.Parent);
        sticker.LocalPosition = PuzzlePlace.LocalPosition;
        existingStickers.Add(sticker);
        var unit = sticker.Get<StickerGameUnit>()!;
        unit.SetElements(scaleKoeficient);
        unit.EndPos = PuzzlePlace.LocalPosition;
        foreach (var piece in unit.elements)
        {
            curentPieces.Add(piece);
            piece.ElementDragged += Dragged;
            piece.ElementEmptyDropped += EmptyDropped;
        }
        return unit;
    }

    void ClearLevel()
    {
        celebrated = isOver = false;
        ClearPanel();
        foreach (var sticker in existingStickers) sticker.Alive()?.Destroy();
        existingStickers.Clear();
        curentPieces.Clear();
    }

    /// <summary>Pieces in the panel no longer lie below their animals, so each goes by itself.</summary>
    void ClearPanel()
    {
        foreach (var piece in curentPieces) if (!piece.Done && piece.Alive() is not null) piece.Object.Destroy();
        curentPieces.RemoveAll(piece => !piece.Done);
    }

    IEnumerator<Wait> Open()
    {
        yield return Wait.Seconds(Whole - Trembling);
        Breaks();
        yield return Wait.Seconds(Trembling);
        currentSticker.Object.ShakeTurn(new(0, 0, 5), Trembling);
        PlaySoundOneShot(StartSound);
        var freePlaces = StickerPartsPlaces.ToList();
        foreach (var piece in currentSticker.elements)
        {
            currentSticker.RemovePiece(piece);
            var place = World.Luck.Of(freePlaces);
            freePlaces.Remove(place);
            piece.SetPosition(place.Position);
        }
        yield return Wait.Seconds(Scattered);
        panelBackAnim.Show();
        PlaySoundOneShot(PanelSlideSound);
        // They hop into it.
        foreach (var piece in currentSticker.elements) piece.HopInto(World.Looks.Of(itemsPanel.positions));
        yield return Wait.Seconds(Sliding);
        FillPanel();
        following = PicturesLeft ? Choose() : null;
        // Their drawings are read meanwhile, so that nothing stops when they are needed.
        foreach (var template in following?.Decoys.Prepend(following.Value.Picture) ?? [])
        {
            fetched.Add($"Edu/Animals/{template.Name}");
            Media.Fetch(fetched[^1]);
        }
    }

    void FillPanel()
    {
        var candidates = curentPieces.Where(piece => !piece.Done && !piece.alreadyAdded).ToArray();
        ArrayUtil.Shuffle(candidates);
        var right = candidates.FirstOrDefault(piece => piece.Right);
        List<StickerGamePiece> offered = right is null ? [] : [right, .. candidates.Where(piece => !piece.Right && !SamePart(piece, right)).Take(WrongOffers)];
        foreach (var piece in candidates) piece.Show(offered.Contains(piece));
        foreach (var piece in offered)
        {
            piece.Inited = true;
            piece.SetDragBorders(TopPoint, BottomPoint, RightPoint);
        }
        itemsPanel.Init(offered, currentSticker.Object, firstTime: currentRound == 0);
    }

    void Dragged(StickerGamePiece piece)
    {
        PlaySoundOneShot(TakeSound);
        (isDragging, timeFromLastAction) = (true, 0);
        ChildActed();
    }

    void EmptyDropped(StickerGamePiece piece)
    {
        PlaySoundOneShot(EmptyDropSound);
        (isDragging, timeFromLastAction) = (false, 0);
        StartHint();
    }

    void WrongOffered(StickerGamePiece piece)
    {
        currentGameRound.userWrongCount++;
        SendCommand(CharacterGameCommand.WrongReaction);
        PlaySoundOneShot(WrongPlaceSound);
        Tried(false);
        (isDragging, timeFromLastAction) = (false, 0);
        globalReactionController.PlayGlobalEffect(EduFXEffectType.RedLight);
    }

    void RightPlaced(StickerGamePiece piece)
    {
        // One sound is enough when all come at once.
        PlaySound(RightPlaceSound);
        Tried(true);
        currentRound++;
        currentGameRound.userRightCount++;
        After(SnapTime, GoOn);
    }

    void GoOn()
    {
        (isDragging, timeFromLastAction) = (false, 0);
        // When the animal completes itself, all its pieces arrive here at once.
        if (celebrated) return;
        if (currentSticker.IsComplete)
        {
            celebrated = true;
            Complete();
            return;
        }
        if (!isBeingInterrupted)
        {
            EduEffect.Show(CorrectEffect, currentSticker.GetCenter());
            SendCommand(CharacterGameCommand.RightReaction);
        }
        FillPanel();
    }

    void Complete()
    {
        gameStarted = false;
        (currentGameRound.time, currentGameRound.success, roundTime) = ((int)roundTime, true, 0);
        SetValue(PicturePrefix, currentSticker.PrefixReplic ?? Voices.Game_Sticker_Zimble_eto__);
        SetValue(PictureName, currentSticker.NameReplic);
        SendCommand(CharacterGameCommand.FinishGame);
        EduEffect.Show(CompleteEffect, currentSticker.GetCenter());
        ClearPanel();
        StartRoutine(Celebrate(currentSticker));
    }

    IEnumerator<Wait> Celebrate(StickerGameUnit sticker)
    {
        sticker.Finish();
        sticker.PlayCompleteEffect();
        panelBackAnim.Hide();
        globalReactionController.PlayGlobalEffect(EduFXEffectType.Confetti);
        PlaySoundOneShot(CompleteSound);
        yield return Wait.Seconds(LightsUpAfter);
        sticker.ShowHighlight();
        yield return Wait.Seconds(LeavesAfter);
        Leaves(sticker.full!);
        Stand.Sink();
        yield return Wait.Seconds(RideTime);
        if (!PicturesLeft)
        {
            Ends();
            yield return Wait.Seconds(LastRideTime);
        }
        isOver = true;
    }
}
