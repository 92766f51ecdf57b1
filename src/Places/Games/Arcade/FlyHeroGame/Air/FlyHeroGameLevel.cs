/*
 * Carries one piece of the endless sky, the components that vary what is in it, and a follower
 * that keeps a little ahead of the flier. FlyHeroGameBackground creates a piece, sets its index
 * and Pos, and then passes on the patrol speeds, which the piece hands to its two lists. The
 * random components and the boosts choose once, when they wake or start, while the follower works
 * in each step.
 */
using Game.Effects.Followers;

namespace Places.Games.Arcade.FlyHeroGame.Air;

/// <summary>A piece of sky, with all that flies in it.</summary>
public sealed class FlyHeroGameLevel : Component
{
    /// <summary>
    /// Which template in the background's levels it was made from, not its place in the sky.
    /// GetLevelProbability compares it to recognise repeated kinds.
    /// </summary>
    public int index { get; set; }
    /// <summary>
    /// The template has to bring it along, since the background lays the pieces end to end by it as
    /// soon as they are created.
    /// </summary>
    public float Width { get; set; }
    public float Height { get; set; } = 12.5f;
    /// <summary>
    /// X is the left edge on both sides of the sky: with a width of 20 the first piece on the right
    /// has 0, the first on the left -20.
    /// </summary>
    public Vector2 Pos { get; set; }
    public int HeightLvl { get; private set; }
    public List<SceneObject> balloons { get; set; } = [];
    public List<PatrollEffect> obstaclePatrols { get; set; } = [];
    public List<PatrollEffect> prizePatrols { get; set; } = [];

    public void SetObstacleSpeed(float speed)
    {
        foreach (var patrol in obstaclePatrols) patrol.speed = speed;
    }

    public void SetPrizeSpeed(float speed)
    {
        foreach (var patrol in prizePatrols) patrol.speed = speed;
    }

    public void SetHeightLvl(int value) => HeightLvl = value;

    public void DisableBalloons()
    {
        // A balloon may have been destroyed by now, so those that are gone are passed over.
        foreach (var balloon in balloons) balloon.Alive()?.Active = false;
    }
}

/// <summary>Now and then there is something in a piece of sky that helps him for a while.</summary>
public sealed class FlyHeroGameLevelBoostControl : Component
{
    public SceneObject? speedBoost { get; set; }
    public SceneObject? magnetBoost { get; set; }
    public float speedBoostSpawnChance { get; set; } = 0.1f;
    public float magnetBoostSpawnChance { get; set; } = 0.1f;
    public bool spawnSpeedBoost { get; set; }
    public bool spawnMagnetBoost { get; set; }

    public override void OnStart()
    {
        // The magnet gets its draw only if the speed boost is not allowed or has lost, so a piece
        // never wakes both here. With both allowed at 0.1 and even draws from 0 to 1, the magnet
        // comes in 0.9 * 0.1 = 0.09 of the pieces.
        if (spawnSpeedBoost && World.Luck.Float() <= speedBoostSpawnChance) speedBoost?.Active = true;
        else if (spawnMagnetBoost && World.Luck.Float() <= magnetBoostSpawnChance) magnetBoost?.Active = true;
    }
}

/// <summary>Follows somebody who flies, and looks a little ahead of him.</summary>
public sealed class FlyHeroGameCameraPositionSetter : Component
{
    float xOffset;

    public SceneObject FollowTarget { get; set; } = null!;
    public SceneObject LowBorder { get; set; } = null!;
    public SceneObject HighBorder { get; set; } = null!;
    /// <summary>How many seconds ahead it looks.</summary>
    public float HorizontalSpeedModifier { get; set; } = 0.35f;
    /// <summary>In units per second.</summary>
    public float xOffsetChangeSpeed { get; set; } = 4;

    public override void OnStep()
    {
        if (FollowTarget.Alive() is not { } target) return;
        // At 10 units per second it aims 3.5 units ahead, and at a change of 4 per second it takes
        // 0.875 seconds to get there from 0. Without a Body the offset glides back to 0.
        xOffset = Calc.MoveTowards(xOffset, (target.Get<Body>()?.Velocity.X ?? 0) * HorizontalSpeedModifier, xOffsetChangeSpeed * Clock.StepTime);
        // Math.Clamp throws if the low border lies above the high one. Only the height is limited,
        // x follows freely.
        Object.Position = new(target.Position.X + xOffset, Math.Clamp(target.Position.Y, LowBorder.Position.Y, HighBorder.Position.Y), target.Position.Z);
    }
}

/// <summary>Looks different each time.</summary>
public sealed class FlyHeroGameRandomMesh : Component
{
    public List<Mesh> meshes { get; set; } = [];
    public List<Material> materials { get; set; } = [];

    public override void OnStart()
    {
        // An empty list leaves the model's own mesh or material as it is.
        if (Object.Get<Model>() is not { } model) return;
        if (meshes.Count > 0) model.Mesh = World.Looks.Of(meshes);
        if (materials.Count > 0) model.Material = World.Looks.Of(materials);
    }
}

/// <summary>Is another thing each time.</summary>
public sealed class FlyHeroGameRandomObject : Component
{
    public List<Template> templates { get; set; } = [];

    public override void OnWake()
    {
        // The new thing hangs below this object and lies exactly on it, whatever position its
        // template had.
        if (templates.Count > 0) World.Looks.Of(templates).Create(Object).LocalPosition = default;
    }
}
