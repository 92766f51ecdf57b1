using Game.Audio;
using Game.Characters.Commands;
using Game.Characters.Friends;
using Game.Characters.Walls;
using Game.Core.Start;

namespace Game.Characters.Playground;

/// <summary>
/// A little open-air stage on which the four friends show all that they have learned. They look at fingers, come to where one points, and do what the
/// buttons say. Whoever teaches them something new adds a button to the <see cref="Desk"/>.
/// </summary>
public sealed class Playground : Scene
{
    /// <summary>How far the friends stand before the camera.</summary>
    const float Depth = 5.7f;
    internal const float FloorWidth = 4, FloorDepth = 1.6f;

    static readonly (CharacterNamesEnum Name, float X, float Z)[] Places =
        [(CharacterNamesEnum.Zuri, -1.25f, 0.1f), (CharacterNamesEnum.Zimble, -0.42f, -0.25f), (CharacterNamesEnum.Vavo, 0.48f, 0.2f), (CharacterNamesEnum.Red, 1.28f, -0.2f)];

    public override void Build()
    {
        var eye = Put("Camera").Add<Camera>(c =>
        {
            (c.Object.Position, c.Object.Angles) = (new(0, 1.42f, -Depth), new(9.5f, 0, 0));
            (c.FieldOfView, c.Backdrop) = (26, Backdrop.Sky);
        });
        BringServices();
        Scenery.Put(Put("Scenery"));
        Edges(eye);

        Put("Characters").Add<CharactersService>();
        Put("Paragraphs").Add<ParagraphsService>();
        var troupe = Put("Troupe").Add<Troupe>();
        foreach (var (name, x, z) in Places)
        {
            var friend = Cast.Of(name).Create();
            (friend.Position, friend.Angles) = (new(x, 0, z), new(0, 180 + x * 6, 0));
            friend.Add<Curiosity>();
            friend.Add<TapGiggle>();
            troupe.Friends.Add(friend.Get<CharacterAnimationController>()!);
        }
        Floor(troupe);
        var light = Put("Light").Add<SceneLightService>(l => l.characterNightRenders = [.. troupe.Friends.Select(f => f.Object.Get<CharacterNightRender>()!)]);
        light.Object.Add<NightFall>();
        var (stool, box) = (Put("Stool"), Put("ToyBox"));
        (stool.Position, box.Position) = (new(-1.82f, 0, 0), new(1.88f, 0, 0.35f));
        Scenery.Stool(stool);
        Scenery.Box(box);
        Desk.Put(Put("Buttons"), troupe, light, new(troupe, stool, box));
    }

    /// <summary>Without the root scene the stage brings what it needs itself.</summary>
    void BringServices()
    {
        StandAlone.Put();
        if (ServiceLocator.Resolve<AudioService>() is null) Put("Voices").Add<AudioService>();
        if (ServiceLocator.Resolve<MusicService>() is null) Put("Music").Add<MusicService>();
        if (ServiceLocator.Resolve<DirtService>() is null) Put("Dirt").Add<DirtService>();
    }

    void Floor(Troupe troupe)
    {
        var floor = Put("Floor");
        floor.Layer = Layers.Named("Ground");
        floor.Add<BoxShape>(b => (b.Center, b.Size) = (new(0, -0.5f, 5), new(40, 1, 20)));
        floor.Add<WalkFloor>(f => f.Areas = [WalkFloor.Box(0, 0.15f, FloorWidth, FloorDepth)]);
        floor.Add<CallingFinger>(c => c.Troupe = troupe);
    }

    /// <summary>What is dragged or thrown stays in the picture.</summary>
    void Edges(Camera eye)
    {
        SceneObject Wall(FrustumSide side, Vector3 outwards, Vector3 size)
        {
            var wall = Put($"{side}Wall");
            wall.Layer = Layers.Named("IgnoreRaycast");
            // Its inner face is the edge of the screen.
            wall.Add<BoxShape>(b => (b.Center, b.Size) = (outwards * size / 2, size));
            wall.Add<Body>(b => b.Kind = BodyKind.Kinematic);
            wall.Add<FrustumWall>(w => w.side = side);
            return wall;
        }
        Put("Edges").Add<FrustumPhysics>(f =>
        {
            (f.camera, f.distance) = (eye, Depth);
            (f.left, f.right) = (Wall(FrustumSide.Left, -Vector3.UnitX, new(1, 12, 6)), Wall(FrustumSide.Right, Vector3.UnitX, new(1, 12, 6)));
            (f.top, f.bottom) = (Wall(FrustumSide.Top, Vector3.UnitY, new(12, 1, 6)), Wall(FrustumSide.Bottom, -Vector3.UnitY, new(12, 1, 6)));
        });
    }
}
