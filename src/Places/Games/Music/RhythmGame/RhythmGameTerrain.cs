using Game.Audio.Rhythm;
using Places.Games.Music.Shared;

namespace Places.Games.Music.RhythmGame;

/// <summary>How he reaches a row: the farther it is, the longer he stays in the air.</summary>
public enum RhythmGameJumpType { None, Short, Long, Salto, Fly }
public enum RhythmGameIslandPrizeTypeEnum { Null, Prize, Obstacle, BigPrize }

/// <summary>A pattern of islands that follow each other: how far to the right each of them lies.</summary>
public sealed record RhythmGameSublevel(params float[] poses) { public float weight { get; init; } = 1; }

/// <summary>What will stand in a row.</summary>
public sealed record RhythmGameIslandInfo(float xPos, RhythmGameIslandPrizeTypeEnum prize = RhythmGameIslandPrizeTypeEnum.Null, bool IsAir = false, bool alternative = false);

/// <summary>
/// The sea of islands. He stays where he is, and the rows come towards him, a cube with each beat. Each is made as many beats before its marker as it has cubes to go, so it reaches him on the beat.
/// </summary>
public sealed class RhythmGameTerrain : Component
{
    const int backCount = 3, minimumSpawnRange = 2, bigPrizeRangeMax = 15;
    const float cubeSizeMultiplier = 1, width = 7, DecorSpawnZoneWidth = 2.2f, DecorsGoneBehind = 10;

    RhythmService rhythmService = null!;
    RhythmGameRow? previousRow;
    RhythmGameSublevel? currentLevel;
    readonly List<SceneObject> spawnedDecors = [];
    int currentIndex, lastContactIndex = -1, currentLevelIndex, safeZoneLeft, nextBigPrize, bigPrizeRange;
    float currentLevelOffset, passedRange, spawnAmplitude = 0.5f, prizeSpawnRate = 0.2f;

    public Template Platform { get; set; } = null!;
    public Template AirPrize { get; set; } = null!;
    public List<Material> PlatformMaterials { get; set; } = [];
    public List<Template> Decors { get; set; } = [];
    public List<RhythmGameSublevel> levels { get; set; } = [];
    /// <summary>Where he lands.</summary>
    public SceneObject StartPosition { get; set; } = null!;
    /// <summary>It stays behind like everything else.</summary>
    public SceneObject? StartPlatform { get; set; }
    public SceneObject character { get; set; } = null!;
    public RhythmGamePulsingLight? PulsingLight { get; set; }

    /// <summary>In cubes, and in beats: farther than the widest leap of the tunes, or he wouldn't know how to jump.</summary>
    public int SpawnRange { get; set; } = 9;
    public float cubeSize { get; set; } = 1;
    public float MoveSpeed { get; set; }
    public float borderLeft { get; private set; }
    public float borderRight { get; private set; }
    public int currentColorIndex { get; private set; }
    /// <summary>By their numbers; rows that are gone leave an empty place.</summary>
    public List<RhythmGameRow?> Rows { get; } = [];
    public int CurrentWalkIndex => currentIndex - SpawnRange;

    /// <summary>He has to come down now, to be there in time.</summary>
    public Signal<RhythmGameJumpType> OnJumpDownPrepare { get; set; } = new();
    /// <summary>The row is there: how he has come to it, and its marker.</summary>
    public Signal<(RhythmGameJumpType Jump, int Marker)> OnJumpDownComplete { get; set; } = new();

    float Start => StartPosition.Position.Z;

    public void Init()
    {
        rhythmService = ServiceLocator.Resolve<RhythmService>()!;
        var half = cubeSize * (width / 2 - 1);
        (borderLeft, borderRight) = (StartPosition.Position.X - half, StartPosition.Position.X + half);
        if (StartPlatform is { } first) spawnedDecors.Add(first);
        SetSafeZone(3);
    }

    public void SetGameParameters(float difficulty, float prizeSpawnRate) => (spawnAmplitude, this.prizeSpawnRate) = (difficulty / 10, prizeSpawnRate);

    // ---- making ----

    public void CreateIsland(int markerIndex)
    {
        var range = RangeToMarker(markerIndex);
        if (previousRow.Alive() is { } before && MathF.Round(MathF.Abs(before.Object.Position.Z - (Start + range)) / cubeSize) < minimumSpawnRange) return;
        SpawnRow(range, markerIndex, air: false);
    }

    public void CreateAirPrize(int markerIndex) => SpawnRow(RangeToMarker(markerIndex), markerIndex, air: true);

