/*
 * Turns a Town's tiles into a scene under one root object and returns that root, with light,
 * houses, cars, the postman and the cameras. Build runs the steps, and their order matters:
 * PutRoads makes the CarsGameLevel, and the later steps fill it. The headlight and the postman are
 * placed by the postman's car, and the intro camera by the postman, so each must come after what
 * it leans on. Places come from Town.Place, with the town's middle at zero and negative Z towards
 * the viewer.
 */
using Game.Characters.Looks;
using Places.Games.Vehicles.Shared.Town;

namespace Places.Games.Vehicles.CarsGame;

/// <summary>Builds a town to look at, with its cars, and with the places for the camera.</summary>
static class TownBuilder
{
    /// <summary>
    /// The upright angle of view in degrees. PutCameras reckons its distance with it, so a picture
    /// taken with another angle would not frame the town as planned.
    /// </summary>
    public const float Lens = 26;
    const float Pitch = 50;
    /// <summary>The top of the highest roof.</summary>
    const float Tallest = 0.95f;
    /// <summary>The part of the picture that is free for the town, from -1 to 1.</summary>
    const float Lowest = -0.58f, Highest = 0.68f;

    /// <param name="postman">He stands beside his car.</param>
    public static SceneObject Build(Town town, SceneObject postman)
    {
        var all = new SceneObject("Town");
        var light = TownLight.At(town.Hour);
        light.Put(all);
        var level = town.PutRoads(all);
        TownRoads.Put(all, town);
        foreach (var (x, y, sign) in town.Tiles) Put(all, town, light, x, y, sign);
        TownFields.Put(all, town, light);

        // Way[0] is the direction the car faces at the start and not a card, so PutRoads counts
        // Way.Count - 1 commands. An empty way would throw here; ReadAll leaves such towns out.
        level.PlayerCar = PutCar(all, town, Town.Start, town.Way[0], TownCar.Create("#FFD04A", "#F0703F", mail: true), level.borderSize);
        level.PlayerCar.Get<CarsGameCar>()!.playerCar = true;
        level.EndGameEffect = new SceneObject("Party", all) { LocalPosition = town.Place(Town.Goal) + new Vector3(0, 0.1f, 0), LocalScale = new(0.16f), Active = false };
        level.EndGameEffect.Add<ParticleSource>(p => { Recipes.Confetti(p); p.PlaysItself = false; });
        if (town.OtherWay.Count > 0) level.EnemyCar = PutIceCream(all, town, level.borderSize);
        if (light.Dark) PutLamps(all, town, level.PlayerCar);
        PutPostman(level, postman);
        PutCameras(level, town);
        return all;
    }

    static void Put(SceneObject all, Town town, TownLight light, int x, int y, char sign)
    {
        // The number picks shape and colours from the place alone, so a town looks the same each
        // time. One step in x adds 3 and one in y adds 5, neither a multiple of 4 or 6, so houses
        // side by side differ in both.
        var (place, number) = (town.Place(x, y), x * 3 + y * 5);
        // Signs without a case, such as '#', 'S' or '.', add nothing here.
        switch (sign)
        {
            case 'h': TownHouses.Put(all, place, number, light.Dark).Answers(Sounds.Knock_1); break;
            case 'p': TownHouses.PutPostOffice(all, place, light.Dark).Answers(Sounds.BellRing); break;
            case 'D':
                // The house moves back by 0.1 to make room for the resident, who stands right of
                // the door at the front of the tile, towards the goal just below it.
                TownHouses.Put(all, place + new Vector3(0, 0, 0.1f), number, light.Dark).Answers(Sounds.Knock_2);
                Resident.Put(all, town.Resident, place + new Vector3(0.3f, 0, -0.36f));
                break;
            case 't':
                TownPlants.Tree(all, place + new Vector3(-0.16f, 0, -0.02f), 0.92f, number % 2 == 0).Answers(Sounds.Rustle);
                TownPlants.Tree(all, place + new Vector3(0.24f, 0, -0.2f), 0.68f, number % 2 == 1).Answers(Sounds.Rustle);
                break;
            case 'f': TownPlants.Flowers(all, place, number).Answers(Sounds.Flower_1); break;
            case '+': TownRoads.PutStar(all, place); break;
            case '~': TownRoads.PutPuddle(all, place); break;
            case 'w': TownPlants.Pond(all, place).Answers(Sounds.Quack_1); break;
        }
    }

    /// <summary>
    /// The start sign picks the side of the road: S adds lane to the left, another sign takes it
    /// away. With Up the way is (0, 0, 1) and left is (-1, 0, 0), so the postman's car stands at x
    /// - lane with a turn of 0.
    /// </summary>
    static SceneObject PutCar(SceneObject all, Town town, char start, CarsGameDirection first, SceneObject car, float lane)
    {
        TownCar.Touches(car).MoveUnder(all, keepWorld: false);
        var (way, turn) = first switch
        {
            CarsGameDirection.Left => (new Vector3(-1, 0, 0), -90),
            CarsGameDirection.Up => (new Vector3(0, 0, 1), 0),
            CarsGameDirection.Right => (new Vector3(1, 0, 0), 90),
            _ => (new Vector3(0, 0, -1), 180)
        };
        // The postman keeps left, the other car right.
        var left = new Vector3(-way.Z, 0, way.X);
        (car.LocalPosition, car.LocalAngles) = (town.Place(start) + left * (start == Town.Start ? lane : -lane), new(0, turn, 0));
        return car;
    }

