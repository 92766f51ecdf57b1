using Game.Effects;
using Game.Play.Kit;
using Places.Games.Puzzles.Shared;

namespace Places.Games.Puzzles.PuzzleGame;

/// <summary>
/// A picture falls apart. Its pieces fly into the panel at the side, and the child brings them back: a piece snaps in as soon as it is near its place, and a tap sends it there by itself.
/// All lengths are in the units of the board, on which the picture is 3 wide.
/// </summary>
public sealed partial class PuzzleGameController : GameBaseController, IPuzzleGameHintGetter
{
    /// <summary>Seconds for which the whole picture is seen, at least and at most, and of the pieces' flight into the panel.</summary>
    const float Shown = 3, Longest = 12, Flight = 0.9f, Settled = 1;
    const float HighlightEvery = 2, HintAfter = 3;
    /// <summary>Seconds until the host says once more what to do.</summary>
    const float HelpAfter = 20;

    public static readonly Vector2 PictureSize = new(3, 2.25f);

    readonly PuzzleGameOutputParameters outputParameters = new();
    readonly List<PuzzleGame_piece> items = [], containers = [];
    readonly List<SceneObject> shadows = [], itemsImgs = [];
    List<JigsawPiece> pieces = [];
    PuzzleGameHints hintController = null!;
    EduFXEffectsControl? globalReactionController;
    Routine? hintRoutine, highlight;
    int currentCorrectAnswers;
    bool playing, fallen;

    public Album album { get; set; } = null!;
    /// <summary>Parents of the places and of the pieces.</summary>
    public SceneObject containersParent { get; set; } = null!;
    public SceneObject itemsParent { get; set; } = null!;
    public SceneObject dragAnchor { get; set; } = null!;
    public EduItemsPanelView itemsPanel { get; set; } = null!;
    /// <summary>The panel, and what lies in it.</summary>
    public PuzzleGame_itemsPanelElemsAnim panelBackAnim { get; set; } = null!;
    public PuzzleGame_itemsPanelElemsAnim panelItemsAnim { get; set; } = null!;
    /// <summary>The whole picture; it is seen when all pieces are in their places.</summary>
    public FlatMesh targetImgRend { get; set; } = null!;
    /// <summary>Sweeps over the finished picture.</summary>
    public Gleam highlightAnim { get; set; } = null!;
    /// <summary>Lets everybody see that the picture falls apart.</summary>
    public Action Falls { get; set; } = static () => { };
    /// <summary>Where the finished picture moves to, when the panel has gone.</summary>
    public float finalX { get; set; } = 0.241f;
    /// <summary>The size of the pieces in the panel, from a narrow screen (0) to a wide one (1).</summary>
    public Curve pieceScaleCurve { get; set; } = Curve.Straight((0, 0.55f), (1, 0.7f));
    public Template? matchEffect { get; set; }
    public Template? winEffect { get; set; }
    public Template? startEffect { get; set; }
    public Sound? winClip { get; set; }
    public Sound? wrongReactionClip { get; set; }
    public Sound? rightReactionClip { get; set; }
    public Sound? emptyReactionClip { get; set; }
    public Sound? startDragClip { get; set; }
    public Sound? startGameClip { get; set; }
    public Sound? puzzlesMoveToPanelClip { get; set; }

    public int cols { get; set; } = 3;
    public int rows { get; set; } = 3;
    /// <summary>How near a piece must come to its place.</summary>
    public float assemblyDistance { get; set; } = 0.5f;
    /// <summary>A press that is no longer than this is a tap.</summary>
    public float clickTimeBorder { get; set; } = 0.5f;
    /// <summary>Between these numbers of pieces they get larger in the panel.</summary>
    public int minPieces { get; set; } = 4;
    public int maxPieces { get; set; } = 12;

    int targetCorrectAnswers => cols * rows;
    public override GameOutputParametersBase GetOutputParameters() => outputParameters;
    protected override bool ChildCanAct => playing;

    public override void InitData(IReadOnlyDictionary<string, object?>? gameData)
    {
        if (gameData is not null)
        {
            cols = gameData.Within("cols", cols, 2, 35);
            rows = gameData.Within("rows", rows, 2, 35);
            outputParameters.pictureId = gameData.Within("pictureId", 0, 0, int.MaxValue);
            outputParameters.level = gameData.Within("level", 0, 0, int.MaxValue);
        }
        outputParameters.pieces = targetCorrectAnswers;
        assemblyDistance = Calc.Lerp(1, 0.5f, Calc.InverseLerp(4, 12, targetCorrectAnswers));
        // It opens behind the curtain.
        album.Open();
    }

