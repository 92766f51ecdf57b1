namespace Game.Graph.Tasks;

// Friends go somewhere, turn, or are put somewhere.

/// <summary>Walks there around obstacles.</summary>
public sealed class CharacterTaskWalk(Thing target, MoveType moveType = MoveType.Walk)
    : CharacterTaskWithTimeout(t => new CharacterCommandMove(t.Who, target.At(t), moveType, t.Done));

/// <summary>Turns to a thing, or to the face of another friend.</summary>
public sealed class CharacterTaskRotateTo(Thing target)
    : CharacterTaskWithTimeout(t => new CharacterCommandRotateTo(t.Who, target.Face(t).Position, t.Done));
