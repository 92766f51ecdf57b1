using Game.Characters.Friends;

namespace Game.Games.Vehicles.RescuoCartoonGame;

// What there is to see.
public abstract partial class Cartoon
{
    /// <summary>How far a layer is before the one behind it.</summary>
    const float Step = 0.1f;

    Speaker noises = null!;

    /// <summary>Of two things in the same place, the one with the higher layer covers the other.</summary>
    protected SceneObject Show(string picture, float x, float y, int layer, float size = 1, SceneObject? under = null)
    {
        var thing = new SceneObject(picture, under ?? Object) { LocalScale = new(size) };
        thing.LocalPosition = new(x, y, 0);
        thing.Position = thing.Position with { Z = layer * -Step };
        thing.Add<Sprite>(s => (s.Picture, s.Order) = (Media.Find<Picture>(picture), layer));
        return thing;
    }

    /// <summary>A friend who faces the child. A finger tickles him, but he goes on with what he does.</summary>
    protected SceneObject Friend(CharacterNamesEnum who, float x, float y, int layer, float size = 3.2f, SceneObject? under = null)
    {
        var friend = Cast.Of(who).Create();
        friend.MoveUnder(under ?? Object);
        (friend.LocalPosition, friend.LocalScale, friend.Angles) = (new(x, y, 0), new(size), new(0, 180, 0));
        friend.Position = friend.Position with { Z = layer * -Step };
        friend.Get<Shadow>()?.Enabled = false;
        // The film decides when he stands about.
        friend.Get<CharacterIdleController>()!.Enabled = false;
        friend.Add<Springy>(s => (s.Sound, s.Give) = (Media.Find<Sound>(Sounds.Squeak_1), 0.08f));
        Graph.Board.Set(friend.Name, friend);
        return friend;
    }

    /// <summary>It answers a finger.</summary>
    protected static SceneObject Soft(SceneObject thing, string sound)
    {
        thing.Add<BoxShape>();
        thing.Add<Springy>(s => s.Sound = Media.Find<Sound>(sound));
        return thing;
    }

    protected void Noise(string sound, float volume = 1) => (noises ??= Object.Add<Speaker>()).PlayOnce(Media.Find<Sound>(sound), volume);

    protected ParticleSource Particles(float x, float y, int layer, Action<ParticleSource> settings)
    {
        var source = new SceneObject("Particles", Object) { LocalPosition = new(x, y, layer * -Step) };
        return source.Add<ParticleSource>(p =>
        {
            p.Order = layer;
            settings(p);
        });
    }
}
