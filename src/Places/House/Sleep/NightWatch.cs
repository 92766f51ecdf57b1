namespace Places.House.Sleep;

/// <summary>Waits for the morning: when the Director says so, the friends get up and the game goes on.</summary>
sealed class NightWatch : Component
{
    const float Stretching = 2.5f;
    bool morning;

    public override void OnFrame()
    {
        if (morning || ServiceLocator.Resolve<Director>() is not { wakingUpOnCurrentScene: true } director) return;
        morning = true;
        foreach (var friend in Scenes.All<Sleeper>()) friend.GetUp();
        After(Stretching, () => director.ExitCurrentBlock(new() { success = true, param = "wakeUp" }));
    }
}
