namespace Places.Showrooms;

/// <summary>A gumdrop with a face. Its object's place is at its foot. The eyes look at the child's finger and blink.</summary>
public sealed class JellyAnimal : Component
{
    const float EyeReach = 0.09f;

    SceneObject eyes = null!;
    SceneObject[] pupils = [];
    Sprite[] parts = [];
    Vector3 look;

    public string Kind { get; set; } = Pictures.JellyBear;

    /// <summary>Puts the whole animal before or behind other things.</summary>
    public int Order { set { foreach (var part in parts) part.Order = value; } }

    public override void OnWake()
    {
        var frog = Kind == Pictures.JellyFrog;
        Put(Object, Kind, new(0, 1.19f, 0));
        eyes = new SceneObject("Eyes", Object) { LocalPosition = new(0, frog ? 1.72f : 1.32f, 0) };
        var side = frog ? 0.44f : 0.33f;
        pupils = Array.ConvertAll<float, SceneObject>([-side, side], x => Put(Put(eyes, Pictures.JellyEye, new(x, 0, 0)), Pictures.JellyPupil, default));
        parts = [.. Object.AllBelow<Sprite>()];
        Blink();
    }

    static SceneObject Put(SceneObject under, string picture, Vector3 place)
    {
        var o = new SceneObject(picture, under) { LocalPosition = place };
        o.Add<Sprite>(s => s.Picture = Media.Find<Picture>(picture));
        return o;
    }

    void Blink()
    {
        eyes.ScaleTo(new Vector3(1, 0.08f, 1), 0.07f).Ease(Ease.SineBoth).Loop(back: true, times: 1);
        After(World.Looks.Float(1.5f, 5), Blink);
    }

    public override void OnFrame()
    {
        if (Camera.Main is not { } eye) return;
        var way = eye.ToWorld(Hands.Pointer with { Z = 10 }) - eyes.Position;
        look = Vector3.Lerp(look, Calc.Normal(way with { Z = 0 }) * EyeReach, 0.2f);
        foreach (var pupil in pupils) pupil.LocalPosition = look;
    }
}
