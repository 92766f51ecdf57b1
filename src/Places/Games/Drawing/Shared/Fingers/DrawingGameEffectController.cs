using Game.Input.Dragging;

namespace Places.Games.Drawing.Shared;

/// <summary>
/// What is seen and heard at a finger that paints: little drops fly off, and the paint hums. Each colour has its own note of one scale. The quicker the finger, the louder it is; when the
/// finger rests, it is silent.
/// </summary>
public sealed class DrawingGameEffectController : Component, IColorSetGame
{
    /// <summary>Steps on the piano from the lowest colour to the highest: five notes that sound well together.</summary>
    static readonly int[] Scale = [0, 2, 4, 7, 9, 12, 14, 16, 19];
    /// <summary>Pixels a second at which it is loudest, and how loud that is: friends speak meanwhile.</summary>
    const float Quick = 1600, Loudest = 0.65f;

    sealed class Trail(SceneObject effect)
    {
        public readonly SceneObject Effect = effect;
        public readonly double Since = Clock.Now;
        public Vector3 Place;
    }

    readonly Dictionary<int, Trail> touches = [];
    readonly HashSet<DrawingGameUIElement> blockingUIElements = [];
    float drawingTime, loudness;

    /// <summary>What the fingers paint on.</summary>
    public IPaintedByFingers Canvas { get; set; } = null!;
    /// <summary>Each finger gets a copy of it. It is switched off itself, and has the present colour.</summary>
    public SceneObject EffectObject { get; set; } = null!;
    public Speaker AudioSource { get; set; } = null!;
    public Sound? EffectLoopSound { get; set; }
    public IReadOnlyList<Sound> EffectStartSound { get; set; } = [];
    public Sound? EffectHideSound { get; set; }
    public Sound? ShortTapSound { get; set; }
    /// <summary>A touch that ends within these seconds is a tap: it has a sound of its own, and nothing flies.</summary>
    public float shortSoundTimeMax { get; set; } = 0.2f;
    /// <summary>True while the paint hums.</summary>
    public bool IsDrawing { get; private set; }
    public bool IsBlockedByUI => blockingUIElements.Count > 0;

    public void BlockByUI(DrawingGameUIElement element, bool block) => _ = block ? blockingUIElements.Add(element) : blockingUIElements.Remove(element);

    public void SetColor(Color color, int id)
    {
        foreach (var (k, source) in EffectObject.AllBelow<ParticleSource>(sleeping: true).Index())
        {
            var light = 0.1f * (k + 1);
            source.Colors = [new(color.R + light, color.G + light, color.B + light, color.A)];
        }
        AudioSource.Pitch = MathF.Pow(2, Scale[id % Scale.Length] / 12f);
    }

    public override void OnFrame()
    {
        var way = 0f;
        foreach (var finger in Hands.Fingers)
            if (!finger.Down || !Canvas.Paints(finger.Id)) End(finger.Id);
            else if (!IsBlockedByUI) way = MathF.Max(way, Follow(finger));
        Hum(way / MathF.Max(1e-4f, Clock.Delta));
    }

    /// <returns>How far it has moved, in pixels.</returns>
    float Follow(Finger finger)
    {
        if (!touches.TryGetValue(finger.Id, out var trail)) touches[finger.Id] = trail = new(EffectObject.Clone(EffectObject.Parent)) { Place = finger.Position };
        var way = Vector3.Distance(trail.Place, finger.Position);
        trail.Place = finger.Position;
        if (ServiceLocator.Resolve<ICoordinatesGetter>() is { } world) trail.Effect.Position = world.GetCoordinates(DragPlane.Through(EffectObject.Position), DragPlane.WholeScreen, finger.Position);
        if (!trail.Effect.Active && Clock.Now - trail.Since >= shortSoundTimeMax) trail.Effect.Active = true;
        return way;
    }

    void End(int finger)
    {
        if (!touches.Remove(finger, out var trail)) return;
        foreach (var source in trail.Effect.AllBelow<ParticleSource>()) source.Stop();
        trail.Effect.Destroy(0.5f);
        if (Clock.Now - trail.Since < shortSoundTimeMax) Object.PlayOnce(ShortTapSound);
    }

    void Hum(float speed)
    {
        drawingTime = touches.Count > 0 ? drawingTime + Clock.Delta : 0;
        if (!IsDrawing && !IsBlockedByUI && drawingTime > shortSoundTimeMax)
        {
            IsDrawing = true;
            if (EffectStartSound.Count > 0) Object.PlayOnce(World.Looks.Of(EffectStartSound));
            (AudioSource.Sound, AudioSource.Loop) = (EffectLoopSound, true);
            AudioSource.Play();
        }
        loudness += (MathF.Min(1, speed / Quick) - loudness) * MathF.Min(1, Clock.Delta * 9);
        AudioSource.Volume = loudness * Loudest;
        if (!IsDrawing || drawingTime > 0) return;
        IsDrawing = false;
        AudioSource.Stop();
        Object.PlayOnce(EffectHideSound);
    }
}
