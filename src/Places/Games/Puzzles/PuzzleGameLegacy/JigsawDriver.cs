using Game.Play.Kit;
using Places.Games.Puzzles.Shared;

namespace Places.Games.Puzzles.PuzzleGameLegacy;

/// <summary>Lets the child drag scattered pieces to their places in the picture. A piece snaps in while it is still in the hand; dropped elsewhere it stays there, if it can be reached.</summary>
public sealed class JigsawDriver : Component
{
    const int Place = 10, Loose = 30, InHand = 60;
    const float Edge = 0.03f, Flight = 0.5f;
    /// <summary>From how far a piece snaps in, as a share of its width.</summary>
    const float Snaps = 0.67f;
    /// <summary>The size of a loose piece. In the hand it grows.</summary>
    const float Small = 0.8f, Growing = 0.15f;

    readonly List<SceneObject> places = [];
    Vector3 home;
    List<JigsawPiece> cut = [];

    public Album Album { get; set; } = null!;
    public Vector2 Size { get; set; }
    public SceneObject DragAnchor { get; set; } = null!;
    /// <summary>Pieces stay inside, measured from the middle of the picture.</summary>
    public Rect Reach { get; set; }
    public List<PuzzleGame_piece> Pieces { get; } = [];
    /// <summary>Where each loose piece lies, also while it has flown out.</summary>
    public Dictionary<PuzzleGame_piece, Vector3> SavedPoses { get; } = [];
    /// <summary>While it is off, pieces don't move.</summary>
    public bool Playing { get; set; }

    public Signal<PuzzleGame_piece> Touched { get; set; } = new();
    public Signal<PuzzleGame_piece> Tapped { get; set; } = new();
    public Signal<PuzzleGame_piece> Assembled { get; set; } = new();
    public Signal Completed { get; set; } = new();

    public SceneObject PlaceOf(PuzzleGame_piece piece) => places[piece.ID];
    public List<PuzzleGame_piece> LoosePieces => Pieces.FindAll(piece => piece.CurrentState == PieceState.Idle);

    public override void OnWake() => home = Object.LocalPosition;

    /// <summary>The lid goes up into the rack, so that the album lies on nothing, or comes back down.</summary>
    public void Lift(bool away) => Object.MoveTo(home + new Vector3(0, away ? 6 : 0, 0), Flight, local: true).Ease(away ? Ease.SineIn : Ease.SineOut);

    /// <summary>Throws away the old pieces and cuts new ones, which lie in their places.</summary>
    public void Cut(int columns, int rows)
    {
        foreach (var old in Pieces.Select(piece => piece.Object).Concat(places)) old.Destroy();
        Pieces.Clear();
        places.Clear();
        SavedPoses.Clear();
        cut = Jigsaw.Cut(columns, rows, Size);
        for (var i = 0; i < cut.Count; i++)
        {
            var place = new SceneObject($"place_{i}", Object) { LocalPosition = cut[i].Place.Deep() };
            // The picture shimmers through the wood, so that the child sees what belongs where.
            cut[i].Show(place, Album.Texture, Size, Place).Tint = Color.White.Fade(0.3f);
            cut[i].ShowEdge(new("Edge", place), Edge / 2, Place + 1).Tint = Color.White.Fade(0.8f);
            place.Add<EduMatchAnimation_moveToPoint>();
            places.Add(place);
            Pieces.Add(Put(i));
        }
    }

