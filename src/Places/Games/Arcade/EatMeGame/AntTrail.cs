namespace Places.Games.Arcade.EatMeGame;

/// <summary>Ants that carry crumbs away from the picnic. At the end of the trail they start again at its beginning.</summary>
sealed class AntTrail : Component
{
    const int Ants = 6;
    const float Gap = 1.15f, Pace = 0.55f;

    readonly List<SceneObject> ants = [];
    float way;

    /// <summary>The trail, in the units of the picture.</summary>
    public Vector2 From { get; set; }
    public Vector2 To { get; set; }
    public int Order { get; set; }

    public override void OnWake()
    {
        for (var i = 0; i < Ants; i++)
        {
            var ant = new SceneObject("Ant", Object) { LocalScale = new(0.62f) };
            ant.Add<Sprite>(s => (s.Picture, s.Order) = (Media.Find<Picture>(Pictures.PicnicAnt), Order));
            if (i % 3 != 1) new SceneObject("Crumb", ant) { LocalPosition = new(0.02f, 0.62f, 0) }.Add<Sprite>(s => (s.Picture, s.Order) = (Media.Find<Picture>(Pictures.PicnicCrumb), Order));
            ants.Add(ant);
        }
    }

    public override void OnFrame()
    {
        way += Pace * Clock.Delta;
        var length = Vector2.Distance(From, To);
        for (var i = 0; i < Ants; i++)
        {
            var at = (way + i * Gap) % length;
            var step = MathF.Abs(MathF.Sin((way + i * 0.37f) * 14));
            ants[i].LocalPosition = (Vector2.Lerp(From, To, at / length) + new Vector2(0, 0.05f * step)).Deep();
            ants[i].LocalAngles = new(0, 0, 4 * MathF.Sin((way + i) * 14));
        }
    }
}
