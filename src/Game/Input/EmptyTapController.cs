using Game.Effects;

namespace Game.Input;

/// <summary>Wherever the child presses, there is a little answer: an effect under the finger, and a tick.</summary>
public sealed class EmptyTapController : Component
{
    InputService? inputService;
    bool spawned = true;

    /// <summary>The part of the interface on which it shows.</summary>
    public SceneObject? EffectCanvas { get; set; }
    /// <summary>How far away the touched world lies; without it nothing shows.</summary>
    public SceneObject? EffectAnchor { get; set; }
    public Template? TapEffect { get; set; }
    public Sound? clip { get; set; }

    /// <summary>Lets a scene answer with a ring and a quiet tick.</summary>
    public static void Put(Scene scene)
    {
        var canvas = scene.Put("Ripples");
        canvas.Add<Canvas>(c => c.Order = 50);
        var taps = scene.Put("Taps");
        taps.Add<Speaker>(s => s.Volume = 0.4f);
        taps.Add<EmptyTapController>(t => (t.EffectCanvas, t.EffectAnchor, t.TapEffect, t.clip) = (canvas, taps, TapRipple.Template, Media.Find<Sound>(Sounds.Tap)));
    }

    public override void OnStart()
    {
        if ((inputService = ServiceLocator.Resolve<InputService>()) is null) return;
        inputService.OnEmptyMouseDown += SpawnTapEffect;
        inputService.OnMouseDown += SpawnTapEffect;
    }

    public override void OnDestroyed()
    {
        if (inputService is null) return;
        inputService.OnEmptyMouseDown -= SpawnTapEffect;
        inputService.OnMouseDown -= SpawnTapEffect;
    }

    public override void OnFrame() => spawned = false;

    /// <summary>A press on nothing is told twice, and answered once.</summary>
    public void SpawnTapEffect()
    {
        if (EffectAnchor.Alive() is not { } anchor || inputService is null || spawned) return;
        spawned = true;
        var plane = Planes.Through(anchor.Position, anchor.Position + Vector3.UnitX, anchor.Position + Vector3.UnitY);
        var place = inputService.GetCoordinates(plane, new(0, 0, 1, 1), inputService.GetMouseCoords());
        ServiceLocator.Resolve<EffectsPlayerService>()?.CreateCanvasEffect(TapEffect, place, EffectCanvas.Alive());
        Object.PlayOnce(clip);
    }
}
