using Game.Characters.Props;
using Game.Effects.Painters;
using Game.Effects.Screens;
using Game.Script.Hints;
using Places.Games.Drawing.Shared;

namespace Places.Games.Drawing.PaintLandGame;

/// <summary>The child finds the pot with the grass and then pulls Vavo over the snow. Where he has been with his brush, it is green.</summary>
public sealed class PaintLandGameController : GameBaseController
{
    public enum GameStage { Intro, SelectPaint, Draw, End }

    /// <summary>The name of what he says to a wrong pot, on the blackboard.</summary>
    public const string Remark = "remark";

    /// <summary>A share of the ground's width.</summary>
    const float Radius = 0.08f;
    /// <summary>Seconds until a hand shows where to go; to the right pot it points only after the second silence.</summary>
    const float Silent = 5;

    readonly PaintLandGameOutputParameters record = new();
    MaterialPainter materialPainter = null!;
    Vector2 prevPoint;
    float idlingTime, timeoutTime;
    double lastPaintSoundTime;
    int frame, silences;
    bool isDragging, complete;

    public CharacterBehaviorController character { get; set; } = null!;
    public ActiveObjectBehaviorController brush { get; set; } = null!;
    public SceneObject landPlane { get; set; } = null!;
    /// <summary>He can't be pulled further away than this.</summary>
    public SceneObject zBorder { get; set; } = null!;
    /// <summary>The part of the ground, in x and z, that is painted on.</summary>
    public Rect lerpRect { get; set; }
    /// <summary>Each has an <see cref="UnhideEffect"/> and an <see cref="InteractableObject"/>.</summary>
    public List<SceneObject> paints { get; set; } = [];
    public SceneObject correctPaint { get; set; } = null!;
    /// <summary>Places on the ground, in the order in which one would go over them.</summary>
    public IReadOnlyList<Vector3> Round { get; set; } = [];

    public List<Sound> paintSounds { get; set; } = [];
    public Sound? completeSound { get; set; }
    public Sound? hideSound { get; set; }
    public Sound? rightPaintSound { get; set; }
    public Sound? wrongPaintSound { get; set; }
    public Color initColor { get; set; } = Color.White;
    public Color greenColor { get; set; } = Color.White;

    /// <summary>In widths of the ground.</summary>
    public float paintLengthMax { get; set; } = 6;
    public float idlingTimeMax { get; set; } = 10;
    public float timeoutTimeMax { get; set; } = 20;
    public float paintSoundsTimeoutMin { get; set; } = 0.7f;
    /// <summary>In how many physics steps it paints once.</summary>
    public int frameMax { get; set; } = 2;

    public GameStage gameStage { get; private set; }
    public float paintLength { get; private set; }

    CharacterAnimationController Body => character.Object.Get<CharacterAnimationController>()!;

    public override GameOutputParametersBase GetOutputParameters() => record;
    public override int CountCurrentStars() => -1;
    protected override bool ChildCanAct => gameStage == GameStage.SelectPaint || gameStage == GameStage.Draw && !isDragging;

    public override Deed Wanted => gameStage switch
    {
        GameStage.SelectPaint => Deed.Tap(correctPaint),
        GameStage.Draw when !isDragging => Deed.Drag([character.Object, .. Snow().Take(5).Select(place => Spot.Of(() => Camera.Main!.ToScreen(place)))]),
        _ => default
    };

    public override void Init()
    {
        base.Init();
        materialPainter = new(landPlane, false, true, new(0, 0, 0, 0), new(0, 0, 0, 0), Color.Black, 1024, 1024);
        materialPainter.Restart();
        Silence.After(Silent, ShowWay);
        brush.Object.Get<PaintBrush>()?.SetColor(initColor);
        SendCommand(CharacterGameCommand.StartGame);
    }

    protected override bool Answered(CharacterGameCommand command, string? param)
    {
        if (command == CharacterGameCommand.StartGame) ShowPots();
        else if (command == CharacterGameCommand.Timeout) Finish();
        else if (command == CharacterGameCommand.Complete)
        {
            record.Photo = new(CameraCaptureService.CaptureScreenToTexture(Camera.Main!));
            ExitBlock(true);
        }
        return false;
    }

    // ---- pots ----

    void ShowPots()
    {
        for (var i = 0; i < paints.Count; i++)
        {
            paints[i].Get<UnhideEffect>()!.Unhide(i * 0.3f, fastSound: false);
            paints[i].Get<InteractableObject>()!.OnInteractableInput += OnPot;
        }
        gameStage = GameStage.SelectPaint;
        SendCommand(CharacterGameCommand.StartGameLate);
    }

    void OnPot(InputType type, InteractableObject pot)
    {
        // While they disappear, they can still be touched.
        if (type != InputType.MouseDown || gameStage != GameStage.SelectPaint) return;
        pot.Object.Get<BumpEffect>()?.Bump();
        silences = 0;
        if (pot.Object == correctPaint) TakePaint(pot.Object);
        else
        {
            SendCommand(CharacterGameCommand.WrongReaction, Remark, pot.Object.Get<PaintPot>()?.Remark);
            pot.Object.Get<UnhideEffect>()!.Wrong();
            PlaySoundOneShot(wrongPaintSound);
        }
    }

