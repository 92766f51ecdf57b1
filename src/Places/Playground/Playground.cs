using Game.Application.Start;
using Game.Characters.Friends;
using Game.Characters.Walls;

namespace Places.Playground;

/// <summary>
/// A small open-air stage on which the four friends show everything that they can do. They look at fingers, come to where the child points, and do what the
/// buttons say. When you teach them something new, add a button to the <see cref="Desk"/>.
/// </summary>
public sealed class Playground : Scene
{
    /// <summary>The distance from the camera to the friends.</summary>
    const float Depth = 5.7f;
    internal const float FloorWidth = 4, FloorDepth = 2.9f;

    static readonly (CharacterNamesEnum Name, float X, float Z)[] Places =
        [(CharacterNamesEnum.Zuri, -1.25f, 0.1f), (CharacterNamesEnum.Zimble, -0.42f, -0.25f), (CharacterNamesEnum.Vavo, 0.48f, 0.2f), (CharacterNamesEnum.Red, 1.28f, -0.2f)];

    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Pictures/Buttons", "Television/Evening"];

    public override void Build()
    {
        var eye = Put("Camera").Add<Camera>(c =>
        {
            (c.Object.Position, c.Object.Angles) = (new(0, 1.42f, -Depth), new(9.5f, 0, 0));
            // A narrow screen shows as much from left to right, so that nobody stands behind the buttons.
            (c.FieldOfView, c.Backdrop) = (26 * MathF.Max(1, 1.7f * Screen.Height / Screen.Width), Backdrop.Sky);
        });
        StandAlone.Put();
        Scenery.Put(Put("Scenery"));
        Put("Characters").Add<CharactersService>();
        Put("Paragraphs").Add<ParagraphsService>();
        var troupe = Put("Troupe").Add<Troupe>();
        foreach (var (name, x, z) in Places)
        {
            var friend = Cast.Of(name).Create();
            (friend.Position, friend.Angles) = (new(x, 0, z), new(0, 180 + x * 6, 0));
            friend.Add<Curiosity>();
            troupe.Friends.Add(friend.Get<CharacterAnimationController>()!);
        }
        TellsBedtime.Put(this, troupe.Friends[1].Object);
        FriendsFloor.Put(this, eye, Depth, FloorWidth, FloorDepth).Add<CallingFinger>(c => c.Troupe = troupe);
        var light = Put("Light").Add<SceneLightService>(l => l.characterNightRenders = [.. troupe.Friends.Select(f => f.Object.Get<CharacterNightRender>()!)]);
        light.Object.Add<NightFall>();
        var (stool, box) = (Put("Stool"), Put("ToyBox"));
        (stool.Position, box.Position) = (new(-1.82f, 0, 0.55f), new(1.88f, 0, 0.35f));
        var (wall, hole, lookout) = (Put("JellyWall"), Put("MudHole"), Put("Lookout"));
        (wall.Position, hole.Position, lookout.Position) = (new(1.21f, 0, Mishaps.Lane), new(0.05f, 0, -0.62f), new(-0.85f, 0, -0.45f));
        Pitfalls.Wall(wall);
        Pitfalls.Hole(hole);
        Scenery.Stool(stool);
        Scenery.Stool(lookout);
        lookout.Active = false;
        Scenery.Box(box);
        Peekaboo.Put(Put("PeekingPlaces"));
        Put("Throws").Add<FrustumSidesFallService>(f => (f.Enabled, f.closeDelta) = (false, 0.28f));
        var tale = Put("SnailTale").Add<SnailTale>(t => t.Troupe = troupe);
        var (ball, bell, wagon) = (Put("BallRound").Add<BallRound>(b => b.Troupe = troupe), Put("TableBell").Add<TableBell>(b => b.Troupe = troupe), Put("Wagon").Add<PullWagon>(w => w.Troupe = troupe));
        var leisure = Put("Leisure").Add<Leisure>(l =>
        {
            l.Troupe = troupe;
            l.MakeRoom = () =>
            {
                bell.Clear();
                wagon.Clear();
            };
        });
        Action Alone(Action game) => () =>
        {
            leisure.Clear();
            game();
        };
        // Bubbles lie behind the buttons.
        var desk = Put("Buttons");
        Desk.Put(desk, troupe, tale, light, new(troupe, stool, box),
        [
            .. new Peekaboo(troupe).Buttons, .. new Mishaps(troupe, wall, hole, lookout).Buttons, .. new Sayings(troupe, desk).Buttons, .. new GiveMeFive(troupe, desk).Buttons,
            (Pictures.ButtonRed, Pictures.SignDrive, new ToyCar(troupe, Put("ToyCar")).Drive)
        ],
        [
            (Pictures.ButtonOrange, Pictures.SignBall, Alone(ball.Play)), (Pictures.ButtonOrange, Pictures.SignBell, Alone(bell.Call)), (Pictures.ButtonOrange, Pictures.SignWagon, Alone(wagon.Call)),
            (Pictures.ButtonOrange, Pictures.SignPaints, new Brushes(troupe).Next), (Pictures.ButtonOrange, Pictures.SignCookie, Put("Treat").Add<Treat>().Offer),
            .. leisure.Buttons
        ]);
        desk.Get<Guide>()!.Busy = () => ball.IsOn;
        EmptyTapController.Put(this);
    }
}
