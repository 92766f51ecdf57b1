namespace Game.Edu.Places;

/// <summary>Early in the morning three balloons with numbers wait in the meadow. The right one takes the family along.</summary>
sealed class BalloonMorning : EduPlace
{
    const float Up = 11, Time = 1.9f;
    static readonly string[] Balloons = ["#FF9AA8", "#FFD36B", "#8FDCA0"];

    readonly List<(SceneObject Thing, Vector3 Home)> away = [];
    SceneObject family = null!;

    public override Action<SceneObject>? Scenery => Sceneries.Blossoms;
    public override SkyLook Sky => SkyLook.Morning;
    public override Color Sun => new(1.06f, 0.9f, 0.82f);
    public override Color Air => new(0.64f, 0.6f, 0.7f);
    public override IReadOnlyList<(string Sound, float Volume)> Noises => [(Sounds.GarageMorningBirds, 0.12f), (Sounds.WindLoop, 0.05f)];
    public override CharacterNamesEnum? Guest => CharacterNamesEnum.Zuri;

    /// <summary>The child sees them off.</summary>
    public override float Moment(SceneObject item) => Time + 0.4f;

    public override void DressItem(SceneObject slot, int number)
    {
        slot.Decorate(Pictures.EduBalloon, 0, -0.27f, 1.72f, SlotMaker.Plates - 1).Tint = Color.Of(Balloons[number % Balloons.Length]);
        slot.Get<EduChangableBackgroudElement>()!.quadBack!.LocalScale = default;
        slot.Shown().LocalScale *= 0.72f;
    }

    public override void DressTarget(SceneObject slot, int number)
    {
        family = slot;
        // Their picture stands on it until a balloon lifts it off.
        var at = slot.LocalPosition;
        slot.Parent!.Decorate(Pictures.EduEasel, at.X, at.Y - 2.7f, 3, SlotMaker.Back);
    }

    public override void Right(SceneObject item, SceneObject? target)
    {
        // The balloon comes to them, and all of them rise.
        Remember(item);
        Remember(family);
        item.MoveTo(family.ToWorld(new(0, 3.1f, 0)), 0.7f).Ease(Ease.SineBoth).Then(() =>
        {
            foreach (var one in new[] { item, family }) one.MoveBy(new(0, Up, 0), Time).Ease(Ease.SineIn);
        });
    }

    void Remember(SceneObject thing) => away.Add((thing, thing.LocalPosition));

    public override void NewThings()
    {
        foreach (var (thing, home) in away)
        {
            thing.StopMotion();
            thing.LocalPosition = home;
        }
        away.Clear();
    }
}
