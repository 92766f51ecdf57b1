namespace Places.Games.Arcade.ZoraraDadiGame.Climbers;

/// <summary>Goes to the platform on which the other climber has landed last.</summary>
public sealed class CharacterCommandZoraraDadiBot : CharacterCommandBase
{
    public CharacterCommandZoraraDadiBot(CharacterBehaviorController character, SceneObject gameController, CharacterAnimationController secondCharacter, Action? onComplete) : base(character, onComplete)
    {
        if (secondCharacter.Object.Get<ZoraraDadiGameCharacter>()?.GetLastTouchPlatform().Alive() is not { EndPlace2: not null } platform)
        {
            GiveUp();
            return;
        }
        _ = new ActionZoraraDadiBotNoPhysics(animationController, secondCharacter, gameController.Get<ZoraraDadiGameController>()!.CreatedPlatforms, platform, OnActionComplete);
    }
}

/// <summary>The same in the friends' graph.</summary>
public sealed class CharacterTaskZoraraDadiBot(Thing GameController, Thing MainCharacter)
    : CharacterTaskWithTimeout(t => new CharacterCommandZoraraDadiBot(t.Who, GameController.Of(t), MainCharacter.Get<CharacterAnimationController>(t), t.Done));

/// <summary>Tells where he stands at the end: at one of the four places of the platform on which he has landed last.</summary>
public sealed class CharacterTaskZoraraDadiGetFinishPoint(Thing FinishPoint, int platformNum = 1) : CharacterTaskWithTimeout(t =>
{
    var platform = t.Who.Object.Get<ZoraraDadiGameCharacter>()?.GetLastTouchPlatform().Alive();
    if (platform is not null && platformNum is >= 1 and <= 4)
        FinishPoint.SetIn(t.Board, platformNum switch { 1 => platform.EndPlace1, 2 => platform.EndPlace2, 3 => platform.EndPlace3, _ => platform.EndPlace4 });
    if (FinishPoint.In(t.Board).Alive() is { } point) point.Position = point.Position with { Z = t.Who.Object.Position.Z };
    t.Done?.Invoke();
});
