namespace Game.Edu.Slots;

/// <summary>A slot that can show a thing.</summary>
public interface IGameElement : ISlot
{
    void Init(IReadOnlyDictionary<string, Template> contentBank, EduGameElement gameElement);
    /// <summary>Removes what <see cref="Init"/> has put there.</summary>
    void Reset();
}

/// <summary>A slot that can lie on a plate.</summary>
public interface IEduBackgroundCustomizable
{
    void SetBackgroundType(EduElementBackgroundType backgroundType);
}
