namespace Game.Edu.Places;

/// <summary>Shows how many belong into a paddock: a place for each. What is still free is what is still missing.</summary>
static class Seats
{
    public static void Put(EduBaseGameController rules, EduLayoutBase board, string picture) => rules.OnRoundStart += round =>
    {
        var paddock = board.Targets[0];
        foreach (var old in paddock.Children.Where(child => child.Name == picture).ToList()) old.Destroy();
        if (round is not EduDragToCountRoundData { containers: [{ balance.capacity: var count }, ..] }) return;
        var (places, room) = CountSpots.Of(count);
        foreach (var (at, spot) in places.Zip(paddock.Get<EduAnimalsPaddock>()!.mathchPoints))
        {
            spot.LocalPosition = new(at.X * 6.4f, at.Y * 3.8f, at.Y * 0.21f);
            paddock.Decorate(picture, spot.LocalPosition.X, spot.LocalPosition.Y - 0.42f, MathF.Min(1.9f, room * 6), SlotMaker.Back + 2);
        }
    };
}
