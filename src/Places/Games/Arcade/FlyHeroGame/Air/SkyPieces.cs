using System.Globalization;
using Game.Effects.Followers;
using Places.Games.Arcade.FlyHeroGame.Flight;

namespace Places.Games.Arcade.FlyHeroGame.Air;

/// <summary>Reads what pieces of sky look like from a text, a line for each: <c>arc 2 2.4, star 6.5 1.6, balloon 8.6 2~4.6</c></summary>
static class SkyPieces
{
    const float Width = 20;
    /// <summary>The stars of a row, and units between them.</summary>
    const int Stars = 6;
    const float Apart = 0.8f, Bend = 2;

    /// <param name="kinds">What stands behind the words of the text.</param>
    public static List<Template> Read(string text, IReadOnlyDictionary<string, Template> kinds) =>
    [
        .. text.Split('\n').Select(line => line.Trim()).Where(line => line.Length > 0 && line[0] != '#')
            .Select((line, i) => new Template($"Sky{i + 1}", () => Build(line, kinds)))
    ];

    static SceneObject Build(string line, IReadOnlyDictionary<string, Template> kinds)
    {
        var all = new SceneObject("Sky");
        var piece = all.Add<FlyHeroGameLevel>(l => l.Width = Width);
        foreach (var words in line.Split(',').Select(thing => thing.Split(' ', StringSplitOptions.RemoveEmptyEntries)))
        {
            if (words is not [var kind, var right, var up] || !Number(right, out var x) || !Number(up.Split('~')[0], out var y))
            {
                Log.Warning($"A piece of sky has something that nobody understands: {string.Join(' ', words)}");
                continue;
            }
            if (kind is "arc" or "bowl")
            {
                for (var i = 0; i < Stars; i++) Put("star", x + i * Apart, y + Bend * MathF.Sin(MathF.PI * i / (Stars - 1)) * (kind == "arc" ? 1 : -1));
                continue;
            }
            if (Put(kind, x, y) is not { } thing) continue;
            if (thing.Get<FlyHeroGameObstacle>() is { IsAirObstacle: true }) piece.balloons.Add(thing);
            if (up.Split('~') is [_, var other] && Number(other, out var there)) Patrol(thing, x, y, there);
        }
        return all;

        SceneObject? Put(string kind, float x, float y)
        {
            if (!kinds.TryGetValue(kind, out var template)) return null;
            var thing = template.Create(all);
            thing.LocalPosition = new(x, y, 0);
            if (thing.Get<FlyHeroGameObstacle>() is { buff: not FlyHeroGameBuff.None and var buff }) Offer(thing, buff);
            return thing;
        }

        // Such a thing is there only now and then.
        void Offer(SceneObject thing, FlyHeroGameBuff buff)
        {
            thing.Active = false;
            var offers = all.Get<FlyHeroGameLevelBoostControl>() ?? all.Add<FlyHeroGameLevelBoostControl>(b => b.speedBoostSpawnChance = b.magnetBoostSpawnChance = 0.15f);
            if (buff == FlyHeroGameBuff.Speed) (offers.speedBoost, offers.spawnSpeedBoost) = (thing, true);
            else (offers.magnetBoost, offers.spawnMagnetBoost) = (thing, true);
        }

        void Patrol(SceneObject thing, float x, float from, float to)
        {
            List<SceneObject> path = [new("From", all) { LocalPosition = new(x, from, 0) }, new("To", all) { LocalPosition = new(x, to, 0) }];
            var patrol = thing.Add<PatrollEffect>(p => (p.path, p.autoStart) = (path, true));
            (thing.Get<FlyHeroGameObstacle>() is { isPrize: true } ? piece.prizePatrols : piece.obstaclePatrols).Add(patrol);
        }
    }

    static bool Number(string text, out float number) => float.TryParse(text, CultureInfo.InvariantCulture, out number);
}
