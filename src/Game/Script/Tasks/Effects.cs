using Game.Characters.Props;
using Game.Effects.Cameras;
using Game.Effects.Glows;
using Game.Effects.Pulses;
using Game.Effects;
using Game.Input.Dragging;
using Game.Ui;

namespace Game.Script.Tasks;

// What decorates a scene. The script goes on while it is seen.

public enum ParticleEffectPositionType { World, Screen }

/// <summary>Sparkles or confetti between the camera and a thing.</summary>
/// <param name="distanceCoeff">How near to the thing: 1 is there, 0 would be in the camera.</param>
/// <param name="screenXNormalized">With <see cref="ParticleEffectPositionType.Screen"/>: the place as a share of the picture.</param>
public sealed class PlayParticleEffect(
    Thing target, EffectType effectType = EffectType.Sparkles, float distanceCoeff = 0,
    ParticleEffectPositionType particleEffectPositionType = ParticleEffectPositionType.World, float screenXNormalized = 0, float screenYNormalized = 0) : TaskAtOnce(t =>
{
    var spawner = ServiceLocator.Resolve<EffectSpawner>();
    if (particleEffectPositionType == ParticleEffectPositionType.World) spawner?.SpawnWorldPosition(effectType, target.At(t), distanceCoeff);
    else spawner?.SpawnScreenPosition(effectType, new(screenXNormalized * Screen.Width, screenYNormalized * Screen.Height, 0), target.At(t), distanceCoeff);
});

public sealed class PlayParticleEffectSimple(Thing target) : TaskAtOnce(t =>
{
    if (target.OrNull(t) is not { } effect) return;
    effect.Active = true;
    effect.Get<ParticleSource>()?.Play();
    effect.Get<Speaker>()?.Play();
    effect.Get<ComplexEffect>()?.Play();
});

/// <summary>The particles end, with a sound.</summary>
public sealed class StopParticleEffectSimple(Thing target) : TaskAtOnce(t =>
{
    if (target.OrNull(t) is not { } effect) return;
    effect.Active = true;
    effect.Get<ParticleSource>()?.Stop();
    effect.Get<Speaker>()?.Play();
});

public sealed class TaskEnableParticleEmitter(Thing target, bool enable = false) : TaskAtOnce(t =>
{
    if (enable) target.OrNull(t)?.Get<ParticleSource>()?.Play();
    else target.OrNull(t)?.Get<ParticleSource>()?.Stop();
}, waits: false);

public sealed class BumpEffectTask(Thing target) : TaskAtOnce(t => target.OrNull(t)?.Get<BumpEffect>()?.Bump());

/// <summary>Appears and grows to its size.</summary>
public sealed class UnhideAndBumpTask(Thing target) : TaskAtOnce(t =>
{
    target.Of(t).Active = true;
    target.Of(t).Get<BumpEffect>()?.BumpToScale(target.Of(t).LocalScale);
});

/// <param name="color">Green, unless you say otherwise.</param>
public sealed class ShowOutlineTask(Thing target, float time = 2, Color? color = null)
    : TaskAtOnce(t => target.Get<ShowOutlineEffect>(t).ShowOutilneByCurve(color ?? Color.Of("#00FF00"), time, ignoreTimeout: false, null, priority: 0));

public sealed class PlayImageColorPulsingEffect(Thing target, float time = 1) : TaskAtOnce(t =>
{
    target.OrNull(t)?.Active = true;
    target.OrNull(t)?.Get<ImageColorPulsingEffect>()?.Init(time);
});

public sealed class TaskEnablePulsing2D(Thing target, bool enable = false) : SwitchTask<PulsingOutline2DEffect>(target, "no pulsing!", pulse => pulse.Enabled = enable);

public sealed class TaskEnablePulsing3D(Thing target, bool enable = false) : SwitchTask<PulsingOutlineEffect>(target, "no pulsing!", pulse =>
{
    pulse.Enabled = enable;
    if (pulse.Object.GetBelow<Outline>() is { } outline) outline.Enabled = enable;
    else Log.Error("no outline!");
});

public sealed class LightEnableTask(bool enable = false) : TaskAtOnce(_ => ServiceLocator.Resolve<SceneLightService>()?.SwitchLight(enable), waits: false);

/// <summary>The curtain lifts.</summary>
public sealed class FadeInTask() : TaskAtOnce(_ => LoadingScreenService.HideLoadingWindow());

/// <summary>Shows the scene from another of its shots, and comes back to it when a friend who was carried off is home again.</summary>
public sealed class CameraMoveTask(CameraType CameraType = CameraType.Static, float BlendTime = 0.5f, Thing? LookAtTarget = null, Thing? cameraInstance = null) : TaskAtOnce(t =>
{
    if ((cameraInstance.OrNull(t)?.Get<VirtualCamera>() ?? VirtualCamera.Instance) is not { } camera) throw new NothingThereException("camera with shots");
    camera.SetState(CameraType, needSave: true, BlendTime);
    if (LookAtTarget.OrNull(t) is { } target) camera.LookAtOtherTarget(target, BlendTime, needSave: true);
}, waits: false);

// Speech bubbles.

/// <param name="time">In seconds; 0 is until it is hidden.</param>
public sealed class ShowSimpleBubbleTask(Thing target, float time = 0, bool show = true) : TaskAtOnce(t =>
{
    if (show) target.OrNull(t)?.Get<SimpleBubble>()?.Show(time);
    else target.OrNull(t)?.Get<SimpleBubble>()?.Hide();
});

/// <summary>A number or a letter in the bubble on one side of a friend; that on the other side goes.</summary>
public sealed class ShowNumberBubbleTask(
    Thing? targetRight = null, Thing? targetLeft = null, Param<int>? number = null, Param<string>? letter = null, Param<bool>? letterMode = null, bool rightSide = false,
    float time = 0, bool show = true) : TaskAtOnce(t =>
{
    var (right, left) = (targetRight.OrNull(t)?.Get<NumbersGameNumberBubble>(), targetLeft.OrNull(t)?.Get<NumbersGameNumberBubble>());
    (rightSide ? left : right)?.Hide();
    if ((rightSide ? right : left) is not { } bubble) return;
    if (letterMode?.Value(t) == true) bubble.SetLetter(letter?.Value(t) ?? "");
    else bubble.SetNumber(number?.Value(t) ?? 0);
    if (show) bubble.Show(time);
    else bubble.Hide();
});

/// <summary>A shape in the bubble beside a friend.</summary>
/// <param name="shape">A <see cref="ShapesGameShape"/>.</param>
public sealed class ShowShapesBubbleTask(Thing? targetRight = null, Param<int>? shape = null, float time = 0, bool show = true) : TaskAtOnce(t =>
{
    if (targetRight.OrNull(t)?.Get<ShapesGameShapeBubble>() is not { } bubble) return;
    bubble.SetShape((ShapesGameShape)(shape?.Value(t) ?? 0));
    if (show) bubble.Show(time);
    else bubble.Hide();
});
