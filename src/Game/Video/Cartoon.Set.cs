using Game.Audio;
using Game.Audio.Localized;
using Game.Audio.Noises;
using Game.Characters.Friends;
using Game.Characters.PointsOfInterest;

namespace Game.Video;

// What there is to see.
public abstract partial class Cartoon
{
    public const float High = 10.8f;
    /// <summary>Backgrounds are so wide, for wide screens too.</summary>
    const float Wide = 26;
    /// <summary>How far a layer is before the one behind it. Friends are solid: they need 12 layers for themselves before and behind them.</summary>
    const float Step = 0.1f;

    SceneObject lens = null!;
    protected SimpleMusicPlayer Tune { get; private set; } = null!;
    protected Speaker? Weather { get; private set; }

    public override void OnLateFrame()
    {
        var (x, y, height) = (lens.LocalPosition.X, lens.LocalPosition.Y, lens.LocalPosition.Z);
        var shape = Eye.Aspect;
        // A narrow screen shows more sky instead of less of the story.
        var seen = height * MathF.Max(1, 16 / 9f / shape);
        // On a wide one there is less room to look aside.
        var room = MathF.Max(0, (Wide - seen * shape) / 2);
        (Eye.Object.LocalPosition, Eye.FlatHeight) = (new(Math.Clamp(x, -room, room), y + (seen - height) / 2, Eye.Object.LocalPosition.Z), seen);
    }

    /// <summary>Of two things in the same place, the one with the higher layer covers the other.</summary>
    protected SceneObject Show(string picture, float x, float y, int layer, float size = 1, SceneObject? under = null)
    {
        var thing = new SceneObject(picture, under ?? Object) { LocalPosition = new(x, y, 0), LocalScale = new(size) };
        thing.Position = thing.Position with { Z = layer * -Step };
        thing.Add<Sprite>(s => (s.Picture, s.Order) = (Media.Find<Picture>(picture), layer));
        return thing;
    }

    /// <summary>The same, and it answers a finger.</summary>
    protected SceneObject ShowSoft(string picture, float x, float y, int layer, string sound, float size = 1, SceneObject? under = null)
    {
        var thing = Show(picture, x, y, layer, size, under);
        thing.Add<BoxShape>();
        thing.Add<Springy>(s => s.Sound = Media.Find<Sound>(sound));
        return thing;
    }

    /// <summary>Several pictures and friends that move together.</summary>
    protected SceneObject Thing(string name, float x, float y) => new(name, Object) { LocalPosition = new(x, y, 0) };

    /// <summary>A friend who faces the child. A finger tickles him, but he goes on with what he does.</summary>
    protected virtual SceneObject Friend(CharacterNamesEnum who, float x, float y, int layer, float size = 3.2f, SceneObject? under = null)
    {
        var friend = Cast.Of(who).Create();
        if (Eye.Minor)
        {
            // Beside a running block he would take the commands and visits of the friend there.
            ServiceLocator.Resolve<CharactersService>()?.RemoveCharacter(friend.Get<CharacterBehaviorController>()!);
            friend.Get<CharacterPOIAgent>()!.Enabled = false;
            // His voice is as loud as the film.
            friend.GetBelow<AudioMixerLocalizator>()!.Enabled = false;
        }
        friend.MoveUnder(under ?? Object);
        (friend.LocalPosition, friend.LocalScale, friend.Angles) = (new(x, y, 0), new(size), new(0, 180, 0));
        friend.Position = friend.Position with { Z = layer * -Step };
        friend.Get<Shadow>()?.Enabled = false;
        // The film decides what he does.
        foreach (var state in Enum.GetValues<InputHandlersControllerStateEnum>()) friend.Get<ActiveObjectInputHandlersController>()!.SetHandlersGroup(state, []);
        friend.Get<CharacterIdleController>()!.Enabled = false;
        friend.Add<Springy>(s => (s.Sound, s.Give) = (Media.Find<Sound>(Sounds.Squeak_1), 0.08f));
        return friend;
    }

    /// <summary>The light on the friends: its colour, and the colour of the shade.</summary>
    protected void Shine(string light, string shade)
    {
        new SceneObject("Light", Object) { Angles = new(40, 30, 0) }.Add<Light>(l => (l.Kind, l.Color) = (LightKind.Sun, Color.Of(light)));
        new SceneObject("Shade", Object).Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, Color.Of(shade)));
    }

    /// <summary>What is heard all the time: a tune, and the weather.</summary>
    protected void Accompany(string tune, string? weather = null, float loud = 0.5f)
    {
        var source = Object.Add<Speaker>(s => (s.Group, s.Loop) = (MusicService.PlaceGroup, true));
        Tune = Object.Add<SimpleMusicPlayer>(m => (m.source, m.clips) = (source, [Media.Find<Sound>(tune)!]));
        if (weather is not null) Weather = Object.Add<Speaker>(s => (s.Sound, s.Loop, s.Volume, s.PlaysItself) = (Media.Find<Sound>(weather), true, loud, true));
    }

    protected SceneObject Rope(SceneObject from, SceneObject to, float length, int layer, string color = "#FFCF8A", float width = 0.13f)
    {
        var rope = new SceneObject("Rope", Object) { Position = new(0, 0, layer * -Step) };
        rope.Add<Line>(l => (l.Order, l.Width, l.Tint) = (layer, width, Color.Of(color)));
        rope.Add<Rope>(r => (r.From, r.To, r.Length) = (from, to, length));
        return rope;
    }

    protected ParticleSource Particles(float x, float y, int layer, Action<ParticleSource> settings, SceneObject? under = null)
    {
        var source = new SceneObject("Particles", under ?? Object) { LocalPosition = new(x, y, 0) };
        source.Position = source.Position with { Z = layer * -Step };
        return source.Add<ParticleSource>(p =>
        {
            p.Order = layer;
            settings(p);
        });
    }

    /// <summary>Pieces that fly up and fall, when the film says <c>Emit</c>.</summary>
    protected ParticleSource Pieces(float x, float y, int layer, string picture, string colors, Between size, float wide = 1, SceneObject? under = null) => Particles(x, y, layer, p =>
    {
        (p.PlaysItself, p.Picture, p.Colors) = (false, Media.Find<Picture>(picture), Array.ConvertAll(colors.Split(' '), Color.Of));
        p.Life = (0.7f, 1.3f);
        p.Shape = EmitShape.Fan(130, wide);
        p.Speed = (3, 9);
        p.Pull = new(0, -16, 0);
        p.Size = size;
        (p.Angle, p.Spin, p.SizeOverLife) = ((0, 360), (-300, 300), Curve.Smooth((0, 1), (0.7f, 1), (1, 0)));
    }, under);
}
