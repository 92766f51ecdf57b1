/*
 * Puts the whole scene together in Build and then leaves it to its components. Most things get a
 * pair of values, one for the narrowest and one for the widest screen, which become a straight
 * curve in a screen setter. The musicians are made first, because the drums and the piano keep
 * references to those who react to them. When the accordion comes to rest, the posters are hung
 * anew and the friends hop.
 */
using Game.Application.Start;
using Game.Characters.Looks;
using Game.Effects.Screens;

namespace Places.Showrooms.TentBand;

/// <summary>
/// It rains on the tent, so the friends make music. The screen itself is their accordion: pulled at its ends it takes all shapes from 4:3 to 20:9, and the screen
/// setters move, stretch and enlarge everything with it.
/// </summary>
public sealed class ShowroomScreen : Scene
{
    // From back to front.
    internal const int OnWall = -50;
    const int Tent = -100, Instruments = 10, Signs = 20;
    const float Floor = -3.4f;

    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Showrooms/TentBand", "Showrooms/ShowroomMotion", "Ui/Bonuses/ToyDance"];

    public override void Build()
    {
        StandAlone.Put();
        Put("Camera").Add<Camera>(c => (c.Flat, c.FlatHeight) = (true, 10.8f));
        var shot = Put("Shot", new Vector3(0, 0, -20));
        shot.Add<Shot>(s => s.BlendTime = 0);
        // On a wide screen the camera comes a little nearer.
        shot.Add<CameraToScreenScaler>(s => (s.scaleMin, s.scaleMax) = (5.4f, 5.1f));

        Show(Pictures.Tent, new(0, 0, 10), Tent);
        Put("Rain").AddNoise(Sounds.RainLoop, 0.35f);
        // Depth 9 is just in front of the tent at 10, seen from the camera shot at -20.
        var posters = Put("Posters").Add<Posters>(p => p.Object.Position = new(0, 0, 9));

        var (red, zimble, zuri, vavo) = (Musician(new Red(), -4.6f, -8.6f), Musician(new Zimble(), -1.4f, -2.9f), Musician(new Zuri(), 1.4f, 2.9f), Musician(new Vavo(), 4.5f, 8.2f));
        PutDrum(red, -4.6f, -8.6f, 0.5f, 0.5f);
        PutDrum(vavo, 4.5f, 8.2f, 0.6f, 1.15f);
        PutPiano(zimble, zuri);

        var accordion = Put("Accordion").Add<Accordion>();
        // Waits for the end of the pull, so the posters are arranged once for the final shape and
        // not at every step on the way.
        accordion.Rests += () =>
        {
            posters.Hang();
            foreach (var friend in new[] { red, zimble, zuri, vavo }) friend.Do("Hop");
        };
        EmptyTapController.Put(this);
    }

    /// <param name="narrow">His place on the narrowest screen.</param>
    static Playmate Musician(FriendLook look, float narrow, float wide)
    {
        var friend = Playmate.Create(look, new(narrow, Floor, 0), 3.3f);
        var shadow = new SceneObject("Shadow", friend.Object) { LocalPosition = new(0, 0, -0.5f), LocalScale = new(0.3f) };
        // Order -45 puts the shadow over the posters and their signs, at -50 and -49, but under
        // the instruments.
        shadow.Add<Sprite>(s => (s.Picture, s.Order) = (Media.Find<Picture>(Pictures.Shadow), OnWall + 5));
        // Only x gets a curve, since the friends spread sideways and keep their feet on the floor.
        friend.Object.Add<ScreenResolutionPosSetter>(s => s.Curves = (Curve.Straight(narrow, wide), null, null));
        return friend;
    }

    void PutDrum(Playmate drummer, float narrow, float wide, float small, float big)
    {
        var drum = Put("Drum");
        (drum.Position, drum.LocalScale) = (new(narrow, -4.95f, -3), new(small));
        Show(Pictures.ToyDrum, new(0, 1.4f, 0), Instruments, drum);
        drum.Add<ScreenResolutionPosSetter>(s => s.Curves = (Curve.Straight(narrow, wide), null, null));
        // Width and height share one curve, so the drum keeps its proportions. Drum reads this
        // scale for its pitch: from 0.6 to 1.15 the pitch falls from about 1.67 to 0.87.
        drum.Add<ScreenResolutionScaleSetter>(s => s.Curves = (Curve.Straight(small, big), Curve.Straight(small, big), null));
        drum.Add<BoxShape>(b => (b.Center, b.Size) = (new(0, 0.9f, 0), new(4.2f, 2.2f, 0.1f)));
        drum.Add<Drum>(d => d.Drummer = drummer);
        // The label names the scale setter, so only a drum whose size really changes gets one. The
        // one with 0.5 and 0.5 goes without.
        if (small != big) Sign("ScreenResolutionScaleSetter", drum);
    }

    void PutPiano(params ReadOnlySpan<Playmate> singers)
    {
        var piano = Show(Pictures.LongPiano, new(0, -5, -3), Instruments);
        piano.Get<Sprite>()!.Filling = Filling.Sliced;
        // Its picture and its touch area grow together, until the screen has the usual width.
        var width = Curve.Straight(5.6f, 9.2f);
        // The box starts with the narrow end of the curve, 5.6. If that number changes, both
        // places must change.
        piano.Add<BoxShape>(b => (b.Center, b.Size) = (new(0, 1.25f, 0), new(5.6f, 2.3f, 0.1f)));
        piano.Add<ScreenResolutionSpriteSizeSetter_curve>(s => s.curveX = width);
        piano.Add<ScreenResolutionColliderSizeSetter_curve_legacy>(s => s.Curves = (width, null, null));
        // The order matters: the first singer claps for the left half of the keys, the second for
        // the right half, just as they stand.
        piano.Add<LongPiano>().Singers.AddRange(singers);
        Sign("ScreenResolutionSpriteSizeSetter", piano);
    }

    /// <summary>A label that tells engineers what they see.</summary>
    void Sign(string text, SceneObject under)
    {
        var plate = Put("Sign", new Vector3(under.Position.X, -4.8f, -4));
        // The offset is taken from where both stand now, so the leader must have its place before
        // Sign is called. For the piano at (0, -5, -3) it is (0, 0.2, -1), a little above and
        // nearer to the camera.
        plate.Add<Follower>(f => (f.Leader, f.Offset, f.Lag) = (under, plate.Position - under.Position, 0.1f));
        plate.Add<Sprite>(s => (s.Picture, s.DrawnSize, s.Order) = (Media.Find<Picture>(Pictures.WoodPlate), new(3.7f, 0.5f), Signs));
        new SceneObject("Text", plate).Add<TextSprite>(t => (t.Text, t.Style, t.Tint, t.Order) = (text, new() { Size = 0.19f }, Color.Of("#5C2E1A"), Signs + 1));
    }

    SceneObject Show(string picture, Vector3 place, int order, SceneObject? under = null)
    {
        // The place is set after the parent, so it counts from the parent if there is one: the
        // drum's picture sits 1.4 above the drum's own origin.
        var thing = Put(picture, under);
        thing.LocalPosition = place;
        thing.Add<Sprite>(s => (s.Picture, s.Order) = (Media.Find<Picture>(picture), order));
        return thing;
    }
}
