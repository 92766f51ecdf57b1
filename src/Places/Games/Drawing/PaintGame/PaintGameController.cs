using Game.Characters.Walls;
using Places.Games.Drawing.PaintGame.Flows;

namespace Places.Games.Drawing.PaintGame;

/// <summary>Nobody has painted the sky yet. It begins when its state has loaded: first the child chooses a colour, then she paints with Zimble.</summary>
public class PaintGameController : ComponentService, IStateLoad
{
    [Inspected] readonly PaintGameStartPhase startPhase = new();
    [Inspected] readonly PaintGameTimeOutPhase phaseTimeout = new();
    [Inspected] readonly PaintGameUserPaintPhase userPaintPhase = new();
    [Inspected] BasePhase? currentPhase;
    float originalScale;

    public CharacterBehaviorController character { get; set; } = null!;
    /// <summary>With the <see cref="other"/> things he makes room when the painting begins. All of them have the same size.</summary>
    public ActiveObjectBehaviorController vavo { get; set; } = null!;
    public ActiveObjectBehaviorController[] other { get; set; } = [];
    public ActiveObjectBehaviorController brush { get; set; } = null!;
    /// <summary>Is on while the child may paint.</summary>
    public SceneObject brushEffect { get; set; } = null!;

    public SceneObject bluePoint { get; set; } = null!;
    public SceneObject centerPoint { get; set; } = null!;
    public SceneObject cameraPoint { get; set; } = null!;
    public SceneObject hintUpPoint { get; set; } = null!;
    public FrustumPoint topFrustumPoint { get; set; } = null!;
    public FrustumPoint bottomFrustumPoint { get; set; } = null!;
    public float speed { get; set; } = 1;
    /// <summary>In widths of the sky.</summary>
    public float maxPaintLength { get; set; } = 5;

    /// <summary>Hides the sky until it is painted.</summary>
    public SceneObject skyPlane { get; set; } = null!;
    /// <summary>The skies behind it and their buckets, by the same names.</summary>
    public OrderedDictionary<string, SkyLook> skyMaterials { get; set; } = [];
    public OrderedDictionary<string, ActiveObjectBehaviorController> buckets { get; set; } = [];

    public MultiFxPlayer fxPlayer { get; set; } = null!;
    public Sound? correctItemSound { get; set; }
    public Sound? positiveResultSound { get; set; }
    public Sound? hidePaintsSound { get; set; }
    public List<Sound> paintActionSound { get; set; } = [];

    public virtual void LoadState()
    {
        originalScale = vavo.Object.LocalScale.X;
        currentPhase = startPhase;
        startPhase.Start(character, buckets, brush, OnStartResult, fxPlayer, correctItemSound, skyMaterials);
    }

    public virtual void UnloadState()
    {
        currentPhase?.Stop();
        currentPhase = null;
    }

    void OnStartResult(bool chosen)
    {
        currentPhase = null;
        if (chosen)
        {
            StartPainting();
            return;
        }
        currentPhase = phaseTimeout;
        phaseTimeout.Start(character, brush, StartPainting, bluePoint.Position, centerPoint.Position, cameraPoint.Position, speed);
    }

    void StartPainting()
    {
        foreach (var thing in other.Prepend(vavo)) CustomEffectsUtility.Hide(thing.Object, originalScale);
        fxPlayer.PlayFx(hidePaintsSound);
        currentPhase = userPaintPhase;
        userPaintPhase.Start(character, skyPlane, brush, topFrustumPoint, bottomFrustumPoint, OnPainted, fxPlayer, centerPoint.Position, cameraPoint.Position, hintUpPoint.Position,
            speed, maxPaintLength, paintActionSound, positiveResultSound, brushEffect);
    }

    void OnPainted()
    {
        currentPhase = null;
        ServiceLocator.Resolve<Director>()?.ExitCurrentBlock(new ExitDataGame());
    }
}
