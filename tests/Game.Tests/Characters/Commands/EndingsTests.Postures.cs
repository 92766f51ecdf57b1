/*
 * Lists sitting, getting up, sleeping and waking with the seconds until each reports its end, for
 * the theories of EndingsTests. Most of the preparations bring the friend into the posture that
 * the command starts from. A test of its own checks the eyes of a sleeper who is interrupted.
 */
namespace Game.Tests.Characters.Commands;

public sealed partial class EndingsTests
{
    /// <summary>
    /// Preparations that chain two commands start the second from the first one's callback, since
    /// it would otherwise displace the first. Sitting down and getting up take a second each and so
    /// just fill the 120 frames of Begin.
    /// </summary>
    static readonly Dictionary<string, Row> Postures = new()
    {
        ["sitting down"] = new((f, done) => new CharacterCommandSitStart(f, done), 1),
        ["sitting down again"] = new((f, done) => new CharacterCommandSitStart(f, done, SitDownTypeEnum.Right), AtOnce, f => _ = new CharacterCommandSitStart(f)),
        ["a hop onto a seat"] = new((f, done) => new CharacterCommandSitStartWithJump(f, new(0.5f, 0, 0), done), 1),
        ["getting up"] = new((f, done) => new CharacterCommandSitEnd(f, done), 1, f => _ = new CharacterCommandSitStart(f)),
        ["sitting down after getting up"] = new((f, done) => new CharacterCommandSitStart(f, done), 1, f => _ = new CharacterCommandSitStart(f, () => _ = new CharacterCommandSitEnd(f))),
        ["a hop from seat to seat"] = new((f, done) => new CharacterCommandSitStartWithJump(f, new(0.5f, 0, 0), done), 1, f => _ = new CharacterCommandSitStart(f)),
        ["getting up after a turn"] = new((f, done) => new CharacterCommandSitEnd(f, done), 1, f => _ = new CharacterCommandSitStart(f, () => _ = new CharacterCommandSitRotateTo(f, f.Object))),
        ["getting up without a seat"] = new((f, done) => new CharacterCommandSitEnd(f, done), AtOnce),
        ["falling asleep"] = new((f, done) => new CharacterCommandSleep(f, SleepTypeEnum.Default, done), AtOnce),
        ["waking up without sleep"] = new((f, done) => new CharacterCommandSleepWakeUp(f, SleepTypeEnum.Default, done), AtOnce),
        ["waking up"] = new((f, done) => new CharacterCommandSleepWakeUp(f, SleepTypeEnum.Default, done), 3.5f, f => _ = new CharacterCommandSleep(f, SleepTypeEnum.Default)),
    };

    [Fact]
    public void Who_is_lifted_out_of_his_sleep_has_his_eyes_open()
    {
        _ = new CharacterCommandSleep(friend, SleepTypeEnum.Default);
        // Gives him a second to fall asleep and shut his eyes.
        Steps(60);
        var eyes = friend.Object.Get<CharacterPivot>()!.Eyes!;
        Assert.False(eyes.Enabled);
        // Idle displaces the sleep without CharacterCommandSleepWakeUp, so the eyes must open by
        // the interruption itself.
        _ = new ActionIdle(friend.Object.Get<CharacterAnimationController>()!);
        Steps(2);
        Assert.True(eyes.Enabled);
    }
}
