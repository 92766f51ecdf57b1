using Places.House.Sleep;

namespace Places.House;

/// <summary>
/// A room of the house. Inside the house it lies beside the other rooms, and the <see cref="MultiSceneService"/> shows one of them at a time; but it can also be played
/// alone. Services, sky and scene controller stand once, in the house, so a room brings them only when it is alone.
/// </summary>
public abstract class HouseRoom : FriendsScene
{
    /// <summary>The house has brought this room along.</summary>
    protected bool IsInHouse => ServiceLocator.Resolve<StateService>()?.IsSceneAdditional(Name) == true;
    protected sealed override bool BringsServices => !IsInHouse;
    protected MultiSceneAgent Agent { get; private set; } = null!;

    protected abstract void PutRoom();

    public sealed override void Build()
    {
        // Everything lies below one object, which the house switches on and off.
        var whole = Put("Whole");
        Agent = whole.Add<MultiSceneAgent>();
        PutRoom();
        // Wherever the child is at home, the friends tell that it is late, and then go to bed.
        TellsBedtime.Put(this, Friends[0]);
        Put("Bedtime").Add<Bedtime>(b => b.Friend = Friends[0].Get<CharacterBehaviorController>()!);
        foreach (var thing in Objects.ToArray()) if (thing != whole && !StaysAwake(thing)) thing.MoveUnder(whole);
    }

    /// <summary>True for what works on while another room is shown: services and the scene's controller.</summary>
    protected virtual bool StaysAwake(SceneObject thing) => thing.Name is "Characters" or "Paragraphs" or "Sky" or "Scene";
}
