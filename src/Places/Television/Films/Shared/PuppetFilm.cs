using Game.Video;

namespace Places.Television.Films.Shared;

/// <summary>A cartoon with puppets: flat pictures that have a face, dance to the film's own tune, and live in several places.</summary>
public abstract class PuppetFilm : Cartoon
{
    readonly List<SceneObject> places = [];
    Dial? music;

    /// <summary>The tune is as long as the film, or is repeated until this second. While somebody speaks it is quieter.</summary>
    protected void Score(string tune, float until = 0, float volume = 1)
    {
        var (sound, player) = (Media.Find<Sound>(tune)!, Object.Add<Speaker>());
        music = Dial(volume, loud => player.Volume = loud);
        for (var at = 0f; at == 0 || at < until; at += sound.Length) Film.Sound(at, tune, sound, player);
    }

    protected override float Say(float at, SceneObject friend, string line)
    {
        var (ends, loud) = (base.Say(at, friend, line), music?.Last ?? 1);
        music?.To(at - 0.4f, loud * 0.4f, 0.4f).To(ends, loud, 0.8f);
        return ends;
    }

    /// <summary>One of several sets that stand in the same place; only one of them is seen.</summary>
    protected SceneObject Place(string name)
    {
        places.Add(Thing(name, 0, 0));
        return places[^1];
    }

    /// <summary>From now on the film is in this place.</summary>
    protected void Cut(float at, SceneObject place)
    {
        foreach (var other in places)
            if (other == place) Appear(at, other);
            else Vanish(at, other);
    }

    protected PuppetFace Face(SceneObject under, float x, float y, int layer, string skin, float eyes = 0.5f, float apart = 0.6f, float below = 0.5f, float wide = 0.5f)
    {
        var face = new SceneObject("Face", under) { LocalPosition = new(x, y, 0) };
        return face.Add<PuppetFace>(f =>
        {
            (f.Eyes, f.Apart, f.Below, f.Wide) = (eyes, apart, below, wide);
            (f.Layer, f.Skin) = (layer, Color.Of(skin));
            (f.Lids, f.Frown, f.Joy) = (Dial(0), Dial(0), Dial(0));
            (f.Pupils, f.Mouth, f.Smile) = (Dial(1), Dial(0), Dial(0.6f));
        });
    }

    /// <summary>It looks there until it looks at something else.</summary>
    protected void Watch(float at, PuppetFace face, SceneObject? thing) => Lasts(at, face.Object, "Look", () => face.Sight = thing);

    /// <summary>
    /// Something that dances under this object when its joy is turned up: <c>var dancer = Dancer(frog); Show(picture, under: dancer.Object);</c>
    /// </summary>
    protected Beat Dancer(SceneObject under, float height = 0.2f, float lean = 4, float seconds = 0.5f, float first = 0) => new SceneObject("Dancer", under).Add<Beat>(b =>
    {
        (b.Film, b.Joy) = (Film, Dial(0));
        (b.Seconds, b.Height, b.Lean, b.First) = (seconds, height, lean, first);
    });

    /// <summary>It is pressed flat, or pulled long, and wobbles until it is itself again.</summary>
    protected void Squash(float at, SceneObject thing, float high, float wobble = 0.6f)
    {
        var size = thing.LocalScale;
        Size(at, thing, size.X / MathF.Sqrt(high), size.Y * high, 0.08f, Ease.QuadOut);
        Size(at + 0.08f, thing, size.X, size.Y, wobble, Ease.ElasticOut);
    }

    /// <summary>It follows the land on two feet, wheels or ends; the way tells where it is at each share of the time.</summary>
    protected void Ride(float at, float seconds, SceneObject thing, Func<float, float> land, Func<float, float> way, float above = 0)
    {
        var steps = Math.Max(2, (int)(seconds * 12));
        for (var i = 0; i <= steps; i++)
        {
            var (x, begin, part) = (way((float)i / steps), at + seconds * (i - 1) / steps, seconds / steps);
            var (back, front) = (land(x - 0.5f), land(x + 0.5f));
            if (i == 0) (begin, part) = (at, 0);
            Move(begin, thing, x, (back + front) / 2 + above, part, Ease.Linear);
            Turn(begin, thing, MathF.Atan2(front - back, 1) * Calc.ToDegrees, part, Ease.Linear);
        }
    }

    /// <summary>It ducks, jumps and lands softly. It leaves the ground at this second.</summary>
    protected void Leap(float at, SceneObject thing, float x, float y, float height, float seconds)
    {
        var size = thing.LocalScale;
        Size(at - 0.16f, thing, size.X * 1.12f, size.Y * 0.8f, 0.16f, Ease.QuadOut);
        Size(at, thing, size.X * 0.92f, size.Y * 1.14f, 0.1f);
        Size(at + 0.1f, thing, size.X, size.Y, seconds - 0.1f);
        Throw(at, thing, x, y, height, seconds);
        Squash(at + seconds, thing, 0.78f);
    }
}
