namespace Vorn.Loop;

/// <summary>A plain object that wants its turn: <c>UpdateService.Instance.Updater.AddUpdatable(this)</c>.</summary>
public interface IUpdatable
{
    void ComputeUpdate();
}

public interface IUpdater
{
    /// <summary>Who is added twice runs twice.</summary>
    void AddUpdatable(IUpdatable up);
    /// <summary>Throws for somebody who isn't registered.</summary>
    void RemoveUpdatable(IUpdatable up);
}

public interface IUpdateItem<T>
{
    void ComputeUpdateItem(T item);
}
