using Places.Games.Learning.Shared;

namespace Places.Games.Learning.ChoiceGame;

/// <summary>The cart. What is bought jumps onto it, three things side by side, and the taller the tower gets, the more it sways.</summary>
public sealed class Cart : Component
{
    /// <summary>From its first move until nobody sees it any more.</summary>
    public const float RollSeconds = 2;

    const int Wide = 3;
    const float Size = 132, Apart = 92, Higher = 98, Flight = 0.75f, Arc = 260;

    readonly List<SceneObject> rows = [];
    SceneObject load = null!, front = null!;
    int count;

    public static Cart Put(SceneObject place)
    {
        place.AddImage(Pictures.CartBack, 0, 150);
        var load = new SceneObject("Load", place).Add<Box>().Object;
        load.LocalPosition = new(0, 236, 0);
        var front = place.AddImage(Pictures.CartFront, 8, 118);
        front.TakesTouches = true;
        front.Object.Add<Springy>(s => (s.Give, s.Sound) = (0.06f, Media.Find<Sound>(Sounds.Squeak_1)));
        place.Add<Speaker>();
        return place.Add<Cart>(c => (c.load, c.front) = (load, front.Object));
    }

    /// <param name="from">The picture from which it jumps.</param>
    public void Load(Shared.Thing thing, Image from)
    {
        var (row, column) = Math.DivRem(count++, Wide);
        // Each row stands on the one below, so it leans with it.
        if (row == rows.Count)
        {
            var next = new SceneObject($"Row{row}", row == 0 ? load : rows[^1]).Add<Box>().Object;
            next.LocalPosition = new(0, row == 0 ? 0 : Higher, 0);
            rows.Add(next);
        }
        var image = rows[row].AddImage(thing.Picture);
        (image.KeepsShape, image.Box.Size) = (true, new(Size));
        var jumper = image.Object;
        jumper.Position = from.Object.Position;
        var (start, end, big) = (jumper.LocalPosition, new Vector3((column - 1) * Apart + row % 2 * 10 - 5, column % 2 * 7, 0), from.Object.WorldScale.X * from.Box.Width / (jumper.WorldScale.X * Size));
        Object.PlayOnce(ThingSounds.Of(thing));
        jumper.Value(0, 1, Flight, share =>
        {
            jumper.LocalPosition = Vector3.Lerp(start, end, share) + new Vector3(0, MathF.Sin(share * MathF.PI) * Arc, 0);
            jumper.LocalScale = new(Calc.Lerp(big, 1, share));
            jumper.LocalAngles = new(0, 0, (1 - share) * 360 + (column - 1) * -6);
        }).Ease(Ease.SineBoth).Then(() => Landed(jumper));
    }

    void Landed(SceneObject thing)
    {
        thing.Punch(new Vector3(0.15f, -0.2f, 0), 0.5f);
        front.Get<Springy>()!.Poke(0.8f);
        Object.PlayOnce(Sounds.Thud_2);
    }

    public void RollAway()
    {
        Object.PlayOnce(Sounds.TrolleyRoll);
        Object.MoveBy(new(-Screen.Width * 0.6f, 0, 0), RollSeconds).Ease(Ease.QuadIn);
    }

    public override void OnFrame()
    {
        for (var i = 1; i < rows.Count; i++) rows[i].LocalAngles = new(0, 0, MathF.Sin((float)Clock.Now * 1.4f - i * 0.3f) * rows.Count * 0.2f);
    }
}
