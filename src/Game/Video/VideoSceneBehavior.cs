using Game.Characters.Commands.Reactions;
using Game.Effects;
using Game.Parents;

namespace Game.Video;

/// <summary>What the friends want of the television.</summary>
public enum VideoSceneBehaviorEvent { None, PauseByTimeEvent, ResumeByTimeEvent, Interrupt, InterruptNodeStarted, PushTvAway, PullTv, HeroClicked }

/// <summary>An evening before the television ends without a result.</summary>
public sealed class VideoScreenExitData : ExitData;

/// <summary>
/// Lets the friends act beside the television. A behaviour tree decides what they do, and this tells it by its blackboard what has come up: the time for something, a
/// tap on a friend, or the end of the show.
/// </summary>
public sealed class VideoSceneBehavior : ComponentService, IExitDataHolder
{
    const string EndingShow = "endingShow", EndingActionType = "endingActionType", CurrentIdleNodeName = "currentIdleNodeName", TimeEventNodeName = "timeEventNodeName",
        SayReplyId = "sayReplyId", ShowVideoPlayer = "showVideoPlayer", Idle = "idle";
    const float LateAgain = 60;

    DirectorTimersService? directorTimersService;
    VideoBlockModel? videoBlockModel;
    VideoSceneTreeType currentTree;
    Delayed? ticking;
    /// <summary>When a child who tapped was last told that it is late.</summary>
    double toldLate = double.MinValue;
    /// <summary>The branch that ran at the last look.</summary>
    string timeEventNodeName = "";
    /// <summary>The event for which the film waits.</summary>
    string? videoPausedNodeName;
    string lastEngagementNodeName = "";

    public GraphPlan? AttractAttentionTree { get; set; }
    public GraphPlan? EngagedTree { get; set; }
    public GraphPlan? MenuTree { get; set; }
    public GraphPlan? EngagedWithVavoTree { get; set; }
    public CharacterBehaviorController? characterBehaviorController { get; set; }
    public CharacterBehaviorController? characterVavoBehaviorController { get; set; }
    public GraphOwner treeOwner { get; set; } = null!;
    public Blackboard blackboard { get; set; } = null!;

    /// <summary>What is done when the show has ended.</summary>
    public ActionConfig? interruptAction { get; set; }
    /// <summary>The friends are busy with the end of the show, or may not be tapped.</summary>
    public bool interrupted { get; set; }
    public Signal<VideoSceneBehaviorEvent> OnVideoSceneBehaviorEvent { get; set; } = new();

    IEnumerable<CharacterBehaviorController> Friends => new[] { characterBehaviorController.Alive(), characterVavoBehaviorController.Alive() }.OfType<CharacterBehaviorController>();

    public void Load(VideoBlockModel model)
    {
        videoBlockModel = model;
        directorTimersService = ServiceLocator.Resolve<DirectorTimersService>();
        ServiceLocator.Resolve<VideoFullscreenManager>()?.AllowUserChangeFullscreen = true;
        SwitchBT(model.behaviourTreeType);
        SetBBValue(EndingShow, false);
        SetBBValue(CurrentIdleNodeName, Idle);
        foreach (var friend in Friends) Listen(friend, true);
        if (model.actors is { Count: > 0 } actors) directorTimersService?.InitTimers(actors);
        ticking?.Cancel();
        ticking = After(1, Tick, every: 1);
    }

    void Listen(CharacterBehaviorController friend, bool on)
    {
        var (touch, layer) = (friend.Object.Get<InteractableObject>(), friend.Object.Get<InteractLayerController>()?.GetLayer(LayerEnum.BreakingLayer));
        touch?.OnInteractableInput -= OnInput;
        if (on) touch?.OnInteractableInput += OnInput;
        layer?.EnableLayer(this, on);
        if (on) layer?.SetInteractEnable(InteractType.Tap, true);
    }

    public override void OnDestroyed()
    {
        foreach (var friend in Friends) Listen(friend, false);
        directorTimersService?.StopTimers();
        base.OnDestroyed();
    }

    // ---- the tree ----

    public void StartBT()
    {
        Log.Info($"VSB StartBT {treeOwner.Object.Name}");
        treeOwner.Begin();
    }

    public void SwitchBT(VideoSceneTreeType type)
    {
        if (type == currentTree) return;
        currentTree = type;
        if (treeOwner.Running) treeOwner.End();
        (treeOwner.Plan, treeOwner.Interval) = (GetBT(type), 0);
    }

