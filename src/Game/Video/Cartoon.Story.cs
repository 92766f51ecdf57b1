using Game.Characters.Faces;

namespace Game.Video;

// What happens when. The first number of all these is the second of the film.
public abstract partial class Cartoon
{
    delegate void Way(Timeline film, SceneObject thing, Key3[] keys);
    static readonly Way
        Place = static (film, thing, keys) => film.Place(thing, keys),
        Angle = static (film, thing, keys) => film.Turn(thing, keys),
        Scale = static (film, thing, keys) => film.Scale(thing, keys);

    readonly Dictionary<(SceneObject Thing, Way Way), List<Key3>> ways = [];
    readonly Dictionary<SceneObject, List<(float At, bool Active)>> shown = [];
    readonly Dictionary<(SceneObject Thing, string Kind), List<(float At, Action Begin)>> states = [];
    readonly List<Dial> dials = [];
    Speaker noises = null!;

    protected void Move(float at, SceneObject thing, float x, float y, float seconds, Ease ease = Ease.SineBoth) =>
        Go(at, thing, Place, thing.LocalPosition, new(x, y, thing.LocalPosition.Z), seconds, ease);

    /// <summary>It flies in an arc, so much higher than the straight way.</summary>
    protected void Throw(float at, SceneObject thing, float x, float y, float height, float seconds)
    {
        const int parts = 12;
        var from = Last(thing);
        for (var i = 0; i < parts; i++)
        {
            var t = (i + 1f) / parts;
            Move(at + seconds * i / parts, thing, Calc.Lerp(from.X, x, t), Calc.Lerp(from.Y, y, t) + Calc.Arc(t) * height, seconds / parts, Ease.Linear);
        }
    }

    /// <summary>It flies its own way: the place at each share of the time.</summary>
    protected void Fly(float at, SceneObject thing, float seconds, Func<float, Vector2> way)
    {
        const int parts = 60;
        for (var i = 0; i < parts; i++)
        {
            var place = way((i + 1f) / parts);
            Move(at + seconds * i / parts, thing, place.X, place.Y, seconds / parts, Ease.Linear);
        }
    }

    protected void Hop(float at, SceneObject thing, float height = 0.6f) => Throw(at, thing, Last(thing).X, Last(thing).Y, height, 0.45f);

    /// <summary>Where it is after everything that was told so far.</summary>
    protected Vector3 Last(SceneObject thing) => ways.TryGetValue((thing, Place), out var keys) ? keys[^1].Value : thing.LocalPosition;

    /// <summary>Angles aren't shortened: from 0 to 720 it turns twice.</summary>
    protected void Turn(float at, SceneObject thing, float degrees, float seconds, Ease ease = Ease.SineBoth) =>
        Go(at, thing, Angle, thing.LocalAngles, thing.LocalAngles with { Z = degrees }, seconds, ease);

    protected void Size(float at, SceneObject thing, float wide, float high, float seconds, Ease ease = Ease.SineBoth) =>
        Go(at, thing, Scale, thing.LocalScale, new(wide, high, thing.LocalScale.Z), seconds, ease);

    /// <summary>The camera goes to this place, where it sees so much of the world's height.</summary>
    protected void Look(float at, float x, float y, float height, float seconds, Ease ease = Ease.SineBoth) =>
        Go(at, lens, Place, lens.LocalPosition, new(x, y, height), seconds, ease);

    void Go(float at, SceneObject thing, Way way, Vector3 now, Vector3 to, float seconds, Ease ease)
    {
        if (!ways.TryGetValue((thing, way), out var keys)) ways[(thing, way)] = keys = [new(0, now)];
        if (at >= keys[^1].At) keys.Add(new(at, keys[^1].Value));
        else
        {
            // It sets out before it has arrived, and forgets what else it was going to do.
            while (keys.Count > 2 && keys[^2].At > at) keys.RemoveAt(keys.Count - 1);
            var (before, after) = (keys[^2], keys[^1]);
            keys[^1] = after with { At = at, Value = before.Value + (after.Value - before.Value) * after.Ease.At((at - before.At) / (after.At - before.At)) };
        }
        keys.Add(new(at + seconds, to, ease));
    }

    protected void Appear(float at, SceneObject thing) => ShowFrom(at, thing, true);
    protected void Vanish(float at, SceneObject thing) => ShowFrom(at, thing, false);

    void ShowFrom(float at, SceneObject thing, bool active)
    {
        if (!shown.TryGetValue(thing, out var keys)) shown[thing] = keys = [(0, !active)];
        keys.Add((at, active));
    }

    /// <summary>Any other value that changes while the film runs: <c>var fog = Dial(1); fog.To(12, 0, seconds: 3);</c></summary>
    protected Dial Dial(float now, Action<float>? show = null)
    {
        dials.Add(new(now, show));
        return dials[^1];
    }

    /// <summary>This lasts until the thing does something else of the same kind, so it is right after a jump, too.</summary>
    protected void Lasts(float at, SceneObject thing, string kind, Action begin)
    {
        if (!states.TryGetValue((thing, kind), out var keys)) states[(thing, kind)] = keys = [];
        keys.Add((at, begin));
    }

    protected void Do(float at, Action what) => Film.Call(at, what);
    protected void Hear(float at, string sound, float volume = 1) => Do(at, () => Noise(sound, volume));
    protected void Noise(string sound, float volume = 1) => noises.PlayOnce(Media.Find<Sound>(sound), volume);

    /// <summary>His whole body does this, such as "Fall" or "Sit", until it does something else.</summary>
    protected void Pose(float at, SceneObject friend, string state) => Lasts(at, friend, "Pose", () => friend.Get<CharacterAnimationController>()!.Animator.Play(state));
    protected void Gesture(float at, SceneObject friend, GestureTypeEnum gesture) => Do(at, () => _ = new ActionGesture(friend.Get<CharacterAnimationController>()!, gesture, enableReplics: false));

    protected void Feel(float at, SceneObject friend, EmotionTypeEnum feeling, float seconds = 2.5f) =>
        Do(at, () => _ = new ActionEmotion(friend.Get<CharacterAnimationController>()!, feeling, time: seconds));

    /// <summary>He looks there until he looks at something else.</summary>
    protected void Watch(float at, SceneObject friend, SceneObject thing)
    {
        // A point a little before the thing, or he would turn away from the child.
        var point = new SceneObject("Seen", thing);
        point.Position = thing.Position with { Z = friend.Position.Z - 7 };
        Lasts(at, friend, "Look", () => _ = new ActionLookAt(friend.Get<CharacterAnimationController>()!, point));
    }

    protected void WatchChild(float at, SceneObject friend) => Watch(at, friend, friend.Get<CharacterPivot>()!.HeadLookAtPointBase!);

    /// <summary>The last moment.</summary>
    protected void End(float at) => Do(at, static () => { });
}
