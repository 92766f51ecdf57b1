using Game.Effects;
using Game.Ui.Gifts;

namespace Game.Ui.Result.Elements;

/// <summary>
/// A chest with a reward flies in. The child taps the chest and then the reward; without a tap each of them goes on by itself after a while.
/// </summary>
public sealed class WindowElement_simpleReward : ResultWindowElement
{
    const float ApplauseAfter = 1.5f, PressAfter = 5;
    static readonly Vector3 Below = new(0, -500, 0), Landed = new(0, -100, 0);

    SceneObject chest = null!, sparkles = null!;
    UnlockContentBoxAnimControl chestAnim = null!;
    Image rewardIcon = null!;
    // The reward of the window before may still be flying out.
    Picture? next;
    Routine? autoPressBtnRoutine;
    Delayed? autopress;
    bool opened;

    /// <summary>Seconds until the closed chest opens by itself.</summary>
    public float autopressTimerValue { get; set; } = 3;
    public Button boxButton { get; private set; } = null!;
    public Button rewardButton { get; private set; } = null!;
    public override bool ComesAnew => true;

    public static WindowElement_simpleReward Create(SceneObject under)
    {
        var place = new SceneObject("SimpleReward", under);
        place.Add<Box>(b => b.Size = default);
        place.LocalPosition = new(140, 0, 0);
        return place.Add<WindowElement_simpleReward>();
    }

    public override void OnWake()
    {
        var glow = Object.AddImage(Pictures.Glow, 0, Landed.Y, 2);
        (glow.Tint, glow.Glow) = (Color.Of("#FFF0A0").Fade(0.7f), 0.7f);
        sparkles = glow.Object;
        // The window is built while a game begins, and nobody should hear it.
        sparkles.Active = false;
        sparkles.Add<Speaker>(s => (s.Sound, s.Loop, s.Volume, s.PlaysItself) = (Media.Find<Sound>(Sounds.BoxesWait), true, 0.35f, true));
        chest = new SceneObject("Chest", Object);
        chest.Add<Box>(b => b.Size = default);
        chest.Add<MoveEffect>();
        var picture = chest.AddImage(Pictures.ResultChest);
        (picture.TakesTouches, picture.Object.Name) = (true, "ChestButton");
        picture.Object.Add<Breathing>(b => (b.Rock, b.Float, b.Depth, b.Seconds) = (5, 14, 0.05f, 0.8f));
        boxButton = picture.Object.Add<Button>(b => b.Clicked += _ => BoxPressed());

        var reward = new SceneObject("RewardIcon", Object) { LocalPosition = Landed };
        reward.Add<Box>(b => b.Size = default);
        reward.Add<MoveEffect>();
        rewardIcon = reward.AddImage(Pictures.Star);
        (rewardIcon.TakesTouches, rewardIcon.KeepsShape, rewardIcon.Box.Size, rewardIcon.Object.Name) = (true, true, new(300), "Reward");
        rewardButton = rewardIcon.Object.Add<Button>(b => b.Clicked += _ => autoPressBtnRoutine?.Stop());
        chestAnim = chest.Add<UnlockContentBoxAnimControl>(c =>
        {
            (c.openEffectTemplate, c.openEffectSpawnPoint) = (WindowBursts.Party, Object);
            c.openContentBtnAnimControl = reward.Add<UnlockContentOpenContentBtn>(b => b.RewardButton = rewardIcon.Object);
        });
    }

    public void Init(string? imgKey, ModuleContentType contentType)
    {
        if (string.IsNullOrEmpty(imgKey))
        {
            Log.Error("UnlockContent: data not exist img key");
            return;
        }
        next = UnlockContentOpenContentBtn.PictureOf(imgKey, contentType) ?? Media.Find<Picture>(Pictures.Star);
    }

    public override IEnumerator<Wait> SetActive(bool isActive)
    {
        if (!Switch(isActive)) yield break;
        if (!isActive)
        {
            autopress?.Cancel();
            autoPressBtnRoutine?.Stop();
            yield return Wait.For(MoveTo(default));
            PlayOnce(Sounds.Whoosh_2);
            yield break;
        }
        Hide();
        rewardIcon.Picture = next ?? rewardIcon.Picture;
        opened = false;
        PlayOnce(Sounds.Whoosh_1);
        yield return Wait.Seconds(1);
        PlayOnce(Sounds.Throw);
        Object.Active = true;
        (chest.LocalPosition, chest.LocalScale, chest.LocalAngles) = (Below, Vector3.One, default);
        chest.Get<MoveEffect>()!.MoveTo(Landed, 2);
        yield return Wait.Seconds(0.7f);
        PlayOnce(Sounds.Land);
        sparkles.Active = boxButton.Usable = true;
        autopress = After(autopressTimerValue, BoxPressed);
    }

    public void BoxPressed()
    {
        if (opened || !Object.ActiveInTree) return;
        opened = true;
        autopress?.Cancel();
        boxButton.Usable = sparkles.Active = false;
        PlayOnce(Sounds.Boing_1);
        StartRoutine(chestAnim.OpenBoxAnimRoutine(chest.Position.Flat()));
        After(ApplauseAfter, () =>
        {
            if (!IsActive) return;
            PlayOnce(Sounds.FXUnique_VictoryScreen_applause_children);
            LetFriendSay("EmotionReward");
        });
        autoPressBtnRoutine = StartRoutine(PressReward());

        IEnumerator<Wait> PressReward()
        {
            yield return Wait.Seconds(PressAfter);
            rewardButton.Click();
        }
    }

    /// <summary>Lets the reward fly out at the top. The position isn't used.</summary>
    public override IEnumerator<Wait> MoveTo(Vector2 position)
    {
        var reward = rewardIcon.Object.Parent!;
        reward.StopMotion();
        reward.Get<MoveEffect>()!.MoveTo(new(0, 700, 0), 1);
        yield return Wait.Seconds(1);
    }

    void Hide()
    {
        foreach (var part in new[] { chest, rewardIcon.Object.Parent! })
        {
            part.StopMotion();
            part.Get<MoveEffect>()!.Cancel();
        }
        sparkles.Active = rewardIcon.Object.Active = boxButton.Usable = false;
        (rewardIcon.Object.Parent!.LocalPosition, rewardIcon.Object.Parent!.LocalScale) = (Landed, Vector3.Zero);
    }

    public override void Reset()
    {
        autopress?.Cancel();
        Hide();
        Object.Active = false;
    }
}
