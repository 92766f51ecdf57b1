using Game.Input.Pads;

namespace Game.Script.Tasks;

/// <summary>True once a pad of the group was clicked, or while the last one clicked is the one that is asked for.</summary>
public sealed class OnPadGroupClicked : BaseConditionalTask
{
    PadGroupController? padGroupController;

    public Param<SceneObject?> padGroup { get; init; } = new();
    /// <summary>-1 for any.</summary>
    public int padIndexToCheck { get; set; } = -1;
    /// <summary>Which one it was.</summary>
    public Param<int> padIndexClicked { get; init; } = new();

    public override void OnEnable()
    {
        conditionResult = false;
        padGroupController = padGroup.Value.Alive()?.Get<PadGroupController>();
        if (padGroupController is null) Log.Error("padGroupController == null");
        else padGroupController.OnPadClicked += OnPadClicked;
    }

    public override void OnDisable()
    {
        if (padGroupController.Alive() is { } group) group.OnPadClicked -= OnPadClicked;
    }

    void OnPadClicked((int Index, PadController Pad) click)
    {
        conditionResult = padIndexToCheck == -1 || click.Index == padIndexToCheck;
        if (padIndexToCheck == -1) padIndexClicked.Value = click.Index;
    }

    public override bool OnCheck() => conditionResult;
}

/// <summary>True once the child has clicked beside the pads.</summary>
public sealed class OnPadClickedOutside : BaseConditionalTask
{
    PadClickHandler? padClickHandler;

    public Param<SceneObject?> padClickHandlerTransform { get; init; } = new();

    public override void OnEnable()
    {
        conditionResult = false;
        padClickHandler = padClickHandlerTransform.Value.Alive()?.Get<PadClickHandler>();
        if (padClickHandler is null)
        {
            Log.Error("padClickHandler == null");
            return;
        }
        padClickHandler.Enable(true);
        padClickHandler.OnClickOutside += OnClickOutside;
    }

    public override void OnDisable()
    {
        if (padClickHandler.Alive() is not { } handler) return;
        handler.OnClickOutside -= OnClickOutside;
        handler.Enable(false);
    }

    void OnClickOutside() => conditionResult = true;
    public override bool OnCheck() => conditionResult;
}

/// <summary>Marks a pad.</summary>
public sealed class PadSetSkinTask : WaitableTask
{
    public Param<SceneObject?> padGroup { get; init; } = new();
    public int padIndex { get; set; }
    public PadInteractType padInteractType { get; set; }

    protected override void OnExecuteCommand(Action? onComplete)
    {
        padGroup.Get<PadGroupController>(this).SetSkin(padIndex, padInteractType);
        EndActionBase(true);
    }
}
