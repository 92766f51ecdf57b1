/*
 * Assembles the tools in two steps: Tool makes an object with a picture, a trigger, a body and a
 * mover, then the calling method adds particles, sounds and the component that drives them. That
 * component comes last, because its OnWake looks up what Tool has put on. The objects aren't
 * children of the yard, but take their scale and their resting places from it. Once built they
 * stay outside the picture until their Show is called.
 */
using Game.Play.Kit;

namespace Places.Games.Vehicles.RescuoWashGame;

/// <summary>Builds the three tools: an elephant full of foam, a sponge that is a whale, and a small rain cloud. They wait outside the picture.</summary>
sealed class WashTools(SceneObject yard)
{
    /// <summary>
    /// Draw order of the tools, above the 40 that WashYard gives to the things before the car. The
    /// foam jet lies one above it, suds and rain one below, so that these come out from behind
    /// their tool.
    /// </summary>
    public const int Order = 50;
    /// <summary>Larger, they would hide the car.</summary>
    const float Size = 0.85f;
    /// <summary>The foam that it touches lies at most so far from its tip.</summary>
    const float Reach = 0.42f;
    /// <summary>So fast that a short tap brings it to any place on the car: the smallest only tap.</summary>
    const float Haste = 30;

    public WashGame_frothSpawner Elephant()
    {
        var tool = Tool("Elephant", Pictures.WashElephant, 4.8f, 2.2f);
        var jet = new SceneObject("Jet", tool).Add<ParticleSource>(p =>
        {
            p.Pictures = [Media.Find<Picture>(Pictures.Ball)!, Media.Find<Picture>(Pictures.Ball)!, Media.Find<Picture>(Pictures.SoapBubble)!];
            // It doesn't play by itself, because EnableInteractive starts the jet when a finger
            // presses and Disable stops it.
            p.PlaysItself = false; p.Order = Order + 1; p.Rate = 42; p.RateOnWay = 9; p.Life = (0.35f, 0.8f);
            p.Shape = EmitShape.Fan(120, 0.12f); p.Speed = (1.5f, 4.5f); p.Drag = 3; p.Pull = new(0, -5, 0);
            p.Size = (0.16f, 0.46f); p.SizeOverLife = Curve.Smooth((0, 0.4f), (0.25f, 1), (0.8f, 0.9f), (1, 0)); p.Colors = [Color.White, Color.Of("#EAF6FF"), Color.Of("#FFF0F8")];
        });
        jet.Object.LocalAngles = new(0, 0, 70);
        return tool.Add<WashGame_frothSpawner>(t =>
        {
            (t.source, t.effect, t.showClip) = (tool.Add<Speaker>(), jet, Media.Find<Sound>(Sounds.Trumpet));
            t.spawnFrothClips = [Media.Find<Sound>(Sounds.Foam_1), Media.Find<Sound>(Sounds.Foam_2), Media.Find<Sound>(Sounds.Foam_3)];
        });
    }

    public WashGame_sponge Sponge()
    {
        var tool = Tool("Sponge", Pictures.WashSponge, 6.6f, 3);
        new SceneObject("Suds", tool) { LocalPosition = new(0, -0.5f, 0) }.Add<ParticleSource>(p =>
        {
            p.Pictures = [Media.Find<Picture>(Pictures.Ball)!, Media.Find<Picture>(Pictures.SoapBubble)!];
            p.Order = Order - 1; p.RateOnWay = 9; p.Life = (0.4f, 0.9f); p.Colors = [Color.White, Color.Of("#EAF6FF")];
            p.Shape = EmitShape.Fan(360, 0.9f); p.Speed = (0.2f, 1.2f); p.Pull = new(0, -4, 0); p.Size = (0.12f, 0.4f); p.SizeOverLife = Curve.Smooth((0, 0.3f), (0.2f, 1), (1, 0));
        });
        return tool.Add<WashGame_sponge>(t =>
        {
            (t.source, t.showClip) = (tool.Add<Speaker>(), Media.Find<Sound>(Sounds.Show));
            (t.unpressed, t.pressed) = (Media.Find<Picture>(Pictures.WashSponge), Media.Find<Picture>(Pictures.WashSpongePressed));
            t.moveSpoungeClips = [Media.Find<Sound>(Sounds.Sponge_1), Media.Find<Sound>(Sounds.Sponge_2), Media.Find<Sound>(Sounds.Sponge_3)];
        });
    }

