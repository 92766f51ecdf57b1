using Places.Games.Vehicles.Shared.Cars;
using static Game.Script.CharacterGameCommand;

namespace Places.Games.Vehicles.RescuoWashGame;

/// <summary>
/// A yard at noon. The car comes muddy from its test drive: an elephant sprays foam, a sponge tickles, and a little cloud rinses. Zuri stays under her parasol,
/// because she hates getting wet.
/// </summary>
public sealed class RescuoWashGame : GameScene
{
    /// <summary>Behind the friends. A width of four metres fits in here, which is the way of the cloud.</summary>
    const float Back = 10.5f;
    const float Ground = -3.35f;
    /// <summary>So many seconds a child who is busy with everything else is left to it.</summary>
    const float Patience = 40;

    /// <summary>The hand's way over the car, in the units of the yard.</summary>
    static readonly Vector2[] AllOver = [new(-2, 1.5f), new(2.6f, 1.5f), new(3.4f, 0.2f), new(-3.4f, 0), new(-3.5f, -1.2f), new(3.4f, -1.2f), new(2.4f, -2.5f), new(-2.6f, -2.5f)];
    static readonly Vector2[] Across = [new(-4.4f, 3.6f), new(4.8f, 3.6f)];

    RescuoWashGameController wash = null!;
    WashYard yard = null!;

    protected override CharacterNamesEnum Host => CharacterNamesEnum.Zuri;

    protected override void PutPlace(GameBaseController game) => WashYard.PutDay(this, TallBoard("Far", 24));

    protected override GameBaseController PutGame(SceneObject game)
    {
        var place = TallBoard("Yard", Back);
        // Upright, so that tools and foam lie at one depth wherever they are.
        place.Angles = default;
        yard = new WashYard(place);
        var tools = new WashTools(place);
        // Inside it the lather is gone. It waits on the left.
        var window = new SceneObject("Window", place) { LocalPosition = new(-12, 0, 0) }.Add<SpriteMask>(m => m.Picture = Media.Find<Picture>(Pictures.WashWindow));
        var (elephant, sponge, cloud) = (tools.Elephant(), tools.Sponge(), tools.Cloud(window.Object));
        yard.PutParasol(place.ToLocal(Eye.FromView(new(HostAt, 0.5f, Back))).X - 0.9f, Friends[0], cloud);
        yard.PutRainbow(cloud);

        game.Add<RescuoGameResultFactory>();
        game.Add<Rescuo_carDetailsFactory>();
        return wash = game.Add<RescuoWashGameController>(g =>
        {
            (g.carsData, g.carParent, g.source) = (WashCars.All, new("CarPlace", place) { LocalPosition = new(0, Ground, 0) }, game.Get<Speaker>()!);
            g.phases =
            [
                Phase<WashGame_soaping>(place, AllOver, p => p.frothSpawner = elephant),
                Phase<WashGame_clearFroth>(place, AllOver, p => p.sponge = sponge),
                Phase<WashGame_flushing>(place, Across, p => (p.washer, p.washerMask) = (cloud, window))
            ];
        });
    }

    T Phase<T>(SceneObject place, Vector2[] way, Action<T> settings) where T : WashGamePhase, new()
    {
        var phase = Put(typeof(T).Name);
        phase.Add<Rescuo_washGameHint>(h =>
        {
            h.hintHand = place.AddSprite(Pictures.HintHand, 0, 0, WashTools.Order + 20).Object;
            (h.hintHand.Active, h.hintHand.LocalScale) = (false, new(0.75f));
        });
        return phase.Add<T>(p =>
        {
            (p.source, p.completeClip, p.hintPath) = (phase.Add<Speaker>(), Media.Find<Sound>(Sounds.Right), [.. way.Select(point => place.ToWorld(point.Deep()))]);
            settings(p);
        });
    }

    protected override void Write(CommandGraph table, Role zuri)
    {
        var begun = Clock.Now;
        // The wash only reports that a phase is done. The rest Zuri decides herself.
        table.When(_ => wash.Ready, StartGame)
            .On(StartGame, () => [zuri.Say(Voices.Wash_start, GestureTypeEnum.PointFingerLeftFar), zuri.Say(Voices.Wash_dry, GestureTypeEnum.PointToSelf)]).Then(StartGame, Idle)
            .On(RightReaction, () =>
            [
                After(1, zuri.Say(Voices.Wash_beard, GestureTypeEnum.GigleOneHand)),
                After(2, zuri.Say(Voices.Wash_tickle, GestureTypeEnum.GigleTwoHands)),
                After(3, zuri.Say(Voices.Wash_wet, GestureTypeEnum.HandsToSides))
            ]).Then(RightReaction, Idle)
            .Pastime(Idle, () => [Act.Call(() => begun = Clock.Now), new Again(new InTurn(Act.Wait(15), Help(0, zuri.Say(Voices.Wash_foam)), Help(1, zuri.Say(Voices.Wash_sponge)), Help(2, zuri.Say(Voices.Wash_rain))) { GoesOn = true })]);

        GraphNode After(int phases, GraphNode says) => new While(new Ask(_ => wash.PhasesDone == phases), says);
        // Who only watches hears it once a minute, and so does who has long been busy with everything else.
        GraphNode Help(int phase, GraphNode says) => new If(_ => wash.PhasesDone == phase && (yard.Quiet || Clock.Now - begun > Patience), new InTurn(says, Act.Wait(45)));
    }
}
