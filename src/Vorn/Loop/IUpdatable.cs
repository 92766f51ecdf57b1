namespace Vorn.Loop;

/// <summary>A plain object that is called in each frame: <c>UpdateService.Instance.Updater.AddUpdatable(this)</c>.</summary>
public interface IUpdatable
{
    void ComputeUpdate();
}

public interface IUpdater
{
    /// <summary>An object that is added twice is called twice.</summary>
    void AddUpdatable(IUpdatable up);
    /// <summary>Throws an exception when the object isn't registered.</summary>
    void RemoveUpdatable(IUpdatable up);
}

public interface IUpdateItem<T>
{
    void ComputeUpdateItem(T item);
}
