/*
 * Starts a character fall with the given reaction and fall settings and reports completion in its
 * own way.
 */
namespace Game.Characters.Commands.JumpsAndFalls;

/// <summary>Falls after the child has let go of him.</summary>
public sealed class CharacterCommandFallSimple : CharacterCommandBase
{
    public CharacterCommandFallSimple(
        CharacterBehaviorController behaviorController, Action? onComplete = null, bool waitForReaction = true, bool useHardFall = true,
        CharacterFallTypeEnum fallType = CharacterFallTypeEnum.Default, Guid id = default)
        : base(behaviorController, onComplete, newId: id)
    {
        Type = ActiveObjectCommandEnum.FallSimple;
        // The callback after OnActionComplete is null, so the action has one way to signal the
        // command.
        _ = new ActionFallCharacter(animationController, OnActionComplete, null, waitForReaction, useHardFall, fallType: fallType);
    }

    /// <summary>
    /// Doesn't call the base method, so whatever that does on completion is left out here and
    /// ReportComplete stands in its place.
    /// </summary>
    public override void OnActionComplete() => ReportComplete();
}
