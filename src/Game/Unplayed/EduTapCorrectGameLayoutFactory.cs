namespace Game.Unplayed;

/// <summary>Finds boards by an id of their own. Exercises find theirs by the name that their data give.</summary>
public sealed class EduTapCorrectGameLayoutFactory : Component
{
    public List<EduTapCorrectGameViewData>? viewBank { get; set; }

    public Template? GetView(string viewId)
    {
        if (viewBank is not { Count: > 0 }) Log.Error("EDUTapCorrect: view bank is empty");
        else if (viewBank.Find(view => view.ViewId == viewId) is { } found) return found.ViewPref;
        else Log.Error("EDUTapCorrect: target view wasn't find");
        return null;
    }
}

public sealed record EduTapCorrectGameViewData(string ViewId, Template ViewPref);
