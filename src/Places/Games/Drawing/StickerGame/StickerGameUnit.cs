using Game.Edu.Elements;
using Game.Effects;

namespace Places.Games.Drawing.StickerGame;

/// <summary>
/// An animal that can fall apart. Whatever lies directly below it is a piece, together with all that is below the piece: the ears go with the head. Only the board
/// behind the animal and the finished animal are none.
/// </summary>
public sealed class StickerGameUnit : Component
{
    /// <summary>Seconds in which all pieces find their places by themselves, and until the finished animal grows.</summary>
    const float Completing = 1, GrowsAfter = 1;
    const float LightTime = 0.9f, GrownScale = 2, GrowTime = 2, EndSpeed = 1.2f, CompletingSpeed = 1.5f;

    readonly Dictionary<StickerGamePiece, SceneObject> hintPositions = [];

    /// <summary>The line that is said before the animal's name, and the name.</summary>
    public string? PrefixReplic { get; set; }
    public string? NameReplic { get; set; }
    /// <summary>The board with the hollow. Pieces are dropped on it.</summary>
    public SceneObject back { get; set; } = null!;
    /// <summary>The whole animal, which is alive.</summary>
    public SceneObject? full { get; set; }
    /// <summary>Where the finished animal moves to.</summary>
    public Vector3 EndPos { get; set; }

    /// <summary>All pieces, from back to front, and those that are in their places.</summary>
    public List<StickerGamePiece> elements { get; } = [];
    public List<StickerGamePiece> placedElements { get; } = [];
    public bool elementsSet { get; private set; }
    public bool IsComplete { get; private set; }

    /// <summary>A piece was put into its place for the first time.</summary>
    public Signal<StickerGamePiece> RightElementAdded { get; set; } = new();
    /// <summary>The child has tried a piece that belongs to another animal.</summary>
    public Signal<StickerGamePiece> WrongElementAdded { get; set; } = new();

    public override void OnStart() => full.Alive()?.Active = IsComplete;
    public override void OnDestroyed() => back.Alive()?.Destroy();

    /// <summary>Takes the animal apart, without moving anything yet.</summary>
    public void SetElements(float scaleKoeficient)
    {
        if (elementsSet) return;
        elementsSet = true;
        Object.LocalScale = new(scaleKoeficient);
        full?.Active = false;
        back.Add<BoxShape>(b => b.Trigger = true);
        // It hardly gives way, because the pieces stay where they are.
        back.Answers(Sounds.Knock_1).Get<Springy>()!.Give = 0.02f;
        var parent = back.Add<StickerGamePieceParent>(p => p.Unit = this);
        foreach (var part in Object.Children.Where(part => part != back && part != full && part.AllBelow<Sprite>().Count > 0).ToArray())
        {
            var place = elements.Count;
            var piece = part.Get<StickerGamePiece>() ?? part.Add<StickerGamePiece>(p => (p.Parent, p.ParentUnit, p.Place) = (parent, this, place));
            elements.Add(piece);
            placedElements.Add(piece);
            hintPositions[piece] = new("HintPosition", Object) { Position = part.Position };
        }
    }

    public void RemovePiece(StickerGamePiece piece) => placedElements.Remove(piece);

    public void AddPiece(StickerGamePiece piece)
    {
        if (!placedElements.Contains(piece)) placedElements.Add(piece);
        IsComplete = elements.TrueForAll(placedElements.Contains);
        if (piece.alreadyAdded) return;
        piece.alreadyAdded = true;
        RightElementAdded.Send(piece);
    }

    public void AddWrongPiece(StickerGamePiece piece) => WrongElementAdded.Send(piece);

    /// <summary>Shows where the piece belongs.</summary>
    public SceneObject? GetHintPosGO(StickerGamePiece? piece) => piece is null ? null : hintPositions.GetValueOrDefault(piece);

    /// <summary>The pieces find their places by themselves.</summary>
    public void AutoComplete()
    {
        foreach (var piece in elements) if (!piece.Done) piece.GoHome(CompletingSpeed);
        After(Completing, () => { foreach (var piece in elements) AddPiece(piece); });
    }

    /// <summary>The animal comes to life.</summary>
    public void Finish()
    {
        if (full.Alive() is not { } animal) return;
        foreach (var piece in elements) piece.Object.Active = false;
        animal.Active = true;
        animal.SetOrder(StickerGamePiece.OnSticker);
        // The animal grows, and its board doesn't.
        back.MoveUnder(Object.Parent);
    }

    public void PlayCompleteEffect() => After(GrowsAfter, () =>
    {
        Object.ScaleTo(GrownScale, GrowTime).Ease(Ease.ElasticOut);
        (Object.Get<MoveEffect>() ?? Object.Add<MoveEffect>()).MoveTo(EndPos, EndSpeed);
    });

    /// <summary>The animal lights up, shakes itself and cries out.</summary>
    public void ShowHighlight()
    {
        if (full.Alive() is not { } animal) return;
        var pictures = animal.AllBelow<Sprite>();
        animal.Value(0.8f, 0, LightTime, light => { foreach (var picture in pictures) (picture.Blend, picture.BlendColor) = (light, Color.Of("#FFF6B8")); });
        animal.Get<ShowOutlineEffect>()?.ShowOutilneByCurve(Color.Of("#FFE26A"), LightTime, false, null, 0);
        animal.ShakeTurn(new(0, 0, 7), 0.5f);
        animal.Get<EduCounted>()?.Show(1);
    }

    public Vector3 GetCenter() => placedElements.Aggregate(Vector3.Zero, (sum, piece) => sum + piece.Object.Position) / Math.Max(1, placedElements.Count) + new Vector3(0, 0, 0.2f);
}

/// <summary>Tells a dragged piece over which animal it is.</summary>
public sealed class StickerGamePieceParent : Component
{
    public StickerGameUnit Unit { get; set; } = null!;
}
