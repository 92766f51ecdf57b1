/*
 * Builds the whole scene in code and connects its parts. Build puts the camera, its shots and the
 * wood first, then the photo line and the photographer, who gets the line, three friends and the
 * hidden guest. Touches on friends reach the photographer through the small Clicked component, and
 * he answers by switching between the shots from PutShots. The mushrooms and the moon work on
 * their own.
 */
using Game.Application.Start;
using Game.Characters.Looks;
using Game.Effects.Cameras;
using Game.Effects.Glows;
using Game.Effects.Screens;

namespace Places.Showrooms.NightPhoto;

/// <summary>
/// Three friends want to be photographed in the wood at night. It shows what cameras and light around things can do: shots and looks, outlines, glow and photos.
/// The wooden signs name the component beside them.
/// </summary>
public sealed class ShowroomCamera : Scene
{
    /// <summary>
    /// The copy leaves SkyLook.Night as it is. The sky draws no sun, because PutMoon puts a moon of
    /// its own.
    /// </summary>
    static readonly SkyLook Night = SkyLook.Night with { SunSize = 0, Stars = 1.3f };

    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Showrooms/NightPhoto", "Showrooms/ShowroomMotion"];

    public override void Build()
    {
        StandAlone.Put();
        Put("Camera").Add<Camera>(c => (c.FieldOfView, c.Backdrop) = (26, Backdrop.Sky));
        PutShots();
        PutWood();

        var line = Put("Photos").Add<PhotoLine>();
        var tripod = Put("Tripod", new Vector3(1.2f, 0, -1.1f));
        // The line has to exist before this, because the setup hands it over. The photographer
        // also looks for the VirtualCamera when he starts, so PutShots must have run by then.
        var photographer = tripod.Add<Photographer>(p =>
        {
            p.Line = line;
            foreach (var (look, x) in new (FriendLook, float)[] { (new Zimble(), -1.05f), (new Vavo(), -0.14f), (new Red(), 0.72f) }) p.Friends.Add(Model(p, look, x));
            // She waits below the ground and behind the log. She isn't made by Model, so she gets
            // neither an outline nor a Clicked that leads to LookAt.
            p.Uninvited = Playmate.Create(new Zuri(), new(0, -1, 0.75f), 1);
        });
        EmptyTapController.Put(this);
    }

    void PutShots()
    {
        var middle = Put("Middle", new Vector3(0, 0.9f, 0));
        Put("Shots").Add<VirtualCamera>(shots =>
        {
            // The shot to which the photographer returns after each look and each photo.
            var whole = shots.Put(CameraType.Static, new(0, 1.12f, -5.2f), new(2.5f, 0, 0));
            // On a narrow screen it stands further away, so that everybody is still seen.
            whole.Object.Add<CameraAutoScaler>(s => s.Anchor = middle);
            shots.Put(CameraType.ZoomInScene, new(-0.1f, 1, -4.2f), new(3, 0, 0));
            // It has no angles of its own, because LookAt names a target for it first. The narrow
            // field of view, 21 instead of the camera's 26, brings the face nearer.
            shots.Put(CameraType.LookAtTarget, new(0.2f, 1.15f, -4), fieldOfView: 21);
        });
    }

    static Playmate Model(Photographer photographer, FriendLook look, float x)
    {
        var friend = Playmate.Create(look, new(x, 0, 0), 1);
        friend.Object.Add<Shadow>();
        // LookAt takes this component for granted, so a friend without it can't be passed there.
        friend.Object.Add<ShowOutlineEffect>();
        friend.Object.Add<Clicked>(c => c.Do = () => photographer.LookAt(friend));
        return friend;
    }

