namespace Places.Games.Music.RhythmGame;

/// <summary>What reaches him with one beat.</summary>
public sealed class RhythmGameRow : Component
{
    /// <summary>How high a prize in the air hangs until it takes his height.</summary>
    const float prizeY = 2;

    public Template Platform { get; set; } = null!;
    public Template AirPrize { get; set; } = null!;
    public Material platformMaterial { get; set; } = null!;
    public SceneObject character { get; set; } = null!;
    public List<SceneObject> Cubes { get; private set; } = [];
    public int index { get; set; }
    /// <summary>The marker for which it was made.</summary>
    public int tactIndex { get; set; }
    public bool AirRow { get; set; }
    public float cubeSize { get; set; }
    public RhythmGameJumpType jumpType { get; set; }
    public float jumpEndRange { get; set; }
    public bool jumpEndInited { get; set; }
    public bool jumpEndComplete { get; set; }
    /// <summary>How far it lies from where the whole way began.</summary>
    public float rangeFromStart { get; set; }

    public void SpawnInside(IReadOnlyList<RhythmGameIslandInfo> plans)
    {
        Cubes = [];
        foreach (var plan in plans)
        {
            var thing = (plan.IsAir ? AirPrize : Platform).Create(Object);
            thing.Name = plan.IsAir ? $"prize{index}" : $"island_{index}";
            thing.LocalPosition = new(plan.xPos, plan.IsAir ? prizeY : 0, 0);
            Cubes.Add(thing);
            if (plan.IsAir)
            {
                if (thing.Get<RhythmGamePrize>() is { } prize) (prize.isAirPrize, prize.pivot) = (true, character.Get<CharacterPivot>()!.HandsCenter);
                continue;
            }
            thing.LocalScale *= cubeSize;
            thing.Get<RhythmGameCube>()?.SetMaterial(platformMaterial);
            thing.Get<RhythmGamePrizeContainer>()?.SpawnPrize(plan.prize);
            thing.Get<RhythmGamePushableObject>()?.alternativePlatform = plan.alternative;
        }
    }

    public void SetSafeZone()
    {
        foreach (var island in Cubes)
        {
            if (island.Get<RhythmGamePushableObject>() is not { } platform) continue;
            platform.outerCollideRadius = RhythmGamePushableObject.Safe;
            platform.EnableForceField(true);
        }
    }

    public void Clear()
    {
        foreach (var thing in Cubes) thing.Alive()?.Destroy();
        Cubes = [];
    }

    public void Move(float dx, float dy, float dz) => Object.Position += new Vector3(dx, dy, dz);
}