    /// <summary>How far the music still has to go until this marker. After a long frame that is less than the whole range, and the landing falls on the beat all the same.</summary>
    float RangeToMarker(int index) => (rhythmService.musicMarkers[index].position - rhythmService.GetTime()) * MoveSpeed;

    void SpawnRow(float range, int markerIndex, bool air)
    {
        var place = new SceneObject($"row {currentIndex}", StartPosition) { Position = StartPosition.Position + new Vector3(0, 0, range) };
        var row = place.Add<RhythmGameRow>(r =>
        {
            r.tactIndex = markerIndex;
            r.index = currentIndex;
            r.AirRow = air;
            r.rangeFromStart = passedRange + range;
            r.cubeSize = cubeSizeMultiplier;
            (r.Platform, r.AirPrize, r.platformMaterial, r.character) = (Platform, AirPrize, PlatformMaterials[currentColorIndex], character);
        });
        if (currentLevel is null || currentLevelIndex >= currentLevel.poses.Length) ChooseLevel();
        var x = spawnAmplitude * (borderLeft + currentLevelOffset + currentLevel!.poses[currentLevelIndex]);
        var plan = air ? new RhythmGameIslandInfo(x, IsAir: true) : GetNewIslandInfo(row, x);
        var before = Rows.FindLast(static other => other is { AirRow: false });
        var beats = before is null ? int.MaxValue : MathF.Round((row.rangeFromStart - before.rangeFromStart) / cubeSize);
        row.jumpType = beats switch { < 3 => RhythmGameJumpType.Short, < 5 => RhythmGameJumpType.Long, < 9 => RhythmGameJumpType.Salto, _ => RhythmGameJumpType.Fly };
        row.jumpEndRange = (row.jumpType is RhythmGameJumpType.Short or RhythmGameJumpType.Long ? 1 : 4) * rhythmService.melody!.tact * MoveSpeed;
        row.SpawnInside([plan]);
        Rows.Add(row);
        Advance();
        previousRow = row;
        currentLevelIndex++;
        if (safeZoneLeft <= 0) return;
        row.SetSafeZone();
        safeZoneLeft--;
    }

    void Advance()
    {
        currentIndex++;
        var old = currentIndex - backCount - SpawnRange;
        if (old < 0 || Rows[old] is not { } gone) return;
        gone.Clear();
        gone.Object.Destroy();
        Rows[old] = null;
    }

    void ChooseLevel()
    {
        var left = levels.Sum(level => level.weight) * World.Luck.Float();
        currentLevel = levels.Find(level => (left -= level.weight) <= 0) ?? levels[^1];
        currentLevelOffset = World.Luck.Float() * (borderRight - borderLeft - (currentLevel.poses.Max() - currentLevel.poses.Min()));
        currentLevelIndex = 0;
    }

    RhythmGameIslandInfo GetNewIslandInfo(RhythmGameRow row, float x)
    {
        if (bigPrizeRange < 1) (bigPrizeRange, nextBigPrize) = (bigPrizeRangeMax, World.Luck.Int(1, bigPrizeRangeMax));
        bigPrizeRange--;
        nextBigPrize--;
        var prize = World.Luck.Likely(prizeSpawnRate) ? RhythmGameIslandPrizeTypeEnum.Prize : RhythmGameIslandPrizeTypeEnum.Null;
        if (nextBigPrize < 1) (nextBigPrize, prize) = (bigPrizeRangeMax, RhythmGameIslandPrizeTypeEnum.BigPrize);
        // A wide jump to the side earns one, too.
        if (previousRow.Alive() is { AirRow: false, Cubes: [{ } before, ..] } last && MathF.Abs(before.LocalPosition.X - x) > MathF.Abs(last.Object.Position.Z - row.Object.Position.Z) / 2.5f)
            prize = RhythmGameIslandPrizeTypeEnum.BigPrize;
        return new(x, prize);
    }

    public RhythmGameIslandInfo GetExtraIslandX(IReadOnlyList<RhythmGameIslandInfo> infos) => new(infos[0].xPos < 0 ? borderRight : borderLeft);

    /// <summary>Something beside the way.</summary>
    public void CreateDecor()
    {
        if (Decors.Count == 0) return;
        var decor = World.Luck.Of(Decors).Create(StartPosition);
        var aside = cubeSize / 2 + World.Luck.Float() * DecorSpawnZoneWidth;
        decor.Position = new(World.Luck.Likely(0.5f) ? borderLeft - aside : borderRight + aside, StartPosition.Position.Y, Start + cubeSize * SpawnRange);
        spawnedDecors.Add(decor);
    }

