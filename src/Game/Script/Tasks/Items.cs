using Game.Effects;

namespace Game.Script.Tasks;

// What friends do with things.

/// <summary>Fetches a thing.</summary>
/// <param name="finishTaskOnTakeStart">True: the script goes on as soon as his hand moves.</param>
public sealed class CharacterTaskTakeItem(Thing target, bool walk = true, bool saveItemForRestoreState = true, bool finishTaskOnTakeStart = false)
    : CharacterTaskWithTimeout(t => new CharacterCommandTakeItem(
        t.Who, target.Get<ActiveObjectBehaviorController>(t), walk, finishTaskOnTakeStart ? null : t.Done, finishTaskOnTakeStart ? t.Done : null, saveItemForRestoreState));

/// <summary>Holds his hand as if something was in it.</summary>
public sealed class CharacterTaskTakeItemEmpty(TakeTypeEnum takeType = TakeTypeEnum.RightMiddle, bool instant = false)
    : CharacterTaskWithTimeout(t =>
    {
        _ = new ActionTakeItemEmpty(t.Body, t.Done, takeType: takeType, instant: instant);
        if (instant) t.Done?.Invoke();
    });

public sealed class CharacterTaskTakeItemFromBack(Thing target, TakeTypeEnum takeType = TakeTypeEnum.NoteStick)
    : CharacterTaskWithTimeout(t => new ActionTakeItem(t.Body, target.Get<ActiveObjectBehaviorController>(t), t.Done, takeType: takeType));

/// <summary>Reaches for a thing, which vanishes in his hand.</summary>
public sealed class CharacterTaskFakeTakeItem(Thing target, Param<Template?> effect) : CharacterTaskWithTimeout(t =>
{
    var item = target.Of(t);
    _ = new CharacterCommandFakeTakeItem(t.Who, item, t.Done, Vanish);
    void Vanish()
    {
        // The command calls this twice.
        if (item.Alive() is not { Active: true }) return;
        item.Active = false;
        ServiceLocator.Resolve<EffectsPlayerService>()?.CreateEffect(effect.Value(t), item.Position, autoRemove: true);
    }
});

public sealed class CharacterTaskFakeThrowItem() : CharacterTaskWithTimeout(t => new ActionGiveItem(t.Body, t.Done));

public sealed class CharacterTaskDropItem(Thing target) : CharacterTaskWithTimeout(t =>
{
    _ = new ActionDropItem(t.Body, target.Of(t), t.Done);
    t.Who.SavedState.CarryingItem = null;
});

public sealed class CharacterTaskPutItem() : CharacterTaskWithTimeout(t => new CharacterCommandPutItem(t.Who, t.Done));

/// <param name="paraboleHeight">The height of the arc, in metres.</param>
public sealed class CharacterTaskThrowItemToCharacter(
    Thing? secondCharacter = null, Thing? holdPoint = null, TakeTypeEnum takeType = TakeTypeEnum.None, float flySpeed = 1, float paraboleHeight = 1)
    : CharacterTaskWithTimeout(t => new CharacterCommandThrowItemToCharacter(
        t.Who, secondCharacter.OrNull(t)?.Get<CharacterBehaviorController>(), null, holdPoint.OrNull(t), takeType, flySpeed, paraboleHeight, t.Done));

/// <summary>A thing flies into his hand.</summary>
public sealed class CharacterTaskCatchFlyingItem(
    Thing item, Thing? holdPoint = null, TakeTypeEnum takeType = TakeTypeEnum.None, float flySpeed = 1, float paraboleHeight = 1)
    : CharacterTaskWithTimeout(t => new CharacterCommandThrowItemToCharacter(
        t.Who, t.Who, item.Awake<ActiveObjectAnimationController>(t).Object, holdPoint.OrNull(t), takeType, flySpeed, paraboleHeight, t.Done));

public sealed class CharacterTaskCastDistantSpell(Thing SpellSource, Thing SpellTarget, Param<Template?> SpellEffect, Param<Template?> SpellExplodeEffect)
    : CharacterTaskWithTimeout(t => new CharacterCommandCastDistantSpell(
        t.Who, SpellSource.Of(t), SpellTarget.Of(t), SpellEffect.Value(t) ?? throw new NothingThereException(nameof(SpellEffect)), SpellExplodeEffect.Value(t), t.Done));

/// <summary>Goes to a switch and presses it.</summary>
/// <param name="CurrentCamera">He looks there while he presses. Without it he looks where the switch tells him.</param>
/// <param name="switchLight">False: the script goes on as soon as the switch is pressed, and the light stays as it is.</param>
public sealed class CharacterTaskPushButton(Thing LightSwitch, Thing? CurrentCamera = null, MoveType moveType = MoveType.Walk, bool enable = false, bool switchLight = true)
    : CharacterTaskWithTimeout(t =>
    {
        var place = LightSwitch.Get<Input.Positions.InteractPositionBase>(t);
        if (CurrentCamera.OrNull(t) is { } camera) place.lookPoint = camera;
        _ = new CharacterCommandPushButton(t.Who, place, moveType, switchLight ? t.Done : null, switchLight ? Press : t.Done);
        void Press()
        {
            ServiceLocator.Resolve<SceneLightService>()?.SwitchLight(enable);
            place.Object.Get<Effects.Switches.SwitchObject>()?.AnimateTap();
        }
    });
