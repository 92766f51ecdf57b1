using Game.Effects;

namespace Game.Characters.Props;

/// <summary>A speech bubble of the interface that is there for a while. What it shows, the classes below it know.</summary>
public abstract class HintBubble : Component
{
    Speaker? audioSource;
    float timeout;

    /// <summary>The visible part of the bubble, which is switched on and off.</summary>
    public SceneObject Pad { get; set; } = null!;
    public Sound? hintSound { get; set; }

    public override void OnWake()
    {
        audioSource = Object.Get<Speaker>();
        Hide();
    }

    public void Show(float time)
    {
        Pad.Active = true;
        timeout = time;
        if (hintSound is not null) audioSource?.PlayOnce(hintSound);
    }

    public void Hide() => Pad.Active = false;

    public override void OnFrame()
    {
        if (timeout > 0 && (timeout -= Clock.Delta) <= 0) Hide();
    }

    /// <summary>Puts a bubble that stays with a friend: the <see cref="FollowEffect"/> beside it knows him.</summary>
    /// <param name="offset">Its place relative to the friend, in metres. Its point lies towards him; below him it looks up.</param>
    /// <param name="fill">Puts on its pad what it can show.</param>
    public static T Put<T>(string name, SceneObject canvas, Vector3 offset, Action<T> fill) where T : HintBubble, new()
    {
        var place = new SceneObject(name, canvas);
        place.Add<Box>();
        place.Add<Speaker>();
        place.Add<FollowEffect>(f => f.TargetOffset = offset);
        var pad = new SceneObject("Pad", place);
        pad.Add<Box>();
        pad.AddImage(Pictures.Speech).Object.LocalScale = new(offset.X < 0 ? -1 : 1, offset.Y < 0 ? -1 : 1, 1);
        return place.Add<T>(bubble =>
        {
            (bubble.Pad, bubble.hintSound) = (pad, Media.Find<Sound>(Sounds.FXUnique_BubbleAppear));
            fill(bubble);
        });
    }
}
