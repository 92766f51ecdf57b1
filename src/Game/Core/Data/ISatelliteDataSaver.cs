namespace Game.Core.Data;

/// <summary>Keeps small records from one start of the program to the next, each under a name of its own.</summary>
public interface ISatelliteDataSaver
{
    void SaveProgress(string projId, object model);
    /// <summary>Null when there is no such record.</summary>
    T? LoadProgress<T>(string projId) where T : class;
}
