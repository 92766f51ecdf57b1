using Game.Ui.Progress;

namespace Places.Games.Arcade.FlyHeroGame.Flight;

public enum FlyHeroGameBuff { None, Speed, Magnet }

/// <summary>What he can do for the moment: soap makes him faster, a sponge draws the stars to him. A ring shows how long it lasts.</summary>
public sealed class FlyHeroGameCharacterParameters
{
    readonly List<FlyHeroGameBuffBase> buffs = [];
    bool gameEnd;

    public float SpeedMultiplier { get; set; } = 1;
    public float MagnetForce { get; set; }
    public ProgressBarRadial? SpeedSlider { get; set; }
    public ProgressBarRadial? MagnetSlider { get; set; }
    public Signal BoostedChanged { get; set; } = new();

    public bool IsBoosted
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            BoostedChanged.Send();
        }
    }

    public void AddBuff(FlyHeroGameBuffBase buff)
    {
        buff.Start(this);
        buffs.Add(buff);
    }

    public bool Has<T>() where T : FlyHeroGameBuffBase => buffs.Exists(buff => buff is T);

    /// <summary>The rings vanish, and nothing is counted any more.</summary>
    public void SetGameEndFlag() => gameEnd = true;

    /// <summary>To be called in each frame.</summary>
    public void Update()
    {
        if (!gameEnd)
        {
            foreach (var buff in buffs) buff.timeLeft -= Clock.Delta;
            while (buffs.Find(buff => buff.timeLeft <= 0) is { } over)
            {
                buffs.Remove(over);
                over.Stop();
            }
        }
        Show<FlyHeroGameSpeedBuff>(SpeedSlider);
        Show<FlyHeroGameMagnetBuff>(MagnetSlider);
    }

    void Show<T>(ProgressBarRadial? slider) where T : FlyHeroGameBuffBase
    {
        var (left, total) = (0f, 0f);
        if (!gameEnd) foreach (var buff in buffs) if (buff is T) (left, total) = (MathF.Max(left, buff.timeLeft), MathF.Max(total, buff.timeMax));
        slider.Alive()?.Object.Active = left > 0;
        if (left > 0) slider.Alive()?.SetProgress(left, total);
    }
}

/// <summary>Something that helps him for a while.</summary>
public abstract class FlyHeroGameBuffBase
{
    protected FlyHeroGameCharacterParameters character { get; private set; } = null!;

    /// <summary>In seconds.</summary>
    public float timeMax { get; init; } = 10;
    public float timeLeft { get; set; }

    public virtual void Start(FlyHeroGameCharacterParameters character) => (this.character, timeLeft) = (character, timeMax);
    /// <summary>Called when its time is over. Another one of the same kind may go on.</summary>
    public virtual void Stop() { }
}

public sealed class FlyHeroGameSpeedBuff : FlyHeroGameBuffBase
{
    public override void Start(FlyHeroGameCharacterParameters character)
    {
        base.Start(character);
        (character.SpeedMultiplier, character.IsBoosted) = (1.5f, true);
    }

    public override void Stop()
    {
        if (!character.Has<FlyHeroGameSpeedBuff>()) (character.SpeedMultiplier, character.IsBoosted) = (1, false);
    }
}

public sealed class FlyHeroGameMagnetBuff : FlyHeroGameBuffBase
{
    public override void Start(FlyHeroGameCharacterParameters character)
    {
        base.Start(character);
        character.MagnetForce = 1;
    }

    public override void Stop()
    {
        if (!character.Has<FlyHeroGameMagnetBuff>()) character.MagnetForce = 0;
    }
}
