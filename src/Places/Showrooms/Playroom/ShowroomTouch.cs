using Game.Application.Start;
using Game.Characters.Looks;
using Game.Input.Dragging;

namespace Places.Showrooms.Playroom;

/// <summary>
/// A playroom in the evening in which everything reacts to hands: hats to hang up or to put on a friend, a ball and skittles, a cord that lets the stars in,
/// a lamp, and a wagon with a guest. Each thing shows another way to use a finger.
/// </summary>
public sealed class ShowroomTouch : Scene
{
    /// <summary>The lower edge of the wall, and the ground on which the ball lies.</summary>
    const float Skirting = -2.2f, Ground = -3.75f;

    // The depth of things. What is nearer to the child has a smaller number.
    internal const float Wall = 10, Toys = -3, Hats = -4, Wagon = -6, Sky = -8;
    // From back to front.
    internal const int OnWall = -90, Furniture = -40, Near = 20, Night = 50, Bright = 60;

    /// <summary>The visible height of the room. A wide screen shows more wall at the sides, a narrow one more of it above.</summary>
    internal static float High => MathF.Max(10.8f, 19.2f * Screen.Height / Screen.Width);
    /// <summary>The distance from the middle of the room to its side.</summary>
    internal static float Side => High / 2 * Screen.Width / Screen.Height;

    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Pictures/Toys"];

    public override void Build()
    {
        StandAlone.Put();
        Put("Camera").Add<Camera>(c => (c.Flat, c.FlatHeight, c.Object.Position) = (true, High, new(0, 0, -20)));

        var tall = new Vector3(1, High / 10.8f, 1);
        Show(Pictures.PlayroomWall, new(0, Skirting, Wall), OnWall - 5).LocalScale = tall;
        Show(Pictures.PlayroomFloor, new(0, Skirting, Wall), OnWall - 4).LocalScale = tall;
        Show(Pictures.PlayroomRug, new(-1.4f, -4.1f, Wall), OnWall - 3);
        Soft(Show(Pictures.ToyShelf, new(-3.6f, 3, Wall), OnWall), Sounds.Squeak_1);
        var window = Soft(Show(Pictures.StarWindow, new(1.1f, 1.9f, Wall), OnWall), Sounds.Rustle);

        var friend = Game.Characters.Playmate.Create(new Zimble(), new(-3.3f, -4.05f, 1), 3.5f);
        HangHats(friend);
        Put("Stars").Add<StarShower>(s => (s.Window, s.Friend) = (window, friend));
        PutLamp(friend);
        PutBall();
        Put("Wagon").Add<TourWagon>(w => w.Object.Position = new(-0.3f, -4.1f, Wagon));
        EmptyTapController.Put(this);
    }

    /// <summary>Hangs up the hats. There are four of them and three pegs, because the friend can wear one.</summary>
    void HangHats(Game.Characters.Playmate friend)
    {
        var tree = Soft(Show(Pictures.CoatTree, new(-Side + 1.75f, -3.3f, Wall), Furniture), Sounds.Knock_1);
        var rack = Put("Hats").Add<HatRack>(r => r.Friend = friend);
        foreach (var (x, y) in new[] { (-0.92f, 6.1f), (0.96f, 5.16f), (-0.92f, 4.14f) })
            rack.Pegs.Add(new SceneObject("Peg", tree) { LocalPosition = new(x, y, 0) });
        foreach (var (picture, x) in new[] { (Pictures.RackHatPirate, 1.7f), (Pictures.RackHatParty, 3.75f), (Pictures.RackHatStraw, 0) })
        {
            // One hat hangs already, to show what the pegs are for.
            var hat = Show(picture, x > 0 ? new(-Side + x, -4.7f, Hats) : rack.Pegs[1].Position with { Z = Hats }, Near);
            hat.Add<BoxShape>();
            hat.Add<InteractableObject>();
            hat.Add<ActiveObjectAnimationController>();
            hat.Add<Jelly>(j => (j.Softness, j.Tall) = (0.5f, 1.5f));
            rack.Hats.Add(hat.Add<DraggableObject>());
        }
    }

