using Game.Script;

namespace Places.Games.Arcade.BubblesGame2;

/// <summary>
/// Each finger carries a figure of its own for as long as it is on the glass. Meanwhile the friends pass the time, and now and then one of them calls the child. There is no end but the way back.
/// </summary>
public sealed class BubblesGame2Controller : Component, IGraphCallback
{
    /// <summary>Seconds between two pastimes, and between two calls.</summary>
    const float nextCommandTimeMin = 5, nextCommandTimeMax = 10, HelpEvery = 15;
    const int Pastimes = 8;
    /// <summary>A line that helps, on the blackboard.</summary>
    public const string HelpReplic = "helpReplic";

    static readonly string[] ReplicsIds = [Voices.Common_Error_Zimble_pozovi_kogo_nib, Voices.Common_Error_Zimble_mozhet_byt_vzro, Voices.Common_Error_Zimble_poprosi_vzrosly];

    static readonly Rect margin = new(0, 0, 1, 1);

    readonly Dictionary<int, SceneObject?> touches = [];
    InputService inputService = null!;
    MultiTouchService? multiTouchService;
    Plane plane;
    double lastHelpReplicTime;
    bool isExecutingCommand;

    public Camera camera { get; set; } = null!;
    /// <summary>What follows a finger; without it fingers carry nothing.</summary>
    public SceneObject? figure { get; set; }
    /// <summary>A point of the plane in which the figures move.</summary>
    public SceneObject anchor { get; set; } = null!;
    public GraphOwner fsmOwner { get; set; } = null!;

    /// <summary>The friends are asleep, and pass no more time.</summary>
    public Func<bool> Late { get; set; } = static () => false;

    /// <summary>The greeting is over.</summary>
    public bool HasBegun { get; private set; }

    /// <summary>A finger has come to this place.</summary>
    public Signal<Vector3> Came { get; set; } = new();

    /// <summary>What becomes of a figure whose finger has gone.</summary>
    public Action<SceneObject> Leaves { get; set; } = static figure => figure.Destroy();

    /// <summary>How many fingers are on the glass.</summary>
    public int Fingers => touches.Count;

    public override void OnStart()
    {
        (inputService, multiTouchService) = (ServiceLocator.Resolve<InputService>()!, ServiceLocator.Resolve<MultiTouchService>());
        var at = anchor.Position;
        plane = Plane.CreateFromVertices(at, at + Vector3.UnitY, at + camera.Object.Turn.Apply(Vector3.UnitX));
        multiTouchService?.TouchDestroyed += OnTouchDestroyed;
        multiTouchService?.TouchMoved += OnTouchMoved;
        lastHelpReplicTime = Clock.Now;
        SendCommand("StartGame");
    }

    public override void OnDestroyed()
    {
        multiTouchService?.TouchDestroyed -= OnTouchDestroyed;
        multiTouchService?.TouchMoved -= OnTouchMoved;
    }

    public void SendCommand(string command)
    {
        isExecutingCommand = true;
        fsmOwner.Object.Get<Blackboard>()!.Set(CommandGraph.ExternalCommand, command);
        fsmOwner.Restart();
    }

    public void OnCommandFinish(string callBackName, string? param = null)
    {
        (isExecutingCommand, HasBegun) = (false, true);
        StopRoutines();
        StartRoutine(PassTime());
    }

    IEnumerator<Wait> PassTime()
    {
        yield return Wait.Seconds(World.Luck.Float(nextCommandTimeMin, nextCommandTimeMax));
        SendCommand(Late() ? "Night" : World.Luck.Likely(0.3f) ? "LookAround" : $"Idle{World.Luck.Int(0, Pastimes)}");
    }

    public override void OnFrame()
    {
        if (isExecutingCommand || Late() || Clock.Now - lastHelpReplicTime <= HelpEvery) return;
        lastHelpReplicTime = Clock.Now;
        StopRoutines();
        fsmOwner.Object.Get<Blackboard>()!.Set(HelpReplic, World.Looks.Of(ReplicsIds));
        SendCommand("SayHelp");
    }

    public SceneObject? GetFigureGO()
    {
        var copy = figure?.Clone(figure.Parent);
        copy?.Active = true;
        return copy;
    }

    public void OnTouchMoved(Finger touch)
    {
        var place = inputService.GetCoordinates(plane, margin, touch.Position);
        if (!touches.TryGetValue(touch.Id, out var carried))
        {
            touches[touch.Id] = carried = GetFigureGO();
            Came.Send(place);
        }
        carried?.Position = place;
    }

    public void OnTouchDestroyed(Finger touch)
    {
        if (touches.Remove(touch.Id, out var carried) && carried is not null) Leaves(carried);
    }
}