    public override void Init()
    {
        base.Init();
        (hintController, globalReactionController) = (Object.Get<PuzzleGameHints>()!, Object.Get<EduFXEffectsControl>());
        Silence.After(HelpAfter, () => SendCommand(CharacterGameCommand.SayHelp));
        StartRoutine(Intro());
    }

    IEnumerator<Wait> Intro()
    {
        album.LiesOn(containersParent, PictureSize);
        Cut();
        PlaySoundOneShot(startGameClip);
        EduEffect.Show(startEffect, containersParent.Position);
        itemsPanel.Init([.. items.Select(item => item.Object)]);
        SendCommand(CharacterGameCommand.StartGame);
        panelBackAnim.Show(false);
        yield return Wait.Seconds(Shown);
        // It hangs there until somebody lets go of it.
        var latest = Clock.Now + Longest - Shown;
        yield return Wait.Until(() => fallen || Clock.Now > latest);
        Falls();
        // The frame still swings, and the pieces don't.
        itemsParent.MoveUnder(containersParent.Parent!.Parent);
        (itemsParent.LocalAngles, itemsParent.LocalPosition) = (default, containersParent.Parent.LocalPosition);
        foreach (var item in items) Shrink(item, Flight);
        itemsPanel.UpdateGroupElements();
        PlaySoundOneShot(puzzlesMoveToPanelClip);
        yield return Wait.Seconds(Settled);
        foreach (var shadow in shadows) shadow.Active = true;
        foreach (var item in items) item.Object.Get<Collider>()!.Enabled = true;
        itemsPanel.ShowScrollHintPulsing();
        playing = true;
    }

    /// <summary>The picture falls apart now.</summary>
    public void FallApart() => fallen = true;

    protected override bool Answered(CharacterGameCommand command, string? param)
    {
        if (command == CharacterGameCommand.StartGame) StartHint();
        if (command == CharacterGameCommand.Complete) ExitBlock(true);
        return command == CharacterGameCommand.Complete;
    }

    protected override void ExitBlock(bool success)
    {
        Log.Info("PuzzleGame: exit");
        highlight?.Stop();
        base.ExitBlock(success);
    }

    void CheckWindCondition()
    {
        if (currentCorrectAnswers < targetCorrectAnswers)
        {
            // A hand may show a piece that lies in its place now. Who gets on by taps alone needs none.
            hintController.InitStaticHints(false, StartHint);
            SendCommand(CharacterGameCommand.RightReaction);
            return;
        }
        playing = false;
        itemsPanel.HideScrollHintPulsing();
        hintRoutine?.Stop();
        hintController.StopHints();
        // The last piece is still on its way.
        After(EduMatchTime, ShowWhole);
        SendCommand(CharacterGameCommand.Complete);
    }

    void ShowWhole()
    {
        PlaySoundOneShot(winClip);
        PlayEndGameEffect();
        panelBackAnim.Hide(false);
        panelItemsAnim.Hide(false);
        EduEffect.Show(winEffect, containersParent.Position);
        foreach (var part in items.Concat(containers)) part.Object.Active = false;
        targetImgRend.Tint = Color.White;
        targetImgRend.Object.ScaleTo(1.05f, 1).Ease(Ease.CircleIn);
        containersParent.Parent!.MoveX(finalX, 1, local: true).Ease(Ease.SineBoth);
        album.MakeWhole();
        highlight = StartRoutine(Highlight());
    }

    IEnumerator<Wait> Highlight()
    {
        while (true)
        {
            highlightAnim.Animate();
            yield return Wait.Seconds(HighlightEvery);
        }
    }

    public KeyValuePair<SceneObject?, SceneObject?> GetHintTarget()
    {
        var waiting = items.FindAll(item => item.CurrentState == PieceState.Idle && itemsPanel.ItemIsVisible(item.Object));
        if (!playing || waiting.Count == 0) return default;
        var next = World.Luck.Of(waiting);
        return new(next.Object, containers[next.ID].Object);
    }

    public override Deed Wanted => GetHintTarget() is { Key: { } piece, Value: { } place } ? Deed.Drag(piece, place) : default;

    void StartHint()
    {
        hintRoutine?.Stop();
        hintRoutine = StartRoutine(Hint());
    }

    IEnumerator<Wait> Hint()
    {
        yield return Wait.Seconds(HintAfter);
        if (playing) hintController.InitStaticHints(true, StartHint);
    }
}