    void PutLamp(Game.Characters.Playmate friend)
    {
        var foot = Soft(Show(Pictures.LampFoot, new(Side - 1.8f, -3.2f, Wall), Furniture), Sounds.Knock_2);
        var shade = Show(Pictures.LampShadeLit, new(Side - 1.8f, 2.75f, Wall - 1), Furniture + 1);
        shade.Name = "Lamp";
        shade.Add<BoxShape>();
        shade.Add<Springy>();
        shade.Add<InteractableObject>();
        shade.Add<ActiveObjectInputHandlersController>(c => c.HandlersGroups = [new(InputHandlersControllerStateEnum.UserBreaking, [InputHandlersTypeEnum.LightSwitchTap])]);
        var glow = Show(Pictures.Glow, new(Side - 1.8f, 2.4f, Sky), Night - 1);
        var night = Show(Pictures.NightSheet, new(0, 0, Sky), Night);
        night.LocalScale = new(1, High / 10.8f, 1);
        shade.Add<RoomLight>(l => (l.Glow, l.Night, l.Friend) = (glow.Get<Sprite>()!, night.Get<Sprite>()!, friend));
    }

    void PutBall()
    {
        // The space for the ball: the floor makes a sound when the ball hits it, and fingers reach through the walls.
        Solid("Floor", "Ground", new(0, Ground - 1, Toys), new(60, 2, 0.5f));
        Solid("Left", "IgnoreRaycast", new(-Side - 1, 0, Toys), new(2, 60, 3));
        Solid("Right", "IgnoreRaycast", new(Side + 1, 0, Toys), new(2, 60, 3));
        Solid("Ceiling", "IgnoreRaycast", new(0, High / 2 + 1, Toys), new(60, 2, 3));

        Put("Ball").Add<PlayBall>(b => b.Object.Position = new(2.6f, Ground + 2.5f, Toys));
        foreach (var (x, color) in new[] { (4.5f, "#FF6B7A"), (5.5f, "#FFC53D"), (6.5f, "#4FC0BE") })
            Put("Skittle").Add<Skittle>(s => (s.Object.Position, s.Band) = (new(x, Ground, Toys), Color.Of(color)));
    }

    void Solid(string name, string layer, Vector3 place, Vector3 size)
    {
        var solid = Put(name);
        (solid.Position, solid.Layer) = (place, Layers.Named(layer));
        solid.Add<BoxShape>(b => b.Size = size);
    }

    internal static SceneObject Show(string picture, Vector3 place, int order, SceneObject? under = null, Color? tint = null)
    {
        var thing = new SceneObject(picture, under) { LocalPosition = place };
        thing.Add<Sprite>(s => (s.Picture, s.Order, s.Tint) = (Media.Find<Picture>(picture), order, tint ?? Color.White));
        return thing;
    }

    /// <summary>Places the shadow of a flying thing. The higher the thing is, the smaller and fainter is the shadow.</summary>
    internal static void Shade(SceneObject shadow, Vector3 of, float half)
    {
        var height = MathF.Max(0, of.Y - half - Ground);
        shadow.Position = new(of.X, Ground, Toys + 0.6f);
        shadow.LocalScale = new(half * 2.1f / (1 + height * 0.25f));
        shadow.Get<Sprite>()!.Tint = Color.White.Fade(0.55f / (1 + height * 0.7f));
    }

    /// <summary>Makes a thing soft and gives it a sound, for things that do nothing else.</summary>
    static SceneObject Soft(SceneObject thing, string sound)
    {
        thing.Add<BoxShape>();
        thing.Add<Springy>(s => (s.Give, s.Sound) = (0.05f, Media.Find<Sound>(sound)));
        return thing;
    }
}
