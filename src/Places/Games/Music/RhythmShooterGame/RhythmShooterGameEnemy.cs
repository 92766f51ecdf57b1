using Game.Audio.Rhythm;
using Game.Effects;

namespace Places.Games.Music.RhythmShooterGame;

/// <summary>A mouse that wants cake. With cheese it turns round and is happy, too.</summary>
public sealed class RhythmShooterGameEnemy : Component
{
    public enum IndicationType { Cheese, Cake }

    const float delay = 0.2f, JumpPause = 2, StartZone = 0.55f;

    static readonly string[] catchCheese =
    [
        Sounds.FXUnique_RhythmShooter_Cheese_1, Sounds.FXUnique_RhythmShooter_Cheese_2, Sounds.FXUnique_RhythmShooter_Cheese_3, Sounds.FXUnique_RhythmShooter_Cheese_4, Sounds.FXUnique_RhythmShooter_Cheese_5,
        Sounds.FXUnique_RhythmShooter_Cheese_6
    ];
    static readonly string[] mouseJoy =
    [
        Sounds.FXUnique_RhythmShooter_Mouse_joy_1, Sounds.FXUnique_RhythmShooter_Mouse_joy_2, Sounds.FXUnique_RhythmShooter_Mouse_joy_3, Sounds.FXUnique_RhythmShooter_Mouse_joy_4,
        Sounds.FXUnique_RhythmShooter_Mouse_joy_5, Sounds.FXUnique_RhythmShooter_Mouse_joy_6, Sounds.FXUnique_RhythmShooter_Mouse_joy_7
    ];

    Animator anim = null!;
    Walker navAgent = null!;
    SceneObject? indicationInstance;
    SceneObject indicationParent = null!;
    Vector3 startPos;
    float jumpTime, difficultSpeed;
    Action? onHit;

    public SceneObject cakeGO { get; set; } = null!;
    public SceneObject cheeseGO { get; set; } = null!;
    public RhythmShooterCakeControl Cake { get; set; } = null!;
    public Template Cloud { get; set; } = null!;

    /// <summary>It carries something, and wants nothing more.</summary>
    public bool IsFull { get; private set; }
    bool onStartPos => Vector3.Distance(Object.Position, startPos) < StartZone;
    public Signal OnHit { get; set; } = new();

    public override void OnWake() => (anim, navAgent) = (Object.GetBelow<Animator>()!, Object.Get<Walker>()!);

    public void Init(Vector3 startPos, float speed, SceneObject canvas, Action onHit)
    {
        Object.Position = startPos;
        this.startPos = startPos;
        difficultSpeed = speed;
        indicationParent = canvas;
        this.onHit = onHit;
        (navAgent.Speed, navAgent.Destination) = (speed, Cake.Object.Position with { Y = 0 });
        anim.Set("runAnimationMultiplier", speed);
        Marks.Put(canvas, Object, "enemy", "cheese", _ => CatchCheese());
    }

    public override void OnFrame()
    {
        jumpTime += Clock.Delta;
        if (jumpTime >= JumpPause && navAgent.Jumping)
        {
            (navAgent.Speed, jumpTime) = (1, 0);
            anim.Fire("Jump");
        }
        else if (!navAgent.Jumping) navAgent.Speed = difficultSpeed;
        // It got away with its load.
        if (IsFull && onStartPos) Leave();
    }

    void Leave()
    {
        Enabled = false;
        Object.ScaleTo(0.01f, 0.25f).Ease(Ease.BackIn).Then(() => Object.Destroy());
    }

    void CatchCheese()
    {
        if (IsFull) return;
        PlayFX(IndicationType.Cheese);
        IsFull = true;
        onHit?.Invoke();
        After(delay, () =>
        {
            if (onStartPos)
            {
                Leave();
                return;
            }
            anim.Fire("isFull");
            cheeseGO.Active = true;
            GoHome(IndicationType.Cheese);
        });
        OnHit.Send();
    }

    public override void OnTriggerStart(Collider other)
    {
        if (IsFull || other.Object != Cake.Object) return;
        IsFull = true;
        if (!Cake.GetCakePart(Object.Position)) return;
        cakeGO.Active = true;
        PlayFX(IndicationType.Cake);
        GoHome(IndicationType.Cake);
    }

    void GoHome(IndicationType load)
    {
        navAgent.Destination = startPos;
        ShowIndication(load);
    }

    public void StopGameHandler()
    {
        navAgent.Stopped = true;
        anim.Fire("stop");
    }

    void PlayFX(IndicationType type)
    {
        var speaker = Object.Get<Speaker>()!;
        if (type == IndicationType.Cake) speaker.PlayOnce(Media.Find<Sound>(Sounds.FXUnique_RhythmShooter_Cake_steal));
        else
        {
            speaker.PlayOnce(Media.Find<Sound>(World.Looks.Of(catchCheese)));
            if (World.Looks.Likely(0.5f)) speaker.PlayOnce(Media.Find<Sound>(World.Looks.Of(mouseJoy)));
        }
    }

    /// <summary>It thinks of what it has got.</summary>
    void ShowIndication(IndicationType type)
    {
        indicationInstance = Cloud.Create(indicationParent);
        indicationInstance.Find($"{type}")!.Active = true;
        indicationInstance.Get<FollowEffect>()!.Target = Object;
        indicationInstance.Get<RhythmshooterGameCloudAnim>()!.StartShowAnim();
    }

    public override void OnDestroyed() => indicationInstance.Alive()?.Destroy();
}

/// <summary>A thought grows, stays a while and is gone.</summary>
public sealed class RhythmshooterGameCloudAnim : Component
{
    const float showTime = 0.5f, delay = 1.5f, hideTime = 0.5f;

    public void StartShowAnim()
    {
        Object.LocalScale = new(0.01f);
        Object.ScaleTo(1, showTime).Ease(Ease.BackOut);
        After(showTime + delay, () => Object.ScaleTo(0.01f, hideTime).Ease(Ease.BackIn).Then(() => Object.Destroy()));
    }
}

/// <summary>The mice trip along in time with the tune, and roll over every eighth beat.</summary>
public sealed class RhythmShooterGameEnemyAnimationRhythmSynchronizer : Component
{
    RhythmService? rhythmService;
    Animator animator = null!;

    public override void OnStart()
    {
        (animator, rhythmService) = (Object.Get<Animator>()!, ServiceLocator.Resolve<RhythmService>());
        if (rhythmService is null) return;
        rhythmService.MusicTact += OnMusicTact;
        // A mouse may come before the tune.
        if (rhythmService.melody is { } melody && animator.Clip("Run") is { } clip) animator.Set("runAnimationMultiplier", clip.Length / (melody.tact * 8));
    }

    public override void OnDestroyed() => rhythmService.Alive()?.MusicTact -= OnMusicTact;

    void OnMusicTact((int Divisor, float Phase) beat)
    {
        if (beat.Divisor % 8 == 0) animator.Fire("rolling");
    }
}