    PuzzleGame_piece Put(int i)
    {
        var piece = new SceneObject($"piece_{i}", Object) { LocalPosition = cut[i].Place.Deep(-0.01f) };
        cut[i].Show(new("Shadow", piece) { LocalPosition = new(0.04f, -0.05f, 0) }, null, Size, Loose).Tint = Color.Of("#150A30").Fade(0.35f);
        cut[i].Show(new("Picture", piece), Album.Texture, Size, Loose + 1);
        cut[i].ShowEdge(new("Edge", piece), Edge, Loose + 2);
        var cell = Size * (cut[i].To - cut[i].From);
        piece.Add<BoxShape>(b => b.Size = new(cell * 1.1f, 0.1f));
        piece.Add<Body>(b => b.Kind = BodyKind.Kinematic);
        piece.Add<ActiveObjectAnimationController>();
        piece.Add<EduDraggableMover>(m => m.Init(DragAnchor));
        piece.Add<InteractableObject>().OnInteractableInput += OnTouch;
        return piece.Add<PuzzleGame_piece>(p => p.Init(i, PieceType.Item));
    }

    /// <summary>The loose pieces fly to these places.</summary>
    public void Scatter(IReadOnlyList<Vector3> spots)
    {
        var loose = LoosePieces;
        for (var i = 0; i < loose.Count; i++) SavedPoses[loose[i]] = spots[i % spots.Count] - (cut[loose[i].ID].Middle * Small).Deep();
        FlyIn();
    }

    public void FlyIn()
    {
        foreach (var piece in Pieces) piece.Object.Active = true;
        foreach (var piece in LoosePieces)
        {
            piece.Object.MoveTo(SavedPoses[piece], Flight, local: true).Ease(Ease.SineBoth);
            piece.Object.ScaleTo(Small, Flight).Ease(Ease.SineBoth);
        }
    }

    /// <summary>Loose pieces leave the screen on the shortest way from the middle. The others leave with the lid.</summary>
    public void FlyOut()
    {
        foreach (var piece in Pieces)
            if (piece.CurrentState == PieceState.Asseble) After(Flight, () => piece.Object.Active = false);
            else piece.Object.MoveTo(Calc.Normal(SavedPoses[piece] with { Z = 0 }) * 9, Flight, local: true).Ease(Ease.SineIn);
    }

    void OnTouch(InputType type, InteractableObject target)
    {
        var piece = target.Object.Get<PuzzleGame_piece>()!;
        if (!Playing || piece.CurrentState == PieceState.Asseble) return;
        var mover = piece.Object.Get<EduDraggableMover>()!;
        switch (type)
        {
            case InputType.MouseDown: Touched.Send(piece); break;
            case InputType.Click: Tapped.Send(piece); break;
            case InputType.StartDrag:
                Raise(piece, InHand);
                piece.Object.ScaleTo(1, Growing);
                mover.StartMove();
                break;
            case InputType.OnDrag: Snap(piece); break;
            case InputType.StopDrag:
                mover.StopMove();
                if (Snap(piece)) break;
                Raise(piece, Loose);
                piece.Object.ScaleTo(Small, Growing);
                var at = piece.Object.LocalPosition;
                if (Reach.Contains(at.Flat())) SavedPoses[piece] = at;
                else piece.Object.MoveTo(SavedPoses[piece], Flight, local: true).Ease(Ease.BackOut);
                break;
        }
    }

    bool Snap(PuzzleGame_piece piece)
    {
        var place = PlaceOf(piece);
        if (Vector2.Distance(place.LocalPosition.Flat(), piece.Object.LocalPosition.Flat()) > Snaps * Size.X * (cut[piece.ID].To - cut[piece.ID].From).X) return false;
        piece.Object.Get<EduDraggableMover>()!.StopMove();
        piece.Assembly();
        place.Get<EduMatchAnimation>()!.StartAnim(place, piece.Object, () =>
        {
            Raise(piece, Place + 2);
            Album.PutBack(cut[piece.ID].From, cut[piece.ID].To);
            if (LoosePieces.Count == 0) Completed.Send();
        });
        if (LoosePieces.Count > 0) Assembled.Send(piece);
        return true;
    }

    static void Raise(PuzzleGame_piece piece, int order)
    {
        foreach (var layer in piece.Object.Children) layer.Get<FlatMesh>()?.Order = order++;
    }
}
