using Places.Games.Arcade.ZoraraDadiGame.Climbers;
using Places.Games.Arcade.ZoraraDadiGame.Column;

namespace Places.Games.Arcade.ZoraraDadiGame;

// What happens when he has fallen, and when he has caught the other one.
public sealed partial class ZoraraDadiGameController
{
    const float progressDecrease = 5, CloudBelow = 5, CloudAbove = 4;

    /// <summary>The one who hops ahead has been caught: from now on the progress stays as it is.</summary>
    bool fallDownEnd;

    /// <summary>Catches both when they have met.</summary>
    public Template EndGameCloud { get; set; } = null!;

    public void OnCharacterFallDown()
    {
        outputParameters.falls++;
        StartRoutine(BeginLower());
    }

    IEnumerator<Wait> BeginLower()
    {
        yield return Wait.Seconds(0.2f);
        if (fallDownEnd) yield break;
        progress = MathF.Max(progress - progressDecrease, 0);
        do lastPlatformIndex = Math.Max(lastPlatformIndex - 1, 0);
        while (lastPlatformIndex > 0 && !IsBelow(CreatedPlatforms[lastPlatformIndex]));
        highestIndex = lastPlatformIndex;
        var place = CreatedPlatforms[lastPlatformIndex].SpawnPlace.Position;
        Character.Object.Position = place with { Z = characterZeroZ };
        _ = new CharacterActionIdle(Player, BaseIdleTypeEnum.None, null, null, setKinematicImmediately: true);
        var body = Character.Object.Get<FlatBody>()!;
        (body.Velocity, body.Simulated) = (default, true);
        var parachute = Character.Object.Add<LeafParachute>();
        yield return Wait.Seconds(0.3f);
        if (fallDownEnd) yield break;
        yield return Wait.Seconds(Camera.GoDown() + 0.3f);
        yield return Wait.Until(() => !parachute.Flies || fallDownEnd);
        if (!fallDownEnd) Climb();

        bool IsBelow(ZoraraDadiGamePlatform platform) => platform.canTeleportTo && platform.Object.Position.Y < progress;
    }

    public void OnTouchSecondCharacter()
    {
        if (fallDownEnd || SecondCharacter.GetLastTouchPlatform() is { finish: true }) return;
        var (floor, player) = (StartPoint.Position, Character.Object.Position);
        var cloud = EndGameCloud.Create(StartPoint).Get<ZoraraDadiGamePlatform>()!;
        // At the foot of the way it lies on the ground.
        cloud.Object.Position = floor with { Y = gameMode == ZoraraDadiGameMode.Scenario ? player.Y + CloudAbove : MathF.Max(player.Y - CloudBelow, floor.Y) };
        cloud.Object.Angles = new(0, 180, 0);
        playerAction?.Cancel();
        HideHand();
        var meeting = Character.Object.Get<ZoraraDadiGameCharacter>()!;
        meeting.OnCollideWithSecondCharacter -= OnTouchSecondCharacter;
        (lastPlatform, fallDownEnd) = (cloud, true);
        SecondCharacter.StopRoutines();
        foreach (var (climber, place) in new[] { (Player, cloud.EndPlace1!), (Bot, cloud.EndPlace2!) })
        {
            climber.Object.Get<ZoraraDadiGameCharacter>()!.SetLastTouchPlatform(cloud);
            _ = new ActionZoraraDadiBotFallAfterHit(climber, place, null);
        }
        StopBodies();
        foreach (var platform in CreatedPlatforms) if (platform.Alive() is not null && platform.Object.Position.Y < BottomBorder.Position.Y) platform.Object.Remove(platform);
        StartRoutine(EndOnCloud());
    }

    IEnumerator<Wait> EndOnCloud()
    {
        yield return Wait.Seconds(1);
        Camera.GoDown();
        yield return Wait.Seconds(2);
        Finish();
    }
}
