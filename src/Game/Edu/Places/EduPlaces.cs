namespace Game.Edu.Places;

/// <summary>Which place belongs to which exercise.</summary>
public static class EduPlaces
{
    public static EduPlace Of(string? gameName) => gameName switch
    {
        "sameDifferent.check" => new SleepyGrass(),
        "sameDifferent.educational.1" => new PuddleBoats(),
        "sameDifferent.educational.2" => new LanternTree(),
        "sameDifferent.control" => new WindyHill(),
        "amount1to3.check" => new WaterHole(),
        "amount1to3.educational.1" => new VavosGate(),
        "amount1to3.educational.2" => new MeerkatTowers(),
        "amount1to3.control" => new MonkeyTree(),
        "amount1to5.check" => new LongTable(),
        "amount1to5.educational.1" => new RiverLunch(),
        "amount1to5.educational.2" => new PhotoLine(),
        "amount1to5.control" => new Nests(),
        "amount6to10.check" => new SingingStones(),
        "amount6to10.educational.1" => new CrocodileBirthday(),
        "amount6to10.educational.2" => new FlowerWreath(),
        "numbers1to5.check" => new BusStop(),
        "numbers1to5.educational.1" => new NumberTrain(),
        "numbers1to5.educational.2" => new SandPit(),
        "numbers1to5.control" => new NightCamp(),
        "numbers6to10.educational.1" => new StarNet(),
        "numbers6to10.educational.2" => new LilyPond(),
        "amount6to10.educational.3" => new StrawBed(),
        "amount6to10.control" => new OpenAirCinema(),
        "numbers6to10.check" => new BalloonMorning(),
        "numbers6to10.educational.3" => new Choir(),
        "numbers6to10.control" => new Harbour(),
        "stars" => new StarSky(),
        _ => new EduPlace()
    };
}
