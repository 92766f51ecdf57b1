namespace Game.Play.Kit;

/// <summary>How a thing of an exercise comes, goes and answers. Each tells when it is done.</summary>
public interface IEduAnimated
{
    void RightReaction(Action? onComplete);
    void WrongReaction(Action? onComplete);
    void Hide(Action? onComplete);
    void Show(Action? onComplete);
    /// <summary>Where it rests.</summary>
    void SetStartPosition(Vector3 startPos);
    bool IsBusy();
}
