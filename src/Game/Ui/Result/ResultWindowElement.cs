using Game.Effects;
using Game.Ui.Result.Elements;

namespace Game.Ui.Result;

/// <summary>The parts of the result window. Configs name them.</summary>
public enum ResultWindowElementType
{
    Stars, StarsShadow, ResultBtns, VictoryLabel, BonusLabel, Background, GetBtn, DrawGameScreen, Gift, EduSkills, GameBonus, Stars_hgl, StarsShadow_hgl, ClappedZimble,
    SimpleReward, VideoScreen, BalloonFactory, Stars_satellite, GameResult, RecommendationPanel, Background_satellite, CloseBtn, WinSounds,
}

/// <summary>
/// A part of the result window that knows how to come, to go and to move. The steps that it returns end when it has arrived.
/// </summary>
public abstract class ResultWindowElement : Component
{
    protected GameResultWindowElementsStateController? windowContext { get; private set; }

    public bool IsActive { get; set; }
    /// <summary>The button that leads on, if this is the part with it. Who waits sees a hand tap it.</summary>
    public virtual SceneObject? WayOn => null;
    /// <summary>True for what is opened or watched: when two windows in a row have it, it leaves and comes anew.</summary>
    public virtual bool ComesAnew => false;

    public virtual IEnumerator<Wait> MoveTo(Vector2 position) { yield break; }
    public abstract IEnumerator<Wait> SetActive(bool isActive);
    public virtual void SetPosition(Vector2 position) { }
    public void SetWindowContex(GameResultWindowElementsStateController controller) => windowContext = controller;
    /// <summary>Makes it invisible at once.</summary>
    public virtual void Reset() { }

    /// <summary>False when it is shown or hidden already.</summary>
    protected bool Switch(bool isActive)
    {
        if (IsActive == isActive) return false;
        IsActive = isActive;
        return true;
    }

    protected void PlayOnce(string sound, float volume = 1) => windowContext?.MainSource.PlayOnce(Media.Find<Sound>(sound), volume);

    /// <summary>The friend in the window, if he is there.</summary>
    protected WindowElement_clappedZimble? Friend => windowContext?.GetElemByType(ResultWindowElementType.ClappedZimble) as WindowElement_clappedZimble;

    protected void LetFriendSay(string subject) => Friend?.Say(subject);

    protected static void Pop(BumpEffect thing)
    {
        thing.Object.LocalScale = Vector3.Zero;
        thing.Bump();
    }

    protected static void Shrink(BumpEffect thing)
    {
        thing.Object.LocalScale = Vector3.One;
        thing.BumpOut();
    }

    /// <summary>Also ends a pop that is still running, or it would bring the thing back.</summary>
    protected static void Vanish(BumpEffect thing)
    {
        thing.StopEffect();
        thing.DestroyParticle();
        thing.Object.LocalScale = Vector3.Zero;
    }
}
