using Game.Characters.Clips;
using Game.Characters.Looks;

namespace Places.Showrooms;

/// <summary>
/// Takes a photo of a friend in the middle of a motion, so that a button needs no words. The friends who pose for it stand where the child can't see them.
/// There is one photo every two frames, and none is taken twice.
/// </summary>
public sealed class MotionPhotos : Component
{
    const int Size = 168;
    /// <summary>The moment at which most motions can be recognised best, a little before their middle.</summary>
    const float Moment = 0.42f;

    static readonly FriendLook[] Looks = [new Zuri(), new Zimble(), new Vavo(), new Red()];

    readonly Dictionary<(Clip, int), Picture> _taken = [];
    readonly Dictionary<Image, (Clip Clip, int Who)> _wanted = [];
    readonly Queue<(Clip Clip, int Who)> _waiting = [];
    readonly Animator?[] _models = new Animator?[Looks.Length];
    Camera _eye = null!;
    RenderTarget _size = null!;
    bool _busy;

    public override void OnWake()
    {
        Object.Position = new(0, -100, 0);
        _size = new(Size, Size);
        _eye = new SceneObject("Eye", Object).Add<Camera>(c =>
        {
            // The camera is off, because it is used only when a photo is taken.
            (c.Enabled, c.Target, c.Color, c.Flat) = (false, _size, Color.Clear, true);
            c.Object.LocalPosition = new(0, 0, -5);
        });
    }

    public override void OnDestroyed() => _size.Dispose();

    /// <param name="who">Any number; it decides which friend poses.</param>
    public void Show(Clip clip, int who, Image on)
    {
        var wish = (clip, who % Looks.Length);
        _wanted[on] = wish;
        if (_taken.TryGetValue(wish, out var picture)) (on.Picture, on.Tint) = (picture, Color.White);
        else
        {
            on.Tint = Color.Clear;
            if (!_waiting.Contains(wish)) _waiting.Enqueue(wish);
            if (!_busy) StartRoutine(Work());
        }
    }

    IEnumerator<Wait> Work()
    {
        _busy = true;
        while (_waiting.TryDequeue(out var wish))
        {
            if (!_wanted.ContainsValue(wish)) continue;
            var model = Pose(wish.Clip, wish.Who);
            yield return Wait.Frame;
            yield return Wait.EndOfFrame;
            Aim(model, Looks[wish.Who]);
            // All models pose at the same place, so each of them is hidden again after his photo.
            var picture = _taken[wish] = new(Photo.Of(_eye));
            model.Object.Active = false;
            foreach (var (image, wanted) in _wanted) if (wanted == wish && image.Alive() is not null) (image.Picture, image.Tint) = (picture, Color.White);
        }
        _busy = false;
    }

    Animator Pose(Clip clip, int who)
    {
        var look = Looks[who];
        if (_models[who] is not { } model)
        {
            var friend = look.Create("Model", Object);
            friend.LocalAngles = new(0, 205, 0);
            _models[who] = model = Moving.Animate(friend, new AnimatorPlan("Photo").State("Rest"));
            (model.RootMoved, model.Speed) = (_ => { }, 0);
            friend.Get<Sway>()!.Enabled = false;
        }
        model.Object.Active = true;
        model.Plan = new AnimatorPlan("Photo").State("Motion", clip);
        model.Play("Motion", Moment);
        var face = model.Object.Get<Face>()!;
        var feeling = clip.Events.Where(e => e.At <= Moment && e.Event.Name == "Feel").Select(e => e.Event.Text).LastOrDefault() ?? "";
        face.Blinks = false;
        face.Feel(Emotion.None);
        foreach (var emotion in Enum.GetValues<Emotion>()) face[emotion] = $"{emotion}" == feeling ? 1 : 0;
        return model;
    }

    /// <summary>Points the camera so that there is room for raised arms and small jumps. It follows a friend who jumps higher or leans far out.</summary>
    void Aim(Animator model, FriendLook look)
    {
        var height = look.Frame.Head + 0.6f;
        var head = Object.ToLocal(model.Object.Find(Bone.Head)!.Position);
        var away = new Vector3(Past(head.X, 0.2f), Past(head.Y - look.Frame.Head, 0.25f), 0);
        (_eye.FlatHeight, _eye.Object.LocalPosition) = (height, new Vector3(0, height * 0.48f, -5) + away);

        static float Past(float way, float free) => way - Math.Clamp(way, -free, free);
    }
}
