using Game.Ui;

namespace Game.Script.Tasks;

/// <summary>Begins a scene: every friend on the blackboard plays in it from now on and may be touched, and the curtain lifts.</summary>
public sealed class InitSceneTask : BaseTask
{
    /// <summary>True: the child can tap and drag the friends.</summary>
    public bool interactCharacters { get; init; } = true;
    public bool fadeIn { get; init; } = true;

    public override void OnExecute()
    {
        base.OnExecute();
        var friends = new List<CharacterBehaviorController>();
        foreach (var name in Board.Names)
        {
            if (Board.Get<object>(name) is not SceneObject thing || thing.Get<CharacterBehaviorController>() is not { } friend) continue;
            friends.Add(friend);
            Log.Info($"Character Found: {name} ");
            if (!interactCharacters || thing.Get<InteractLayerController>()?.GetLayer(LayerEnum.BreakingLayer) is not { } layer) continue;
            // A room that is shown again begins anew.
            if (!layer.IsKeptOnBy(Agent)) layer.EnableLayer(Agent, true);
            layer.SetInteractEnable(InteractType.Drag, true);
            layer.SetInteractEnable(InteractType.Tap, true);
        }
        SceneController?.InitialiseScene(friends);
        if (fadeIn) LoadingScreenService.HideLoadingWindow();
        EndActionBase(true);
    }
}
