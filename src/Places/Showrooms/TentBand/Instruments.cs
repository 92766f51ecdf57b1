/*
 * Both instruments turn a press into a sound, a short punch of the object and a move of a friend.
 * They work out the pitch from their present size at each press, so a change of the screen needs
 * no message to them. Drummer and Singers must be filled in before the first press.
 */
namespace Places.Showrooms.TentBand;

/// <summary>The bigger it is, the deeper it sounds.</summary>
public sealed class Drum : Component, IPress
{
    Speaker speaker = null!;

    public Playmate Drummer { get; set; } = null!;

    public override void OnWake() => speaker = Object.Add<Speaker>();

    public void OnPress(Touch touch)
    {
        // A drum of scale 0.5 plays at pitch 2, one of 1.15 at about 0.87.
        speaker.Pitch = 1 / Object.LocalScale.X;
        speaker.PlayOnce(Media.Find<Sound>(Sounds.Drum_1));
        Object.Punch(new Vector3(0.06f, -0.14f, 0), 0.4f);
        Drummer.Do("Hop");
    }

    public void OnRelease(Touch touch) { }
}

/// <summary>A tune from left to right. On a wide screen its keys get fat, and so do the notes.</summary>
public sealed class LongPiano : Component, IPress
{
    static readonly string[] Notes = [Sounds.Star_1, Sounds.Star_2, Sounds.Star_3, Sounds.Star_4, Sounds.Star_5, Sounds.Star_6, Sounds.Star_7, Sounds.Star_8];

    Speaker speaker = null!;
    Sprite picture = null!;
    float usual;

    public List<Playmate> Singers { get; } = [];

    public override void OnWake() => (speaker, picture, usual) = (Object.Add<Speaker>(), Object.Get<Sprite>()!, Object.Get<Sprite>()!.DrawnSize.X);

    public void OnPress(Touch touch)
    {
        // The sprite's middle lies on the object, so adding a half gives 0 at its left edge and 1
        // at its right.
        var share = (Camera.Main!.ToWorld(touch.Position).X - Object.Position.X) / picture.DrawnSize.X + 0.5f;
        // A touch on the right edge would give 8, which has no note, so it is held at 7.
        var note = Math.Clamp((int)(share * Notes.Length), 0, Notes.Length - 1);
        // The root softens the change: a piano four times as wide sounds at half the pitch.
        speaker.Pitch = MathF.Sqrt(usual / picture.DrawnSize.X);
        speaker.PlayOnce(Media.Find<Sound>(Notes[note]));
        Object.Punch(new Vector3(0, -0.05f, 0), 0.3f);
        // Shares the notes out evenly. With two singers, notes 0 to 3 go to the first and 4 to 7
        // to the second.
        Singers[note * Singers.Count / Notes.Length].Do("Clap");
    }

    public void OnRelease(Touch touch) { }
}