    /// <summary>Something that comes along only once.</summary>
    public void Float(SceneObject decor) => spawnedDecors.Add(decor);

    public void ChangeColor() => currentColorIndex = (currentColorIndex + 1) % PlatformMaterials.Count;

    // ---- moving ----

    public void Move(float distance)
    {
        passedRange += distance;
        for (var i = 0; i < Rows.Count; i++)
        {
            if (Rows[i] is not { } row) continue;
            row.Move(0, 0, -distance);
            if (row.index <= lastContactIndex || row.Object.Position.Z > Start + cubeSize / 2) continue;
            lastContactIndex = row.index;
            UpdateColor();
        }
        if (RowAt(lastContactIndex + 1) is { AirRow: false, jumpEndInited: false } next && Start >= next.Object.Position.Z - next.jumpEndRange)
        {
            next.jumpEndInited = true;
            OnJumpDownPrepare.Send(next.jumpType);
        }
        if (RowAt(lastContactIndex) is { AirRow: false, jumpEndComplete: false } reached && reached.Object.Position.Z <= Start)
        {
            reached.jumpEndComplete = true;
            OnJumpDownComplete.Send((reached.jumpType, reached.tactIndex));
        }
        for (var i = spawnedDecors.Count - 1; i >= 0; i--)
        {
            var decor = spawnedDecors[i];
            decor.Position -= new Vector3(0, 0, distance);
            if (decor.Position.Z > Start - DecorsGoneBehind) continue;
            decor.Destroy();
            spawnedDecors.RemoveAt(i);
        }
    }

    public void UpdateColor()
    {
        if (RowAt(lastContactIndex) is { } row) PulsingLight?.UpdateColor(row.platformMaterial.Color);
    }

    // ---- asking ----

    RhythmGameRow? RowAt(int index) => index >= 0 && index < Rows.Count ? Rows[index] : null;

    /// <summary>The next one with islands.</summary>
    RhythmGameRow? NextRow()
    {
        for (var i = lastContactIndex + 1; RowAt(i) is { } row; i++) if (!row.AirRow) return row;
        return null;
    }

    public bool IsAtLastRow => NextRow() is null;
    public int GetRangeToNextRow() => NextRow() is { } row ? (int)MathF.Round((row.Object.Position.Z - Start) / cubeSize) : SpawnRange;
    public RhythmGameJumpType GetNextRowJumpType() => NextRow()?.jumpType ?? RhythmGameJumpType.Fly;
    /// <summary>The x of the next island, if there is one.</summary>
    public float? NextIsland => NextRow()?.Cubes is [{ } island, ..] ? island.Position.X : null;

    public float GetRangeToRow(int markerIndex) => Rows.Find(row => row?.tactIndex == markerIndex) is { } row ? row.Object.Position.Z - Start : SpawnRange;

    public bool HitsPlatform(int markerIndex, out bool goodHit, out bool alternativePlatform)
    {
        foreach (var island in Rows.Find(row => row?.tactIndex == markerIndex)?.Cubes ?? [])
            if (island.Alive()?.Get<RhythmGamePushableObject>() is { } platform && platform.CharacterInRadius(character))
            {
                (goodHit, alternativePlatform) = (platform.CharacterInInnerRadius(character), platform.alternativePlatform);
                return true;
            }
        (goodHit, alternativePlatform) = (false, false);
        return false;
    }

    /// <summary>Where who has fallen is put back.</summary>
    public Vector3 GetCurrentCubeSpawnpoint() => RowAt(lastContactIndex)?.Cubes is [{ } island, ..] && island.Get<RhythmGamePrizeContainer>() is { prizeType: not RhythmGameIslandPrizeTypeEnum.Obstacle }
        ? island.Position : StartPosition.Position;

    public void ClearPrize()
    {
        foreach (var island in RowAt(lastContactIndex)?.Cubes ?? []) island.Get<RhythmGamePrizeContainer>()?.DestroyPrize();
    }

    /// <summary>On the next islands one can't miss.</summary>
    public void SetSafeZone(int count)
    {
        safeZoneLeft = count;
        for (var i = Math.Max(0, lastContactIndex); i <= lastContactIndex + count && RowAt(i) is { } row; i++)
        {
            row.SetSafeZone();
            safeZoneLeft--;
        }
    }
}
