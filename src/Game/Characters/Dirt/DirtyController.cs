namespace Game.Characters.Dirt;

/// <summary>Fades the ten layers of a skin in, one after the other, then out again, and so on.</summary>
public sealed class DirtyController : Component
{
    const int Layers = 10;

    SkinnedModel? renderer;
    string currentParam = "";
    float startValue, endValue = 1, timeElapsed, valueToLerp;
    int currentLayerIndex;
    bool direction = true;

    /// <summary>The object with the skin.</summary>
    public SceneObject? body { get; set; }
    /// <summary>Seconds for each layer.</summary>
    public float lerpDuration { get; set; } = 2;

    public override void OnStart()
    {
        renderer = body.Alive()?.Get<SkinnedModel>();
        NextLayer();
    }

    public override void OnFrame() => Lerp();

    /// <summary>True: the layers appear. False: they disappear.</summary>
    public void SetDirection(bool enable)
    {
        direction = enable;
        (startValue, endValue) = enable ? (0, 1) : (1, 0);
    }

    public void NextLayer()
    {
        if (currentLayerIndex == (direction ? Layers : 1)) SetDirection(!direction);
        else currentLayerIndex += direction ? 1 : -1;
        currentParam = $"_Texture{currentLayerIndex}Power";
    }

    public void Lerp()
    {
        if (timeElapsed < lerpDuration)
        {
            valueToLerp = float.Lerp(startValue, endValue, timeElapsed / lerpDuration);
            timeElapsed += Clock.Delta;
            UpdateCurrentLayer(valueToLerp);
            return;
        }
        UpdateCurrentLayer(endValue);
        (valueToLerp, timeElapsed) = (0, 0);
        NextLayer();
    }

    public void UpdateCurrentLayer(float val) => renderer.Alive()?.Set(currentParam, val);
}
