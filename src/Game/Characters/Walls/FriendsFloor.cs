namespace Game.Characters.Walls;

/// <summary>The ground on which friends walk, and walls at the edges of the screen, which keep dragged and thrown friends in the picture.</summary>
public static class FriendsFloor
{
    /// <param name="depth">The distance from the camera to the friends.</param>
    public static SceneObject Put(Scene scene, Camera eye, float depth, float width = 4.4f, float breadth = 1.6f)
    {
        var floor = scene.Put("Floor");
        floor.Layer = Layers.Named("Ground");
        // It continues behind the camera, so that things that roll there don't fall for ever.
        floor.Add<BoxShape>(b => (b.Center, b.Size) = (new(0, -0.5f, 5), new(40, 1, 40)));
        floor.Add<WalkFloor>(f => f.Areas = [WalkFloor.Box(0, 0.15f, width, breadth)]);

        scene.Put("Edges").Add<FrustumPhysics>(f =>
        {
            (f.camera, f.distance) = (eye, depth);
            (f.left, f.right) = (Wall(FrustumSide.Left, -Vector3.UnitX, new(1, 12, 6)), Wall(FrustumSide.Right, Vector3.UnitX, new(1, 12, 6)));
            (f.top, f.bottom) = (Wall(FrustumSide.Top, Vector3.UnitY, new(12, 1, 6)), Wall(FrustumSide.Bottom, -Vector3.UnitY, new(12, 1, 6)));
        });
        return floor;

        SceneObject Wall(FrustumSide side, Vector3 outwards, Vector3 size)
        {
            var wall = scene.Put($"{side}Wall");
            wall.Layer = Layers.Named("IgnoreRaycast");
            // Its inner face is the edge of the screen.
            wall.Add<BoxShape>(b => (b.Center, b.Size) = (outwards * size / 2, size));
            wall.Add<Body>(b => b.Kind = BodyKind.Kinematic);
            wall.Add<FrustumWall>(w => w.side = side);
            return wall;
        }
    }
}