    public GraphPlan? GetBT(VideoSceneTreeType type) => type switch
    {
        VideoSceneTreeType.Attraction => AttractAttentionTree,
        VideoSceneTreeType.Engaged => EngagedTree,
        VideoSceneTreeType.Menu => MenuTree,
        VideoSceneTreeType.EngagedWithVavo => EngagedWithVavoTree,
        _ => null
    };

    public void SetBBValue(string name, object value)
    {
        Log.Info($"SetBBValue {name} {value}");
        blackboard.Set(name, value);
    }

    void Tick()
    {
        if (!treeOwner.Running) return;
        WatchNode();
        // Whoever speaks in the film may finish.
        if (!interrupted && !Cartoon.SomebodySpeaks && directorTimersService?.PopTimerEvent() is { } fired) ApplyTimerEvent(fired);
    }

    void WatchNode()
    {
        var node = blackboard.Get<string>(TimeEventNodeName) ?? "";
        if (videoPausedNodeName is not null && node != videoPausedNodeName)
        {
            videoPausedNodeName = null;
            Tell(VideoSceneBehaviorEvent.ResumeByTimeEvent);
        }
        if (node == timeEventNodeName) return;
        Log.Info($"SWUS ComputeUpdate, current node has switched, old {timeEventNodeName}, new {node}");
        timeEventNodeName = node;
        if (node != blackboard.Get<string>(CurrentIdleNodeName)) return;
        Log.Info($"SWUS go idle mode: {node}");
        interrupted = false;
        SetBBValue(SayReplyId, 0);
        directorTimersService?.pauseOn = false;
    }

    // ---- it is time for something ----

    public void ApplyTimerEvent(TimeEventConfig fired)
    {
        Log.Info($"SWUS VSB ApplyTimerEvent {fired}");
        Statistics.SendEvent(StatEvent.TimeEvent, new() { ["type"] = fired.type.ToString(), ["name"] = fired.name, ["firedCount"] = fired.firedCount });
        if (fired.sayReplyId != 0) SetBBValue(SayReplyId, fired.sayReplyId);
        // A film that the child has stopped doesn't go on by itself.
        if (fired.pauseVideo && ServiceLocator.Resolve<VideoSceneController>()?.IsVideoPlaying() == true)
        {
            videoPausedNodeName = fired.name ?? "";
            Tell(VideoSceneBehaviorEvent.PauseByTimeEvent);
        }
        var name = fired.name ?? "";
        switch (fired.type)
        {
            case TimeEventType.Engagement:
                Log.Info($"SWUS Engagement, name {name}");
                lastEngagementNodeName = name;
                SetBBValue(TimeEventNodeName, name);
                directorTimersService?.pauseOn = true;
                break;
            case TimeEventType.Interruption: Interrupt(fired, name); break;
            case TimeEventType.IdleMode:
                SetBBValue(CurrentIdleNodeName, name);
                SetBBValue(TimeEventNodeName, name);
                break;
            case TimeEventType.AutoClick: OnHeroClicked(true); break;
        }
    }

    void Interrupt(TimeEventConfig fired, string name)
    {
        Log.Info($"SWUS Interruption, name {name}");
        if (!fired.immediately && OffersInVain(fired.onFired)) return;
        interruptAction = fired.onFired;
        if (interruptAction is null)
        {
            Director.ErrorConfig("interruptAction is None.");
            return;
        }
        if (interruptAction.type == ActionType.None)
        {
            Director.ErrorConfig("ActionType is None.");
            interruptAction = null;
            return;
        }
        directorTimersService?.pauseOn = true;
        if (fired.immediately)
        {
            Log.Info($"SWUS Interruption immediately, name {name}");
            SetBBValue(TimeEventNodeName, name);
        }
        else
        {
            if (interruptAction is { type: ActionType.Transition, transition.moduleType: ModuleType.Game })
            {
                Log.Info($"SWUS Interruption sayReplyId, name {name}");
                SetBBValue(SayReplyId, (int)ComplexCommandType.GameWarningInstant);
            }
            EndShow();
        }
        interrupted = true;
        Tell(VideoSceneBehaviorEvent.InterruptNodeStarted);
    }

    /// <summary>Ends the show with a reply, then does what the action says.</summary>
    public void InterruptWithAction(ActionConfig action, int sayReplyId)
    {
        Log.Info($"VideoSceneBeh InterruptWithAction {(ComplexCommandType)sayReplyId}");
        if (sayReplyId != 0) SetBBValue(SayReplyId, sayReplyId);
        interruptAction = action;
        EndShow();
    }

