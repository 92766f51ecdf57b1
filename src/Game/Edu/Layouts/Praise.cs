using Game.Effects;

namespace Game.Edu.Layouts;

/// <summary>What flies over a board when the child was right.</summary>
static class Praise
{
    /// <summary>Little stars from around a thing. They leave the thing itself in sight.</summary>
    public static Template Found(SceneObject board) => new("Found", () =>
    {
        var stars = Bursts.Tap.Create();
        stars.LocalScale = board.WorldScale * 2.4f;
        stars.Get<ParticleSource>()!.Shape = EmitShape.Ring(0.4f);
        return stars;
    });

    /// <summary>Many stars from the middle of the board.</summary>
    public static Template Complete(SceneObject board) => new("Complete", () =>
    {
        var stars = Bursts.Stars.Create();
        (stars.Position, stars.LocalScale) = (board.ToWorld(new(PlayArea.Middle, 0.8f, 0)), board.WorldScale * 3);
        stars.Get<ParticleSource>()!.Shape = EmitShape.Ring(0.6f);
        stars.Add<Speaker>(s => (s.Sound, s.Volume, s.PlaysItself) = (Media.Find<Sound>(Sounds.Sparkle), 0.6f, true));
        return stars;
    });

    /// <summary>Falls from above at once, and is gone when the next question needs the child's eyes.</summary>
    public static Template Confetti(SceneObject board) => new("Confetti", () =>
    {
        var confetti = new SceneObject("Confetti") { Position = board.ToWorld(new(PlayArea.Middle, 6, -1)), LocalScale = board.WorldScale, Angles = new(0, 0, 180) };
        confetti.Add<ParticleSource>(p =>
        {
            Recipes.Confetti(p);
            (p.Shape, p.Speed, p.Size) = (EmitShape.Box(PlayArea.Width, 2), (3, 12), (0.28f, 0.55f));
            (p.Bursts, p.Life) = ([(0, 30), (0.15f, 20)], (0.9f, 1.6f));
            (p.PlaysItself, p.Order) = (false, 90);
        });
        return confetti;
    });
}
