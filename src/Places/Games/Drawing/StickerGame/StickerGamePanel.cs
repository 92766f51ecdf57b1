using Game.Effects;

namespace Places.Games.Drawing.StickerGame;

/// <summary>The side panel. It offers a few pieces, each in a place of its own and as large as fits there.</summary>
public sealed class StickerGamePanel : Component
{
    const float BetweenPieces = 0.5f, PopTime = 0.35f;

    public Speaker? audioSource { get; set; }
    public Sound? showPieceSound { get; set; }
    public Template? placeEffect { get; set; }
    /// <summary>The places, and for each what fingers feel there.</summary>
    public IReadOnlyList<SceneObject> positions { get; set; } = [];
    public IReadOnlyList<Template> caps { get; set; } = [];
    /// <summary>How much of a place a piece fills.</summary>
    public float Room { get; set; }
    public Color ShadowMaterial { get; set; }
    /// <summary>The pieces that are offered now.</summary>
    public IReadOnlyList<StickerGamePiece> objects { get; private set; } = [];

    /// <param name="stickerParent">The animal that the child puts together.</param>
    /// <param name="firstTime">The pieces appear one after the other.</param>
    public void Init(IReadOnlyList<StickerGamePiece> objects, SceneObject stickerParent, bool firstTime)
    {
        this.objects = objects;
        StickerGamePiece[] mixed = [.. objects];
        ArrayUtil.Shuffle(mixed);
        for (var i = 0; i < mixed.Length; i++) Offer(mixed[i], i, stickerParent);
        if (firstTime) StartRoutine(ShowOneByOne(objects));
        else
        {
            audioSource.Alive()?.PlayOnce(showPieceSound);
            foreach (var piece in objects) Pop(piece);
        }
    }

    void Offer(StickerGamePiece piece, int slot, SceneObject stickerParent)
    {
        var thing = piece.Object;
        (piece.Panel, piece.FigureParent) = (positions[slot], stickerParent);
        thing.MoveUnder(positions[slot]);
        piece.LieAt(positions[slot].Position);
        thing.LocalScale = Vector3.One;
        // Pieces hang on their joints, which are seldom in their middle.
        var seen = thing.Bounds;
        var size = Room * positions[slot].WorldScale.X / MathF.Max(0.01f, MathF.Max(seen.Size.X, seen.Size.Y));
        thing.LocalScale = new(size);
        piece.LieAt(positions[slot].Position + (positions[slot].Position - seen.Center) * size);
        piece.AddShadow(ShadowMaterial);
        piece.Cap.Alive()?.Destroy();
        piece.Cap = caps[slot].Create(thing);
        (piece.Cap.Position, piece.Cap.WorldScale) = (positions[slot].Position, positions[slot].WorldScale);
        piece.SetScales(piece.originalScale, thing.LocalScale);
    }

    IEnumerator<Wait> ShowOneByOne(IReadOnlyList<StickerGamePiece> pieces)
    {
        foreach (var piece in pieces) piece.Show(false);
        foreach (var piece in pieces)
        {
            if (piece.Alive() is null) continue;
            audioSource.Alive()?.PlayOnce(showPieceSound);
            piece.Show(true);
            Pop(piece);
            ServiceLocator.Resolve<EffectsPlayerService>()?.CreateEffect(placeEffect, piece.Panel.Position, autoRemove: true);
            yield return Wait.Seconds(BetweenPieces);
        }
    }

    static void Pop(StickerGamePiece piece) => piece.Object.Punch(0.25f, PopTime);
}
