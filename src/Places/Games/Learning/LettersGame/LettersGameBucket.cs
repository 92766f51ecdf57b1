namespace Places.Games.Learning.LettersGame;

public enum LettersBucketColorType { Red, Green, Blue, Black }

/// <summary>A bucket of paint that can be tapped.</summary>
public sealed class LettersGameBucket : Component
{
    float scale;

    public LettersBucketColorType ColorType { get; set; }

    public override void OnStart()
    {
        scale = Object.LocalScale.X;
        EnableInputs();
    }

    public void EnableInputs()
    {
        if (Object.Get<InteractLayerController>()?.GetLayer(LayerEnum.NodeLayer) is not { } layer) return;
        if (!layer.Enable) layer.EnableLayer(this, true);
        layer.SetInteractEnable(InteractType.Tap, true);
    }

    /// <summary>Pops up from nothing.</summary>
    public void Bump() => EffectsUtility.Effect(1, (share, _) =>
    {
        if (this.Alive() is not null) Object.LocalScale = new(scale * EasingFunctions.Elastic.Out(share));
    });
}