    void TakePaint(SceneObject pot)
    {
        gameStage = GameStage.Draw;
        idlingTime = timeoutTime = 0;
        character.Object.Get<InteractableObject>()!.OnInteractableInput += OnCharacter;
        brush.Object.Get<PaintBrush>()?.SetColor(greenColor);
        SendCommand(CharacterGameCommand.RightReaction);
        _ = new ActionTakeItem(Body, brush, takeType: TakeTypeEnum.HandleBrush, instant: true);
        _ = new ActionHandsIdle(Body);
        character.Object.Get<CharacterEffectsPlayer>()?.PlayEffect(EffectName.PullOutsideOfFloor);
        pot.Get<UnhideEffect>()!.Right();
        PlaySoundOneShot(rightPaintSound);
        foreach (var paint in paints) paint.Get<UnhideEffect>()!.Hide(1);
        After(1, () => PlaySoundOneShot(hideSound));
    }

    // ---- painting ----

    void OnCharacter(InputType type, InteractableObject target)
    {
        if (type == InputType.StartDrag && !complete && gameStage == GameStage.Draw)
        {
            ChildActed();
            _ = new CharacterCommandDragHorizontal(character, zBorder);
            _ = new ActionGesture(Body, GestureTypeEnum.UseHandleBrush, time: 300);
            isDragging = true;
        }
        else if (type == InputType.StopDrag && isDragging && gameStage == GameStage.Draw) StopDrag();
        else return;
        idlingTime = timeoutTime = 0;
    }

    void StopDrag()
    {
        _ = new ActionHandsIdle(Body);
        _ = new CharacterCommandIdle(character);
        isDragging = false;
    }

    Vector2 CanvasPoint(Vector3 place) => new(Calc.Clamp01((place.X - lerpRect.X) / lerpRect.Width), Calc.Clamp01((place.Z - lerpRect.Y) / lerpRect.Height));

    public override void OnStep()
    {
        if (!isDragging || complete) return;
        var point = CanvasPoint(character.Object.Position);
        paintLength += Vector2.Distance(prevPoint, point);
        prevPoint = point;
        if (++frame >= frameMax)
        {
            frame = 0;
            materialPainter.PaintCircle(point.X, point.Y, Radius);
        }
        if (paintLength > paintLengthMax) Finish();
        if (Clock.Now - lastPaintSoundTime <= paintSoundsTimeoutMin) return;
        character.Object.Get<CharacterPivot>()!.PlayFx(World.Looks.Of(paintSounds));
        lastPaintSoundTime = Clock.Now;
    }

    public override void OnFrame()
    {
        if (gameStage == GameStage.Intro) return;
        timeoutTime += Clock.Delta;
        if (timeoutTime >= timeoutTimeMax)
        {
            timeoutTime = 0;
            if (gameStage == GameStage.Draw)
            {
                gameStage = GameStage.End;
                SendCommand(CharacterGameCommand.Timeout);
                StopDrag();
                // He walks over the snow by himself now, and goes on painting.
                isDragging = true;
                return;
            }
        }
        idlingTime += Clock.Delta;
        if (idlingTime < idlingTimeMax) return;
        idlingTime = 0;
        if (gameStage == GameStage.SelectPaint) SendCommand(CharacterGameCommand.LongPause);
        else if (gameStage == GameStage.Draw) SendCommand(isDragging ? CharacterGameCommand.LongPauseHint : CharacterGameCommand.LongPauseHint2);
    }

    void Finish()
    {
        if (complete) return;
        (gameStage, complete) = (GameStage.End, true);
        StopDrag();
        character.Object.Get<InteractableObject>()!.OnInteractableInput -= OnCharacter;
        EffectsUtility.Effect(1, (share, _) => materialPainter.Effect(share));
        _ = new ActionPutItem(Body, instant: true);
        _ = new ActionHandsIdle(Body);
        character.Object.Get<CharacterEffectsPlayer>()?.PlayEffect(EffectName.PullOutsideOfFloor);
        SendCommand(CharacterGameCommand.Complete);
        PlaySoundOneShot(completeSound);
    }

    // ---- help ----

    /// <summary>Where there is still snow, and if there is none, all the way round.</summary>
    IEnumerable<Vector3> Snow()
    {
        Vector3[] snow = [.. Round.Where(place => !landPlane.Get<Uncovered>()!.IsFree(CanvasPoint(place)))];
        return snow.Length > 0 ? snow : Round;
    }

    void ShowWay()
    {
        if (gameStage == GameStage.Draw) ShowHand(new DragHintMultiplePointsCommand(0, [character.Object.Position + new Vector3(0, 0.35f, 0), .. Snow().Take(3)]));
        else if (++silences >= 2) ShowHand(correctPaint);
    }

    public override void OnDestroyed()
    {
        base.OnDestroyed();
        materialPainter?.Destroy();
    }
}
