using Game.Effects.Cameras;
using Game.Input.Positions;

namespace Game.Characters.Commands;

/// <summary>
/// After a touch a friend walks back to his place, turns and looks as before, and repeats the interrupted commands with the same time between them.
/// He is available when all of them have begun again and all except the spoken line have ended.
/// </summary>
public sealed class CharacterCommandRestoreSavedState : CharacterCommandBase, IUpdatable, ICancellableCommand
{
    /// <summary>The part of a stage in which friends are at home.</summary>
    const float LeftEnd = -1.5f, RightEnd = 1.2f;
    /// <summary>He doesn't walk a shorter way than this.</summary>
    const float tuneRotateMinimumRange = 0.2f;
    /// <summary>If more than this is left after the walk, he jumps.</summary>
    const float JumpMinimumRange = 0.5f, LongestJump = 3;
    /// <summary>He jumps down from a place that is higher than this.</summary>
    const float HighStep = 0.2f;
    /// <summary>Up to this height he stands on the floor.</summary>
    const float OnFloor = 0.05f;
    /// <summary>The distance between two friends. If they stood closer, one would climb onto the other.</summary>
    const float Room = 0.42f;
    const float Hidden = 0.35f;

    readonly CharacterSavedState saveState;
    readonly SceneObject who;
    readonly Vector3 facing;
    readonly bool needRestorePosition;
    bool restoringActions, finished;
    float restoringActionsTime;
    ActionBase? step;
    CharacterCommandMoveToFrustumPoint? wayAlongEdges;

    /// <summary>True while he is on his way and nothing has interrupted him.</summary>
    public bool IsWalking => !finished && !restoringActions && (wayAlongEdges?.Step ?? step) is { IsActive: true };
    public bool IsReplaying => restoringActions && !finished;

    /// <param name="needRestorePosition">False: he stays where he is, or goes where a script has sent him meanwhile.</param>
    public CharacterCommandRestoreSavedState(
        CharacterBehaviorController behaviorController, CharacterSavedState saveState, Action? onComplete = null, bool needRestorePosition = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id)
    {
        Type = ActiveObjectCommandEnum.RestoreSavedState;
        (this.saveState, this.needRestorePosition, who) = (saveState, needRestorePosition, behaviorController.Object);
        facing = who.Forward;
        UpdateService.Instance.Updater.AddUpdatable(this);
        // Commands that begin from now on must not be repeated. Running commands are repeated only if his way back ends them.
        foreach (var entry in saveState.SavedActions) entry.NewAction = !needRestorePosition && entry is { MainAction: false, ExecuteEnded: false };
        RestoreItem();
    }

    public void Cancel() => Stop();

    public void Stop()
    {
        if (finished) return;
        finished = true;
        UpdateService.Instance.Updater.RemoveUpdatable(this);
        saveState.TempRestoringPosition = null;
    }

    /// <summary>Fetches the thing that he held.</summary>
    void RestoreItem()
    {
        if (saveState.CarryingItem.Alive() is not { } item || item == animationController.CarryingItem || item.Object.Get<IInteractPosition>() is not { } thing || IsLost(thing.GetCenterPosition()))
        {
            RestorePosition();
            return;
        }
        Move(thing.GetCenterPosition(), () =>
        {
            if (IsLost(thing.GetCenterPosition()))
            {
                RestorePosition();
                return;
            }
            var enter = PlaceBefore(thing.GetInteractEnterPosition(behaviorController));
            Move(enter, () => step = new ActionTune(animationController, enter, thing.GetInteractLookPosition(), MoveType.Run,
                () => step = new ActionTakeItem(animationController, item, RestorePosition)));
        });
    }

    void RestorePosition()
    {
        if (finished) return;
        if (saveState.FrustumPosition.Alive() is { } edge) wayAlongEdges = new(behaviorController, edge, MoveType.Walk, RestoreActions, needSave: false);
        else if (needRestorePosition && WhereHeBelongs() is { } place) Move(place, () => Arrive(place));
        else if (!needRestorePosition && animationController.GetActionInChannel(BodyChanelEnum.Base) is { IsActive: true }) RestoreActions();
        else RestoreRotation();
    }

    /// <returns>Null when he can stay where he is.</returns>
    Vector3? WhereHeBelongs()
    {
        var here = who.Position;
        var home = saveState.StartPosition ?? here;
        if (saveState.PairedCharacter.Alive() is { } friend)
        {
            // Two friends who stand together come back together. The other one may also be on his way, or in the child's hand.
            var other = friend.Get<CharacterBehaviorController>();
            var his = other?.SavedState.TempRestoringPosition ?? (other?.State == CharacterStateEnum.Unavailable ? other.SavedState.Position : null) ?? friend.Position;
            var place = his + saveState.PairedCharacterPosition;
            saveState.TempRestoringPosition = place = new(Math.Clamp(place.X, LeftEnd, RightEnd), MathF.Min(place.Y, home.Y), home.Z);
            return place;
        }
        if (saveState.Position is { } saved) return Beside(saved);
        if (IsAstray(here, home)) return Beside(home);
        // Each touch may push him a little forwards or backwards. In the end all would stand at the front, one behind the other.
        var inRow = MathF.Abs(here.Z - home.Z) < tuneRotateMinimumRange && here.X is >= LeftEnd and <= RightEnd;
        var free = Beside(InSight(inRow ? here : new(Math.Clamp(here.X, LeftEnd, RightEnd), here.Y, home.Z)));
        return free == here ? null : free;
    }

