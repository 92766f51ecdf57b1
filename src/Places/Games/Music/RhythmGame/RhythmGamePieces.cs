using Game.Effects;
using Places.Games.Music.Shared;

namespace Places.Games.Music.RhythmGame;

/// <summary>An island that gives way when somebody lands on it. Its animator, on an object below it, has a clip "Push".</summary>
public sealed class RhythmGamePushableObject : Component
{
    /// <summary>On a safe island every landing counts.</summary>
    public const float Safe = 4;
    const float innerCollideRadius = 0.35f, platformScaleMin = 1, platformScaleMax = 1.15f, sizeMin = 1.33f, sizeMax = 2.28f;

    public SceneObject? Platform { get; set; }
    public SceneObject? ForceField { get; set; }
    public SceneObject? EffectPlace { get; set; }
    /// <summary>Played when he lands in the middle.</summary>
    public List<Template> CenterEffects { get; set; } = [];
    public bool alternativePlatform { get; set; }
    public float outerCollideRadius { get; set; }

    // Not later: the terrain makes it safe as soon as it is there.
    public override void OnWake()
    {
        var tall = Calc.Clamp01(((float)Screen.Height / Screen.Width - sizeMax) / (sizeMin - sizeMax));
        outerCollideRadius = platformScaleMin + (platformScaleMax - platformScaleMin) * tall;
        Platform?.LocalScale *= outerCollideRadius;
    }

    public void EnableForceField(bool on) => ForceField?.Active = on;

    float Aside(SceneObject character) => MathF.Abs(character.Position.X - Object.Position.X);
    public bool CharacterInRadius(SceneObject character) => Aside(character) <= outerCollideRadius;
    public bool CharacterInInnerRadius(SceneObject character) => Aside(character) <= innerCollideRadius;

    /// <summary>Gives way for so many seconds. Returns true when he has landed in the middle.</summary>
    public bool Push(float time, SceneObject character)
    {
        if (Object.GetBelow<Animator>() is { } animator && animator.Clip("Push") is { } clip)
        {
            animator.Set("PushSpeed", clip.Length / time);
            animator.Fire("Push");
        }
        if (!CharacterInInnerRadius(character)) return false;
        foreach (var effect in CenterEffects) ServiceLocator.Resolve<EffectsPlayerService>()?.CreateEffect(effect, (EffectPlace ?? Object).Position, autoRemove: true);
        return true;
    }
}

/// <summary>The place on an island for a prize, or for something in the way.</summary>
public sealed class RhythmGamePrizeContainer : Component
{
    public SceneObject PrizePlace { get; set; } = null!;
    public Template Prize { get; set; } = null!;
    public Template BigPrize { get; set; } = null!;
    public Template? Obstacle { get; set; }
    public RhythmGameIslandPrizeTypeEnum prizeType { get; private set; }
    public RhythmGamePrize? prize { get; private set; }
    public RhythmGamePrize? obstacle { get; private set; }

    public void SpawnPrize(RhythmGameIslandPrizeTypeEnum type)
    {
        prizeType = type;
        if (type == RhythmGameIslandPrizeTypeEnum.Obstacle) obstacle = Put(Obstacle);
        else if (ContainsPrize()) prize = Put(type == RhythmGameIslandPrizeTypeEnum.BigPrize ? BigPrize : Prize);

        RhythmGamePrize? Put(Template? template)
        {
            var thing = template?.Create(Object);
            thing?.Position = PrizePlace.Position;
            return thing?.Get<RhythmGamePrize>();
        }
    }

    public bool ContainsPrize() => prizeType is RhythmGameIslandPrizeTypeEnum.Prize or RhythmGameIslandPrizeTypeEnum.BigPrize;
    public void DestroyPrize() => prize.Alive()?.Destroy();
}

public sealed class RhythmGamePrize : Component
{
    public int score { get; set; } = 1;
    public Template? RemoveEffect { get; set; }
    /// <summary>For those that count double.</summary>
    public Template? RemoveEffectDouble { get; set; }
    public bool isAirPrize { get; set; }
    /// <summary>A prize in the air flies as high as this.</summary>
    public SceneObject? pivot { get; set; }

    /// <summary>Returns the number that flies to the points, if the effect has one.</summary>
    public EffectInnerImage? Collect(int multiplier)
    {
        var effect = ServiceLocator.Resolve<EffectsPlayerService>()?.CreateEffect(multiplier < 2 ? RemoveEffect : RemoveEffectDouble, Object.Position, autoRemove: true);
        var number = effect?.GetBelow<EffectInnerImage>();
        number?.SetNumber(multiplier);
        Destroy();
        return number;
    }

    public override void OnFrame()
    {
        if (isAirPrize && pivot.Alive() is { } height) Object.Position = Object.Position with { Y = height.Position.Y };
    }

    public void Destroy() => Object.Destroy();
}

/// <summary>An island that grows out of nothing. It shows one of its several looks.</summary>
public sealed class RhythmGameCube : RhythmListenerBase
{
    const float Grows = 0.5f;

    Vector3 baseScale;
    float translateTime;

    public List<SceneObject> effects { get; set; } = [];
    public Model innerMesh { get; set; } = null!;

    public RhythmGameCube() => randomTacts = [];

    public override void OnStart()
    {
        base.OnStart();
        (baseScale, translateTime) = (Object.LocalScale, Grows);
        var shown = effects.Count > 0 ? World.Luck.Of(effects) : null;
        foreach (var look in effects) look.Active = look == shown;
        Grow();
    }

    public void SetMaterial(Material material) => innerMesh.Material = material;

    public override void OnFrame()
    {
        if (translateTime <= 0) return;
        translateTime = MathF.Max(translateTime - Clock.Delta, 0);
        Grow();
    }

    void Grow() => Object.LocalScale = baseScale * MathF.Max(0.01f, Ease.CubicBoth.At(1 - translateTime / Grows));
}
