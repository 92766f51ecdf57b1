namespace Places.Games.Puzzles.BarleyBreakPuzzleGame;

/// <summary>Lives in the gap between the tiles and moves along with it, behind their backs. In the end it is her front door.</summary>
public sealed class StoveMouse : Component
{
    /// <summary>Behind the tiles, and her door between them and her.</summary>
    const int Order = 4;
    const float Tall = 0.78f, AtHome = 0.56f;

    Speaker voice = null!;
    SceneObject mouse = null!, door = null!;

    public override void OnWake()
    {
        voice = Object.Add<Speaker>();
        mouse = new("Mouse", Object);
        mouse.Add<Sprite>(s => (s.Picture, s.DrawnSize, s.Order) = (Media.Find<Picture>(Pictures.Mouse), Vector2.One, Order));
        mouse.Add<Breathing>(b => (b.Seconds, b.Rock) = (1.4f, 3));
        door = new("Door", Object) { Active = false };
        door.Add<Sprite>(s => (s.Picture, s.DrawnSize, s.Order) = (Media.Find<Picture>(Pictures.MouseDoor), Vector2.One, Order + 1));
        Object.Add<BoxShape>(b => (b.Size, b.Trigger) = (new(0.9f, 0.9f, 0.02f), true));
        mouse.LocalScale = new(Tall);
        mouse.Answers(Sounds.Squeak_1);
    }

    /// <param name="size">Of the gap.</param>
    public void MoveIn(Vector3 place, float size) => (Object.LocalPosition, Object.LocalScale) = (place + new Vector3(0, 0, 0.02f), new(size));

    public void RunTo(Vector3 place, float seconds)
    {
        Object.StopMotion();
        Object.MoveTo(place, seconds, local: true).Ease(Ease.SineBoth).Then(() =>
        {
            mouse.Punch(0.2f, 0.5f);
            voice.PlayOnce(Media.Find<Sound>(Sounds.Squeak_2), 0.35f);
        });
    }

    /// <summary>She has found her door, and stands in it.</summary>
    public void ComeHome()
    {
        (door.Active, door.LocalScale) = (true, default);
        door.ScaleTo(1, 0.6f).Ease(Ease.BackOut);
        mouse.ScaleTo(AtHome, 0.5f).Ease(Ease.SineBoth);
        mouse.MoveTo(new(0.02f, -0.12f, 0), 0.5f, local: true);
        After(0.7f, () => voice.PlayOnce(Media.Find<Sound>(Sounds.BellRing)));
    }

    /// <summary>Somebody is at her door.</summary>
    public void HearKnock()
    {
        voice.PlayOnce(Media.Find<Sound>(Sounds.Knock_2));
        mouse.PunchMove(new(0, 0.06f, 0), 0.5f);
    }
}