    /// <summary>The tree now says goodbye, pushes the television away and then calls <see cref="TaskCharacterInterrupted"/>.</summary>
    void EndShow()
    {
        if (interruptAction is { } action) SetBBValue(EndingActionType, action.type.ToString());
        SetBBValue(EndingShow, true);
        ServiceLocator.Resolve<ParagraphsService>()?.StopCommands();
        // In a block without a tree nobody says goodbye.
        if (treeOwner.Plan is null) TaskCharacterInterrupted(null);
    }

    /// <summary>The television is back.</summary>
    public void InterruptOff()
    {
        // The tree leaves the ending with its next tick. If a tap came before that, it would never notice that the show shall end again.
        After(0, () => interrupted = false);
        ServiceLocator.Resolve<VideoFullscreenManager>()?.AllowUserChangeFullscreen = true;
        directorTimersService?.pauseOn = false;
        SetBBValue(EndingShow, false);
        ServiceLocator.Resolve<VideoViewMediator>()?.SetVolume(100);
        SetBBValue(TimeEventNodeName, blackboard.Get<string>(CurrentIdleNodeName) ?? Idle);
    }

    // ---- a friend is tapped ----

    void OnInput(InputType type, InteractableObject who)
    {
        if (type == InputType.MouseDownOnTarget) OnHeroClicked(false);
    }

    public void SimulateClickOnHero() => OnHeroClicked(false);
    public void AllowUserClickOnHero(bool enable) => interrupted = !enable;

    void OnHeroClicked(bool autoClick)
    {
        if (interrupted)
        {
            Log.Info("OnHeroClicked skipped: g");
            return;
        }
        if (blackboard.Get<bool>(EndingShow) || blackboard.Get<bool>(ShowVideoPlayer)) return;
        var action = videoBlockModel?.GetAction(CharacterNamesEnum.Zimble);
        if (OffersInVain(action))
        {
            SayThatItIsLate();
            return;
        }
        interruptAction = action;
        if (interruptAction is null) return;
        directorTimersService?.pauseOn = true;
        if (characterBehaviorController.Alive() is { } hero) ServiceLocator.Resolve<EffectSpawner>()?.SpawnMousePosition(EffectType.Sparkles, hero.Object.Position, 0.7f);
        Statistics.SendEvent(StatEvent.ClickHero, new()
        {
            ["blockType"] = "Video", ["autoClick"] = autoClick, ["timeEventNodeName"] = blackboard.Get<string>(TimeEventNodeName), ["lastEngagementNodeName"] = lastEngagementNodeName,
        });
        EndShow();
        Tell(VideoSceneBehaviorEvent.HeroClicked);
    }

    /// <summary>Shortly before bedtime nothing that is in the menu would begin any more. So the films go on until the friends fall asleep.</summary>
    static bool OffersInVain(ActionConfig? action) => action is { type: ActionType.Menu } && DayLimitService.TooLateToOffer;

    /// <summary>Who taps on and on hears it now and then, and in between the film.</summary>
    void SayThatItIsLate()
    {
        if (blackboard.Get<string>(TimeEventNodeName) != blackboard.Get<string>(CurrentIdleNodeName)) return;
        if (Clock.Now < toldLate + LateAgain || CharactersService.SomebodySpeaksBut(characterBehaviorController.Alive()?.Object)) return;
        toldLate = Clock.Now;
        ApplyTimerEvent(new() { type = TimeEventType.Engagement, names = ["sayReply"], pauseVideo = true, sayReplyId = (int)ComplexCommandType.SleepWarningSoon });
    }

    // ---- what the tree asks for ----

    public void TaskCharacterInterrupted(SceneObject? character)
    {
        if (interruptAction is null)
        {
            Log.Error("OnCharacterInterrupted, interruptAction == null");
            return;
        }
        interrupted = true;
        Tell(VideoSceneBehaviorEvent.Interrupt);
    }

    public void TaskPullTV() => Tell(VideoSceneBehaviorEvent.PullTv);

    public void TaskPushTVAway()
    {
        if (interruptAction is null) return;
        if (interruptAction.type == ActionType.Menu) PauseGameService.PauseByMenu();
        Tell(VideoSceneBehaviorEvent.PushTvAway);
    }

    public ExitData GetExitData() => new VideoScreenExitData();

    void Tell(VideoSceneBehaviorEvent what) => OnVideoSceneBehaviorEvent.Send(what);
}
