namespace Game.Edu.Places;

/// <summary>
/// A place for tired or musical animals. There is a seat for each that is wanted, and each kind gets there in its own way. An animal that has left in the right direction
/// goes on by itself. Each one is the child's own, and is counted aloud.
/// </summary>
abstract class Seats : EduPlace
{
    /// <summary>So far to the right it knows where the child wants it.</summary>
    const float Leaves = 1;
    /// <summary>The room for all seats, in units of the board. Small fingers need large ones, also on narrow screens.</summary>
    static readonly Vector2 Room = new(7.6f, 6);
    const float Middle = 3.35f, Size = 0.84f;
    /// <summary>Quiet seconds before the hand shows the next animal, once the child has seated one. There are many.</summary>
    const float NextHint = 0.8f;

    readonly Dictionary<SceneObject, Vector3> homes = [];
    EduDragLayout board = null!;

    protected EduBaseGameController Rules { get; private set; } = null!;
    /// <summary>The picture of a seat.</summary>
    protected abstract string Seat { get; }
    /// <summary>The picture of what those stand on who still wait, with a step for each row.</summary>
    protected abstract string Steps { get; }
    /// <summary>How far its middle is above that of the seat, in units of the board.</summary>
    protected abstract float Above { get; }
    /// <summary>Those for whom there is no seat.</summary>
    protected IEnumerable<SceneObject> Left => board.Items.Where(item => item.Active && board.GameElements.TryGetValue(item, out var animal) && !animal.tmpParams.isComplete);

    public override void DressItem(SceneObject slot, int number) => homes[slot] = slot.LocalPosition;

    public override void DressTarget(SceneObject slot, int number)
    {
        slot.LocalPosition = new(Middle, -0.8f, 0);
        slot.Get<BoxShape>()!.Size = new(Room, SlotMaker.Thick);
        slot.Get<EduAnimalsPaddock>()!.matchScale = new(Size);
        // The hand only shows the way.
        slot.Get<EduAnimatedCard_default>()!.DragPoint = new("Edge", slot) { LocalPosition = new(-Room.X / 2 + 0.6f, 0, 0) };
    }

    public override void Begin(EduBaseGameController rules, EduLayoutBase board)
    {
        (Rules, this.board) = (rules, (EduDragLayout)board);
        rules.OnRoundStart += PutSeats;
        board.Object.Decorate(Steps, -3.9f, -1.55f, 6.2f, SlotMaker.Back);
    }

    void PutSeats(RoundData round)
    {
        var paddock = board.Targets[0];
        foreach (var old in paddock.Children.Where(child => child.Name == Seat).ToList()) old.Destroy();
        if (round is not EduDragToCountRoundData { containers: [{ balance.capacity: var count }, ..] }) return;
        // As on dice.
        var places = CountSpots.Of(count).Places.ToList();
        var rows = places.Select(at => at.Y).Distinct().Count();
        var (wide, high) = (Room.X / places.GroupBy(at => at.Y).Max(row => row.Count()), Room.Y / rows);
        var step = CountSpots.Of(count).Room;
        foreach (var (at, spot) in places.Zip(paddock.Get<EduAnimalsPaddock>()!.mathchPoints))
        {
            var (x, y) = (at.X / step * wide, at.Y / step * high);
            // Who lies lower is nearer to the child.
            spot.LocalPosition = new(x, y + Above, y * 0.05f);
            paddock.Decorate(Seat, x, y, MathF.Min(wide, high) * 0.98f, SlotMaker.Back + 2);
        }
    }

    public override SceneObject? GoesOnTo(SceneObject item) => item.LocalPosition.X - homes[item].X > Leaves ? board.Targets[0] : null;

    public override void Right(SceneObject item, SceneObject? target)
    {
        Arrival.Put(item, board.GameElements[item].view?.contentId);
        board.Object.Get<EduHintsBase>()!.SetTimeout(NextHint);
    }

    public override void NewThings()
    {
        foreach (var (item, home) in homes)
        {
            item.LocalPosition = home;
            Arrival.End(item);
        }
    }
}