    public WashGame_washer Cloud(SceneObject window)
    {
        // The cloud needs no height to come down from: its OnStart moves it out at the left,
        // whatever x is given here. The height of 3.9 stays, as the cloud is itself both the lower
        // and the upper anchor of its mover.
        var tool = Tool("Cloud", Pictures.WashCloud, 0, 3.9f, above: 0);
        var rain = new SceneObject("Rain", tool) { LocalPosition = new(0, -1, 0) }.Add<ParticleSource>(p =>
        {
            p.Picture = Media.Find<Picture>(Pictures.Drop); p.PlaysItself = false; p.Order = Order - 1; p.Rate = 150; p.Life = (0.62f, 0.72f);
            p.Shape = EmitShape.Box(2.6f, 0.2f); p.Speed = (-7, -6); p.Pull = new(0, -9, 0); p.Size = (0.24f, 0.5f); p.Tint = Color.Of("#C4ECFF");
        });
        // It hangs below the rain, so it lies 1 + 5.9 = 6.9 under the cloud: with the cloud at 3.9
        // the splashes are at about -3 in the yard.
        new SceneObject("Splashes", rain.Object) { LocalPosition = new(0, -5.9f, 0) }.Add<ParticleSource>(p =>
        {
            p.Picture = Media.Find<Picture>(Pictures.Ball); p.PlaysItself = false; p.Order = Order - 1; p.Rate = 50; p.Life = (0.25f, 0.5f); p.Tint = Color.Of("#D6F3FF");
            p.Shape = EmitShape.Box(3, 0.7f); p.Speed = (1.5f, 3.5f); p.Sway = 1.2f; p.Pull = new(0, -9, 0); p.Size = (0.08f, 0.2f);
        });
        return tool.Add<WashGame_washer>(w =>
        {
            (w.dragAnchor, w.mask, w.rain, w.source) = (yard, window, rain, tool.Add<Speaker>());
            (w.leftBorder, w.rightBorder) = (Border("Left", -2.1f), Border("Right", 2.1f));
            (w.startDragWashClip, w.stopDragWashClip, w.showClip) = (Media.Find<Sound>(Sounds.RainStarts), Media.Find<Sound>(Sounds.RainStops), Media.Find<Sound>(Sounds.Whoosh_1));
            (w.activeLoopClip, w.disapledLoopClip) = (Media.Find<Sound>(Sounds.Rain), Media.Find<Sound>(Sounds.CloudWaits));
        });
    }

    /// <summary>
    /// The x is one in the world, like the washer's lines. The right border at 2.1 must stay beyond
    /// rightCompleteLine, which is 2 by default: at 1.9 the cloud couldn't be drawn far enough to
    /// end the rinse.
    /// </summary>
    SceneObject Border(string name, float x) => new(name, yard) { Position = yard.Position with { X = x } };

    /// <param name="x">Where it rests, in the units of the yard.</param>
    /// <param name="above">It waits so far above that place, in metres.</param>
    SceneObject Tool(string name, string picture, float x, float y, float above = WashTool.Descent)
    {
        // On a screen 1440 wide Squeeze is 0.75, so the elephant rests at 4.8 * 0.75 = 3.6. The
        // height is added after ToWorld, because WashTool comes down by Descent in the world, not
        // in the yard's units.
        var tool = new SceneObject(name) { Position = yard.ToWorld(new(x * WashYard.Squeeze, y, 0)) + new Vector3(0, above, 0), LocalScale = yard.LocalScale };
        // The picture is a child with a scale of its own, so the tool can swell to 1.1 when it is
        // picked up and go back without touching this size.
        tool.AddSprite(picture, 0, 0, Order).Object.LocalScale = new(Size);
        tool.Add<BallShape>(b => (b.Radius, b.Trigger, b.Pickable) = (Reach, true, false));
        tool.Add<Body>(b => (b.Kind, b.Gravity) = (BodyKind.Kinematic, false));
        tool.Add<InteractableObject>();
        tool.Add<EduDraggableMover>(m => (m.dragAnchor, m.speed) = (yard, Haste));
        return tool;
    }
}
