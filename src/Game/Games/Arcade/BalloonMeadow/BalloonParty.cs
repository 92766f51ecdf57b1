using Game.Characters;
using Game.Effects;
using Game.Graph;

namespace Game.Games.Arcade.BalloonMeadow;

/// <summary>
/// Counts the popped balloons. The friends cheer, and after a dozen an air balloon comes to take them
/// home. The child can go on playing as long as it wants.
/// </summary>
public sealed class BalloonParty : GameBaseController
{
    const int Dozen = 12;

    ParticleSource _scraps = null!;
    Speaker _speaker = null!;

    public List<Balloon> Balloons { get; } = [];
    public List<Playmate> Friends { get; } = [];
    public AirBalloon Ship { get; set; } = null!;
    public Guide Guide { get; private set; } = null!;
    public int Popped { get; private set; }

    public override GameOutputParametersBase GetOutputParameters() => new BalloonPartyOutputParameters { popped = Popped, success = true };

    public override void OnWake()
    {
        base.OnWake();
        _speaker = Object.Add<Speaker>();
        _scraps = new SceneObject("Scraps", Object).Add<ParticleSource>(p =>
        {
            Recipes.Confetti(p);
            (p.Bursts, p.PlaysItself, p.Shape, p.Speed, p.Order) = ([], false, EmitShape.Fan(360), (2, 6), 30);
        });
    }

    public override void OnStart()
    {
        After(0.8f, () => Friends[0].Say(Voices.Balloons_Zuri_pop));
        Guide = Object.Add<Guide>();
        AskForBalloons();
    }

    /// <summary>Small children wipe over the balloons instead of tapping each of them.</summary>
    public override void OnFrame()
    {
        foreach (var finger in Hands.Fingers)
            if (finger.Phase == FingerPhase.Moved) Pointers.At(finger.Position)?.Get<Balloon>()?.Burst();
    }

    public void AskForBalloons() => Guide.Ask(Friends[0], Voices.Balloons_Zuri_pop, () => Balloons.MinBy(Distance)!.Object);

    /// <summary>How far a balloon is from a good place to show it: low, and beside the friends, who would cover it.</summary>
    static float Distance(Balloon balloon) => MathF.Abs(balloon.Object.Position.Y + 2) + MathF.Max(0, 3 - balloon.Object.Position.X);

    public void Pop(Vector3 place, string note, Color color)
    {
        Popped++;
        _speaker.PlayOnce(Media.Find<Sound>(World.Looks.Of([Sounds.Pop_1, Sounds.Pop_2, Sounds.Pop_3])));
        _speaker.PlayOnce(Media.Find<Sound>(note), 0.8f);
        (_scraps.Colors, _scraps.Object.Position) = ([color, Color.White], place with { Z = -1 });
        _scraps.Emit(16, place with { Z = -1 });
        if (Popped % Dozen == 0) Celebrate();
        else if (Popped % 3 == 0) World.Looks.Of(Friends).Do("Hop");
    }

    void Celebrate()
    {
        _speaker.PlayOnce(Media.Find<Sound>(Sounds.Win));
        foreach (var friend in Friends) friend.Do("Clap");
        Friends[0].Say(Voices.Balloons_Zuri_hooray);
        for (var i = 0; i < 5; i++)
            After(i * 0.35f, () =>
            {
                Recipes.Firework(new(World.Looks.Float(-7, 7), World.Looks.Float(1, 4.4f), 6), World.Looks.Of(Recipes.Party));
                _speaker.PlayOnce(Media.Find<Sound>(Sounds.Thud_1), 0.5f);
            });
        After(2.4f, Ship.Come);
    }
}

public sealed class BalloonPartyOutputParameters : GameOutputParametersBase
{
    public int popped;
}