    void PutWood()
    {
        Put("Sky").Add<Sky>(s => s.Look = Night);
        Put("Moonlight").Add<Light>(l => (l.Color, l.Object.Angles) = (new(0.62f, 0.64f, 0.98f), new(40, 30, 0)));
        Put("Room").Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.36f, 0.34f, 0.66f)));
        Outdoors.Land(Put("Wood"));

        var log = Put("Log", new Vector3(-0.1f, 0.2f, 0.5f));
        // The cylinder stands upright until it is turned by 90 degrees. Then its 3.1 reach from
        // -1.55 to 1.55, which is where the rings sit.
        log.Show("Trunk", Forms.Cylinder(0.23f, 3.1f, 0.05f), default, "#9A6A55").LocalAngles = new(0, 0, 90);
        foreach (var side in new[] { -1, 1 }) log.Show("Rings", Forms.Cylinder(0.17f, 0.04f, 0.01f), new(side * 1.55f, 0, 0), "#E8C79A", ink: 2).LocalAngles = new(0, 0, 90);

        // The size scales the touch area too: at 0.75 the box, 0.5 wide, becomes 0.375. Colour and
        // note are given in the setup, because the mushroom needs them when it wakes.
        foreach (var (x, z, size, color, note) in new[]
        {
            (-1.84f, 0.35f, 1.35f, "#FF8FD0", Sounds.Flower_1), (-1.6f, -0.7f, 0.85f, "#7FE0FF", Sounds.Flower_2), (0.2f, -1.3f, 0.75f, "#FFD36E", Sounds.Flower_3)
        })
            Put("Mushroom").Add<LampMushroom>(m => (m.Object.Position, m.Object.LocalScale, m.Shine, m.Note) = (new(x, -0.02f, z), new(size), color, note));

        PutMoon();
        // The texts are plain strings, so a renamed component needs its sign changed by hand.
        Sign("PulsingOutlineEffect", new(1.02f, 0.2f, -1.4f), 0.26f);
        Sign("GlowObjectCmd", new(-1.12f, 0.17f, -1.1f), 0.26f);
        Sign("VirtualCamera", new(-0.4f, 0.17f, -1.1f), 0.26f);
    }

    /// <summary>It sleeps. When it is touched, rays come out.</summary>
    void PutMoon()
    {
        var moon = Put("Moon");
        (moon.Position, moon.LocalScale) = (new(-4, 4.1f, 14), new(1.2f));
        Sprite Show(string picture, float size, Color tint) =>
            new SceneObject(picture, moon) { LocalScale = new(size) }.Add<Sprite>(s => (s.Picture, s.Tint) = (Media.Find<Picture>(picture), tint));
        var rays = moon.Add<RotatingGlowEffectController>(r => (r.Sprite1, r.Sprite2) = (Show(Pictures.Rays, 0.9f, Color.Of("#FFE9A0")), Show(Pictures.Rays, 0.9f, Color.Of("#FFE9A0"))));
        Show(Pictures.EveningMoon, 1, Color.White);
        // The moon's scale counts here too: 0.9 times 1.2 makes a radius of 1.08 in the world.
        moon.Add<BallShape>(b => b.Radius = 0.9f);
        moon.Add<Springy>(s => s.Sound = Media.Find<Sound>(Sounds.Sparkle));
        moon.Add<Clicked>(c => c.Do = () =>
        {
            rays.Show();
            rays.After(2.5f, rays.Hide);
        });
    }

    /// <summary>For engineers. It always faces the camera.</summary>
    void Sign(string text, Vector3 place, float size)
    {
        var sign = Put("Sign");
        (sign.Position, sign.LocalScale) = (place, new(size));
        // This turns the sign itself, so the half turn needs an object of its own below it, where
        // it isn't overwritten.
        sign.Add<LookAtCamera>();
        // Pictures are seen from behind, so to speak: their front looks along the view.
        var front = new SceneObject("Front", sign) { LocalAngles = new(0, 180, 0) };
        front.Add<Sprite>(s => s.Picture = Media.Find<Picture>(Pictures.WoodPlate));
        // A little nearer to the viewer than the plate, so that the wood doesn't cover the
        // letters.
        new SceneObject("Text", front) { LocalPosition = new(0, 0, -0.02f) }.Add<TextSprite>(t => (t.Text, t.Style, t.Tint) = (text, new() { Size = 0.15f }, Color.Of("#5C2E1A")));
    }

    /// <summary>
    /// Passes a touch on to any action, so that friends and moon need no classes of their own. Do
    /// has to be set before the first touch.
    /// </summary>
    sealed class Clicked : Component, IClick
    {
        public Action Do { get; set; } = null!;
        public void OnClicked(Touch touch) => Do();
    }
}