    /// <summary>Zuri brings ice cream. She stands in her car, because then one sees more of her.</summary>
    static SceneObject PutIceCream(SceneObject all, Town town, float lane)
    {
        // OtherWay[0] needs a way that is not empty, which Build checks before it calls.
        var car = PutCar(all, town, Town.OtherStart, town.OtherWay[0], TownCar.Create("#B9A2F5", "#FF8FB8", mail: false), lane);
        var driver = Playmate.Create(new Zuri(), new(0, 0.12f, -0.04f), 0.9f, car.Find("Body"));
        // Clears the turn that Create may have given her, so that she looks where the car's body
        // points.
        driver.Object.LocalAngles = default;
        var cone = new SceneObject("Ice", car.Find("Body")) { LocalPosition = new(0, 0.5f, -0.4f) };
        // Turned upside down, so that the tip points down and the balls lie on the wide end.
        cone.Show("Cone", Forms.Cone(0.1f, 0.24f, 0, 0.01f, 16), default, "#E9A95C", ink: 2).LocalAngles = new(180, 0, 0);
        foreach (var (x, y, color) in new[] { (-0.05f, 0.15f, "#FFB3CD"), (0.06f, 0.16f, "#FFF3D0"), (0, 0.25f, "#A6EFC8") }) cone.Show("Ball", Forms.Ball(0.085f, 16), new(x, y, 0), color, ink: 2);
        return car;
    }

    /// <summary>At night there is light before the post office, at the door of who waits, and before the car.</summary>
    static void PutLamps(SceneObject all, Town town, SceneObject car)
    {
        // Place gives the first tile with the sign, or the town's middle when there is none. The
        // second lamp hangs 0.3 behind the goal, on the side of the door.
        foreach (var place in new[] { town.Place('p') + new Vector3(0, 0.5f, -0.6f), town.Place(Town.Goal) + new Vector3(0, 0.5f, 0.3f) }) Lamp(new("Lamp", all) { LocalPosition = place }, 1.5f);
        // It hangs under the car, so it drives and turns with it.
        Lamp(new("Headlight", car) { LocalPosition = new(0, 0.4f, 1.1f) }, 1.1f);

        static void Lamp(SceneObject lamp, float reach) => lamp.Add<Light>(l => (l.Kind, l.Color, l.Reach, l.Strength) = (LightKind.Lamp, Color.Of("#FFD28A"), reach, 0.45f));
    }

    /// <summary>Before the drive he stands beside his car and tells whose mail it is.</summary>
    static void PutPostman(CarsGameLevel level, SceneObject postman)
    {
        level.Character = postman.Get<CharacterBehaviorController>();
        (postman.LocalScale, postman.Position, postman.Angles) = (new(TownCar.Size), level.PlayerCar.Position + new Vector3(0.1f, 0, -0.48f), new(0, 180, 0));
        (level.Character!.SavedState.Position, level.Character.SavedState.ForwardLook) = (postman.Position, postman.Forward);
    }

    static void PutCameras(CarsGameLevel level, Town town)
    {
        var all = level.Object;
        var turn = Turns.Of(Pitch, 0, 0);
        // half is half the picture's height at distance 1, about 0.23 for 26 degrees. Times a
        // distance it changes picture units into units of the town.
        var (ahead, half) = (turn.Apply(Vector3.UnitZ), MathF.Tan(Lens / 2 * Calc.ToRadians));
        var whole = level.StaticCamera = new SceneObject("StaticCamera", all) { Turn = turn };
        // As near as possible, with all of the town above the cards.
        var (wide, deep) = (town.Width / 2f, town.Height / 2f);
        // Seen from above, the near edge on the ground is lowest in the picture and the far roofs
        // are highest, so these four corners are enough. deep - 0.5 is the middle of the last row,
        // where its roofs stand.
        Vector3[] corners = [new(-wide, 0, -deep + 0.1f), new(wide, 0, -deep + 0.1f), new(-wide, Tallest, deep - 0.5f), new(wide, Tallest, deep - 0.5f)];
        // Goes back in steps of 0.1 until the town fits. If it never does, the camera stays at the
        // last distance tried, just about 30.
        for (var distance = 5f; distance < 30; distance += 0.1f)
        {
            whole.Position = -ahead * distance;
            var (low, high) = (corners.Min(c => Seen(c).Y), corners.Max(c => Seen(c).Y));
            // Shifts the camera along its own up, so that the town's middle comes near the middle
            // of the free band, 0.05. A town centred at 0.25 from distance 10 lifts the camera by
            // 0.2 * 10 * 0.23 = 0.46, and so sinks in the picture.
            whole.Position += turn.Apply(Vector3.UnitY) * ((low + high) / 2 - (Lowest + Highest) / 2) * distance * half;
            if (high - low < Highest - Lowest && corners.All(c => MathF.Abs(Seen(c).X) < 0.96f)) break;
        }
        level.IntroCamera = new SceneObject("IntroCamera", all) { Position = level.Character!.Object.Position + new Vector3(0.32f, 0.78f, -2.35f), Angles = new(10, 0, 0) };
        level.FollowCamera = new SceneObject("FollowCamera", all) { Position = level.PlayerCar.Position + new Vector3(0, 3.7f, -3.2f), Angles = new(45, 0, 0) };

        // Where a point is in the picture: from -1 to 1.
        Vector2 Seen(Vector3 point)
        {
            // Uses the camera's place at the moment of the call, so Position must be set before.
            // The sides are scaled by the screen's shape, which is read only while the town is
            // built.
            var seen = whole.ToLocal(point);
            return new Vector2(seen.X * Screen.Height / Screen.Width, seen.Y) / (seen.Z * half);
        }
    }
}
