namespace Places.House.Wardrobe;

/// <summary>
/// Begins a step of a story at the wardrobe, or does it for the child. It doesn't wait until the step is done: <see cref="OnWardrobeStatusChanged"/> does.
/// </summary>
public sealed class WardrobeTask : BaseTask
{
    public Thing controllerObject { get; init; } = new();
    public HouseWardrobeType initType { get; init; }
    public WardrobeCommand wardrobeCommand { get; init; }

    public override void OnExecute()
    {
        base.OnExecute();
        if (controllerObject.OrNull(this)?.Get<HouseWardrobeController>() is not { } wardrobe) Log.Error("cant find HouseWardrobeController");
        else if (wardrobeCommand == WardrobeCommand.Init) wardrobe.Init(initType);
        else if (wardrobeCommand == WardrobeCommand.RemoveHelmet) wardrobe.ForceRemoveHelmet();
        else wardrobe.ForceWearCap();
        EndAction(true);
    }
}

/// <summary>A step of the story is done, by the child or by <see cref="WardrobeTask"/>.</summary>
public sealed class OnWardrobeStatusChanged : GraphCondition
{
    public Thing controllerObject { get; init; } = new();
    public HouseWardrobeStatus houseWardrobeStatus { get; init; }

    public override bool OnCheck() => controllerObject.In(Board).Alive()?.Get<HouseWardrobeController>()?.houseWardrobeStatus == houseWardrobeStatus;
}
