using Game.Characters.Faces;
using Game.Effects.Cameras;
using Places.Games.Arcade.FlyHeroGame.Air;
using Places.Games.Arcade.FlyHeroGame.Flight;

namespace Places.Games.Arcade.FlyHeroGame;

// How he flies, what he collects, and what he flies against.
public sealed partial class FlyHeroGameController
{
    const string SoundBankIds = "ScrollerFall";
    /// <summary>Seconds between two cheers, and between two sounds of what he bumps into.</summary>
    const float CheerPause = 2, HitPause = 1;
    /// <summary>Who holds for less only taps, and still has to learn that he shall hold.</summary>
    const float Tap = 0.5f;

    ActionBase? dragInstance;
    double pressedAt;
    bool isFalling, canHitAsteroid = true;

    /// <summary>Seconds that he needs to come to himself.</summary>
    public float maxFallTime { get; set; } = 0.5f;
    /// <summary>Stars that he sees for a second.</summary>
    public SceneObject? HitStarsEffect { get; set; }
    public Sound? HitBalloonSound { get; set; }
    public IReadOnlyList<Sound> hitAsteroidClips { get; set; } = [];

    static bool IsPressed
    {
        get
        {
            foreach (var finger in Hands.Fingers) if (finger.Down && !Pointers.BeganOnInterface(finger.Id)) return true;
            return false;
        }
    }

    /// <summary>Whoever holds flies, and whoever doesn't hovers, whatever has happened in between.</summary>
    void FollowFinger()
    {
        if (!gameStarted || isFalling) return;
        var flies = dragInstance is { IsActive: true } and IFlyHeroGameDrag;
        if (IsPressed && !flies) StartDrag();
        if (!flies) return;
        // The hand stays for who only taps.
        if (Clock.Now - pressedAt > Tap)
        {
            timeToNextHint = 0;
            ChildActed();
        }
        if (IsPressed) return;
        StopDrag();
        Stand();
    }

    public void StartDrag()
    {
        if (isFalling) return;
        if (!gameStarted)
        {
            InitPrestartTimer();
            return;
        }
        dragInstance = transport is { } rocket
            ? new ActionFlyHeroGameTransportDrag(rocket, centerPoint, rightPoint, VirtualCamera.Instance, FlyEffect, characterParameters)
            : new ActionFlyHeroGameDrag(character, centerPoint, rightPoint, FlyEffect, characterParameters);
        var drag = (IFlyHeroGameDrag)dragInstance;
        drag.SetYLimit(jetpackYLimit);
        drag.SetSpeedParam(FlySpeed.X, FlySpeed.Y);
        _ = new ActionEmotion(character, EmotionTypeEnum.Joy);
        isStanding = canBeInterrupted = false;
        pressedAt = Clock.Now;
        SendCommand(CharacterGameCommand.SayHelp4);
    }

    public void StopDrag()
    {
        if (isFalling) return;
        FlyEffect.Play(false);
        dragInstance = transport is { } rocket ? new ActionFallFlyHeroGameTransport(rocket, () => ShowAll()) : new ActionFlyHeroGameIdle(character);
    }

    static void ShowAll() => VirtualCamera.Instance?.SetState(CameraType.Static, needSave: true, time: 0.5f);
    /// <summary>Now one sees his face.</summary>
    public static void ComeNear(float time) => VirtualCamera.Instance?.SetState(CameraType.ZoomInScene, needSave: false, time);

    void Hit(SceneObject other)
    {
        if (other.Get<FlyHeroGameObstacle>() is { IsAirObstacle: true } balloon && !isFalling)
        {
            if (!gameEnded) Exclaim(SoundBankIds);
            PlaySoundOneShot(HitBalloonSound);
            balloon.AnimateHit();
            Fall();
        }
        if (canHitAsteroid && hitAsteroidClips.Count > 0 && other.Name.Contains("asteroid", StringComparison.OrdinalIgnoreCase))
        {
            canHitAsteroid = false;
            After(HitPause, () => canHitAsteroid = true);
            PlaySoundOneShot(World.Looks.Of(hitAsteroidClips));
        }
        other.TellHit(character.Object);
        other.Get<FlyHeroGamePushableProxyObject>()?.CharacterCollide(character.Object);
    }

    void Fall()
    {
        StopDrag();
        isFalling = true;
        outputParameters.mistakes++;
        _ = new ActionEmotion(character, EmotionTypeEnum.Contempt);
        character.Object.PunchTurn(new Vector3(0, 0, 50), maxFallTime);
        ComeNear(0.3f);
        if (HitStarsEffect is { } stars)
        {
            stars.Active = true;
            After(1, () => stars.Alive()?.Active = false);
        }
        After(maxFallTime, FallEnd);
    }

    void FallEnd()
    {
        isFalling = false;
        timeToNextHint = 0;
        _ = new ActionEmotion(character, EmotionTypeEnum.None);
        ShowAll();
        if (gameEnded) End();
        else Stand();
    }

    void Touch(SceneObject other)
    {
        if (other.Get<FlyHeroGameObstacle>() is { isPrize: true, collected: false } prize) Collect(prize);
        else if (other.Get<FlyHeroGameTreasureChest>() is { IsOpen: false } chest) chest.Open();
    }

    void Collect(FlyHeroGameObstacle prize)
    {
        prize.collected = true;
        if (prize.buff == FlyHeroGameBuff.Speed) characterParameters.AddBuff(new FlyHeroGameSpeedBuff());
        if (prize.buff == FlyHeroGameBuff.Magnet) characterParameters.AddBuff(new FlyHeroGameMagnetBuff());
        currentScore += prize.score;
        outputParameters.scores = currentScore;
        outputParameters.collectedPrizes++;
        prize.Destroy();
        Tune?.Next();
        if (!prize.superPrize || !gameStarted || !rightReactionFlag) return;
        rightReactionFlag = false;
        After(CheerPause, () => rightReactionFlag = true);
        // Never the same cry twice in a row.
        lastRightReactionIndex = (lastRightReactionIndex + World.Looks.Int(1, Cheers.Length)) % Cheers.Length;
        SendCommand(CharacterGameCommand.RightReaction, Cheer, Cheers[lastRightReactionIndex]);
    }
}
