namespace Places.Games.Music.RhythmShooterGame;

/// <summary>The cake, in parts. A part that is switched off has been stolen.</summary>
public sealed class RhythmShooterCakeControl : Component
{
    /// <summary>So many parts may be missing.</summary>
    const int Bearable = 7;

    public SceneObject[] cakeParts { get; set; } = [];
    public int PartsPerMouse { get; private set; } = 2;
    public Action? LoseAction { get; set; }
    public Signal OnPartLoose { get; set; } = new();

    public int GetCakePartsLeft() => cakeParts.Count(part => part.Active);
    public int GetCakeLooseCount() => cakeParts.Length - GetCakePartsLeft();
    public bool HasCake() => GetCakePartsLeft() > 0;
    public void SetPartsPerMouse(int count) => PartsPerMouse = count;

    public void Reset()
    {
        foreach (var part in cakeParts) part.Active = true;
    }

    /// <summary>Takes the parts that are nearest to this place. False when nothing is left.</summary>
    public bool GetCakePart(Vector3 position)
    {
        if (!HasCake()) return false;
        for (var i = 0; i < PartsPerMouse && HasCake(); i++) cakeParts.Where(part => part.Active).MinBy(part => Vector3.Distance(part.Position, position))!.Active = false;
        if (GetCakeLooseCount() > Bearable) LoseAction?.Invoke();
        OnPartLoose.Send();
        return true;
    }
}
