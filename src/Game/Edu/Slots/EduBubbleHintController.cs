namespace Game.Edu.Slots;

/// <summary>A speech bubble with a picture of what the round asks for.</summary>
public sealed class EduBubbleHintController : Component
{
    const float Growing = 0.5f;

    IReadOnlyDictionary<string, Template>? loadedContent;
    EduInjectionService? shared;
    SceneObject? instance;

    /// <summary>The bubble. It is invisible while its scale is 0.</summary>
    public SceneObject hintObj { get; set; } = null!;
    /// <summary>Puts the picture before the bubble.</summary>
    public int Order { get; set; }

    public override void OnWake()
    {
        hintObj.LocalScale = default;
        shared = ServiceLocator.Resolve<EduInjectionService>();
        shared?.GameControllerReady += Follow;
    }

    public override void OnDestroyed() => shared?.GameControllerReady -= Follow;

    void Follow(EduBaseGameController controller)
    {
        controller.UpdateLoadedContent += content => loadedContent = content;
        controller.OnRoundStart += round => Init(round.bubbleHintId);
        controller.OnRoundEnd += _ => HideBubble();
        controller.OnGameEnd += HideBubble;
    }

    public void Init(string? contentId)
    {
        instance.Alive()?.Destroy();
        instance = null;
        if (string.IsNullOrEmpty(contentId) || loadedContent?.GetValueOrDefault(contentId) is not { } template)
        {
            if (!string.IsNullOrEmpty(contentId)) Log.Warning("EduBubbleHintController: bubble hint not load");
            HideBubble();
            return;
        }
        instance = template.Create(hintObj);
        instance.SetOrder(Order);
        ShowBubble();
    }

    public void ShowBubble() => hintObj.Alive()?.ScaleTo(1, Growing);
    public void HideBubble() => hintObj.Alive()?.ScaleTo(0, Growing);
}
