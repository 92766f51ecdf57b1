namespace Places.Games.Learning.NumbersGame;

/// <summary>A balloon that only decorates: it rocks for ever, each in its own rhythm.</summary>
public sealed class NumbersGameBalloon_animation : Component
{
    /// <summary>Degrees, from the least to the most.</summary>
    public Vector2 rotXRange { get; set; }
    public Vector2 rotYRange { get; set; }
    public Vector2 rotZRange { get; set; }
    /// <summary>Seconds from one side to the other.</summary>
    public Vector2 rotTimeRange { get; set; } = new(1, 2);
    public float baseYRot { get; set; } = -90;

    public override void OnStart()
    {
        var turn = new Vector3(Of(rotXRange), Of(rotYRange), Of(rotZRange));
        Object.Angles = new(-turn.X / 2, baseYRot - turn.Y / 2, -turn.Z / 2);
        foreach (var axis in new[] { Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ })
            Object.TurnBy(-turn * axis, Of(rotTimeRange)).Ease(Ease.SineBoth).Loop(back: true);
    }

    static float Of(Vector2 range) => World.Looks.Float(range.X, range.Y);
}
