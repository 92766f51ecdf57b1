/*
 * Builds the light out of sight above the start line and hands its parts to a new
 * Grumbo_startController, which moves and lights them later. Lamps and sparks are made in one
 * loop, so the same index means the same place and colour in both lists. Nothing moves until the
 * controller's Activate is called.
 */
using Game.Characters.Looks;
using Places.Games.Vehicles.GrumboAppRace.Trucks;

namespace Places.Games.Vehicles.GrumboAppRace.Start;

/// <summary>Three lamps on two ropes. Red sits on top and hops for each of them.</summary>
static class TrafficLight
{
    const int Order = 62;
    /// <summary>
    /// Heights over the start line: the light waits at 13 and slides down to 5.
    /// </summary>
    const float Above = 5, Hidden = 13;

    /// <param name="game">Where the countdown and its sounds live.</param>
    /// <param name="ground">The middle of the start line.</param>
    public static Grumbo_startController Put(SceneObject game, SceneObject light, Vector3 ground, IReadOnlyList<CarController> trucks)
    {
        Vector3 Place(float height) => ground + new Vector3(6.2f, height, 0);
        light.Position = Place(Hidden);
        light.AddSprite(Pictures.TrafficBox, 0, 0, Order);
        var red = Playmate.Create(new Red(), new(0, 1.85f, -1), size: 2.1f, light);

        var (lamps, sparks) = (new List<SceneObject>(), new List<ParticleSource>());
        // This order, left to right, is also the order in which the countdown lights them.
        foreach (var (x, color) in new[] { (-1.62f, "#FF6B6B"), (0, "#FFD23F"), (1.62f, "#6BE36B") })
        {
            var lamp = light.AddSprite(Pictures.TrafficLamp, x, 1.04f, Order + 1);
            lamp.Tint = Color.Of(color);
            // Only 1.62 is above 1, so the third lamp alone gets Last.
            lamp.Object.Add<HappyLamp>(l => (l.Friend, l.Trucks, l.Last) = (red, trucks, x > 1));
            // It has to start switched off, because HappyLamp reacts to being enabled.
            lamp.Object.Active = false;
            lamps.Add(lamp.Object);
            // Hung on the light and not on the lamp, so switching the lamp off doesn't take its
            // sparks along.
            sparks.Add(new SceneObject("Sparks", light) { LocalPosition = new(x, 1.04f, 0) }.Add<ParticleSource>(p =>
            {
                Recipes.Sparks(p);
                p.Picture = Media.Find<Picture>(Pictures.LittleStar);
                p.Tint = Color.Of(color);
                p.Order = Order + 2;
                p.PlaysItself = false;
                p.Loop = false;
                p.Rate = 0;
                p.Bursts = [(0, 14)]; p.Shape = EmitShape.Ring(0.6f); p.Speed = (2, 5); p.Drag = 2; p.Glow = 0; p.Size = (0.25f, 0.5f);
            }));
        }
        // The marks are siblings of the light; as its children they would move along with it.
        SceneObject Mark(string name, float height) => new(name, light.Parent) { Position = Place(height) };
        return game.Add<Grumbo_startController>(s =>
        {
            (s.traffic, s.targetPos, s.startPos) = (light, Mark("Light shown", Above), Mark("Light hidden", Hidden));
            (s.trafficLights, s.trafficEffects) = (lamps, sparks);
            (s.startTrafficClip, s.motorsClip, s.applauseClip) = (Media.Find<Sound>(Sounds.RaceLights), Media.Find<Sound>(Sounds.RaceMotors), Media.Find<Sound>(Sounds.FXUnique_VictoryScreen_applause_children));
        });
    }
}
