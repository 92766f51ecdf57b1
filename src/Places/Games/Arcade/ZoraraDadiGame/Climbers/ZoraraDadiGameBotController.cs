using Game.Audio;
using Game.Characters.Walls;
using Places.Games.Arcade.ZoraraDadiGame.Column;

namespace Places.Games.Arcade.ZoraraDadiGame.Climbers;

/// <summary>The friend who wants to be caught. She hops ahead, looks down from the top of the picture, drops in again, and has something to say about it.</summary>
public sealed class ZoraraDadiGameBotController : Component
{
    public enum ZoraraDadiBotState { Waiting, Jumping, Idling, Looking, Falling }

    /// <summary>Seconds between two lines.</summary>
    const float Quiet = 5;

    IReadOnlyList<ZoraraDadiGamePlatform> createdPlatforms = [];
    ActionZoraraDadiBotNoPhysics? botAction;
    ZoraraDadiBotState currentState;
    Vector3 savedPosition;
    int currentPlatform, lastJumpReplicIndex;
    bool waitingForEnd;
    ZoraraDadiGamePlatform? lastTouchPlatform;
    AudioService? audioService;
    double lastReplicTime;

    public SceneObject TopBorder { get; set; } = null!;
    public CharacterBehaviorController MainCharacter { get; set; } = null!;
    public ZoraraDadiGameController GameController { get; set; } = null!;
    public IReadOnlyList<string> jumpReplics { get; set; } = [];
    public IReadOnlyList<string> fallReplics { get; set; } = [];
    public IReadOnlyList<string> lookDownReplics { get; set; } = [];
    public string initReplic { get; set; } = "";

    CharacterAnimationController Body => Object.Get<CharacterAnimationController>()!;
    CharacterAnimationController Other => MainCharacter.Object.Get<CharacterAnimationController>()!;

    /// <summary>Play begins.</summary>
    public void Init()
    {
        audioService = ServiceLocator.Resolve<AudioService>();
        createdPlatforms = GameController.CreatedPlatforms;
        Jump();
        Say(initReplic);
    }

    public ZoraraDadiGamePlatform? GetLastTouchPlatform() => lastTouchPlatform;
    public float GetRangeToPlayer() => savedPosition.Y - MainCharacter.Object.Position.Y;
    /// <summary>From now on she stands still wherever she lands.</summary>
    public void EndGame() => waitingForEnd = true;

    /// <summary>Her own cry in a fall doesn't cut it off.</summary>
    void Say(string line) => _ = new ActionSpeak(Body, audioService?.GetVoiceAudioClip(line), useMouth: false, highPriority: true);

    bool MaySpeak()
    {
        if (Clock.Now - lastReplicTime <= Quiet || CharactersService.SomebodySpeaks) return false;
        lastReplicTime = Clock.Now;
        return true;
    }

    // ---- hopping ----

    public void Jump()
    {
        currentState = ZoraraDadiBotState.Jumping;
        botAction = new(Body, Other, createdPlatforms, createdPlatforms[currentPlatform], OnJumpComplete, OnTouchPlatform, OnJump);
    }

    void OnJump()
    {
        if (!World.Luck.Likely(0.3f) || jumpReplics.Count == 0 || !MaySpeak()) return;
        Say(jumpReplics[lastJumpReplicIndex]);
        lastJumpReplicIndex = (lastJumpReplicIndex + 1) % jumpReplics.Count;
    }

    void OnTouchPlatform(ZoraraDadiGamePlatform platform)
    {
        (savedPosition, lastTouchPlatform, currentPlatform) = (Object.Position, platform, platform.index);
        if (waitingForEnd) _ = new CharacterActionIdle(Body, BaseIdleTypeEnum.None, null, null, setKinematicImmediately: true);
    }

    /// <summary>She is far ahead.</summary>
    void OnJumpComplete()
    {
        botAction?.Stop();
        DoNext();
    }

    public void DoNext()
    {
        StopRoutines();
        StartRoutine(Next());
    }

    IEnumerator<Wait> Next()
    {
        switch (currentState)
        {
            case ZoraraDadiBotState.Falling:
                Jump();
                break;
            case ZoraraDadiBotState.Looking:
                yield return Wait.Seconds(1);
                FallOnPlatform();
                break;
            case ZoraraDadiBotState.Jumping when World.Luck.Float() > 0.5f:
                FallOnPlatform();
                break;
            case ZoraraDadiBotState.Jumping:
                LookOutOfScreen();
                break;
        }
    }

    // ---- looking and dropping in ----

    public void LookOutOfScreen()
    {
        (savedPosition, currentState) = (Object.Position, ZoraraDadiBotState.Looking);
        _ = new ActionLookOutOfScreenZoraraDadi(Body, FrustumSide.Top, TopBorder, LookOutOfScreenComplete);
        if (lookDownReplics.Count > 0 && MaySpeak()) Say(World.Luck.Of(lookDownReplics));
    }

    void LookOutOfScreenComplete()
    {
        Object.Position = savedPosition;
        DoNext();
    }

    public void FallOnPlatform()
    {
        currentState = ZoraraDadiBotState.Falling;
        if (GameController.FindHighestVisiblePlatform() is not { } aim) return;
        _ = new ActionZoraraDadiBotFallOnPlatform(Body, Other, aim, TopBorder, OnFallComplete, OnTouchPlatform);
        if (World.Luck.Likely(0.4f) && fallReplics.Count > 0 && MaySpeak()) Say(World.Luck.Of(fallReplics));
    }

    void OnFallComplete()
    {
        savedPosition = Object.Position;
        DoNext();
    }
}