    /// <summary>The nearest place where he and his friends don't hide each other from the child.</summary>
    Vector3 InSight(Vector3 place)
    {
        var others = new List<float>();
        foreach (var other in ServiceLocator.Resolve<CharactersService>()?.GetAllCharacters() ?? [])
            if (other != behaviorController && MathF.Abs(other.Object.Position.Z - place.Z) < 1) others.Add(other.Object.Position.X);
        bool Hides(float x) => others.Exists(o => MathF.Abs(o - x) < Hidden);
        if (!Hides(place.X)) return place;
        var gaps = others.SelectMany(o => new[] { o - Room, o + Room }).Where(x => x is >= LeftEnd and <= RightEnd && !Hides(x));
        return place with { X = gaps.OrderBy(x => MathF.Abs(x - place.X)).FirstOrDefault(place.X) };
    }

    /// <summary>If another friend stands there by now, he takes a place beside him.</summary>
    Vector3 Beside(Vector3 place)
    {
        foreach (var other in ServiceLocator.Resolve<CharactersService>()?.GetAllCharacters() ?? [])
            if (other != behaviorController && Vector3.Distance(other.Object.Position, place) < Room)
                place = other.Object.Position + Calc.Normal((who.Position - other.Object.Position) with { Y = 0 }) * Room;
        return place;
    }

    /// <summary>True when he is on another friend's head, in the air or off the floor.</summary>
    static bool IsAstray(Vector3 here, Vector3 home) => here.Y > home.Y + HighStep || !WalkFloor.Nearest(here, 1, out _) && WalkFloor.Nearest(home, 1, out _);

    void Move(Vector3 target, Action then)
    {
        var next = () => { if (!finished) then(); };
        if (IsAstray(who.Position, target)) Jump(target, next);
        else if (Vector3.Distance(who.Position, target) >= tuneRotateMinimumRange)
        {
            if (WalkFloor.Nearest(who.Position, 1, out _)) step = new ActionMove(animationController, target, MoveType.Run, next);
            else step = new ActionTune(animationController, target, target, MoveType.Run, next);
        }
        else if (saveState.LookFrom(target) is { } look) step = new ActionTune(animationController, target, target + look, MoveType.Run, next);
        else then();
    }

    void Jump(Vector3 target, Action then)
    {
        // A friend who was thrown far out of the picture would jump for minutes, so he starts nearer.
        var way = who.Position - target;
        if (way.Length() > LongestJump) who.Position = target + Calc.Normal(way) * LongestJump;
        step = new ActionJump(animationController, target, then, jumpType: JumpTypeEnum.Forward);
    }

    void Arrive(Vector3 position)
    {
        if (finished) return;
        // Other friends or things blocked the way.
        if (Vector3.Distance(who.Position, position) > JumpMinimumRange)
        {
            Jump(position, () => Arrive(position));
            return;
        }
        void Arrived()
        {
            RestoreActions();
            // The interrupted walk ends here. Its OnComplete may begin the next step at once, so this must come last.
            var moved = saveState.PositionRestoreEndAction;
            saveState.PositionRestoreEndAction = null;
            moved?.Invoke();
        }
        // Without a saved direction he keeps the one in which the child put him down, so that she sees his face.
        step = new ActionTune(animationController, position, position + (saveState.LookFrom(position) ?? facing), MoveType.Run, Arrived);
    }

    void RestoreRotation()
    {
        if (saveState.LookFrom(who.Position) is { } look) step = new ActionRotateAnimated(animationController, who.Position + look, RestoreActions);
        else RestoreActions();
    }

    void RestoreActions()
    {
        if (finished) return;
        VirtualCamera.Instance?.Restore();
        if (saveState.LookTarget.Alive() is { } target) _ = new ActionLookAt(animationController, target);
        (restoringActions, restoringActionsTime) = (true, 0);
        foreach (var entry in saveState.SavedActions)
        {
            if (entry.NewAction) continue;
            entry.ExecuteStarted = entry.ExecuteEnded = false;
            if (entry.MainAction) entry.OriginalTime = Clock.Now;
        }
    }

    public void ComputeUpdate()
    {
        if (behaviorController.Alive() is null) Stop();
        if (finished || !restoringActions) return;
        // A repeated command may remove itself and others from the list. A command that is skipped because of that is repeated in the next frame.
        var saved = saveState.SavedActions;
        for (var i = 0; i < saved.Count; i++)
        {
            var entry = saved[i];
            if (entry.ExecuteStarted || entry.NewAction || entry.StartTime > restoringActionsTime) continue;
            entry.ExecuteStarted = true;
            entry.Action();
            // The new command may have displaced its own old one, such as a nod that goes on while he is tapped. That isn't an end.
            entry.ExecuteEnded &= entry.Told;
        }
        restoringActionsTime += Clock.Delta;
        if (!saved.TrueForAll(a => a.NewAction || a.ActionIsComplete())) return;
        Stop();
        OnActionComplete();
    }

    public override void OnActionComplete()
    {
        who.Get<ActiveObjectBehaviorController>()?.ActionComplete(Type);
        // In the air he must fall, unless he stands on an edge of the screen or is already on his next way. On the floor no ball may push him away.
        var hangs = who.Position.Y > (saveState.StartPosition?.Y ?? 0) + OnFloor && saveState.FrustumPosition.Alive() is null && animationController.BaseAnimationState != BaseCharacterAnimationState.Move;
        who.Get<Body>()?.Kind = hangs ? BodyKind.Dynamic : BodyKind.Kinematic;
        InvokeComplete();
    }
}
