namespace Game.Play.Kit;

/// <summary>Slides a part of the side panel in and out.</summary>
public sealed class PuzzleGame_itemsPanelElemsAnim : Component
{
    public float hideOffcet { get; set; } = 1.3f;
    public Speaker? source { get; set; }
    public Sound? moveClip { get; set; }

    public void Show(bool instant = false) => Slide(-hideOffcet, Ease.SineOut);
    public void Hide(bool instant = false) => Slide(hideOffcet, Ease.SineIn);

    void Slide(float by, Ease ease)
    {
        source.Alive()?.PlayOnce(moveClip);
        Object.MoveBy(new(by, 0, 0), 1, ownAxes: true).Ease(ease);
    }
}
