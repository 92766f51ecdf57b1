namespace Game.Ui.Result.Elements;

/// <summary>What the child has made in the game, such as his car.</summary>
public sealed class WindowElement_gameResult : ResultWindowElement
{
    SceneObject? resultInstance;

    public static WindowElement_gameResult Create(SceneObject under)
    {
        var place = new SceneObject("GameResult", under);
        place.Add<Box>(b => b.Size = default);
        place.LocalPosition = new(-115, -55, 0);
        return place.Add<WindowElement_gameResult>();
    }

    /// <summary>The window takes the object over and destroys it later.</summary>
    public void Init(SceneObject resultInstance)
    {
        Reset();
        this.resultInstance = resultInstance;
        resultInstance.MoveUnder(Object, keepWorld: false);
        (resultInstance.LocalPosition, resultInstance.LocalScale) = (Vector3.Zero, Vector3.Zero);
    }

    public override IEnumerator<Wait> SetActive(bool isActive)
    {
        if (!Switch(isActive) || resultInstance.Alive() is not { } result) yield break;
        if (isActive) WindowBursts.Behind(Object);
        result.ScaleTo(isActive ? 1 : 0, 0.5f).Ease(isActive ? Ease.BackOut : Ease.ExpoOut);
        yield return Wait.Seconds(0.6f);
    }

    public override void Reset()
    {
        resultInstance.Alive()?.Destroy();
        resultInstance = null;
    }
}
