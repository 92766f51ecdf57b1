using Places.Games.Vehicles.Shared.Town;

namespace Places.Games.Vehicles.CarsGame;

/// <summary>Builds a town to look at, with its cars, and with the places for the camera.</summary>
static class TownBuilder
{
    const float Lens = 26, Pitch = 50;

    /// <param name="postman">He stands beside his car.</param>
    public static SceneObject Build(Town town, SceneObject postman)
    {
        var all = new SceneObject("Town");
        var light = TownLight.At(town.Hour);
        light.Put(all);
        var level = town.PutRoads(all);
        TownRoads.Put(all, town);
        foreach (var (x, y, sign) in town.Tiles) Put(all, town, light, x, y, sign);
        PutSurroundings(all, town);

        level.PlayerCar = PutCar(all, town, Town.Start, town.Way[0], TownCar.Create("#FFD04A", "#F0703F", mail: true), level.borderSize);
        level.PlayerCar.Get<CarsGameCar>()!.playerCar = true;
        level.EndGameEffect = new SceneObject("Party", all) { LocalPosition = town.Place(Town.Goal) + new Vector3(0, 0.1f, 0), LocalScale = new(0.16f), Active = false };
        level.EndGameEffect.Add<ParticleSource>(p => { Recipes.Confetti(p); p.PlaysItself = false; });
        PutPostman(level, postman);
        PutCameras(level, town);
        return all;
    }

    static void Put(SceneObject all, Town town, TownLight light, int x, int y, char sign)
    {
        var (place, number) = (town.Place(x, y), x * 3 + y * 5);
        switch (sign)
        {
            case 'h': TownHouses.Put(all, place, number, light.Dark).Answers(Sounds.Knock_1); break;
            case 'p': TownHouses.PutPostOffice(all, place, light.Dark).Answers(Sounds.BellRing); break;
            case 'D':
                TownHouses.Put(all, place + new Vector3(0, 0, 0.1f), number, light.Dark).Answers(Sounds.Knock_2);
                Resident.Put(all, town.Resident, place + new Vector3(0.3f, 0, -0.36f));
                break;
            case 't':
                TownPlants.Tree(all, place + new Vector3(-0.16f, 0, 0.1f), 1.05f, number % 2 == 0).Answers(Sounds.Rustle);
                TownPlants.Tree(all, place + new Vector3(0.26f, 0, -0.14f), 0.75f, number % 2 == 1).Answers(Sounds.Rustle);
                break;
            case 'f': TownPlants.Flowers(all, place, number).Answers(Sounds.Flower_1); break;
            case 'w': TownPlants.Pond(all, place).Answers(Sounds.Quack_1); break;
        }
    }

    /// <summary>The country around the town, out to the edges of the widest picture.</summary>
    static void PutSurroundings(SceneObject all, Town town)
    {
        var (wide, deep) = (town.Width / 2f + 0.5f, town.Height / 2f + 0.5f);
        var chance = new Chance((ulong)(town.Hour * 10));
        for (var i = 0; i < 34; i++)
        {
            var place = new Vector3(chance.Float(-9, 9), 0, chance.Float(-3.2f, 7));
            if (MathF.Abs(place.X) < wide && MathF.Abs(place.Z) < deep) continue;
            if (i % 3 == 0) TownPlants.Flowers(all, place, i);
            else TownPlants.Tree(all, place, chance.Float(0.8f, 1.3f), i % 4 == 1);
        }
    }

    static SceneObject PutCar(SceneObject all, Town town, char start, CarsGameDirection first, SceneObject car, float lane)
    {
        car.MoveUnder(all, keepWorld: false);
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
        var (ahead, half) = (turn.Apply(Vector3.UnitZ), MathF.Tan(Lens / 2 * Calc.ToRadians));
        var whole = level.StaticCamera = new SceneObject("StaticCamera", all) { Turn = turn };
        // As near as possible, with all of the town above the cards.
        for (var distance = 6f; distance < 30; distance += 0.1f)
        {
            whole.Position = -ahead * distance - turn.Apply(Vector3.UnitY) * distance * half * 0.2f;
            var (wide, deep) = (town.Width / 2f, town.Height / 2f);
            if (new[] { new Vector3(-wide, 0, -deep), new Vector3(wide, 0, -deep), new Vector3(-wide, 0.8f, deep), new Vector3(wide, 0.8f, deep) }.All(Seen)) break;
        }
        level.IntroCamera = new SceneObject("IntroCamera", all) { Position = level.Character!.Object.Position + new Vector3(0.25f, 0.72f, -2.1f), Angles = new(11, 0, 0) };
        level.FollowCamera = new SceneObject("FollowCamera", all) { Position = level.PlayerCar.Position + new Vector3(0, 3.3f, -3.3f), Angles = new(45, 0, 0) };

        bool Seen(Vector3 point)
        {
            var seen = whole.ToLocal(point);
            var (x, y) = (seen.X / (seen.Z * half * Screen.Width / Screen.Height), seen.Y / (seen.Z * half));
            return MathF.Abs(x) < 0.97f && y is > -0.6f and < 0.84f;
        }
    }
}
