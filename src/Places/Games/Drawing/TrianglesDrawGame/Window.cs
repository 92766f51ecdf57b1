namespace Places.Games.Drawing.TrianglesDrawGame;

/// <summary>The great window with its iron frame, the garden behind it, and pots of paint beside it.</summary>
public sealed class Window
{
    /// <summary>Of the opening, in units of the board.</summary>
    const float Size = 7.4f, X = 0.9f, Y = -0.15f;
    const int PotsInRow = 3, Rays = 12;

    readonly SceneObject board, room;

    /// <summary>What the panes hang in.</summary>
    public SceneObject Panes { get; }

    /// <param name="room">The wall around it, which grows dim when the window shines.</param>
    public Window(SceneObject board, SceneObject room)
    {
        (this.board, this.room) = (board, room);
        board.AddSprite(Pictures.GreenhouseGarden, X, Y, -20).Object.LocalScale = new(Size / 8 * 1.01f);
        board.AddSprite(Pictures.GreenhouseFrame, X, Y, -6).Object.LocalScale = new(Size / 7.7f);
        Panes = new("Panes", board) { LocalPosition = new(X - Size / 2, Y - Size / 2, 0), LocalScale = new(Size / (5 * TrianglesDrawGameSquare.Size)) };
    }

    public (SceneObject Group, IReadOnlyList<SceneObject> Pots) PutPots(TrianglesDrawGameController game, int count)
    {
        var group = new SceneObject("Pots", board);
        var rack = group.AddSprite(Pictures.GreenhouseRack, 7.3f, 0.6f, -7);
        return (group, [.. Enumerable.Range(0, count).Select(i =>
        {
            var pot = group.AddTouchPicture(Pictures.GreenhousePot, 5.85f + i % PotsInRow * 1.45f, 2.9f - i / PotsInRow * 1.5f, 1.35f, 5).Object;
            var paint = pot.AddSprite(Pictures.GreenhousePaint, 0, 0, 6);
            var drops = new SceneObject("Drops", pot) { LocalPosition = new(0, 0.45f, 0), LocalScale = new(1.6f) }.Add<ParticleSource>(Recipes.Drops);
            (drops.Loop, drops.Rate, drops.Bursts, drops.Order) = (false, 0, [(0, 14)], 7);
            (drops.Shape, drops.Life) = (EmitShape.Fan(130, 0.25f), (0.4f, 0.7f));
            drops.Object.Add<Speaker>(s => (s.Sound, s.Volume, s.PlaysItself) = (Media.Find<Sound>(Sounds.Drop_1), 0.5f, false));
            pot.Add<TrianglesDrawGamePaint>(p => (p.gameController, p.renderer, p.Drops) = (game, paint, drops));
            var cloud = Bursts.Puff.Create(pot).Get<ParticleSource>()!;
            (cloud.PlaysItself, cloud.Object.Active, cloud.Object.LocalScale) = (false, false, new(0.7f));
            var unhide = pot.Add<UnhideEffect>(u => (u.Rendereers, u.unhideEffect, u.rightEffect) = ([.. pot.AllBelow<Sprite>()], cloud, drops));
            // Where no pots are shown there is no rack, either.
            if (i == 0) unhide.Rendereers.Add(rack);
            return pot;
        })]);
    }

    /// <summary>The finished window throws coloured light into the greenhouse, all around.</summary>
    public void Shine(IReadOnlyList<Color> colours)
    {
        room.TintTo(Color.Of("#9C86CC"), 1.5f);
        foreach (var (order, strength) in new[] { (-24, 0.8f), (8, 0.12f) })
        {
            var halo = board.AddSprite(Pictures.Glow, X, Y, order);
            (halo.DrawnSize, halo.Glow, halo.Tint) = (new(Size * 2.1f), 1, Color.Of("#FFE9A8").Fade(0));
            halo.Object.FadeTo(strength, 1.5f);
        }
        var wheel = new SceneObject("Shine", board) { LocalPosition = new(X, Y, 0) };
        for (var i = 0; i < Rays; i++)
        {
            var ray = wheel.AddSprite(Pictures.GreenhouseBeam, 0, 0, -25);
            (ray.Object.LocalScale, ray.Object.LocalAngles, ray.Glow, ray.Tint) = (new(4.4f, 4.6f, 1), new(0, 0, 360f / Rays * i), 0.6f, colours[i % colours.Count].Fade(0));
            ray.Object.FadeTo(0.5f, 1.5f);
        }
        wheel.Value(0, 360, 90, turn => wheel.LocalAngles = new(0, 0, turn)).Ease(Ease.Linear);
    }
}
