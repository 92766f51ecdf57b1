/*
 * Answers touches that hit no object, depending on their height in the world. OnFrame goes through
 * the fingers: a new touch above Horizon sends up a rocket through Launch, a lower one emits
 * bubbles and enters the finger in the fingers table. Only a finger in that table leaves a trail,
 * until it is lifted. OnWake builds the speaker and the particle sources that these steps use.
 */
namespace Places.Showrooms;

/// <summary>Reacts to fingers that touch nothing else: with fireworks in the sky, with soap bubbles over the lawn.</summary>
public sealed class SkyAndLawn : Component
{
    const float Horizon = 0.4f, BubblesPerUnit = 2.5f;

    static readonly string[] Pops = [Sounds.Bubble_1, Sounds.Bubble_2, Sounds.Bubble_3];

    ParticleSource bubbles = null!, drops = null!;
    Speaker speaker = null!;
    /// <summary>
    /// Maps a finger's id to the place of its last bubble. A finger that launched a rocket or began
    /// on an object gets no entry.
    /// </summary>
    readonly Dictionary<int, Vector3> fingers = [];

    public override void OnWake()
    {
        speaker = Object.Add<Speaker>();
        drops = new SceneObject("Drops", Object).Add<ParticleSource>(p => { Recipes.Drops(p); p.Order = ShowroomMotion.Front; });
        bubbles = new SceneObject("Bubbles", Object) { Position = new(0, -6, 0) }.Add<ParticleSource>(p =>
        {
            Recipes.Bubbles(p);
            p.Rate = 1.2f; p.Shape = EmitShape.Box(16, 0); p.Ahead = 4;
            p.Order = ShowroomMotion.Front; p.HitLayers = 1 << ShowroomMotion.Prickly;
        });
        bubbles.Hit += hit =>
        {
            drops.Emit(7, hit.Point);
            Say(World.Looks.Of(Pops), 0.3f);
        };
    }

    public override void OnFrame()
    {
        if (Camera.Main is not { } eye) return;
        foreach (var finger in Hands.Fingers)
        {
            var place = eye.ToWorld(finger.Position with { Z = 10 });
            if (finger.Phase == FingerPhase.Began && !Picking.Ray(eye.RayAt(finger.Position), out _))
            {
                if (place.Y > Horizon) { Launch(place); continue; }
                bubbles.Emit(5, place);
                Say(World.Looks.Of(Pops));
                fingers[finger.Id] = place;
            }
            // Removal comes before the trail check, so a lifted finger drops no last bubble. The
            // check wants 1 / 2.5 = 0.4 units since the last one and gives at most one bubble per
            // finger and frame.
            if (!finger.Down) fingers.Remove(finger.Id);
            // A finger that moves leaves a trail of bubbles.
            if (!fingers.TryGetValue(finger.Id, out var last) || (place - last).Length() < 1 / BubblesPerUnit) continue;
            bubbles.Emit(1, place);
            fingers[finger.Id] = place;
        }
    }

    void Say(string sound, float volume = 1) => speaker.PlayOnce(Media.Find<Sound>(sound), volume);

    void Launch(Vector3 goal)
    {
        Say(Sounds.Throw);
        var color = World.Looks.Of(Recipes.Party);
        var rocket = new SceneObject("Rocket", Object) { Position = new(goal.X + World.Looks.Float(-2, 2), -0.5f, 0), LocalScale = new(0.6f) };
        rocket.Add<Sprite>(s => { s.Picture = Media.Find<Picture>(Pictures.FireRocket); s.Order = ShowroomMotion.Sky + 2; });
        var tail = new SceneObject("Tail", rocket) { LocalPosition = new(0, -0.6f, 0) }.Add<ParticleSource>(p => { Recipes.Sparks(p); p.RateOnWay = 14; p.Order = ShowroomMotion.Sky + 1; });
        // The middle point lies 60% along, plus another 20% of the sideways distance: from x = 1
        // to x = 2 that is 1.6 + 0.2 = 1.8. So the path leans over early and ends steeper.
        var way = Rail.Smooth([rocket.Position, Vector3.Lerp(rocket.Position, goal, 0.6f) + new Vector3((goal.X - rocket.Position.X) * 0.2f, 0, 0), goal]);
        rocket.MoveAlong(way, 0.65f).Ease(Ease.QuadOut).Then(() =>
        {
            foreach (var part in Recipes.Firework(goal, color).AllBelow<ParticleSource>()) part.Order = ShowroomMotion.Sky + 3;
            Say(Sounds.Thud_1);
            Say(Sounds.Sparkle, 0.6f);
            // The tail stays where it is until it has burnt out.
            tail.Object.MoveUnder(Object);
            (tail.RemovesItself, rocket.LocalScale) = (true, default);
            // By now the tail hangs under Object, so its last sparks outlive the rocket, which is
            // shrunk to nothing and destroyed.
            tail.Stop();
            rocket.Destroy();
        });
        rocket.TurnTo(new(0, 0, Calc.SignedAngle(Vector3.UnitY, goal - rocket.Position, Vector3.UnitZ)), 0);
    }
}
