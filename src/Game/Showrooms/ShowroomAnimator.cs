using Game.Characters.Clips;
using Game.Characters.Looks;

namespace Game.Showrooms;

/// <summary>A friend who shows how he moves. He points at any finger on the meadow.</summary>
public sealed class ShowroomAnimator : Scene
{
    public override IReadOnlyList<string> MediaFolders => ["Shared"];

    static readonly AnimatorPlan Plan = new AnimatorPlan("Showroom")
        .Triggers("Look", "Scratch", "Tail", "Walk", "Run", "Hop", "Wave", "Clap", "Sit", "Sleep", "Stop", "PointRight", "PointLeft")
        .State("Stand", Idles.Stand)
        .State("Look", Idles.LookAround).Enter("Look").To("Stand")
        .State("Scratch", Idles.Scratch).Enter("Scratch").To("Stand")
        .State("Tail", Idles.TailChase).Enter("Tail").To("Stand")
        .State("Walk", Ways.Walk).Enter("Walk").To("Stand", "Stop", blend: 0.25f)
        .State("Run", Ways.Run).Enter("Run").To("Stand", "Stop", blend: 0.25f)
        .State("Hop", Ways.Hop).Enter("Hop").To("Stand")
        .State("Wave", Greetings.Wave).Enter("Wave").To("Stand")
        .State("Clap", Greetings.Clap).Enter("Clap").To("Stand")
        .State("PointStart", Greetings.PointStart).Enter("PointRight").To("Point", blend: 0.05f)
        .State("Point", Greetings.Point).To("Stand", "Stop", blend: 0.35f)
        .State("PointStartLeft", Greetings.PointStartLeft).Enter("PointLeft").To("PointLeft", blend: 0.05f)
        .State("PointLeft", Greetings.PointLeft).To("Stand", "Stop", blend: 0.35f)
        .State("SitDown", Rests.SitDown).Enter("Sit").To("Sit")
        .State("Sit", Rests.Sit).To("StandUp", "Stop")
        .State("StandUp", Rests.StandUp).To("Stand")
        .State("Yawn", Rests.Yawn).Enter("Sleep").To("LieDown")
        .State("LieDown", Rests.LieDown).To("Sleep")
        .State("Sleep", Rests.Sleep).To("WakeUp", "Stop")
        .State("WakeUp", Rests.WakeUp).To("Stand")
        .Layer("Breath", adds: true)
        .State("Breathe", Idles.Breathe);

    public override void Build()
    {
        Put("Camera").Add<Camera>(c => { c.Object.Position = new(0, 0.8f, -3.6f); c.Object.Angles = new(5, 0, 0); c.FieldOfView = 22; });
        var meadow = Put("Meadow").Add<PassingMeadow>();
        var friend = new Zimble().Create();
        friend.Angles = new(0, 180, 0);
        var moves = Moving.Animate(friend, Plan);
        friend.Add<MeadowFriend>(f => f.Meadow = meadow);

        var desk = Put("Desk");
        desk.Add<Canvas>();
        string[] buttons = ["Look", "Scratch", "Tail", "Sit", "Sleep", "Stop", "Wave", "Clap", "Hop", "Walk", "Run"];
        string[] pills = [Pictures.PillBlue, Pictures.PillOrange, Pictures.PillPink, Pictures.PillGreen, Pictures.PillPurple, Pictures.PillRed];
        for (var i = 0; i < buttons.Length; i++)
        {
            var (trigger, left) = (buttons[i], i < 6);
            var button = Put(trigger, desk);
            button.Add<Image>(b => { b.Picture = Media.Find<Picture>(pills[i % 6]); b.Box.Pin(left ? 0 : 1, 1, left ? 40 : -40, -40 - i % 6 * 168).Size = new(290, 130); });
            button.Add<Springy>();
            button.Add<Button>(b => b.Clicked += _ => moves.Fire(trigger));
            Put("Text", button).Add<Label>(l => { l.Text = trigger; l.Box.Cover(20, 10, 20, 16); l.Style = new() { Size = 56, Outline = 5 }; l.Fits = true; });
        }
    }
}
