using Game.Effects;
using Game.Input.Pads;

namespace Game.Ui.Menu;

/// <summary>
/// While a child looks at a menu, a friend goes through what is seen of it: he points at a pad, says what it is, and the pad hops. He stands behind the middle of the row.
/// </summary>
public sealed class MenuCharacterFollowController : ComponentService
{
    const float delayOnStart = 3, delayAfterPause = 3, delayBetweenItems = 1, PadHops = 0.5f;
    /// <summary>Seconds for the child to do what the hand shows.</summary>
    const float HandAlone = 5;

    (int Start, int Count) range;
    int currentItemIndex, hinted;
    bool following;
    Action<int>? onFinishPage;
    Delayed? waiting;

    public CharacterAnimationController character { get; set; } = null!;
    public MenuConfig? menuConfig { get; private set; }
    public PadGroupController? padGroupController { get; private set; }
    /// <summary>The pad of which he speaks. Before his first word it is the one with which he will begin.</summary>
    public PadController? Shown { get; private set; }

    int End => range.Start + range.Count;

    /// <param name="range">The pads that are seen.</param>
    /// <param name="onFinishPage">Told the last pad of the range; -1 when there is nothing to show after it.</param>
    /// <param name="hinted">The pad at which a hand will point: he begins with it. -1 for none.</param>
    public void StartFollowingMenu(MenuConfig menuConfig, PadGroupController padGroupController, (int Start, int Count) range, Action<int>? onFinishPage, int hinted = -1)
    {
        Log.Info($"MCFC StartFollowingMenu {range.Start} {range.Start + range.Count} (not inclusive)");
        (this.menuConfig, this.padGroupController, this.range) = (menuConfig, padGroupController, range);
        (this.onFinishPage, this.hinted) = (onFinishPage, hinted);
        if (menuConfig.items is not { Count: > 0 }) return;
        currentItemIndex = Math.Max(range.Start, hinted);
        Go(delayOnStart);
    }

    /// <summary>The row has been scrolled on.</summary>
    public void ContinueFollowingMenu((int Start, int Count) range)
    {
        Log.Info($"MCFC ContinueFollowingMenu {range.Start} {range.Start + range.Count} (excluded)");
        this.range = range;
        Go(delayOnStart);
    }

    public void Restart((int Start, int Count) range)
    {
        Log.Info("MCFC Restart");
        this.range = range;
        EndFollowing(false);
        Go(delayBetweenItems);
    }

    public void PauseAndResume()
    {
        Log.Info("MCFC PauseAndResume");
        EndFollowing(true);
        Go(delayAfterPause);
    }

    public void EndFollowing(bool keepCurrentIndex)
    {
        Log.Info("MCFC EndFollowing");
        following = false;
        if (!keepCurrentIndex) currentItemIndex = range.Start;
        if (character.Alive() is not null) _ = new CharacterActionIdle(character, BaseIdleTypeEnum.None, null, null, setKinematicImmediately: true);
        waiting?.Cancel();
    }

    void Go(float delay)
    {
        following = true;
        SkipLocked();
        Shown = padGroupController.Alive()?.padControllers.ElementAtOrDefault(currentItemIndex);
        NextItem(delay);
    }

    void SkipLocked()
    {
        while (currentItemIndex < End && menuConfig?.items?[currentItemIndex].locked == true) currentItemIndex++;
    }

    public void NextItem(float delay)
    {
        Log.Info("MCFC NextItem");
        if (!following) return;
        waiting?.Cancel();
        waiting = After(delay, FollowNextItem);
    }

    void FollowNextItem()
    {
        if (menuConfig?.items is not { } items || padGroupController.Alive()?.padControllers is not { Length: > 0 } pads || pads.Length != items.Count || pads.Any(pad => pad.Alive() is null)) return;
        // Somebody may be complaining that he is carried around.
        if (CharactersService.SomebodySpeaks)
        {
            NextItem(delayBetweenItems);
            return;
        }
        SkipLocked();
        if (currentItemIndex < End)
        {
            Log.Info($"MCFC FollowNextItem {currentItemIndex}");
            Present(items[currentItemIndex], pads[currentItemIndex]);
            currentItemIndex++;
            return;
        }
        EndFollowing(true);
        onFinishPage?.Invoke(currentItemIndex < items.Count && !items[currentItemIndex].locked ? currentItemIndex - 1 : -1);
    }

    void Present(MenuItemConfig item, PadController pad)
    {
        Shown = pad;
        _ = new ActionGesture(character, currentItemIndex < range.Start + range.Count / 2 ? GestureTypeEnum.PointFingerRightFar : GestureTypeEnum.PointFingerLeftFar);
        if (MenuVoiceOver.GetClipForMenuItem(character.Object.Get<CharacterBehaviorController>(), item, MenuVoiceType.Show) is { } clip) _ = new ActionSpeak(character, clip, Spoken, Spoken, highPriority: true);
        else Log.Error("clip is null");
        pad.Object.Get<BumpEffect>()?.BumpAfterDelay(PadHops);
        pad.PlayShowEffect(PadHops);
    }

    /// <summary>Also when somebody has tickled him in the middle of a word.</summary>
    void Spoken()
    {
        Log.Info("MCFC NextItem called by onVoiceComplete");
        NextItem(currentItemIndex == hinted + 1 ? HandAlone : delayBetweenItems);
    }
}
